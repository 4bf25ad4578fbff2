import {useState} from 'react';
import {currentUser} from '../core/member/session';
import {isSent, type Transfer} from '../core/money/transfer';
import {openRoute} from '../core/routes/openRoute';
import {OrderPreview} from '../core/shop/OrderPreview';
import type {Receiver} from '../core/shop/ReceiverPage';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';
import {leaveCheckout, useOrdered, type Ordered} from './checkoutProduct';
import {orderOfGuest, orderOfMember, type Wish} from './purchase';
import {chargeFor, type Purchase} from './quote';

const title = 'পেমেন্ট';
type Params = Purchase & Receiver;

/** The last step of an order: what is paid now, what on delivery, and how. */
export function KivoShopPreviewScreen(params: Params) {
  const ordered = useOrdered();
  if (ordered === undefined) return <Page title={title}>{null}</Page>;
  // Another address makes another order of it, with its own charge.
  const charge = ordered && String(ordered.product.ID) === String(params.pid) ? chargeFor(ordered.product, params.district) : null;
  if (ordered && charge !== null) return <Preview key={JSON.stringify(params)} {...ordered} charge={charge} params={params} />;
  // Another product's page has handed over its own meanwhile, or this one's couldn't tell what the delivery costs.
  const restart = () => openRoute('KivoShopProductDetailsScreenNew', {item: params.pid});
  return (
    <Page title={title}>
      <Message text="এই পণ্যটির অর্ডার আবার শুরু করতে হবে।" action="পণ্যটি দেখুন" onPress={restart} />
    </Page>
  );
}

const taka = (amount: number | string) => `${amount} টাকা`;

type Order = {placed: Wish; way: Transfer};
/** The last one that somebody was about to place. */
let latest: Order | undefined;
const textOf = ({purchase, receiver}: Wish) => JSON.stringify([purchase, receiver]);

/** Whoever has stepped back while the answer was on its way comes back to that very order: another one would be paid once more. */
function orderOf(wish: Wish): Order {
  if (latest && isSent(latest.way) && textOf(latest.placed) === textOf(wish)) return latest;
  return (latest = {placed: wish, way: currentUser() ? orderOfMember(wish) : orderOfGuest(wish)});
}

function Preview({product, reseller, charge, params}: Ordered & {charge: number | string; params: Params}) {
  const {formname, formaddress, district, formcontact, formcontact2, ...purchase} = params;
  for (const sum of ['totalproductprice', 'orderamount', 'totalincome', 'cashback'] as const) purchase[sum] = Math.round(purchase[sum]);
  const receiver = {formname, formaddress, district, formcontact, formcontact2};
  const [order] = useState(() => orderOf({purchase, receiver, product, charge}));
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
