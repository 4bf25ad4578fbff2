import {ASSOCIATE, CUSTOMER} from '../core/member/session';
import {route, stack, toCome, type Header, type Route} from '../core/routes/routes';
import type {Row} from '../core/servers/lists';
import type {customerMoves} from './moves';
import type {Channel} from './requests';

const member = <Params extends object | undefined = undefined>(screen: Route['screen'], header?: Header) =>
  route<Params>({screen, header, who: 'member'});

const details = route<{userpm: Row}>({
  screen: () => require('./AccountHistoryDetailsScreen').AccountHistoryDetailsScreen,
  header: {look: 'plain', title: 'History Details'},
  who: 'member',
  needs: ['userpm'],
});

/** What every stack of a balance holds: its screens lead to these, and back from them to that balance. */
const walletRoutes = {
  EarningWithdraw: member(() => require('./EarningWithdrawScreen').EarningWithdrawScreen),
  EarningWithdrawFrombKashScreen: member(() => require('./moneyScreens').EarningWithdrawFrombKashScreen),
  EarningWithdrawFromNagadScreen: member(() => require('./moneyScreens').EarningWithdrawFromNagadScreen),
  EarningWithdrawFromBankScreen: member(() => require('./moneyScreens').EarningWithdrawFromBankScreen),
  WithdrawScreen: member(() => require('./WithdrawHistory').WithdrawScreen),
  WithdrawHistoryScreen: member<{userpm?: Channel} | undefined>(() => require('./WithdrawHistory').WithdrawHistoryScreen),
  'Withdraw Details': route<{userpm: Row; type: Channel}>({
    screen: () => require('./WithdrawHistoryDetailsScreen').WithdrawHistoryDetailsScreen,
    who: 'member',
    needs: ['userpm', 'type'],
  }),
  EarningHistoryScreen: route<{tableName: {table: string; title: string}}>({
    screen: () => require('./EarningHistoryScreen').EarningHistoryScreen,
    who: 'member',
    needs: ['tableName'],
  }),
  CashPointTransactionHistoryScreen: member(() => require('./CashPointTransactionHistoryScreen').CashPointTransactionHistoryScreen),
  'History Details': details,
};

const customerEarningRoutes = {
  CustomerBalanceEarning: member<{form?: keyof typeof customerMoves} | undefined>(() => require('./CustomerBalance').CustomerBalance),
  TopupScreen: member(() => require('./TopupScreen').TopupScreen, {look: 'raised', title: 'Get Points by'}),
  ...walletRoutes,
};

const associateEarningRoutes = {
  Balance: member(() => require('./AssociateBalance').AssociateBalance),
  BalanceEarningToMoveVoucherScreen: member(() => require('./moneyScreens').BalanceEarningToMoveVoucherScreen),
  BalanceEarningToMoveQelmVoucherScreen: member(() => require('./moneyScreens').BalanceEarningToMoveQelmVoucherScreen),
  BalanceEarningToCashoutCashPointScreen: member(() => require('./CashPointScreen').CashPointScreen),
  ...walletRoutes,
};

/** The pages of a member's points, each with all that it leads to. */
export const walletStacks = {
  Balance: stack('CustomerBalanceEarning', customerEarningRoutes, {status: CUSTOMER}),
  BalanceScreen: stack('Balance', associateEarningRoutes, {status: ASSOCIATE}),
  ...toCome([
    'BalanceVoucher', 'BalanceRecharge', 'BalanceRechargeMerchant', 'BalanceSubscription', 'BalanceVoucherScreen', 'BalanceQelmVoucherScreen',
    'BalanceRechargePoint', 'BalanceRechargeMerchantScreen', 'BalanceSubscriptionScreen',
  ], {header: 'none'}),
};

export const mainWalletRoutes = {
  WithdrawBankScreen: member(() => require('./WithdrawBankScreen').WithdrawBankScreen),
  'History Details': details,
};
