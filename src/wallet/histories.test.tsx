/*
 * Opens the history screens against the sandbox and checks which pages they ask for, how a row's
 * details are shown and what stands there when a list fails or is empty. Paging is tested by its
 * cursor: a first request without a position or from zero, then one that carries an id after the
 * list has reported its end. The last tests cover what may stand before a withdrawal, a course or
 * a video, as told by a gate value the sandbox keeps per member.
 */
import {fireEvent} from '@testing-library/react-native';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown} from '../../test/app';

/**
 * Fires the list's onEndReached handler directly, as nothing is laid out or scrolled in the test
 * renderer. The last FlatList in the tree is taken because more than one may be mounted. A caller
 * whose next page takes longer passes the time to wait.
 */
const scrollDown = async (ms = 0) => {
  fireEvent(screen.UNSAFE_getAllByType(require('react-native').FlatList).at(-1)!, 'endReached');
  await settle(ms);
};

test('withdrawals: a tab for each channel, page by page, each with its details', async () => {
  await openApp('customer', 'WithdrawScreen');
  await settle(1100);
  expect(shown('৳ 2,500')).toBe(true);
  await scrollDown(1100);
  // The first page starts at 0 with 'after'; the next asks for what lies 'before' id 26. A
  // repeated or missing page would change this list.
  expect(asked('withdrawHistory').map(({body}) => [body.fetchId, body.fetchFor, body.fetchType])).toEqual([
    [0, 'after', 'bKash'],
    [26, 'before', 'bKash'],
  ]);

  await press('ব্যাংক');
  await scrollDown();
  // The bank tab pages through the query instead of the body, and its first request has no lastid
  // at all.
  expect(asked('CashpointEarningBankWithdrawHistory').map(({query}) => query.lastid)).toEqual([undefined, '205']);
  await press('বিস্তারিত');
  expect(shown('আপনার প্রাপ্য পরিমাণ:')).toBe(true);
});

// The same number means different things by channel: 5 is Canceled for bKash but Success for a
// bank. Status comes as a number or as a string, and both must be understood. The agent's line is
// expected only in the row that carries a username and number.
test.each([
  ['bKash', {status: '0'}, 'Pandding...', false],
  ['bKash', {status: 5}, 'Canceled', false],
  ['Bank', {status: 2}, 'Authorize Failed', false],
  ['Bank', {status: '3', username: 'Agent', number: 1733333333}, 'Processing', true],
  ['Bank', {status: 5}, 'Success', false],
] as const)('a withdrawal to %s with %j is shown as %s', async (type, row, word, agent) => {
  await openApp('customer', 'Withdraw Details', {userpm: {id: 1, ...row}, type});
  expect([shown(word), shown('এজেন্ট নাম :'), shown('N/A')]).toEqual([true, agent, true]);
});

test("movements: paged from five rows on, and an entry in either server's spelling", async () => {
  await openApp('associate', 'EarningHistoryScreen', {tableName: {table: 'accounts_earning', title: 'Title'}});
  await scrollDown();
  expect(asked('getTransectionHistoryData').map(({query}) => query.lastid)).toEqual([undefined, '11']);
  await press('View');
  expect(here()).toBe('History Details');
  // Both records hold the same figures under different field names, so one set of expectations
  // proves that either spelling is read.
  for (const userpm of [
    {id: 1, old_bl: 10, new_bl: 20, date: '01-02-2026'},
    {id: 2, oldBl: 10, newBl: 20, dateF: '01-02-2026'},
  ]) {
    await go('History Details', {userpm});
    expect([shown('৳ 10'), shown('৳ 20'), shown('01-02-2026')]).toEqual([true, true, true]);
  }
});

test('voucher points: what was bought and what was withdrawn, by channel', async () => {
  await openApp('associate', 'BalanceVoucherScreen');
  await press('ভাউচার পয়েন্টস উত্তোলনের হিস্ট্রি', 'ব্যাংক');
  await scrollDown();
  // The position travels in a parameter named like the request itself. Opening loads bKash from 0,
  // the tab loads Bank from 0, and scrolling goes on from 503.
  expect(asked('getVoucherPointWithdrawData').map(({query}) => [query.wtype, query.getVoucherPointWithdrawData])).toEqual([
    ['bKash', '0'],
    ['Bank', '0'],
    ['Bank', '503'],
  ]);
  await press('বিস্তারিত');
  expect([here(), shown('City Bank'), shown('ব্রাঞ্চ নাম:')]).toEqual(['VoucherWithdrawHistoryDetailsScreen', true, true]);
  await go('BalanceVoucherScreen');
  await press('ভাউচার পয়েন্টস ক্রয়ের হিস্ট্রি', 'নগদ', 'বিস্তারিত');
  expect([here(), shown('ব্রাঞ্চ নাম:'), shown('01711000000')]).toEqual(['VoucherBuyHistoryDetailsScreen', false, true]);
});

