/*
 * Shows a dealer one order and lets them finish it, either by handing the goods over or by giving
 * them to a courier. The shared order page draws it from the description called dealer, and both
 * ways end in the same orderAction request, told apart by its action type. The courier's way also
 * has an upload for the picture of the slip.
 */
import {currentUser, useUser} from '../../core/member/session';
import {writeToStaff} from '../../core/messages/showNotice';
import {exact} from '../../core/money/amounts';
import {useLoad} from '../../core/servers/queries';
import {courierStep} from '../../core/shop/courierStep';
import type {Order} from '../../core/shop/order';
import {OrderPage, type OrderSide} from '../../core/shop/OrderPage';
import {Address, roundTaka} from '../../core/shop/orderParts';
import {postPhotos} from '../../core/shop/postPhotos';
import {colors} from '../../core/ui/tokens';
import {accepted, tellProblem} from '../../core/ui/useAction';
import {askOrder, ownGoods} from '../orders';
import {postQelm} from '../requests';

/** The server knows dealers by the rolling token, which the record holds, too. */
const postStep = async ({id: orderID}: Order, actionType: string, more: object = {}) =>
  accepted(await postQelm('orderAction', {orderAction: 1}, token => ({orderID, actionType, ...more, token})));

/** The dealer's side of an order: the goods are paid for, and either picked up or sent. */
const dealer: OrderSide = {
  ...ownGoods,
  title: 'অর্ডারের বিস্তারিত',
  date: 'অর্ডারের তারিখ',
  sentOn: 'কুরিয়ারে দেওয়ার তারিখ : ',
  party: 'রিসেলার : ',
  // Nobody chats with themselves.
  partyOf: ({customername, userid}) => ({name: customername, id: Number(userid) === currentUser()?.id ? undefined : userid}),
  about: ({points, qnty, price}) => [
    ['পয়েন্ট', points],
    ['পরিমাণ', qnty],
    ['মূল্য', price],
  ],
  // The charge is rounded before it is taken off, so that the lines shown add up. With a
  // purchaseAmount of 160 and a charge of 60.5, the charge counts as 61 and the goods as 99. A
  // missing purchaseAmount gives no value, where the sum would read NaN.
  prices: ({purchaseAmount, deliveryCharge = 0, advancePaid}) => [
    [
      'সর্বমোট বিক্রয় মূল্য :',
      purchaseAmount === undefined ? undefined : `${exact(Number(purchaseAmount) - Math.round(Number(deliveryCharge)))} টাকা`,
    ],
    ['ডেলিভারি চার্জ  :', roundTaka(deliveryCharge)],
    ['অগ্রিম পরিশোধ করা হয়েছে:', roundTaka(advancePaid)],
  ],
  support: () => writeToStaff('vendor').catch(tellProblem),
  orders: 'QelmVendorManageOrders',
  done: 'Success',
  steps: [
    {
      ...courierStep(
        ({id}, slip) => postPhotos(`qelmapi/uploadcourierslip?orderid=${id}&uploadcourierslip=1`, [slip]),
        (order, courier, actionType) => postStep(order, actionType, courier),
      ),
      button: 'কুরিয়ার তথ্য দিন',
    },
    {
      at: [1],
      button: 'গ্রাহক সরাসরি নিয়েছে',
      color: colors.primary,
      yes: 'গ্রাহক সরাসরি নিয়েছে',
      actionType: 'receive_from_vendor',
      text: 'গ্রাহক অর্ডারের সকল পণ্য আপনার কাছ থেকে বুঝে নিয়েছেন কিনা তা নিশ্চিত করুন। এরপর এটি আর পরিবর্তন করা যাবে না।',
    },
  ],
  // The second argument is ignored: this step adds nothing to the order's id, the action and the
  // token.
  send: async (order, _, actionType) => (await postStep(order, actionType)).message,
};

/** One of the orders that the dealer point hands out. Where it goes shows once the goods are there. */
export function QelmVendorOrderDetails({orderid}: {orderid: number | string}) {
  // The id may come as a number or as text; String makes 7 and "7" the same key.
  const load = useLoad(['dealerOrder', useUser()?.id, String(orderid)], () => askOrder(orderid));
  const {data: order} = load;
  // The address is undefined until the order is loaded, null while its status is 0, and drawn for
  // any other status.
  return <OrderPage side={dealer} load={load} address={order && (Number(order.status) === 0 ? null : <Address order={order} copies />)} />;
}
