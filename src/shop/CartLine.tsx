/*
 * Draws a row of the cart, where a reseller chooses quantity, variant and selling price and sees
 * what follows from them. `cartRow` ties the rows to a map that the caller owns. Each change goes
 * into that map and into the row's own state, so a row that is scrolled away and drawn again takes
 * up where it was. A line enters the map with its first change, not when it's drawn.
 */
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import type {Row} from '../core/servers/lists';
import {productPicture} from '../core/shop/ProductCard';
import {Quantity} from '../core/shop/Quantity';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {Field} from '../core/ui/Field';
import {Image} from '../core/ui/Image';
import {colors, radius, space, type} from '../core/ui/tokens';
import {keepQuantity} from './cart';
import {Variants, type Chosen} from './Variants';

/**
 * Prices may come as text, so they pass through Number before they are compared or reckoned with.
 */
type Amount = number | string;
export type CartProduct = Row & {
  name: string;
  img1?: string;
  /** A reseller pays the first for one, and may sell it for the second at most; the third is proposed. */
  discountedPrice: Amount;
  price: Amount;
  inputprice: Amount;
  size?: Record<string, string>;
  color?: Record<string, string>;
};

/** What has been entered for a product. */
export type Line = Chosen & {quantity: number; price: string; income: number; total: number};

/**
 * The line of a product for which nothing has been entered yet. The price is text, as the field
 * edits it, and begins as a whole number: 99.5 becomes '100'.
 */
const begun = ({discountedPrice, price, inputprice}: CartProduct): Line => ({
  size: '',
  color: '',
  quantity: 1,
  price: String(Math.round(Number(inputprice))),
  income: Number(price) - Number(discountedPrice),
  total: Number(inputprice),
});

/** Draws the cart's rows. One that is scrolled away ends; what was entered there stays in `lines`. */
export const cartRow = (lines: Map<unknown, Line>) =>
  function Row(product: CartProduct) {
    return <CartLine product={product} lines={lines} />;
  };

/** A product of the cart: how many, which, and at what price it's sold on. */
function CartLine({product, lines}: {product: CartProduct; lines: Map<unknown, Line>}) {
  const {id, name, img1, discountedPrice, price: most} = product;
  // The map is read only when the row is first drawn; a later change to it from elsewhere doesn't
  // reach a row that is already there.
  const [line, setLine] = useState(() => lines.get(id) ?? begun(product));
  const [least, highest] = [Number(discountedPrice), Math.round(Number(most))];
  const change = (changes: Partial<Line>) => {
    // The changes are laid over the line of this render. Values that belong together must come in
    // one call, since a second call in the same event would start from the old line and drop the
    // first one's changes.
    const next = {...line, ...changes};
    lines.set(id, next);
    setLine(next);
  };
  const enter = (price: string) => {
    // With 80 as the least, 120 as the highest and two items, '100' gives an income of 20 and a
    // total of 200. '130' gives no income and leaves the total alone. The text is kept even then,
    // because someone typing '100' passes through '1' and '10'. Text that isn't a number fails
    // both comparisons.
    const fair = Number(price) >= least && Number(price) <= highest;
    change(fair ? {price, income: Number(price) - Math.round(least), total: Number(price) * line.quantity} : {price, income: 0});
  };
  const count = (quantity: number) => {
    change({quantity, total: Number(line.price) * quantity});
    // Only the quantity is handed on from here; price and variant stay in the line. Nothing waits
    // for the result, so the row shows the new number at once.
    void keepQuantity(id, quantity);
  };
  return (
    <Card>
      <Text style={type.title}>{name}</Text>
      <Text style={type.body}>{`TK ${discountedPrice}`}</Text>
      <View style={styles.row}>
        {img1 ? <Image source={productPicture(img1)} style={styles.picture} /> : null}
        <Quantity value={line.quantity} onChange={count} />
      </View>
      <Variants product={product} chosen={line} onChange={change} />
      <Field label="বিক্রয় মূল্য (প্রতি আইটেম)" kind="amount" value={line.price} onChange={enter} />
      <Text style={[type.quiet, {color: colors.danger}]}>{`${least} থেকে ${highest} গ্রহণযোগ্য`}</Text>
      <DetailRows
        rows={[
          ['আপনার আয় (প্রতি আইটেম)', line.income],
          ['প্রোডাক্ট এর মোট মূল্য ', `${line.total} TK`],
        ]}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  picture: {width: 90, height: 90, borderRadius: radius.m, backgroundColor: colors.blank},
});
