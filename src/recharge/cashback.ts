import {isAssociate, type UserRecord} from '../core/member/session';
import {operators, type OperatorCode} from '../core/money/gateways';
import type {RechargeOnOffAnswer} from '../core/money/rechargeSwitch';

/** Taka without the dust that fractions leave. */
const exact = (taka: number) => Number(taka.toPrecision(12));

/** What a recharge will bring back; nothing where the server told no rates. */
export function cashbackOf(
  amount: number,
  operator: OperatorCode,
  user: Pick<UserRecord, 'status' | 'tRent'>,
  answer: RechargeOnOffAnswer,
) {
  // Whoever recharges by recharge points has had it already.
  if (Number(user.tRent ?? NaN) !== 0) return 0;
  const role = isAssociate(user) ? 'business' : 'customer';
  const rate = answer.rechargecomm?.[0]?.[`${operators[operator].cashback}_${role}`];
  const share = answer[`rechargefirstlevelcomm${role}`]?.[0]?.comm;
  const cashback = exact((((amount * Number(rate ?? NaN)) / 100) * Number(share ?? NaN)) / 100);
  return Number.isNaN(cashback) ? undefined : cashback;
}

/** The flat 1.25 % that the summary of a recharge names. */
export const flatCashback = (amount: number | string) => exact((Number(amount) * 1.25) / 100);
