/*
 * Builds the form that asks the server to pay out a crowd fund. The chosen `p_type` steers the
 * rest: it decides which fields apply and how the request leaves. 'cp' is sent at once, while the
 * other ways pass through `sendWithCode`, which has a code sent, collects it and sends the same
 * details with it. The amount is limited by what the caller says the fund holds.
 */
import {Text, View} from 'react-native';
import {askWithCode} from '../core/member/askWithCode';
import {readAmount} from '../core/money/amounts';
import {MarkChoice} from '../core/money/MarkChoice';
import {amountField} from '../core/money/MoneyForm';
import type {Outcome} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {openRoute} from '../core/routes/openRoute';
import {Refusal} from '../core/servers/servers';
import type {OwnField} from '../core/ui/Form';
import {isMobile, plainNumber} from '../core/ui/mobileNumber';
import {toast} from '../core/ui/toast';
import {space, type} from '../core/ui/tokens';
import {undone} from '../core/ui/useAction';
import {request} from './requests';

/** How a fund is paid out, as the server calls it. */
const ways = [
  {value: 'bp', mark: 'bank', caption: 'Bank Payment', of: 'Bank'},
  {value: 'bkp', mark: 'bkash', caption: 'Bkash Payment', of: 'Bkash'},
  {value: 'np', mark: 'nagad', caption: 'Nagad Payment', of: 'Nagad'},
  {value: 'cp', mark: 'others', caption: 'Cash Payment', of: 'Office Cash'},
] as const;
type Way = (typeof ways)[number]['value'];

/**
 * Spread into a field, this ties it to the chosen way: `by('bp')` gives a `when` that is true
 * while `p_type` is 'bp' and false once it is 'np'.
 */
const by = (...chosen: Way[]) => ({when: ({p_type}: {p_type: Way}) => chosen.includes(p_type)});

/**
 * `value` is taken out under the name `way` and the other field props go on to `MarkChoice`. The
 * `!` after `find` relies on the value being one of `ways`, which the form's starting value 'bp'
 * is.
 */
const WayField = ({value: way, ...field}: OwnField<Way>) => (
  <View style={{gap: space.m}}>
    <MarkChoice options={ways} value={way} {...field} />
    <View>
      <Text style={type.title}>Regular Crowd Withdraw From {ways.find(({value}) => value === way)!.of} </Text>
      {way === 'cp' ? null : <Text style={type.quiet}>Processing Time: 15 to 30 business days</Text>}
      <Text style={type.quiet}>Frequency: Withdraw Any Time</Text>
    </View>
  </View>
);

/**
 * Both wallet fields are spread from this and so share the name `rec_number`. They can do so
 * because their conditions, 'bkp' and 'np', are never true together.
 */
const wallet = {
  name: 'rec_number',
  kind: 'phone',
  required: 'Reicever Number  is required*',
  // What goes to a number that nobody has is gone.
  rule: isMobile,
  hint: 'Invalid mobile number *',
} as const;

/** Has a code sent, and sends the request together with it. */
async function sendWithCode(body: {uid: number; p_type: Way} & Record<string, string | number>): Promise<Outcome | undefined> {
  const {uid, p_type} = body;
  // Kept outside the callbacks, so that the outcome of the last send can be returned after the
  // dialog has ended, without sending the request again.
  let answer: Promise<Outcome> | undefined;
  const ending = await askWithCode({
    about: `crowd withdrawal ${uid} ${p_type}`,
    text: 'Insert Otp',
    label: 'Insert Otp Here ...',
    yes: 'Submit',
    async sendCode() {
      // The first request carries just the way and the member, with `request_type` 'otp'; the
      // details of the payout follow with the code. A failed call is turned into an outcome by
      // `undone`, so it ends in the same refusal as a plain "no".
      const {done, message} = await request('cf_withdraw_request', {p_type, uid}, {request_type: 'otp'}).catch(undone);
      if (!done) throw new Refusal(message);
    },
    async send(otp) {
      // The promise itself is kept, not its result. The `catch` below works on a branch of it, so
      // a lost answer ends this step quietly, yet `answer` still rejects for whoever awaits it
      // later.
      answer = request('cf_withdraw_request', {...body, otp: plainNumber(otp)}, {request_type: 'send_data'});
      // Without an answer another code won't help: the form tells where to look.
      const outcome = await answer.catch(() => null);
      // Compared with false on purpose: a lost answer is null here, `outcome?.done` is then
      // undefined, and nothing is thrown.
      if (outcome?.done === false) throw new Refusal(outcome.message);
    },
  });
  // After a refused code `answer` is already set, so the ending has to be asked: someone who gives
  // up then gets undefined and not the old refusal.
  return ending === 'done' ? answer : undefined;
}

