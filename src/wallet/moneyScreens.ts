/*
 * Turns each transfer's description into a screen component by handing it to `moneyScreen`; the
 * fields, checks and sending stay in the three modules imported below. The routes look these
 * exports up by a string, as `require('./moneyScreens')[name]`, so an export that is renamed here
 * has to be renamed in routes.ts too.
 */
import {moneyScreen} from '../core/money/MoneyForm';
import {associateToQelm, associateToVoucher} from './moves';
import {powerCard, subscriptionFee} from './subscription';
import {toBank, toBkash, toNagad, vouchersToBank, vouchersToBkash, vouchersToNagad} from './withdrawals';

/** The routes that are nothing but one transfer's form. */
export const EarningWithdrawFrombKashScreen = moneyScreen(toBkash);
export const EarningWithdrawFromNagadScreen = moneyScreen(toNagad);
export const EarningWithdrawFromBankScreen = moneyScreen(toBank);
export const PayoutWithdrawFrombKashScreen = moneyScreen(vouchersToBkash);
export const PayoutWithdrawFromNagadScreen = moneyScreen(vouchersToNagad);
export const PayoutWithdrawFromBankScreen = moneyScreen(vouchersToBank);
export const BalanceEarningToMoveVoucherScreen = moneyScreen(associateToVoucher);
export const BalanceEarningToMoveQelmVoucherScreen = moneyScreen(associateToQelm);
export const SendPowerCardScreen = moneyScreen(powerCard);
export const CouponBalanceSendForm = moneyScreen(subscriptionFee);
