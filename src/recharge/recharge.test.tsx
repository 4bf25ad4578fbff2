/*
 * Plays recharges through the opened app against a sandbox that keeps balances, orders and
 * switches and can be told to fail. Most tests fill the form by its labels, go through the
 * preview, and then compare three things: what the screen says, which requests went out, and what
 * the ledger moved. Changes to the sandbox's state come before the step that should notice them.
 * Only the last test leaves the screens out and works out the cashback directly.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {act, fireEvent, userEvent} from '@testing-library/react-native';
import type {Fault} from '../../sandbox/sandbox';
import {asked, go, here, openApp, pay, press, sandbox, screen, settle, shown, type, type Role} from '../../test/app';
import {currentUser, keepUser, type UserRecord} from '../core/member/session';
import type {OperatorCode} from '../core/money/gateways';
import {goBack} from '../core/routes/openRoute';
import {cashbackOf} from './cashback';

const NUMBER = 'মোবাইল নাম্বার';
const AMOUNT = 'টাকার পরিমাণ';
const NEXT = 'পরের ধাপে যান';
const HOLD = 'চাপ দিয়ে ধরে রাখুন';
const SUBMIT = 'সাবমিট করুন';
const AGREE = 'আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।';
const DONE = 'রিচার্জ সফল হয়েছে';
const UNKNOWN = 'ফলাফল জানা যায়নি';

const typed = (label: string) => screen.getAllByLabelText(label)[0].props.value;
/** Types an amount; the buttons beside the field have its label, too. */
const enter = async (amount: string) => {
  fireEvent.changeText(screen.getAllByLabelText(AMOUNT)[0], amount);
  await settle();
};
/**
 * Only movements that take from a balance count. Each becomes the balance's name and the amount,
 * such as 'balancePayout 100', so an empty list means that nobody has paid.
 */
const ledger = () => sandbox.state.movements.filter(({from}) => from).map(({from, amount}) => `${from![1]} ${amount}`);
const back = async () => {
  await act(async () => goBack());
  await settle();
};
/**
 * Associates confirm the preview by holding its button; customers and guests press SUBMIT instead.
 */
const hold = async () => {
  fireEvent(screen.getByText(HOLD), 'longPress');
  await settle();
};

// Its tutorial would open by itself.
beforeEach(() => AsyncStorage.setItem('tutorialPopupLoad', '"mobileRechargeTutorials"'));

/** Opens a member's form and fills it in. */
async function fill(as: Role, {operator = 'গ্রামীণফোন', method = 'ভাউচার'} = {}) {
  // Associates and staff start on the page with tabs, the others directly on the customers' form.
  // Only customers and guests have to agree to the refund policy, so the box is ticked for them
  // alone.
  await openApp(as, as === 'associate' || as === 'staff' ? 'MobileRecharge' : 'RechargeCustomerScreen');
  await type({[NUMBER]: '01711111111'});
  await press('100', 'অপারেটর', operator, 'প্রিপেইড', method);
  if (as === 'customer' || as === 'guest') fireEvent.press(screen.getByRole('checkbox', {name: AGREE}));
}

