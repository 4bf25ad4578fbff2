import {currentUser, isAssociate, useUser} from '../member/session';
import {queryClient, useLoad} from '../servers/queries';
import {main, otherwise, unusable, withToken} from '../servers/servers';

/** The home screens and the shop ask at different addresses. */
const addresses = {home: 'url/getResellerStatus?getResellerStatus=1', shop: 'url?getResellerStatus=1'} as const;

/** Whether a member resells: 0 doesn't, 1 does. For customers on trial `timer` tells how long they still can. */
type Standing = {role: number; timer?: string};

const roleQuery = (uid: number | undefined, place: keyof typeof addresses) => ({
  queryKey: ['priceRole', uid],
  async queryFn(): Promise<Standing> {
    const ask = (token: string | null) => main<{ResellerStatus?: number | string; timer?: string} | null>(addresses[place], {uid, token});
    const answer = await withToken(ask);
    const role = Number(answer?.ResellerStatus ?? NaN);
    if (Number.isNaN(role)) throw unusable('No price role');
    return {role, timer: answer?.timer};
  },
});

/** Fails when the server doesn't say. */
export const askPriceRole = async (uid: number) => (await queryClient.ensureQueryData(roleQuery(uid, 'home'))).role;
export const reloadPriceRole = (uid: number) => queryClient.fetchQuery(roleQuery(uid, 'home'));

/** Which prices the user sees; `otherwise` holds for guests and until the server has answered. */
export function usePriceRole(otherwise: number | undefined, {enabled = true} = {}) {
  const uid = useUser()?.id;
  const {queryKey, queryFn} = roleQuery(uid, 'home');
  const {data} = useLoad(queryKey, queryFn, {enabled: enabled && uid !== undefined});
  return data?.role ?? otherwise;
}

/** Whether the shop takes the member for a reseller; 0 for all but associates, and when it doesn't say. */
export async function askShopRole() {
  const user = currentUser();
  return user && isAssociate(user)
    ? otherwise(
        0,
        queryClient.ensureQueryData(roleQuery(user.id, 'shop')).then(({role}) => role),
      )
    : 0;
}

/** How the signed-in member stands with the shop. Most of its pages take that for associates alone. */
export function useReselling({everyone = true} = {}) {
  const user = useUser();
  const counts = !!user && (everyone || isAssociate(user));
  const {queryKey, queryFn} = roleQuery(user?.id, 'shop');
  const {data, failed, reload} = useLoad(queryKey, queryFn, {enabled: counts});
  return {...(counts && data), failed, reload};
}

/** The prices of the shop's lists; all but associates see those of `otherwise`. */
export const useShopRole = (otherwise: number) => useReselling({everyone: false}).role ?? otherwise;
