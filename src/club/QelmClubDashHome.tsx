/*
 * Lays out the staff's tiles: pressing one opens its route, and two also show how many
 * applications wait. One load fetches the counts for the whole page, and each badge picks its own
 * by the key in the tile list. The same `reload` serves the page's refresh and `useReturn`, so
 * both bring the badges up to date together.
 */
import {Pressable, StyleSheet, Text} from 'react-native';
import {openRoute, type PlainRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {useReturn} from '../core/ui/inView';
import {Page} from '../core/ui/Page';
import {colors, depth, font, radius, space, type} from '../core/ui/tokens';
import {CLUB} from './records';
import {pendingCounts, type ClubPendingCounts} from './requests';

/**
 * A tile without `waiting` gets no badge. `to` is also the React key, so two tiles can't share a
 * route.
 */
const tiles: {caption: string; to: PlainRoute; waiting?: keyof ClubPendingCounts}[] = [
  {caption: 'Event application Request', to: 'EventApplicationAdmin', waiting: 'eventRequest'},
  {caption: 'Club Member Request', to: 'PendingMembers', waiting: 'clubRequest'},
  {caption: 'All Events', to: 'AdminAllEvent'},
  {caption: 'All Members ', to: 'ClubMembersAdmin'},
  {caption: 'All Blogs', to: 'BlogAdmin'},
  {caption: 'Update Notice ', to: 'AddNotice'},
];

/** Where staff look after the club, with how many applications wait. */
export function QelmClubDashHome() {
  // Until the first counts arrive a badge holds a blank, not a 0, which would read as nobody
  // waiting. `busy && !!counts` likewise keeps the refresh sign off during that first load.
  const {data: counts, busy, reload} = useLoad([CLUB, 'counts'], pendingCounts);
  useReturn(reload);
  return (
    <Page refresh={{busy: busy && !!counts, reload}} style={styles.tiles}>
      {tiles.map(({caption, to, waiting}) => (
        <Pressable key={to} role="button" onPress={() => openRoute(to)} style={({pressed}) => [styles.tile, pressed && styles.pressed]}>
          <Text style={styles.caption}>{caption}</Text>
          {waiting ? <Text style={styles.count}>{counts?.[waiting] ?? ' '}</Text> : null}
        </Pressable>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  tiles: {flexDirection: 'row', flexWrap: 'wrap'},
  tile: {
    flexGrow: 1,
    flexBasis: '45%',
    height: 140,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.white,
    ...depth.card,
  },
  pressed: {opacity: 0.6},
  caption: {...type.title, textAlign: 'center'},
  count: {
    minWidth: 44,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    overflow: 'hidden',
    borderRadius: radius.l,
    textAlign: 'center',
    fontSize: font.title,
    fontWeight: 'bold',
    color: colors.white,
    backgroundColor: colors.error,
  },
});