describe('a recharge by points', () => {
  test('an associate holds the button, and the points, the history and the cashback follow', async () => {
    await openApp('associate', 'MobileRecharge');
    await press('রিচার্জ হিস্ট্রি', 'রিচার্জ', 'Phone Book', 'Demo Customer');
    expect(typed(NUMBER)).toBe('01711111111');
    await press('100', 'অপারেটর', 'রবি', 'প্রিপেইড', 'ভাউচার', NEXT);
    expect(shown('1 টাকা')).toBe(true);
    // A tap is over before the button is held.
    await userEvent.press(screen.getByText(HOLD));
    await settle();
    expect(ledger()).toEqual([]);
    const button = screen.getByText(HOLD);
    // Two long presses without a pause between them must make one order: the ledger below has a
    // single payout and the server a single request.
    fireEvent(button, 'longPress');
    fireEvent(button, 'longPress');
    await settle();
    expect([shown(DONE), ledger()]).toEqual([true, ['balancePayout 100']]);
    expect(asked('recharges_app').map(({body}) => body)).toMatchObject([
      {uid: 1002, number: '01711111111', amount: 100, operator: 'rb', type: 'Prepaid'},
    ]);
    // An associate's recharge sends no such notification; a customer's, further down, sends
    // exactly one.
    expect(asked('notification?recharged')).toEqual([]);
    await press('ওকে');
    expect([typed(NUMBER), shown('৳ 2,900')]).toEqual(['', true]);
    await press('রিচার্জ হিস্ট্রি');
    expect(screen.getAllByText('01711111111')).not.toEqual([]);
    // Who is sent there from the form comes back to it.
    await go('MobileRecharge', {tab: 'history'});
    await back();
    expect(here()).toBe('MobileRecharge');
    await go('RechargeCommissionHistoryScreen');
    fireEvent.press(screen.getAllByText('Details')[0]);
    await settle();
    expect([shown('Mobile Recharge'), shown('100 TK'), shown('1 TK')]).toEqual([true, true, true]);
  });

  // The number is how many payments the ledger holds afterwards. With 'lost answer' the server has
  // booked the recharge and only its reply is missing, so the history shows it; with the other
  // faults nothing has moved. The form can't tell these apart, so it is emptied each time and
  // points to the history rather than inviting a second payment.
  test.each([
    ['lost answer', 1],
    ['no answer', 0],
    ['error status', 0],
    ['empty record', 0],
  ] satisfies [Fault, number][])('%s: the outcome is unknown, and the history tells it', async (fault, moved) => {
    await fill('customer');
    sandbox.trouble(fault, 'recharges_app', 1);
    await press(NEXT, SUBMIT);
    expect([shown(UNKNOWN), shown(DONE), ledger().length, typed(NUMBER)]).toEqual([true, false, moved, '']);
    await press('হিস্ট্রি দেখুন');
    expect([here(), shown('01711111111')]).toEqual(['MobileRecharge', moved === 1]);
  });

  test('in recharge-point mode recharge points pay, and there is no cashback', async () => {
    const member = sandbox.state.members[1];
    // Must be set before the app is opened. Any `tRent` other than 0 makes `cashbackOf` return 0,
    // hence the 0 in the preview, and the money comes from `preRegBalance`.
    member.user = {...member.user, tRent: 1};
    await fill('associate');
    expect(shown('রিচার্জ পয়েন্টস')).toBe(true);
    await press(NEXT);
    expect(shown('0 টাকা')).toBe(true);
    await hold();
    expect(ledger()).toEqual(['preRegBalance 100']);
  });

  // Goes through the refusals one after another in the same form, changing only what the next one
  // needs. None may empty the form or touch the ledger, and the last round shows that the same
  // form can still pay.
  test('a plain no costs nothing and keeps the form', async () => {
    await fill('customer', {operator: 'টেলিটক'});
    await press(NEXT, SUBMIT);
    expect(shown('টেলিটক রিচার্জ সাময়িকভাবে বন্ধ আছে।')).toBe(true);
    await press('অপারেটর', 'স্কিটো', NEXT, SUBMIT);
    expect(shown('Recharge is under maintenance for few hours.!')).toBe(true);
    await press('অপারেটর', 'এয়ারটেল');
    await enter('5000');
    await press(NEXT, SUBMIT);
    expect(shown('অপর্যাপ্ত ব্যালেন্স!')).toBe(true);
    sandbox.trouble('error status', 'RechargeControlling', 1);
    await press(NEXT, SUBMIT);
    // The count covers the whole test so far: the refusals up to here came before an order was
    // sent.
    expect([shown('Unauthorized.!'), asked('recharges_app').length]).toEqual([true, 0]);
    // The operator's own refusal.
    await enter('5');
    await press(NEXT, SUBMIT);
    // This refusal answers an order that was sent. It is a clear no, so the outcome mustn't be
    // called unknown, and the 5 stays in its field.
    expect([shown(/১০ থেকে ১০০০ টাকার মধ্যে/), shown(UNKNOWN), ledger(), typed(AMOUNT)]).toEqual([true, false, [], '5']);
    await enter('50');
    await press(NEXT, SUBMIT);
    expect([shown(DONE), ledger(), asked('notification?recharged').length]).toEqual([true, ['balancePayout 50'], 1]);
  });
});

