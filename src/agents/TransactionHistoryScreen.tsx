/*
 * Shows what has moved at the desk by giving the shared AccountHistory the name of the history and
 * a renderer for its entries; row() takes both balances from an entry and passes them on to show
 * the change.
 */
import {balancesOf, AccountHistory} from '../core/money/AccountHistory';
import {showAmount, showChange} from '../core/money/amounts';
import type {Row} from '../core/servers/lists';
import {dateAndTime, HistoryRow} from '../core/ui/HistoryRow';

/** What has moved at the desk, with the balances before and after. */
export const TransactionHistoryScreen = () => <AccountHistory title="Transaction History" of="bnagenttrx" row={row} />;

function row(entry: Row) {
  const [before, after] = balancesOf(entry);
  return (
    <HistoryRow
      text={entry.description}
      amount={showChange(entry.amount, before, after)}
      at={dateAndTime(entry)}
      rows={[
        ['Old Balance', showAmount(before)],
        ['New Balance', showAmount(after)],
      ]}
    />
  );
}
