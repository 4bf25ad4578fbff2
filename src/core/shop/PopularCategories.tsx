/*
 * Draws a heading and a grid of sixteen fixed subcategories, and sends a tap on one to the shop's
 * sectioned route. Each entry feeds its cell and the route alike: the id is the React key and
 * `subcatid`, the caption is also passed on as `name`, and the picture's name goes both to
 * `fixedPicture` and along as `image`. Nothing is loaded or kept here, so a new entry needs only a
 * tuple and a PNG of that name among the shop's fixed pictures. `ptype` is spread in only when
 * given; otherwise the route's parameters lack that key altogether.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../routes/openRoute';
import {Image} from '../ui/Image';
import {colors, font, space} from '../ui/tokens';
import {fixedPicture} from './ProductCard';

/** Subcategories of the shop: id, caption, picture. */
const categories = [
  ['349', 'থ্রি-পিস', '3_Piece'],
  ['53', 'মোবাইল এক্সেসরিস', 'Mobile_Accessories'],
  ['341', 'চশমা', 'Sun_Glass'],
  ['385', 'ঘড়ি', 'Watch'],
  ['324', 'টি-শার্ট', 'T-Shirt'],
  ['334', 'জুতা', 'Shoes'],
  ['347', 'শাড়ি', 'Sharee'],
  ['323', 'শার্ট', 'Shirt'],
  ['102', 'ল্যাপটপ', 'Laptop'],
  ['325', 'পেন্ট', 'Pant'],
  ['411', 'ইলেকট্রনিক্স', 'Electronics'],
  ['50', 'স্মার্ট ফোন', 'Mobile'],
  ['382', 'কিডস', 'Kids'],
  ['101', 'ডেস্কটপ', 'Desktop'],
  ['4', 'কসমেটিক্স', 'Cosmetics'],
  ['410', 'গিফট', 'Gift_Box'],
] as const;

/** The way to what most people look for in the shop. */
export const PopularCategories = ({ptype}: {/** Narrows them to what can be resold. */ ptype?: 'resell'}) => (
  <View style={styles.box}>
    <Text role="heading" style={styles.tag}>
      জনপ্রিয় ক্যাটাগরি
    </Text>
    <View style={styles.grid}>
      {categories.map(([subcatid, name, image]) => (
        <Pressable
          key={subcatid}
          role="button"
          onPress={() => openRoute('KivoShopSectioned', {pagetype: 'subcatwise', subcatid, name, image, ...(ptype && {ptype})})}
          style={styles.cell}>
          <Image source={fixedPicture(image)} resizeMode="contain" style={styles.picture} />
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </Pressable>
      ))}
    </View>
  </View>
);

/**
 * A quarter of the width with wrapping puts four cells in a row, so sixteen entries fill four
 * rows; another number of entries may leave the last row short.
 */
const styles = StyleSheet.create({
  box: {paddingVertical: space.m, backgroundColor: colors.white},
  tag: {
    alignSelf: 'flex-start',
    marginBottom: space.s,
    paddingVertical: space.xs,
    paddingHorizontal: space.l,
    borderTopRightRadius: space.l,
    borderBottomRightRadius: space.l,
    fontSize: font.title,
    fontWeight: 'bold',
    color: colors.white,
    backgroundColor: colors.primary,
  },
  grid: {flexDirection: 'row', flexWrap: 'wrap'},
  cell: {
    width: '25%',
    height: 90,
    alignItems: 'center',
    padding: space.xs,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
  },
  picture: {width: '100%', flex: 1},
  name: {fontSize: font.tiny, color: colors.text},
});
