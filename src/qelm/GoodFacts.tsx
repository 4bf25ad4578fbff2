/*
 * Shows a good with its pictures, stock, price and description, and offers the cart and the
 * checkout. Both of those buttons add the good to the seller's cart if it has a price; one then
 * opens the cart sheet, the other goes on to the checkout. The cart is read back through useCart,
 * which gives the number on the order button. `place` is shared by the gallery and the download
 * button.
 */
import {setStringAsync} from 'expo-clipboard';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {FileDownload} from '../core/device/saveFile';
import {goBack} from '../core/routes/openRoute';
import {askReport, showRefundPolicy} from '../core/shop/productDialogs';
import {ProductPictures} from '../core/shop/ProductPictures';
import {VendorBar} from '../core/shop/VendorBar';
import {Button, Buttons} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {MenuRow} from '../core/ui/MenuRow';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {addToCart, linesOf, useCart} from './cart';
import {showCart} from './CartSheet';
import {isPriced, useSeller, type GoodDetails} from './goods';
import {toCheckout} from './placeOrder';
import {goodPicture} from './requests';

type Props = {good: GoodDetails; /** What can be wrong with it. */ reports: string[]; item: number | string; vid: number | string};

/** All that is told of one of the own goods, and the ways to order it. */
export function GoodFacts({good, reports, item, vid}: Props) {
  const [place, show] = useState(0);
  // What goes into the cart is a row of the seller's list.
  const {data: seller} = useSeller(vid);
  // Counts lines, not pieces: two goods with three pieces each give 2. The number goes into the
  // caption of the order button, and any held line keeps that button enabled.
  const held = linesOf(useCart(vid), seller?.products ?? []).length;
  const {Name, stock, resellPrice, description} = good;
  // A missing or empty name turns into an empty list, which flatMap drops. With only image1 and
  // image3 set there are two pictures, and place 1 is image3.
  const pictures = [good.image1, good.image2, good.image3, good.image4].flatMap(name => name || []);
  // A stock that is missing or not a number compares as false and shows as out of stock. This
  // decides the label alone; the buttons go by the price and the cart.
  const there = Number(stock) > 0;
  // Without a price a dash is shown in its stead and the cart button is disabled.
  const priced = isPriced(resellPrice);
  // goBack is for the sheet's button for more products: it leaves this page once the sheet has
  // closed.
  const cart = () => {
    addToCart(vid, item);
    void showCart(vid, goBack);
  };
  // Also open to a good without a price while the cart holds something; then the checkout starts
  // with what was in the cart before.
  const order = () => {
    // Nobody would see it there before its price is known.
    if (priced) addToCart(vid, item);
    void toCheckout(vid);
  };
  const copy = async () => {
    // A missing description is copied as empty text. The toast waits for the clipboard, so it does
    // not report a copy that failed.
    await setStringAsync(String(description ?? ''));
    toast.done('পণ্যের বিবরণ কপি হয়েছে', {title: 'সফল', hideAfter: 4000});
  };
  return (
    <>
      <VendorBar product={good} />
      <ProductPictures pictures={pictures} place={place} show={show} picture={goodPicture} />
      <View style={styles.facts}>
        <Buttons
          row={[
            {
              small: true,
              caption: 'ছবি ডাউনলোড ',
              color: colors.quiet,
              // `place` counts within the filtered `pictures`, so this saves the picture that the
              // gallery has in view.
              onPress: () => void FileDownload(goodPicture(pictures[place] ?? '').uri),
            },
            {small: true, caption: 'কার্টে যুক্ত করুন', color: colors.quiet, disabled: !priced, onPress: cart},
            {small: true, caption: held ? `অর্ডার করুন (${held})` : 'অর্ডার করুন', disabled: !priced && !held, onPress: order},
          ]}
        />
        <Card>
          <Text selectable style={type.heading}>
            {Name}
          </Text>
          <Text style={[type.quiet, {color: there ? colors.good : colors.danger}]}>{there ? 'মজুদ আছে' : 'স্টক আউট'}</Text>
          <DetailRows rows={[['প্রোডাক্ট এর মূল্য :', `${priced ? resellPrice : '–'} টাকা`, {large: true}]]} />
        </Card>
        <MenuRow icon="flag-outline" title="এই প্রোডাক্ট সম্পর্কে অ্যাডমিন কে রিপোর্ট করুন " onPress={() => void askReport(item, reports)} />
        <MenuRow icon="document-text-outline" title="রিফান্ড পলিসি দেখুন" onPress={() => void showRefundPolicy()} />
        <Card title="পণ্যের বিবরণ :">
          <Text selectable style={type.body}>
            {description}
          </Text>
          <Button small caption="কপি করুন" onPress={copy} />
        </Card>
      </View>
    </>
  );
}

const styles = StyleSheet.create({facts: {gap: space.m, padding: space.m}});
