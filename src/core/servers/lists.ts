import {main, otherwise, second, unusable, type MainApiAnswer} from './servers';

/** A row as the server sends it; its id is the cursor of the next page. */
export type Row = {id: number} & Record<string, any>;

/** An answer's rows. A server says no where there are none, with or without a word, or writes null; anything else without rows is a failure, which leaves a list as it is. */
export function rowsOf(rows: Row[] | null | undefined, {success}: MainApiAnswer) {
  if (Array.isArray(rows)) return rows;
  if (rows !== null && Number(success ?? NaN) !== 0) throw unusable('No rows');
  return [];
}

/** A list of the main server that tells its first page from those behind it; `rows` is what its answers call them. */
export const mainList = (action: Parameters<typeof main>[0], rows: string) => async (uid: number | undefined, last?: Row) => {
  const answer = await main<MainApiAnswer & Record<string, any>>(`${action}=${last ? 'last' : 'first'}` as typeof action, {
    uid,
    lastid: last?.id,
  });
  return rowsOf(answer[rows], answer);
};

/** How an endpoint reads the cursor. */
export type FetchFor = '' | 'after' | 'before' | 'bKash' | 'Nagad';
/** Status numbers that pick the rows of one tab. */
export type Types = number[];

const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/**
 * A list of the second API server. Called, it gives the rows or "done", which stands for an empty page and for a
 * failure, and rows come `delay` ms after the answer. Screens take `ask`, which gives an empty list or fails, and doesn't wait.
 */
function listFetcher<Args extends unknown[]>(delay: number, request: (...args: Args) => Promise<{data: Row[]}>) {
  const ask = async (...args: Args) => {
    const {data} = await request(...args);
    // A record in a list's place is a refusal; nothing or a word means that there are no rows.
    if (data && typeof data === 'object' && !Array.isArray(data)) throw unusable('no list');
    return Array.isArray(data) ? data : [];
  };
  const fetcher = async (...args: Args) => {
    const rows = await otherwise([], ask(...args));
    if (!rows.length) return 'done';
    await wait(delay);
    return rows;
  };
  return Object.assign(fetcher, {ask});
}
const post = (path: string, body: object) => second.post<Row[]>(path, body);

export const getNotificationData = listFetcher(500, (notificationId: number, userTypes: number[], fetchFor: FetchFor, uid: number) =>
  post('/api/notification/fetchNotification', {notificationId, userTypes, fetchFor, uid}),
);
export const getAdminMessageData = listFetcher(300, (notificationId: number, fetchFor: FetchFor, flag: number, messageType: string) =>
  post('/api/message/fetchAdminMessage', {notificationId, fetchFor, flag, messageType}),
);

export const getEarningData = listFetcher(1500, (fetchId: number, userId: number, fetchFor: FetchFor, fetchType: string) =>
  post('/api/accountHistory', {fetchId, userId, fetchFor, fetchType}),
);
export const getWithdrawHistoryData = listFetcher(
  1000,
  (fetchId: number, userId: number, fetchFor: FetchFor, fetchType: 'bKash' | 'Nagad') =>
    post('/api/withdrawHistory', {fetchId, userId, fetchFor, fetchType}),
);
export const getMyChannelData = listFetcher(1500, (fetchId: number, userId: number, fetchFor: FetchFor, type: 1 | 2 | 3) =>
  post('/api/fetchMyChanel', {fetchId, userId, fetchFor, type}),
);

export const getRechargeHistory = listFetcher(300, (fetchId: number, fetchFor: FetchFor, uid: number) =>
  post('/api/getRechargeHistory', {fetchId, fetchFor, uid}),
);
export const getRechargeCommissionHistory = listFetcher(300, (fetchId: number, fetchFor: FetchFor, uid: number) =>
  post('/api/getRechargeCommissionHistory', {fetchId, fetchFor, uid}),
);
export const getRechargeRegularOffer = listFetcher(300, (fetchId: number, fetchFor: FetchFor, operator: string, pack: string) =>
  post('/api/getRechargeRegularOffer', {fetchId, fetchFor, operator, pack}),
);

export const getSpecialPackVendorHistory = listFetcher(10, (fetchId: number, fetchFor: FetchFor, uid: number, types: Types, path: string) =>
  post(path, {fetchId, fetchFor, uid, types}),
);
export const getSpecialPackOrder = listFetcher(300, (fetchId: number, fetchFor: FetchFor, uid: number, status: number, path: string) =>
  post(path, {fetchId, fetchFor, uid, status}),
);

