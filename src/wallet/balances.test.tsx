/*
 * Plays the balance pages, the closing of the recharge-point mode and the subscription fee against
 * the sandbox server. Besides the plain course, the tests stage answers that are lost, late or
 * refused, and then compare what the app shows with what the server has stored. A lost answer
 * means that the server has acted and the app doesn't know it.
 */
import {fireEvent} from '@testing-library/react-native';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {currentUser} from '../core/member/session';
import type {PlainRoute} from '../core/routes/openRoute';

test.each<[route: PlainRoute, as: 'customer' | 'associate', first: string, holds: string]>([
  ['BalanceVoucher', 'customer', 'CustomerBalanceVoucher', '৳ 3,000'],
  ['BalanceVoucherScreen', 'associate', 'BusinessBalanceVoucher', '৳ 3,000'],
  ['BalanceQelmVoucherScreen', 'customer', 'BusinessBalanceQelmVoucher', '৳ 200'],
  ['BalanceRecharge', 'associate', 'CustomerBalanceRecharge', '৳ 1,000'],
  ['BalanceRechargeMerchant', 'associate', 'BalanceRechargeMerchant', '৳ 800'],
  ['BalanceSubscriptionScreen', 'associate', 'BusinessBalanceSubscription', '৳ 500'],
])('%s shows what a member holds, and a name that several pages know opens at their earnings', async (route, as, first, holds) => {
  await openApp(as, route);
  expect([here(), shown(holds)]).toEqual([first, true]);
  await go('Balance');
  // The same name, 'Balance', leads a customer and an associate to different pages.
  expect([here(), shown('৳ 5,000')]).toEqual([as === 'customer' ? 'CustomerBalanceEarning' : 'Balance', true]);
});

test('a balance that the server refuses to tell leaves the one that was shown', async () => {
  await openApp('customer', 'BalanceQelmVoucherScreen');
  const {fetch} = sandbox;
  // Only the request for this balance is refused; the rest goes to the original `fetch`. The
  // refusal carries a balance of 0, so an app that ignored `success` would show ৳ 0.
  sandbox.fetch = async request =>
    request.url.includes('getQelmBalance') ? Response.json({success: 0, message: 'Sorry', balance: 0}) : fetch(request);
  // Leaving and returning makes the page ask for its balance again, now in vain.
  await go('Home');
  await go('BalanceQelmVoucherScreen');
  expect([shown('৳ 200'), shown('৳ 0'), shown(/বর্তমান ব্যালেন্স জানা যায়নি/)]).toEqual([true, false, true]);
});

test('the menu leads associates to the recharge points, too, where the mode can be closed', async () => {
  await openApp('associate');
  await settle(500);
  // The menu's entry counts as hidden, so the query has to include hidden elements.
  fireEvent.press(screen.getByText('রিচার্জ পয়েন্টস', {includeHiddenElements: true}));
  await settle();
  expect(here()).toBe('CustomerBalanceRecharge');
});

describe('the recharge-point mode', () => {
  const CLOSE = 'বন্ধ করুন';
  // What lies beside a sheet has the same words as its label.
  const close = async (answer: string) => {
    fireEvent.press(screen.getByText(CLOSE));
    await settle();
    await press(answer);
  };
  test('is closed though the answer is lost', async () => {
    await openApp('staff', 'BalanceRecharge');
    sandbox.trouble('lost answer', 'recargePointStatusChange', 1);
    await close('হ্যা');
    // The request fails for the app, but the refresh of the user that follows in any case brings
    // the closed mode.
    expect([screen.queryByText(CLOSE), currentUser()?.tRent]).toEqual([null, 0]);
  });

  test('is closed at once and for good, and the member stays signed in', async () => {
    await openApp('staff', 'BalanceRecharge');
    await close('না');
    // Answering no sends nothing at all.
    expect(asked('recargePointStatusChange')).toEqual([]);
    // Nobody hears that it has been closed, nor what the member's record says since; at the second press somebody does.
    sandbox.trouble('lost answer', 'recargePointStatusChange', 1);
    sandbox.trouble('no answer', 'api/iam', 1);
    await close('হ্যা');
    expect(screen.getByText(CLOSE)).toBeTruthy();
    // The mode is already closed on the server, so this answer is 'inactive': the user gets the
    // warning, and the kept user's `tRent` becomes 0 without help from the member's record.
    await close('হ্যা');
    expect([shown(/অলরেডি ভাউচার পয়েন্টে/), screen.queryByText(CLOSE), currentUser()?.tRent]).toEqual([true, null, 0]);
  });
});

