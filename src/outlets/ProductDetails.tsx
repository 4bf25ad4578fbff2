/*
 * Shows one product of an outlet with its price, cashback, delivery and address, and a bar to call
 * the owner, write to them or open their outlet. Nothing is loaded here: all of it comes from the
 * record that the opening screen hands over. The shop inside that record supplies the discount and
 * the address, while the uid beside it tells ContactBar whom to reach.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {StyleSheet, Text, View} from 'react-native';
import {exact} from '../core/money/amounts';
import type {Outlet} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {ProductPictures} from '../core/shop/ProductPictures';
import {Stars} from '../core/shop/Stars';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {Page} from '../core/ui/Page';
import {colors, space, type} from '../core/ui/tokens';
import {ContactBar} from './ContactBar';
import {addressOf, Directions} from './Directions';
import {openOutlet} from './openOutlet';
import {outletProductPicture} from './productParts';

/** What an outlet sells. Its record names the outlet, too. */
export type OutletProduct = Row & {
  uid: number;
  name: string;
  details: string;
  price: number;
  stock?: number;
  /**
   * Compared letter for letter with a single text, so any other spelling shows home delivery as
   * not given.
   */
  deliveryMethod: string;
  image: string;
  shop?: Outlet | null;
};

/** How much of an outlet's discount members get back on a product. */
const MEMBERS_PART = 0.8;

/**
 * The icon carries a spoken yes or no, since its shape and color alone would tell a screen reader
 * nothing.
 */
const Delivery = ({text, given}: {text: string; given: boolean}) => (
  <View style={styles.line}>
    <Ionicons
      name={given ? 'checkmark-circle' : 'close-circle'}
      size={20}
      color={given ? colors.good : colors.danger}
      accessibilityLabel={given ? 'হ্যাঁ' : 'না'}
    />
    <Text style={type.body}>{text}</Text>
  </View>
);

/** A product of an outlet, with the ways to its owner. */
export function ProductDetails({item}: {item: OutletProduct}) {
  const {uid, name, price, details, stock, deliveryMethod, image} = item;
  // An empty outlet keeps the page drawable when the record has no shop: addressOf then gives an
  // empty text, and the discount is undefined.
  const shop = item.shop ?? ({} as Outlet);
  // At a price of 500 and a discount of 10 this is 500 * 10 * 0.8 / 100, so TK 40.00 is shown. If
  // the price or the discount is missing, NaN runs through the whole product, and the row shows a
  // dash instead of a wrong amount.
  const cashback = ((price ?? NaN) * (shop.discount ?? NaN) * MEMBERS_PART) / 100;
  return (
    <>
      <Page title="পণ্য সম্পর্কে বিস্তারিত জানুন">
        <ProductPictures pictures={[image]} place={0} picture={outletProductPicture} />
        <Card>
          <DetailRows rows={[['স্টক', Number(stock ?? -1) >= 0 ? 'মজুদ আছে' : 'মজুদ নেই']]} />
          <Text style={type.quiet}>ডেলিভারি মেথড</Text>
          <Delivery given text="আউটলেট থেকে নেওয়া যাবে" />
          <Delivery given={deliveryMethod === 'Home Delivery Availabe'} text="হোম ডেলিভারি দেওয়া যাবে" />
        </Card>
        <Card>
          <Text selectable style={type.heading}>
            {name}
          </Text>
          <View style={styles.line}>
            <Stars stars={3} size={16} />
            <Text style={[type.quiet, styles.rating]}> (3/5)</Text>
            <Button small caption="রিভিউ দেখুন" onPress={() => openRoute('OutletCustomerReviews')} />
          </View>
          <DetailRows
            rows={[
              ['মূল্য:', `TK ${price ?? '–'}`, {large: true}],
              ['কিভো গ্রহকদের জন্য ক্যাশব্যাক:', Number.isNaN(cashback) ? '–' : `TK ${exact(cashback).toFixed(2)}`],
            ]}
          />
        </Card>
        <Card title="বিস্তারিত :">
          <Text selectable style={type.body}>
            {details}
          </Text>
        </Card>
        <Card title="আউটলেট এর ঠিকানা :">
          <Text selectable style={type.body}>
            {addressOf(shop)}
          </Text>
          <Directions to={shop} />
        </Card>
      </Page>
      <ContactBar
        uid={uid}
        call=" কল করুন "
        chat="চ্যাট করুন"
        more={{caption: 'শপ দেখুন', color: colors.primary, onPress: () => void openOutlet(shop)}}
      />
    </>
  );
}

/**
 * The rating takes up the free width, which pushes the button for the reviews to the end of the
 * line.
 */
const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  rating: {flex: 1},
});
