import {currentUser} from '../core/member/session';
import {pageOf} from '../core/money/GatewayOffers';
import type {PaymentPage} from '../core/money/transfer';
import {main, mainPost, withToken, type MainApiAnswer} from '../core/servers/servers';
import {accepted} from '../core/ui/useAction';
import {settings} from '../settings';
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

export const placeByVoucher = (wish: Wish) =>
  withToken(token =>
    mainPost<MainApiAnswer & {orderid?: number | string; productimage?: string}>('posturl', bodyOf(wish, 'totalproductprice', 'voucher'), {
      uid: currentUser()?.id,
      token,
    }),
  );

/** Places a member's order and gives the page on which its delivery is paid. */
export async function askGatewayPage(wish: Wish, way: string): Promise<PaymentPage> {
  const body = {onlineorder: 1, ...bodyOf(wish, 'totalproductprice1', way)};
  const answer = accepted(
    await mainPost<MainApiAnswer & {geturl?: string; invoice?: string}>('posturl', body, {uid: currentUser()?.id, onlineorder: 0}),
  );
  if (way === 'nagad') return pageOf(answer, 'NagadGetwayShop');
  const geturl = answer.invoice && `${settings.web}/java/aamarpay/aamarpay_shop.php?invoice=${encodeURIComponent(answer.invoice)}`;
  return pageOf({geturl}, 'BkashGatewayShop');
}

export type PlacedOrder = {uid: number; invoice: string};
export async function placeAsGuest(wish: Wish, way: string, otp: string) {
  const body = {createcustomer: 1, ...bodyOf(wish, 'totalproductprice1', way), otp};
  return accepted(await mainPost<MainApiAnswer & PlacedOrder>('posturl', body, {createcustomer: 0}));
}

/** Has a code sent that shows whose number it is. */
export const sendCode = (contact: string) => main('url?sendnumberverifyotp=1', {contact});
