/*
 * Declares the wallet's balance pages as data: a title, the pocket the page is about, and rows
 * that name a route with `to`, a transfer with `transfer` or a handler with `onPress`. `page`
 * turns such data into a component; pages that take a prop or add an element beside the page are
 * written out. Rows shared between pages are kept in `earnings` and `vouchers`, so an edit there
 * shows wherever they are listed. The data is built once, when the module loads, so anything that
 * depends on the member has to be read inside a handler.
 */
import type {ComponentProps} from 'react';
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {currentUser, isAssociate} from '../core/member/session';
import {BalancePage} from '../core/money/BalancePage';
import {openHistory, type Pocket} from '../core/money/points';
import {openRoute} from '../core/routes/openRoute';
import {openPacks} from '../core/shop/openPacks';
import type {MenuRowProps} from '../core/ui/MenuRow';
import {toast} from '../core/ui/toast';
import {CloseRechargeMode} from './CloseRechargeMode';
import {businessMoves, customerMoves, merchantToPoint, rechargeToVoucher} from './moves';

/** Opens what has moved in a pocket, under its usual heading or another. */
const historyRow = (pocket: Pocket, title: string, heading?: string): MenuRowProps => ({
  title,
  icon: 'time-outline',
  onPress: () => openHistory(pocket, heading),
});

/**
 * Call this at module level only. Each call makes a new component type, so calling it during a
 * render would make React remount the page and drop its state.
 */
const page = (props: ComponentProps<typeof BalancePage>) =>
  function Balance() {
    return <BalancePage {...props} />;
  };

/**
 * `as const` keeps the route names and icons as literal types; without it they would widen to
 * `string`.
 */
const earnings = {
  history: historyRow('balance', 'আপনার উপার্জনের হিস্ট্রি দেখুন'),
  withdraw: {title: 'উপার্জিত পয়েন্টস উত্তোলন করুন', icon: 'cash-outline', to: 'EarningWithdraw'},
  withdrawals: {title: 'উপার্জিত পয়েন্টস উত্তোলনের হিস্ট্রি', icon: 'time-outline', to: 'WithdrawScreen'},
} as const;

/**
 * Customers move earnings to vouchers through a transfer on this very page, while
 * `AssociateBalance` opens a route for the same step.
 */
const customerRows = [
  earnings.withdrawals,
  {title: 'উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান', icon: 'shuffle', transfer: customerMoves.earningToPayout},
  earnings.withdraw,
  earnings.history,
] as const;
/** A customer's earning points. `form` opens one of the other transfers at once. */
export const CustomerBalance = ({form}: {form?: keyof typeof customerMoves}) => (
  <BalancePage key={form} title="আমার উপার্জিত পয়েন্টস" pocket="balance" rows={customerRows} first={form && customerMoves[form]} />
);

export const AssociateBalance = page({
  title: 'আমার উপার্জিত পয়েন্টস',
  pocket: 'balance',
  rows: [
    earnings.history,
    earnings.withdraw,
    earnings.withdrawals,
    {title: 'উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান', icon: 'shuffle', to: 'BalanceEarningToMoveVoucherScreen'},
    {title: 'উপার্জিত পয়েন্টস QELM ভাউচারে নিয়ে যান', icon: 'shuffle', to: 'BalanceEarningToMoveQelmVoucherScreen'},
  ],
});

/**
 * Spread into a page whole, so `title` and `pocket` arrive as props. It has no `rows` of its own:
 * they have to be given beside the spread.
 */
const vouchers = {
  title: 'আমার ভাউচার পয়েন্টস',
  pocket: 'balancePayout',
  buy: {title: 'ভাউচার পয়েন্টস ক্রয় করুন', icon: 'cart-outline', to: 'VoucherListScreen'},
  withdraw: {title: 'ভাউচার পয়েন্টস উত্তোলন করুন', icon: 'cash-outline', to: 'PayoutWithdraw'},
  history: historyRow('balancePayout', 'ভাউচার ট্রানজেকশন হিস্ট্রি দেখুন'),
} as const;
export const CustomerBalanceVoucher = page({...vouchers, rows: [vouchers.buy, vouchers.withdraw, vouchers.history]});

/**
 * Each history stands right after the action it records, and the pocket's overall history comes
 * last.
 */
const associateVoucherRows = [
  vouchers.buy,
  {title: 'ভাউচার পয়েন্টস ক্রয়ের হিস্ট্রি', icon: 'time-outline', to: 'VoucherBuyHistoryTabScreen'},
  vouchers.withdraw,
  {title: 'ভাউচার পয়েন্টস উত্তোলনের হিস্ট্রি', icon: 'time-outline', to: 'VoucherWithdrawHistoryTabScreen'},
  vouchers.history,
] as const;
export const BusinessBalanceVoucher = () => (
  <>
    <BalancePage {...vouchers} rows={associateVoucherRows} />
    <TutorialCommonScreen data="voucherTutorials" />
  </>
);

