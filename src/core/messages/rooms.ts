import {useEffect} from 'react';
import {currentUser, useUser} from '../member/session';
import {heldRows, usePagedList} from '../ui/List';
import {enterChat} from './chatAccount';
import {chatDatabase, chatIdentity, followChat, readEach, userIdOf, type ChatDocument, type ChatQuery} from './chat';

/** One of the two who write to each other in a room, as its maker knew them. */
export type Participant = {displayName?: string; email: string; photoURL?: string};

/** Two members' conversation, as one of them sees it in a list. */
export type ChatRoom = {
  id: string;
  partner: Participant;
  text: string;
  at: number;
  /** Whether the partner has written last and waits to be read, and how many messages. */
  unread: boolean;
  count: number;
};

/** What a room's last message means to a reader, who has always read their own. */
export const lastWord = ({text, createdAt, user, isRead, count}: Record<string, any>, reader: string) => {
  const own = !user?.email || user.email === reader;
  return {
    text: String(text ?? ''),
    at: new Date(createdAt).getTime(),
    unread: !own && isRead === false,
    count: own ? 0 : Number(count) || 0,
  };
};

/** Whether nobody but these two can read a room. Whoever made it may have named a friend of somebody's in it, and be the one who reads. */
export const isBetween = ({participantsArray: readers}: Record<string, any>, one: string, other: string) =>
  Array.isArray(readers) && readers.length === 2 && readers.includes(one) && readers.includes(other);

/** A member's rooms, the one with the newest message first. A room without a message or without a partner is none. */
export const roomsOf = (documents: readonly ChatDocument[], reader: string): ChatRoom[] =>
  readEach(documents, ({id, participants, lastMessage, ...room}) => {
    const partner: Participant | undefined = participants?.find(({email}: Participant) => email !== reader);
    // Under another address somebody else would pass for the member whose id it begins with.
    const known = partner && partner.email === chatIdentity(userIdOf(partner));
    return known && lastMessage && isBetween(room, reader, partner.email) ? {id, partner, ...lastWord(lastMessage, reader)} : null;
  }).sort((one, other) => other.at - one.at);

const roomsWith = (reader: string): ChatQuery => ({where: ['participantsArray', 'array-contains', reader]});

const keyOf = (userId?: number) => ['chatRooms', userId];

async function askRooms() {
  const {email: reader} = await enterChat();
  return roomsOf(await (await chatDatabase()).find('rooms', roomsWith(reader)), reader);
}

/** One of the signed-in member's rooms. That there's none is for the server alone to say: a second room would split the conversation. */
export async function findRoom(choose: (rooms: readonly ChatRoom[]) => ChatRoom | undefined) {
  return choose(heldRows<ChatRoom>(keyOf(currentUser()?.id)) ?? []) ?? choose(await askRooms());
}

/** The signed-in member's rooms: one list for all who show them. It's asked for when a page opens with it, and followed by the tabs. */
export const useRooms = (enabled: boolean) => {
  const id = useUser()?.id;
  return usePagedList<ChatRoom>({key: keyOf(id), page: askRooms, rowsToGoOn: Infinity, enabled: enabled && !!id});
};

/** Keeps that list up to date while `on`. */
export function useFollowedRooms(on: boolean) {
  const id = useUser()?.id;
  const {rows, take} = useRooms(false);
  useEffect(() => {
    if (!on || !id) return;
    const reader = chatIdentity(id);
    return followChat(chat => chat.watch('rooms', roomsWith(reader), documents => take(roomsOf(documents, reader))));
  }, [on, id, take]);
  return rows;
}
