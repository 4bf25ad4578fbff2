/*
 * Gives the owner of an open outlet their place of work: tiles that lead to orders, products,
 * reports and promotion, a form for a customer's order, and a button to add a product. OfOwner
 * decides first whether the member may enter, and hands the outlet it has found to Dashboard. The
 * product list is loaded here just to count it against the limit.
 */
import {useMemo} from 'react';
import {ActivityIndicator, StyleSheet} from 'react-native';
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {Badge} from '../core/messages/Badge';
import {useBubbles} from '../core/messages/bubbles';
import {MoneyForm} from '../core/money/MoneyForm';
import type {Outlet} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';
import {Stars} from '../core/shop/Stars';
import {Banner} from '../core/ui/Banner';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {useReturn} from '../core/ui/inView';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {toast} from '../core/ui/toast';
import {colors, space} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {OfOwner} from './OfOwner';
import {openCashPoint} from './openCashPoint';
import {customerOrder} from './order';
import {useOwnProducts} from './useOwnProducts';

/** An outlet offers no more products than these. */
const MOST = 20;

function Dashboard({outlet}: {outlet: Outlet}) {
  // Kept for as long as the outlet is the same object, so that the form isn't handed a new
  // description each time the badges or the products draw the page again.
  const order = useMemo(() => customerOrder(outlet), [outlet]);
  // The list counts as empty as long as it has no rows yet.
  const {rows: products = []} = useOwnProducts();
  const {reload: renewBadges} = useBubbles();
  // The badges' reload is handed over here, so that the count on the orders' tile can be renewed
  // without loading the page anew.
  useReturn(renewBadges);
  // Opening the cash point takes a while, for which asking puts a spinner on its tile.
  const [toCashPoint, asking] = useAction(openCashPoint);
  // With 19 products the form still opens, with 20 the toast comes instead. The toast's text names
  // the number itself, so it has to change together with MOST.
  const add = () => (products.length < MOST ? openRoute('OutletAddProduct') : toast.warn('Your 20 Products Upload Limit Acceed!'));
  const tiles: Tile[] = [
    {
      title: 'আমার অর্ডার',
      icon: 'add',
      look: 'amber',
      press: () => openRoute('VendorOutletOrderHistory'),
      badge: <Badge of="outletorder" />,
    },
    {title: 'আমার প্রোডাক্ট', icon: 'list', look: 'rose', press: () => openRoute('VendorProductList')},
    {
      title: 'ভাউচার পয়েন্ট',
      icon: '৳',
      look: 'blue',
      press: toCashPoint,
      badge: asking ? <ActivityIndicator color={colors.accent} style={styles.asking} /> : undefined,
    },
    {title: 'সেলস রিপোর্ট', icon: 'newspaper', look: 'violet', press: () => openRoute('OutletOrderSummary')},
    {title: 'আউটলেট প্রমোশন', icon: 'megaphone', look: 'sun', press: () => openRoute('LocalOutletPushNotification')},
    {title: 'আউটলেট তথ্য', icon: 'information', look: 'sky', press: () => openRoute('OutletInfo')},
  ];
  // The add button stands beside the page, not in it, and is placed absolutely, so that it stays
  // in its corner while the page scrolls.
  return (
    <>
      <Page title={String(outlet.shopName ?? '').toUpperCase()} style={styles.page}>
        <Banner picture={require('../../assets/banner/outlet-agent.png')} height={170} label="লোকাল আউটলেট" />
        <MenuRow
          title="স্টিকার ডাউনলোড করুন"
          icon="download-outline"
          end="qr-code"
          onPress={() => openRoute('OutletFestoon', {shopinfo: outlet})}
        />
        <Tiles small tiles={tiles} />
        <Card title={order.title}>
          <MoneyForm way={order} />
        </Card>
        <MenuRow title="কাস্টমার রিভিউ দেখুন" end={<Stars stars={5} />} to="OutletCustomerReviews" />
      </Page>
      <Button caption="প্রোডাক্ট যুক্ত করুন" color={colors.primary} onPress={add} style={styles.add} />
      <TutorialCommonScreen data="outletVendorTutorials" />
    </>
  );
}

/** Where the owner of an outlet works from. */
export const OutletDashboard = () => <OfOwner title="লোকাল আউটলেট">{outlet => <Dashboard outlet={outlet} />}</OfOwner>;

const styles = StyleSheet.create({
  // The last row isn't to lie below the button.
  page: {paddingBottom: 48 + 2 * space.l},
  asking: {position: 'absolute', top: 0, right: 0},
  add: {position: 'absolute', right: space.l, bottom: space.l},
});