describe('a recharge at a gateway', () => {
  test.each([
    ['নগদ', {rechargenagad: '0'}],
    ['অন্যান্য', {rechargeAamarpayCustomer: '1'}],
  ])('a guest pays by %s, or not', async (method, query) => {
    await fill('guest', {method});
    expect(shown('ভাউচার')).toBe(false);
    await press(NEXT, SUBMIT);
    const [{body, query: sent}] = asked('otherpost?recharge');
    // A guest orders under the id '2' and without a token. The invoice in the body comes back in
    // the query as `random`, as text.
    expect([body.userid, 'token' in body, sent]).toMatchObject(['2', false, {uid: '2', random: String(body.invoice), ...query}]);
    expect(here()).toBe('NagadRechargeGetway');
    await pay('Failed');
    // A payment that failed at the gateway leaves no movement of any sort, not only none from a
    // balance.
    expect([shown('দুঃখিত!'), sandbox.state.movements]).toEqual([true, []]);
    // What wasn't paid can be tried again; what was isn't there any more.
    await back();
    expect([here(), typed(NUMBER)]).toEqual(['RechargeCustomerScreen', '01711111111']);
    await press(NEXT, SUBMIT);
    await pay();
    await back();
    expect([here(), typed(NUMBER), typed(AMOUNT)]).toEqual(['RechargeCustomerScreen', '', '']);
    // The paid order has emptied the form once. An amount typed since then must outlast a visit to
    // another page, so coming back may not empty it again.
    await enter('20');
    await go('RechargePackNumberScreen');
    await back();
    expect(typed(AMOUNT)).toBe('20');
  });

  test('a member finds the paid one in the history', async () => {
    await fill('associate', {method: 'অন্যান্য'});
    // Looks at the history before going on, so this also shows that the filled form survives a
    // change of tab.
    await press('রিচার্জ হিস্ট্রি', 'রিচার্জ', NEXT);
    await hold();
    await pay();
    expect(shown('আপনার রিচার্জ টি সফল হয়েছে ')).toBe(true);
    await go('MobileRecharge', {tab: 'history'});
    // The gateway took the money, so the recharge is in the history while the ledger stays empty.
    expect([shown('01711111111'), ledger()]).toEqual([true, []]);
  });

  // Three ways to end without a payment: no connection, an amount beyond the limit of 1000, and
  // turning back at the gateway. After each the form still holds its values.
  test('an order that fails or is refused says so, and can be repeated', async () => {
    await fill('customer', {method: 'নগদ'});
    sandbox.trouble('no answer', 'otherspost', 1);
    await press(NEXT, SUBMIT);
    expect(shown(/ইন্টারনেট সংযোগ/)).toBe(true);
    await enter('2000');
    await press(NEXT, SUBMIT);
    expect([shown('Warning'), shown(/১০ থেকে ১০০০ টাকার মধ্যে/)]).toEqual([true, true]);
    await enter('20');
    await press(NEXT, SUBMIT);
    expect(here()).toBe('NagadRechargeGetway');
    await back();
    expect(typed(AMOUNT)).toBe('20');
  });
});

describe('before the preview', () => {
  test('what is missing is told in turn, also while the network is down', async () => {
    await openApp('associate', 'RechargePackScreen');
    // Named without a request, the trouble hits them all. The messages must come nevertheless, so
    // these checks can't depend on an answer.
    sandbox.trouble('no answer');
    // The order is that of the form's checks. Each step supplies just what its message asked for,
    // so the next press has to stop at the following one. The number is typed with a country code,
    // spaces and a dash, and still passes as eleven digits.
    const steps: [says: string, then: () => Promise<void>][] = [
      ['পেমেন্ট মেথড সিলেক্ট করুন', () => press('ভাউচার')],
      ['১১ ডিজিটের মোবাইল নাম্বার দিন', () => type({[NUMBER]: '+880 1711-111111'})],
      ['Recharge Amount is required!', () => press('50')],
      ['Select Mobile Operator!', () => press('অপারেটর', 'রবি')],
      ['Select Operator Type Prepaid/Postpaid!', () => press('পোস্টপেইড')],
    ];
    for (const [says, then] of steps) {
      await press(NEXT);
      expect(shown(says)).toBe(true);
      await then();
    }
    sandbox.calm();
    await press(NEXT);
    expect(shown('মোবাইল রিচার্জ প্রিভিউ')).toBe(true);
  });

  // Status 1 shuts recharges, and the notice appears on opening. After OK the press brings it back
  // exactly once; with status 0 the next press gets to the preview without the form being opened
  // anew.
  test('a switch that is shut or could not be had is asked for again at the press', async () => {
    const {recharge} = sandbox.state.switches;
    Object.assign(recharge, {status: 1, notice_status: 1});
    await fill('associate');
    expect(shown(recharge.details)).toBe(true);
    await press('OK', NEXT);
    expect(screen.getAllByText(recharge.title)).toHaveLength(1);
    Object.assign(recharge, {status: 0});
    await press(NEXT);
    expect(shown(HOLD)).toBe(true);
  });

  // The switch is shut only after the form has been filled, so the form can't know yet. Taking
  // over an offer or a number makes it ask again, and the notice shows before anything is pressed
  // there.
  test.each([
    ['an offer', ['নিয়মিত অফার', 'এয়ারটেল', '৳ 49']],
    ['a number', ['Phone Book', 'Demo Customer']],
  ])('a form that %s fills hears that recharges were shut since it was opened', async (_, captions) => {
    const {recharge} = sandbox.state.switches;
    await fill('associate', {method: 'নগদ'});
    Object.assign(recharge, {status: 1, notice_status: 1});
    await press(...captions);
    expect(shown(recharge.details)).toBe(true);
    await press('OK', NEXT);
    expect([screen.getAllByText(recharge.title).length, shown(HOLD)]).toEqual([1, false]);
  });

  // An empty `nid` makes the profile incomplete, which matters only while the sandbox wants
  // verified recharges. The preview's button must not appear.
  test('a profile that is not complete is asked for on the days that want one', async () => {
    sandbox.state.verifiedRecharges = true;
    const member = sandbox.state.members[1];
    member.user = {...member.user, nid: ''};
    await fill('associate');
    await press(NEXT);
    expect([shown(/প্রোফাইল ১০০% কমপ্লিট করুন/), shown(HOLD)]).toEqual([true, false]);
  });
});

