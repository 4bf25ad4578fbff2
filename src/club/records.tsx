import {useQuery} from '@tanstack/react-query';
import type {ReactElement} from 'react';
import {useUser} from '../core/member/session';
import {queryClient, useLoad} from '../core/servers/queries';
import {askAndSend} from '../core/ui/askAndSend';
import {changeRows, heldRows, usePagedList} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {Skeleton} from '../core/ui/Skeleton';
import {lists, membership, type About, type ListName, type RowOf} from './requests';

/** Begins the keys of all that the club's server told. */
export const CLUB = 'club';
const renewClub = () => queryClient.invalidateQueries({queryKey: [CLUB]});
/** Drops all of it once a record was entered: nobody taps on what it said before. */
export const forgetClub = () => queryClient.resetQueries({queryKey: [CLUB]});

const keyOf = (name: ListName, eid?: number) => [CLUB, name, (name === 'eventMembers' && eid) || null];

/** A list of the club; that of an event's members also takes the event. */
export const useClubList = <Name extends ListName>(name: Name, eid?: number) =>
  usePagedList<RowOf<Name>>({
    key: keyOf(name, eid),
    page: last => lists[name].page(last, eid),
    rowsToGoOn: lists[name].rowsToGoOn,
    enabled: name !== 'eventMembers' || eid !== undefined,
  });

/** The signed-in user's own membership; null for who never applied. Nothing for a guest, or while nobody knows. */
export const useMembership = (ask = membership) => {
  const user = useUser();
  return useLoad([CLUB, 'membership', user?.id], ask, {enabled: !!user});
};

/** Asks before a record leaves its list: it's deleted, or an application is decided. True once it has. */
export async function askAndDrop(list: ListName, id: number, question: Omit<Parameters<typeof askAndSend>[0], 'yes'> & {yes?: string}) {
  const ending = await askAndSend({yes: 'YES', no: 'NO', ...question});
  if (ending === 'done') changeRows([CLUB, list], row => (row.id === id ? null : row));
  if (ending === 'done' || ending === 'unknown') void renewClub();
  return ending === 'done';
}

const isOf = (id: unknown) => (row: {id: number}) => String(row.id) === String(id);

/** A record by its id, wherever in the list; nothing when the list doesn't hold it. */
export async function seek<Name extends ListName>(name: Name, id: unknown, eid?: number) {
  const {page, rowsToGoOn} = lists[name];
  let rows = await page(undefined, eid);
  for (let held = rows.length; rows.length && held >= rowsToGoOn && !rows.some(isOf(id)); held += rows.length)
    rows = await page(rows.at(-1), eid);
  return rows.find(isOf(id));
}

type Props<Name extends ListName> = {list: Name; about: About | undefined; children: (record: RowOf<Name>) => ReactElement};

/**
 * A page about one record, as the list that leads there holds it, or else the server's. It's asked for anew where that takes one
 * request: an applicant may have sent another picture of the card, and an editor names the pictures that are to go.
 */
export function Found<Name extends ListName>({list, about, children}: Props<Name>) {
  const id = Number(about?.id) || 0;
  const {data, isFetching, refetch} = useQuery({
    queryKey: ['clubRecord', list, id],
    queryFn: async () => (await seek(list, id, about?.eid)) ?? null,
    initialData: () => heldRows<RowOf<Name>>(keyOf(list, about?.eid))?.find(isOf(id)),
    staleTime: lists[list].rowsToGoOn === Infinity ? 0 : Infinity,
    // The list may know more by the next time.
    gcTime: 0,
  });
  if (data) return children(data);
  if (isFetching)
    return (
      <Skeleton
        lines={[
          [330, 200],
          [330, 50],
          [330, 120],
        ]}
      />
    );
  return data === null ? <Message text="এটি আর তালিকায় নেই।" /> : <Message text="এই তথ্যটি দেখানো যাচ্ছে না।" retry={refetch} />;
}
