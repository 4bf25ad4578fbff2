/*
 * Builds the tables of routes for the pages of a member's points. Small helpers turn the name of a
 * screen into a route for members, the maps gather what one kind of balance leads to, and
 * `walletStacks` makes a stack of each with its opening screen. That opening name has to be a key
 * of the map beside it. Screens are required inside functions, so a module isn't loaded before its
 * function is called, and the imports from `moves` and `requests` are of types alone.
 * `mainWalletRoutes` repeats a part of the tables for the main stack.
 */
import {ASSOCIATE, CUSTOMER} from '../core/member/session';
import type {PurchaseTypeCode} from '../core/money/gateways';
import {route, stack, type Header, type Route} from '../core/routes/routes';
import type {Row} from '../core/servers/lists';
import type {customerMoves} from './moves';
import type {Channel} from './requests';

/**
 * For screens that can open without parameters: nothing is listed under `needs`, and `Params` is
 * undefined unless a caller says otherwise. Screens that can't do without one call `route`
 * themselves.
 */
const member = <Params extends object | undefined = undefined>(screen: Route['screen'], header?: Header) =>
  route<Params>({screen, header, who: 'member'});

/** Beside whatever form spends points in these tabs, so that back leads to it. */
const also = ['business', 'earning'] as const;

/**
 * One route object, used both in the stacks of the balances and in the main stack, so a change
 * here reaches both.
 */
const details = route<{userpm: Row}>({
  screen: () => require('./AccountHistoryDetailsScreen').AccountHistoryDetailsScreen,
  header: {look: 'plain', title: 'History Details'},
  who: 'member',
  needs: ['userpm'],
  also,
});

/** What is bought, as the servers number it. Each page sells one kind of points, and knows its own number. */
type Purchase = {userparm?: PurchaseTypeCode} | undefined;
/**
 * `name` is a plain string and isn't checked against the exports of the module. A misspelt one
 * gives undefined when the screen is asked for, not an error when the app is built. The same goes
 * for the helpers below that take a name.
 */
const buying = (name: string, header?: Header) => member<Purchase>(() => require('./buy/ways')[name], header);
const gateway = (name: string) => member<Purchase>(() => require('./buy/gatewayOffers')[name]);
const slipOffers = (name: string) => member<Purchase>(() => require('./buy/slipOffers')[name]);
/**
 * A form is for one offer and so needs its `item`, while the list of offers opens without
 * parameters.
 */
const slipForm = (name: string) =>
  route<{item: Row; userparm?: PurchaseTypeCode}>({screen: () => require('./buy/slipOffers')[name], who: 'member', needs: ['item']});

const balance = (name: string) => member(() => require('./balances')[name]);
/**
 * These names are the exports of moneyScreens.ts, each of them one transfer's form.
 */
const form = (name: string) => member(() => require('./moneyScreens')[name]);
const movements = (name: string) => member(() => require('./accountHistories')[name]);
/**
 * The channel is optional here, so these screens have to cope with parameters that are missing.
 */
const channels = (name: string) => member<{userpm?: Channel} | undefined>(() => require('./channelHistories')[name]);
/**
 * The channel has to come along with the row, because a status number reads differently by
 * channel: `withdrawStatus` makes 1 'Success' for a wallet but 'Authorized' for a bank.
 */
const channelDetails = (name: string) =>
  route<{userpm: Row; type: Channel}>({screen: () => require('./channelDetails')[name], who: 'member', needs: ['userpm', 'type']});

/**
 * One screen for the histories of several accounts: the caller passes the table to read and the
 * title to show. Without `tableName` it would have neither.
 */
const history = route<{tableName: {table: string; title: string}}>({
  screen: () => require('./EarningHistoryScreen').EarningHistoryScreen,
  who: 'member',
  needs: ['tableName'],
  also,
});

/** What every stack of a balance holds: its screens lead to these, and back from them to that balance. */
const walletRoutes = {
  EarningWithdraw: member(() => require('./withdrawGates').EarningWithdrawScreen),
  EarningWithdrawFrombKashScreen: form('EarningWithdrawFrombKashScreen'),
  EarningWithdrawFromNagadScreen: form('EarningWithdrawFromNagadScreen'),
  EarningWithdrawFromBankScreen: form('EarningWithdrawFromBankScreen'),
  WithdrawScreen: channels('WithdrawScreen'),
  WithdrawHistoryScreen: channels('WithdrawHistoryScreen'),
  'Withdraw Details': channelDetails('WithdrawHistoryDetailsScreen'),
  EarningHistoryScreen: history,
  CashPointTransactionHistoryScreen: movements('CashPointTransactionHistoryScreen'),
  'History Details': details,
};

