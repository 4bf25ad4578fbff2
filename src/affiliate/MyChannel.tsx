import {useCallback, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useUser} from '../core/member/session';
import type {Row} from '../core/servers/lists';
import {Field} from '../core/ui/Field';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {space} from '../core/ui/tokens';
import {useSearch} from '../core/ui/useSearch';
import {ChannelCounts} from './ChannelCounts';
import {ChannelList, nameOf} from './ChannelList';
import {GLANCE, kinds, type Kind} from './channels';

const DEEPEST = 5;

/** The members of one kind whom somebody has referred; or all of them, counted by level. */
export const MyChannel = ({type}: {type: number | string}) =>
  Number(type) === GLANCE ? <ChannelCounts /> : <Members kind={kinds.find(kind => kind.type === Number(type)) ?? kinds[0]} />;

/** Somebody whose members are open, and those as they came. */
type Step = {member: Row; rows: Row[]};

/** From here people go down to whom a member has referred, and come back up step by step. The phone's back key leaves the page. */
function Members({kind}: {kind: Kind}) {
  const {id: own} = useUser()!;
  const {asked, box} = useSearch();
  const [way, setWay] = useState<readonly Step[]>([]);
  const moves = useRef(0);

  const {onChange: type} = box;
  const search = useCallback(
    (text: string) => {
      moves.current++;
      type(text);
    },
    [type],
  );
  const goDown = useCallback(
    async (from: number, member: Row) => {
      if (from >= DEEPEST) return toast.warn('চ্যানেল ৫ পর্যন্ত দেখতে পারবেন।', {hideAfter: 4000});
      const move = ++moves.current;
      // The list comes before anything changes: a failed answer leaves everything as it is.
      const rows = await kind.page(member.id);
      // Nobody is taken along who has gone another way meanwhile.
      if (move !== moves.current) return;
      setWay(old => [...old.slice(0, from), {member, rows}]);
      search('');
    },
    [kind, search],
  );
  const goUp = () => {
    if (!asked) setWay(way.slice(0, -1));
    search('');
  };

  // A search always looks among one's own members.
  const shown = asked ? undefined : way.at(-1);
  // The lists above stay as they were left.
  const lists = [{member: own, rows: undefined}, ...way.map(({member, rows}) => ({member: member.id as number, rows}))];
  return (
    <Page title={shown ? nameOf(shown.member) + kind.of : kind.heading} onBack={way.length ? goUp : undefined} still>
      <View style={styles.search}>
        <Field label="Search" {...box} onChange={search} />
      </View>
      {lists.map(({member, rows}, depth) => (
        <View key={`${depth} ${member}`} style={!asked && depth === way.length ? styles.open : styles.behind}>
          <ChannelList kind={kind} member={member} come={rows} depth={depth} goDown={goDown} />
        </View>
      ))}
      {asked ? <ChannelList kind={kind} member={own} asked={asked} depth={0} goDown={goDown} /> : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  search: {paddingHorizontal: space.m, paddingTop: space.m},
  open: {flex: 1},
  behind: {display: 'none'},
});
