import {useEffect, useState} from 'react';
import {useFollowedRooms} from '../core/messages/rooms';

/** The chat's library waits until the first screen stands. */
const AFTER_START = 3000;

/** How many messages of others a member hasn't read, over all rooms. What they wrote themselves and hasn't arrived goes on its way, too. */
export function useUnreadChats(userId?: number) {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    setReady(false);
    if (!userId) return;
    const timer = setTimeout(() => {
      setReady(true);
      void (require('../support/chat/outbox') as typeof import('../support/chat/outbox')).chatOutbox.wake();
      void (require('../support/center/outbox') as typeof import('../support/center/outbox')).supportOutbox.wake();
    }, AFTER_START);
    return () => clearTimeout(timer);
  }, [userId]);
  const rooms = useFollowedRooms(ready) ?? [];
  return rooms.reduce((sum, {count}) => sum + count, 0);
}
