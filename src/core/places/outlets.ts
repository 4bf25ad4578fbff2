import {lookUpFailed} from '../member/user';
import type {Row} from '../servers/lists';
import {Failure, second, unusable} from '../servers/servers';
import type {Option} from '../ui/Choice';

export type Outlet = Row & {uid: number; status: number; shopNumber: string; shopName: string; discount: number; locationGeo?: string};

/** What outlets can be, such as a pharmacy, to choose from. */
export async function askOutletKinds() {
  const {data} = await second.get<Row[]>('/api/shopCategory');
  if (!Array.isArray(data)) throw unusable('No categories');
  return data.map(({id, name}): Option<number> => ({value: id, label: name}));
}

/** The member's own outlet, whatever its status; null when there's none. */
export async function askOwnOutlet(userId: number) {
  const {data, empty} = await second.get<Outlet | null>(`/api/getOutletShopInfo/${userId}`).catch(failure => {
    if (failure instanceof Failure && failure.status === 404) return {data: null, empty: true};
    throw failure;
  });
  // The word null isn't an answer: owners would read that they have no outlet.
  if (!empty && !data?.id) throw unusable('No outlet');
  return data;
}

/** The same; null, too, after telling the user, when it can't be had. */
export const OutletShopInfo = (userId: number) =>
  askOwnOutlet(userId).catch(async failure => {
    await lookUpFailed(failure);
    return null;
  });

// Status 200 means that the number is an outlet's; other answers mean that it isn't.
const byNumber = (shopNumber: string) => second.get<Outlet | null>(`/api/getOutletShop/${encodeURIComponent(shopNumber)}`);
/** The outlet with this number; null when it's no outlet's. */
export const askOutlet = (shopNumber: string) => byNumber(shopNumber).then(({status, data}) => (status === 200 && data?.uid ? data : null));
export const CheckOutletShopNumber = (shopNumber: string) => byNumber(shopNumber).catch(lookUpFailed);
export const CheckOutletShopNumberAndCashPointPermission = (shopNumber: string) =>
  second.get<Outlet | null>(`/api/getOutletShopWithCashPoint/${encodeURIComponent(shopNumber)}`).catch(lookUpFailed);
