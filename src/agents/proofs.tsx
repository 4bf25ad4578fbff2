/*
 * Makes the forms by which somebody shows that a request is paid: for a deposit, for a transfer to
 * a mobile wallet, and for an agent's bank payment. The first two send the photo and the typed
 * fields together; the agent's form uploads the photo first and then posts a record that names it.
 * All three send through orArrived, which asks the server whether the proof is there before a
 * failure is reported. What is asked differs: the request's status for the first two, the served
 * list for the agent's.
 */
import {photoForm, photoName, type Photo} from '../core/device/photos';
import {deviceCode} from '../core/member/otp';
import {readAmount, showAmount} from '../core/money/amounts';
import {outcomeIn, type Outcome} from '../core/money/points';
import {sendSlip} from '../core/money/slips';
import {transfer} from '../core/money/transfer';
import type {Row} from '../core/servers/lists';
import {mainPost, otherwise, withToken} from '../core/servers/servers';
import {DetailRows} from '../core/ui/DetailRows';
import {toast} from '../core/ui/toast';
import {accepted} from '../core/ui/useAction';
import type {DeskList} from './desks';
import {standsIn, type Now, type Offer} from './offers';
import type {AgentDeskKind} from './payers';

/** What all forms share by which somebody shows that they have paid a request. What is entered proves that one alone. */
const proofOf = (id: string) =>
  ({id, movesNothing: true, renews: ['desk'], close: 'CLOSE', done: () => toast.done('Purchase Request Successfull.')}) as const;
/** Desks whose photos have one label count their requests apart, so `desk` tells them apart. */
const photoFor = ({id}: Row, label: string, desk = '') => ({name: 'photo', label, kind: 'photo', of: ` ${desk} ${id}`}) as const;
/**
 * An absent column becomes an empty field rather than the text 'null' or 'undefined'.
 */
const textOf = (value: unknown) => String(value ?? '');

/** Where the money is to go. */
const toAccount = (amount: number | string, bank: string, holder: string, number: string, branch: string) => ({
  title: 'নিম্নোক্ত একাউন্টে টাকা পাঠান',
  // The amount and the account's number are large, since these are what the payer has to copy
  // exactly.
  intro: () => (
    <DetailRows
      rows={[
        ['Amount', showAmount(amount), {large: true}],
        ['Bank Name', bank],
        ['Acc Name', holder],
        ['Acc no', number, {large: true}],
        ['Branch Name', branch],
      ]}
    />
  ),
});

/** A proof may have arrived although its answer hasn't: now, or at an earlier try. Then the server refuses another one. */
async function orArrived(sending: Promise<Outcome>, arrived: () => Promise<boolean>): Promise<Outcome> {
  // A rejection is turned into false here only for the decision. The promise itself is kept, so
  // its own error can still reach the caller.
  const done = await sending.then(
    outcome => outcome.done,
    () => false,
  );
  // After a success `arrived` isn't asked at all. If the proof isn't there, `sending` is returned
  // as it was, with its refusal or error. If it is, the result is a bare success without a
  // message: a payment that was stored but whose answer got lost ends as {done: true}.
  return done || !(await arrived()) ? sending : {done: true};
}

/** Sends the photo with what it proves. */
const sendProof = ({id}: Row, now: Now, photo: Photo, fields: Record<string, string>) =>
  // The request tells whether it has arrived; its owner may even have looked at it.
  orArrived(sendSlip(photo, 'bKashNagad', {id: String(id), ...fields, payslip: photo.name}), () =>
    otherwise(
      false,
      now().then(request => Number(request?.status) > 1),
    ),
  );

export const proveDeposit: Offer = {
  caption: 'ডিপোজিট করুন',
  // `now` fetches the request's present state. A status above 1 means that the proof has arrived;
  // when no request comes back, Number(undefined) is NaN, and the comparison is false.
  form: (request, now) =>
    transfer({
      ...proofOf(`deposit ${request.id}`),
      ...toAccount(request.amount, request.uBankName, request.uAccountName, request.uAccountNumber, request.uBranchName),
      fields: [
        {name: 'branchName', label: 'Your Branch Name*', value: textOf(request.aBranchName)},
        {name: 'accountName', label: 'Your Bank Account Name*', value: textOf(request.aAccountName)},
        {name: 'accountNumber', label: 'Your Bank Account Number*', kind: 'digits', value: textOf(request.aAccountNumber)},
        {name: 'paidAmount', label: 'Paid Amount*', kind: 'amount', value: textOf(request.paidAmount)},
        photoFor(request, 'Attach Deposit slip'),
      ],
      // The amount's field is called paidAmount here, so its text is read in the rule itself;
      // readAmount gives null for what it can't read.
      checks: ({branchName, accountName, accountNumber, paidAmount, photo}) => [
        [branchName.length >= 3, 'Not Valid!. Your Branch Name is not valid!👎'],
        [accountName.length >= 3, 'Not Valid!. Your Account Name is not valid!👎'],
        [accountNumber.length >= 6, 'Not Valid!. Your Account Number is not valid!👎'],
        [readAmount(paidAmount) !== null, 'Not Valid!. Your Paid Amount is Not Valid!👎'],
        [photo !== null, 'Not Valid!. Your Bank Receipt is Empty!👎'],
      ],
      submit: 'SEND REQUEST',
      // The photo can't be null by now, as the checks have refused that. The typed fields go out
      // under their own names, joined by the bank's name from the request, which the form shows
      // but doesn't ask for.
      send: ({photo, ...typed}) => sendProof(request, now, photo!, {...typed, bankName: textOf(request.uBankName)}),
    }),
};

