/*
 * Renders what a product's page tells below its pictures: order buttons, a card of name and
 * prices, three tiles, the terms and the description. The page object brings the state and actions
 * shared across the page, such as the cart's count and the chosen picture, while product brings
 * the vendor's values. pricesOf and termsOf turn those values into rows of label, value and look
 * for DetailRows, with undefined for a value that can't be told. The buttons act through
 * page.order, the clipboard, dialogs and routes.
 */
import {setStringAsync} from 'expo-clipboard';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {FileDownload} from '../core/device/saveFile';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {productPicture} from '../core/shop/ProductCard';
import {askReport, showRefundPolicy} from '../core/shop/productDialogs';
import {Stars} from '../core/shop/Stars';
import {tell} from '../core/ui/ask';
import {Button, Buttons} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DetailRows, type Detail} from '../core/ui/DetailRows';
import {toast} from '../core/ui/toast';
import {colors, radius, space, type} from '../core/ui/tokens';
import {emptyCart} from './cart';
import {unitPrice, type ProductDetails} from './quote';
import type {OpenProduct} from './useProduct';

/** What one costs. Resellers also read for how much they may sell it. */
function pricesOf(product: ProductDetails, reseller: boolean): Detail[] {
  const {regularPrice, discountAmount, price} = product;
  // NaN means that no price could be worked out; the row below then shows a dash instead of a
  // number.
  const now = unitPrice(product);
  // The regular price is struck through only for a discount above zero: '50' strikes it, while '0'
  // and undefined don't, as they give 0 and NaN. Resellers see the present price rounded, others
  // see it as it is. The last row has a value only for resellers, and only if a price was sent.
  return [
    ['নিয়মিত মূল্য :', known(regularPrice, 'টাকা'), {struck: Number(discountAmount) > 0}],
    [
      'ডিসকাউন্ট দিয়ে বর্তমান মূল্য :',
      `${Number.isNaN(now) ? '–' : reseller ? Math.round(now) : now} টাকা`,
      {large: true, color: colors.accent},
    ],
    [
      'প্রোডাক্ট টি সর্বোচ্চ বিক্রয় করতে পারবেন :',
      reseller && price !== undefined ? `${Math.round(Number(price))} টাকা` : undefined,
      {color: colors.primary},
    ],
  ];
}

/** "M L XL" of the names that a product has; without a first one it has none. */
function namesOf(names: Record<string, string> | null | undefined) {
  // The first name decides alone: {1: 'M', 2: '', 3: 'XL'} gives "M XL", but {1: '', 2: 'M'}
  // counts as having none. Null and undefined turn into an empty object, so they end the same way.
  const all = Object.values(names ?? {});
  return all[0] ? all.filter(Boolean).join(' ') : 'প্রযোজ্য নয়';
}

/** What a vendor hasn't told stays away. */
const known = (value: unknown, unit: string) => ([undefined, null, ''].includes(value as null) ? undefined : `${value} ${unit}`);

function termsOf({
  deliveryDuration,
  vendorLocation,
  deliveryCharge,
  size,
  color,
  ontimeDelivery,
  responseRate,
  guarenty,
}: ProductDetails): Detail[] {
  // Only the first two charges count, the one inside the vendor's place before the one outside.
  // They are told apart by their order in the object, not by their keys.
  const [inside, outside] = Object.values(deliveryCharge ?? {}).map(charge => known(charge, 'টাকা'));
  // Without a location both places are blank, and trim below leaves the bare price.
  const places = vendorLocation ? [vendorLocation, `Out Of ${vendorLocation}`] : ['', ''];
  // The index ties a price to its place even when the other is missing. Charges of 60 and 120 from
  // Dhaka give "Dhaka 60 টাকা" and, on a second line, "Out Of Dhaka 120 টাকা". A charge of 0 still
  // shows, because known makes it the text "0 টাকা".
  const charge = [inside, outside].flatMap((price, place) => (price ? `${places[place]} ${price}`.trim() : [])).join('\n');
  // The advance payment equals the delivery charge, so both rows share one text.
  return [
    ['ডেলিভারি সময়', known(deliveryDuration, 'দিন')],
    ['ডেলিভারি চার্জ', charge],
    ['অগ্রিম পেমেন্ট', charge],
    ['সাইজ :', namesOf(size)],
    ['কালার :', namesOf(color)],
    ['সময়মতো ডেলিভারি', ontimeDelivery],
    ['চ্যাট এর রিপ্লে টাইম', known(responseRate, 'মিনিট')],
    ['গ্যারেন্টি / ওয়ারেন্টি', guarenty],
  ];
}

