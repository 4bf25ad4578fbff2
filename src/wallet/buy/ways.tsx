/*
 * Offers the choice of how to pay for each kind of points, one screen per kind. The lists of ways
 * are fixed once, and each way only opens a route; the screen for a picked seller builds its list
 * while drawing, because the seller must go along to the next route. `fourWays` supplies the
 * shared captions and marks and makes each setting's name from a prefix, while the caller supplies
 * the routes.
 */
import {openRoute} from '../../core/routes/openRoute';
import type {Seller} from './fromSeller';
import {PurchaseWays, type Way} from './PurchaseWays';

/**
 * All four must be given, so a kind of points with fewer ways can't use `fourWays` and writes its
 * own list.
 */
type Open = Record<'bkash' | 'nagad' | 'uddokta' | 'bank', () => void>;

/** The usual four. Each kind of points has switches of its own, which begin alike. */
const fourWays = (switches: '' | 'rp_' | 'subsfee_', open: Open): Way[] => [
  {caption: 'BKASH VOUCHER', mark: 'bkash', setting: `${switches}bkash_gateway`, open: open.bkash},
  {caption: 'NAGAD VOUCHER', mark: 'nagad', setting: `${switches}nagad_gateway`, open: open.nagad},
  {caption: 'UDDOKTAPAY', mark: 'uddokta', wallets: true, setting: `${switches}uddakta_gateway`, open: open.uddokta},
  {caption: 'BANK VOUCHER', mark: 'dbbl', setting: `${switches}bank_voucher`, open: open.bank},
];

/**
 * The empty prefix leaves the plain names, such as 'bkash_gateway'. The list of sellers is added
 * behind the four and names no setting.
 */
const voucherWays: Way[] = [
  ...fourWays('', {
    bkash: () => openRoute('VoucherBkashGetwayRequestFrom', {userparm: 1}),
    nagad: () => openRoute('VoucherNagadGetwayRequestFrom', {userparm: 1}),
    uddokta: () => openRoute('VoucherGetwayRequestFrom', {userparm: 1}),
    bank: () => openRoute('BankVoucher', {userparm: 3}),
  }),
  {caption: 'Voucher Point List', mark: 'others', open: () => openRoute('VoucherPointVendorList')},
];
export const VoucherListScreen = () => (
  <PurchaseWays title="ভাউচার ক্রয়ের তালিকা" note="ভাউচার ক্রয়ের ক্ষেত্রে চার্জ প্রযোজ্য*" ways={voucherWays} />
);

/**
 * With this prefix the settings read 'rp_bkash_gateway' and so on, apart from those of the
 * vouchers. The three gateway screens take no parameters: their kind, 2, was fixed when they were
 * made, so changing `userparm` here doesn't change what is bought.
 */
const rechargeWays = fourWays('rp_', {
  bkash: () => openRoute('RechargePointBkashGateway', {userparm: 2}),
  nagad: () => openRoute('RechargePointNagadGateway', {userparm: 2}),
  uddokta: () => openRoute('RechargePointUddaktaGateway', {userparm: 2}),
  bank: () => openRoute('RechargePointVoucherBank', {userparm: 5}),
});
export const RechargePointListScreen = () => (
  <PurchaseWays title="রিচার্জ পয়েন্টস ক্রয়ের পদ্ধতি" note="রিচার্জ পয়েন্টস কিনে বোনাস উপভোগ করুন" ways={rechargeWays} />
);

/**
 * Works like the recharge ways, with settings such as 'subsfee_bank_voucher'. The kind is again
 * fixed in the screens themselves, 4 at the gateways and 6 for the bank.
 */
const subscriptionWays = fourWays('subsfee_', {
  bkash: () => openRoute('CouponVoucherBkashGateway', {userparm: 4}),
  nagad: () => openRoute('CouponVoucherNagadGateway', {userparm: 4}),
  uddokta: () => openRoute('CouponVoucherUddaktaGateway', {userparm: 4}),
  bank: () => openRoute('CouponVoucherBank', {userparm: 6}),
});
export const CouponListScreen = () => (
  <PurchaseWays title="সাবসক্রিপশন ফি ক্রয়ের পদ্ধতি" note="সাবসক্রিপশন ফি কিনুন এবং বোনাস উপভোগ করুন" ways={subscriptionWays} />
);

/**
 * A single way, written out in full; its setting follows the pattern of the others, with 'rm_' in
 * front.
 */
const merchantWays: Way[] = [
  {caption: 'BANK VOUCHER', mark: 'dbbl', setting: 'rm_bank_voucher', open: () => openRoute('RechargeMerchantBankVoucher', {userparm: 7})},
];
export const RechargeMerchentListScreen = () => (
  <PurchaseWays title="রিচার্জ মার্চেন্ট ক্রয়ের পদ্ধতি" note="মার্চেন্ট পয়েন্টস কিনুন এবং বোনাস উপভোগ করুন" ways={merchantWays} />
);

/** How to pay the seller who has been picked. */
export const VoucherScreen = ({userparm}: {userparm: Seller}) => (
  <PurchaseWays
    title="Purchase Voucher"
    note="Payment Method Charge Applicable*"
    ways={[
      {caption: 'BKASH VOUCHER', mark: 'bkash', open: () => openRoute('BkashVoucher', {userparm})},
      {caption: 'NAGAD VOUCHER', mark: 'nagad', open: () => openRoute('NagadVoucher', {userparm})},
      {caption: 'BANK VOUCHER', mark: 'dbbl', open: () => openRoute('BankVoucherPoint', {userparm})},
    ]}
  />
);
