import {ASSOCIATE, currentUser, useUser} from '../member/session';
import {queryClient, useLoad} from '../servers/queries';
import {main, otherwise, unusable, withToken} from '../servers/servers';

/** The home screens and the shop ask at different addresses. */
const addresses = {home: 'url/getResellerStatus?getResellerStatus=1', shop: 'url?getResellerStatus=1'} as const;

const roleQuery = (uid: number | undefined, place: keyof typeof addresses) => ({
  queryKey: ['priceRole', uid],
  async queryFn() {
    const ask = (token: string | null) => main<{ResellerStatus?: number | string} | null>(addresses[place], {uid, token});
    const answer = await withToken(ask);
    const role = Number(answer?.ResellerStatus ?? NaN);
    if (Number.isNaN(role)) throw unusable('No price role');
    return role;
  },
});

/** Whether a member resells: 0 doesn't, 1 does. Fails when the server doesn't say. */
export const askPriceRole = (uid: number) => queryClient.ensureQueryData(roleQuery(uid, 'home'));
export const reloadPriceRole = (uid: number) => queryClient.fetchQuery(roleQuery(uid, 'home'));

/** Which prices the user sees; `otherwise` holds for guests and until the server has answered. */
export function usePriceRole(otherwise: number | undefined, {enabled = true} = {}) {
  const uid = useUser()?.id;
  const {queryKey, queryFn} = roleQuery(uid, 'home');
  const {data} = useLoad(queryKey, queryFn, {enabled: enabled && uid !== undefined});
  return data ?? otherwise;
}

/** Whether the shop takes the member for a reseller; 0 for all but associates, and when it doesn't say. */
export async function askShopRole() {
  const user = currentUser();
  return user && Number(user.status) === ASSOCIATE ? otherwise(0, queryClient.ensureQueryData(roleQuery(user.id, 'shop'))) : 0;
}

/** The same within the shop, where most pages take it for associates alone: all others see `otherwise`. */
export function useShopRole(otherwise: number, {everyone = false} = {}) {
  const user = useUser();
  const counts = !!user && (everyone || Number(user.status) === ASSOCIATE);
  const {queryKey, queryFn} = roleQuery(user?.id, 'shop');
  const {data} = useLoad(queryKey, queryFn, {enabled: counts});
  return (counts ? data : undefined) ?? otherwise;
}
