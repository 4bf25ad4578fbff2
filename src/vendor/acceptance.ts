import {parse, plain} from '../core/device/store';
import {currentUser} from '../core/member/session';
import {endOf} from '../core/money/payments';
import {openRoute} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';
import {Failure, getFrom, otherwise, queryText} from '../core/servers/servers';
import {postShop} from '../core/shop/askShop';
import {accepted} from '../core/ui/useAction';
import {settings} from '../settings';
import {renewVendor} from './change';

/** Sends what a vendor does with an order. */
export const postStep = (step: {orderID: number | string; actionType: string} & Record<string, unknown>) =>
  postShop<{invoice?: string}>('posturl', {orderAction: 1}, token => ({...step, token}))
    .then(accepted)
    .finally(renewVendor);

/** An acceptance for which the vendor pays at a gateway. */
export type Acceptance = {orderID: number | string; paytype: 'nagad' | 'bkash'; takebackamount: string};
/** What the gateway has said of the payment. */
export type Payment = Acceptance & {trxid?: string; sender?: string; payment_ref_id?: string};

const payPages = {nagad: '/shop/pages/vendorpay_nagad_api.php', bkash: '/java/aamarpay/aamarpay_vendorpay.php'};
/** Where the vendor pays: the web server's page for that gateway. */
const payPageOf = ({paytype, takebackamount}: Acceptance, invoice: string) =>
  `${settings.web}${payPages[paytype]}?${queryText({invoice, amount: takebackamount})}`;
export const isPayPage = (address: string) => Object.values(payPages).some(page => address.startsWith(`${settings.web}${page}?`));

const keyOf = (uid: number | undefined, orderID: number | string) => `vendorPayment ${uid} ${orderID}`;
const begunOf = (orderID: number | string) => `${keyOf(currentUser()?.id, orderID)} begun`;

/** The payment for a new order's acceptance that the server hasn't recorded yet: the money has gone, and mustn't go twice. */
export const unrecorded = async (orderID: number | string) => parse<Payment>(await plain.get(keyOf(currentUser()?.id, orderID)));

/** At these an order was given up before its acceptance: by the buyer, the vendor or the platform. */
const givenUp = [2, 3, 12];

/** What the phone knows of the payment for an order's acceptance. Until the server has accepted, it's the only one that does. */
export async function paymentFor(orderID: number | string, status: number) {
  if (status === 0 || givenUp.includes(status)) return {payment: await unrecorded(orderID), begun: await plain.get(begunOf(orderID))};
  await Promise.all([keyOf(currentUser()?.id, orderID), begunOf(orderID)].map(plain.remove));
  return {};
}

/** Leads to the gateway. Remembered on the phone, which may end the app while the payer reads a code in another one. */
export async function beginPayment(data: Acceptance, invoice: string) {
  const link = payPageOf(data, invoice);
  await plain.set(begunOf(data.orderID), link);
  openRoute('KivoShopVendorPayGatewayScreen', {link, paytype: data.paytype, data});
}
/** Whether nobody knows how the payment has ended that was begun on this page. */
export const isOpen = (begun: string | null | undefined) => !!begun && endOf(begun) !== 'not paid';

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/** Nagad tells the payer's number elsewhere. It may come late, or never: after some seconds it's done without. */
const payerOf = (reference: string) =>
  new Promise<string | undefined>(resolve => {
    const timer = setTimeout(resolve, 5000);
    // It comes from an address, already fit for another one.
    const asked = getFrom<{clientMobileNo?: string}>(`${settings.nagadVerification}/api/dfs/verify/payment/${reference}`);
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