/** Pays out a matured fund, or a part of it. */
export const withdrawal = ({id, amount: held}: {id: number; amount: number | string}) => {
  // Whole units count: a held amount of '1500.75' gives 1500. Text that is no number gives NaN,
  // and since every comparison with NaN is false, no amount passes the rule below.
  const most = Math.trunc(Number(held));
  return transfer({
    title: 'REGULAR CROWD WITHDRAW  ',
    // Its renewal has the same: what is being renewed can't be paid out.
    id: `crowd fund ${id}`,
    movesNothing: true,
    renews: ['crowd'],
    fields: [
      {
        name: 'p_type',
        label: 'Regular Crowd Withdraw From ',
        kind: 'own',
        value: 'bp',
        draw: (field: OwnField<Way>) => <WayField {...field} />,
      },
      {
        name: 'w_type',
        label: 'Select Withdraw Type',
        kind: 'choice',
        options: [
          {value: 'Partial', label: 'Partial Withdraw'},
          {value: 'full', label: 'Full Withdraw'},
        ],
        required: 'Select Withdraw Type*',
      },
      {name: 'bank_name', label: 'Bank Name', required: 'Bank Name is required*', ...by('bp')},
      {name: 'branch_name', label: 'Brance Name', required: 'Branch Name is required*', ...by('bp')},
      {name: 'account_name', label: 'Account Name', required: 'Account Name is required*', ...by('bp')},
      {name: 'account_number', label: 'Account Number', kind: 'digits', required: 'Accout Number  is required*', ...by('bp')},
      {...wallet, label: 'Reicever Bkash Number', ...by('bkp')},
      {...wallet, label: 'Reicever Nagad Number', ...by('np')},
      {name: 'ref', label: 'Reference', required: 'Reference  is required*', ...by('cp')},
      {
        name: 'amount',
        label: 'Withdraw Amount',
        required: 'Withdraw Amount  is required*',
        // An unreadable amount counts as Infinity and so fails against a finite limit. With `most`
        // at 1500, an amount read as 1500 passes and 1501 doesn't.
        rule: (text: string) => (readAmount(text) ?? Infinity) <= most,
        // The rule fails for two reasons, so the text is read again to tell them apart: null means
        // it is no amount, anything else that it is too much.
        hint: (text: string) => (readAmount(text) === null ? amountField.hint : 'Insufficient Balance*'),
      },
    ],
    close: null,
    submit: 'SEND REQUEST',
    checks: () => [],
    async send({p_type, w_type, amount, ref, rec_number, ...bank}, {id: uid}) {
      // Cash takes no code, and its body leaves out the bank fields and `rec_number`.
      if (p_type === 'cp')
        return request('cf_withdraw_request', {uid, req_id: id, w_type, p_type, ref, amount}, {request_type: 'send_data'});
      // `bank` holds whatever else the form gives, so the four names are picked one by one and no
      // further field slips into the body.
      const {bank_name, branch_name, account_number, account_name} = bank;
      return sendWithCode({bank_name, branch_name, account_number, account_name, uid, req_id: id, w_type, p_type, amount, rec_number, ref});
    },
    outcomeAt: () => openRoute('RegulerFundWithdrawHistory'),
    done: () => toast.done('আপনার উইড্র রিকোয়েস্ট সফল হয়েছে', {title: 'অভিনন্দন!'}),
    next: () => openRoute('RegulerFundWithdraw'),
  });
};
