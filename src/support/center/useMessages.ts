import {useEffect, useRef} from 'react';
import type {SupportRoom} from '../../core/messages/support';
import {queryClient} from '../../core/servers/queries';
import {heed} from '../../core/servers/servers';
import {useInFront} from '../../core/ui/inView';
import {usePagedList} from '../../core/ui/List';
import type {Said} from '../conversation/Bubble';
import {supportOutbox} from './outbox';
import {askMessages, canWrite, markRead, messagesKey, said, same, takesPart, talkKey, type SupportMessage, type Talk} from './requests';
import {emit, useSupport} from './socket';

/** A room's messages, kept up to date while somebody looks at them. */
export function useMessages({me, room}: Talk, reload: () => unknown) {
  const asSeen = (rows: SupportMessage[]) => rows.map(row => said(row, {me, room}));
  const list = usePagedList<Said>({key: messagesKey(room.id), page: async last => asSeen(await askMessages(room.id, last))});

  useSupport({
    connect() {
      // Only who is in the room hears of what is said there, so that has to be asked for afterwards.
      void emit('joinroom', room.token).then(() => Promise.all([reload(), list.renew()]));
      void supportOutbox.wake();
    },
    roomMessage(rows: SupportMessage[], {room_id, sender, reciver}: SupportMessage) {
      if (!same(room_id, room.id) || ![sender, reciver].some(id => same(id, me.id))) return;
      list.take(asSeen(rows));
      // Whoever took the room or handed it on may have lost the answer, and then tells nobody: a new voice does.
      if (!canWrite({me, room}) || ![room.sender, room.reciver].some(id => same(id, sender))) void reload();
    },
    effectRoom(changed: SupportRoom) {
      if (!same(changed.id, room.id)) return;
      queryClient.setQueryData<Talk>(talkKey(room.id), {me, room: {...room, ...changed}});
      void list.renew();
    },
  });

  // Screens stay alive behind others, and apps behind other apps: nobody has read there.
  const front = useInFront();
  const newest = list.rows?.find(({own}) => !own)?.id;
  const read = useRef<typeof newest>(undefined);
  useEffect(() => {
    if (!front || newest === undefined || read.current === newest || !takesPart({me, room})) return;
    read.current = newest;
    markRead({me, room}).catch(problem => {
      heed(problem);
      read.current = undefined;
    });
  }, [front, newest, me, room]);
  return list;
}
