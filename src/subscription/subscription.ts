import {smsapi} from '../core/member/otp';
import {currentUser, isAssociate, signInAgain} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {pageOf} from '../core/money/GatewayOffers';
import {ActivationNagadGateway} from '../core/money/gateways';
import {invoicePage} from '../core/money/payments';
import {moveByToken, openHistory} from '../core/money/points';
import {consent} from '../core/money/RefundConsent';
import {transfer} from '../core/money/transfer';
import {keepPaid, wasPaid} from '../core/money/unheardPayments';
import {loadOnce} from '../core/servers/queries';
import {main, mainPost, otherwise, Refusal, succeeded, unusable, type MainApiAnswer} from '../core/servers/servers';
import {tell} from '../core/ui/ask';
import {toast} from '../core/ui/toast';
import {accepted} from '../core/ui/useAction';
import {TermsConsent} from './TermsConsent';

/** What the subscription costs a member. */
export const feeOf = (uid: number) => ({
  key: ['subscription fee', uid],
  async load() {
    const answer = await main<MainApiAnswer & {fee?: number}>('url?getSubscriptionFee=1', {uid});
    if (!succeeded(answer) || !(parseFloat(String(answer.fee)) >= 0)) throw unusable('No fee');
    return answer.fee!;
  },
});

/** The payment ways, as the servers number them. */
const VOUCHER = 1,
  NAGAD = 3,
  OTHERS = 4;

/** By which the phone remembers who has paid for it. */
const SUBSCRIPTION = 'subscription';

const tellHeld = () => toast.done('আপনি ইতিমধ্যে একজন বিজনেস একাউন্ট সাবস্ক্রাইবার', {title: 'অভিনন্দন!'});

/** Whether a payment has brought the subscription: only the member's record tells. */
export async function tellSubscribed() {
  const user = await refreshUser();
  if (!currentUser()) return;
  if (isAssociate(user)) return tellHeld();
  return tell({
    title: 'বিজনেস সাবস্ক্রিপশন',
    text: user
      ? 'আপনার সাবস্ক্রিপশন এখনো চালু হয়নি। টাকা কাটা হয়ে থাকলে আবার পেমেন্ট করবেন না, কিছুক্ষণ পরে দেখুন অথবা সাপোর্ট সেন্টারে জানান।'
      : 'আপনার সাবস্ক্রিপশন চালু হয়েছে কি না জানা যায়নি। কিছুক্ষণ পরে আবার দেখুন।',
    yes: 'ঠিক আছে',
  });
}

/** A subscriber signs in again, as a business associate. */
function welcome(sponsors: {number: string}[]) {
  toast.done('আপনার বিজনেস সাবস্ক্রিপশন সফল ভাবে সম্পন্ন হয়েছে।', {title: 'অভিনন্দন!'});
  for (const {number} of sponsors) void smsapi(number, 'business_subscription');
  void otherwise(null, main('other?setFirstNotice=1', {type: 2, uid: currentUser()?.id}));
  signInAgain();
}

export const subscription = transfer({
  title: 'বিজনেস সাবস্ক্রিপশন',
  from: 'balancePayout',
  fields: [
    {
      name: 'method',
      label: 'পেমেন্ট মেথড নির্বাচন করুন : ',
      kind: 'buttons',
      options: [
        {value: VOUCHER, label: 'ভাউচার'},
        {value: NAGAD, label: 'নগদ'},
        {value: OTHERS, label: 'অন্যান্য'},
      ],
    },
    consent('business_subscription'),
    {
      name: 'terms',
      label: 'আমি কিভো এর সকল নীতিমালা এবং গোপনীয়তা নীতির সাথে একমত পোষণ করিলাম।',
      kind: 'own',
      value: false,
      draw: TermsConsent,
    },
  ],
  close: null,
  submit: 'সাবস্ক্রাইব করুন',
  checks: ({method, consent: refund, terms}) => [
    [Boolean(method), 'পেমেন্ট মেথড নির্বাচন করুন।'],
    [refund, 'রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন।'],
    [terms, 'কিভো এর নীতিমালা গ্রহন করুন।'],
  ],
  // The page has renewed the record: whoever has paid at a gateway that told nothing needn't be asked about it.
  find: async (_, user) => (isAssociate(user) ? (tellHeld(), null) : true),
  async question(_, {user: {id}}) {
    // After an answer that got lost the phone's own record is old.
    const user = await refreshUser();
    if (!currentUser()) return false;
    if (!user) throw new Refusal('সার্ভারের উত্তর পাওয়া যায়নি। কোনো টাকা কাটা হয়নি, আবার চেষ্টা করুন।');
    if (isAssociate(user)) {
      tellHeld();
      return false;
    }
    // Until the servers have booked what a gateway has taken, the fee would be paid twice.
    if (await wasPaid(SUBSCRIPTION, id)) {
      await tellSubscribed();
      return false;
    }
    // Nobody pays what they haven't been told.
    const {key, load} = feeOf(id);
    await loadOnce(key, load);
    return true;
  },
  byPage: ({method}) => Number(method) !== VOUCHER,
  async order({method}) {
    const uid = currentUser()!.id;
    if (Number(method) === OTHERS) {
      const {key, load} = feeOf(uid);
      return [
        'BkashGatewayActivation',
        {link: invoicePage('/java/aamarpay/aamarpay_activation.php', await loadOnce(key, load), uid, OTHERS)},
      ];
    }
    accepted(await mainPost('posturl', {onlineactivation: 1}, {uid}));
    return pageOf(await ActivationNagadGateway(uid), 'NagadGetway');
  },
  async send(_, user) {
    const outcome = await moveByToken('/api/activation', user, {type: VOUCHER}, {sk: true});
    return outcome.done ? outcome : {done: false, message: 'বিজনেস সাবস্ক্রিপশন করার জন্য পর্যাপ্ত ব্যালেন্স নাই।'};
  },
  onPaid: () => keepPaid(SUBSCRIPTION),
  outcomeAt: ({method}) => (Number(method) === VOUCHER ? openHistory('balancePayout') : tellSubscribed()),
  done: (_, {answer}) => welcome([answer?.my1stChannel ?? []].flat()),
});
