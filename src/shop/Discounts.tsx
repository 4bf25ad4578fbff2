/*
 * Shows discounts as a strip of banners that scrolls sideways. It keeps no state: the caller
 * passes the list, and a banner's button hands its figure on as the `percent` of the page it
 * opens.
 */
import {StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {List} from '../core/ui/List';
import {colors, font, radius, space, type} from '../core/ui/tokens';

/**
 * The `id` serves as the row's key, so it must differ between discounts. `discount` is the bare
 * figure: 15 is shown as 15%. Without a `color1`, or with an empty one, the banner takes the
 * primary color.
 */
export type Discount = {id: number | string; color1?: string; discount: number | string};

/** One banner for each discount; it leads to what has it. */
export const Discounts = ({discounts}: {discounts: Discount[]}) => (
  <List
    horizontal
    data={discounts}
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={styles.strip}
    keyExtractor={({id}) => String(id)}
    renderItem={({item: {color1, discount}}) => (
      <View style={[styles.banner, {backgroundColor: color1 || colors.primary}]}>
        <Text style={[type.title, styles.head]}>আকর্ষণীয় মূল্যছাড়</Text>
        <Text style={styles.percent}>{`${discount}%`}</Text>
        <Button small caption="দেখুন" color={colors.primary} onPress={() => openRoute('KivoShopDiscountedProducts', {percent: discount})} />
      </View>
    )}
  />
);

/**
 * The heading takes the full width, so the percentage and the button wrap onto a row below it.
 */
const styles = StyleSheet.create({
  strip: {gap: space.s, padding: space.s},
  banner: {
    width: 220,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.s,
    padding: space.m,
    borderRadius: radius.m,
  },
  head: {width: '100%', color: colors.white},
  percent: {fontSize: font.huge, fontWeight: 'bold', color: '#FFEB3B'},
});
