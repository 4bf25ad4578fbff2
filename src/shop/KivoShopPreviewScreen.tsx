import {useState} from 'react';
import {currentUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {otherwise} from '../core/servers/servers';
import {OrderPreview} from '../core/shop/OrderPreview';
import type {Receiver} from '../core/shop/ReceiverPage';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';
import {leaveCheckout, useOrdered, type Ordered} from './checkoutProduct';
import {orderOf, type Wish} from './purchase';
import {chargeFor, isPriced, pricesOf, renewed, type ProductDetails, type Purchase} from './quote';
import {askProduct} from './requests';

const title = 'পেমেন্ট';
type Params = Purchase & Receiver;

/** The last step of an order: what is paid now, what on delivery, and how. */
export function KivoShopPreviewScreen(params: Params) {
  const ordered = useOrdered();
  const [today, setToday] = useState<ProductDetails>();
  if (ordered === undefined) return <Page title={title}>{null}</Page>;
  // Another address makes another order of it, with its own charge.
  const product = [today, ordered?.product].find(one => String(one?.ID) === String(params.pid));
  const charge = product ? chargeFor(product, params.district) : null;
  if (ordered && product && charge !== null) {
    const {reseller} = ordered;
    const renew = async () => {
      const now = (await otherwise(null, askProduct(params.pid)))?.singleproduct;
      if (now && isPriced(now, reseller) && pricesOf(now, reseller) !== pricesOf(product, reseller))
        setToday({...now, currentImage: product.currentImage});
    };
    const bought = product === today ? renewed(params, product, reseller) : params;
    return <Preview key={JSON.stringify([bought, charge])} {...{product, reseller, charge, renew}} params={bought} />;
  }
  // Another product's page has handed over its own meanwhile, or this one's couldn't tell what the delivery costs.
  const restart = () => openRoute('KivoShopProductDetailsScreenNew', {item: params.pid});
  return (
    <Page title={title}>
      <Message text="এই পণ্যটির অর্ডার আবার শুরু করতে হবে।" action="পণ্যটি দেখুন" onPress={restart} />
    </Page>
  );
}

const taka = (amount: number | string) => `${amount} টাকা`;

type Props = Ordered & Pick<Wish, 'charge' | 'renew'> & {params: Params};
function Preview({product, reseller, charge, renew, params}: Props) {
  const {formname, formaddress, district, formcontact, formcontact2, ...purchase} = params;
  for (const sum of ['totalproductprice', 'orderamount', 'totalincome', 'cashback'] as const) purchase[sum] = Math.round(purchase[sum]);
  const receiver = {formname, formaddress, district, formcontact, formcontact2};
  const [order] = useState(() => orderOf({purchase, receiver, product, charge, renew}));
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
