/*
 * Shows how an order in the shop ends: one page for an order taken, one for an order cancelled.
 * Neither loads or sends anything itself; both hand fixed lines and buttons to a shared page. The
 * order's number and the product's picture may both be missing, and without a picture's name
 * `undefined` is passed in place of an image.
 */
import {StyleSheet} from 'react-native';
import {OutcomePage} from '../core/money/GatewayResult';
import {openRoute} from '../core/routes/openRoute';
import {OrderTaken} from '../core/shop/OrderTaken';
import {productPicture} from '../core/shop/ProductCard';
import {Image} from '../core/ui/Image';
import {colors, radius} from '../core/ui/tokens';

/**
 * Opens the shop's own front, while the button of the cancelled page opens the route `Home`.
 */
const home = {caption: 'হোম এ যান', onPress: () => openRoute('KivoShopMainScreen')};
const orders = {caption: 'আমার অর্ডার', onPress: () => openRoute('KivoShopMyOrders')};

/** An order that the shop has taken at once, since points have paid for it. */
export const KivoShopSuccessScreen = ({orderid, productimage}: {orderid?: number | string; productimage?: string}) => (
  <OrderTaken
    id={orderid}
    picture={productimage ? <Image source={productPicture(productimage)} style={styles.product} /> : undefined}
    lines={['আপনার অর্ডার টি সফল হয়েছে ', 'অর্ডার টি ড্যাশবোর্ড থেকে দেখে নিতে পারেন']}
    next={home}
    orders={orders}
  />
);

/** Opened by messages that tell of a cancelled order. */
export const KivoShopCancelScreen = () => (
  <OutcomePage
    outcome="not paid"
    title="Sorry !"
    lines={['আপনার অর্ডার টি বাতিল করা হয়েছে ', 'Please Try Again', 'আমরা যত দ্রুত সম্ভব আপনার অর্ডার পর্যালোচনা করব']}
    button={{caption: 'হোম এ ফিরে যান ', onPress: () => openRoute('Home')}}
  />
);

const styles = StyleSheet.create({product: {width: 160, height: 160, borderRadius: radius.m, backgroundColor: colors.white}});
