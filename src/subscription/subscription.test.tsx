/*
 * Plays the business subscription through the whole app against a sandbox whose state the tests
 * both read and change. A test opens the app as the customer, lets `agree` choose a method and
 * give both consents, and presses the subscribe button. Then it compares the screen with the
 * member's status, the points and the requests sent. Much of it guards one rule: nobody pays
 * twice, be it after a lost answer, a double tap or a late booking.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {asked, go, here, openApp, pay, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {currentUser} from '../core/member/session';
import {keepUnheard} from '../core/money/unheardPayments';
import {goBack} from '../core/routes/openRoute';
import {subscription} from './subscription';

/**
 * A function, so that each use reads the sandbox's present state.
 */
const customer = () => sandbox.state.members[0];
const REFUND = 'আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।';
/**
 * The sentence is broken up by its links, so the pattern fixes just its beginning and end.
 */
const TERMS = /^আমি কিভো এর সকল .*করিলাম।$/;
const SUBSCRIBE = 'সাবস্ক্রাইব করুন';
const agree = (method: string) => press(method, REFUND, TERMS);

test('a subscription needs a payment method and both consents', async () => {
  await openApp('customer', 'Activation');
  expect(shown('সাবস্ক্রিপশন ফি : 500 টাকা')).toBe(true);
  // Each pair holds the message shown while something is missing and the press that supplies it,
  // in the order of the transfer's `checks`.
  const steps = [
    ['পেমেন্ট মেথড নির্বাচন করুন।', 'ভাউচার'],
    ['রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন।', REFUND],
    ['কিভো এর নীতিমালা গ্রহন করুন।', TERMS],
  ] as const;
  for (const [text, then] of steps) {
    await press(SUBSCRIBE);
    // The text stands on both sides so that a failure names the step.
    expect([text, shown(text)]).toEqual([text, true]);
    await press(then);
  }
  expect(asked('activation')).toEqual([]);
  // One point short of the fee of 500, so the request is refused and the status stays 0.
  customer().points.balancePayout = 499;
  await press(SUBSCRIBE);
  expect([shown('বিজনেস সাবস্ক্রিপশন করার জন্য পর্যাপ্ত ব্যালেন্স নাই।'), customer().user.status]).toEqual([true, 0]);
});

test('whoever subscribes with voucher points signs in again, as an associate', async () => {
  await openApp('customer', 'Activation');
  await agree('ভাউচার');
  // Doesn't wait, so the next press falls into the running payment. The balance proves that one
  // went through: 3000 - 500 = 2500.
  fireEvent.press(screen.getByText(SUBSCRIBE));
  await press(SUBSCRIBE);
  expect([shown('আপনার বিজনেস সাবস্ক্রিপশন সফল ভাবে সম্পন্ন হয়েছে।'), currentUser(), here()]).toEqual([true, null, 'SignInScreen']);
  expect(customer()).toMatchObject({user: {status: 1}, points: {balancePayout: 2500}});
  expect(sandbox.state.sms.map(({mobile, purpose}) => `${mobile} ${purpose}`)).toEqual([
    '01722222222 business_subscription',
    '01733333333 business_subscription',
  ]);
  expect(asked('setFirstNotice').map(({query}) => [query.type, query.uid])).toEqual([['2', '1001']]);
  await type({'মোবাইল নাম্বার': '01711111111', পাসওয়ার্ড: 'kivo1234'});
  await press('লগইন করুন');
  await type({পিন: '1234'});
  await press('প্রবেশ করুন');
  expect([currentUser()?.status, shown('কাস্টমার')]).toEqual([1, false]);
});

test('a lost answer leads to the history, and the points have gone once', async () => {
  await openApp('customer', 'Activation');
  await agree('ভাউচার');
  // The points go although the answer never arrives, so the app can't tell how it ended.
  sandbox.trouble('lost answer', 'activation', 1);
  await press(SUBSCRIBE);
  expect([shown('ফলাফল জানা যায়নি'), customer().points.balancePayout]).toEqual([true, 2500]);
  await press('হিস্ট্রি দেখুন');
  expect([here(), shown('বিজনেস সাবস্ক্রিপশন')]).toEqual(['EarningHistoryScreen', true]);
  // Back from there the form doesn't pay a second time.
  await act(async () => goBack());
  await settle();
  expect(here()).toBe('Activation');
  // The transfer renews the record before paying, finds an associate and stops, so the balance
  // stays at 2500.
  await press(SUBSCRIBE);
  expect([shown('আপনি ইতিমধ্যে একজন বিজনেস একাউন্ট সাবস্ক্রাইবার'), customer().points.balancePayout]).toEqual([true, 2500]);
});

