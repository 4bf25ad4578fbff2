/*
 * Builds the screens where offers of two kinds of points, numbered 2 and 4, are paid through an
 * online gateway. `gatewayOffers` joins an entry of `kinds`, which settles gain and card, with an
 * entry of `gateways`, which yields the payment page. The component it returns loads one family of
 * offers and gives `OfferList` a function that turns an offer into a form. A gateway is approached
 * only through that form's `order`. The signed-in member is read when a gain or an order needs it,
 * not when the screens are defined.
 */
import {currentUser, isAssociate} from '../../core/member/session';
import {showAmount} from '../../core/money/amounts';
import {atGateway, pageOf} from '../../core/money/GatewayOffers';
import {getWayRequest, setNagadGetway} from '../../core/money/gateways';
import {OfferList} from '../../core/money/OfferList';
import {invoicePage} from '../../core/money/payments';
import type {PolicyType} from '../../core/money/RefundConsent';
import type {PaymentPage} from '../../core/money/transfer';
import {lookOf, offersOf, type VoucherOffer} from './offers';

/** What is bought at a gateway, by the servers' number for it. */
type Purchase = 2 | 4;

/** Each gateway's way to its payment page. */
const gateways = {
  uddokta: async ({pamount}: VoucherOffer, uid: number, bought: Purchase) =>
    pageOf(await getWayRequest(uid, pamount, bought), 'NagadGetway'),
  nagad: async ({pamount}: VoucherOffer, uid: number, bought: Purchase) =>
    pageOf(await setNagadGetway(uid, pamount, bought), 'NagadGetway'),
  async bkash({id, pamount}: VoucherOffer, uid: number, bought: Purchase): Promise<PaymentPage> {
    // The page follows from what is bought, so a new `Purchase` number needs an entry here as well
    // as in `kinds`. No request is awaited on this way: the link is put together from price,
    // member, offer and kind.
    const page = {2: '/shop/pages/bkash_voucher.php', 4: '/java/aamarpay/aamarpay_subspoint.php'}[bought];
    return ['BkashGatewayVoucher', {link: invoicePage(page, pamount, uid, id, bought)}];
  },
};

/** What one gets for an offer of each kind of points, and how its card looks. */
const kinds = {
  2: {
    into: 'preRegBalance',
    needs: ['pamount'],
    // `needs` asks only for the price here, so the bonus may still be null. It then becomes NaN,
    // not 0, and the sum in the form is NaN too. With a price of 500 and a bonus of 20 the gain is
    // 20 and the form adds up to 520.
    gain: ({pamount, bonus}: VoucherOffer) => (Number(pamount) ? Number(bonus ?? NaN) : 0),
    card: ({pamount, bonus}: VoucherOffer) => ({
      look: 0,
      title: 'RECHARGE POINT',
      text: `Get Bonus\n${showAmount(bonus)}`,
      badge: showAmount(pamount),
    }),
  },
  4: {
    into: 'balanceCoupon',
    needs: ['pamount', 'total'],
    // Customers get what they pay for.
    gain: ({pamount, total}: VoucherOffer) => (isAssociate(currentUser()) ? total - pamount : 0),
    // An offer whose type equals the family gets look 0 and 'VOUCHER'; one of another type gets
    // look 1 and 'ANY AMOUNT'.
    card(offer: VoucherOffer, family: string) {
      const {look} = lookOf(offer, family);
      return {
        look,
        title: look ? 'ANY AMOUNT' : 'VOUCHER',
        text: `Purchase By\n${showAmount(offer.pamount)}`,
        badge: showAmount(offer.total),
      };
    },
  },
} as const;

type Page = {family: string; gateway: keyof typeof gateways; charge: string; look?: number; policy?: PolicyType};

const gatewayOffers = (bought: Purchase, title: string, {family, gateway, charge, look, policy}: Page) => {
  const {into, needs, gain, card} = kinds[bought];
  const way = (offer: VoucherOffer) =>
    atGateway({
      title,
      id: `${title} ${offer.id}`,
      rows: [
        ['Amount', showAmount(offer.pamount)],
        ['Bonus', showAmount(gain(offer))],
        [charge, 'N/A'],
        ['You will Receive', showAmount(Number(offer.pamount) + gain(offer))],
      ],
      checks: [[Number(offer.pamount) > 0, 'Wrong Input, Not Valid!. Input amount! 👎']],
      policy,
      submit: 'PAY WITH GATEWAY',
      into,
      // Read at the moment of ordering; somebody must be signed in by then, or this throws.
      order: () => gateways[gateway](offer, currentUser()!.id, bought),
    });
  return function GatewayOffers() {
    // The order of the spreads matters: a screen's own `look` replaces the card's, and without one
    // nothing is spread.
    const draw = (offer: VoucherOffer) => ({...card(offer, family), ...(look && {look}), corner: 'Regular'});
    return <OfferList title={title} name={family} load={offersOf(family, needs)} card={draw} way={way} />;
  };
};

export const RechargePointUddaktaGateway = gatewayOffers(2, 'Recharge Point Voucher', {
  family: 'rechargepoint_uddokta',
  gateway: 'uddokta',
  charge: 'Trx Charge',
  look: 2,
});
export const RechargePointNagadGateway = gatewayOffers(2, 'Recharge Point Nagad Voucher', {
  family: 'rechargepoint_nagad',
  gateway: 'nagad',
  charge: 'Nagad Trx Charge',
});
/**
 * Lists the same family of offers as the Nagad screen; the gateway, the title and the charge's
 * label set the two apart.
 */
export const RechargePointBkashGateway = gatewayOffers(2, 'Recharge Point bKash Voucher', {
  family: 'rechargepoint_nagad',
  gateway: 'bkash',
  charge: 'bKash Trx Charge',
});

export const CouponVoucherUddaktaGateway = gatewayOffers(4, 'Coupon Voucher', {
  family: 'coupon_uddokta',
  gateway: 'uddokta',
  charge: 'bKash Trx Charge',
});
export const CouponVoucherNagadGateway = gatewayOffers(4, 'Coupon Nagad Voucher', {
  family: 'coupon_nagad_gateway',
  gateway: 'nagad',
  charge: 'Nagad Trx Charge',
  policy: 'nagad_coupon',
});
export const CouponVoucherBkashGateway = gatewayOffers(4, 'Coupon bKash Voucher', {
  family: 'coupon_nagad_gateway',
  gateway: 'bkash',
  charge: 'bKash Trx Charge',
});
