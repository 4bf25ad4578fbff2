/*
 * Defines the screens for offers that are paid at a bank or in cash, and the forms that follow
 * them. `slipOffers` ties a family of offers to an `OfferList`; the rest differs by card and by
 * how an offer leads to its form. Some open a route whose screen builds the form from the passed
 * `item`, others hand over the form itself by `way`. The number given to `bankSlip` picks the
 * texts, limits and balance of the purchase.
 */
import type {ComponentProps} from 'react';
import {showAmount} from '../../core/money/amounts';
import {moneyScreen} from '../../core/money/MoneyForm';
import {OfferList} from '../../core/money/OfferList';
import {openRoute} from '../../core/routes/openRoute';
import {lookOf, offersOf, type VoucherOffer} from './offers';
import {bankSlip, cashCard, cashSlip} from './slips';

/** Offers that are paid outside the app and proved by a slip. */
const slipOffers = (family: string, props: Omit<ComponentProps<typeof OfferList<VoucherOffer>>, 'name' | 'load'>) =>
  function SlipOffers() {
    return <OfferList name={family} load={offersOf(family)} {...props} />;
  };

export const BankVoucher = slipOffers('bank', {
  title: 'ব্যাংক ভাউচার',
  // The usual type is 'regular' here, not the family's name as with the other bank offers.
  card: offer => ({...lookOf(offer, 'regular', ['রেগুলার', 'অফার']), title: 'ব্যাংক ভাউচার', badge: showAmount(offer.pamount)}),
  open: item => openRoute('BankVoucherRequestFormScreen', {userparm: 3, item}),
});
/**
 * Whatever isn't 8, a missing number included, is treated as 3. `item` may be missing: a typed
 * 1000 then brings a bonus of 15 and a total of 1015.
 */
export const BankVoucherRequestFormScreen = moneyScreen(({userparm, item}: {userparm: number; item?: VoucherOffer}) =>
  bankSlip(Number(userparm) === 8 ? 8 : 3, item),
);

const withBonus = (usual: string, title: string) => (offer: VoucherOffer) => ({
  ...lookOf(offer, usual),
  title,
  text: `Get Bonus\n${showAmount(offer.bonus)}`,
  badge: showAmount(offer.pamount),
});

export const RechargePointVoucherBank = slipOffers('rechargepoint_bank', {
  title: 'Recharge Point Bank Voucher',
  card: withBonus('rechargepoint_bank', 'RECHARGE POINT VOUCHER'),
  open: item => openRoute('RechargePointVoucherBankRequestForm', {item}),
});
/**
 * The offer is required, since kind 5 takes the bonus to send straight from it. The same holds for
 * kind 7 below.
 */
export const RechargePointVoucherBankRequestForm = moneyScreen(({item}: {item: VoucherOffer}) => bankSlip(5, item));

export const RechargeMerchantBankVoucher = slipOffers('rechargemerchangt_bank', {
  title: 'Recharge Merchant Bank Voucher',
  card: withBonus('rechargemerchangt_bank', 'MERCHANT VOUCHER'),
  open: item => openRoute('RechargeMerchantBankVoucherRequestForm', {item}),
});
export const RechargeMerchantBankVoucherRequestForm = moneyScreen(({item}: {item: VoucherOffer}) => bankSlip(7, item));

export const CouponVoucherBank = slipOffers('coupon_bank', {
  title: 'Bank Coupon Voucher',
  card: offer => ({
    ...lookOf(offer, 'coupon_bank'),
    title: 'VOUCHER',
    text: `Purchase By\n${showAmount(offer.pamount)}`,
    badge: showAmount(offer.total),
  }),
  // No route in between, so the offer needn't pass through route parameters.
  way: offer => bankSlip(6, offer),
});

export const CashVoucher = slipOffers('cash', {title: 'VOUCHER', card: cashCard, way: cashSlip});