/**
 * The first two rows need route params, so they call `openRoute` themselves where other rows just
 * name a route in `to`. A slip sent from the form opened with `userparm: 8` carries `purchaseType`
 * 8.
 */
export const QelmBalance = page({
  title: 'আমার QELM ভাউচার পয়েন্টস',
  pocket: 'qelm',
  rows: [
    {title: 'QELM ভাউচার পয়েন্টস ক্রয় করুন', icon: 'cart-outline', onPress: () => openRoute('BankVoucherRequestFormScreen', {userparm: 8})},
    {title: 'QELM ভাউচার পয়েন্টস ক্রয়ের হিস্ট্রি', icon: 'time-outline', onPress: () => openRoute('VoucherBuyHistoryScreen', {userpm: 'Bank'})},
    historyRow('qelm', 'QELM ট্রানজেকশন হিস্ট্রি দেখুন'),
  ],
});

export const RechargeBalance = page({
  title: 'আমার রিচার্জ পয়েন্টস',
  pocket: 'preRegBalance',
  corner: <CloseRechargeMode />,
  rows: [
    {title: 'রিচার্জ পয়েন্টস ক্রয় করুন', icon: 'cart-outline', to: 'RechargePointListScreen'},
    {title: 'রিচার্জ পয়েন্টস ভাউচারে নিয়ে যান', icon: 'shuffle', transfer: rechargeToVoucher},
    historyRow('preRegBalance', 'আপনার রিচার্জ পয়েন্টস হিস্ট্রি দেখুন'),
  ],
});

/**
 * Both answers are functions, so the session is read when `openPacks` calls them and not when the
 * row is built.
 */
const openSpecialPacks = () =>
  openPacks({
    // `Number` accepts the flag as 1 or '1'. With nobody signed in it gets undefined and gives
    // NaN, which makes this half of the condition false.
    may: () => isAssociate(currentUser()) || Number(currentUser()?.spUser) === 1,
    refuse: () => toast.warn(' স্পেসাল প্যাক এক্সেস পেতে বিজনেস সাবসক্রিপশন করুন অথবা একসাথে 10,000 টাকা ব্যালেন্স নিন।'),
  });
/**
 * Has the same pocket as `RechargeBalance`, yet some rows act on earning points instead: two of
 * the transfers and the withdrawal.
 */
export const BusinessRechargeBalance = page({
  title: 'আমার রিচার্জ পয়েন্টস',
  pocket: 'preRegBalance',
  rows: [
    {title: 'Purchase', icon: 'cart-outline', to: 'RechargePointListScreen'},
    {title: 'Move', icon: 'shuffle', transfer: businessMoves.rechargeToVoucher},
    {title: 'Special Pack', icon: 'pricetags-outline', onPress: openSpecialPacks},
    {title: 'History', icon: 'time-outline', to: 'RechargePointHistoryScreen'},
    {title: 'উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান', icon: 'shuffle', transfer: businessMoves.earningToVoucher},
    {title: 'উপার্জিত পয়েন্টস ক্যাশ করুন', icon: 'storefront-outline', transfer: businessMoves.earningToCash},
    earnings.withdraw,
    // Its caption speaks of earnings, but these are the page's own points.
    historyRow('preRegBalance', 'আপনার উপার্জনের হিস্ট্রি দেখুন', 'আপনার রিচার্জ পয়েন্টস ট্রানজেকশন হিস্ট্রি'),
  ],
});

export const MerchantBalance = page({
  title: 'আমার রিচার্জ মার্চেন্ট পয়েন্টস',
  pocket: 'balanceMerchant',
  rows: [
    {title: 'মার্চেন্ট পয়েন্টস ক্রয় করুন', icon: 'cart-outline', to: 'RechargeMerchentListScreen'},
    {title: 'রিচার্জ পয়েন্টস সেন্ড করুন', icon: 'paper-plane-outline', transfer: merchantToPoint},
    historyRow('balanceMerchant', 'মার্চেন্ট ট্রানজেকশন হিস্ট্রি দেখুন'),
  ],
});

/**
 * Sending opens a form on a route of its own here, whereas `MerchantBalance` sends through a
 * `transfer`.
 */
export const SubscriptionBalance = page({
  title: 'আমার সাবসক্রিপশন ফি',
  pocket: 'balanceCoupon',
  rows: [
    {title: 'সাবসক্রিপশন ফি ক্রয় করুন', icon: 'cart-outline', to: 'CouponListScreen'},
    {title: 'সাবসক্রিপশন ফি সেন্ড করুন', icon: 'paper-plane-outline', to: 'CouponBalanceSendForm'},
    historyRow('balanceCoupon', 'সাবসক্রিপশন ফি ট্রানজেকশন হিস্ট্রি দেখুন'),
  ],
});
