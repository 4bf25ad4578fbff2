/*
 * Lists recent blood donations as cards that lean to the right and the left in turn, page after
 * page. Each loaded row is marked with its side, and the next page reads the side of the last row
 * to carry on the pattern. The same mark places the card's margin and the donor's portrait, and a
 * press on a card opens the donor.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {memberPicture, Portrait} from '../core/member/Portrait';
import {Banner, Bar} from '../core/ui/Banner';
import {Image} from '../core/ui/Image';
import {PagedList, usePagedList} from '../core/ui/List';
import {colors, font, space, type} from '../core/ui/tokens';
import {BLOOD, recentDonations, type Donation} from './requests';
import {lastDonation} from './rules';
import {showDonor} from './showDonor';

/** The cards stand in turn to the right and to the left. */
type Placed = Donation & {left: boolean};
/**
 * Takes the last row already shown, or nothing for the first page.
 */
const page = async (last?: Placed) => {
  const rows = await recentDonations(last);
  // The first page starts on the right; a later one starts opposite the last card before it.
  const first = last ? !last.left : false;
  // Even places take the first side, odd ones the other. A first page of three gives right, left,
  // right; its last row has left false, so the next page starts on the left.
  return rows.map((row, place) => ({...row, left: place % 2 ? !first : first}));
};

const NO_MORE = 'আর কোন ডাটা নেই';

/** Who gave blood lately. */
export function BloodDonationHistory() {
  const list = usePagedList<Placed>({key: [BLOOD, 'recent'], page});
  const head = (
    <View>
      <Banner label="ব্লাড ব্যাংক" height={190} picture={require('../../assets/home/blood.webp')} />
      <Bar title="সম্প্রতি ব্লাড দিয়েছেন যারা" />
    </View>
  );
  // The closing line needs the whole list, no failure and at least one row. An empty list already
  // shows the same words through `empty`, and would otherwise show them twice.
  const end = list.whole && !list.failed && list.rows?.length ? {ListFooterComponent: <Text style={styles.end}>{NO_MORE}</Text>} : {};
  return <PagedList list={list} row={card} empty={NO_MORE} ListHeaderComponent={head} {...end} />;
}

const card = ({username, pic, last_receiver_name, last_receiver_address, last_donation_date, left}: Placed) => {
  // Computed once for the card and for the donor's sheet. When it comes out empty, the line with
  // the date is left out.
  const day = lastDonation(last_donation_date);
  return (
    <Pressable
      role="button"
      onPress={() => void showDonor({name: username, pic, day})}
      style={[styles.card, left ? styles.left : styles.right]}>
      <Image source={require('../../assets/flaires.png')} style={styles.confetti} />
      <Text style={styles.title}>অভিনন্দন!</Text>
      <Text style={type.title}>{username}</Text>
      <View style={styles.facts}>
        <Fact label="ব্লাড গ্রহিতা  " value={last_receiver_name} />
        <Ionicons name="water" size={26} color={colors.danger} />
        <Fact label="লোকেশন  " value={last_receiver_address} />
      </View>
      {day ? (
        <Text style={type.quiet}>
          প্রদানের তারিখ : <Text style={styles.strong}>{day}</Text>
        </Text>
      ) : null}
      <View style={[styles.badge, left ? styles.badgeRight : styles.badgeLeft]}>
        <Portrait uri={memberPicture(pic)} size={52} />
      </View>
    </Pressable>
  );
};

const Fact = ({label, value}: {label: string; value: string}) => (
  <View style={styles.fact}>
    <Text style={type.quiet}>{label}</Text>
    <Text numberOfLines={2} style={styles.value}>
      {value}
    </Text>
  </View>
);

/**
 * The badge hangs space.l above its card, just the card's top margin, so it fills the gap without
 * covering the card before. The portrait of 52 with a padding of 2 on each side makes 56, so a
 * radius of 30 gives a full circle. The confetti repeats the card's radius, since the card doesn't
 * clip what lies in it.
 */
const styles = StyleSheet.create({
  end: {...type.quiet, textAlign: 'center'},
  card: {
    alignItems: 'center',
    gap: space.xs,
    marginTop: space.l,
    paddingVertical: space.m,
    paddingHorizontal: space.xxl,
    borderWidth: 1,
    borderRadius: 70,
    borderColor: colors.primary,
    backgroundColor: colors.white,
  },
  right: {marginLeft: space.xl},
  left: {marginRight: space.xl},
  confetti: {...StyleSheet.absoluteFill, width: '100%', height: '100%', borderRadius: 70, opacity: 0.2},
  title: {fontSize: font.header, fontWeight: 'bold', color: colors.primary},
  facts: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  fact: {flex: 1, alignItems: 'center'},
  value: {...type.body, textAlign: 'center'},
  strong: {fontWeight: 'bold', color: colors.text},
  badge: {position: 'absolute', top: -space.l, padding: 2, borderRadius: 30, backgroundColor: colors.white},
  badgeLeft: {left: -space.s},
  badgeRight: {right: -space.s},
});
