import {useRef, type ReactElement} from 'react';
import {currentUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {atGateway, pageOf} from '../core/money/GatewayOffers';
import {getWayRequest, setNagadGetway, voucherid, type PurchaseTypeCode} from '../core/money/gateways';
import {moneyScreen} from '../core/money/MoneyForm';
import {OfferList} from '../core/money/OfferList';
import {invoicePage} from '../core/money/payments';
import {PointCard} from '../core/money/PointCard';
import type {PolicyType} from '../core/money/RefundConsent';
import {transfer} from '../core/money/transfer';
import {heed, main, succeeded, unusable, type MainApiAnswer} from '../core/servers/servers';
import {ManualCheck} from './ManualCheck';

type Params = {userparm?: PurchaseTypeCode};

const VOUCHER = 1;
/** What is bought. */
const goods = (type: PurchaseTypeCode) => (Number(type) === VOUCHER ? 'ভাউচার' : 'রিচার্জ পয়েন্টস');

type Way = {
  title: (goods: string) => string;
  /** The cards' title for voucher points. */
  card: string;
  corner: string;
  list: 'uddokta' | 'nagad';
  /** What is offered though the server doesn't tell the amounts. */
  usual?: number[];
  charge: string;
  policy: PolicyType;
  submit: string;
  nothing: string;
  ask: typeof getWayRequest;
  foot?: ReactElement;
};

const uddokta: Way = {
  title: () => 'ভাউচার রিকুয়েস্ট',
  card: 'ভাউচার রিকুয়েস্ট',
  corner: 'Regular',
  list: 'uddokta',
  usual: [100],
  charge: 'Trx Charge',
  policy: 'uddakta_voucher',
  submit: 'Pay Now',
  nothing: 'অপর্যাপ্ত ব্যালেন্স👎',
  ask: getWayRequest,
  foot: <ManualCheck />,
};
const nagad: Way = {
  title: what => `নগদ ${what} রিকুয়েস্ট`,
  card: 'নগদ ভাউচার',
  corner: 'রেগুলার',
  list: 'nagad',
  charge: 'Nagad Trx Charge',
  policy: 'nagad_voucher',
  submit: 'PAY WITH GATEWAY',
  nothing: 'অপর্যাপ্ত ব্যালেন্স।👎',
  ask: setNagadGetway,
};

async function askAmounts(list: Way['list']) {
  const answer = await main<MainApiAnswer & {amounts?: number[]}>('other/getVoucherAmount', {type: list});
  if (!succeeded(answer) || !answer.amounts) throw unusable('No amounts');
  return answer.amounts;
}

/** Sells points in the amounts that the server lists. */
const amountCards = ({title, card, corner, list, usual, charge, policy, submit, nothing, ask, foot}: Way) =>
  function AmountCards({userparm = VOUCHER}: Params) {
    const what = goods(userparm);
    const label = Number(userparm) === VOUCHER ? card : what;
    const known = useRef(usual);
    const load = async () => {
      try {
        return (known.current = await askAmounts(list));
      } catch (problem) {
        if (!known.current) throw problem;
        heed(problem);
        return known.current;
      }
    };
    const way = (amount: number) =>
      atGateway({
        title: label,
        id: `${list} ${userparm} ${amount}`,
        rows: [['Amount', showAmount(amount)], ['Bonus', showAmount(0)], [charge, 'N/A'], ['You will Receive', showAmount(amount)]],
        policy,
        checks: [[amount > 0, nothing]],
        submit,
        order: async () => pageOf(await ask(currentUser()!.id, amount, userparm), 'NagadGetway'),
      });
    return (
      <OfferList
        title={title(what)}
        name={`voucher ${list}`}
        load={load}
        card={amount => ({look: 0, title: label, badge: showAmount(amount), corner})}
        way={way}
        foot={foot}
      />
    );
  };
export const VoucherGetwayRequestFrom = amountCards(uddokta);
export const VoucherNagadGetwayRequestFrom = amountCards(nagad);

/** Any amount, paid by bKash. */
export const VoucherBkashGetwayRequestFrom = moneyScreen(({userparm = VOUCHER}: Params) =>
  transfer({
    title: `বিকাশ ${goods(userparm)} রিকুয়েস্ট`,
    intro: ({amount}) => (
      <PointCard look={0} title={Number(userparm) === VOUCHER ? 'বিকাশ ভাউচার' : goods(userparm)} badge={showAmount(amount)} corner="রেগুলার" />
    ),
    fields: [{name: 'amount', label: 'টাকার পরিমাণ*'}],
    close: null,
    submit: 'বিকাশ গেটওয়ের মাধ্যমে সাবমিট করুন',
    checks: (_, {amount}) => [[amount > 0, 'অপর্যাপ্ত ব্যালেন্স।👎']],
    order: async ({amount}) => ['BkashGatewayVoucher', {link: invoicePage('/shop/pages/bkash_voucher.php', amount, currentUser()!.id, voucherid, userparm)}],
    done: () => {},
  }),
);
