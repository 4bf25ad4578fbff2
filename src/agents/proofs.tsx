import {ScrollView, StyleSheet} from 'react-native';
import type {Photo} from '../core/device/photos';
import {readAmount, showAmount} from '../core/money/amounts';
import {sendSlip} from '../core/money/slips';
import type {Row} from '../core/servers/lists';
import {Refusal} from '../core/servers/servers';
import {Buttons} from '../core/ui/Button';
import {DetailRows, type Detail} from '../core/ui/DetailRows';
import {Form, useForm, type Checks, type FormField} from '../core/ui/Form';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {toast} from '../core/ui/toast';
import {colors, space} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import type {Offer} from './offers';

type Values = Record<string, string> & {photo: any};

/** By what somebody shows that they have paid a request. */
type Proof = {
  caption: string;
  title: string;
  /** To whom the money goes. */
  rows: (request: Row) => readonly Detail[];
  /** Those that the request holds already begin with its values. */
  fields: readonly FormField<Values>[];
  checks: (values: Values) => Checks;
  submit: string;
  /** What goes out beside the photo. */
  sends: (values: Values, request: Row) => Record<string, string>;
};

const photoOf = ({photo}: Values) => photo as Photo;

/** Opens the form with nothing but the request's own values: a photo proves the request for which it was taken. */
const prove = (proof: Proof): Offer => ({
  caption: proof.caption,
  async run(request, now) {
    const sent = await present<boolean>(close => <ProofForm proof={proof} request={request} now={now} close={close} />);
    if (sent) toast.done('Purchase Request Successfull.');
    return {gone: false};
  },
});

function ProofForm({proof, request, now, close}: {proof: Proof; request: Row; now: () => Promise<Row | undefined>; close: (sent: boolean) => void}) {
  const {values, set} = useForm<Values>(Object.fromEntries(proof.fields.map(({name, kind}) => [name, kind === 'photo' ? null : String(request[name] ?? '')])) as Values);
  const [send, busy] = useAction(async () => {
    const failed = proof.checks(values).find(([passes]) => !passes);
    if (failed) return toast.warn(failed[1], {title: failed[2], hideAfter: 4000});
    const fields = {id: String(request.id), ...proof.sends(values, request), payslip: photoOf(values).name};
    const outcome = await sendSlip(photoOf(values), 'bKashNagad', fields).catch(async problem => {
      // It may have arrived although the answer hasn't. The request tells; its owner may even have looked at it.
      if (Number((await now())?.status) > 1) return {done: true} as const;
      throw problem;
    });
    if (!outcome.done) throw new Refusal(outcome.message);
    close(true);
  });
  return (
    <Sheet open stays={busy} title={proof.title} onClose={() => close(false)}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <DetailRows rows={proof.rows(request)} />
        <Form fields={proof.fields.map(field => ({...field, disabled: busy, of: ` ${request.id}`}))} values={values} set={set} />
      </ScrollView>
      <Buttons row={[{caption: 'CLOSE', color: colors.quiet, disabled: busy, onPress: () => close(false)}, {caption: proof.submit, busy, onPress: send}]} />
    </Sheet>
  );
}

export const proveDeposit = prove({
  caption: 'ডিপোজিট করুন',
  title: 'নিম্নোক্ত একাউন্টে টাকা পাঠান',
  rows: ({amount, uBankName, uAccountName, uAccountNumber, uBranchName}) => [
    ['Amount', showAmount(amount), {large: true}], ['Bank Name', uBankName], ['Acc Name', uAccountName], ['Acc no', uAccountNumber, {large: true}], ['Branch Name', uBranchName],
  ],
  fields: [
    {name: 'aBranchName', label: 'Your Branch Name*'},
    {name: 'aAccountName', label: 'Your Bank Account Name*'},
    {name: 'aAccountNumber', label: 'Your Bank Account Number*', kind: 'digits'},
    {name: 'paidAmount', label: 'Paid Amount*', kind: 'amount'},
    {name: 'photo', label: 'Attach Deposit slip', kind: 'photo'},
  ],
  checks: ({aBranchName, aAccountName, aAccountNumber, paidAmount, photo}) => [
    [aBranchName.length >= 3, 'Not Valid!. Your Branch Name is not valid!👎'],
    [aAccountName.length >= 3, 'Not Valid!. Your Account Name is not valid!👎'],
    [aAccountNumber.length >= 6, 'Not Valid!. Your Account Number is not valid!👎'],
    [readAmount(paidAmount) !== null, 'Not Valid!. Your Paid Amount is Not Valid!👎'],
    [photo !== null, 'Not Valid!. Your Bank Receipt is Empty!👎'],
  ],
  submit: 'SEND REQUEST',
  sends: ({aBranchName, aAccountName, aAccountNumber, paidAmount}, {uBankName}) => ({
    branchName: aBranchName, accountName: aAccountName, accountNumber: aAccountNumber, paidAmount, bankName: uBankName,
  }),
});

export const proveTransfer = prove({
  caption: 'SUCCESS',
  title: 'বিকাশ/নগদ নাম্বারে সেন্ড মানি করুন',
  rows: ({number, amount, operator}) => [['Send Money', operator], ['Number', number, {large: true}], ['Amount', showAmount(amount), {large: true}]],
  fields: [
    {name: 'senderNumber', label: 'Sender Number*', kind: 'phone'},
    {name: 'amount', label: 'Amount*', kind: 'amount'},
    {name: 'photo', label: 'Attach Screenshot', kind: 'photo'},
  ],
  checks: ({senderNumber, amount, photo}) => [
    [senderNumber.length >= 10, 'Not Valid!. Your Mobile Number is not valid!👎'],
    [readAmount(amount) !== null, 'Not Valid!. Your Paid Amount is Not Valid!👎'],
    [photo !== null, 'Not Valid!. Your Money Receipt screenshot is Empty!👎', 'Money Receipt Faild!'],
  ],
  submit: 'SUBMIT',
  sends: ({senderNumber, amount}) => ({mobileNumber: senderNumber, amount, moduleType: 'bKashNagadUser'}),
});

const styles = StyleSheet.create({content: {gap: space.m}});
