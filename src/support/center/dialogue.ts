import {randomBytes} from '../../core/device/random';
import {askPerson, knownVisitor, type SupportUser} from '../../core/messages/support';
import {Refusal} from '../../core/servers/servers';
import type {Category} from './requests';
import {exchange} from './socket';

/** What was said before the room was opened, at which moment. */
export type Line = {text: string; at: number; own: boolean};

export const line = (text: string, own = true): Line => ({text, own, at: Date.now()});
export const welcome = () => line('কিভো সাপোর্ট সেন্টারে আপনাকে স্বাগতম', false);
const wait = () => line('আপনার ম্যাসেজটি একজন কাস্টমার কেয়ার প্রতিনিধির কাছে প্রেরণ করা হচ্ছে। দয়া করে অপেক্ষা করুন।', false);

const CENTER = 'KIVO';

/** A line as the server keeps it; `more` is who says it to whom. */
const kept = ({text, at, own}: Line, more: object, unread = false) => ({
  createdAt: new Date(at).toUTCString(),
  sender: own ? 0 : 1,
  reciver: own ? 1 : 0,
  text,
  isRead: unread ? 0 : 1,
  count: unread ? 1 : 0,
  ...more,
});

/** The room's key: eight signs of 0-9 and a-z that nobody can guess. */
const newToken = () => [...randomBytes(8)].map(byte => (byte % 36).toString(36)).join('');

/** What asks for a room: the dialogue's lines are the welcome, name, number, category and problem. */
export async function requestOf(lines: readonly Line[], category: Category) {
  const [name, mobile, , problem] = lines.slice(1).map(({text}) => text);
  const customer = {senderName: name, reciverName: CENTER};
  const known = await knownVisitor();
  return {
    ...(known?.mobile === mobile && known),
    name,
    mobile,
    problemType: category.id,
    problemText: problem,
    token: newToken(),
    messages: lines.map((said, place) => kept(said, [{senderName: CENTER}, customer, customer, {}, customer][place], place === 4)),
    connectext: kept(wait(), {senderName: CENTER, reciverName: name}),
  };
}
export type RoomRequest = Awaited<ReturnType<typeof requestOf>>;

/** The customer with the room, if the request has arrived. */
export async function opened({mobile, token}: RoomRequest) {
  const user = await askPerson(mobile);
  return user?.room?.token === token ? user : null;
}

/** Opens the room. An earlier try may have done so, and only its answer got lost. */
export async function openRoom(request: RoomRequest, again: boolean): Promise<SupportUser> {
  const there = again && (await opened(request));
  if (there) return there;
  return exchange<SupportUser>([['createRoom', request]], {
    takeRoom: (user: SupportUser | null) => (user?.room ? user : undefined),
    tokenerror(why: string) {
      throw new Refusal(why);
    },
  }).catch(async problem => {
    const user = problem instanceof Refusal ? null : await opened(request);
    if (user) return user;
    throw problem;
  });
}
