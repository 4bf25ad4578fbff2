import {useEffect, useState} from 'react';
import {chatIdentity, followChat, type ChatDocument} from '../core/messages/chat';

/** The chat's library waits until the first screen stands. */
const AFTER_START = 3000;

/** How many messages of others a member hasn't read, over all rooms. */
export const unreadIn = (rooms: ChatDocument[], identity: string) =>
  rooms.reduce((sum, {lastMessage}) => {
    const sender = lastMessage?.user?.email;
    return sum + (sender && sender !== identity ? Number(lastMessage.count) || 0 : 0);
  }, 0);

export function useUnreadChats(userId?: number) {
  const [unread, setUnread] = useState(0);
  useEffect(() => {
    setUnread(0);
    if (!userId) return;
    const identity = chatIdentity(userId);
    let stop: (() => void) | undefined;
    const timer = setTimeout(() => {
      stop = followChat(chat =>
        chat.watch('rooms', {where: ['participantsArray', 'array-contains', identity]}, rooms => setUnread(unreadIn(rooms, identity))),
      );
    }, AFTER_START);
    return () => {
      clearTimeout(timer);
      stop?.();
    };
  }, [userId]);
  return unread;
}
