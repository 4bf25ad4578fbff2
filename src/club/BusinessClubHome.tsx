/*
 * Draws the club's home as one member grid, with everything else in the grid's header. The loads
 * run side by side, and the parts below get their own load with its `reload` swapped for the
 * shared one, so a retry in one of them renews the others too. The application button sets
 * `applying`, which puts the membership sheet in place of the whole page until it closes.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {member} from '../core/member/member';
import {useUser} from '../core/member/session';
import {openRoute, type PlainRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Bar} from '../core/ui/Banner';
import {Button} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {usePagedList} from '../core/ui/List';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {colors, space} from '../core/ui/tokens';
import {ClubHead} from './ClubHead';
import {Gallery, Told} from './homeParts';
import {MembershipSheet} from './MembershipSheet';
import {MemberGrid} from './MemberGrid';
import {TITLE} from './memberForms';
import {CLUB, useMembership} from './records';
import {ACCEPTED, atHome, standing} from './requests';

const tile = (title: string, icon: Tile['icon'], look: Tile['look'], to: PlainRoute): Tile => ({
  title,
  icon,
  look,
  press: () => openRoute(to),
});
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
  // Only a signed-in reader's membership is asked for again on return; for a guest nothing
  // happens.
  useReturn(() => user && mine.reload());

  // This stands after the hooks, since React needs the same hooks in the same order at each
  // render. Without a user the page itself is drawn, even while `applying` is true.
  if (applying && user) return <MembershipSheet onClose={() => setApplying(false)} />;

  /** On a bad network all of it fails at once: one press brings it back. */
  const reload = async () => {
    // `map` starts these loads at once and the members' load starts right after, so none waits for
    // another. The membership joins in only for a signed-in reader.
    const others = [mission, notice, events, ...(user ? [mine] : [])].map(load => load.reload());
    await Promise.all([members.reload(), ...others]);
  };

  // Undefined data means that the membership is not known yet. A signed-in reader then sees a
  // loader, or a message with a retry once nothing is under way. A guest doesn't wait for it, and
  // an accepted member gets no button at all.
  const entry = () => {
    if (!user || mine.data !== undefined)
      return standing(mine.data) === ACCEPTED ? null : (
        <Button arrow caption={TITLE} color={colors.primary} onPress={member(() => setApplying(true))} style={styles.entry} />
      );
    return mine.busy ? (
      <View style={styles.entry}>
        <Loader width={320} height={48} />
      </View>
    ) : (
      <Message text="আপনার সদস্যপদের তথ্য দেখানো যাচ্ছে না।" retry={reload} />
    );
  };
  // Mission and notice share this one switch: opening one text opens the other as well.
  const text = {whole, onPress: () => setWhole(!whole)};
  const head = (
    <View style={styles.head}>
      <ClubHead />
      {entry()}
      <Told title="লক্ষ্য ও উদ্যেশ্য " load={{...mission, reload}} {...text} />
      <Tiles small tiles={tiles} />
      <Told title="নোটিশ " load={{...notice, reload}} {...text} />
      <Bar title="ইভেন্ট গ্যালারি" />
      <Gallery list={{...events, reload}} />
      <Bar title="ক্লাব সদস্যবৃন্দ" />
    </View>
  );
  return (
    <Page still>
      <MemberGrid list={{...members, reload}} head={head} />
    </Page>
  );
}

const styles = StyleSheet.create({
  head: {gap: space.m},
  entry: {alignItems: 'center', marginHorizontal: space.m, borderRadius: 30},
});
