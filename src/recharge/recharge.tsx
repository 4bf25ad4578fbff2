/*
 * Builds the mobile recharge form for business users and for customers or guests, and carries a
 * filled form through to payment. The form is a description handed to `transfer`, whose callbacks
 * receive the typed values. The method splits the path: 'voucher' is paid by points, with
 * `checkOpen` in `prepare` and the operator's own request in `send`, while other methods get a
 * page from `orderPage`. `tellDone` then shows the receipt and may lead through `keepNumber` and
 * `fillForm` to a form with the number filled in. The session is read again in `orderPage` and
 * `done`, apart from the `user` given at the start.
 */
import {deviceCode} from '../core/member/otp';
import {pickNumber} from '../core/member/pickNumber';
import {profileGate} from '../core/member/profileGate';
import {currentUser, CUSTOMER, type UserRecord} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {operators, rechargeController, type OperatorCode, type RechargeSubmitRequest} from '../core/money/gateways';
import {getDailyTrxStatus} from '../core/money/limits';
import {isBalance} from '../core/money/points';
import {showPreview} from '../core/money/Preview';
import {askSwitch} from '../core/money/rechargeSwitch';
import {showDone} from '../core/money/Receipt';
import {consent} from '../core/money/RefundConsent';
import {transfer, type PaymentPage} from '../core/money/transfer';
import {openRoute} from '../core/routes/openRoute';
import {main, mainPost, otherwise, Refusal, unusable, type MainApiAnswer} from '../core/servers/servers';
import {isMobile} from '../core/ui/Field';
import type {OwnField} from '../core/ui/Form';
import {accepted} from '../core/ui/useAction';
import {settings} from '../settings';
import {cashbackOf} from './cashback';
import {keepNumber} from './keepNumber';
import {OfferRow} from './OfferRow';
import {stillHolds, type Filled, type Offer} from './prefill';

/** Business users have a form of their own; the other one is for customers and guests. */
export type Buyer = 'business' | 'customer';

/**
 * The amount may be text or a number, so it is compared with '' to find it empty; a numeric 0
 * would pass that check.
 */
type Typed = Record<'number' | 'operator' | 'type' | 'method', string> & {amount: string | number};

const types = [{value: 'Prepaid', label: 'প্রিপেইড'}, {value: 'Postpaid', label: 'পোস্টপেইড'}];
/**
 * The voucher has to stay first: guests are offered `methods.slice(1)`, which drops whatever
 * stands at index 0.
 */
const methods = [{value: 'voucher', label: 'ভাউচার'}, {value: 'nagad', label: 'নগদ'}, {value: 'others', label: 'অন্যান্য'}];

/**
 * The cast hides that an empty or unknown code gives undefined, so callers need a chosen operator.
 * The form's options are the keys of `operators`, and its checks refuse ''.
 */
const operatorOf = ({operator}: Pick<Typed, 'operator'>) => operators[operator as OperatorCode];
/**
 * `offers` wins where an operator has one; `name` steps in when it is undefined.
 */
export const nameOf = ({name, offers = name}: (typeof operators)[OperatorCode]) => offers;

/** Whether the operator takes recharges now and the points cover it. Nothing has been paid yet, so a "no" is a plain one. */
async function checkOpen(typed: Typed, uid: number) {
  // 'failed' is a plain string and must be sorted out before any field is read. A nullish answer
  // falls into the second refusal, which then has no text.
  const operator = await rechargeController(operatorOf(typed).name);
  if (operator === 'failed') throw new Refusal('Unauthorized.!', 'Error');
  if (operator?.message !== 'Found') throw new Refusal(operator?.message, 'Notice');
  // Null and undefined both count as maintenance, while an empty title still passes.
  if ((operator.apTitle ?? null) === null) throw new Refusal('Recharge is under maintenance for few hours.!', 'Notice');
  // The balance comes last, so a closed operator is refused without asking for it.
  const covered = await isBalance(uid, typed.amount, 'recharge');
  if (covered === 'failed') throw new Refusal('Unauthorized.!', 'Error');
  // Both 1 and '1' pass. Undefined turns into NaN and is refused like a 0.
  if (Number(covered) !== 1) throw new Refusal('অপর্যাপ্ত ব্যালেন্স!');
}