test.each(['নগদ', 'অন্যান্য'])('whoever pays by %s has the business home at once', async method => {
  await openApp('customer', 'Activation');
  await agree(method);
  await press(SUBSCRIBE);
  await pay('Failed');
  expect([shown('দুঃখিত!'), customer().user.status]).toEqual([true, 0]);
  // No `agree` this time: the earlier choices must still stand in the form.
  await go('Activation');
  await press(SUBSCRIBE);
  await pay();
  await press('হোম এ যান');
  expect([customer().user.status, currentUser()?.status, here(), shown('কাস্টমার')]).toEqual([1, 1, 'Home', false]);
  // Had the gateway told nothing, the record would all the same.
  await keepUnheard({link: 'https://pay.example/1', by: 1001, mark: subscription.title});
  await go('Activation');
  await agree('ভাউচার');
  await press(SUBSCRIBE);
  expect([shown('আপনি ইতিমধ্যে একজন বিজনেস একাউন্ট সাবস্ক্রাইবার'), asked('POST /api/activation')]).toEqual([true, []]);
});

test('whoever has paid at a gateway pays no second time before the servers have booked it', async () => {
  await openApp('customer', 'Activation');
  await agree('নগদ');
  await press(SUBSCRIBE);
  await pay();
  // Acts as if the servers hadn't booked the payment yet. The phone's own note of it must then
  // stop the voucher, leaving all 3000 points.
  customer().user.status = 0;
  await go('Activation');
  await agree('ভাউচার');
  await press(SUBSCRIBE);
  expect([shown(/^আপনার সাবস্ক্রিপশন এখনো চালু হয়নি/), customer().points.balancePayout]).toEqual([true, 3000]);
});

test('a second tap while the payment page slides in orders no second one', async () => {
  await openApp('customer', 'Activation');
  await agree('নগদ');
  // Found once, before the first tap, so the second hits the same button although the payment page
  // is already open.
  const button = screen.getByText(SUBSCRIBE);
  for (const tap of [1, 2]) {
    fireEvent.press(button);
    await settle();
    expect([tap, here(), asked('activation_nagad').length]).toEqual([tap, 'NagadGetway', 1]);
  }
});

test('nothing is paid before the fee is known', async () => {
  await openApp('customer');
  // The trouble lasts through the page's load and the first two tries to pay, by voucher and by
  // the other gateway. The next press gets the fee and opens the gateway.
  sandbox.trouble('no answer', 'getSubscriptionFee', 3);
  await go('Activation');
  await agree('ভাউচার');
  await press(SUBSCRIBE, 'অন্যান্য', SUBSCRIBE);
  expect([shown('সাবস্ক্রিপশন ফি : – টাকা'), here(), asked('activation')]).toEqual([true, 'Activation', []]);
  await press(SUBSCRIBE);
  expect(here()).toBe('BkashGatewayActivation');
});

test('a fee of 0 is one: it shows, and the request goes out', async () => {
  const {fetch} = globalThis;
  // One reply serves all three fee requests, as it holds both `fee` and `accountfee`; anything
  // else goes to the fetch kept above.
  globalThis.fetch = async (input, init) =>
    /get(Subscription|Account|OutletSubscription)Fee/.test(String(input))
      ? new Response(JSON.stringify({success: 1, fee: 0, accountfee: 0}))
      : fetch(input, init);
  await openApp('customer', 'RegistrationPaymentScreen');
  // Here a 0 taken for a missing fee would show as 50.
  expect(shown('সাবস্ক্রিপশন ফি :৳0')).toBe(true);
  await go('OutletPaymentScreen');
  expect(shown('৳ 0')).toBe(true);
  await go('Activation');
  expect(shown('সাবস্ক্রিপশন ফি : 0 টাকা')).toBe(true);
  await agree('ভাউচার');
  await press(SUBSCRIBE);
  expect(customer().user.status).toBe(1);
});
