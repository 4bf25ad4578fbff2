/*
 * Shows a seller's goods in a grid with a search box and lets them be put into the cart. useSeller
 * brings the whole range; a search brings only ids, by which the loaded cards are then filtered.
 * cardOf gives the goods the shape that the grid draws, and Below adds points, discount and cart
 * button under each. The cart lives outside of these components and is found by the vendor's id,
 * so the page, the buttons and the cart sheet need to use the same one.
 */
import {useCallback, useEffect, useMemo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {productPicture, type Product} from '../core/shop/ProductCard';
import {ProductGrid} from '../core/shop/ProductGrid';
import {Button} from '../core/ui/Button';
import {Field} from '../core/ui/Field';
import {Image} from '../core/ui/Image';
import {Page} from '../core/ui/Page';
import {colors, radius, space, type} from '../core/ui/tokens';
import {useSearch} from '../core/ui/useSearch';
import {addToCart, beginCart, useCart} from './cart';
import {showCart} from './CartSheet';
import {goodPictures} from './goodPictures';
import {isPriced, useFound, useSeller, type Good} from './goods';
import {qelmPicture} from './requests';

type Id = number | string;

/** A card has its own picture, or none, and shows the price before the discount, too. */
const cardOf = ({img1, price, price_retail, ...good}: Good) =>
  ({...good, source: goodPictures[Number(good.id)], d: 'discount', c_price: price_retail, c_discountedprice: price}) as Product &
    Omit<Good, 'price'>;

/** What one seller offers of the own goods: the company, or a dealer point. Whoever opens it anew begins with an empty cart. */
export function QelmVendorsProduct({vendorid}: {vendorid: Id}) {
  // Depends on the vendor alone: if it ran at each render, the cart would be begun anew after
  // every product put into it.
  useEffect(() => beginCart(vendorid), [vendorid]);
  const {asked, box} = useSearch();
  const {data: seller, busy, failed, reload} = useSeller(vendorid);
  const found = useFound(vendorid, asked);
  // A good with price 80 and price_retail 100 becomes a card with c_price 100 and
  // c_discountedprice 80. The memo keeps the cards the same objects until the seller's data
  // changes.
  const cards = useMemo(() => seller?.products.map(cardOf), [seller]);
  // The ids found are texts, hence String(id). Until the search has answered, rows is undefined
  // and not the full range. What is found keeps the seller's order, not that of the search.
  const rows = asked ? found.data && cards?.filter(({id}) => found.data!.includes(String(id))) : cards;
  // The search's state counts only once the seller is there. Before that there are no cards to
  // filter, so it's the seller's request that has to be waited for or tried again.
  const list = asked && seller ? found : {busy, failed, reload};
  // The cast holds because the rows come from cardOf. useCallback gives the grid the same function
  // until the vendor changes.
  const below = useCallback((product: Product) => <Below good={product as ReturnType<typeof cardOf>} vendorid={vendorid} />, [vendorid]);
  const open = useCallback(({id}: Product) => openRoute('QelmProductDetailsScreen', {item: id, vid: vendorid}), [vendorid]);
  return (
    <Page title={String(seller?.vendorname ?? '').toUpperCase()} still>
      <ProductGrid
        list={{
          rows,
          busy: list.busy,
          renewing: busy && !!seller,
          failed: list.failed,
          // The seller's goods come all at once, so there is no next page to ask for.
          more() {},
          again: () => void list.reload(),
          reload: async () => void (await list.reload()),
        }}
        onRefresh={reload}
        role={0}
        below={below}
        onOpen={open}
        head={[
          <Image
            key="banner"
            source={seller?.banner ? qelmPicture(seller.banner) : productPicture('kivo-platfrom.png')}
            resizeMode="cover"
            style={styles.banner}
          />,
          <View key="search" style={styles.search}>
            <Field label="সার্চ প্রোডাক্ট" {...box} />
          </View>,
        ]}
      />
    </Page>
  );
}

function Below({good: {id, percent, points, stock, c_discountedprice}, vendorid}: {good: ReturnType<typeof cardOf>; vendorid: Id}) {
  // Ids are compared as text, since one side may hold 5 and the other '5'. Each button reads the
  // cart itself and so changes its caption without the grid's help.
  const added = useCart(vendorid).some(one => String(one.id) === String(id));
  const press = () => {
    // Put in before the sheet is opened, so that the sheet can already show it.
    addToCart(vendorid, id);
    void showCart(vendorid);
  };
  // Stock and percent may be text or missing. Number(undefined) is NaN, and NaN > 0 is false:
  // without a stock figure the product reads as sold out, and without a percent there is no badge.
  return (
    <>
      <View style={styles.line}>
        <Text style={type.quiet}>{`${points} পয়েন্ট`}</Text>
        {Number(percent) > 0 ? <Text style={styles.percent}>{`-${percent}%`}</Text> : null}
      </View>
      {Number(stock) > 0 ? (
        <Button
          small
          disabled={!isPriced(c_discountedprice)}
          caption={added ? 'যুক্ত হয়েছে\nকার্ট দেখুন' : 'কার্টে যুক্ত করুন'}
          color={added ? colors.accent : colors.primary}
          onPress={press}
        />
      ) : (
        <Button small disabled caption="স্টক আউট" color={colors.quiet} />
      )}
    </>
  );
}

/**
 * The negative margin draws the search box up over the lower edge of the banner.
 */
const styles = StyleSheet.create({
  banner: {height: 180},
  search: {marginHorizontal: space.l, marginTop: -space.xl},
  line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  percent: {
    ...type.quiet,
    paddingHorizontal: space.s,
    borderRadius: radius.s,
    overflow: 'hidden',
    color: colors.white,
    backgroundColor: colors.primary,
  },
});
