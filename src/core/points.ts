import {main, second, succeeded, type MainApiAnswer} from './servers';
import {otherwise} from './user';

/** All point balances of a user, in taka. */
export type BalanceRecord = {
  /** Earning points. */
  balance: number;
  /** Voucher points. */
  balancePayout: number;
  /** Recharge points. */
  preRegBalance: number;
  creditPoint: number;
  /** Subscription points. */
  balanceCoupon: number;
  /** Recharge merchant points. */
  balanceMerchant: number;
  /** What the mobile-wallet and bank agent desk can withdraw. */
  balanceSecondary: number;
  /** What a cash point agent can withdraw. */
  balanceShopping: number;
};

export const askBalances = (uid: number) =>
  second.post<BalanceRecord>('/api/myBalance', {uid}, {sk: true, rt: true}).then(({data}) => data);

export const balanceLoad = (uid: number) => otherwise(null, askBalances(uid));

/** Whether the balance covers the amount. */
export const isBalance = (uid: number, amount: number | string, fetchType: 'recharge') =>
  otherwise(
    'failed' as const,
    second.post<{isFound: boolean}>('/api/isBalance', {uid, fetchType, amount}, {sk: true, rt: true}).then(({data}) => data.isFound),
  );

type Balance = MainApiAnswer & {balance: number};

export const LoadQelmBalance = (uid: number) =>
  otherwise(undefined, main<Balance>('qelmapi/getQelmBalance', {uid}).then(answer => succeeded(answer) && answer.balance));

export const DriveOfferbalanceLoad = (uid: number) =>
  otherwise(undefined, main<Balance>('drivewithdraw?DriveOfferbalanceLoad=1', {uid}).then(({balance}) => balance));

export const getMyVoucherPoint = (id: number) => otherwise('Failed' as const, second.get<Record<string, any>>(`/api/getVoucherPointVendor/${id}`));
