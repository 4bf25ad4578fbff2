import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {member} from '../core/member/member';
import {useUser} from '../core/member/session';
import {openRoute, type PlainRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Bar} from '../core/ui/Banner';
import {Button} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {List, usePagedList} from '../core/ui/List';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {colors, space, type} from '../core/ui/tokens';
import {ClubHead} from './ClubHead';
import {EventTile} from './EventPage';
import {MembershipSheet} from './MembershipSheet';
import {MemberGrid} from './MemberGrid';
import {TITLE} from './memberForms';
import {CLUB, useMembership} from './records';
import {ACCEPTED, atHome, standing, type ClubNotice} from './requests';

const tile = (title: string, icon: Tile['icon'], look: Tile['look'], to: PlainRoute): Tile => ({title, icon, look, press: () => openRoute(to)});
const tiles = [
  tile('ড্যাশবোর্ড', 'speedometer-outline', 'rose', 'clubmanagement'),
  tile('ক্লাব সম্পর্কে', 'information-circle-outline', 'blue', 'aboutClub'),
  tile('নীতিমালা', 'document-text-outline', 'amber', 'clubpolicy'),
  tile('সুবিধা সমূহ', 'hand-left-outline', 'violet', 'clubfacilities'),
  tile('সদস্যবৃন্দ', 'people-outline', 'sky', 'clubmembers'),
  tile('ইভেন্ট', 'calendar-outline', 'sun', 'clubevents'),
];

/** The club as members and guests see it. */
export function BusinessClubHome() {
  const user = useUser();
  const mine = useMembership(atHome.membership);
  const mission = useLoad([CLUB, 'mission'], atHome.mission);
  const notice = useLoad([CLUB, 'notice'], atHome.notice);
  const events = usePagedList({key: [CLUB, 'events', null], page: atHome.events, rowsToGoOn: Infinity});
  const members = usePagedList({key: [CLUB, 'members', 'home'], page: atHome.members, rowsToGoOn: Infinity});
  const [whole, setWhole] = useState(false);
  const [applying, setApplying] = useState(false);
  useReturn(() => user && mine.reload());

  if (applying && user) return <MembershipSheet onClose={() => setApplying(false)} />;

  const entry = () => {
    if (!user || mine.data !== undefined) return standing(mine.data) === ACCEPTED ? null : <Button arrow caption={TITLE} color={colors.primary} onPress={member(() => setApplying(true))} style={styles.entry} />;
    return mine.busy ? <View style={styles.entry}><Loader width={320} height={48} /></View> : <Message text="আপনার সদস্যপদের তথ্য পাওয়া যায়নি।" retry={mine.reload} />;
  };
  const text = {whole, onPress: () => setWhole(!whole)};
  const head = (
    <View style={styles.head}>
      <ClubHead />
      {entry()}
      <Told title="লক্ষ্য ও উদ্যেশ্য " load={mission} {...text} />
      <Tiles small tiles={tiles} />
      <Told title="নোটিশ " load={notice} {...text} />
      <Bar title="ইভেন্ট গ্যালারি" />
      {events.rows || events.busy ? (
        <List
          horizontal
          data={events.rows ?? []}
          keyExtractor={({id}) => String(id)}
          renderItem={({item}) => <EventTile event={item} style={styles.event} onPress={() => openRoute('EventApplication', {event: {id: item.id}})} />}
          showsHorizontalScrollIndicator={false}
        />
      ) : (
        <Message text="ইভেন্টগুলো দেখানো যাচ্ছে না।" retry={events.reload} />
      )}
      <Bar title="ক্লাব সদস্যবৃন্দ" />
    </View>
  );
  const reload = async () => {
    const others = [mission, notice, events, ...(user ? [mine] : [])].map(load => load.reload());
    await Promise.all([members.reload(), ...others]);
  };
  return (
    <Page still>
      <MemberGrid list={{...members, reload}} head={head} />
    </Page>
  );
}

/** How much of a long text shows at first. */
const SHORT = 140;

type ToldProps = {title: string; load: ReturnType<typeof useLoad<ClubNotice | null>>; whole: boolean; onPress: () => void};

/** What the club tells its members: the beginning, or all of it. */
const Told = ({title, load: {data, busy, reload}, whole, onPress}: ToldProps) => {
  const text = data?.description ?? '';
  return (
    <View>
      <Bar title={title} />
      <View style={styles.told}>
        {data ? (
          <>
            <Text style={styles.title}>{data.title}</Text>
            <Text style={styles.text}>{whole ? text : text.slice(0, SHORT)}</Text>
            <Text role="button" aria-label={whole ? 'কম দেখুন' : undefined} onPress={onPress} style={styles.more}>{whole ? '▲' : 'আরো পডুন....'}</Text>
          </>
        ) : null}
        {data === undefined ? busy ? <Loader width={300} height={120} /> : <Message text="এই তথ্যটি দেখানো যাচ্ছে না।" retry={reload} /> : null}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  head: {gap: space.m},
  entry: {alignItems: 'center', marginHorizontal: space.m, borderRadius: 30},
  event: {width: 170},
  told: {minHeight: 180, gap: space.s, padding: space.l, backgroundColor: colors.white},
  title: {...type.title, textAlign: 'center'},
  text: {...type.body, textAlign: 'justify'},
  more: {...type.title, alignSelf: 'center', padding: space.s, color: colors.accent},
});
