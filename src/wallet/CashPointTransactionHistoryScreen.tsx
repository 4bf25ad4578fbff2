/*
 * Lists cash-point withdrawals with the balance before and after each. Without a last row, the
 * page function asks for what comes 'after' id 0; with one it asks for what lies 'before' that
 * row, for example `ask(41, uid, 'before', 'cashpoint')` for id 41.
 */
import {AccountHistory, balancesOf} from '../core/money/AccountHistory';
import {showAmount} from '../core/money/amounts';
import {getEarningData, type Row} from '../core/servers/lists';
import {dateAndTime, HistoryRow} from '../core/ui/HistoryRow';

function withdrawal(row: Row) {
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
}

/** What the user has withdrawn at cash points. */
export const CashPointTransactionHistoryScreen = () => (
  <AccountHistory
    title="ক্যাশ পয়েন্ট থেকে উত্তোলন হিস্ট্রি"
    of="cashpoint"
    page={(uid, last) => getEarningData.ask(last?.id ?? 0, uid, last ? 'before' : 'after', 'cashpoint')}
    row={withdrawal}
  />
);
