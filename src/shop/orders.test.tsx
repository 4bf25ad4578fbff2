/*
 * Follows orders after they're placed: the tabs and their search, cancelling, the steps around
 * delivery, reviews, a reseller's income and the dashboard. The tests act on orders that the
 * sandbox already holds, addressed by id. Some change such an order directly behind the app's
 * back, which stands for the shop moving on while a page is open. The checks then compare the page
 * with the sandbox's state and with the requests that were sent.
 */
import {act} from '@testing-library/react-native';
import {FlatList, Linking, RefreshControl} from 'react-native';
import {LATE} from '../../sandbox/records';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';

/**
 * Hands out the sandbox's own object and no copy: setting its `status` changes what the app gets
 * at its next load.
 */
const orderOf = (id: number) => sandbox.state.shopOrders.find(order => order.id === id)!;
const points = (id: number) => sandbox.state.members.find(({user}) => user.id === id)!.points.balancePayout;
/** The invoices in the open tab. */
const invoices = () => screen.queryAllByText(/^ইনভয়েস : KS/).map(({props}) => Number(String(props.children).slice(-3)));

test('the tabs hold the member’s orders by how far they are, page after page, and find them by a few letters', async () => {
  await openApp('customer', 'KivoShopMyOrders');
  // An invoice's last three digits match the order's id here, so these are orders 67 and 65, the
  // higher one first.
  expect([invoices(), shown('1')]).toEqual([[67, 65], true]);
  await press('সম্পন্ন');
  act(() => screen.UNSAFE_getAllByType(FlatList).at(-1)!.props.onEndReached());
  await settle(50);
  // Reaching the end of the list has asked for one more page, with '11' after the first request's
  // '0'.
  expect(asked('GET url?Order3').map(({query}) => query.Order3)).toEqual(['0', '11']);
  await type({'সার্চ অর্ডার': 'KS2600059'});
  await settle(600);
  expect(invoices().at(-1)).toBe(59);
  await type({'সার্চ অর্ডার': ''});
  await settle(50);
  expect(invoices().length).toBeGreaterThan(2);
});

test('a new order is cancelled with a reason: the advance comes back, and the order changes its tab', async () => {
  const before = points(1001);
  await openApp('customer', 'KivoShopMyOrders');
  await press('বিস্তারিত');
  expect(here()).toBe('KivoShopOrderDetails');
  await press('প্রয়োজনে অর্ডারটি বাতিল করুন');
  await type({'অর্ডার বাতিলের কারণ লিখুন': 'ভুল রং'});
  await press('বাতিল');
  await settle(50);
  expect(orderOf(65)).toMatchObject({status: 2, reason: 'ভুল রং'});
  // What comes back is the delivery charge that was paid in advance, not the price of the product.
  expect(points(1001)).toBe(before + orderOf(65).deliveryCharge);
  expect([here(), invoices()]).toEqual(['KivoShopMyOrders', [67]]);
});

