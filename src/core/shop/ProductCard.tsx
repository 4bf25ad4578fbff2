import Ionicons from '@expo/vector-icons/Ionicons';
import {memo, type ReactElement} from 'react';
import {Pressable, StyleSheet, Text, View, type ImageSourcePropType} from 'react-native';
import {settings} from '../../settings';
import {openRoute} from '../routes/openRoute';
import {EndpointTable} from '../servers/endpoints';
import type {Row} from '../servers/lists';
import {Image} from '../ui/Image';
import {beginningOf} from '../ui/texts';
import {colors, depth, font, radius, space} from '../ui/tokens';
import {pricesOf, wholeTaka, type PriceRole} from './prices';

/** A product as the shop's lists hold it. */
export type Product = Row & {
  name: string;
  /** Its picture's name; some lists have it under the one, some under the other. */
  img1?: string;
  image?: string;
  /** In its place, for one that comes with the app. */
  source?: ImageSourcePropType;
  /** "flash" and "discount" have a former and a present price, "none" has one; others show none. */
  d?: string;
  price?: number | string;
  discountedprice?: number | string;
  c_price?: number | string;
  c_discountedprice?: number | string;
  /** A cell that stays blank. */
  empty?: boolean;
};

export function PriceLine({product, role}: {product: Product; role: PriceRole}) {
  const prices = pricesOf(product, role);
  if (!prices) return null;
  return (
    <View style={styles.prices}>
      {'before' in prices ? <Text style={styles.before}>{wholeTaka(prices.before)}</Text> : null}
      <Text style={styles.now}>{wholeTaka(prices.now)}</Text>
    </View>
  );
}

export const productPicture = (name: string) => ({uri: `${EndpointTable.imageurl}shop/${encodeURIComponent(name)}`});
/** Some pictures lie at the main API server: parcels' slips, and what a few lists show. */
export const mainPicture = (name: string) => ({uri: `${settings.mainApi}/img/shop/${encodeURIComponent(name)}`});
/** The shop's own pictures, such as "storefront". */
export const fixedPicture = (name: string) => ({uri: `${EndpointTable.imageurl}categoryimage/${name}.png`});

/** A product's own page. */
export const openProduct = ({id}: Product) => openRoute('KivoShopProductDetailsScreen', {item: id});

export type CardProps = {
  role: PriceRole;
  /** Opens the product's page unless it says otherwise. */
  onOpen?: (product: Product) => unknown;
  /** Offers to take the product off the list. */
  onRemove?: (product: Product) => unknown;
  /** Which ones, if not all. */
  mayRemove?: (product: Product) => boolean;
  /** Stands below the price. */
  below?: (product: Product) => ReactElement;
  /** Where its pictures lie, if not with the others. */
  picture?: (name: string) => ImageSourcePropType;
};

/** A cell of a product grid. */
export const ProductCard = memo(function ProductCard({
  product,
  role,
  onOpen = openProduct,
  onRemove,
  mayRemove,
  below,
  picture = productPicture,
}: CardProps & {product: Product}) {
  if (product.empty) return <View style={styles.cell} />;
  const {name, img1, image = img1, source = image ? picture(image) : undefined} = product;
  return (
    <Pressable
      role="button"
      onPress={() => void onOpen(product)}
      style={({pressed}) => [styles.cell, styles.card, pressed && styles.pressed]}>
      {source ? <Image source={source} style={styles.picture} /> : <View style={styles.picture} />}
      <View style={styles.text}>
        <Text numberOfLines={1} style={styles.name}>
          {beginningOf(String(name ?? '')).toUpperCase()}
        </Text>
        <PriceLine product={product} role={role} />
        {below?.(product)}
      </View>
      {onRemove && (mayRemove?.(product) ?? true) ? (
        <Pressable
          role="button"
          aria-label={`${name ?? ''}: বাদ দিন`}
          hitSlop={space.s}
          onPress={() => void onRemove(product)}
          style={styles.remove}>
          <Ionicons name="close-circle" size={28} color={colors.quiet} />
        </Pressable>
      ) : null}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  cell: {flex: 1},
  card: {borderRadius: radius.s, backgroundColor: colors.white, ...depth.card},
  pressed: {opacity: 0.7},
  picture: {width: '100%', height: 170, borderTopLeftRadius: radius.s, borderTopRightRadius: radius.s, backgroundColor: colors.blank},
  remove: {position: 'absolute', top: space.xs, right: space.xs, borderRadius: 14, backgroundColor: colors.white},
  text: {gap: space.xs, padding: space.s},
  name: {fontSize: font.small, color: colors.text},
  prices: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.s},
  now: {fontSize: font.body, fontWeight: 'bold', color: colors.accent},
  before: {fontSize: font.small, textDecorationLine: 'line-through', color: colors.quiet},
});
