import {moneyScreen} from '../core/money/MoneyForm';
import {associateToQelm, associateToVoucher} from './moves';
import {toBank, toBkash, toNagad} from './withdrawals';

/** The routes that are nothing but one transfer's form. */
export const EarningWithdrawFrombKashScreen = moneyScreen(toBkash);
export const EarningWithdrawFromNagadScreen = moneyScreen(toNagad);
export const EarningWithdrawFromBankScreen = moneyScreen(toBank);
export const BalanceEarningToMoveVoucherScreen = moneyScreen(associateToVoucher);
export const BalanceEarningToMoveQelmVoucherScreen = moneyScreen(associateToQelm);
