import {settings} from '../../settings';
import {getLocalStorageData, parse, removeLocalStorageData, setLocalStorageData} from '../device/store';
import {currentUser} from '../member/session';
import {openRoute, presence} from '../routes/openRoute';
import {getFrom} from '../servers/servers';
import {tell} from '../ui/ask';

/** How the support center knows a person: type 0 is a customer, any other staff. */
export type SupportUser = {type: number | string; mobile?: string; room?: unknown};

/** Who last visited the support center on this phone: a guest is known by it. */
const KEY = 'support_center';

/** Opens the support center where the user left it. */
export async function SupportCenter() {
  const number = currentUser()?.number ?? parse<SupportUser>(await getLocalStorageData(KEY))?.mobile;
  if (!number) return openRoute('CreateToken', {user: null, room: null});
  const there = presence();
  let user: SupportUser | null;
  try {
    user = await getFrom(`${settings.support}/api/users/${encodeURIComponent(number)}`);
  } catch {
    await tell({title: 'Support Server disconnected!. Please try again later.'});
    return;
  }
  if (user) await setLocalStorageData(KEY, JSON.stringify(user));
  else await removeLocalStorageData(KEY);
  if (!there()) return;
  if (user && Number(user.type) !== 0) return openRoute('SupportDashboard');
  return openRoute(user?.room ? 'SupportChat' : 'CreateToken', {user, room: user?.room ?? null});
}
