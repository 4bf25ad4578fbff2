import {chatDatabase, followChat, readEach, type ChatDocument, type ChatQuery, type ChatWrite} from '../../core/messages/chat';
import {fileAddress} from '../../core/servers/servers';
import type {Said} from '../conversation/Bubble';

/** `mark` is the message's own id, which the room's copy of its last message has as well. */
export type ChatMessage = Said & {id: string; mark?: string; unread: boolean};

/** So many messages come at a time, and so many of the newest are followed. */
const PAGE = 20;

export const messagesKey = (room: string) => ['chatMessages', room];
export const pathOf = (room: string) => `rooms/${room}/messages`;
const newest: ChatQuery = {orderBy: ['createdAt', 'desc'], limit: PAGE};

/** Members' phones write whole addresses. Whatever one says, the picture is looked for among the platform's own. */
export const pictureAt = (folder: 'chat' | 'profile', address?: unknown) =>
  typeof address === 'string' && address ? fileAddress(folder, '') + address.split('/').at(-1) : undefined;

/** A message as a member of the room sees it; for whoever only looks on, nobody's is their own. */
export const said = ({id, _id, text, createdAt, user, image, isRead}: ChatDocument, reader?: string): ChatMessage => ({
  id,
  mark: _id,
  text: String(text ?? ''),
  image: pictureAt('chat', image),
  at: new Date(createdAt).getTime(),
  own: !!reader && user?.email === reader,
  unread: user?.email !== reader && isRead !== true,
  face: pictureAt('profile', user?.avatar),
  name: reader ? undefined : user?.name,
});

export async function askMessages(room: string, reader?: string, last?: ChatMessage) {
  const found = await (await chatDatabase()).find(pathOf(room), {...newest, after: last && new Date(last.at)});
  return readEach(found, document => said(document, reader));
}

/** Hears the newest messages whenever they change; returns how to stop. */
export const followMessages = (room: string, reader: string, hear: (messages: ChatMessage[]) => void) =>
  followChat(chat => chat.watch(pathOf(room), newest, documents => hear(readEach(documents, document => said(document, reader)))));

const read = {isRead: true, count: 0};

/** Marks as read what a member of the room has seen, and the room itself if its last message is among that. */
export async function markRead(room: string, messages: readonly ChatMessage[]) {
  const seen = messages.slice(0, PAGE);
  const unread = seen.filter(message => message.unread);
  if (!unread.length && seen[0]?.own !== false) return;
  await (
    await chatDatabase()
  ).writeTogether([['rooms', room]], ([known]) => {
    const last = known?.lastMessage;
    const writes: ChatWrite[] = unread.map(({id}) => [pathOf(room), id, read]);
    if (last?.count > 0 && seen.some(({own, mark}) => !own && mark === last._id))
      writes.push(['rooms', room, {lastMessage: {...last, ...read}}]);
    return writes;
  });
}
