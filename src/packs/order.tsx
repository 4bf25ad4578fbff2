/*
 * Turns one pack into an order form, from its checks and preview to payment and the message to the
 * agent. The way of payment splits the path: vouchers are sent directly, and anything else goes
 * through a payment page. Both build the same body from the pack, the user and the typed fields.
 * Afterwards the buyer lands on the pending orders, which are also where an unknown outcome can be
 * looked up.
 */
import {currentUser, isCustomer} from '../core/member/session';
import {sendPush} from '../core/messages/sendPush';
import {showAmount} from '../core/money/amounts';
import {operatorNamed, operators, payWays, simTypes} from '../core/money/gateways';
import {getDailyTrxStatus} from '../core/money/askLimits';
import {moneyScreen} from '../core/money/MoneyForm';
import {showPreview} from '../core/money/Preview';
import {consent, consented} from '../core/money/RefundConsent';
import {transfer} from '../core/money/transfer';
import {goBack, openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {main, otherwise} from '../core/servers/servers';
import {isMobile} from '../core/ui/mobileNumber';
import {toast} from '../core/ui/toast';
import {bodyOf} from './orderBody';
import {TAG} from './orders';
import {cashbackOf, PackRow, whereOf} from './PackRow';
import {orderAtGateway, saveOrder} from './requests';

const INVALID = 'Mobile number is not Valid!';

/**
 * The English name is what the order carries, and the Bangla one is what the buyer picks from.
 */
const divisions = Object.entries({
  Dhaka: 'ঢাকা',
  Chattogram: 'চট্টগ্রাম',
  Rajshahi: 'রাজশাহী',
  Khulna: 'খুলনা',
  Barisal: 'বরিশাল',
  Sylhet: 'সিলেট',
  Mymensingh: 'ময়মনসিংহ',
  Rangpur: 'রংপুর',
}).map(([value, label]) => ({value, label}));

const pending = ['RechargeSpecialPackTabScreen', {tab: 'pending'}] as const;

/** A pack for a phone number, which its agent sends once it's paid. */
function orderOf(pack: Row) {
  // Read once when the form is built, so the cashback shown and the order sent are for the same
  // user.
  const user = currentUser()!;
  // Customers are shown 0 because their share is already taken off the price.
  const cashback = isCustomer(user) ? 0 : cashbackOf(pack);
  const operator = operatorNamed(pack.operator);
  return transfer({
    title: 'ড্রাইভ অফার অর্ডার ফরম',
    id: `pack ${pack.id}`,
    from: 'balancePayout',
    intro: () => <PackRow of={pack} name={pack.details} whole lines={[`ক্যাশব্যাক: ${cashback} TK`, whereOf(pack), pack.type]} />,
    fields: [
      {name: 'number', label: 'মোবাইল নাম্বার', kind: 'phone', value: operator && operators[operator].digits, rule: isMobile, hint: INVALID},
      {name: 'price', label: 'টাকার পরিমাণ', value: pack.amount, disabled: true},
      {
        name: 'operator',
        label: 'অপারেটর',
        kind: 'choice',
        value: pack.operator,
        options: Object.values(operators).map(({name, offers = name, label}) => ({value: offers, label})),
      },
      {name: 'type', label: 'ধরণ', kind: 'buttons', value: pack.type, options: simTypes},
      {name: 'userLocation', label: 'গ্রাহকের বিভাগ', placeholder: 'গ্রাহকের বিভাগ নির্বাচন করুন...', kind: 'choice', options: divisions},
      {name: 'paymentmethod', label: 'পেমেন্ট মেথড নির্বাচন করুন :', kind: 'buttons', options: payWays},
      consent('driverpackpolicy'),
    ],
    submit: 'পরবর্তী ধাপে যান',
    // The amount comes from the pack and not from the price field, which is there only to be seen.
    amount: () => Number(pack.amount),
    // Order matters, because the buyer is told of the first check that fails. The number
    // 0181234567 has 10 digits and fails both the length and the mobile check, and hears about the
    // length. The balance comes last, so it's mentioned only once the form is otherwise complete.
    // A balance equal to the amount is enough.
    checks: (typed, {amount, balance}) => [
      [typed.paymentmethod !== '', 'পেমেন্ট মেথড নির্বাচন করুন'],
      consented(typed),
      [typed.number.length === 11, '১১ ডিজিটের মোবাইল নাম্বার দিন!', 'নাম্বার ভ্যালিডেশন!'],
      [isMobile(typed.number), INVALID, 'Invalid Number!'],
      [amount > 0, 'Recharge Amount is required!', 'Amount'],
      [Boolean(typed.operator), 'Select Mobile Operator!', 'Operator'],
      [typed.userLocation !== '', 'আপনার বিভাগ নির্বাচন করুন!', 'বিভাগ নির্বাচন'],
      [Boolean(typed.type), 'Select Operator Type Prepaid/Postpaid!', 'Operator Type!'],
      [amount <= balance, `আপনার পর্যাপ্ত ভাউচার পয়েন্টস নেই। এখন আছে ${showAmount(balance)}`, 'Faild!'],
    ],
    gate: () => getDailyTrxStatus('accounts_voucher'),
    // The amount and cashback shown come from the pack, the rest from what was typed.
    question: typed =>
      showPreview({
        title: 'মোবাইল রিচার্জ প্রিভিউ',
        rows: [
          ['রিচার্জ নাম্বার', typed.number, {large: true}],
          ['রিচার্জের পরিমাণ', `${pack.amount} টাকা`, {large: true}],
          ['ক্যাশব্যাক', `${cashback} টাকা`],
          ['ধরণ', typed.type],
          ['অপারেটর', typed.operator],
        ],
        submit: 'সাবমিট করুন',
      }),
    // Only vouchers are settled here. Any other way of payment takes the route through the
    // gateway, where the order is prepared first and paid afterwards.
    byPage: ({paymentmethod}) => paymentmethod !== 'voucher',
    order: typed => orderAtGateway(bodyOf(pack, user, typed)),
    send: typed => saveOrder(bodyOf(pack, user, typed)),
    renews: ['packOrders'],
    outcomeAt: pending,
    // Nothing here is waited for, so a slow notice to the agent can't hold up the buyer, whose
    // order already stands. The answer may carry one push token or a list of them, and flattening
    // makes a plain list of either.
    done(_, {answer}) {
      toast.done('আপনার রিকুয়েস্টটি অপেক্ষমাণ আছে। কয়েক মিনিটের মধ্যে রিকুয়েস্টটি সফল হবে।।', {title: 'ধন্যবাদ!', hideAfter: 4000});
      void otherwise(null, main('notification', {drivesell: user.id}));
      sendPush(
        [answer?.expotoken].flat(),
        'স্পেশাল রিচার্জ প্যাক',
        'প্রিয় স্পেশাল রিচার্জ প্যাক এজেন্ট, এইমাত্র আপনার একটি প্যাক অর্ডার এসেছে। দয়া করে চেক করুন।',
        {
          url: 'SpecialPackSellerDashboard',
          tag: TAG,
        },
      );
    },
    next() {
      // Whoever comes back from the orders wants another pack, not the same form.
      goBack();
      openRoute(...pending);
    },
  });
}

/**
 * The pack arrives with the route, so each opening builds the form from the item it was given.
 */
export const SpecialPackSellerOrderScreen = moneyScreen(({item}: {item: Row}) => orderOf(item));
