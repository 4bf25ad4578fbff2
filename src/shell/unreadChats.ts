import {useEffect, useState} from 'react';
import {chatDatabase, chatIdentity, type ChatDocument} from '../core/chat';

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
    let gone = false;
    const timer = setTimeout(async () => {
      const database = await chatDatabase().catch(() => null);
      if (database && !gone) {
        stop = database.watch('rooms', {where: ['participantsArray', 'array-contains', identity]}, rooms => setUnread(unreadIn(rooms, identity)));
      }
    }, AFTER_START);
    return () => {
      gone = true;
      clearTimeout(timer);
      stop?.();
    };
  }, [userId]);
  return unread;
}
