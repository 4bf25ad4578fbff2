/*
 * Describes one transfer out of the voucher pocket to a mobile number, as a record that `run`
 * carries out; the caller supplies only the wording.
 */
import {isMobile} from '../ui/mobileNumber';
import {toast} from '../ui/toast';
import {moveByToken} from './points';
import {transfer} from './transfer';

type Words = {title: string; number: string; amount: string; close?: string; submit?: string};

/** Voucher points for whoever has a mobile number, from a member who sells them or pays out cash. */
export const sendPoints = ({number, amount, ...words}: Words) =>
  transfer({
    ...words,
    from: 'balancePayout',
    fields: [
      {name: 'number', label: number, kind: 'phone', rule: isMobile, hint: 'Mobile number is Invalid!'},
      {name: 'amount', label: amount},
    ],
    // `run` tells only the first failure, so the order counts: with a valid number, 5 typed
    // against a balance of 3 is answered with the minimum, not with the shortage.
    checks: (typed, facts) => [
      [isMobile(typed.number), 'Mobile Number is not valid!', 'Mobile Number!'],
      [facts.amount >= 10, 'Minimum Send Amount 10 TK!', 'Amount!'],
      [facts.amount <= facts.balance, 'Insufficient Balance!', 'Amount!'],
    ],
    send: (typed, user) =>
      moveByToken('/api/fundTransfer/sendBalanceFromcashPointToUser', user, {
        earningToPayout: typed.amount,
        earningToUserMobile: typed.number,
      }),
    done: (_, {message}) => toast.done(message),
  });
