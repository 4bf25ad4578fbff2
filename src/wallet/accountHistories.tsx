/*
 * Makes the history screens from one factory that differs by kind, title and, if given, the way a
 * row is drawn. The factory runs once for each export when the module loads, so every screen is a
 * stable component that React doesn't remount between renders.
 */
import {AccountHistory, balancesOf} from '../core/money/AccountHistory';
import {showAmount} from '../core/money/amounts';
import type {Row} from '../core/servers/lists';
import {dateAndTime, HistoryRow} from '../core/ui/HistoryRow';

/** One kind of movements, as the second API server lists them. */
const history = (kind: string, title: string, row?: (row: Row) => React.ReactElement) =>
  function MovementHistory() {
    // Without a `row`, undefined is passed on, and how a movement looks is left to
    // `AccountHistory`.
    return <AccountHistory title={title} of={kind} row={row} />;
  };

export const PayoutHistoryScreen = history('payout', 'ভাউচার ট্রানজেকশন হিস্ট্রি');
export const RechargePointHistoryScreen = history('rechargepoint', 'আপনার রিচার্জের হিস্ট্রি');
export const RechargeMerchantHistoryScreen = history('rechargepoint_merchant', 'মার্চেন্ট ট্রানজেকশন হিস্ট্রি');
export const CouponHistoryScreen = history('powercard', 'সাবসক্রিপশন ফি ট্রানজেকশন হিস্ট্রি');

/** What the user has withdrawn at cash points. */
export const CashPointTransactionHistoryScreen = history('cashpoint', 'ক্যাশ পয়েন্ট থেকে উত্তোলন হিস্ট্রি', row => {
  // The pair comes in the order before, after.
  const [before, after] = balancesOf(row);
  return (
    <HistoryRow
      text={row.description}
      rows={[
        [dateAndTime(row), showAmount(row.amount)],
        ['Old Balance:', showAmount(before)],
        ['New Balance:', showAmount(after)],
      ]}
    />
  );
});
