import {useCallback, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useUser} from '../core/member/session';
import type {Row} from '../core/servers/lists';
import {Field} from '../core/ui/Field';
import {Page} from '../core/ui/Page';
import {catchStrayTap} from '../core/ui/StrayTaps';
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
type Step = {member: Row; rows?: Row[]};

/** From here people go down to whom a member has referred, and come back up step by step. The phone's back key leaves the page. */
function Members({kind}: {kind: Kind}) {
  const {id: own} = useUser()!;
  const {asked, box} = useSearch();
  const [way, setWay] = useState<readonly Step[]>([{member: {id: own}}]);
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
      catchStrayTap();
      setWay(old => [...old.slice(0, from + 1), {member, rows}]);
      search('');
    },
    [kind, search],
  );
  const goUp = () => {
    catchStrayTap();
    if (!asked) setWay(way.slice(0, -1));
    search('');
  };

  const deep = way.length > 1;
  return (
    <Page title={deep && !asked ? nameOf(way.at(-1)!.member) + kind.of : kind.heading} onBack={deep ? goUp : undefined} still>
      <View style={styles.search}>
        <Field label="Search" {...box} onChange={search} />
      </View>
      <View style={styles.lists}>
        {way.map(({member: {id}, rows}, depth) => {
          const behind = !!asked || depth < way.length - 1;
          return (
            <View key={`${depth} ${id}`} aria-hidden={behind} style={[StyleSheet.absoluteFill, behind && styles.behind]}>
              <ChannelList kind={kind} member={id} come={rows} depth={depth} goDown={goDown} />
            </View>
          );
        })}
        {/* A search always looks among one's own members. */}
        {asked ? <ChannelList kind={kind} member={own} asked={asked} depth={0} goDown={goDown} /> : null}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  search: {paddingHorizontal: space.m, paddingTop: space.m},
  lists: {flex: 1},
  // Without a place on the screen a list would forget how far down it was.
  behind: {opacity: 0, pointerEvents: 'none'},
});
