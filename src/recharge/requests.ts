import {deviceCode} from '../core/member/otp';
import {currentUser} from '../core/member/session';
import {operators, rechargeController, type OperatorCode, type RechargeSubmitRequest} from '../core/money/gateways';
import {isBalance, type Outcome} from '../core/money/points';
import type {PaymentPage} from '../core/money/transfer';
import {mainPost, Refusal, unusable, type MainApiAnswer} from '../core/servers/servers';
import {accepted} from '../core/ui/useAction';
import {settings} from '../settings';

/** In what the form of business users differs from that of customers and guests. */
// prettier-ignore
export const buyers = {
  business: {
    route: 'MobileRecharge', verified: true, consents: false, method: '', others: 'rechargeAamarpayBusiness', shut: undefined,
    submit: 'চাপ দিয়ে ধরে রাখুন', longPress: true,
  },
  customer: {
    route: 'RechargeCustomerScreen', verified: false, consents: true, method: 'nagad', others: 'rechargeAamarpayCustomer', shut: 'Error',
    submit: 'সাবমিট করুন', longPress: false,
  },
} as const;
export type Buyer = keyof typeof buyers;

/** A form that has been filled in. */
export type Order = Record<'number' | 'operator' | 'type' | 'method', string> & {amount: string | number};

export const operatorOf = ({operator}: Pick<Order, 'operator'>) => operators[operator as OperatorCode];
/** The operator's name as people read it. */
export const nameOf = ({name, offers = name}: (typeof operators)[OperatorCode]) => offers;

/** Whether the operator takes recharges now and the points cover this one. Nothing has been paid yet, so a "no" is a plain one. */
export async function checkOpen(order: Order, uid: number) {
  const operator = await rechargeController(operatorOf(order).name);
  if (operator === 'failed') throw new Refusal('Unauthorized.!', 'Error');
  if (operator?.message !== 'Found') throw new Refusal(operator?.message, 'Notice');
  if ((operator.apTitle ?? null) === null) throw new Refusal('Recharge is under maintenance for few hours.!', 'Notice');
  const covered = await isBalance(uid, order.amount, 'recharge');
  if (covered === 'failed') throw new Refusal('Unauthorized.!', 'Error');
  if (Number(covered) !== 1) throw new Refusal('অপর্যাপ্ত ব্যালেন্স!');
}

/** Recharges by points. Each operator has its own word for "done"; without any word nobody knows. */
export async function payByPoints(order: Order, uid: number): Promise<Outcome> {
  const {number, amount, operator, type} = order;
  const {recharge, done} = operatorOf(order);
  const {success = null, ridtrx, message} = (await recharge({uid, number, amount, operator, type} as RechargeSubmitRequest)) ?? {};
  if (success === null) throw unusable('No verdict');
  return success === done ? {done: true, trxId: ridtrx} : {done: false, message};
}

/** Orders a gateway's page for the recharge. */
export async function orderPage(buyer: Buyer, {number, amount, operator, type, method}: Order): Promise<PaymentPage> {
  const nagad = method === 'nagad';
  const invoice = 1 + Math.floor(Math.random() * 90_000_000);
  // Guests recharge under an id of their own.
  const userid = currentUser()?.id ?? '2';
  const body = {rechargenagad: 1, number, recharge: amount, operator, operatortype: type, invoice, userid};
  const answer = accepted(
    await mainPost<MainApiAnswer & {geturl?: string; invoice?: string | number}>(
      'otherpost',
      buyer === 'business' ? {...body, token: await deviceCode()} : body,
      {random: invoice, uid: userid, ...(nagad ? {rechargenagad: 0} : {[buyers[buyer].others]: 1})},
    ),
  );
  if (nagad && answer.geturl) return ['NagadRechargeGetway', {link: answer.geturl, invoice}];
  if (nagad || !answer.invoice) throw unusable('No payment page');
  return [
    'NagadRechargeGetway',
    {link: `${settings.web}/java/aamarpay/aamarpay_${buyer}_recharge.php?invoice=${encodeURIComponent(answer.invoice)}`},
  ];
}
