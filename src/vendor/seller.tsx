/*
 * Describes an order as its vendor sees it: captions, the other party, and the steps that can be
 * taken. `seller` starts from shopOrders and puts its own parts over it; its steps are data, and
 * one without a `send` of its own relies on plainStep. Accepting comes in three variants whose
 * `when` conditions exclude each other: nothing to pay, a payment to choose, and already paid.
 * They read `payment` and `begun`, which have to be put on the order before it gets here.
 */
import {StyleSheet, Text} from 'react-native';
import {deviceCode} from '../core/member/otp';
import {SupportRow} from '../core/messages/SupportRow';
import {consent, consented} from '../core/money/RefundConsent';
import {Refusal} from '../core/servers/servers';
import {courierStep} from '../core/shop/courierStep';
import type {Order} from '../core/shop/order';
import type {OrderSide, OrderStep} from '../core/shop/OrderPage';
import {postPhotos} from '../core/shop/postPhotos';
import {shopOrders} from '../core/shop/shopOrders';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {colors, type} from '../core/ui/tokens';
import {beginPayment, isOpen, postStep, record, type Payment} from './acceptance';
import {isPriced, acceptanceCost} from './acceptanceCost';

/** An order with what has been paid for its acceptance, while the server hasn't recorded that, and the page on which a payment was begun. */
export type VendorOrder = Order & {payment?: Payment | null; begun?: string | null};
/**
 * Steps are handed a plain Order, so the cast is needed to reach the added field. Where nobody has
 * put it on, this is undefined and the order counts as unpaid.
 */
const paymentOf = (order: Order) => (order as VendorOrder).payment;

type Values = Record<string, any>;

/**
 * Sends a step without beginning a payment, which is why paytype is fixed to 'voucher'. It serves
 * as the general `send` of `seller`, and the paying acceptance calls it too when the voucher is
 * chosen. It resolves to the message of the server's answer.
 */
async function plainStep(order: Order, {reason}: Values, actionType: string) {
  const {takebacktype} = acceptanceCost(order);
  return (
    await postStep({orderID: order.id, actionType, otherparams: reason, tokenid: await deviceCode(), takebacktype, paytype: 'voucher'})
  ).message;
}

/**
 * Each of the three variants below spreads this first and adds its own `when`, `text` and `send`,
 * so the vendor sees the same button whichever of them applies.
 */
const accept = {at: [0], button: 'গ্রহণ করুন', color: colors.good, yes: 'গ্রহণ করুন', actionType: 'accept_vendor'};

/** What the vendor has to know before an order is accepted: the goods are there, and what it brings. */
const breakdown = (order: Order) => (
  <>
    <Text style={type.body}>
      অর্ডার টি গ্রহণের পূর্বে আপনার স্টকে প্রোডাক্ট টি রয়েছে কিনা তা নিশ্চিত করুন | প্রযোজ্য ক্ষেত্রে কালার এবং সাইজ মিলিয়ে নিন{' '}
    </Text>
    {acceptanceCost(order).boxes.map((rows, place) => (
      <Card key={place} style={styles.sums}>
        <DetailRows rows={rows} />
      </Card>
    ))}
  </>
);

/**
 * At most one of these fits an order. Priced, unpaid and with needsPayment false it gets the
 * first; with needsPayment true the second; once it carries a payment, the third alone. An order
 * that is neither priced nor paid fits none and can't be accepted yet.
 */
