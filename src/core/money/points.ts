import {deviceCode} from '../member/otp';
import {useUser} from '../member/session';
import {queryClient, useLoad} from '../servers/queries';
import {main, mainPost, otherwise, second, succeeded, type MainApiAnswer} from '../servers/servers';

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

/** The answer of either server to a request that moves points: `code` 200 or `success` 1 means done. */
export type MoneyAnswer = (MainApiAnswer & {code?: number | string; trxId?: string | number}) | null;

/** Asks the second API server to move points. */
export const moveByToken = async (path: `/api/${string}`, {id}: {id: number}, body: object) =>
  (await second.post<MoneyAnswer>(path, {userId: id, ...body}, {rt: true})).data;

/** Asks the main API server, which knows the phone by its device code and wants that in the body, too. */
export async function moveByDevice(action: Parameters<typeof mainPost>[0], {id}: {id: number}, body: object, codeAs: 'rt' | 'token' = 'rt') {
  const token = await deviceCode();
  return mainPost<MoneyAnswer>(action, {userId: id, ...body, [codeAs]: token}, {uid: id, token});
}

const inRecord = (field: keyof BalanceRecord) => async (uid: number) => (await askBalances(uid))?.[field];

type Kind = {name: string; ask: (uid: number) => Promise<unknown>; history?: {table: string; title: string}};
const kind = (name: string, ask: Kind['ask'], table?: string, title = ''): Kind => ({name, ask, history: table ? {table, title} : undefined});
const askQelm = async (uid: number) => (await main<Balance>('qelmapi/getQelmBalance', {uid})).balance;

/** The kinds of points that a member holds: what they're called, how to ask for them, and where their movements stand, if a list shows them. */
export const pockets = {
  balance: kind('উপার্জিত পয়েন্টস', inRecord('balance'), 'accounts_earning', 'আপনার উপার্জনের হিস্ট্রি'),
  balancePayout: kind('ভাউচার পয়েন্টস', inRecord('balancePayout'), 'accounts_voucher', 'ভাউচার ট্রানজেকশন হিস্ট্রি'),
  preRegBalance: kind('রিচার্জ পয়েন্টস', inRecord('preRegBalance'), 'accounts_recharge_point', 'আপনার রিচার্জ পয়েন্টস হিস্ট্রি'),
  balanceMerchant: kind('মার্চেন্ট পয়েন্টস', inRecord('balanceMerchant'), 'accounts_recharge_merchant', 'আপনার মার্চেন্ট ট্রানজেকশন হিস্ট্রি'),
  balanceCoupon: kind('সাবসক্রিপশন ফি', inRecord('balanceCoupon'), 'accounts_subs_fee', 'আপনার সাবসক্রিপশন ফি ট্রানজেকশন হিস্ট্রি'),
  qelm: kind('QELM ভাউচার পয়েন্টস', askQelm, 'accounts_qelm', 'QELM ট্রানজেকশন হিস্ট্রি'),
};
export type Pocket = keyof typeof pockets;

const pointsQuery = (pocket: Pocket, uid: number | undefined) => ({
  queryKey: ['points', uid, pocket],
  async queryFn() {
    const points = Number((await pockets[pocket].ask(uid!)) ?? NaN);
    // An answer without the balance is none: it mustn't look like 0.
    if (Number.isNaN(points)) throw new Error('No balance');
    return points;
  },
});

/** What a pocket holds at this moment; fails when the server doesn't say. */
export const askPoints = (pocket: Pocket, uid: number) => queryClient.fetchQuery(pointsQuery(pocket, uid));

/** Takes over the balances that came with a transfer's answer: the screens show them at once. */
export function keepPoints(uid: number, answer: MoneyAnswer & Partial<BalanceRecord> | null) {
  if (Number(answer?.code) !== 200) return;
  for (const pocket of ['balance', 'balancePayout'] as const) {
    const points = Number(answer![pocket] ?? NaN);
    if (!Number.isNaN(points)) queryClient.setQueryData(pointsQuery(pocket, uid).queryKey, points);
  }
}

/** What a pocket of the signed-in user holds, for a screen to show. */
export function usePoints(pocket: Pocket) {
  const uid = useUser()?.id;
  const {queryKey, queryFn} = pointsQuery(pocket, uid);
  return useLoad(queryKey, queryFn, {enabled: uid !== undefined});
}