test('a favourite is kept on the phone, found in the picker, and removed', async () => {
  // What is stored can't be parsed. Saving must work all the same, and afterwards the store holds
  // the new entry alone.
  await AsyncStorage.setItem('rechargeStore', '{broken');
  await fill('customer');
  await press(NEXT, SUBMIT, 'প্রিয় নাম্বার করে রাখুন', 'SAVE');
  expect(shown('Minimum 2 digit.')).toBe(true);
  await type({'Enter Contact Name': 'Shop'});
  await press('SAVE', 'OK', 'Shop');
  // Picking the favourite fills the form again but orders nothing: the one request is the recharge
  // from before.
  expect([here(), typed(NUMBER), shown('গ্রামীণফোন'), asked('recharges_app').length]).toEqual([
    'RechargeCustomerScreen',
    '01711111111',
    true,
    1,
  ]);
  expect(JSON.parse((await AsyncStorage.getItem('rechargeStore'))!)).toEqual([
    {mobile: '01711111111', value: {fevname: 'Shop', number: '01711111111', operator: 'gp', operatortype: 'Prepaid'}},
  ]);
  await press('Phone Book', 'Favourite Number', 'Remove Number 01711111111', 'YES');
  expect([shown('Shop'), await AsyncStorage.getItem('rechargeStore')]).toEqual([false, '[]']);
});

// The stored entry has neither an operator nor a kind, and its number is written with a country
// code. The number arrives in its short form, and what the form had chosen stays, so the preview
// opens at once.
test('a favourite that lacks an operator leaves that to the person', async () => {
  await AsyncStorage.setItem('rechargeStore', '[{"mobile":"+880 1711-111111","value":{"fevname":"Old"}}]');
  await fill('customer');
  await press('Phone Book', 'Favourite Number', 'Old', NEXT);
  expect([typed(NUMBER), shown('গ্রামীণফোন'), shown('মোবাইল রিচার্জ প্রিভিউ')]).toEqual(['01711111111', true, true]);
});

test('the phone book is searched by name, and by number however it is written', async () => {
  await openApp('guest', 'RechargePackNumberScreen');
  // Each case is a search, a name it must find and one it must hide. The number is sought by a
  // part with a dash and by Bengali digits, so both have to be evened out before comparing.
  for (const [text, found, hidden] of [
    ['Demo A', 'Demo Associate', 'Demo Customer'],
    ['1711-11', 'Demo Customer', 'Demo Associate'],
    ['০১৭৩৩৩', 'No Save Name', 'Demo Shop'],
  ]) {
    await type({'নাম্বার সার্চ করুন': text});
    expect([shown(found), shown(hidden)]).toEqual([true, false]);
  }
  await press('No Save Name');
  expect([here(), typed(NUMBER)]).toEqual(['RechargeCustomerScreen', '01733333333']);
});

test('an offer is taken over into the form, and stands there while it is what is bought', async () => {
  await openApp('associate', 'MobileRecharge');
  await type({[NUMBER]: '01811111111'});
  // Choosing Airtel while internet is open goes back to voice, which the third request confirms.
  await press('নিয়মিত অফার', 'ইন্টারনেট', 'এয়ারটেল');
  expect(asked('getRechargeRegularOffer').map(({body}) => [body.operator, body.pack])).toEqual([
    ['Robi', 'voice'],
    ['Robi', 'internet'],
    ['Airtel', 'voice'],
  ]);
  await press('৳ 49');
  expect([typed(NUMBER), typed(AMOUNT), shown('120 মিনিট'), shown('৳ 49')]).toEqual(['01811111111', '49', true, true]);
  // The offer holds an amount of 49. With 50 in the field `stillHolds` fails, and the offer's card
  // goes.
  await press('50');
  expect(screen.queryByText('120 মিনিট')).toBeNull();
  // What has been typed since counts, also when the member's record is loaded anew.
  await act(() => keepUser({...currentUser()!, userName: 'Demo'}));
  expect(typed(AMOUNT)).toBe('50');
});

