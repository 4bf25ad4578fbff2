import {photoForm} from '../../core/device/photos';
import {getExpoTokenByNumber} from '../../core/messages/registerPhone';
import {sendPush} from '../../core/messages/sendPush';
import {supportServer, type SupportUser} from '../../core/messages/support';
import {loadOnce, queryClient} from '../../core/servers/queries';
import {Failure, otherwise, Refusal} from '../../core/servers/servers';
import {keptTime} from '../../core/ui/days';
import {addRow} from '../../core/ui/List';
import type {Said} from '../conversation/Bubble';
import {makeOutbox} from '../conversation/outbox';
import {unlessRead} from '../conversation/unlessRead';
import {askMessages, askTalk, canWrite, messagesKey, pictureAddress, said, same, talkKey, type SupportMessage, type Talk} from './requests';
import {exchange} from './socket';

/** How long the other side has to read a message before a notice goes out. */
const TIME_TO_READ = 2000;
/** For so long a room counts as known: somebody else may hold it by then. */
const FRESH = 30_000;

async function notify({me, room: {id}}: Talk, {reciver}: SupportMessage, text: string) {
  if (String(await supportServer.get(`/api/isread/${id}`)) !== '0') return;
  const reader = await supportServer.get<SupportUser | null>(`/api/userandroom/${reciver}/${id}`);
  // Whoever has answered has read, too: the server only tells whether the room's last message is read, whoever wrote it.
  if (!reader?.room || !same(reader.room.sid ?? me.id, me.id)) return;
  // What was said in the room would make the notice too long.
  const {
    room: {token, name, sender, reciver: holder, status},
    ...user
  } = {...reader, room: reader.room};
  sendPush([await getExpoTokenByNumber(user.mobile)], `${me.name} support chat to you`, text, {
    room: {id, token, name, sender, reciver: holder, status},
    user,
    url: 'SupportChat',
    tag: 'SupportChat',
    isBell: true,
  });
}

let turn: Promise<unknown> = Promise.resolve();
/** One after the other, whatever their rooms: the server's "no" doesn't say which message it means. */
function inTurn<T>(send: () => Promise<T>) {
  const answer = turn.then(send);
  turn = answer.catch(() => {});
  return answer;
}

/** What customers and supporters write to each other and hasn't arrived. */
export const supportOutbox = makeOutbox<undefined>('support', {
  /**
   * The server keeps no id of the phone's and may change the words, but messages go one at a time: the first one that somebody has in
   * the room behind the mark is the one that went.
   */
  async send({room: id, text: typed, image = '', tried: mark}, again) {
    const talk = await queryClient.fetchQuery({queryKey: talkKey(id), queryFn: () => askTalk(id), staleTime: again ? 0 : FRESH});
    const text = image ? 'Attachment' : typed;
    const isOwn = ({room_id, sender}: SupportMessage) => same(room_id, id) && same(sender, talk?.me.id);
    const find = (rows: SupportMessage[]) => {
      const before = rows.findIndex(row => same(row.id, mark as string));
      return rows.slice(0, before < 0 ? rows.length : before).findLast(isOwn);
    };
    let message = talk && again ? find(await askMessages(id)) : undefined;
    if (!message) {
      if (!talk || !canWrite(talk)) throw new Refusal('This problem chat has been closed!.');
      const {me, room} = talk;
      const reciver = same(me.id, room.sender) ? room.reciver : room.sender;
      const askName = () => supportServer.get<string>(`/api/username/${reciver}`);
      const reciverName = await otherwise('', loadOnce(['support name', reciver], askName));
      const record = {
        room_id: room.id,
        token: room.token,
        createdAt: keptTime(new Date()),
        sender: me.id,
        senderName: me.name,
        reciver,
        reciverName,
        text,
        image,
        isRead: 0,
        count: 1,
      };
      message = await inTurn(() =>
        exchange<SupportMessage>(
          [
            ['joinroom', room.token],
            ['newMessage', record],
          ],
          {
            roomMessage: find,
            chaterror(why: string) {
              // The room may have been closed or handed on meanwhile.
              void queryClient.invalidateQueries({queryKey: talkKey(id)});
              throw new Refusal(why);
            },
          },
        ),
      );
    }
    const arrived = message;
    addRow<Said>(messagesKey(id), said(arrived, talk!));
    unlessRead(TIME_TO_READ, () => notify(talk!, arrived, text));
  },
  // What the phone holds may be older than something that the member has written elsewhere.
  mark: async ({room}) => (await askMessages(room))[0]?.id ?? 0,
  async store(photo) {
    const form = await photoForm({file: photo});
    await supportServer.post('/api/uploadFiles', form).catch(problem => {
      throw problem instanceof Failure && problem.kind === 'error status' ? new Refusal('Image upload faild. please try again.') : problem;
    });
    return pictureAddress(photo.name);
  },
});
