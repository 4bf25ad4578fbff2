import type {ReactElement} from 'react';
import {useUser} from '../member/session';
import {goBack, openRoute} from '../routes/openRoute';
import {getEarningData, type Row} from '../servers/lists';
import {dateAndTime, HistoryRow} from '../ui/HistoryRow';
import {PagedList, usePagedList} from '../ui/List';
import {Message} from '../ui/Message';
import {Page} from '../ui/Page';
import {showChange} from './amounts';

/** The balances before and after a movement, which the two servers spell differently. */
export const balancesOf = (row: Row) => [row.old_bl ?? row.oldBl, row.new_bl ?? row.newBl] as const;

/** A row of a history that opens in full. */
export const movementRow = (action: string, open: (row: Row) => void) =>
  function draw(row: Row) {
    return (
      <HistoryRow
        text={row.description}
        amount={showChange(row.amount, ...balancesOf(row))}
        at={dateAndTime(row)}
        action={action}
        onPress={() => open(row)}
      />
    );
  };
export const movement = movementRow('View', row => openRoute('History Details', {userpm: row}));

const ofKind = (kind: string) => (uid: number, last?: Row) => getEarningData.ask(last?.id ?? 0, uid, last ? 'before' : 'after', kind);

type Props = {
  title: string;
  /** Begins the list's key in the cache; transfers renew "movements". */
  name?: string;
  /** What tells the list from others of its name: the kind of movements, where no other page is given. */
  of: string;
  page?: (uid: number, last?: Row) => Promise<Row[]>;
  rowsToGoOn?: number;
  row?: (row: Row) => ReactElement;
};

/** A member's movements in one place: any list of them. */
export function AccountHistory({title, name = 'movements', of, page = ofKind(of), rowsToGoOn, row = movement}: Props) {
  const uid = useUser()!.id;
  const list = usePagedList({key: [name, uid, of], page: last => page(uid, last), rowsToGoOn});
  return (
    <Page title={title} still>
      <PagedList
        list={list}
        row={row}
        empty={<Message text="দুঃখিত! আপনার ট্রানজেকশন হিস্ট্রি পাওয়া যায়নি।" action="Go Back" onPress={goBack} />}
      />
    </Page>
  );
}