// The answer takes 300 ms, and the offer is chosen in between. The form keeps the 100 that is
// being paid until then; only afterwards does the offer's 49 go in, so it neither changes the
// running order nor gets lost.
test('an offer that is chosen while the last recharge is on its way is there afterwards', async () => {
  await fill('associate');
  await press(NEXT);
  sandbox.trouble({late: 300}, 'recharges_app', 1);
  await hold();
  await press('নিয়মিত অফার', 'ইন্টারনেট', 'এয়ারটেল', '৳ 49');
  expect(typed(AMOUNT)).toBe('100');
  await settle(400);
  expect([ledger(), typed(AMOUNT)]).toEqual([['balancePayout 100'], '49']);
});

test('the histories tell how recharges ended and what they brought back, in full when asked', async () => {
  const [recharge] = sandbox.state.recharges.filter(({uid}) => uid === 1002).slice(-1);
  // Status 7 stands for any value that is neither 0 nor 1. The missing old balance must drop out
  // of the details rather than appear as 'null', and 2900.505 must stay unrounded there.
  Object.assign(recharge, {status: 7, amount: 99.5, oldBl: null, newBl: 2900.505});
  await openApp('associate', 'MobileRecharge', {tab: 'history'});
  expect([shown('৳ 99.50'), shown('রিফান্ড হয়েছে'), shown('2900.505 টাকা')]).toEqual([true, true, false]);
  fireEvent.press(screen.getAllByText('বিস্তারিত')[0]);
  await settle();
  expect([shown('2900.505 টাকা'), shown(/null/)]).toEqual([true, false]);
  await press('বন্ধ করুন');
  Object.assign(sandbox.state.cashbacks.at(-1)!, {comm: 0.375});
  await go('RechargeCommissionHistoryScreen');
  expect(shown('৳ 0.375')).toBe(true);
});

test('a summary that was opened by its name keeps the number, and pays nothing', async () => {
  // The route gives the amount as text. 50 at 1.25 % makes the 0.625 that the preview shows.
  await openApp('customer', 'RechargePaymentScreen', {recharge: '50', operator: 'sk', operatortype: 'Prepaid', number: '01711111111'});
  await press('KIVO Balance');
  expect([shown('0.625 TK'), shown('Skitto')]).toEqual([true, true]);
  await press('Long Press to Recharge');
  expect([shown('Data Save Successfullay-:)'), await AsyncStorage.getItem('numberInfo')]).toEqual([
    true,
    '{"number":"01711111111","operator":"sk","operatortype":"Prepaid"}',
  ]);
  expect(sandbox.state.movements).toEqual([]);
});

test('cashback follows the member, the operator and the rates', () => {
  const answer = {
    rechargecomm: [{robi_business: 2.5, smart_pay_business: 2, robi_customer: '3', smart_pay_customer: 3}],
    rechargefirstlevelcommbusiness: [{comm: 40}],
    rechargefirstlevelcommcustomer: [{comm: '25'}],
  };
  // Robi's 100 at 2.5 % is 2.5, of which 40 % make 1; Airtel goes by the same rate. The customer's
  // 50 at 3 % is 1.5, and 25 % of that 0.375. Skitto's 60 at 2 % is 1.2, and 40 % of that 0.48. An
  // empty `tRent` counts as 0 and earns cashback, while a missing one becomes NaN and earns none.
  const cases: [amount: number, operator: OperatorCode, status: number, tRent: unknown, cashback: number][] = [
    [100, 'rb', 1, 0, 1],
    [50, 'gp', 0, '0', 0.375],
    [100, 'at', 1, '', 1],
    [60, 'sk', 1, 0, 0.48],
    [100, 'rb', 1, 1, 0],
    [100, 'rb', 1, undefined, 0],
  ];
  for (const [amount, operator, status, tRent, cashback] of cases) {
    expect(cashbackOf(amount, operator, {status, tRent} as UserRecord, answer)).toBe(cashback);
  }
  // Without rates the cashback is undefined, not 0: unknown is kept apart from nothing.
  expect(cashbackOf(100, 'rb', {status: 1, tRent: 0}, {})).toBeUndefined();
});
