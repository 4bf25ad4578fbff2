import {StyleSheet, Text, View} from 'react-native';
import {showAmount} from '../core/money/amounts';
import {fileAddress} from '../core/servers/servers';
import type {Product} from '../core/shop/ProductCard';
import {Stars} from '../core/shop/Stars';
import {space, type} from '../core/ui/tokens';

/** Where the pictures of outlets' products lie. */
export const outletProductPicture = (name?: string | null) => ({uri: fileAddress('outlet_product', name ?? '')});

/** Below a product of an outlet. Nobody rates them: all have three stars. */
export const PriceAndStars = ({price}: {price?: number | string}) => (
  <View style={styles.line}>
    <Text style={type.title}>{showAmount(price)}</Text>
    <Stars stars={3} size={10} />
  </View>
);

/** The same for a grid's products. */
export const priceBelow = ({price}: Product) => <PriceAndStars price={price} />;

const styles = StyleSheet.create({line: {flexDirection: 'row', alignItems: 'center', gap: space.s}});
