/*
 * Describes the sections of the shop's home as data and turns each, with its products, into lines
 * for a list. `linesOf` picks the form: nothing, a placeholder, discount banners, a title with a
 * sideways strip, or a title with rows of three. The shelf itself is handed on to the title and to
 * each product, which read their options from it, while `role` passes through untouched to the
 * price line. A new section of products therefore needs only an entry in `shelves`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactElement} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {openProduct, PriceLine, productPicture, type Product} from '../core/shop/ProductCard';
import type {PriceRole} from '../core/shop/prices';
import {Stars} from '../core/shop/Stars';
import {Image} from '../core/ui/Image';
import {List} from '../core/ui/List';
import {Loader} from '../core/ui/Loader';
import {colors, depth, font, radius, space, type} from '../core/ui/tokens';
import {Discounts, type Discount} from './Discounts';
import {Sale} from './Sale';

/** A section of the shop's home: its products stand in a strip that moves sideways, or three by three. */
export type Shelf = {
  /** The answer that brings it, and where it has the products. */
  part: 1 | 2 | 3;
  /**
   * Also the stem of the lines' keys, such as 'flashitem' and 'flashitem strip', or 'featured' and
   * 'featured 0'. It must differ between shelves whose lines stand in one list.
   */
  rows: string;
  /** Links all of them. */
  pagetype: string;
  /**
   * An empty title is what marks the shelf of discounts: `linesOf` goes by it, and not by `rows`.
   */
  title: string;
  /** The linked list's title, where it differs. */
  name?: string;
  /** How wide a product is in a strip. */
  strip?: number;
  /**
   * Writes the product's name under its picture. Without it the name becomes the card's
   * `aria-label`, so that a screen reader still has it.
   */
  named?: boolean;
  stars?: boolean;
  sale?: boolean;
};

/** In their order. Discounts have banners in place of products. */
export const shelves: readonly Shelf[] = [
  {part: 1, rows: 'flashitem', pagetype: 'flashsell', title: 'ফ্ল্যাশ ⚡ সেল', name: 'ফ্ল্যাশ সেল', strip: 120, sale: true},
  {part: 2, rows: 'newarrival', pagetype: 'newarrival', title: 'নতুন পণ্য', strip: 110},
  {part: 2, rows: 'featured', pagetype: 'featured', title: 'বিশেষ পণ্য', named: true},
  {part: 2, rows: 'discountpercent', pagetype: '', title: ''},
  {part: 3, rows: 'bestselling', pagetype: 'bestselling', title: 'সর্বাধিক বিক্রিত', strip: 140, named: true, stars: true},
  {part: 3, rows: 'fevorite', pagetype: 'fevorite', title: 'ফেভারিট প্রোডাক্ট', strip: 110},
  {part: 3, rows: 'exclusive', pagetype: 'exclusive', title: 'এক্সক্লুসিভ'},
  {part: 3, rows: 'popular', pagetype: 'popular', title: 'জনপ্রিয় পণ্য', name: 'জনপ্রিয় পণ্য ', named: true},
  {part: 3, rows: 'trending', pagetype: 'trending', title: 'ট্রেন্ডিং প্রোডাক্ট'},
];

/**
 * A section's lines, each with a key: only those near the screen are drawn. Without products it stays away; `waiting`
 * holds its place.
 */