// These routes share one request and differ in fetchType, so a mix-up would show another account's
// rows without any error.
test.each([
  ['PayoutHistoryScreen', 'payout'],
  ['RechargePointHistoryScreen', 'rechargepoint'],
  ['RechargeMerchantHistoryScreen', 'rechargepoint_merchant'],
  ['CouponHistoryScreen', 'powercard'],
] as const)('%s lists its own movements', async (route, fetchType) => {
  await openApp('associate', route);
  await scrollDown();
  expect(asked('accountHistory').map(({body}) => [body.fetchType, body.fetchFor, body.fetchId])).toEqual([
    [fetchType, 'after', 0],
    [fetchType, 'before', 11],
  ]);
  await press('View');
  expect(here()).toBe('History Details');
});

test("a history that can't be had says so, and comes on a press", async () => {
  await openApp('customer');
  // Set once the app is open and before the history is, and for one request only, so the press on
  // the retry button succeeds.
  sandbox.trouble('empty record', 'getTransectionHistoryData', 1);
  await go('EarningHistoryScreen', {tableName: {table: 'accounts_earning', title: 'Title'}});
  await press('আবার চেষ্টা করুন');
  expect(shown('View')).toBe(true);
});

test('withdrawals wait for the course when the server wants it first', async () => {
  // With 2 the course is asked for; the next test ends with 0, where the way is free.
  sandbox.state.wallet.gate[1001] = 2;
  await openApp('customer', 'EarningWithdraw');
  await press('নগদ');
  expect(shown('উইথড্র করতে কোর্স ভিডিও সম্পূর্ণ দেখুন')).toBe(true);
  await press('কোর্স ভিডিও');
  expect(here()).toBe('CourseDashboard');
});

test('the leadership video opens withdrawals after five presses, however late', async () => {
  // Comes before the app opens, as a timer started earlier would still run on the real clock.
  jest.useFakeTimers();
  await openApp('customer', 'EarningWithdraw');
  await press('বিকাশ');
  expect(shown('উপার্জিত পয়েন্টস উত্তোলন করতে নিচে দেয়া লিডারশিপ ভিডিও সম্পূর্ণ দেখুন')).toBe(true);
  await press('লিডারশিপ ভিডিও');
  expect(shown('Continue')).toBe(false);
  await settle(3100);
  await press('Continue', 'Continue', 'Continue');
  // Three presses of five are done, so the button rests and the text counts 2 more.
  expect([shown('Continue'), shown(/আরও 2 বার বাকি/)]).toEqual([false, true]);
  // A tap beside it would have it watched anew.
  expect(screen.queryByLabelText('বন্ধ করুন')).toBeNull();
  await settle(2000);
  await press('Continue');
  // The call fails once at the fifth press, yet the gate must be open afterwards, and a further
  // press leads to the thanks.
  sandbox.trouble('no answer', 'completeleadershipvideo', 1);
  await press('Continue');
  expect(sandbox.state.wallet.gate[1001]).toBe(0);
  await press('Continue');
  expect(shown('লিডারশিপ ভিডিও সম্পূর্ণ দেখার জন্য আপনাকে ধন্যবাদ ।')).toBe(true);
  await press('বিকাশ');
  expect(here()).toBe('EarningWithdrawFrombKashScreen');
});

test('a member without movements reads that there are none, though the server has words for it, and goes back', async () => {
  await openApp('customer', 'Balance');
  // Kept for the other requests, which still go to the sandbox; only the history is answered here.
  // Its success of 0 has to read as an empty list, not as a failure with a retry button.
  const real = globalThis.fetch;
  globalThis.fetch = async (address, init) =>
    String(address).includes('getTransectionHistoryData') ? new Response('{"success": 0, "message": "No history"}') : real(address, init);
  await go('EarningHistoryScreen', {tableName: {table: 'accounts_earning', title: 'Title'}});
  expect([shown('দুঃখিত! আপনার ট্রানজেকশন হিস্ট্রি পাওয়া যায়নি।'), shown('আবার চেষ্টা করুন')]).toEqual([true, false]);
  await press('Go Back');
  expect(here()).toBe('CustomerBalanceEarning');
});
