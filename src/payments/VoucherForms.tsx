/*
 * Builds the screens that sell points through a payment gateway. Two of them come from one factory
 * that lists fixed amounts as cards, and the third is a form for a free amount. The route's
 * userparm decides which points are bought: it sets the titles, goes into the order and picks the
 * pocket they land in, with voucher points as the default.
 */
import {useRef} from 'react';
import {currentUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {atGateway, pageOf} from '../core/money/GatewayOffers';
import {voucherid, type PurchaseTypeCode} from '../core/money/gateways';
import {moneyScreen} from '../core/money/MoneyForm';
import {OfferList} from '../core/money/OfferList';
import {invoicePage} from '../core/money/payments';
import {PointCard} from '../core/money/PointCard';
import {historyOf} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {heed} from '../core/servers/servers';
import {ManualCheck} from './ManualCheck';
import {askAmounts, goods, nagad, pocketFor, uddokta, VOUCHER, type Way} from './voucherGateways';

type Params = {userparm?: PurchaseTypeCode};

/** Sells points in the amounts that the server lists. */
const amountCards = ({title, card, corner, list, usual, charge, policy, submit, nothing, ask, misses}: Way) =>
  function AmountCards({userparm = VOUCHER}: Params) {
    const what = goods(userparm);
    // Converted to a number first, because a route parameter may arrive as the text "1", which
    // would never strictly equal a number.
    const label = Number(userparm) === VOUCHER ? card : what;
    // Starts with the usual amounts, if the gateway has some, and later holds the last list the
    // server gave.
    const known = useRef(usual);
    const load = async () => {
      try {
        return (known.current = await askAmounts(list));
      } catch (problem) {
        // Without any earlier list there's nothing to sell, so the failure goes on to the offer
        // list. Otherwise the problem is only noted and the known amounts stay on sale.
        if (!known.current) throw problem;
        heed(problem);
        return known.current;
      }
    };
    const way = (amount: number) =>
      atGateway({
        title: label,
        id: `${list} ${userparm} ${amount}`,
        rows: [
          ['Amount', showAmount(amount)],
          ['Bonus', showAmount(0)],
          [charge, 'N/A'],
          ['You will Receive', showAmount(amount)],
        ],
        policy,
        checks: [[amount > 0, nothing]],
        submit,
        into: pocketFor(userparm),
        // The user is read when the order is made, not when the card is drawn.
        order: async () => pageOf(await ask(currentUser()!.id, amount, userparm), 'NagadGetway'),
      });
    return (
      <OfferList
        title={title(what)}
        name={`voucher ${list}`}
        load={load}
        card={amount => ({look: 0, title: label, badge: showAmount(amount), corner})}
        way={way}
        foot={misses ? <ManualCheck /> : undefined}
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
      <PointCard
        look={0}
        title={Number(userparm) === VOUCHER ? 'বিকাশ ভাউচার' : goods(userparm)}
        badge={showAmount(amount)}
        corner="রেগুলার"
      />
    ),
    fields: [{name: 'amount', label: 'টাকার পরিমাণ*'}],
    close: null,
    submit: 'বিকাশ গেটওয়ের মাধ্যমে সাবমিট করুন',
    // An empty field, 0 and -5 all fail here with the same message.
    checks: (_, {amount}) => [[amount > 0, 'অপর্যাপ্ত ব্যালেন্স।👎']],
    // Nothing is posted beforehand: the amount, the member and the kind of points all travel in
    // the link.
    order: async ({amount}) => [
      'BkashGatewayVoucher',
      {link: invoicePage('/shop/pages/bkash_voucher.php', amount, currentUser()!.id, voucherid, userparm)},
    ],
    outcomeAt: historyOf(pocketFor(userparm)),
    done: () => {},
  }),
);
