import {useEffect} from 'react';
import {Image, StyleSheet} from 'react-native';
import {OutcomePage} from '../core/money/GatewayResult';
import {openRoute} from '../core/routes/openRoute';
import {productPicture} from '../core/shop/ProductCard';
import {useInView} from '../core/ui/inView';
import {colors, radius} from '../core/ui/tokens';

/** How long it stays by itself, in ms. */
const LEAVES_AFTER = 20_000;

const toShop = () => openRoute('KivoShopMainScreen');

/** An order that the shop has taken and that is paid for. */
export function KivoShopSuccessScreen({orderid, productimage}: {orderid?: number | string; productimage?: string}) {
  const inView = useInView();
  useEffect(() => {
    // It mustn't cover what has been opened since.
    if (!inView) return;
    const timer = setTimeout(toShop, LEAVES_AFTER);
    return () => clearTimeout(timer);
  }, [inView]);
  return (
    <OutcomePage
      outcome="paid"
      picture={productimage ? <Image source={productPicture(productimage)} style={styles.product} /> : undefined}
      lines={['আপনার অর্ডার টি সফল হয়েছে ', `অর্ডার আইডি  ${orderid ?? ''}`, 'অর্ডার টি ড্যাশবোর্ড থেকে দেখে নিতে পারেন']}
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
