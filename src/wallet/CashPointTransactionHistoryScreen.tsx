import {useUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {getEarningData, type Row} from '../core/servers/lists';
import {dateAndTime, HistoryRow} from '../core/ui/HistoryRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';

const withdrawal = (row: Row) => (
  <HistoryRow
    text={row.description}
    rows={[
      [dateAndTime(row), showAmount(row.amount)],
      ['Old Balance:', showAmount(row.oldBl)],
      ['New Balance:', showAmount(row.newBl)],
    ]}
  />
);

/** What the user has withdrawn at cash points. */
export function CashPointTransactionHistoryScreen() {
  const uid = useUser()!.id;
  const list = usePagedList({
    key: ['cash point history', uid],
    page: last => getEarningData.ask(last?.id ?? 0, uid, last ? 'before' : 'after', 'cashpoint'),
  });
  return (
    <Page title="ক্যাশ পয়েন্ট থেকে উত্তোলন হিস্ট্রি" still>
      <PagedList list={list} row={withdrawal} empty="এখনো কোনো উত্তোলন নেই" />
    </Page>
  );
}