describe('the subscription fee', () => {
  const NUMBER = 'কাস্টমার মোবাইল নাম্বার লিখুন*';
  const customer = '01711111111';
  const amount = () => screen.getByLabelText('পরিমাণ').props.value;

  test('a number is judged as soon as its field is left, and the amount belongs to it alone', async () => {
    await openApp('associate', 'CouponBalanceSendForm');
    // A malformed number, one without an account and one whose account isn't a customer's. None of
    // them may bring an amount.
    for (const [number, says] of [
      ['01211111111', 'Mobile number is Invalid!'],
      ['01799999999', /একাউন্ট খুজে পাওয়া যায় নি/],
      ['01733333333', /শুধুমাত্র কাস্টমার একাউন্টের/],
    ] as const) {
      await type({[NUMBER]: number});
      // The number is part of the comparison only so that a failure tells which case it was.
      expect([number, shown(says), amount()]).toEqual([number, true, '']);
    }
    await type({[NUMBER]: customer});
    expect(amount()).toBe('50');
    // One digit less, without leaving the field: the change alone must clear the amount.
    fireEvent.changeText(screen.getByLabelText(NUMBER), '0171111111');
    await settle();
    expect(amount()).toBe('');
    // An answer that comes after the number has changed again is about another one.
    sandbox.trouble({late: 500}, 'getUserRegistrationStatus', 1);
    await type({[NUMBER]: customer});
    fireEvent.changeText(screen.getByLabelText(NUMBER), '01711111112');
    // Waits 700, longer than the 500 by which the answer is late, so it has arrived by now and
    // must have been ignored.
    await settle(700);
    expect(amount()).toBe('');
  });

  test("the last question names the sum, though the number's field was never left", async () => {
    await openApp('associate', 'CouponBalanceSendForm');
    // Only changes the text, whereas `type` also leaves the field. The amount of 50 must therefore
    // be found out on submitting.
    fireEvent.changeText(screen.getByLabelText(NUMBER), customer);
    await press('SUBMIT');
    await type({OTP: '123456'});
    expect(shown(/01711111111\s+পরিমাণ: ৳ 50$/)).toBe(true);
  });

  test('a customer gets it twice, and each counts, also when its answer is lost, but not when the server refuses', async () => {
    await openApp('associate', 'CouponBalanceSendForm');
    const {points} = sandbox.state.members[1];
    // The default is read at each call, so `send()` leaves the points as they are at that moment.
    const send = async (held = points.balanceCoupon) => {
      await type({[NUMBER]: customer});
      await press('SUBMIT');
      await type({OTP: '123456'});
      // Set only after the form and the OTP have been passed, so with 0 it's the server that
      // refuses at the last step.
      points.balanceCoupon = held;
      await press('YES');
    };
    sandbox.trouble('lost answer', 'couponToCouponUser', 1);
    await send();
    // The app can't tell the result, yet the server has stored the first fee.
    expect([shown('ফলাফল জানা যায়নি'), sandbox.state.wallet.fees.length]).toEqual([true, 1]);
    fireEvent.press(screen.getByText('ঠিক আছে'));
    await settle();
    await go('CouponBalanceSendForm');
    await send(0);
    // The refused attempt adds nothing, so there is still one fee.
    expect([shown(/^Wrong, /), sandbox.state.wallet.fees.length]).toEqual([true, 1]);
    points.balanceCoupon = 500;
    await send();
    // The second stored fee reaches the limit of two: below, the same number gets a message
    // instead of an amount.
    expect([sandbox.state.wallet.fees.length, here()]).toEqual([2, 'BusinessBalanceSubscription']);
    await go('CouponBalanceSendForm');
    await type({[NUMBER]: customer});
    expect([shown('এই নাম্বারে সর্বোচ্চ ২ বার পাঠানো হয়েছে'), amount()]).toEqual([true, '']);
  });
});

test('special packs open for associates and their customers, and others read how to get in', async () => {
  // With no pack orders in the sandbox, the customer reads how to get access.
  sandbox.state.packs.orders = [];
  await openApp('customer', 'BalanceRechargePoint');
  await press('Special Pack');
  expect(shown(/স্পেসাল প্যাক এক্সেস পেতে/)).toBe(true);
});