/**
 * `form` is a key of `customerMoves`, so a link can name the transfer to open and the compiler
 * checks the name. Renaming a move there breaks such links at compile time.
 */
const customerEarningRoutes = {
  CustomerBalanceEarning: member<{form?: keyof typeof customerMoves} | undefined>(() => require('./balances').CustomerBalance),
  TopupScreen: member(() => require('./TopupScreen').TopupScreen, {look: 'raised', title: 'Get Points by'}),
  ...walletRoutes,
};

/**
 * The route `Balance` in this map is the associate's opening screen. The key `Balance` of
 * `walletStacks` is something else, the customer's whole stack; this map belongs to
 * `BalanceScreen`.
 */
const associateEarningRoutes = {
  Balance: balance('AssociateBalance'),
  BalanceEarningToMoveVoucherScreen: form('BalanceEarningToMoveVoucherScreen'),
  BalanceEarningToMoveQelmVoucherScreen: form('BalanceEarningToMoveQelmVoucherScreen'),
  BalanceEarningToCashoutCashPointScreen: member(() => require('./CashPointScreen').CashPointScreen),
  ...walletRoutes,
};

/** What the desk of those who sell voucher points leads to as well, which stands in the main stack. */
const deskRoutes = {
  BankVoucher: slipOffers('BankVoucher'),
  BankVoucherRequestFormScreen: route<{userparm: PurchaseTypeCode; item?: Row}>({
    // The reverse of `slipForm`: here the kind of purchase is needed and the offer may be left
    // out, so that helper doesn't fit.
    screen: () => require('./buy/slipOffers').BankVoucherRequestFormScreen,
    who: 'member',
    needs: ['userparm'],
  }),
  PayoutWithdraw: member(() => require('./withdrawGates').PayoutWithdrawScreen),
  PayoutWithdrawFrombKashScreen: form('PayoutWithdrawFrombKashScreen'),
  PayoutWithdrawFromNagadScreen: form('PayoutWithdrawFromNagadScreen'),
  PayoutWithdrawFromBankScreen: form('PayoutWithdrawFromBankScreen'),
};

/** A seller of points, by whom the server knows where buyers pay to. */
type Seller = {user: {id: number}} & Record<string, unknown>;
/**
 * `userparm` holds a seller on these screens, but a purchase's number on those made by `buying`,
 * `gateway` and `slipOffers`. Passing one for the other would satisfy `needs`, which only names
 * the key.
 */
const ofSeller = (screen: Route['screen']) => route<{userparm: Seller}>({screen, who: 'member', needs: ['userparm']});

/**
 * Shared by three stacks, each of which adds an opening screen of its own. The customer's stack
 * also replaces two of these routes, which works because it names them after the spread.
 */
const voucherRoutes = {
  VoucherListScreen: buying('VoucherListScreen'),
  VoucherPointVendorList: member(() => require('./buy/sellers').VoucherPointVendorList),
  Voucher: ofSeller(() => require('./buy/ways').VoucherScreen),
  BkashVoucher: ofSeller(() => require('./buy/sellers').BkashVoucherScreen),
  NagadVoucher: ofSeller(() => require('./buy/sellers').NagadVoucherScreen),
  BankVoucherPoint: ofSeller(() => require('./buy/sellers').BankVoucherPointScreen),
  CashVoucher: slipOffers('CashVoucher'),
  SendPowerCard: form('SendPowerCardScreen'),
  PayoutHistoryScreen: movements('PayoutHistoryScreen'),
  VoucherBuyHistoryTabScreen: channels('VoucherBuyHistoryTabScreen'),
  VoucherBuyHistoryScreen: channels('VoucherBuyHistoryScreen'),
  VoucherBuyHistoryDetailsScreen: channelDetails('VoucherBuyHistoryDetailsScreen'),
  VoucherWithdrawHistoryTabScreen: channels('VoucherWithdrawHistoryTabScreen'),
  VoucherWithdrawHistoryDetailsScreen: channelDetails('VoucherWithdrawHistoryDetailsScreen'),
  ...deskRoutes,
  ...walletRoutes,
};

/**
 * Shared by the two stacks of recharge points, which differ in their opening screen; that is why
 * none is listed here.
 */
