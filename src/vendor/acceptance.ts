import {parse, plain} from '../core/device/store';
import {deviceCode} from '../core/member/otp';
import {currentUser} from '../core/member/session';
import {queryClient} from '../core/servers/queries';
import {Failure, getFrom, otherwise, queryText} from '../core/servers/servers';
import {postShop} from '../core/shop/askShop';
import {accepted} from '../core/ui/useAction';
import {settings} from '../settings';
import {renewVendor} from './change';

/** Sends what a vendor does with an order. */
export async function postStep(step: {orderID: number | string; actionType: string} & Record<string, unknown>) {
  const tokenid = await deviceCode();
  return postShop<{invoice?: string}>('posturl', {orderAction: 1}, token => ({...step, token, tokenid})).then(accepted).finally(renewVendor);
}

/** An acceptance for which the vendor pays at a gateway. */
export type Acceptance = {orderID: number | string; paytype: 'nagad' | 'bkash'; takebackamount: string};
/** What the gateway has said of the payment. */
export type Payment = Acceptance & {trxid?: string; sender?: string; payment_ref_id?: string};

const payPages = {nagad: '/shop/pages/vendorpay_nagad_api.php', bkash: '/java/aamarpay/aamarpay_vendorpay.php'};
/** Where the vendor pays: the web server's page for that gateway. */
export const payPageOf = ({paytype, takebackamount}: Acceptance, invoice: string) =>
  `${settings.web}${payPages[paytype]}?${queryText({invoice, amount: takebackamount})}`;
export const isPayPage = (address: string) => Object.values(payPages).some(page => address.startsWith(`${settings.web}${page}?`));

const keyOf = (uid: number | undefined, orderID: number | string) => `vendorPayment ${uid} ${orderID}`;
const readPayment = async (key: string) => parse<Payment>(await plain.get(key));

/** The payment for a new order's acceptance that the server hasn't recorded yet: the money has gone, and mustn't go twice. */
export async function unrecorded(orderID: number | string, isNew: boolean) {
  const key = keyOf(currentUser()?.id, orderID);
  if (!isNew) await plain.remove(key);
  return isNew ? readPayment(key) : null;
}

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/** Nagad tells the payer's number elsewhere. It may come late, or never: after some seconds it's done without. */
const payerOf = (reference: string) =>
  new Promise<string | undefined>(resolve => {
    const timer = setTimeout(resolve, 5000);
    const asked = getFrom<{clientMobileNo?: string}>(`${settings.nagadVerification}/api/dfs/verify/payment/${encodeURIComponent(reference)}`);
    void otherwise(null, asked).then(answer => {
      clearTimeout(timer);
      resolve(answer?.clientMobileNo);
    });
  });

const underWay = new Map<string, ReturnType<typeof postStep>>();

/**
 * Has the server record a paid acceptance, `after` some time in which the gateway tells it of the payment. That goes on
 * when the person leaves; whoever asks meanwhile gets the same answer.
 */
export function record(payment: Payment, after = 0) {
  const uid = currentUser()?.id;
  const key = keyOf(uid, payment.orderID);
  const send = async () => {
    await plain.set(key, JSON.stringify(payment));
    // The order below mustn't ask for it again.
    renewVendor();
    const {payment_ref_id: reference, sender, ...rest} = payment;
    const [payer] = await Promise.all([reference ? payerOf(reference) : undefined, pause(after)]);
    if (currentUser()?.id !== uid) throw new Failure('no answer', 'Signed out');
    const answer = await postStep({...rest, sender: payer ?? sender, actionType: 'accept_vendor', takebacktype: true});
    await plain.remove(key);
    void queryClient.invalidateQueries({queryKey: ['bubbles']});
    return answer;
  };
  const answer = underWay.get(key) ?? send().finally(() => underWay.delete(key));
  underWay.set(key, answer);
  return answer;
}
