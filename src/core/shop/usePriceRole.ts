import {useUser} from '../member/session';
import {queryClient, useLoad} from '../servers/queries';
import {main, unusable, withToken} from '../servers/servers';

const roleQuery = (uid: number | undefined) => ({
  queryKey: ['priceRole', uid],
  async queryFn() {
    const ask = (token: string | null) => main<{ResellerStatus?: number | string} | null>('url/getResellerStatus?getResellerStatus=1', {uid, token});
    const answer = await withToken(ask);
    const role = Number(answer?.ResellerStatus ?? NaN);
    if (Number.isNaN(role)) throw unusable('No price role');
    return role;
  },
});

/** Whether a member resells: 0 doesn't, 1 does. Fails when the server doesn't say. */
export const askPriceRole = (uid: number) => queryClient.ensureQueryData(roleQuery(uid));
export const reloadPriceRole = (uid: number) => queryClient.fetchQuery(roleQuery(uid));

/** Which prices the user sees; `otherwise` holds for guests and until the server has answered. */
export function usePriceRole(otherwise: number | undefined, {enabled = true} = {}) {
  const uid = useUser()?.id;
  const {queryKey, queryFn} = roleQuery(uid);
  const {data} = useLoad(queryKey, queryFn, {enabled: enabled && uid !== undefined});
  return data ?? otherwise;
}
