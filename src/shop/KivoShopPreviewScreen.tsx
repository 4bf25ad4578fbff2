/*
 * Checks an order one last time and hands it to OrderPreview for payment. The outer component
 * finds the product, brings the purchase up to today's price and looks up the delivery charge;
 * whichever of these fails shows a Stop that leads to the page where it can be mended. Preview
 * then builds the order once from the checked values. The renew function, given to that order,
 * fetches the product again and stores changed prices, which can send the page through the same
 * checks anew.
 */
import {useState, type ComponentProps} from 'react';
import {currentUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {navigation, openRoute} from '../core/routes/openRoute';
import {otherwise} from '../core/servers/servers';
import {OrderPreview} from '../core/shop/OrderPreview';
import type {Receiver} from '../core/shop/ReceiverPage';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors} from '../core/ui/tokens';
import {keepToday, latestCheckout, leaveCheckout, useOrdered, useToday, type Ordered} from './checkoutProduct';
import {orderOf, type Wish} from './purchase';
import {chargeFor, isPriced, pricesOf, renewed, type Purchase} from './quote';
import {askProduct} from './requests';

const title = 'পেমেন্ট';
type Params = Purchase & Receiver;

/** The last step of an order: what is paid now, what on delivery, and how. */
export function KivoShopPreviewScreen(params: Params) {
  const {pid, district, inputprice} = params;
  const ordered = useOrdered();
  const today = useToday(pid);
  if (ordered === undefined) return <Page title={title}>{null}</Page>;
  // Today's product comes first; the one handed over serves only if it is the same product.
  // Compared as strings, so 7 and "7" match.
  const product = today ?? (String(ordered?.product.ID) === String(pid) ? ordered?.product : undefined);
  if (!ordered || !product) {
    // Another product's page has handed over its own meanwhile.
    const restart = () => openRoute('KivoShopProductDetailsScreenNew', {item: pid});
    return <Stop text="এই পণ্যটির অর্ডার আবার শুরু করতে হবে।" action="পণ্যটি দেখুন" onPress={restart} />;
  }
  const {reseller} = ordered;
  // Without today's product the sums stay as the route brought them. An empty result from renewed
  // means the typed price no longer fits.
  const bought = today ? renewed(params, today, reseller) : params;
  if (!bought) {
    const text = `প্রোডাক্ট টির মূল্য বদলেছে, তাই এটি এখন ${showAmount(inputprice)} মূল্যে বিক্রি করা যাবে না।`;
    return <Stop text={text} action="নতুন মূল্য লিখুন" onPress={() => openRoute('KivoShopCheckoutScreen')} />;
  }
  // Another address makes another order of it, with its own charge.
  const charge = chargeFor(product, district);
  // Only null stops the order; a charge of 0 goes through.
  if (charge === null) {
    const text = 'এই জেলার ডেলিভারি চার্জ জানা যায়নি, তাই অর্ডার করা যাচ্ছে না।';
    return <Stop text={text} action="এড্রেস পরিবর্তন " onPress={() => openRoute('KivoShopAddressScreen', bought)} />;
  }
  // Remembered from this render, so that renew can tell whether another checkout has begun while
  // it waited.
  const checkout = latestCheckout();
  const renew = async () => {
    const now = (await otherwise(null, askProduct(pid)))?.singleproduct;
    // Nothing is stored if the checkout has changed, the product didn't come, it has no price, or
    // its prices are the same as on this page.
    if (checkout !== latestCheckout() || !now || !isPriced(now, reseller) || pricesOf(now, reseller) === pricesOf(product, reseller))
      return;
    keepToday({...now, currentImage: product.currentImage});
    // The server's words would cover the page's own.
    if (!renewed(params, now, reseller) && navigation.getCurrentRoute()?.name === 'KivoShopPreviewScreen') toast.hide();
  };
  // The key holds the purchase and the charge, so a change in either, say a charge going from 60
  // to 80, mounts a new Preview. Without it the order kept in Preview's state would go on with the
  // old sums.
  return <Preview key={JSON.stringify([bought, charge])} {...{product, reseller, charge, renew}} params={bought} />;
}

/** Why the order can't go on, with the way to what has to change. */
const Stop = (message: ComponentProps<typeof Message>) => (
  <Page title={title}>
    <Message {...message} />
  </Page>
);

const taka = (amount: number | string) => `${amount} টাকা`;

type Props = Ordered & Pick<Wish, 'charge' | 'renew'> & {params: Params};
function Preview({product, reseller, charge, renew, params}: Props) {
  const {formname, formaddress, district, formcontact, formcontact2, ...purchase} = params;
  // Rounded before the order is built and the rows are shown, so both have the same whole numbers:
  // 499.5 becomes 500. purchase is a fresh object from the rest pattern, so params stay untouched.
  for (const sum of ['totalproductprice', 'orderamount', 'totalincome', 'cashback'] as const) purchase[sum] = Math.round(purchase[sum]);
  const receiver = {formname, formaddress, district, formcontact, formcontact2};
  // Built on the first render only; the key given by the parent is what brings a new one.
  const [order] = useState(() => orderOf({purchase, receiver, product, charge, renew}));
  // The charge is paid now and the order amount on delivery: for an order of 500 with a charge of
  // 60, the rows read 500, 60, - 60 and = 500, and 60 is due.
  return (
    <OrderPreview
      receiver={receiver}
      onChange={() => openRoute('KivoShopAddressScreen', purchase)}
      sums={[
        ['সর্বমোট অর্ডার মূল্য ', taka(purchase.orderamount)],
        ['ডেলিভারি চার্জ ', taka(charge)],
        ['অগ্রিম পরিশোধ', `- ${taka(charge)}`],
        ['ক্যাশ অন ডেলিভারিতে পরিশোধযোগ্য', `= ${taka(purchase.orderamount)}`, {color: colors.accent}],
        ['অতিরিক্ত আয়', reseller ? taka(purchase.totalincome) : undefined, {color: colors.primary}],
      ]}
      due={[['পেমেন্ট এর পরিমাণ (অগ্রিম পরিশোধ)', `= ${taka(charge)}`]]}
      order={order}
      orders={currentUser() ? {caption: 'আমার অর্ডার', page: ['KivoShopMyOrders']} : {caption: 'অনলাইন শপ', page: ['KivoShopMainScreen']}}
      onPaid={leaveCheckout}
    />
  );
}
