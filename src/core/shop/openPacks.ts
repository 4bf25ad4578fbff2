import {currentUser} from '../member/session';
import {countsNow} from '../messages/bubbles';
import {openRoute} from '../routes/openRoute';
import {queryClient} from '../servers/queries';

type Rights = {
  /** Null where nobody knows. */
  may: () => boolean | null | Promise<boolean | null>;
  refuse: () => unknown;
};
const all: Rights = {may: () => true, refuse: () => {}};

/**
 * Opens a member's drive packs. Those that have come wait for an answer, which pays the cashback, so they come first; also
 * for members who may order none now, but could before.
 */
export async function openPacks({may, refuse} = all) {
  if (Number(countsNow(currentUser()!.id).spsellerrequest) > 0) return openRoute('RechargeSpecialPackTabScreen', {tab: 'pending'});
  const allowed = await may();
  if (allowed) return openRoute('RechargeSpecialPackTabScreen');
  if (allowed === null) return;
  // Some may have come since the last count. The badge tells it then, and the next press leads there.
  void queryClient.invalidateQueries({queryKey: ['bubbles']});
  return refuse();
}
