import type {SupportRoom, SupportUser} from '../../core/messages/support';
import {useLoad} from '../../core/servers/queries';
import {useReturn} from '../../core/ui/inView';
import {usePagedList} from '../../core/ui/List';
import type {Said} from '../conversation/Bubble';
import {Conversation} from '../conversation/Conversation';
import {askMessages, askRoom, messagesKey, PROCESSING, said, stands, SUPPORT, type Talk} from './requests';
import {handOver, NoRoom, RoomPage} from './RoomPage';
import {StaffOnly} from './StaffOnly';

/** The server hands a room to whoever has to do with it: that is who held it. */
type Params = {room: Pick<SupportRoom, 'id' | 'reciver'>};

/** A room that the staff read without taking part. One in progress can be left to another supporter. */
export const SupportChatHistory = ({room}: Params) => (
  <StaffOnly>{me => <Found key={String(room.id)} room={room} me={me} leaves />}</StaffOnly>
);
/** The same from a review. */
export const SupportReviewChatHistory = ({room}: Params) => (
  <StaffOnly>{me => <Found key={String(room.id)} room={room} me={me} />}</StaffOnly>
);

type Props = Params & {me: SupportUser; leaves?: boolean};

function Found({room: {id, reciver}, me, leaves}: Props) {
  const {data: room, failed, reload} = useLoad([SUPPORT, 'read', String(id)], () => askRoom(reciver ?? me.id, id));
  // The drawer keeps the screen as it was left.
  useReturn(reload);
  return room ? <Messages room={room} me={me} leaves={leaves} /> : <NoRoom none={room === null} failed={failed} reload={reload} />;
}

function Messages({room, me, leaves}: Talk & Pick<Props, 'leaves'>) {
  const list = usePagedList<Said>({
    key: messagesKey(room.id),
    page: async last => (await askMessages(room.id, last)).map(row => said(row, {me, room})),
  });
  useReturn(list.renew);
  return (
    <RoomPage options={leaves && stands(room, PROCESSING) ? [handOver(room, me)] : []} renew={list.reload}>
      <Conversation list={list} />
    </RoomPage>
  );
}
