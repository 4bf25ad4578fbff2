import {Text} from 'react-native';
import {exact, readAmount, showAmount} from '../../core/money/amounts';
import {voucherid} from '../../core/money/gateways';
import type {ValidationRuleType} from '../../core/money/askLimits';
import {PointCard} from '../../core/money/PointCard';
import {openPocket, outcomeIn, type Pocket} from '../../core/money/points';
import {consent, type PolicyType} from '../../core/money/RefundConsent';
import {sendSlip} from '../../core/money/slips';
import {transfer} from '../../core/money/transfer';
import {goBack, openRoute} from '../../core/routes/openRoute';
import {second} from '../../core/servers/servers';
import {plainNumber} from '../../core/ui/mobileNumber';
import {toast} from '../../core/ui/toast';
import {type} from '../../core/ui/tokens';
import {lookOf, type VoucherOffer} from './offers';
import {banks, payeeBank} from './PayeeBank';

/** A request to be credited for money that was paid outside the app. All its fields go out, in this order. */
const VoucherRequestBean = {
  uid: 0,
  /** The offer's id, or the number that stands for none. */
  voucherid,
  amount: 0 as number | string,
  bonus: 0,
  total: 0,
  paidAmount: 0 as number | string,
  status: 0,
  accept: '',
  branchName: '',
  bankName: '',
  accountName: '',
  accountNumber: '',
  /** The photo's file name. */
  payslip: null as string | null,
  /** Where it was paid: a bank's number, or 4 for cash. */
  type: 0,
  purchaseType: 0,
};

type Kind = {
  title: string;
  /** On the offer's card. */
  heading: string;
  /** The type of the usual offers. */
  usual: string;
  /** The bonus is a rate, and what it comes to is sent. */
  rate?: boolean;
  policy: PolicyType;
  /** The server's limits for the form, or the form's own. */
  limits?: ValidationRuleType;
  fixed?: {limit: readonly number[]; message: readonly string[]};
  said: string;
  /** Whose page follows; without one the person stays with the offers. */
  pocket?: Pocket;
};

const voucher: Kind = {
  title: 'ব্যাংক ভাউচারের জন্য রিকুয়েস্ট করুন',
  heading: 'ভাউচার কিনুন',
  usual: 'regular',
  rate: true,
  policy: 'bank_voucher',
  limits: 'voucher_request_bank',
  said: 'ভাউচার রিকুয়েস্ট সফলভাবে সাবমিট হয়েছে।',
  pocket: 'balancePayout',
};

/** What is bought with a bank's deposit slip, by the servers' number for it. */
const kinds = {
  3: voucher,
  8: {...voucher, pocket: 'qelm'},
  5: {
    title: 'রিচার্জ পয়েন্টের জন্য রিকুয়েস্ট করুন',
    heading: 'RECHARGE POINT VOUCHER',
    usual: 'rechargepoint_bank',
    policy: 'bank_recharge_point',
    limits: 'recharge_point_request_bank',
    said: 'ভাউচার রিকুয়েস্ট সফলভাবে সাবমিট হয়েছে।',
    pocket: 'preRegBalance',
  },
  7: {
    title: 'রিচার্জ মার্চেন্ট এর জন্য রিকুয়েস্ট করুন',
    heading: 'MERCHANT VOUCHER',
    usual: 'rechargemerchangt_bank',
    policy: 'bank_recharge_merchant',
    limits: 'recharge_merchant_request_bank',
    said: 'রিচার্জ মার্চেন্ট রিকুয়েস্ট সফলভাবে সাবমিট হয়েছে।',
    pocket: 'balanceMerchant',
  },
  6: {
    title: 'Bank Coupon Voucher',
    heading: 'VOUCHER',
    usual: 'coupon_bank',
    policy: 'bank_coupon',
    fixed: {
      limit: [6, 0],
      message: [
        'রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন। 👎',
        'Not Valid. Attach Bank slip. 👎',
        'Not Valid!. Input paid amount! 👎',
        'Not Valid!. Your Bank Account number is not valid! 👎',
        'Not Valid. Input Bank Account Name. 👎',
        'Not Valid. Input Branch Name. 👎',
      ],
    },
    said: 'Voucher Purchase submited.',
  },
} satisfies Record<number, Kind>;

/** Where staff say what has become of a request for voucher points. */
const purchases = () => openRoute('VoucherBuyHistoryScreen', {userpm: 'Bank'});
const common = {movesNothing: true, renews: ['purchases'], close: 'CLOSE', submit: 'SEND REQUEST'} as const;

/** What is paid and what comes for it. Without an offer any amount can be paid, with 1.5 % on top. */
function orderOf(offer: VoucherOffer | undefined, typed: string) {
  if (offer) return {voucherid: offer.id, amount: offer.pamount, bonus: exact(offer.total - offer.pamount), total: offer.total};
  const amount = readAmount(typed) ?? 0;
  const bonus = (amount / 100) * 1.5;
  return {amount: typed, bonus, total: Math.trunc(amount) + Math.trunc(bonus)};
}

