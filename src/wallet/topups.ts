/*
 * Describes the forms by which a member asks for points against a payment made elsewhere. None of
 * them names a balance to spend, so the checks look only at what was typed. The bKash and office
 * forms post the amount with the payment's ID for later processing, while the Nagad form sends
 * nothing.
 */
import {moveByToken, openPocket} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {isMobile} from '../core/ui/mobileNumber';
import {toast} from '../core/ui/toast';
import {settings} from '../settings';

/** Points for money that was paid outside the app. */

const amount = {name: 'amount', label: 'Amount*'} as const;
/**
 * Spread first in each form, so that a form can replace a part of it, as `fromNagad` does with
 * `submit`.
 */
const common = {
  close: 'CLOSE',
  submit: 'SEND REQUEST',
  refusal: (message: string) => `Wrong, ${message}👎`,
  done: () => toast.done('Successfully send.. Processing Time taken 3 to 5 business days 😉'),
  next: () => openPocket('balance'),
} as const;

/**
 * The notes are put together once, when the module is loaded, while the checks read the setting
 * each time they run.
 */
export const fromBkash = transfer({
  ...common,
  title: 'bKash Payment',
  fields: [{name: 'number', label: 'Your bKash Number*', kind: 'phone'}, amount, {name: 'trnxId', label: 'Transection ID*'}],
  notes: settings.bkashAgent ? ['Cash Out to Our bKash Agent Number', settings.bkashAgent, '* bKash Charge Applicable'] : [],
  // `amount` is the number from the facts here and hides the field of that name above; in `send`
  // it is the typed value. An ID of three characters is just long enough.
  checks: ({number, trnxId}, {amount}) => [
    // Without the agent's number there's nowhere to pay to.
    [settings.bkashAgent !== '', 'Upcoming...'],
    [isMobile(number), 'Wrong Input, Not Valid!. Your bKash number is not valid!👎'],
    [amount > 0, 'Wrong Input, Amount is not Valid!.👎'],
    [trnxId.length >= 3, 'Wrong Input, Not Valid!. Your TransectionId not valid!👎'],
  ],
  question: {title: 'bKash TopUp 👆', text: 'Are you sure want to TopUp money for this bKash number? 👉'},
  send: ({amount, number, trnxId}, user) => moveByToken('/api/topup/bKashtopup', user, {bKashamount: amount, trnxId, bKashNumber: number}),
});

export const fromNagad = transfer({
  ...common,
  title: 'Nagad Payment Getway',
  fields: [amount],
  submit: 'Pay With Nagad',
  // The second pair fails whatever the amount is, so these checks never pass as a whole.
  checks: (_, {amount}) => [
    [amount > 0, 'Amount is not an empty!.👎'],
    // Announced, but not open yet.
    [false, 'Upcoming...'],
  ],
  // Reports that nothing was done, without asking a server.
  send: async () => ({done: false}),
});

export const fromOffice = transfer({
  ...common,
  title: 'Office Cash Payment',
  fields: [{name: 'accountNumber', label: 'Your Account Number*', kind: 'digits'}, amount, {name: 'trnxId', label: 'Reference ID*'}],
  checks: ({accountNumber, trnxId}, {amount}) => [
    [accountNumber.length >= 2, 'Wrong Input, Not Valid!. Your account number is not valid!👎'],
    [amount > 0, 'Wrong Input, Amount is not Valid!.👎'],
    [trnxId.length >= 3, 'Wrong Input, Not Valid!. Your Reference Id not valid!👎'],
  ],
  question: {title: 'Office Cash Payment 👆', text: 'Are you sure want to cash payment for this account number? 👉'},
  // The path has its own name for the amount, officeAmount, where the bKash one expects
  // bKashamount; `trnxId` is common to both.
  send: ({amount, accountNumber, trnxId}, user) =>
    moveByToken('/api/topup/officetopup', user, {officeAmount: amount, trnxId, accountNumber}),
});
