import {settings} from '../../settings';
import {currentUser} from '../../core/member/session';
import {askPerson, isSupporter, supportServer, visitorNumber, type SupportRoom, type SupportUser} from '../../core/messages/support';
import {queryClient} from '../../core/servers/queries';
import {unusable} from '../../core/servers/servers';
import {momentOf} from '../../core/ui/days';
import type {Said} from '../conversation/Bubble';

/** Begins the keys of all that a step may change. */
export const SUPPORT = 'support';
export const renewSupport = () => queryClient.invalidateQueries({queryKey: [SUPPORT]});
/** The lists of rooms in one status, whosever they are. */
export const roomsKey = (status: number, ...whose: unknown[]) => [SUPPORT, 'rooms', status, ...whose];
export const renewRooms = (status: number) => queryClient.invalidateQueries({queryKey: roomsKey(status)});

export const PENDING = 0,
  COMPLETE = 1,
  PROCESSING = 2,
  REJECTED = 4,
  CLOSING = 5;
export const stands = ({status}: SupportRoom, at: number) => Number(status) === at;

type Id = number | string;
/** Ids are numbers or texts, as each answer has it. */
export const same = (one: Id | null | undefined, other: Id | null | undefined) => String(one) === String(other);

async function list<Row>(path: string) {
  const rows = await supportServer.get<Row[]>(path);
  if (!Array.isArray(rows)) throw unusable('No list');
  return rows;
}

export const askSupporters = () => list<SupportUser>('/api/suppoters');
export const pendingRooms = (last?: SupportRoom) => list<SupportRoom>(`/api/pendingrooms/${last?.id ?? 0}`);
/** The rooms of a supporter, or of all for 0. */
export const roomsOf = (supporter: Id, status: number, last?: SupportRoom) =>
  list<SupportRoom>(`/api/myrooms/${last?.id ?? 0}/${encodeURIComponent(last?.message_at ?? 0)}/${supporter}/${status}`);

/** Of whom and of which days the reviews and the report are. */
export type Wish = {supporter: Id; from: string; to: string};
export type Review = {id: Id; name: string; date: string; rating: number | string; comments: string; reciver: Id};
export const askReviews = (stars: number, {supporter, from, to}: Wish, last?: Review) =>
  list<Review>(`/api/review/${last?.id ?? 0}/${supporter}/${stars}/${from}/${to}`);
export const askReport = ({supporter, from, to}: Wish) => list<number>(`/api/report/${supporter}/${from}/${to}`);

export type Category = {id: Id; problem_type: string};
export type Question = {problem_id: Id; question: string; answare: string};
export async function askQuestions() {
  const answer = await supportServer.get<{type: Category[]; question?: Question[]} | null>('/api/question');
  if (!answer?.type?.length) throw unusable('No categories');
  return {categories: answer.type, questions: answer.question ?? []};
}

/** A room, and who looks at it. */
export type Talk = {me: SupportUser; room: SupportRoom};
export const talkKey = (id: Id) => [SUPPORT, 'talk', String(id)];

/** A room as the server hands it to somebody who has to do with it. */
export const askRoom = async (person: Id, id: Id) =>
  (await supportServer.get<SupportUser | null>(`/api/userandroom/${encodeURIComponent(person)}/${encodeURIComponent(id)}`))?.room ?? null;

/** The room of whoever holds the phone; null if it's none of their business. */
export async function askTalk(id: Id): Promise<Talk | null> {
  const number = await visitorNumber();
  const person = number ? await askPerson(number) : null;
  if (!person) return null;
  // Guests may give any number, also one of the staff's.
  const me = currentUser() ? person : {...person, type: 0};
  const room = me.room && same(me.room.id, id) ? me.room : await askRoom(me.id, id);
  return room && (isSupporter(me) || same(room.sender, me.id)) ? {me, room} : null;
}

/** Whether it's the room's customer or who holds it now. A supporter who has handed it on can only read. */
export const takesPart = ({me, room}: Talk) => [room.sender, room.reciver].some(id => same(id, me.id));
export const canWrite = (talk: Talk) => stands(talk.room, PROCESSING) && takesPart(talk);

export type SupportMessage = {
  id: Id;
  room_id: Id;
  sender: Id;
  senderName?: string;
  reciver: Id;
  text: string;
  image?: string | null;
  create_at: string;
};

export const pictureAddress = (name: string) => `${settings.support}/api/downloadFile/${name}`;

/** To the customer only what they wrote is their own; to the staff all that the staff wrote is. */
export const said = ({id, sender, senderName, text, image, create_at}: SupportMessage, {me, room}: Talk): Said => ({
  id,
  text: String(text ?? ''),
  // Whatever address it names, its picture is looked for at the server's own.
  image: image ? pictureAddress(image.split('/').at(-1)!) : undefined,
  at: momentOf(create_at).getTime(),
  own: same(sender, room.sender) === same(me.id, room.sender),
  name: senderName,
});

export const messagesKey = (id: Id) => [SUPPORT, 'messages', String(id)];
export const askMessages = (room: Id, last?: {id: Id}) => list<SupportMessage>(`/api/message/${room}/${last?.id ?? 0}`);

/** Marks as read what the other side has written there. */
export const markRead = ({me, room}: Talk) => supportServer.get(`/api/read/${room.id}/${me.id}`);
