import {currentUser} from '../core/member/session';
import {pageOf} from '../core/money/GatewayOffers';
import type {PaymentPage} from '../core/money/transfer';
import {main, mainPost, succeeded, withToken, type MainApiAnswer, type Query} from '../core/servers/servers';
import {accepted} from '../core/ui/useAction';
import {settings} from '../settings';
import {noteSent} from './checkoutProduct';
import type {Wish} from './purchase';

/** An order as the shop takes it: the goods' total has one name where points pay, and another where a gateway does. */
const bodyOf = ({purchase, receiver, product, charge}: Wish, total: 'totalproductprice' | 'totalproductprice1', paytype: string) => {
  const {totalproductprice, orderamount, totalincome, qnty, inputprice, size, color, cashback, currentImage} = purchase;
  const {district, ...address} = receiver;
  return {
    [total]: totalproductprice,
    orderamount,
    totalincome,
    qnty,
    district,
    ...address,
    id: product.ID,
    deliverycharge: charge,
    paytype,
    inputprice,
    size,
    color,
    cashback,
    currentImage,
  };
};

/** The shop refuses sums that are out of date, so they're renewed then. */
async function place<Answer>(wish: Wish, body: {paytype: string}, query: Query) {
  noteSent(wish.checkout);
  const answer = await mainPost<MainApiAnswer & Answer>('posturl', body, query).catch(problem => {
    // Until its page is paid an order is only a wish.
    noteSent(wish.checkout, body.paytype === 'voucher');
    throw problem;
  });
  if (!succeeded(answer)) {
    noteSent(wish.checkout, false);
    void wish.renew();
  }
  return answer;
}

export const placeByVoucher = (wish: Wish) =>
  withToken(token =>
    place<{orderid?: number | string; productimage?: string}>(wish, bodyOf(wish, 'totalproductprice', 'voucher'), {
      uid: currentUser()?.id,
      token,
    }),
  );

/** Places a member's order and gives the page on which its delivery is paid. */
export async function askGatewayPage(wish: Wish, way: string): Promise<PaymentPage> {
  const body = {onlineorder: 1, ...bodyOf(wish, 'totalproductprice1', way)};
  const answer = accepted(await place<{geturl?: string; invoice?: string}>(wish, body, {uid: currentUser()?.id, onlineorder: 0}));
  if (way === 'nagad') return pageOf(answer, 'NagadGetwayShop');
  const geturl = answer.invoice && `${settings.web}/java/aamarpay/aamarpay_shop.php?invoice=${encodeURIComponent(answer.invoice)}`;
  return pageOf({geturl}, 'BkashGatewayShop');
}

export type PlacedOrder = {uid: number; invoice: string};
export async function placeAsGuest(wish: Wish, way: string, otp: string) {
  const body = {createcustomer: 1, ...bodyOf(wish, 'totalproductprice1', way), otp};
  return accepted(await place<PlacedOrder>(wish, body, {createcustomer: 0}));
}

/** Has a code sent that shows whose number it is. */
export const sendCode = (contact: string) => main('url?sendnumberverifyotp=1', {contact});
