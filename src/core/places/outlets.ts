import {lookUpFailed} from '../member/user';
import type {Row} from '../servers/lists';
import {second} from '../servers/servers';

export type Outlet = Row & {uid: number; status: number; shopNumber: string; shopName: string; discount: number; locationGeo?: string};

/** The outlet of its owner; null, after telling the user, when it can't be had. */
export const OutletShopInfo = (userId: number) =>
  second.get<Outlet>(`/api/getOutletShopInfo/${userId}`).then(
    ({data}) => data,
    async failure => {
      await lookUpFailed(failure);
      return null;
    },
  );

// Status 200 means that the number is an outlet's; other answers mean that it isn't.
export const CheckOutletShopNumber = (shopNumber: string) =>
  second.get<Outlet>(`/api/getOutletShop/${encodeURIComponent(shopNumber)}`).catch(lookUpFailed);
export const CheckOutletShopNumberAndCashPointPermission = (shopNumber: string) =>
  second.get<Outlet>(`/api/getOutletShopWithCashPoint/${encodeURIComponent(shopNumber)}`).catch(lookUpFailed);
