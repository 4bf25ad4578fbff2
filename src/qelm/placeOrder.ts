import {pageOf} from '../core/money/GatewayOffers';
import {outcomeIn, type Pocket} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {currentUser} from '../core/member/session';
import {dropRoutes, navigation, openRoute} from '../core/routes/openRoute';
import {main, mainPost, succeeded, type MainApiAnswer} from '../core/servers/servers';
import {beginAttempt, noteNext, type Placed} from '../core/shop/OrderPreview';
import type {Receiver} from '../core/shop/ReceiverPage';
import {ask} from '../core/ui/ask';
import {toast} from '../core/ui/toast';
import {accepted} from '../core/ui/useAction';
import {settings} from '../settings';
import {entriesOf, forgetReceiver, isHeld, latestCart, takeOut, type Chosen, type sumsOf} from './cart';
import {isCompany, renewGoods} from './goods';

/** An order that is about to be placed. */
export type Wish = Chosen & {vendorid: number | string; receiver: Receiver; sums: ReturnType<typeof sumsOf>};

/** From how many points on the company delivers free. */
export const askTerms = async (uid: number) =>
  accepted(await main<MainApiAnswer & {packagepoint?: number | string}>('qelmapi/getQelmBalance', {uid}));

/** Sends the order; the answer has what is needed to pay it. */
const place = ({vendorid, receiver, lines, goods, sums}: Wish, paytype: string) => {
  const {formname, formaddress, formcontact, formcontact2, district} = receiver;
  const cartitem = entriesOf(lines);
  return mainPost<MainApiAnswer & {geturl?: string; invoice?: string}>('qelmapi/placeorder', {
    orderamount: sums.due,
    vendorid: Number(vendorid),
    data: goods,
    cart: cartitem.map(({pid}) => pid),
    uid: currentUser()?.id,
    cartitem,
    delivery_charge: sums.charge,
    paytype,
    // The servers have always got this one.
    intruducer: 1,
    district,
    address: [formname, formaddress, formcontact, formcontact2].join(' '),
    contact: formcontact,
  });
};

const steps = ['QelmCheckoutScreenMultiple', 'QelmAddressScreen'] as const;
/** Once an order is paid, nobody goes back into its steps. */
export const leaveCheckout = () => dropRoutes(...steps);
/** Tells one order from the next, which may be of the same cart. */
let latest = 0;
/** Whether the last one is paid: the next one may be for somebody else. */
let paid = false;
/** Begins an order. The last page of an earlier one, should it lie below, would open in place of this one's. */
export async function toCheckout(vendorid: Wish['vendorid']) {
  latest += 1;
  if (paid) forgetReceiver();
  paid = false;
  await dropRoutes('QelmMultiCartPreview');
  openRoute('QelmCheckoutScreenMultiple', {vendorid});
}
/** Whether the person is still about to order, on this preview or on a step before it. */
const isOrdering = () => ['QelmMultiCartPreview', ...steps].includes(navigation.getCurrentRoute()?.name ?? '');

const ways = [
  {value: 'voucher', label: 'ভাউচার'},
  {value: 'qelmbalance', label: 'কেল্ম'},
  {value: 'nagad', label: 'নগদ '},
  {value: 'bkash', label: 'অন্যান্য   '},
] as const;
/** The points that pay it; the other ways lead to a payment page. */
const pockets: Record<string, Pocket | undefined> = {voucher: 'balancePayout', qelmbalance: 'qelm'};

/**
 * The whole sum is paid ahead: to the company in four ways, to a dealer point in Qelm points alone. `placed` notes where
 * the order goes on. The server refuses sums that are out of date, so `renew` is called then.
 */
export function orderOf(wish: Wish, placed: Placed, renew: () => unknown) {
  const {vendorid, lines, sums} = wish;
  const company = isCompany(vendorid);
  const send = async (way: string) => {
    const answer = await place(wish, way);
    if (!succeeded(answer)) void renew();
    return answer;
  };
  const ids = lines.map(({good}) => good.id);
  const [cart, order] = [latestCart(), latest];
  const isLatest = () => isHeld(vendorid, ids, cart);
  /** What is paid for is no part of the next order. */
  const onPaid = () => {
    if (isLatest()) takeOut(vendorid, ...ids);
    if (order === latest) paid = true;
    void renewGoods(vendorid);
  };
  return transfer({
    title: 'পেমেন্ট',
    id: `qelm order ${vendorid}`,
    from: ({way}) => pockets[way],
    fields: [
      {
        name: 'way',
        label: 'পেমেন্ট মেথড নির্বাচন করুন : ',
        kind: 'buttons',
        options: ways,
        value: company ? 'voucher' : 'qelmbalance',
        stays: true,
        when: () => company,
      },
    ],
    close: null,
    submit: 'অর্ডার কনফার্ম করুন ',
    amount: () => sums.due,
    checks: ({way}, {amount, balance}) => [[way !== 'qelmbalance' || balance >= amount, 'পর্যাপ্ত কেল্ম ব্যালেন্স নেই']],
    question: () => ask({title: 'অর্ডার কনফার্ম করুন ', text: 'আপনি কি অর্ডার টি কনফার্ম করতে চান ? ', yes: 'কনফার্ম করুন', no: 'বাতিল করুন'}),
    async send({way}) {
      beginAttempt(placed);
      return outcomeIn(await send(way));
    },
    byPage: ({way}) => !pockets[way],
    order: ({way}) =>
      noteNext(placed, async () => {
        const answer = accepted(await send(way));
        const geturl =
          answer.invoice && `${settings.web}/java/aamarpay/aamarpay_qelm_shop.php?invoice=${encodeURIComponent(answer.invoice)}`;
        return way === 'nagad' ? pageOf(answer, 'QelmNagadGateway') : pageOf({geturl}, 'BkashGatewayShop');
      }),
    renews: ['qelmOrders', 'bubbles'],
    onPaid,
    onSaidPaid: onPaid,
    repeats: true,
    outcomeAt: ['QelmMyOrders'],
    async done() {
      placed.next = ['QelmMyOrders'];
      // A late answer mustn't lead away whoever has gone on to something else, such as the next order.
      const current = isLatest() && order === latest;
      const leads = current && isOrdering();
      if (current) await leaveCheckout();
      onPaid();
      if (leads) openRoute('QelmMyOrders');
      toast.done('আপনার অর্ডার সফল হয়েছে', {title: 'Success'});
    },
  });
}
