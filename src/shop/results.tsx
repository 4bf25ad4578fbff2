import {useEffect} from 'react';
import {Image, StyleSheet} from 'react-native';
import {OutcomePage} from '../core/money/GatewayResult';
import {openRoute} from '../core/routes/openRoute';
import {productPicture} from '../core/shop/ProductCard';
import {useInView} from '../core/ui/inView';
import {Message} from '../core/ui/Message';
import {colors, radius} from '../core/ui/tokens';
import {leaveCheckout} from './ordered';

/** How long it stays by itself, in ms. */
const LEAVES_AFTER = 20_000;

const toShop = () => openRoute('KivoShopMainScreen');

/** The orders that this app has placed. A message from outside could lead here, too, and claim one. */
const taken = new Set<string>();

export function showTaken(orderid: number | string, productimage?: string) {
  taken.add(String(orderid));
  openRoute('KivoShopSuccessScreen', {orderid, productimage});
  leaveCheckout();
}

/** An order that the shop has taken and that is paid for. */
export function KivoShopSuccessScreen({orderid, productimage}: {orderid?: number | string; productimage?: string}) {
  const known = taken.has(String(orderid));
  const leaves = useInView() && known;
  useEffect(() => {
    // It mustn't cover what has been opened since.
    if (!leaves) return;
    const timer = setTimeout(toShop, LEAVES_AFTER);
    return () => clearTimeout(timer);
  }, [leaves]);
  const told = 'অর্ডার টি ড্যাশবোর্ড থেকে দেখে নিতে পারেন';
  if (!known) return <Message text={told} action="আমার অর্ডার" onPress={() => openRoute('KivoShopMyOrders')} />;
  return (
    <OutcomePage
      outcome="paid"
      picture={productimage ? <Image source={productPicture(productimage)} style={styles.product} /> : undefined}
      lines={['আপনার অর্ডার টি সফল হয়েছে ', `অর্ডার আইডি  ${orderid}`, told]}
      button={{caption: 'হোম এ যান', onPress: toShop}}
    />
  );
}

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
