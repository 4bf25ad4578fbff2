/*
 * Describes the recharge form to `transfer`, taking what differs between the two kinds of buyers
 * from `buyers` and the requests from `requests`. `find` asks for the switch and runs `checksOf`
 * on it, so a form with gaps is refused there and `checks` has nothing left to say. Vouchers then
 * go through `checkOpen` and `payByPoints`, other methods through `orderPage`. Both share the
 * preview in `question` and the ending in `done`.
 */
import {pickNumber} from '../core/member/pickNumber';
import {profileGate} from '../core/member/profileGate';
import {currentUser, isCustomer, type UserRecord} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {operators, payWays, simTypes, type OperatorCode} from '../core/money/gateways';
import {getDailyTrxStatus} from '../core/money/askLimits';
import {showPreview} from '../core/money/Preview';
import {askSwitch, type Switch} from '../core/money/rechargeSwitch';
import {consent} from '../core/money/RefundConsent';
import {transfer} from '../core/money/transfer';
import {main, otherwise, Refusal} from '../core/servers/servers';
import type {Checks, OwnField} from '../core/ui/Form';
import {isMobile} from '../core/ui/mobileNumber';
import {recharges, tellRecharged} from './afterwards';
import {cashbackOf} from './cashback';
import {OfferRow} from './OfferRow';
import {filledBy, stillHolds, type Filled, type Offer} from './prefill';
import {buyers, checkOpen, nameOf, operatorOf, orderPage, payByPoints, type Buyer, type Order} from './requests';

/** In the order in which they speak. */
function checksOf(
  buyer: Buyer,
  {number, amount, operator, type, method, consent: agreed}: Order & {consent: boolean},
  {open, title}: Switch,
): Checks {
  // `shut` is 'Error' for customers and undefined for business users, who therefore read the
  // switch's own title when recharges are closed.
  const {shut, consents} = buyers[buyer];
  return [
    [method !== '', 'পেমেন্ট মেথড সিলেক্ট করুন', 'Warning!'],
    [open, shut ?? title, 'Warning!'],
    [number.length === 11, '১১ ডিজিটের মোবাইল নাম্বার দিন', 'Number!'],
    [isMobile(number), 'প্রদত্ত মোবাইল নাম্বারটি সঠিক নয়!', 'Invalid!'],
    [amount !== '', 'Recharge Amount is required!', 'Amount!'],
    [operator !== '', 'Select Mobile Operator!', 'Operator!'],
    [type !== '', 'Select Operator Type Prepaid/Postpaid!', 'Required!'],
    [!consents || agreed, 'রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন'],
  ];
}

/** A recharge, paid by points or on a gateway's page. It tells when a number has been picked. */
export function recharge(buyer: Buyer, user: UserRecord | null, onPicked: () => void) {
  // `usual` is the preselected method. It is '' for business users, so the first check stops them
  // until they choose one; customers start with 'nagad'.
  const {verified, consents, method: usual, submit, longPress} = buyers[buyer];
  return transfer({
    title: 'মোবাইল রিচার্জ',
    id: buyer,
    // The server chooses; in recharge-point mode it takes recharge points.
    from: user ? (Number(user.tRent) === 1 ? 'preRegBalance' : 'balancePayout') : undefined,
    fields: [
      {
        name: 'offer',
        label: 'নিয়মিত অফার',
        kind: 'own',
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
          // A pick fills in what `filledBy` makes of it, not the number alone; its `type` is
          // passed as `opType`. `onPicked` runs just when something was picked and `set` returned
          // a truthy value.
          press: async set => {
            const picked = await pickNumber();
            if (picked && set(filledBy({...picked, opType: picked.type}))) onPicked();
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
      {name: 'type', label: 'ধরণ', kind: 'buttons', options: simTypes},
      {name: 'method', label: 'পেমেন্ট মেথড', kind: 'buttons', options: user ? payWays : payWays.slice(1), value: usual, stays: true},
      {...consent('rechargepolicy'), when: () => consents, stays: true},
    ],
    close: null,
    submit: 'পরের ধাপে যান',
    async find(typed) {
      // The switch must be awaited first, since the second check reads `open` and `title` from it.
      const state = await askSwitch('recharge');
      // `find` stops at the first failing row, so a missing method together with a number of 9
      // digits tells about the method alone. Reordering the rows changes which message people see.
      const missing = checksOf(buyer, typed, state).find(([passes]) => !passes);
      if (missing) throw new Refusal(missing[1], missing[2]);
      return state;
    },
    // What is missing has been told already, without waiting for the balance.
    checks: () => [],
    // Returning false here skips the preview. `verified` comes first, so customers cause no
    // request for the daily status.
    async question(typed, {user: payer, amount}, {answer}) {
      // On some days the server wants to see a verified profile first, whichever way it's paid.
      if (verified && (await getDailyTrxStatus('accounts_voucher')) && !(await profileGate())) return false;
      const back = cashbackOf(amount, typed.operator as OperatorCode, payer, answer);
      // An unknown cashback becomes empty text; comparing with undefined keeps a cashback of 0
      // visible.
      const cashback = back === undefined ? '' : `${back} টাকা`;
      return showPreview({
        title: 'মোবাইল রিচার্জ প্রিভিউ',
        rows: [
          ['রিচার্জ নাম্বার', typed.number, {large: true}],
          ['রিচার্জের পরিমাণ', `${typed.amount} টাকা`, {large: true}],
          buyer === 'business' ? ['ক্যাশব্যাক', cashback] : ['পেমেন্ট মেথড', typed.method],
          ['ধরণ', typed.type],
          ['অপারেটর', nameOf(operatorOf(typed))],
        ],
        submit,
        longPress,
      });
    },
    // Everything but 'voucher' is paid on a page. Guests aren't offered the voucher, so
    // `payByPoints` is for signed-in users.
    byPage: ({method}) => method !== 'voucher',
    order: typed => orderPage(buyer, typed),
    prepare: (typed, {id}) => (typed.method === 'voucher' ? checkOpen(typed, id) : Promise.resolve()),
    send: (typed, {id}) => payByPoints(typed, id),
    outcomeAt: recharges,
    // The user is read again here, not taken from the form's start. Guests and business users send
    // no notification, and nobody's receipt waits for it.
    async done(typed, {trxId}) {
      const payer = currentUser();
      if (payer && isCustomer(payer)) void otherwise(null, main('notification', {recharged: payer.id}));
      await tellRecharged(buyer, typed, trxId);
    },
  });
}
