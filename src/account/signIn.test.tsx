import {fireEvent} from '@testing-library/react-native';
import {go, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {getLocalStorageData} from '../core/device/store';
import {getOTPmobile, setOTP, smsapi} from '../core/member/otp';
import {currentUser, signOut} from '../core/member/session';
import {goBack, navigation} from '../core/routes/openRoute';

const open = () => navigation.getCurrentRoute()?.name;
const asked = (action: string) => sandbox.seen.filter(seen => seen.action.includes(action));
const customer = () => sandbox.state.members[0];

const NUMBER = 'মোবাইল নাম্বার';
const SIGN_IN = 'লগইন করুন';
const SEND_OTP = 'ওটিপি পাঠান';
const SUBMIT = 'সাবমিট করুন';
const INVITER = 'বিজনেস এফিলিয়েট আইডি';

async function signIn(number = '01711111111', password = 'kivo1234') {
  await go('SignInScreen');
  await type({[NUMBER]: number, পাসওয়ার্ড: password});
  await press(SIGN_IN);
}
const enterPin = async (pin: string, button = 'প্রবেশ করুন') => {
  await type({পিন: pin});
  await press(button);
};

/** A guest whose number is confirmed, with the account form filled in. */
async function fillRegistration(form: Record<string, string> = {}) {
  await openApp('guest', 'SignIn');
  await press('রেজিস্ট্রেশন করুন');
  await type({[NUMBER]: '01799999999'});
  await press(SEND_OTP);
  await type({ওটিপি: '123456'});
  await press('সামনে এগিয়ে যান..');
  await type({'আপনার নাম লিখুন': 'Nadia', 'পাসওয়ার্ড দিন': 'secret1', 'পুনরায় পাসওয়ার্ড দিন': 'secret1', [INVITER]: '113234', ...form});
}

test('a guest joins with a one-time password, and comes back with a PIN', async () => {
  await fillRegistration();
  await press('রেজিস্টার');
  const {user} = sandbox.state.members.at(-1)!;
  expect(currentUser()).toMatchObject({id: user.id, number: '01799999999', userName: 'Nadia'});
  expect(asked('registry')[0].body.user).toMatchObject({referer: 1001, trc: 'k'});
  expect([asked('registered').length, asked('setFirstNotice').length]).toEqual([1, 1]);
  expect(await getOTPmobile()).toBeNull();

  signOut();
  await settle();
  await signIn('01799999999', 'secret1');
  await enterPin('12', 'পিন সেট করুন');
  expect(shown('৪ ডিজিটের পিন সেট করুন')).toBe(true);
  await press('ওকে');
  await enterPin('4321', 'পিন সেট করুন');
  await press('ওকে', 'প্রবেশ করুন');
  expect(currentUser()?.id).toBe(user.id);
  expect(await getLocalStorageData('token')).toBe(sandbox.state.members.at(-1)!.token);
});

test('the button has an inviter checked whose field was not left yet, and only once', async () => {
  await fillRegistration();
  const inviter = screen.getByLabelText(INVITER);
  fireEvent.changeText(inviter, '999999');
  fireEvent.press(screen.getByText('রেজিস্টার'));
  fireEvent(inviter, 'blur');
  await settle();
  expect([asked('refererexist').map(({body}) => body.userId), asked('registry').length]).toEqual([[1001, 887766], 1]);
});

test('the registration waits for what the server says of the inviter, but not for an answer that never comes', async () => {
  await fillRegistration();
  fireEvent.changeText(screen.getByLabelText(INVITER), '999999');
  sandbox.trouble({late: 1500}, 'refererexist', 1);
  await press('রেজিস্টার');
  expect(asked('registry')).toEqual([]);
  await settle(1700);
  expect([asked('registry').length, shown(/Invalid Affiliate ID/), shown('UNAUTHORIZED!...')]).toEqual([1, true, false]);
  fireEvent.changeText(screen.getByLabelText(INVITER), '113235');
  sandbox.trouble('no answer', 'refererexist', 1);
  await press('রেজিস্টার');
  expect(currentUser()?.number).toBe('01799999999');
});

describe('joining stops', () => {
  test.each([
    ['01711111111', /You have an account already/],
    ['0171', /Mobile Number is not valid/],
    ['', /cannot be empty/],
  ])('at the number "%s"', async (number, told) => {
    await openApp('guest', 'OTPSignUpScreen');
    await type({[NUMBER]: number});
    await press(SEND_OTP);
    expect([shown(told), open(), asked('smsapiupdate').length]).toEqual([true, 'OTPSignUpScreen', 0]);
  });

  test('at a mistyped number, until the right one has a code of its own', async () => {
    await openApp('guest', 'OTPSignUpScreen');
    for (const number of ['01799999998', '01799999999']) {
      await type({[NUMBER]: number});
      await press(SEND_OTP);
      expect([open(), asked('smsapiupdate').at(-1)!.query.mobile]).toEqual(['OTPScreen', number]);
      goBack();
      await settle();
    }
  });

  test('at a wrong code, which can be put right', async () => {
    await openApp('guest', 'OTPScreen');
    await press('সামনে এগিয়ে যান..');
    expect(shown('Please fill up your OTP number')).toBe(true);
    await setOTP('', '01799999999');
    await smsapi('01799999999', 'registration_otp');
    await type({ওটিপি: '000000'});
    await press('সামনে এগিয়ে যান..');
    expect([shown('OTP is not matched'), open()]).toEqual([true, 'OTPScreen']);
    // The next digits come onto the refused ones.
    for (const text of ['0000001', '12', '123', '1234', '12345', '123456']) await type({ওটিপি: text});
    await press('সামনে এগিয়ে যান..');
    expect([asked('otpvalidate').map(({query}) => query.otp), open()]).toEqual([['000000', '123456'], 'SignUpScreen']);
  });

  test('until another message has come, which wants its own code', async () => {
    jest.useFakeTimers();
    await openApp('guest', 'OTPScreen');
    await setOTP('', '01799999999');
    await type({ওটিপি: '111111'});
    expect(shown('পুণরায় ওটিপি পাঠান')).toBe(false);
    await settle(60_000);
    await press('পুণরায় ওটিপি পাঠান');
    expect([asked('smsapiupdate').length, screen.getByLabelText('ওটিপি').props.value]).toEqual([1, '']);
    jest.useRealTimers();
  });

  test.each([
    [{'আপনার নাম লিখুন': ' N '}, /Name is not human being/],
    [{'পাসওয়ার্ড দিন': ' sec  '}, /Password is not valided/],
    [{'পুনরায় পাসওয়ার্ড দিন': 'Secret1'}, /cannot match/],
    [{[INVITER]: '1132'}, /Bussiness ID not valid/],
    [{[INVITER]: 'abcdefg'}, /Bussiness ID not valid/],
  ])('at %p', async (form, told) => {
    await fillRegistration(form);
    await press('রেজিস্টার');
    expect([shown(told), asked('registry').length]).toEqual([true, 0]);
  });

  test('when the servers know no such inviter, whom the form had marked', async () => {
    await fillRegistration({[INVITER]: '999999'});
    expect([shown(/Invalid Affiliate ID/), shown('বিজনেস এফিলিয়েট আইডি অবশ্যই দিতে হবে!!')]).toEqual([true, true]);
    await press('রেজিস্টার');
    expect([asked('registry').length, shown(/Invalid Affiliate ID/), shown('UNAUTHORIZED!...'), currentUser()]).toEqual([
      1,
      true,
      false,
      null,
    ]);
  });

  test('without a confirmed number', async () => {
    await fillRegistration();
    await setOTP('', '');
    await press('রেজিস্টার');
    expect([open(), asked('registry').length]).toEqual(['OTPSignUpScreen', 0]);
  });

  test('when the answer is lost: the account may be there', async () => {
    await fillRegistration();
    sandbox.trouble('lost answer', 'registry', 1);
    await press('রেজিস্টার');
    expect(shown(/আগে লগইন করে দেখুন/)).toBe(true);
    await press('রেজিস্টার');
    expect(shown(/You have an account already/)).toBe(true);
    await signIn('01799999999', 'secret1');
    expect(open()).toBe('twosteupfactor');
  });
});

describe('signing in', () => {
  test.each([
    ['a wrong password', () => {}, 'wrong', 'মোবাইল নাম্বার অথবা পাসওয়ার্ড সঠিক নয়।'],
    ['a suspended account', () => (customer().user.status = '2' as never), 'kivo1234', 'আপনার একাউন্ট টি সাসপেন্ড অবস্থায় আছে।'],
    ['no answer', () => sandbox.trouble('no answer', 'indoor'), 'kivo1234', 'নেটওয়ার্ক সমস্যা'],
    ['a server in trouble', () => sandbox.trouble('error status', 'indoor'), 'kivo1234', 'সার্ভার সমস্যা'],
  ])('%s goes no further', async (_, prepare, password, told) => {
    await openApp();
    prepare();
    await signIn('01711111111', password);
    expect([shown(told), open(), currentUser()]).toEqual([true, 'SignInScreen', null]);
  });

  test('the PIN decides; without its status there is another try', async () => {
    await openApp();
    sandbox.trouble('no answer', 'RequetPin', 1);
    await signIn();
    await press('আবার চেষ্টা করুন');
    await enterPin('9999');
    expect([shown('আপনার পিন সঠিক নয়'), currentUser()]).toEqual([true, null]);
    await press('ওকে');
    // The next digits come onto the refused ones, which a slow phone still holds when the second is typed.
    await type({পিন: '99991'});
    expect(screen.getByLabelText('পিন').props.value).toBe('1');
    await type({পিন: '999912'});
    await type({পিন: '123'});
    await enterPin('1234');
    expect([asked('securitypincheck').map(({body}) => body.securitypin), currentUser()?.id]).toEqual([['9999', '1234'], 1001]);
  });

  test('a PIN that was just set is asked for once its status is known again', async () => {
    customer().pin = '';
    await openApp();
    await signIn();
    sandbox.trouble('no answer', 'RequetPin', 1);
    await enterPin('4321', 'পিন সেট করুন');
    await press('ওকে');
    expect(shown('পিন সেট করুন')).toBe(false);
    await press('আবার চেষ্টা করুন', 'প্রবেশ করুন');
    expect(currentUser()?.id).toBe(1001);
  });

  test.each([
    [3, SEND_OTP, ['বন্ধ করুন']],
    ['4', SUBMIT, ['বাতিল করুন', 'বন্ধ করুন']],
  ])('the servers can have the PIN renewed at once, by status %p', async (pinstatus, step, leave) => {
    await openApp();
    const real = globalThis.fetch;
    globalThis.fetch = async (input, init) =>
      String(input).includes('RequetPin') ? Response.json({success: 1, pinstatus}) : real(input, init);
    await signIn();
    expect(shown(step)).toBe(true);
    await press(...leave);
    await enterPin('1234');
    expect(currentUser()?.id).toBe(1001);
  });

  test('a late answer leaves those alone who have gone elsewhere', async () => {
    await openApp();
    sandbox.trouble({late: 1500}, 'indoor', 1);
    await signIn();
    await go('OTPScreen');
    await type({ওটিপি: '123456'});
    sandbox.trouble({late: 1500}, 'otpvalidate', 1);
    await press('সামনে এগিয়ে যান..');
    await go('Contact');
    await settle(1700);
    expect([asked('indoor').length, asked('otpvalidate').length, open()]).toEqual([1, 1, 'Contact']);
  });

  test('the PIN has no way round: its route needs a sign-in', async () => {
    await openApp('guest', 'twosteupfactor');
    expect([asked('securitypin').length, shown('প্রবেশ করুন')]).toEqual([0, false]);
    await press(SIGN_IN);
    expect(open()).toBe('SignInScreen');
  });

  test('a forgotten PIN is set anew', async () => {
    await openApp();
    await signIn();
    await press('পিন ভুলে গিয়েছেন?');
    await type({[NUMBER]: '01711111111'});
    await press(SEND_OTP);
    await type({'৬ ডিজিট ওটিপি টি লিখুন': '123456', 'নতুন পিন লিখুন': '5678', 'একই পিন আবার লিখুন': '5679'});
    await press(SUBMIT);
    expect([shown('পিন ২টি ম্যাচ করেনি'), asked('setnewpin').length]).toEqual([true, 0]);
    await press('ওকে');
    await type({'একই পিন আবার লিখুন': '5678'});
    sandbox.trouble('lost answer', 'securitypinpost', 1);
    await press(SUBMIT);
    expect(shown(/নতুন পিন দিয়েও/)).toBe(true);
    await press('CLOSE', SUBMIT, 'ওকে');
    await enterPin('5678');
    expect(currentUser()?.id).toBe(1001);
  });

  test('a forgotten password is set anew', async () => {
    const {password} = customer();
    await openApp('guest', 'SignIn');
    await press('পাসওয়ার্ড ভুলে গেছেন?');
    await type({[NUMBER]: '01700000000'});
    await press(SEND_OTP);
    expect(shown(/একাউন্ট পাওয়া যায় নি/)).toBe(true);
    await type({[NUMBER]: '01711111111'});
    await press(SEND_OTP);
    await type({'৬ ডিজিট ওটিপি টি লিখুন': '000000', 'নতুন পাসওয়ার্ড লিখুন': 'secret1', 'পুনরায় নতুন পাসওয়ার্ড লিখুন': 'secret1'});
    await press(SUBMIT);
    expect(shown('OTP is not matched')).toBe(true);
    // A new password that was changed after its repetition is none.
    await type({'৬ ডিজিট ওটিপি টি লিখুন': '0000001'});
    await type({'৬ ডিজিট ওটিপি টি লিখুন': '123456', 'নতুন পাসওয়ার্ড লিখুন': 'secret2'});
    await press(SUBMIT);
    expect([shown('আপনার পাসওয়ার্ড টি সঠিক নয়।'), customer().password]).toEqual([true, password]);
    await type({'পুনরায় নতুন পাসওয়ার্ড লিখুন': 'secret2'});
    const real = globalThis.fetch;
    globalThis.fetch = async (input, init) =>
      String(input).includes('changeCrediential') ? new Response('null', {status: 406}) : real(input, init);
    await press(SUBMIT, 'হ্যাঁ');
    // A guest has no sign-in that could have run out.
    expect([shown('রিকুয়েস্টটি গ্রহণ করা হয়নি।'), shown(/আবার লগইন করুন/)]).toEqual([true, false]);
    globalThis.fetch = real;
    await press(SUBMIT, 'হ্যাঁ');
    await signIn('01711111111', 'secret2');
    expect(open()).toBe('twosteupfactor');
  });
});

describe('a member', () => {
  test('changes the password by the current one, and signs in with it', async () => {
    await openApp('customer', 'ChangePassword');
    await type({'বর্তমান পাসওয়ার্ড': 'wrong', 'নতুন পাসওয়ার্ড': 'secret1', 'আবার নতুন পাসওয়ার্ড': 'secret1'});
    await press(SUBMIT);
    expect([shown('আপনার বর্তমান পাসওয়ার্ডটি সঠিক নয়।'), asked('changeCrediential').length]).toEqual([true, 0]);
    await type({'বর্তমান পাসওয়ার্ড': 'kivo1234'});
    sandbox.trouble('lost answer', 'changeCrediential', 1);
    await press(SUBMIT, 'হ্যাঁ');
    expect(shown(/পরিবর্তন হয়ে থাকতে পারে/)).toBe(true);
    await type({'বর্তমান পাসওয়ার্ড': 'secret1'});
    await press(SUBMIT, 'হ্যাঁ');
    expect(currentUser()).toBeNull();
    await signIn('01711111111', 'secret1');
    expect(open()).toBe('twosteupfactor');
  });

  test('is signed out once suspended', async () => {
    await openApp('customer', 'Profile');
    customer().user = {...customer().user, status: 2};
    await press('হোম');
    expect(currentUser()).toBeNull();
  });
});