export function linesOf(shelf: Shelf, products: Product[] | undefined, role: PriceRole, waiting: boolean): ReactElement[] {
  // `named` is the shelf's title here, not its flag of that name, which only `ShelfProduct` reads.
  const {rows: key, strip, title: named} = shelf;
  // Missing and empty products count alike. The shelf of discounts gets no placeholder even while
  // waiting, as it has no title.
  if (!products?.length) return waiting && named ? [<Waiting key={key} />] : [];
  // The cast is needed because this one shelf's rows are discounts, though the parameter is typed
  // as products.
  if (!named) return [<Discounts key={key} discounts={products as unknown as Discount[]} />];
  const title = <Title key={key} shelf={shelf} />;
  // The width also makes the choice: 'newarrival' with 110 becomes a strip, 'featured' without one
  // goes in threes. The place in a product's key keeps keys apart if the same id comes twice.
  if (strip) {
    return [
      title,
      <List
        key={`${key} strip`}
        horizontal
        data={products}
        contentContainerStyle={styles.strip}
        showsHorizontalScrollIndicator={false}
        keyExtractor={({id}, place) => `${id}-${place}`}
        renderItem={({item}) => <ShelfProduct product={item} role={role} shelf={shelf} />}
      />,
    ];
  }
  // Seven products make ceil(7 / 3) = 3 lines, cut at 0, 3 and 6, with 3, 3 and 1 products.
  // `slice` stops at the end by itself, so the last line may be short.
  const inThrees = Array.from({length: Math.ceil(products.length / 3)}, (_, line) => products.slice(3 * line, 3 * line + 3));
  return [
    title,
    ...inThrees.map((three, line) => (
      <View key={`${key} ${line}`} style={styles.three}>
        {three.map((product, place) => (
          <ShelfProduct key={place} product={product} role={role} shelf={shelf} />
        ))}
      </View>
    )),
  ];
}

/**
 * Borrows the style of a line of three, and stands in for strips as well.
 */
const Waiting = () => (
  <View style={styles.three}>
    {[0, 1, 2].map(place => (
      <Loader key={place} width={105} height={120} />
    ))}
  </View>
);

/**
 * `name` falls back to `title` when the shelf has none. The flash sale shows its title with the ⚡
 * but sends the name without it to the opened list and the link's label.
 */
const Title = ({shelf: {pagetype, title, name = title}}: {shelf: Shelf}) => (
  <View style={styles.title}>
    <Text role="heading" style={type.heading}>
      {title}
    </Text>
    <Pressable
      role="link"
      aria-label={`${name}: সকল পণ্য`}
      hitSlop={space.m}
      onPress={() => openRoute('KivoShopSectioned', {pagetype, name})}
      style={styles.link}>
      <Text style={styles.all}>সকল পণ্য</Text>
      <Ionicons name="chevron-forward" size={16} color={colors.accent} />
    </Pressable>
  </View>
);

function ShelfProduct({product, role, shelf: {strip, named, stars, sale}}: {product: Product; role: PriceRole; shelf: Shelf}) {
  // `img1` steps in only where `image` is undefined. With null or '' the card shows the blank box,
  // which has the picture's size.
  const {name, img1, image = img1, rating, empty} = product;
  // Three times 31.8% is 95.4% of the line, which leaves the rest for the gaps between them.
  const place = strip ? {width: strip} : styles.third;
  // An empty product still takes up its width, so its neighbours keep their places, but it can't
  // be pressed.
  if (empty) return <View style={place} />;
  return (
    <Pressable
      role="button"
      aria-label={named ? undefined : name}
      onPress={() => openProduct(product)}
      style={({pressed}) => [styles.product, place, pressed && styles.pressed]}>
      {image ? <Image source={productPicture(image)} style={styles.picture} /> : <View style={styles.picture} />}
      {sale ? <Sale product={product} /> : null}
      <View style={styles.text}>
        {named ? (
          <Text numberOfLines={1} style={type.quiet}>
            {name}
          </Text>
        ) : null}
        {stars ? <Stars stars={rating} size={10} /> : null}
        <PriceLine product={product} role={role} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.m,
    paddingTop: space.l,
    paddingBottom: space.s,
  },
  link: {flexDirection: 'row', alignItems: 'center'},
  all: {fontSize: font.small, color: colors.accent},
  strip: {gap: space.s, paddingHorizontal: space.s, paddingBottom: space.xs},
  three: {flexDirection: 'row', gap: space.s, paddingHorizontal: space.s, paddingBottom: space.s},
  third: {width: '31.8%'},
  product: {borderRadius: radius.s, backgroundColor: colors.white, ...depth.card},
  pressed: {opacity: 0.7},
  picture: {width: '100%', height: 100, borderTopLeftRadius: radius.s, borderTopRightRadius: radius.s, backgroundColor: colors.blank},
  text: {gap: 2, padding: space.xs},
});
