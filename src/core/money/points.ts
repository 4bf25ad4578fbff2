import {deviceCode} from '../member/otp';
import {currentUser, isAssociate, useUser} from '../member/session';
import {openRoute, type PlainRoute} from '../routes/openRoute';
import {queryClient, useLoad} from '../servers/queries';
import {main, mainPost, otherwise, second, succeeded, unusable, type MainApiAnswer} from '../servers/servers';
import {accepted} from '../ui/useAction';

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
    second
      .post<{isFound: boolean} | null>('/api/isBalance', {uid, fetchType, amount}, {sk: true, rt: true})
      .then(({data}) => data?.isFound),
  );

type Balance = MainApiAnswer & {balance: number};

export const LoadQelmBalance = (uid: number) =>
  otherwise(
    undefined,
    main<Balance>('qelmapi/getQelmBalance', {uid}).then(answer => succeeded(answer) && answer.balance),
  );

const askDriveOffer = (uid: number) => main<Balance>('drivewithdraw?DriveOfferbalanceLoad=1', {uid}).then(({balance}) => balance);
export const DriveOfferbalanceLoad = (uid: number) => otherwise(undefined, askDriveOffer(uid));

export const getMyVoucherPoint = (id: number) =>
  otherwise('Failed' as const, second.get<Record<string, any>>(`/api/getVoucherPointVendor/${id}`));

/** The answer of either server to a request that moves points: `code` 200 or `success` 1 means done. */
type MoneyAnswer = (MainApiAnswer & {code?: number | string; trxId?: string | number} & Partial<BalanceRecord>) | null;

/** What became of a request that moves points or asks for some. */
export type Outcome =
  | {done: true; message?: string; trxId?: string | number; balances?: Partial<BalanceRecord>; answer?: Record<string, any>}
  | {done: false; message?: string; title?: string};

/** Reads such an answer; fails when it doesn't say whether it's done. Where there's a code, that alone decides. */
export function outcomeIn(answer: MoneyAnswer): Outcome {
  const coded = (answer?.code ?? null) !== null;
  if (!coded && (answer?.success ?? null) === null) throw unusable('No verdict');
  const {code, message, trxId} = answer!;
  if (coded ? Number(code) !== 200 : !succeeded(answer)) return {done: false, message};
  const held = Object.entries(answer!).filter(([name, value]) => name in pockets && Number.isFinite(Number(value ?? NaN)));
  return {done: true, message, trxId, balances: Object.fromEntries(held), answer: answer!};
}

/** Asks the second API server to move points. */
export const moveByToken = async (path: `/api/${string}`, {id}: {id: number}, body: object, {sk = false} = {}) =>
  outcomeIn((await second.post<MoneyAnswer>(path, {userId: id, ...body}, {rt: true, sk})).data);

/** Asks the main API server, which knows the phone by its device code and wants that in the body, too. */
export async function moveByDevice(
  action: Parameters<typeof mainPost>[0],
  {id}: {id: number},
  body: object,
  codeAs: 'rt' | 'token' = 'rt',
) {
  const token = await deviceCode();
  return outcomeIn(await mainPost<MoneyAnswer>(action, {userId: id, ...body, [codeAs]: token}, {uid: id, token}));
}

type Kind = {
  name: string;
  /** Where its movements stand, if a list shows them. */
  history?: {table: string; title: string};
  /** Its page; customers and associates may have one each. */
  home?: PlainRoute | readonly [customer: PlainRoute, associate: PlainRoute];
  /** For what the servers don't tell with all the others. */
  ask?: (uid: number) => Promise<number>;
};
const kind = (name: string, home?: Kind['home'], table?: string, title = '', ask?: Kind['ask']): Kind => ({
  name,
  home,
  ask,
  history: table ? {table, title} : undefined,
});

/** The kinds of points that a member holds, by their names in the balance record. */
export type Pocket =
  | 'balance'
  | 'balancePayout'
  | 'preRegBalance'
  | 'balanceMerchant'
  | 'balanceCoupon'
  | 'qelm'
  | 'balanceSecondary'
  | 'balanceShopping'
  | 'driveOffer';

