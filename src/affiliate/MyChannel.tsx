import {useCallback, useRef, useState} from 'react';
import {dial} from '../core/device/links';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {Field} from '../core/ui/Field';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors} from '../core/ui/tokens';
import {useSearch} from '../core/ui/useSearch';
import {GLANCE, kinds, search, type Kind} from './channels';
import {ChannelCounts} from './ChannelCounts';

const DEEPEST = 5;
const nameOf = ({userName, username}: Row) => String(userName ?? username ?? '');

/** The members of one kind whom somebody has referred; or all of them, counted by level. */
export const MyChannel = ({type}: {type: number | string}) =>
  Number(type) === GLANCE ? <ChannelCounts /> : <Members kind={kinds.find(kind => kind.type === Number(type)) ?? kinds[0]} />;

/** From here people go down to whom a member has referred, and come back up step by step. The phone's back key leaves the page. */
function Members({kind}: {kind: Kind}) {
  const {id: own} = useUser()!;
  const {asked, box} = useSearch();
  const [way, setWay] = useState<readonly Row[]>([]);
  // A search always looks among one's own members.
  const shown = asked ? undefined : way.at(-1);
  const member = shown?.id ?? own;
  // The list of the next member, which comes before anything changes: a failed answer leaves everything as it is.
  const ahead = useRef(new Map<number, Row[]>());
  const page = async (last?: Row) => {
    if (asked) return search(kind, own, asked);
    const rows = ahead.current.get(member);
    ahead.current.delete(member);
    return rows ?? kind.page(member, last);
  };
  const list = usePagedList({key: ['channel', own, kind.type, member, asked], page, rowsToGoOn: asked ? Infinity : kind.rowsToGoOn});

  const {onChange: type} = box;
  const goDown = useCallback(
    async (next: Row) => {
      if (way.length >= DEEPEST) return toast.warn('চ্যানেল ৫ পর্যন্ত দেখতে পারবেন।', {hideAfter: 4000});
      ahead.current.set(next.id, await kind.page(next.id));
      setWay([...way, next]);
      type('');
    },
    [way, kind, type],
  );
  const row = useCallback((entry: Row) => <Member kind={kind} member={entry} goDown={goDown} />, [kind, goDown]);
  return (
    <Page title={shown ? nameOf(shown) + kind.of : kind.heading} onBack={shown && (() => setWay(way.slice(0, -1)))} still>
      <PagedList list={list} row={row} empty="এই চ্যানেলে কেউ নেই" ListHeaderComponent={<Field label="Search" {...box} />} />
    </Page>
  );
}

function Member({kind, member, goDown}: {kind: Kind; member: Row; goDown: (member: Row) => Promise<unknown>}) {
  const {lines = [], state, button} = kind.look(member);
  const lead = () => (button!.to === 'profile' ? openRoute('MyChannelProfile', {userpm: member}) : goDown(member));
  return (
    <ItemRow
      name={nameOf(member)}
      lines={[member.number, ...lines]}
      state={state}
      actions={[{caption: ' কল করুন'.trim(), color: colors.good, onPress: () => dial(String(member.number))}, ...(button ? [{...button, onPress: lead}] : [])]}
    />
  );
}