const soldOut = 'দুঃখিত, প্রডাক্টির এই মুহূর্তে স্টকে নেই, অনুগ্রহ করে পরবর্তীতে আবার চেষ্টা করুন';

/** All that a product's page tells, and the ways to order it. */
export function ProductFacts({page, product}: {page: OpenProduct; product: ProductDetails}) {
  const {id, data, inCart, recount, order, pictures, place} = page;
  // Somebody must be logged in and the loaded data must say usertype 1. useUser stands first so
  // that the hook runs on each render, whatever data holds.
  const reseller = useUser() !== null && Number(data?.usertype) === 1;
  const {Name, code, cat, subcat, cocat, stock, rating, description} = product;
  // Stock that is missing or no number counts as sold out, since NaN > 0 is false.
  const there = Number(stock) > 0;
  const cart = async () => {
    await emptyCart();
    void recount();
    toast.done('এই ফীচার টি প্রক্রিয়াধীন রয়েছে', {title: '', hideAfter: 4000});
  };
  // A filled cart goes first: with 2 in it the button reads "(2)" and leads to the checkout for
  // several products, without a look at this product's stock. Otherwise the product is ordered
  // alone if there is stock, and a dialog tells the buyer if there is none.
  const buy = () => {
    if (inCart) return void order('KivoShopCheckoutScreenMultiple');
    void (there ? order('KivoShopCheckoutScreen') : tell({title: soldOut}));
  };
  const copy = async () => {
    // A product without a description copies an empty text rather than the word "undefined". The
    // toast waits for the clipboard, so a failed copy isn't reported as done.
    await setStringAsync(String(description ?? ''));
    toast.done('পণ্যের বিবরণ কপি হয়েছে', {title: 'সফল', hideAfter: 4000});
  };
  // The titles serve as React keys below, so no two tiles may share one.
  const tiles = [
    {
      title: 'রিভিউ দেখুন',
      under: (
        <>
          <Stars stars={rating?.overall} />
          <Text style={type.quiet}>({rating?.total ?? 0})</Text>
        </>
      ),
      press: () => openRoute('KivoShopRatingScreen', {productid: product.ID}),
    },
    {
      title: 'এই প্রোডাক্ট সম্পর্কে',
      under: <Text style={styles.link}>অ্যাডমিন কে রিপোর্ট করুন</Text>,
      press: () => askReport(id, data?.reports ?? []),
    },
    {title: 'রিফান্ড পলিসি', under: <Text style={styles.link}>দেখুন</Text>, press: showRefundPolicy},
  ];
  return (
    <View style={styles.facts}>
      <Buttons
        row={[
          {
            small: true,
            caption: 'ছবি ডাউনলোড',
            color: colors.quiet,
            // Saves the picture that is chosen at the moment, because place is the page's shared
            // index into pictures.
            onPress: () => void FileDownload(productPicture(pictures[place] ?? '').uri),
          },
          {small: true, caption: 'কার্টে যুক্ত করুন', color: colors.quiet, onPress: cart},
          {small: true, caption: inCart ? `অর্ডার করুন (${inCart})` : 'অর্ডার করুন', onPress: buy},
        ]}
      />
      <Card>
        <View style={styles.title}>
          <Text selectable style={[type.heading, styles.name]}>
            {Name}
          </Text>
          <Text style={[type.quiet, {color: there ? colors.good : colors.danger}]}>{there ? `মজুদ আছে ${stock}টি` : 'স্টক আউট'}</Text>
        </View>
        <DetailRows rows={pricesOf(product, reseller)} />
        <Text style={type.quiet}>{`কোড : ${code ?? ''}`}</Text>
        <Text style={type.quiet}>{[cat, subcat, cocat].filter(Boolean).join(' › ')}</Text>
      </Card>
      <View style={styles.tiles}>
        {tiles.map(({title, under, press}) => (
          <Pressable key={title} role="button" onPress={() => void press()} style={styles.tile}>
            <Text style={[type.quiet, styles.centred]}>{title}</Text>
            {under}
          </Pressable>
        ))}
      </View>
      <Card>
        <DetailRows rows={termsOf(product)} />
      </Card>
      <Card title="পণ্যের বিবরণ :">
        <Text selectable style={type.body}>
          {description}
        </Text>
        <Button small caption="কপি করুন" onPress={copy} />
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  facts: {gap: space.m, padding: space.m},
  title: {flexDirection: 'row', alignItems: 'baseline', gap: space.m},
  name: {flex: 1},
  tiles: {flexDirection: 'row', gap: space.s},
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    padding: space.s,
    borderRadius: radius.m,
    backgroundColor: colors.white,
  },
  centred: {textAlign: 'center'},
  link: {textAlign: 'center', color: colors.accent},
});
