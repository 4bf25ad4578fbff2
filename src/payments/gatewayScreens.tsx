/*
 * Defines, for each route on which a payment ends, what the person reads, which values are taken
 * from the gateway's address and what happens once it's paid. The screens differ only in their
 * table entry: a factory looks it up by route name and gives it to the shared result component
 * together with the route's link and invoice. The texts for a paid registration and its sign-in
 * button are exported, so that paying by points ends in the same way.
 */
import {ActivityIndicator, Image, StyleSheet} from 'react-native';
import {plain} from '../core/device/store';
import {signInAgain} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {GatewayResult, type Gateway} from '../core/money/GatewayResult';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {main} from '../core/servers/servers';
import {productPicture} from '../core/shop/ProductCard';
import {colors, radius} from '../core/ui/tokens';

type Page = {link: string; invoice?: number};

const again = 'দয়া করে পুনরায় চেষ্টা করুন। ধন্যবাদ';
/**
 * Returns a function that ignores the address, so no reason appears even if the gateway sends one.
 */
const canceled = (text: string) => () => [text, again];
/** These gateways say why. */
const refusedAs = (text: string): Gateway['notPaid'] => ({errmsg}) => [text, ...(errmsg ? [`কারণ ${errmsg}`] : []), again];
/**
 * An errmsg of Card%20expired adds the line "কারণ Card%20expired" exactly as it stood in the
 * address; without one, the line is left out.
 */
const refused = refusedAs('আপনার পেমেন্টটি বাতিল হয়েছে');
const success = 'আপনার পেমেন্টটি সফল হয়েছে ';
const inBalance = 'আপনার পেমেন্টটি ব্যালেন্স পেজ থেকে দেখে নিন। ';
const inDashboard = 'অর্ডার টি ড্যাশবোর্ড থেকে দেখে নিতে পারেন';

/** The ordered product, as the shop's pages show it. */
function Ordered({order}: {order?: string}) {
  // Asks only when there's an order id, and the id in the key keeps the pictures of different
  // orders apart.
  const {data, busy} = useLoad(['orderedPicture', order], () => main<{productImage?: string}>('url', {getProductImage: 1, invoiceid: order}), {enabled: !!order});
  if (busy) return <ActivityIndicator color={colors.white} />;
  // An order without a known picture shows nothing, and the outcome's text stands alone.
  return data?.productImage ? <Image source={productPicture(data.productImage)} resizeMode="contain" style={styles.product} /> : null;
}

/**
 * Shared by both shop routes, which spread it and then replace what differs. An override must come
 * after the spread to take effect.
 */
const shop: Gateway<Page> = {
  keys: ['order_id'],
  paid: ({order_id}) => ['আপনার অর্ডার টি সফল হয়েছে ', ...(order_id ? [`অর্ডার আইডি  ${order_id}`] : []), inDashboard],
  notPaid: refused,
  picture: ({order_id}) => <Ordered order={order_id} />,
};

/** What follows a paid registration, whichever way. */
export const registered = ['আপনার সাবস্ক্রিপশন সফল হয়েছে', 'আপনি ৫১ টাকা বোনাস পেয়েছেন'];
/**
 * A paid member has to sign in again before going on.
 */
export const toSignIn = {caption: 'লগ ইন করুন', onPress: signInAgain};

/** The routes on which payments end. */
const gateways: Record<string, Gateway<Page>> = {
  NagadGetway: {paid: () => ['আপনার পেয়েন্টটি টি সফল হয়েছে ', inBalance], notPaid: canceled('আপনার পেয়েন্টটি বাতিল হয়েছে'), onPaid: refreshUser},
  NagadRechargeGetway: {
    // The number comes from the route's own parameters, not from the gateway's address, as with
    // invoice 77.
    paid: (_, {invoice}) => ['আপনার রিচার্জ টি সফল হয়েছে ', ...(invoice ? [`ট্রান্সেকশন নম্বর ${invoice}`] : [])],
    notPaid: canceled('আপনার পেমেন্ট টি বাতিল হয়েছে'),
  },
  NagadGetwayShop: {...shop, notPaid: canceled('আপনার পেমেন্টটি বাতিল হয়েছে')},
  RechargeNagadGateway: {paid: () => ['আপনার পেমেন্টটি টি সফল হয়েছে ', inDashboard], notPaid: canceled('আপনার পেমেন্টটি বাতিল হয়েছে')},
  BkashGatewayShop: {...shop, keys: ['order_id', 'errmsg'], home: 'KivoShopMainScreen'},
  BkashGatewayVoucher: {keys: ['errmsg'], paid: () => [success, inBalance], notPaid: refused},
  BkashGatewayCoursePurchase: {
    keys: ['errmsg'],
    paid: () => [success, 'কিভো থেকে আপনার প্রফেশনাল আর্নিং কোর্স টি সফলভাবে অর্ডার সম্পন্ন হয়েছে। '],
    notPaid: refused,
    // Stored on the phone as the text 'true', since it is the course purchase that the app has to
    // remember.
    onPaid: () => plain.set('isCoursePurchased', 'true'),
  },
  BkashGatewayActivation: {keys: ['errmsg'], paid: () => [success, 'আপনার বিজনেস সাবস্ক্রিপশন সফল হয়েছে। '], notPaid: refused, onPaid: refreshUser},
  BkashGateWayDoctor: {keys: ['errmsg'], paid: () => [success], notPaid: refused},
  RegistrationPaymentGateway: {
    keys: ['errmsg'],
    words: ['Authorized'],
    // The word 'Authorized' counts as paid for this route, too. The onward buttons lead to signing
    // in after success and back to the choice of gateways after a failure.
    paid: () => registered,
    notPaid: refusedAs('আপনার পেমেন্ট টি সফল হয়নি'),
    onward: {paid: toSignIn, 'not paid': {caption: 'পুনরায় চেষ্টা করুন', onPress: () => openRoute('RegistrationPaymentScreen')}},
  },
};

/**
 * The name has to equal a key of the table exactly, spellings such as NagadGetway included,
 * because the type accepts any string.
 */
export const gatewayScreen = (name: string) =>
  function GatewayScreen(params: Page) {
    return <GatewayResult gateway={gateways[name]} params={params} />;
  };

const styles = StyleSheet.create({product: {width: 160, height: 160, borderRadius: radius.m, backgroundColor: colors.white}});
