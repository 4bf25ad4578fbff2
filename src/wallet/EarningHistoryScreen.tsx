import {useUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {dateAndTime, HistoryRow} from '../core/ui/HistoryRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {askMovements} from './requests';

const movement = (row: Row) => (
  <HistoryRow text={row.description} amount={showAmount(row.amount)} at={dateAndTime(row)} action="View" onPress={() => openRoute('History Details', {userpm: row})} />
);

/** The movements on one account: what the user earned, moved, sent or withdrew. */
export function EarningHistoryScreen({tableName: {table, title}}: {tableName: {table: string; title: string}}) {
  const uid = useUser()!.id;
  const list = usePagedList({key: ['movements', uid, table], page: last => askMovements(table, uid, last), rowsToGoOn: 5});
  return (
    <Page title={title} still>
      <PagedList list={list} row={movement} empty="দুঃখিত! আপনার ট্রানজেকশন হিস্ট্রি পাওয়া যায়নি।" />
    </Page>
  );
}
