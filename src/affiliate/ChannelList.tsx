/*
 * Lists the members below one member page by page, or those that a search finds. Rows handed in by
 * the parent serve as the first page, and further ones are asked of the kind. A row offers a call
 * and, where the kind gives it a button, either opens the profile or hands its member to the
 * parent together with this list's depth.
 */
import {useCallback, useRef} from 'react';
import {dial} from '../core/device/links';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {colors} from '../core/ui/tokens';
import {search, type Kind} from './channels';

export const nameOf = ({userName, username}: Row) => String(userName ?? username ?? '');

type Props = {
  kind: Kind;
  member: number;
  /** The members that have come already. */
  come?: Row[];
  /** What is searched for among them. */
  asked?: string;
  /** How many steps below one's own members. */
  depth: number;
  goDown: (from: number, member: Row) => Promise<unknown>;
};

/** Whom a member has referred. */
export function ChannelList({kind, member, come, asked = '', depth, goDown}: Props) {
  // A ref takes its value from the first render only, so a later change of `come` has no effect on
  // a list that is already mounted.
  const first = useRef(come);
  const page = async (last?: Row) => {
    if (asked) return search(kind, member, asked);
    // Handed-in rows serve one call and are cleared below; left in place, they would come back as
    // every further page.
    const rows = first.current ?? (await kind.page(member, last));
    first.current = undefined;
    return rows;
  };
  // A search ignores `last` and would bring the same rows again, so no number of rows may count as
  // a reason to go on.
  const list = usePagedList({key: ['channel', member, kind.type, asked], page, rowsToGoOn: asked ? Infinity : kind.rowsToGoOn});
  const row = useCallback((entry: Row) => <Member kind={kind} member={entry} goDown={() => goDown(depth, entry)} />, [kind, depth, goDown]);
  // What has come already is there at once.
  return <PagedList list={list} row={row} waiting={come && <></>} empty={asked ? 'কাউকে পাওয়া যায়নি' : 'এই চ্যানেলে কেউ নেই'} />;
}

function Member({kind, member, goDown}: {kind: Kind; member: Row; goDown: () => Promise<unknown>}) {
  const {lines = [], state, button} = kind.look(member);
  // Used only in the action that is added when `button` exists, which is why the `!` holds.
  const lead = () => (button!.to === 'profile' ? openRoute('MyChannelProfile', {userpm: member}) : goDown());
  return (
    <ItemRow
      name={nameOf(member)}
      lines={[member.number, ...lines]}
      state={state}
      actions={[
        {caption: 'কল করুন', color: colors.good, onPress: () => dial(String(member.number))},
        ...(button ? [{...button, onPress: lead}] : []),
      ]}
    />
  );
}
