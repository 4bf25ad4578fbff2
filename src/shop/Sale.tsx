/*
 * Draws a flash sale's discount badge and a bar of how much has gone. soldOf works out the
 * percentage from instock, the amount at the start, and stock, what is left; the bar's width and
 * its label both use it. A missing or empty discount has no badge, while 0 shows as "0%".
 */
import {StyleSheet, Text, View} from 'react-native';
import type {Product} from '../core/shop/ProductCard';
import {colors, font, radius, space} from '../core/ui/tokens';

/** How much of a flash sale has gone, in percent. */
export function soldOf({instock, stock}: Product) {
  // With 50 at the start and 20 left this is 2 * 30 = 60. An instock of 0 gives NaN or an
  // infinity, which becomes 0, and more stock than at the start would be negative, so it is held
  // at 0.
  const sold = Math.round((100 / Number(instock)) * (Number(instock) - Number(stock)));
  return Number.isFinite(sold) ? Math.min(100, Math.max(0, sold)) : 0;
}

/** A flash sale's discount, on the picture's corner, and how much has gone. */
export const Sale = ({product}: {product: Product}) => (
  <>
    {(product.discount ?? '') === '' ? null : <Text style={styles.badge}>{`${Number(product.discount)}%`}</Text>}
    <View style={styles.track}>
      <View style={[styles.sold, {width: `${soldOf(product)}%`}]} />
      <Text style={styles.label}>{`${soldOf(product)}% Sold Out`}</Text>
    </View>
  </>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: space.xs,
    borderRadius: radius.s,
    fontSize: font.small,
    fontWeight: 'bold',
    color: colors.white,
    backgroundColor: colors.primary,
  },
  track: {height: 16, overflow: 'hidden', justifyContent: 'center', backgroundColor: '#FEB027'},
  sold: {position: 'absolute', height: '100%', backgroundColor: colors.primary},
  label: {textAlign: 'center', fontSize: 10, fontWeight: 'bold', color: colors.white},
});
