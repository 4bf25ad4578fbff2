import {askWithCode} from '../core/member/askWithCode';
import {currentUser} from '../core/member/session';
import {pageOf} from '../core/money/GatewayOffers';
import {ShopNagadGateway} from '../core/money/gateways';
import {getDailyTrxStatus} from '../core/money/askLimits';
import {outcomeIn} from '../core/money/points';
import {consent, consented} from '../core/money/RefundConsent';
import {isSent, transfer, type Transfer} from '../core/money/transfer';
import {otherwise, Refusal} from '../core/servers/servers';
import {beginAttempt, noteNext, type Placed} from '../core/shop/OrderPreview';
import {showTaken} from '../core/shop/OrderTaken';
import type {Receiver} from '../core/shop/ReceiverPage';
import {askShopRole} from '../core/shop/usePriceRole';
import {ask} from '../core/ui/ask';
import type {Option} from '../core/ui/Choice';
import {toast} from '../core/ui/toast';
import {undone} from '../core/ui/useAction';
import {endCheckout, latestCheckout} from './checkoutProduct';
import {askGatewayPage, placeAsGuest, placeByVoucher, sendCode, type PlacedOrder} from './placeOrder';
import type {ProductDetails, Purchase} from './quote';

/** An order that is about to be placed. The goods are paid on delivery, and `charge`, the delivery, ahead. */
export type Wish = Placed & {
  purchase: Purchase;
  receiver: Receiver;
  product: ProductDetails;
  charge: number | string;
  /** Called when the server has refused it: a price may have changed. */
  renew: () => unknown;
  /** The one whose last step this is. */
  checkout: number;
};

/** What all orders have in common. */
const order = ({purchase, charge}: Wish, ways: readonly Option[]) =>
  ({
    title: 'পেমেন্ট',
    id: `shop order ${purchase.pid}`,
    fields: [{name: 'way', label: 'পেমেন্ট মেথড নির্বাচন করুন : ', kind: 'buttons', options: ways}, consent('shoppolicy')],
    close: null,
    submit: 'অর্ডার কনফার্ম করুন ',
    amount: () => Number(charge),
  }) as const;
const agreed = (typed: {way: string; consent: boolean}) => [consented(typed), [typed.way !== '', 'পেমেন্ট মেথড নির্বাচন করুন']] as const;

/** For resellers, who pay the advance in their customer's place. */
const warning =
  'রিসেলিং করার ক্ষেত্রে অবশ্যই গ্রাহক থেকে ডেলিভারি চার্জ এর টাকা এডভান্স পেমেন্ট হিসেবে নিয়ে তারপর অর্ডার করুন। অন্যথায় বেশিরভাগ প্রোডাক্ট গ্রাহক কুরিয়ার থেকে না তোলার কারণে ফেরত আসে। এতে গ্রাহক এর হয়ে আপনি নিজে থেকে যে এডভান্স পেমেন্ট প্রদান করছেন, তা আর ফেরত পাবেন না। ফলে আপনি অর্ডারও হারালেন, লসও দিতে হলো। তাই অবশ্যই গ্রাহক থেকে এডভান্স পেমেন্ট নিয়ে তারপর অর্ডার নিশ্চিত করুন।';

/** A member pays the delivery in voucher points or at a gateway. */
const orderOfMember = (wish: Wish) =>
  transfer({
    ...order(wish, [
      {value: 'voucher', label: 'ভাউচার '},
      {value: 'nagad', label: 'নগদ '},
      {value: 'bkash', label: 'অন্যান্য '},
    ]),
    from: 'balancePayout',
    checks: (typed, {user}) => [...agreed(typed), [Number(wish.product.vendorid) !== user.id, 'নিজ ভেন্ডর থেকে নিজের জন্য অর্ডার প্রযোজ্য নয়']],
    async gate() {
      const checked = await getDailyTrxStatus('accounts_voucher');
      if (checked === undefined)
        throw new Refusal(
          'ভাউচার পয়েন্টস এখন ব্যবহার করা যাচ্ছে না, কারণ সার্ভারের উত্তর পাওয়া যায়নি। আবার চেষ্টা করুন, অথবা অন্য পেমেন্ট মেথড নির্বাচন করুন।',
        );
      return checked;
    },
    async question() {
      const text = (await askShopRole()) ? warning : 'আপনি কি অর্ডার টি কনফার্ম করতে চান ? ';
      return ask({title: 'অর্ডার কনফার্ম করুন ', text, yes: 'কনফার্ম করুন', no: 'বাতিল করুন'});
    },
    async send() {
      beginAttempt(wish);
      return outcomeIn(await placeByVoucher(wish));
    },
    repeats: true,
    byPage: ({way}) => way !== 'voucher',
    order: ({way}) => noteNext(wish, () => askGatewayPage(wish, way)),
    renews: ['shopOrders', 'bubbles'],
    outcomeAt: ['KivoShopMyOrders'],
    async done(_, {answer: {orderid, productimage} = {}}) {
      wish.next = ['KivoShopMyOrders'];
      // A late answer mustn't lead away whoever has gone on to something else.
      if (await endCheckout(wish.checkout)) showTaken(orderid, 'KivoShopSuccessScreen', {orderid, productimage});
      else toast.done('আপনার অর্ডার টি সফল হয়েছে', {title: 'সফল'});
    },
  });

/** A guest shows by a code that the number is theirs, and pays at a gateway. */
function orderOfGuest(wish: Wish) {
  const {formcontact} = wish.receiver;
  // An accepted order stays the same while its payment page can't be had.
  let placed: PlacedOrder | undefined;
  return transfer({
    ...order(wish, [
      {value: 'online', label: 'নগদ'},
      {value: 'bkash', label: 'অন্যান্য '},
    ]),
    checks: agreed,
    async question({way}) {
      if (placed) return true;
      await askWithCode({
        about: `shop order ${wish.purchase.pid} ${formcontact}`,
        text: `যাচাইকরণ এর জন্য আপনার এই নাম্বারে (${formcontact}) একটি ৬ ডিজিটের ওটিপি কোড পাঠানো হয়েছে। নিচের ফর্মে কোড নাম্বার টি লিখুন।`,
        label: '৬ ডিজিটের ওটিপি টি লিখুন',
        length: 6,
        // The message may be on its way though its answer isn't.
        sendCode: () => otherwise(null, sendCode(formcontact)),
        async send(otp) {
          // Until its page is paid an order is only a wish, so another one does no harm.
          placed = await placeAsGuest(wish, way, otp).catch(undone);
        },
      });
      return !!placed;
    },
    order: () =>
      noteNext(wish, async () => {
        const {uid, invoice} = placed!;
        const page = pageOf(await ShopNagadGateway(uid, invoice, Number(wish.charge), 'shoppurchase'), 'NagadGetwayShop');
        placed = undefined;
        return page;
      }),
    done: () => {},
  });
}

type Order = {placed: Wish; way: Transfer};
/** The last one that somebody was about to place. */
let latest: Order | undefined;
const textOf = ({purchase, receiver}: Wish) => JSON.stringify([purchase, receiver]);

/** Whoever has stepped back while the answer was on its way comes back to that very order: another one would be paid once more. */
export function orderOf(about: Omit<Wish, 'checkout'>): Order {
  const wish = {...about, checkout: latestCheckout()};
  if (latest && isSent(latest.way) && textOf(latest.placed) === textOf(wish)) {
    const {renew, checkout} = wish;
    Object.assign(latest.placed, {renew, checkout});
    return latest;
  }
  return (latest = {placed: wish, way: currentUser() ? orderOfMember(wish) : orderOfGuest(wish)});
}