test('a step that comes too late is refused in its own question, and the order is loaded anew when its answer gets lost', async () => {
  // The link has no scheme and ends with a space; both have to be mended before it's opened, as
  // the expected address shows.
  orderOf(61).courierinfo!.link = 'courier.example/track?id=7 ';
  await openApp('customer', 'KivoShopOrderDetails', {orderid: 61});
  expect([shown('Demo Courier'), shown('ডেলিভারি স্লিপ দেখুন')]).toEqual([true, true]);
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await press(/^courier.example/);
  expect(open).toHaveBeenCalledWith('https://courier.example/track?id=7');
  // The page still shows the former state, so its button is there, but the sandbox refuses the
  // step. The refusal appears inside the open question, and closing that shows the order as it is
  // by now.
  orderOf(61).status = 9;
  await press('প্রোডাক্ট রিটার্ন', 'রিটার্ন করুন');
  expect(shown(LATE)).toBe(true);
  await press('না');
  // It has gone on meanwhile.
  expect(shown('প্রোডাক্ট পেয়েছি')).toBe(false);
  orderOf(61).status = 8;
  await act(async () => screen.UNSAFE_getAllByType(RefreshControl).at(-1)!.props.onRefresh());
  await settle();
  await press('প্রোডাক্ট পেয়েছি');
  expect(shown(LATE)).toBe(false);
  // The step is carried out and only its answer is lost. The page finds out by loading the order
  // again, which now has status 4.
  sandbox.trouble('lost answer', 'orderAction', 1);
  await press('প্রোডাক্ট সঠিকভাবে পেয়েছি');
  await settle(50);
  expect([here(), orderOf(61).status, shown('গ্রাহক পেয়েছেন'), shown('প্রোডাক্ট পেয়েছি')]).toEqual(['KivoShopOrderDetails', 4, true, false]);
  // One request for the refused return and one for the receipt: the lost answer must not make the
  // app send the step a second time.
  expect(asked('orderAction').map(({body}) => Object.keys(body))).toEqual([1, 2].map(() => ['orderID', 'actionType', 'tokenid']));
});

test('a received order is reviewed once, and its stars count among the product’s', async () => {
  const {pid} = orderOf(59);
  await openApp('customer', 'KivoShopOrderDetails', {orderid: 59});
  await press('প্রোডাক্টটির রিভিউ দিন  ', 'সাবমিট করুন');
  // A review without a text is held back in the form, so no request may have gone out.
  expect([shown('রিভিউ দিন'), asked('submitreview')]).toEqual([true, []]);
  await type({'প্রোডাক্ট টি সম্পর্কে আপনার মতামত বিস্তারিত লিখুন  ': 'ভালো & টেকসই'});
  await press('4 ★', 'সাবমিট করুন');
  expect(here()).toBe('KivoShopMyOrders');
  await go('KivoShopOrderDetails', {orderid: 59});
  expect([shown('গ্রাহক পেয়েছেন'), shown('প্রোডাক্টটির রিভিউ দিন  ')]).toEqual([true, false]);
  await go('KivoShopRatingScreen', {productid: pid});
  await press('4 ★');
  expect(shown('ভালো & টেকসই')).toBe(true);
  // The review has 4 stars, so it has to vanish under another filter; otherwise its appearance
  // above would prove nothing about the filter.
  await press('1 ★');
  expect(shown('ভালো & টেকসই')).toBe(false);
});

test('guests read what buyers say, and where nobody said anything, too', async () => {
  await openApp('guest', 'KivoShopRatingScreen', {productid: 1});
  expect([shown('সকল'), asked('getproductratings')[0].query.uid]).toEqual([true, undefined]);
  await go('KivoShopRatingScreen', {productid: 2});
  expect(shown('কোনো রিভিউ নেই ')).toBe(true);
});

const income = 'আমার আয় হয়েছে : ';
test.each([
  ['associate', 66, true],
  ['associate', 54, false],
  ['customer', 65, false],
] as const)('%s reads of an income from order %s: %s', async (role, orderid, tells) => {
  await openApp(role, 'KivoShopOrderDetails', {orderid});
  await settle(50);
  // The price heading shows that the order has loaded. Without it, a missing income could simply
  // mean an empty page.
  expect([shown('মূল্য বিবরণী'), shown(income)]).toEqual([true, tells]);
});

test('the dashboard says so when it can’t be had, and never shows invented figures', async () => {
  sandbox.trouble('no answer', 'vendorearnings', 1);
  await openApp('associate', 'KivoShopDashboard');
  expect([shown('হিসাব দেখানো যাচ্ছে না।'), shown(/TK/)]).toEqual([true, false]);
  await press('আবার চেষ্টা করুন');
  // The pattern wants a figure that doesn't begin with 0, so a placeholder such as '0 TK' wouldn't
  // pass as the loaded result.
  expect([shown(/^[1-9]\d* TK$/), shown('Demo Associate')]).toEqual([true, true]);
});