/** Orders a gateway's page for the recharge. */
async function orderPage(buyer: Buyer, {number, amount, operator, type, method}: Typed): Promise<PaymentPage> {
  const nagad = method === 'nagad';
  // Gives a whole number from 1 to 90,000,000: a random 0 makes 1, and 0.5 makes 45,000,001.
  const invoice = 1 + Math.floor(Math.random() * 90_000_000);
  // Guests recharge under an id of their own.
  const userid = currentUser()?.id ?? '2';
  // The body is the same for each method, `rechargenagad: 1` included. What tells the gateways
  // apart is `gateway`, spread into the last argument of `mainPost`.
  const body = {rechargenagad: 1, number, recharge: amount, operator, operatortype: type, invoice, userid};
  const gateway = nagad ? {rechargenagad: 0} : {business: {rechargeAamarpayBusiness: 1}, customer: {rechargeAamarpayCustomer: 1}}[buyer];
  const answer = accepted(
    await mainPost<MainApiAnswer & {geturl?: string; invoice?: string | number}>(
      'otherpost',
      buyer === 'business' ? {...body, token: await deviceCode()} : body,
      {random: invoice, uid: userid, ...gateway},
    ),
  );
  // Nagad needs a `geturl`, the other gateways an `invoice`. Stopping here when it is missing or
  // empty is what makes the `!` assertions below hold.
  if (!(nagad ? answer.geturl : answer.invoice)) throw unusable('No payment page');
  // Nagad's page gets the invoice number drawn above; the other page is addressed by the invoice
  // from the server's answer.
  if (nagad) return ['NagadRechargeGetway', {link: answer.geturl!, invoice}];
  return ['NagadRechargeGetway', {link: `${settings.web}/java/aamarpay/aamarpay_${buyer}_recharge.php?invoice=${encodeURIComponent(answer.invoice!)}`}];
}

/** Tells that it's done, and offers to keep the number for the next time. */
async function tellDone(buyer: Buyer, typed: Typed, trxId?: string | number) {
  const wantsToKeep = await showDone({
    title: 'রিচার্জ সফল হয়েছে',
    rows: [
      ['রিচার্জ নাম্বার', typed.number],
      ['রিচার্জের পরিমাণ', `${typed.amount} টাকা`],
      ['ট্রান্জেকশন আইডি', trxId],
      ['ধরণ', typed.type],
      ['অপারেটর', nameOf(operatorOf(typed))],
    ],
    ok: 'ওকে',
    more: 'প্রিয় নাম্বার করে রাখুন',
  });
  // Declining skips `keepNumber`, and a falsy result from it leaves the form unopened.
  const next = wantsToKeep && (await keepNumber(typed));
  if (next) fillForm(buyer, next);
}

/** Opens the form with a number that has been picked outside it. */
export const fillForm = (buyer: Buyer, {number, operator, type}: {number: string; operator?: string; type?: string}) =>
  openRoute(buyer === 'business' ? 'MobileRecharge' : 'RechargeCustomerScreen', {number, operator, opType: type});

