import {settings} from '../../settings';
import {getLocalStorageData, parse, removeLocalStorageData, setLocalStorageData} from '../device/store';
import {currentUser} from '../member/session';
import {openRoute, presence} from '../routes/openRoute';
import {heed, restOf} from '../servers/servers';
import {tell} from '../ui/ask';
import {dialogPresence} from '../ui/present';

type Id = number | string;

/** How the support center knows a person: type 0 is a customer, 1 a supervisor, any other a supporter. */
export type SupportUser = {id: Id; name: string; mobile: string; type: number | string; problemType?: string; room?: SupportRoom | null};

/** What a customer and the support center have to settle. Steps send it back whole, with what they change. */
export type SupportRoom = {
  id: Id;
  /** By which the connection knows it. */
  token: string;
  name: string;
  problemType?: string;
  problem_text?: string;
  /** The customer, and who holds it of the staff. */
  sender: Id;
  reciver?: Id | null;
  status: number | string;
  priority?: string | null;
  /** What was said last, by whom and when, and how much of it is unread. */
  text?: string | null;
  sid?: Id | null;
  message_at?: string | null;
  count?: number | string | null;
  avatar?: string | null;
  /** Why it was turned down. */
  reject_comments?: string | null;
  review?: number | string | null;
  comments?: string | null;
};

export const supportServer = restOf(settings.support);

export const isSupporter = (person?: SupportUser | null) => Number(person?.type) > 0;

/** Whom the server knows by a mobile number, with the room in which they wait or write; null for nobody. */
export async function askPerson(number: string) {
  const person = await supportServer.get<SupportUser | null>(`/api/users/${encodeURIComponent(number)}`);
  return person?.id === undefined ? null : person;
}

/** Who last visited the support center on this phone: a guest is known by it. */
const KEY = 'support_center';
export const keepVisitor = (user: SupportUser) => setLocalStorageData(KEY, JSON.stringify(user));
export const forgetVisitor = () => removeLocalStorageData(KEY);
export const knownVisitor = async () => parse<SupportUser>(await getLocalStorageData(KEY));
export const visitorNumber = async () => currentUser()?.number ?? (await knownVisitor())?.mobile;

/** Opens the support center where the user left it. */
export async function SupportCenter() {
  const there = presence();
  const open = dialogPresence();
  const member = currentUser()?.id;
  const number = await visitorNumber();
  if (!number) return openRoute('CreateToken');
  let user: SupportUser | null;
  try {
    user = await askPerson(number);
  } catch (problem) {
    heed(problem);
    await tell({title: 'Support Server disconnected!. Please try again later.'});
    return;
  }
  // Whoever has the phone by now isn't to be known by somebody else's number.
  if (currentUser()?.id !== member) return;
  await (user ? keepVisitor(user) : forgetVisitor());
  if (!there() || !open()) return;
  if (isSupporter(user)) return openRoute('SupportDashboard');
  if (user?.room) return openRoute('SupportChat', {room: {id: user.room.id}});
  openRoute('CreateToken');
}
