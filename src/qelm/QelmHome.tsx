/*
 * Draws a landing page: a banner that opens the goods of vendor 1 and, below it, tiles and two
 * month cards that depend on who is logged in. Without a user just the banner is there, a member
 * who is no associate also gets the order tile, and an associate gets everything unless the
 * month's answer says that there is no month. The month and the sales are two separate requests,
 * so each card appears as soon as its own answer is in.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {isAssociate, useUser} from '../core/member/session';
import {openRoute, type PlainRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Card} from '../core/ui/Card';
import {Image} from '../core/ui/Image';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {colors, radius, space, type} from '../core/ui/tokens';
import {askMonth, askSales} from './bonuses';
import {Purchases, SalesTarget} from './monthCards';

/**
 * Returns a handler instead of navigating, so the tiles can be built once when the module loads
 * and openRoute runs only at the press.
 */
const to = (name: PlainRoute) => () => openRoute(name);
/**
 * Stands apart from the list because it's also the one tile left for members who take no part.
 */
const orders: Tile = {title: 'আমার অর্ডার', icon: 'cube', look: 'amber', press: to('QelmMyOrders')};
const tiles: Tile[] = [
  {title: 'ইনকাম প্ল্যান', icon: 'receipt-outline', look: 'rose', press: to('QelmIncomePlan')},
  orders,
  {title: 'উপার্জনের হিস্ট্রি', icon: 'cash-outline', look: 'blue', press: to('QelmEarningHistory')},
  {title: 'ইন্সেন্টিভ হিস্ট্রি', icon: 'gift-outline', look: 'violet', press: to('IncentiveDashboard')},
  {title: 'ট্রান্সেকশন হিস্ট্রি', icon: 'swap-horizontal', look: 'sky', press: to('QelmTransectionHistory')},
];

const shop = () => openRoute('QelmVendorsProduct', {vendorid: 1});

/** The way to the company's own goods. Associates also see what the month asks of them, and which bonuses they can take. */
export function QelmHome() {
  const user = useUser();
  const earns = isAssociate(user);
  // `user!` relies on isAssociate being false without a user, since `enabled` is what keeps this
  // request from running then. The id in the key keeps the answers of different members apart.
  const month = useLoad(['qelmMonth', user?.id], () => askMonth(user!.id), {enabled: earns});
  const sales = useLoad(['qelmSales', user?.id], askSales, {enabled: earns});
  const loads = [month, sales];
  // Asks for both again, even if just one card has failed, because the pull to refresh and both
  // retry buttons share it.
  const reload = () => Promise.all(loads.map(load => load.reload()));
  // Without a month there's nothing that they could take part in.
  const takesPart = earns && (!month.data || !!month.data.month);
  /** Stands in a card's place until its own request has answered. */
  const missing = ({busy}: {busy: boolean}, what: string) =>
    busy ? <Loader width={330} height={200} /> : <Message text={`${what} দেখানো যাচ্ছে না।`} retry={reload} />;
  // A load counts as refreshing only if it already has data; the first one shows the Loader in the
  // card's place instead.
  return (
    <Page refresh={earns ? {busy: loads.some(({busy, data}) => busy && data), reload} : undefined}>
      <Pressable role="button" onPress={shop}>
        <Card>
          <View style={styles.banner}>
            <Image source={require('../../assets/home/qelm.webp')} style={styles.picture} />
          </View>
          <View style={styles.row}>
            <Text role="heading" style={[type.heading, styles.fill]}>
              কেল্ম প্রোডাক্ট সমূহ
            </Text>
            <Text style={styles.pill}>অর্ডার করুন</Text>
          </View>
        </Card>
      </Pressable>
      {user ? <Tiles small tiles={takesPart ? tiles : [orders]} /> : null}
      {takesPart ? (
        <>
          {month.data ? <Purchases month={month.data} sales={sales.data} /> : missing(month, 'আপনার ক্রয়ের টার্গেট')}
          {sales.data ? <SalesTarget month={month.data} sales={sales.data} reload={reload} /> : missing(sales, 'আপনার সেলস বোনাস')}
        </>
      ) : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  banner: {aspectRatio: 3.9, borderRadius: radius.s, overflow: 'hidden'},
  picture: {width: '100%', height: '100%'},
  row: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  fill: {flex: 1},
  pill: {
    ...type.title,
    paddingVertical: space.m,
    paddingHorizontal: space.xl,
    borderRadius: radius.m,
    color: colors.white,
    backgroundColor: colors.accent,
  },
});