export const pockets: Record<Pocket, Kind> = {
  balance: kind('উপার্জিত পয়েন্টস', ['Balance', 'BalanceScreen'], 'accounts_earning', 'আপনার উপার্জনের হিস্ট্রি'),
  balancePayout: kind('ভাউচার পয়েন্টস', ['BalanceVoucher', 'BalanceVoucherScreen'], 'accounts_voucher', 'ভাউচার ট্রানজেকশন হিস্ট্রি'),
  preRegBalance: kind('রিচার্জ পয়েন্টস', 'BalanceRecharge', 'accounts_recharge_point', 'আপনার রিচার্জ পয়েন্টস হিস্ট্রি'),
  balanceMerchant: kind('মার্চেন্ট পয়েন্টস', 'BalanceRechargeMerchant', 'accounts_recharge_merchant', 'আপনার মার্চেন্ট ট্রানজেকশন হিস্ট্রি'),
  balanceCoupon: kind('সাবসক্রিপশন ফি', 'BalanceSubscription', 'accounts_subs_fee', 'আপনার সাবসক্রিপশন ফি ট্রানজেকশন হিস্ট্রি'),
  qelm: kind('QELM ভাউচার পয়েন্টস', 'BalanceQelmVoucherScreen', 'accounts_qelm', 'QELM ট্রানজেকশন হিস্ট্রি', async uid =>
    // A refusal may bring a balance of 0, which isn't the member's.
    Number(accepted(await main<Balance>('qelmapi/getQelmBalance', {uid})).balance ?? NaN),
  ),
  balanceSecondary: kind('ব্যবহারযোগ্য ব্যালেন্স'),
  balanceShopping: kind('উত্তোলনযোগ্য ব্যালেন্স'),
  driveOffer: {...kind('উত্তোলনযোগ্য ব্যালেন্স'), ask: async uid => Number((await askDriveOffer(uid)) ?? NaN)},
};

/** Opens the page of a kind of points. */
export function openPocket(pocket: Pocket) {
  const {home} = pockets[pocket];
  const associate = isAssociate(currentUser());
  if (home) openRoute(typeof home === 'string' ? home : home[associate ? 1 : 0]);
}

/** The list of what has moved in a pocket, under its usual title or another. */
export const historyOf = (pocket: Pocket, title?: string) => {
  const {history} = pockets[pocket];
  return history && (['EarningHistoryScreen', {tableName: {...history, ...(title && {title})}}] as const);
};
export function openHistory(...which: Parameters<typeof historyOf>) {
  const history = historyOf(...which);
  if (history) openRoute(...history);
}

/** One request tells most balances, so they're kept together. */
const pointsQuery = (pocket: Pocket, uid: number) => {
  const {ask} = pockets[pocket];
  return {
    queryKey: ['points', uid, ask ? pocket : 'together'],
    queryFn: async (): Promise<Partial<Record<Pocket, unknown>>> => (ask ? {[pocket]: await ask(uid)} : ((await askBalances(uid)) ?? {})),
  };
};

/** A balance that isn't there is none: it mustn't look like 0. */
const pointsIn = (held: Partial<Record<Pocket, unknown>> | undefined, pocket: Pocket) => {
  const points = Number(held?.[pocket] ?? NaN);
  return Number.isNaN(points) ? undefined : points;
};

/** What a pocket holds at this moment; fails when the server doesn't say. */
export async function askPoints(pocket: Pocket, uid: number) {
  const points = pointsIn(await queryClient.fetchQuery(pointsQuery(pocket, uid)), pocket);
  if (points === undefined) throw unusable('No balance');
  return points;
}

/** After points have moved, or may have: the balances that came with the answer stand at once, and the others are asked for anew. */
export function renewPoints(uid: number, balances: Partial<BalanceRecord> = {}) {
  void queryClient.resetQueries({
    queryKey: ['points', uid],
    predicate: ({queryKey}) => queryKey[2] !== 'together' || !Object.keys(balances).length,
  });
  if (!Object.keys(balances).length) return;
  const {queryKey} = pointsQuery('balance', uid);
  queryClient.setQueryData(queryKey, balances);
  void queryClient.invalidateQueries({queryKey});
}

/** After points have moved, or may have: the histories, and whatever else shows it, are asked for anew. An old one would say that nothing has. */
export function renewLists(uid: number, lists: readonly string[] = []) {
  for (const list of ['movements', ...lists]) void queryClient.resetQueries({queryKey: [list, uid]});
}

/** What a pocket of the signed-in user holds, for a screen to show. */
export function usePoints(pocket: Pocket) {
  const uid = useUser()?.id;
  const {queryKey, queryFn} = pointsQuery(pocket, uid!);
  const {data: held, busy, failed, reload} = useLoad(queryKey, queryFn, {enabled: uid !== undefined});
  const data = pointsIn(held, pocket);
  return {data, busy, failed: failed || (held !== undefined && data === undefined && !busy), reload};
}