const rechargeRoutes = {
  RechargePointListScreen: buying('RechargePointListScreen'),
  RechargePointUddaktaGateway: gateway('RechargePointUddaktaGateway'),
  RechargePointNagadGateway: gateway('RechargePointNagadGateway'),
  RechargePointBkashGateway: gateway('RechargePointBkashGateway'),
  RechargePointVoucherBank: slipOffers('RechargePointVoucherBank'),
  RechargePointVoucherBankRequestForm: slipForm('RechargePointVoucherBankRequestForm'),
  RechargePointHistoryScreen: movements('RechargePointHistoryScreen'),
  ...walletRoutes,
};

/**
 * Holds its opening screen itself, because both merchant stacks open on the same one. They exist
 * twice only to answer to two names.
 */
const merchantRoutes = {
  BalanceRechargeMerchant: balance('MerchantBalance'),
  RechargeMerchentListScreen: buying('RechargeMerchentListScreen'),
  RechargeMerchantBankVoucher: slipOffers('RechargeMerchantBankVoucher'),
  RechargeMerchantBankVoucherRequestForm: slipForm('RechargeMerchantBankVoucherRequestForm'),
  RechargeMerchantHistoryScreen: movements('RechargeMerchantHistoryScreen'),
  ...walletRoutes,
};

/**
 * Like the merchant's map it serves two stacks with one opening screen. `SendPowerCard` is also in
 * `voucherRoutes`, so the name alone doesn't tell which stack is meant.
 */
const subscriptionRoutes = {
  BusinessBalanceSubscription: balance('SubscriptionBalance'),
  SendPowerCard: form('SendPowerCardScreen'),
  CouponListScreen: buying('CouponListScreen'),
  CouponVoucherUddaktaGateway: gateway('CouponVoucherUddaktaGateway'),
  CouponVoucherNagadGateway: gateway('CouponVoucherNagadGateway'),
  CouponVoucherBkashGateway: gateway('CouponVoucherBkashGateway'),
  CouponVoucherBank: slipOffers('CouponVoucherBank'),
  CouponHistoryScreen: movements('CouponHistoryScreen'),
  CouponBalanceSendForm: form('CouponBalanceSendForm'),
  ...walletRoutes,
};

/** The pages of a member's points, each with all that it leads to. The earning points come first: a name that several hold opens there. */
export const walletStacks = {
  Balance: stack('CustomerBalanceEarning', customerEarningRoutes, {status: CUSTOMER}),
  BalanceScreen: stack('Balance', associateEarningRoutes, {status: ASSOCIATE}),
  BalanceVoucher: stack(
    'CustomerBalanceVoucher',
    {
      CustomerBalanceVoucher: balance('CustomerBalanceVoucher'),
      ...voucherRoutes,
      // These have a bar of their own alone.
      VoucherListScreen: buying('VoucherListScreen', 'none'),
      VoucherPointVendorList: member(() => require('./buy/sellers').VoucherPointVendorList, 'none'),
    },
    {status: CUSTOMER, also: 'points'},
  ),
  BalanceVoucherScreen: stack(
    'BusinessBalanceVoucher',
    {BusinessBalanceVoucher: balance('BusinessBalanceVoucher'), ...voucherRoutes},
    {status: ASSOCIATE, also: 'points'},
  ),
  BalanceQelmVoucherScreen: stack(
    'BusinessBalanceQelmVoucher',
    {BusinessBalanceQelmVoucher: balance('QelmBalance'), ...voucherRoutes},
    {also: 'points'},
  ),
  BalanceRecharge: stack(
    'CustomerBalanceRecharge',
    {CustomerBalanceRecharge: balance('RechargeBalance'), ...rechargeRoutes},
    {also: 'points'},
  ),
  BalanceRechargePoint: stack(
    'BusinessBalanceRechargePoint',
    {BusinessBalanceRechargePoint: balance('BusinessRechargeBalance'), ...rechargeRoutes},
    {also: 'points'},
  ),
  BalanceRechargeMerchant: stack('BalanceRechargeMerchant', merchantRoutes, {also: 'points'}),
  BalanceRechargeMerchantScreen: stack('BalanceRechargeMerchant', merchantRoutes, {also: 'points'}),
  BalanceSubscription: stack('BusinessBalanceSubscription', subscriptionRoutes, {also: 'points'}),
  BalanceSubscriptionScreen: stack('BusinessBalanceSubscription', subscriptionRoutes, {also: 'points'}),
};

/**
 * For opening these screens outside the stack of a balance. Of `walletRoutes` it takes just the
 * two history routes; the forms for withdrawing earnings aren't included.
 */
export const mainWalletRoutes = {
  WithdrawBankScreen: member(() => require('./WithdrawBankScreen').WithdrawBankScreen),
  EarningHistoryScreen: history,
  'History Details': details,
  ...deskRoutes,
};
