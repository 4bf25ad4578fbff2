import {currentUser} from '../core/member/session';
import {openRoute, presence, type PlainRoute} from '../core/routes/openRoute';
import {main, Refusal} from '../core/servers/servers';

const routes: Partial<Record<string, PlainRoute>> = {notapplied: 'OutletCashPointApplicationForm', active: 'OutletCashPoint'};

/** Leads an owner to the cash point or to its application, or says why neither is open. */
export async function openCashPoint() {
  const isHere = presence();
  const {cashpointStatus} = await main<{cashpointStatus?: string}>('other?getCashpointApplicationStatus=1', {uid: currentUser()!.id});
  const route = routes[String(cashpointStatus)];
  if (!route)
    throw new Refusal(
      cashpointStatus === 'pending' ? 'আপনার আবেদনটি প্রক্রিয়াধীন রয়েছে।' : 'আপনার ক্যাশ পয়েন্ট একাউন্ট বন্ধ করা হয়েছে।',
      'Not Access!',
    );
  if (isHere()) openRoute(route);
}