/** A recharge, paid by points or on a gateway's page. */
export const recharge = (buyer: Buyer, user: UserRecord | null) =>
  transfer({
    title: 'মোবাইল রিচার্জ',
    id: buyer,
    // The server chooses; in recharge-point mode it takes recharge points.
    from: user ? (Number(user.tRent) === 1 ? 'preRegBalance' : 'balancePayout') : undefined,
    fields: [
      {
        name: 'offer',
        label: 'নিয়মিত অফার',
        kind: 'own',
        // The offer is tested against the form's present values at each draw, so it disappears
        // once an edit makes it no longer hold.
        draw: ({value, values}: OwnField<Offer | null, Filled>) =>
          value && stillHolds(value, values) ? <OfferRow {...value} price={showAmount(values.amount)} kind={values.type} /> : null,
      },
      {
        name: 'number',
        label: 'মোবাইল নাম্বার',
        kind: 'phone',
        rule: isMobile,
        hint: 'প্রদত্ত মোবাইল নাম্বারটি সঠিক নয়!',
        end: {
          icon: 'people',
          label: 'Phone Book',
          // Leaving the phone book without a pick keeps the number that was already typed.
          press: async set => {
            const picked = await pickNumber();
            if (picked) set(picked);
          },
        },
      },
      {name: 'amount', label: 'টাকার পরিমাণ', quick: [50, 100, 200, 500]},
      {
        name: 'operator',
        label: 'অপারেটর',
        placeholder: 'অপারেটর নির্বাচন করুন...',
        kind: 'choice',
        options: Object.entries(operators).map(([value, {label}]) => ({value, label})),
      },
      {name: 'type', label: 'ধরণ', kind: 'buttons', options: types},
      {name: 'method', label: 'পেমেন্ট মেথড', kind: 'buttons', options: user ? methods : methods.slice(1), value: buyer === 'business' ? '' : 'nagad', stays: true},
      {...consent('rechargepolicy'), when: () => buyer === 'customer', stays: true},
    ],
    close: null,
    submit: 'পরের ধাপে যান',
    find: () => askSwitch('recharge'),
    // Each row is a condition that must hold, its message and an optional title. The length stands
    // before the pattern: a number of 10 characters fails the length row, while a malformed one of
    // 11 passes it and fails the next. Business users pass the last row unasked, because their
    // form doesn't show the consent field.
    checks: ({number, amount, operator, type, method, consent: agreed}, _, {open, title}) => [
      [method !== '', 'পেমেন্ট মেথড সিলেক্ট করুন', 'Warning!'],
      [open, buyer === 'business' ? title : 'Error', 'Warning!'],
      [number.length === 11, '১১ ডিজিটের মোবাইল নাম্বার দিন', 'Number!'],
      [isMobile(number), 'প্রদত্ত মোবাইল নাম্বারটি সঠিক নয়!', 'Invalid!'],
      [amount !== '', 'Recharge Amount is required!', 'Amount!'],
      [operator !== '', 'Select Mobile Operator!', 'Operator!'],
      [type !== '', 'Select Operator Type Prepaid/Postpaid!', 'Required!'],
      [buyer === 'business' || agreed, 'রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন'],
    ],
    // The `&&` chain spares requests: customers are never asked about the daily status, and the
    // gate opens for business users just when that status is truthy. A failed gate returns false
    // before any preview is shown.
    async question(typed, {user: payer, amount}, {answer}) {
      // On some days the server wants to see a verified profile first, whichever way it's paid.
      if (buyer === 'business' && (await getDailyTrxStatus('accounts_voucher')) && !(await profileGate())) return false;
      const cashback = cashbackOf(amount, typed.operator as OperatorCode, payer, answer);
      // Undefined cashback leaves its row blank instead of printing "undefined", while 0 still
      // shows as "0 টাকা".
      return showPreview({
        title: 'মোবাইল রিচার্জ প্রিভিউ',
        rows: [
          ['রিচার্জ নাম্বার', typed.number, {large: true}],
          ['রিচার্জের পরিমাণ', `${typed.amount} টাকা`, {large: true}],
          buyer === 'business' ? ['ক্যাশব্যাক', cashback === undefined ? '' : `${cashback} টাকা`] : ['পেমেন্ট মেথড', typed.method],
          ['ধরণ', typed.type],
          ['অপারেটর', nameOf(operatorOf(typed))],
        ],
        submit: buyer === 'business' ? 'চাপ দিয়ে ধরে রাখুন' : 'সাবমিট করুন',
        held: buyer === 'business',
      });
    },
    byPage: ({method}) => method !== 'voucher',
    order: typed => orderPage(buyer, typed),
    // Points are checked for vouchers alone; a gateway payment doesn't draw on them and goes on at
    // once.
    prepare: (typed, {id}) => (typed.method === 'voucher' ? checkOpen(typed, id) : Promise.resolve()),
    // An answer without `success` throws, because it tells neither yes nor no. Otherwise the word
    // must equal the operator's own `done`; any different word is a refusal with the server's
    // message.
    async send({number, amount, operator, type}, {id}) {
      const {recharge: submit, done} = operators[operator as OperatorCode];
      const answer = await submit({uid: id, number, amount, operator, type} as RechargeSubmitRequest);
      if (!answer?.success) throw unusable('No verdict');
      return answer.success === done ? {done: true, trxId: answer.ridtrx} : {done: false, message: answer.message};
    },
    outcomeAt: () => openRoute('MobileRecharge', {tab: 'history'}),
    // A guest has no status, which becomes NaN and matches no customer. The notification isn't
    // awaited, so the receipt doesn't wait for it.
    async done(typed, {trxId}) {
      const payer = currentUser();
      if (Number(payer?.status) === CUSTOMER) void otherwise(null, main('notification', {recharged: payer!.id}));
      await tellDone(buyer, typed, trxId);
    },
  });
