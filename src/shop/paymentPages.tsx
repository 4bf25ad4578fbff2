/*
 * Builds the shop's two payment pages from one shared description of a paid order: its message,
 * its picture and the way on to the member's orders. Each page adds the answer fields it reads and
 * its own outcome for an unpaid order.
 */
import {ActivityIndicator, Image, StyleSheet} from 'react-native';
import type {Gateway} from '../core/money/GatewayResult';
import {canceled, gatewayScreen, inDashboard, refused} from '../core/money/gatewayScreen';
import type {Paying} from '../core/money/payments';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {main} from '../core/servers/servers';
import {productPicture} from '../core/shop/ProductCard';
import {colors, radius} from '../core/ui/tokens';

/** The ordered product, as the shop's pages show it. */
function Ordered({order}: {order?: string}) {
  // Without an order id `enabled` holds the request back; the id in the key keeps each order's
  // picture apart.
  const {data, busy} = useLoad(['orderedPicture', order], () => main<{productImage?: string}>('url', {getProductImage: 1, invoiceid: order}), {enabled: !!order});
  if (busy) return <ActivityIndicator color={colors.white} />;
  return data?.productImage ? <Image source={productPicture(data.productImage)} resizeMode="contain" style={styles.product} /> : null;
}

/**
 * The type leaves out `notPaid`, so a page that forgets to supply it doesn't compile.
 */
const order: Omit<Gateway<Paying>, 'notPaid'> = {
  paid: ({order_id}) => ['আপনার অর্ডার টি সফল হয়েছে ', ...(order_id ? [`অর্ডার আইডি  ${order_id}`] : []), inDashboard],
  picture: ({order_id}) => <Ordered order={order_id} />,
  outcomeAt: () => openRoute('KivoShopMyOrders'),
};

export const NagadGetwayShop = gatewayScreen({...order, keys: ['order_id'], notPaid: canceled()});
export const BkashGatewayShop = gatewayScreen({...order, keys: ['order_id', 'errmsg'], notPaid: refused(), home: 'KivoShopMainScreen'});

const styles = StyleSheet.create({product: {width: 160, height: 160, borderRadius: radius.m, backgroundColor: colors.white}});
