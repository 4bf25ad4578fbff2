/*
 * Gives the payment pages of orders their common part: the text once paid, the product's picture
 * and the way to the list of orders. `notPaid` is left out of the type, so each page has to add
 * its own. The picture is loaded separately, by the order's id that comes with the payment.
 */
import {ActivityIndicator, StyleSheet} from 'react-native';
import type {Gateway} from '../money/GatewayResult';
import {inDashboard} from '../money/gatewayScreen';
import type {Paying} from '../money/payments';
import {openRoute, type PlainRoute} from '../routes/openRoute';
import {useLoad} from '../servers/queries';
import {main} from '../servers/servers';
import {Image} from '../ui/Image';
import {colors, radius} from '../ui/tokens';
import {productPicture} from './ProductCard';

/** The ordered product, as the shop's pages show it. */
function Ordered({order}: {order?: string}) {
  // The id is part of the key, so one order's picture can't stand in for another's. Without an id
  // nothing is asked.
  const {data, busy} = useLoad(
    ['orderedPicture', order],
    () => main<{productImage?: string}>('url', {getProductImage: 1, invoiceid: order}),
    {enabled: !!order},
  );
  if (busy) return <ActivityIndicator color={colors.white} />;
  // An answer without a picture draws nothing, and so does a load that failed.
  return data?.productImage ? <Image source={productPicture(data.productImage)} resizeMode="contain" style={styles.product} /> : null;
}

/** What the payment pages of orders say alike; `orders` lists what has been ordered. */
export const orderGateway = (orders: PlainRoute): Omit<Gateway<Paying>, 'notPaid'> => ({
  // Without an `order_id` the line for it drops out, which leaves two entries instead of three.
  paid: ({order_id}) => ['আপনার অর্ডার টি সফল হয়েছে ', ...(order_id ? [`অর্ডার আইডি  ${order_id}`] : []), inDashboard],
  picture: ({order_id}) => <Ordered order={order_id} />,
  outcomeAt: () => openRoute(orders),
});

const styles = StyleSheet.create({product: {width: 160, height: 160, borderRadius: radius.m, backgroundColor: colors.white}});