/** The form for a deposit slip. */
export function bankSlip(purchaseType: keyof typeof kinds, offer?: VoucherOffer) {
  const {title, heading, usual, rate, policy, limits, fixed, said, pocket}: Kind = kinds[purchaseType];
  const bonus = rate ? `${offer ? (offer.bonus ?? '–') : 1.5}%` : showAmount(offer?.bonus);
  const {look, corner} = lookOf(offer, usual);
  const paid = offer
    ? ({name: 'paidAmount', label: 'Paid Amount*', value: String(offer.pamount), disabled: true} as const)
    : ({name: 'amount', label: 'Paid Amount*'} as const);
  return transfer({
    ...common,
    title,
    id: `slip ${purchaseType} ${offer?.id}`,
    intro: typed => (
      <PointCard
        look={rate ? 1 : fixed ? look : 0}
        title={heading}
        text={`Get Bonus\n${bonus}`}
        badge={showAmount(offer?.pamount ?? typed.amount)}
        corner={corner}
      />
    ),
    fields: [
      payeeBank(),
      {name: 'branchName', label: 'Your Branch Name*'},
      {name: 'accountName', label: 'Your Bank Account Name*'},
      {name: 'accountNumber', label: 'Your Bank Account Number*'},
      paid,
      {name: 'slip', label: 'Attach Deposit slip', kind: 'photo', of: ` ${purchaseType} ${offer?.id}`},
      consent(policy),
    ],
    amount: offer && (() => Number(offer.pamount)),
    limits,
    checks({bank, branchName, accountName, accountNumber, slip, consent: agreed}, facts) {
      const {
        limit: [digits, floor],
        message: [disagreed, noSlip, tooLittle, wrongNumber, noHolder, noBranch],
      } = fixed ?? facts;
      return [
        [bank !== '', 'Comming Soon...'],
        [branchName !== '', noBranch],
        [accountName !== '', noHolder],
        [accountNumber !== '' && accountNumber.length >= digits, wrongNumber],
        [facts.amount > floor, tooLittle],
        [slip !== null, noSlip],
        [agreed, disagreed],
      ];
    },
    send({bank, branchName, accountName, accountNumber, slip, ...typed}, {id: uid}) {
      const {code, name: bankName} = banks[bank || 'dbbl'];
      const order = orderOf(offer, typed.amount);
      return sendSlip(slip!, 'voucher', {
        ...VoucherRequestBean,
        uid,
        ...order,
        bonus: rate || fixed ? order.bonus : offer!.bonus,
        paidAmount: order.amount,
        branchName,
        bankName,
        accountName,
        accountNumber: plainNumber(accountNumber),
        payslip: slip!.name,
        type: code,
        purchaseType,
      });
    },
    outcomeAt: limits === 'voucher_request_bank' ? purchases : undefined,
    done: () => toast.done(said, pocket && {title: 'অভিনন্দন!'}),
    leave: purchaseType === 3 ? () => [goBack(), goBack()] : undefined,
    next:
      pocket &&
      (() => {
        // Whoever comes back from there has handed in the slip.
        goBack();
        openPocket(pocket);
      }),
  });
}

export const cashCard = (offer: VoucherOffer) => ({
  ...lookOf(offer, 'cash'),
  title: 'VOUCHER',
  text: `Get Bonus\n${showAmount(offer.total - offer.pamount)}`,
  badge: showAmount(offer.pamount),
});

/** The form for points that were paid for in cash; a photo may prove it. */
export const cashSlip = (offer: VoucherOffer) =>
  transfer({
    ...common,
    title: 'VOUCHER',
    id: `cash ${offer.id}`,
    intro: () => (
      <>
        <PointCard {...cashCard(offer)} />
        <Text style={type.title}>Total: {offer.total} ৳</Text>
      </>
    ),
    fields: [
      {name: 'accountName', label: 'Reference ID*'},
      {name: 'accountNumber', label: 'Account Number*', kind: 'digits'},
      {name: 'amount', label: 'Paid Amount*'},
      {name: 'slip', label: 'Attach Screenshot (If available)', kind: 'photo', of: ` ${offer.id}`},
    ],
    checks: ({accountName, accountNumber}, {amount}) => [
      [accountNumber.length >= 3, 'Wrong Input, Not Valid!. Your Account number is not valid! 👎'],
      [amount > 0, 'Wrong Input, Not Valid!. Input paid amount! 👎'],
      [accountName !== '', 'Wrong Input, Not Valid. Input Referance ID. 👎'],
    ],
    async send({slip, amount: paidAmount, ...typed}, {id: uid}) {
      const record = {
        ...VoucherRequestBean,
        uid,
        ...orderOf(offer, ''),
        paidAmount,
        branchName: 'cash',
        bankName: 'cash',
        ...typed,
        type: 4,
      };
      if (slip) return sendSlip(slip, 'voucher', {...record, payslip: slip.name});
      return outcomeIn((await second.post<Parameters<typeof outcomeIn>[0]>('/api/voucherRequest/save', record)).data);
    },
    outcomeAt: purchases,
    done: () => toast.done('Voucher Purchase submited.'),
  });
