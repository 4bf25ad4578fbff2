import {WithdrawGate} from '../core/money/WithdrawGate';

const ways = (points: 'Earning' | 'Payout') =>
  [
    {title: 'বিকাশ', to: `${points}WithdrawFrombKashScreen`},
    {title: 'নগদ', to: `${points}WithdrawFromNagadScreen`},
    {title: 'ব্যাংক', to: `${points}WithdrawFromBankScreen`},
  ] as const;

export const EarningWithdrawScreen = () => (
  <WithdrawGate
    title="উপার্জিত পয়েন্টস উত্তোলন"
    ways={ways('Earning')}
    watchFirst="উপার্জিত পয়েন্টস উত্তোলন করতে নিচে দেয়া লিডারশিপ ভিডিও সম্পূর্ণ দেখুন"
    verified
  />
);

export const PayoutWithdrawScreen = () => (
  <WithdrawGate
    title="ভাউচার পয়েন্টস উত্তোলন"
    ways={ways('Payout')}
    watchFirst="ভাউচার উইথড্র করতে নিচে দেয়া লিডারশিপ ভিডিও সম্পূর্ণ দেখুন"
    opened=" এখন আপনি উইথড্র রিকোয়েস্ট করতে পারবেন ।"
  />
);