const acceptances: OrderStep[] = [
  {...accept, when: order => isPriced(order) && !paymentOf(order) && !acceptanceCost(order).needsPayment, text: breakdown},
  {
    ...accept,
    when: order => isPriced(order) && !paymentOf(order) && acceptanceCost(order).needsPayment,
    // The warning appears while an earlier payment for this order has no known result. It doesn't
    // block anything: the fields and the button stay, so it's the vendor who decides whether to
    // pay again.
    text: (order, _, leave) => (
      <>
        {breakdown(order)}
        {isOpen((order as VendorOrder).begun) ? (
          <>
            <Text style={[type.body, {color: colors.danger}]}>
              এই অর্ডারের আগের একটি পেমেন্টের ফলাফল জানা যায়নি। আপনার টাকা কাটা হয়ে থাকলে আবার পেমেন্ট করবেন না।
            </Text>
            <SupportRow leave={leave} />
          </>
        ) : null}
      </>
    ),
    // The amount in the labels is the one that `send` hands to beginPayment, as both read it from
    // acceptanceCost. With 50, the two options that begin a payment show "৳ 50" on their second
    // line; the voucher shows no amount.
    fields(order) {
      const amount = acceptanceCost(order).takebackamount;
      const options = [
        {value: 'voucher', label: 'ভাউচার '},
        {value: 'nagad', label: `নগদ \n৳ ${amount}`},
        {value: 'bkash', label: `অন্যান্য\n৳ ${amount}`},
      ];
      // `send` picks the values by these names, so 'paytype' has to match there. The voucher is
      // chosen from the start; consent is asked for whichever way is taken.
      return [
        {name: 'paytype', label: 'পেমেন্ট মেথড', kind: 'buttons', quietLabel: true, options, value: 'voucher'},
        consent('vendorpaypolicy'),
      ];
    },
    // Consent is checked before the ways part, so without it nothing is sent and no payment
    // begins; `otherwise` is the text of the refusal. A voucher settles the acceptance in one
    // request. The other two only begin a payment, so there is no message to give and the result
    // is null.
    async send(order, {paytype, consent: agreed}, actionType) {
      const [given, otherwise] = consented({consent: agreed});
      if (!given) throw new Refusal(otherwise);
      if (paytype === 'voucher') return plainStep(order, {}, actionType);
      const {takebackamount} = acceptanceCost(order);
      await beginPayment({orderID: order.id, paytype, takebackamount}, order.Invoice);
      return null;
    },
  },
  {
    ...accept,
    // Doesn't ask isPriced: an order that has been paid for can be accepted even when its price
    // isn't known.
    when: order => !!paymentOf(order),
    text: (_order, _values, leave) => (
      <>
        <Text style={type.body}>এই অর্ডারের পেমেন্ট আপনি আগেই করেছেন, আবার পেমেন্ট করতে হবে না। এখন শুধু গ্রহণ করুন বাটনে ক্লিক করুন।</Text>
        <SupportRow leave={leave} />
      </>
    ),
    // The `!` holds because `when` lets only orders with a payment through. The payment already
    // made is recorded; no new one is begun.
    send: async order => (await record(paymentOf(order)!)).message,
  },
];

/** The vendor's side of an order. */
// prettier-ignore
export const seller: OrderSide = {
  ...shopOrders,
  title: 'অর্ডারের বিস্তারিত',
  date: 'অর্ডারের তারিখ',
  sentOn: 'কুরিয়ারে দেওয়ার তারিখ : ',
  party: 'রিসেলার : ',
  // The party under the reseller caption is the order's customername and userid.
  partyOf: ({customername, userid}) => ({name: customername, id: userid}),
  orders: 'KivoShopVendorManageOrders',
  done: 'Success',
  send: plainStep,
  steps: [
    ...acceptances,
    {
      at: [0], button: 'বাতিল করুন', color: colors.danger, yes: 'বাতিল করুন', actionType: 'cancel_vendor',
      fields: [{name: 'reason', label: 'অর্ডারটি বাতিলের কারণ লিখুন', kind: 'long'}],
    },
    courierStep(
      ({id}, slip) => postPhotos(`urlshop?orderid=${id}&uploadcourierslip=1`, [slip]),
      ({id}, courier, actionType) => postStep({orderID: id, actionType, ...courier}),
    ),
    {
      at: [8], button: 'গ্রাহক কুরিয়ার থেকে প্রোডাক্ট তুলেনি?', color: colors.good, yes: 'প্রোডাক্ট টি আমি হাতে পেয়েছি  ', actionType: 'buyer_ignor_courier',
      text: 'গ্রাহক কুরিয়ার থেকে প্রোডাক্ট না নেওয়ায় প্রোডাক্ট টি আমার কাছে ফেরত এসেছে ',
    },
    {
      at: [4], button: 'অর্ডারটি সম্পন্ন করুন ', color: colors.good, yes: 'অর্ডার সম্পন্ন করুন', actionType: 'complete_order',
      text: 'কুরিয়ার থেকে আপনার প্রোডাক্ট এর মূল্য বুঝে পেয়েছেন কিনা তা নিশ্চিত করুন',
    },
    {
      at: [5], button: 'রিটার্ন গ্রহণ করুন', color: colors.good, yes: 'রিটার্ন প্রোডাক্ট বুঝে পেয়েছি', actionType: 'accept_return',
      text: 'আপনার প্রোডাক্ট টি যথাযথ  না হওয়ায় গ্রাহক রিটার্ন দিয়েছে | প্রোডাক্ট টি আপনার হাতে পৌঁছেছে কিনা নিশ্চিত করুন',
    },
    {
      at: [5], button: 'রিটার্ন বাতিল করুন', color: colors.danger, yes: 'সঠিক প্রোডাক্ট পাঠানো হয়েছে', actionType: 'cancel_return',
      text: 'গ্রাহককে পুনরায় যথাযথ প্রোডাক্ট পাঠিয়ে রিটার্ন বাতিল করুন ',
    },
  ],
};

// On a small screen the last line tells what the acceptance costs, and mustn't lie below the edge.
const styles = StyleSheet.create({sums: {paddingVertical: 0}});
