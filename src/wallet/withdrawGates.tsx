/*
 * Puts a gate before the withdrawal forms, one for earnings and one for vouchers, each offering
 * three ways to be paid.
 */
import {WithdrawGate} from '../core/money/WithdrawGate';

/**
 * Each `to` is the name of a route and has to match a key of `walletRoutes`.
 */
const earningWays = [
  {title: 'বিকাশ', to: 'EarningWithdrawFrombKashScreen'},
  {title: 'নগদ', to: 'EarningWithdrawFromNagadScreen'},
  {title: 'ব্যাংক', to: 'EarningWithdrawFromBankScreen'},
] as const;
/**
 * These routes are in `deskRoutes`, so they exist only where that map is spread.
 */
const voucherWays = [
  {title: 'বিকাশ', to: 'PayoutWithdrawFrombKashScreen'},
  {title: 'নগদ', to: 'PayoutWithdrawFromNagadScreen'},
  {title: 'ব্যাংক', to: 'PayoutWithdrawFromBankScreen'},
] as const;

/**
 * Sets `verified`, which the voucher gate below leaves out.
 */
export const EarningWithdrawScreen = () => (
  <WithdrawGate
    title="উপার্জিত পয়েন্টস উত্তোলন"
    ways={earningWays}
    watchFirst="উপার্জিত পয়েন্টস উত্তোলন করতে নিচে দেয়া লিডারশিপ ভিডিও সম্পূর্ণ দেখুন"
    verified
  />
);

export const PayoutWithdrawScreen = () => (
  <WithdrawGate
    title="ভাউচার পয়েন্টস উত্তোলন"
    ways={voucherWays}
    watchFirst="ভাউচার উইথড্র করতে নিচে দেয়া লিডারশিপ ভিডিও সম্পূর্ণ দেখুন"
    opened=" এখন আপনি উইথড্র রিকোয়েস্ট করতে পারবেন ।"
  />
);
