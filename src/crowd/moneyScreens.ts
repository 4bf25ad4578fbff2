/*
 * Turns the definitions of renewal and withdrawal into screens through moneyScreen.
 */
import {moneyScreen} from '../core/money/MoneyForm';
import {renewal} from './renewal';
import {withdrawal} from './withdrawal';

export const Renew = moneyScreen(renewal);
export const CrowdwithdrawOption = moneyScreen(withdrawal);
