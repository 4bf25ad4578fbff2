/*
 * Turns an order's raw fields into labelled rows for the order pages and lends them the shop's
 * picture and support functions. The `Pick` type keeps it to the parts named there, so whoever
 * builds a full `OrderSide` must add the others.
 */
import {SupportCenter} from '../messages/support';
import {exact} from '../money/amounts';
import {colors} from '../ui/tokens';
import type {OrderSide} from './OrderPage';
import {roundTaka} from './orderParts';
import {mainPicture, productPicture} from './ProductCard';

/** What buyers and vendors of the shop see alike of an order. */
export const shopOrders: Pick<OrderSide, 'prices' | 'about' | 'picture' | 'slip' | 'support'> = {
  // A missing amount must stay undefined: put into the template it would become the text
  // "undefined" before the currency. An advance of 0 still yields a row.
  prices: ({purchaseAmount, deliveryCharge, advancePaid, cashOnDelivery}) => [
    ['সর্বমোট বিক্রয় মূল্য :', purchaseAmount === undefined ? undefined : `${purchaseAmount} টাকা`],
    ['ডেলিভারি চার্জ :', roundTaka(deliveryCharge)],
    ['অগ্রিম পরিশোধ করা হয়েছে:', advancePaid === undefined ? undefined : `- ${roundTaka(advancePaid)}`],
    ['ক্যাশ অন ডেলিভারিতে পরিশোধযোগ্য :', roundTaka(cashOnDelivery), {color: colors.text}],
  ],
  // The price is that of the whole line: 250 at a quantity of 3 gives `exact(750)`. With either
  // one undefined the product would be NaN, hence the dash.
  about: ({color, size, qnty, discountedprice}) => [
    ['কালার', color],
    ['সাইজ', size],
    ['পরিমাণ', qnty],
    ['মূল্য', [discountedprice, qnty].includes(undefined) ? '–' : exact(Number(discountedprice) * Number(qnty))],
  ],
  picture: productPicture,
  slip: mainPicture,
  support: () => SupportCenter(),
};
