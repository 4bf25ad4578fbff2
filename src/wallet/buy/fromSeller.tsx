import {currentUser, isAssociate} from '../../core/member/session';
import {showAmount} from '../../core/money/amounts';
import {PointCard} from '../../core/money/PointCard';
import {outcomeIn} from '../../core/money/points';
import {sendSlip} from '../../core/money/slips';
import {transfer} from '../../core/money/transfer';
import type {Row} from '../../core/servers/lists';
import {Refusal, second} from '../../core/servers/servers';
import {DetailRows, type Detail} from '../../core/ui/DetailRows';
import {isMobile} from '../../core/ui/mobileNumber';
import {toast} from '../../core/ui/toast';
import {lookOf, type VoucherOffer} from './offers';

/** A member who sells voucher points, and where buyers pay to. */
export type Seller = Row & {
  user: {id: number; userName: string; number: string; pic?: string};
  bKashNumber: string;
  nagadNumber: string;
  bankName?: string;
  accountName?: string;
  accountNumber?: string;
  branch?: string;
};

/** A buyer's request to a seller. All its fields go out, in this order. */
const VoucherPointBean = {
  userId: 0,
  agentId: 0,
  amount: '' as string | number,
  /** Of the payment: a wallet's transaction and its owner's number, or the account's number and name. */
  trnxNumber: '',
  account: '',
  aOldBalance: '',
  aNewBalance: '',
  uOldBalance: '',
  uNewBalance: '',
  status: 0,
  /** The proof's file name. */
  image: '',
  type: '',
  userNumber: '',
  agentNumber: '',
  userName: '',
  agentName: '',
};

type Payment = {
  title: string;
  family: string;
  /** The types of the usual offers and of those for any amount. */
  types: readonly [usual: string, any: string];
  brand: string;
  payee: (seller: Seller) => readonly Detail[];
  account: {label: string; kind?: 'phone'; rule: (text: string) => boolean; wrong: string};
  trnxNumber: {label: string; kind?: 'digits'; wrong: string};
  proof: string;
  said: readonly [title: string, text: string];
};

const byWallet = (brand: 'bKash' | 'Nagad', number: 'bKashNumber' | 'nagadNumber', said: Payment['said']): Payment => ({
  title: `${brand} Voucher`,
  family: brand.toLowerCase(),
  types: [brand.toLowerCase(), `${brand.toLowerCase()}_any`],
  brand,
  payee({[number]: given}) {
    const label = `Send Money to this ${brand} Number`;
    return [given ? [label, given, {large: true}] : [label, `বিক্রেতা কোনো ${brand} নাম্বার দেননি।`]];
  },
  account: {
    label: `Your ${brand} Number*`,
    kind: 'phone',
    rule: isMobile,
    wrong: `Wrong Input, Not Valid!. Your ${brand} number is not valid! 👎`,
  },
  trnxNumber: {label: `${brand} Transection ID*`, wrong: `Wrong Input, Not Valid. Input ${brand} Transection ID. 👎`},
  proof: 'Attach Screenshot',
  said,
});

/** The ways in which a seller is paid. */
// prettier-ignore
export const payments = {
  bkash: byWallet('bKash', 'bKashNumber', ['Successful', 'Voucher Purchase submitted.']),
  nagad: byWallet('Nagad', 'nagadNumber', ['Successfull', 'Voucher Purchase submited.']),
  bank: {
    title: 'Bank Voucher',
    family: 'bank',
    types: ['regular', 'bank_any'],
    brand: 'Bank',
    payee: ({bankName, accountName, accountNumber, branch}) =>
      accountNumber
        ? [['Bank Name:', bankName], ['Ac Name:', accountName], ['Ac no:', accountNumber, {large: true}], ['Branch:', branch]]
        : [['Ac no:', 'বিক্রেতা কোনো ব্যাংক একাউন্ট দেননি।']],
    account: {label: 'Your Bank Account Name*', rule: name => name.length >= 3, wrong: 'Not Valid!. Your Bank Account Name is not valid! 👎'},
    trnxNumber: {label: 'Your Bank Account Number*', kind: 'digits', wrong: 'Not Valid. Input Account Number. 👎'},
    proof: 'Attach Deposit slip',
    said: ['Successful', 'Voucher Purchase submitted.'],
  },
} satisfies Record<string, Payment>;

