import type {ReactElement} from 'react';
import {useUser} from '../core/member/session';
import type {Row} from '../core/servers/lists';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {tellFailure} from './tellFailure';

type Props = {
  title: string;
  notes?: readonly (string | undefined)[];
  /** Tells the levels from others in the cache. */
  of: string;
  ask: (uid?: number) => Promise<Row[]>;
  first?: ReactElement;
  row: (level: Row) => ReactElement;
  /** What closes them; without an answer there's no sum. */
  last: (levels: Row[]) => ReactElement | null;
};

/** Figures level by level, and their sum. */
export function Levels({title, notes, of, ask, first, row, last}: Props) {
  const id = useUser()?.id;
  const list = usePagedList({key: ['levels', id, of], page: () => tellFailure(ask(id)), rowsToGoOn: Infinity});
  const {rows} = list;
  return (
    <Page title={title} notes={notes} still>
      <PagedList list={list} row={row} empty={<></>} ListHeaderComponent={rows && first} ListFooterComponent={rows && last(rows)} />
    </Page>
  );
}
