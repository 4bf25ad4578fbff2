/*
 * Puts the cash point's pages together from shared money parts. The main page hands its rows over
 * as data, one carrying a transfer and two naming a screen, and the two histories differ just in
 * their title and the kind of account they ask for.
 */
import {AccountHistory} from '../core/money/AccountHistory';
import {BalancePage} from '../core/money/BalancePage';
import {sendPoints} from '../core/money/sendPoints';

/**
 * Built once when the module loads, so each render passes on the same transfer.
 */
const toCustomer = sendPoints({
  title: 'প্রয়োজনীয় তথ্য দিন',
  number: 'গ্রাহকের একাউন্ট নাম্বার',
  amount: 'টাকার পরিমাণ',
  close: 'বন্ধ করুন',
  submit: 'সাবমিট করুন',
});

/** What the owner of a cash point gives customers, and has given. */
export const OutletCashPointScreen = () => (
  <BalancePage
    title="OUTLET CASH POINT"
    pocket="balancePayout"
    rows={[
      {title: 'গ্রাহককে ভাউচার পয়েন্টস সেন্ড করুন', icon: 'send', transfer: toCustomer},
      {title: 'ভাউচার পয়েন্টস ট্রানজেকশন হিস্ট্রি', icon: 'time-outline', to: 'CashPointSendHistory'},
      {title: 'গ্রাহকের দ্রুত উত্তোলন হিস্ট্রি', icon: 'cash-outline', to: 'CashPointCashHistory'},
    ]}
  />
);

/**
 * The value of "of" picks the entries: what was sent to customers here, their withdrawals in the
 * screen below.
 */
export const CashPointSendHistoryScreen = () => <AccountHistory title="Voucher Sales History" of="cashpoint" />;
export const CashPointCashHistoryScreen = () => <AccountHistory title="User Withdraw History" of="cashpointcash" />;