export const getNewsFeed = listFetcher(0, (notificationId: number, fetchFor: FetchFor, status: 0 | 1, path: string) =>
  post(path, {notificationId, fetchFor, status}),
);
export const getComments = listFetcher(0, (notificationId: number, fetchFor: FetchFor, newsFeedId: number, path: string) =>
  post(path, {notificationId, fetchFor, newsFeedId}),
);
export const getReplys = listFetcher(500, (path: string) => second.get<Row[]>(path));
export const getPins = listFetcher(0, (path: string) => second.get<Row[]>(path));
export const getReactUsers = listFetcher(300, (userTypes: (number | string)[]) => post('/api/newsFeed/reactUsers', {userTypes}));
/** Sets a reaction, or without `react` takes it back; the answer is the updated post. */
export async function setReacts(record: {userId: number; newsFeedId: number; react?: string}, path: string) {
  const post = await otherwise(
    null,
    second.post<Record<string, any>>(path, record).then(({data}) => data),
  );
  if (!post || post.length === 0) return 'done';
  await wait(300);
  return post;
}

export const getTV = listFetcher(300, () => second.get<Row[]>('/api/tv'));

export const getOutletProductsByUser = listFetcher(300, (fetchId: number, fetchFor: FetchFor, uid: number) =>
  post('/api/getOutletProductsByUser', {fetchId, fetchFor, uid}),
);
export const getOutletProductsByShop = listFetcher(300, (fetchId: number, fetchFor: FetchFor, shopId: number, category: string) =>
  post('/api/getOutletProductsByShop', {fetchId, fetchFor, shopId, category}),
);

const nearby = (path: string) =>
  listFetcher(
    300,
    (fetchId: number, fetchFor: FetchFor, latitude: number, longitude: number, latitude1: number, longitude1: number, category: string) =>
      post(path, {fetchId, fetchFor, latitude, longitude, latitude1, longitude1, category}),
  );
export const getOutletNearbyProducts = nearby('/api/getOutletNearbyProducts');
export const getOutletNearbyShop = nearby('/api/getOutletNearbyShop');

const byStatus = () =>
  listFetcher(300, (fetchId: number, fetchFor: FetchFor, uid: number, types: Types, path: string) =>
    post(path, {fetchId, fetchFor, uid, types}),
  );
export const getOutletOrderInfo = byStatus();
export const getBkashAgentHistory = byStatus();
export const getbnWithdrawData = byStatus();

/** One record, or null when it can't be had. */
const single = (path: string) =>
  otherwise(
    null,
    second.get<Row>(path).then(({data}) => data),
  );
export const getBuySaleNotification = (id: number) => single(`/api/buySale/${id}`);
export const getNewFeedNotification = (id: number) => single(`/api/newsFeed/${id}`);
export const getOnDemandNotification = (id: number) => single(`/api/onDemand/${id}`);

/** What points are sold for; each way to pay has a family of its own. */
export const getVoucherOffers = listFetcher(0, (family: string) => second.get<Row[]>(`/api/voucher/${family}`));
const sellers = listFetcher(0, () => second.get<Row[]>('/api/getVoucherPointVendorList'));
/** The members who sell voucher points; null when they can't be had. `ask` fails then. */
export const getVoucherPointVendorList = Object.assign(() => otherwise(null, sellers.ask()), {ask: sellers.ask});

/** A list that comes at once. Called, it's empty when it can't be had; `ask` fails then. */
function wholeList<Args extends unknown[]>(request: (...args: Args) => Promise<{data: Row[]}>) {
  const ask = async (...args: Args) => {
    const {data} = await request(...args);
    return Array.isArray(data) ? data : [];
  };
  return Object.assign((...args: Args) => otherwise([], ask(...args)), {ask});
}
export const getSpecialRechargePack = wholeList((fetchId: number, fetchFor: FetchFor, operator: string, pack: string) =>
  post('/api/getSpecialPack', {fetchId, fetchFor, operator, pack}),
);
export const getSpecialPackHistory = wholeList((fetchId: number, fetchFor: FetchFor, uid: number, types: Types, path: string) =>
  post(path, {fetchId, fetchFor, uid, types}),
);
export const getMyLocationHistoryData = wholeList((uid: number) => second.get<Row[]>(`/api/getMyLocationHistoryData/${uid}`));
