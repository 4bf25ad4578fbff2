/*
 * Builds the body that both ways of paying for a pack send, so that they can't drift apart. The
 * price depends on the user, the rest on the pack and the form.
 */
import {isCustomer, type UserRecord} from '../core/member/session';
import type {Row} from '../core/servers/lists';

/** Customers pay a tenth of the cashback less, and get none. */
const priceFor = ({amount, cashBack = 0}: Row, user: UserRecord) =>
  isCustomer(user) ? {customeramount: Math.round(amount * 100 - cashBack * 10) / 100, isCustomer: 1} : {isCustomer: 0};

type Typed = Record<'number' | 'operator' | 'type' | 'userLocation' | 'paymentmethod', string>;

/** What the servers get of an order. */
export const bodyOf = (pack: Row, user: UserRecord, {number, operator, type, userLocation, paymentmethod}: Typed) => {
  // For 49 with a cashback of 2, a customer gets (4900 - 20) / 100 = 48.8. Others have no
  // customeramount.
  const price = priceFor(pack, user);
  return {
    uid: user.id,
    vid: pack.uid,
    number,
    amount: pack.amount,
    customeramount: price.customeramount,
    cashBack: pack.cashBack,
    operator,
    type,
    location: pack.location,
    details: pack.details,
    pack: pack.pack,
    userLocation,
    code: pack.code,
    paymentmethod,
    isCustomer: price.isCustomer,
  };
};
export type OrderBody = ReturnType<typeof bodyOf>;
