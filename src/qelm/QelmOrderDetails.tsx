/*
 * Shows one order to its buyer by giving OrderPage a `buyer` side: the texts, the prices, the
 * steps and the way an action is sent. The order is loaded here and passed on as a whole, while
 * the address card is drawn from the same data.
 */
import {deviceCode} from '../core/member/otp';
import {currentUser, useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {mainPost} from '../core/servers/servers';
import {arrivalStep, reviewStep} from '../core/shop/buyerSteps';
import {OrderPage, type OrderSide} from '../core/shop/OrderPage';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {accepted} from '../core/ui/useAction';
import {askOrder, ownGoods, pricesOf} from './orders';
import {postQelm} from './requests';

/** The member's side of an order. It's paid ahead, and can't be cancelled or given back. */
const buyer: OrderSide = {
  ...ownGoods,
  title: 'অর্ডার এর বিস্তারিত ',
  date: 'অর্ডার তারিখ',
  sentOn: 'ডেলিভারির তারিখ : ',
  party: 'ভেন্ডর : ',
  partyOf: ({vendorname}) => ({name: vendorname}),
  prices: pricesOf,
  orders: 'QelmMyOrders',
  done: '',
  steps: [
    reviewStep(async ({Invoice}, review) =>
      accepted(await postQelm('submitreview', {submitreview: 1, ...review}, {...review, id: Invoice})),
    ),
    arrivalStep,
  ],
  // The server knows members by their phone.
  async send({id}, _, actionType) {
    // The code goes out twice, as `tokenid` in the body and again beside the user's id. That id is
    // read with currentUser(), because this runs outside of rendering, where the useUser hook
    // can't be called.
    const token = await deviceCode();
    return accepted(
      await mainPost('qelmapi/orderAction?orderAction=1', {orderID: id, actionType, tokenid: token}, {uid: currentUser()?.id, token}),
    ).message;
  },
};

/** One of the member's orders of own goods. */
export function QelmOrderDetails({orderid}: {orderid: number | string}) {
  const uid = useUser()?.id;
  // As text in the key, 12 and '12' lead to the same stored order.
  const load = useLoad(['qelmOrder', uid, String(orderid)], () => askOrder(orderid));
  const {address2, numbers = '', district} = load.data ?? {};
  // Both numbers come in one text with a space between: 'A B' gives A as mobile and B as the
  // other, and 'A' alone leaves the other undefined. The default '' above keeps split from failing
  // while the order is still loading.
  const [mobile, other] = numbers.split(' ');
  return (
    <OrderPage
      side={buyer}
      load={load}
      address={
        <Card title="গ্রাহকের ডেলিভারি এড্রেস">
          <DetailRows
            rows={[
              ['ঠিকানা ', address2],
              ['মোবাইল নাম্বার ', mobile],
              ['বিকল্প মোবাইল নাম্বার ', other],
              ['জেলা', district],
            ]}
          />
        </Card>
      }
    />
  );
}