/** Associates pay the charge, which is in the offer's total. */
const charged = () => isAssociate(currentUser());
const price = ({total, pamount}: VoucherOffer) => (charged() ? total : pamount);

export function sellerCard(way: keyof typeof payments, offer: VoucherOffer) {
  const {brand, types} = payments[way];
  return {
    look: lookOf(offer, types[0]).look,
    title: offer.type === types[1] ? 'ANY AMOUNT' : 'VOUCHER',
    text: `${brand} Charge\n${showAmount(price(offer) - offer.pamount)}`,
    badge: showAmount(offer.pamount),
    corner: 'Regular',
  };
}

/** Asks a seller for points that have been paid for. The seller has to find the payment first. */
export function fromSeller(way: keyof typeof payments, seller: Seller, offer: VoucherOffer) {
  const {title, brand, types, payee, account, trnxNumber, proof, said}: Payment = payments[way];
  const any = offer.type === types[1];
  const amount = price(offer);
  const charge = (asked: string): Detail[] => [
    [`${brand} Trx Charge`, charged() ? '1%' : '0%'],
    ['You will Receive', showAmount(any ? asked : amount)],
  ];
  return transfer({
    movesNothing: true,
    title,
    id: `${title} ${seller.user.id} ${offer.id}`,
    intro: typed => (
      <>
        <PointCard
          {...sellerCard(way, offer)}
          title={way === 'bank' ? 'BANK VOUCHER' : 'VOUCHER'}
          badge={showAmount(any ? typed.amount : offer.pamount)}
        />
        <DetailRows
          rows={[
            ...(way === 'bank' ? [['Send Money to This Bank Account:', seller.user.userName] as const] : charge(typed.amount)),
            ...payee(seller),
          ]}
        />
      </>
    ),
    fields: [
      {name: 'amount', label: 'Amount*', value: String(amount), when: () => any},
      {name: 'account', label: account.label, kind: account.kind},
      {name: 'trnxNumber', label: trnxNumber.label, kind: trnxNumber.kind},
      {name: 'photo', label: proof, kind: 'photo', of: ` ${way} ${seller.user.id} ${offer.id}`},
    ],
    amount: any ? undefined : () => Number(amount),
    close: 'CLOSE',
    submit: 'SEND REQUEST',
    checks: (typed, facts) => [
      [account.rule(typed.account), account.wrong],
      [facts.amount > 0, 'Wrong Input, Not Valid!. Input paid amount! 👎'],
      [typed.trnxNumber.length > 7, trnxNumber.wrong],
      [typed.photo !== null, `${way === 'bank' ? '' : 'Wrong Input, '}Not Valid. Attach screenshot. 👎`],
    ],
    async prepare({photo}) {
      const {done} = await sendSlip(photo!, 'voucher', {category: 'voucherPoint'});
      if (!done) throw new Refusal('Image upload faild. please try again.', 'Error');
    },
    async send({account: paidBy, trnxNumber: trnx, photo, amount: asked}, user) {
      const {data} = await second.post<Parameters<typeof outcomeIn>[0]>('/api/voucherPointRequest/save', {
        ...VoucherPointBean,
        userId: user.id,
        userName: user.userName,
        userNumber: user.number,
        agentId: seller.user.id,
        agentName: seller.user.userName,
        agentNumber: seller.user.number,
        amount: any ? asked : amount,
        trnxNumber: trnx,
        account: paidBy,
        image: photo!.name,
        type: offer.type,
      });
      return outcomeIn(data);
    },
    done: () => toast.done(said[1], {title: said[0]}),
  });
}