/**
 * For money sent to a mobile number. The fields start with what the request already holds, so a
 * sender with nothing to correct only adds the screenshot.
 */
export const proveTransfer: Offer = {
  caption: 'SUCCESS',
  form: (request, now) =>
    transfer({
      ...proofOf(`transfer ${request.id}`),
      title: 'বিকাশ/নগদ নাম্বারে সেন্ড মানি করুন',
      intro: () => (
        <DetailRows
          rows={[
            ['Send Money', request.operator],
            ['Number', request.number, {large: true}],
            ['Amount', showAmount(request.amount), {large: true}],
          ]}
        />
      ),
      fields: [
        {name: 'senderNumber', label: 'Sender Number*', kind: 'phone', value: textOf(request.senderNumber)},
        {name: 'amount', label: 'Amount*', value: textOf(request.amount)},
        photoFor(request, 'Attach Screenshot'),
      ],
      // The amount compared is the number handed in as the second argument, not the typed text, so
      // the rule has only to rule out zero and less.
      checks: ({senderNumber, photo}, {amount}) => [
        [senderNumber.length >= 10, 'Not Valid!. Your Mobile Number is not valid!👎'],
        [amount > 0, 'Not Valid!. Your Paid Amount is Not Valid!👎'],
        [photo !== null, 'Not Valid!. Your Money Receipt screenshot is Empty!👎', 'Money Receipt Faild!'],
      ],
      submit: 'SUBMIT',
      // The sender's number goes out as mobileNumber, and the amount as it was typed.
      send: ({photo, senderNumber, amount}) =>
        sendProof(request, now, photo!, {mobileNumber: senderNumber, amount, moduleType: 'bKashNagadUser'}),
    }),
};

/** An agent shows that a member's withdrawal is paid. The photo goes first; the record that follows names it. */
export const provePayment = ({family, upload, pay}: AgentDeskKind, served: DeskList): Offer => ({
  caption: 'SUCCESS',
  // Takes no `now`, unlike the other two forms: whether the payment has arrived is read from the
  // served list.
  form: request =>
    transfer({
      ...proofOf(`${family} ${request.id}`),
      ...toAccount(request.rec_amount, request.bank_name, request.account_name, request.account_number, request.branch_name),
      fields: [
        {name: 'bank', label: 'Sender Bank Name*'},
        {name: 'amount', label: 'Amount*'},
        photoFor(request, 'Attach Payment Screenshot', family),
      ],
      // The member's bank is shown above the fields; the name asked for here is that of the bank
      // the agent paid from.
      checks: ({bank, photo}, {amount}) => [
        [bank !== '', 'Not Valid!. Enter Your Bank Name!👎'],
        [amount > 0, 'Not Valid!. Your Paid Amount is Not Valid!👎'],
        [photo !== null, 'Not Valid!. Your Money Receipt screenshot is Empty!👎', 'Money Receipt Faild!'],
      ],
      submit: 'SUBMIT',
      // Runs before `send`, and the photo it returns is the one `send` gets. Each try therefore
      // has a new name, and the record names the file of its own try.
      async prepare({photo}, {id}) {
        // Another try sends it anew, and the server may have kept the first one.
        const receipt = {...photo!, name: photoName()};
        const form = await photoForm({image: receipt});
        // A failure here ends the try before any record is posted, so no payment is recorded whose
        // receipt didn't arrive.
        accepted(await withToken(token => mainPost(`${family}post?${upload}=1`, form, {uid: id, token})));
        return {photo: receipt};
      },
      async send({bank, amount, photo}, {id}) {
        // The whole row goes back with the agent's entries added last, so these win over columns
        // of the same name. For a request of 970 the record holds rec_amount 970 from the row and
        // sender_amount '970' as typed.
        const record = {...request, sender_bank_name: bank, sender_amount: amount, image: photo!.name};
        // Not awaited, so that orArrived can see a failure of the post and look for the request
        // before giving up.
        const answer = mainPost(`${family}post?${pay}=1`, record, {uid: id, token: await deviceCode()});
        return orArrived(answer.then(outcomeIn), () => standsIn(served, request, id));
      },
      // Replaces the shared `done` from proofOf, because it stands later in the object. The
      // message is absent when orArrived settled the matter; the title is shown all the same.
      done: (_, {message}) => toast.done(message, {title: 'Successfull'}),
    }),
});
