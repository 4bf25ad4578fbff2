/*
 * Describes two gateways as plain data of one shape and asks the server which amounts are sold.
 * The `list` of a Way is what askAmounts sends as the type, and its `ask` is the request function
 * to call. A purchase type code picks both the wording and the pocket, and every code but VOUCHER
 * counts as recharge points.
 */
import {getWayRequest, setNagadGetway, type PurchaseTypeCode} from '../core/money/gateways';
import type {Pocket} from '../core/money/points';
import type {PolicyType} from '../core/money/RefundConsent';
import {main, succeeded, unusable, type MainApiAnswer} from '../core/servers/servers';

export const VOUCHER = 1;
/** What is bought. */
export const goods = (type: PurchaseTypeCode) => (Number(type) === VOUCHER ? 'ভাউচার' : 'রিচার্জ পয়েন্টস');

/**
 * Number makes the text '1' count like the number 1. Every other code falls to preRegBalance, the
 * same split that `goods` makes.
 */
export const pocketFor = (type: PurchaseTypeCode): Pocket => (Number(type) === VOUCHER ? 'balancePayout' : 'preRegBalance');

/** A gateway that takes fixed amounts. */
export type Way = {
  title: (goods: string) => string;
  /** The cards' title for voucher points. */
  card: string;
  corner: string;
  list: 'uddokta' | 'nagad';
  /** What is offered though the server doesn't tell the amounts. */
  usual?: number[];
  charge: string;
  policy: PolicyType;
  submit: string;
  nothing: string;
  ask: typeof getWayRequest;
  /** It misses some payments, which can be reported. */
  misses?: boolean;
};

export const uddokta: Way = {
  title: () => 'ভাউচার রিকুয়েস্ট',
  card: 'ভাউচার রিকুয়েস্ট',
  corner: 'Regular',
  list: 'uddokta',
  usual: [100],
  charge: 'Trx Charge',
  policy: 'uddakta_voucher',
  submit: 'Pay Now',
  nothing: 'অপর্যাপ্ত ব্যালেন্স👎',
  ask: getWayRequest,
  misses: true,
};
export const nagad: Way = {
  title: what => `নগদ ${what} রিকুয়েস্ট`,
  card: 'নগদ ভাউচার',
  corner: 'রেগুলার',
  list: 'nagad',
  charge: 'Nagad Trx Charge',
  policy: 'nagad_voucher',
  submit: 'PAY WITH GATEWAY',
  nothing: 'অপর্যাপ্ত ব্যালেন্স।👎',
  ask: setNagadGetway,
};

export async function askAmounts(list: Way['list']) {
  const answer = await main<MainApiAnswer & {amounts?: number[] | null}>('other/getVoucherAmount', {type: list});
  // A missing `amounts` field counts as a failed answer, while null is a valid one that becomes an
  // empty list.
  if (!succeeded(answer) || answer.amounts === undefined) throw unusable('No amounts');
  return answer.amounts ?? [];
}
