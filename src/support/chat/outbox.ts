import {uploadAll} from '../../core/device/photos';
import {enterChat} from '../../core/messages/chatAccount';
import {chatDatabase, userIdOf, type ChatDocument, type ChatUser} from '../../core/messages/chat';
import {getExpoTokenByUser} from '../../core/messages/registerPhone';
import {isBetween, type Participant} from '../../core/messages/rooms';
import {sendPush} from '../../core/messages/sendPush';
import {fileAddress, Refusal} from '../../core/servers/servers';
import {addRow} from '../../core/ui/List';
import {makeOutbox, type Outgoing} from '../conversation/outbox';
import {unlessRead} from '../conversation/unlessRead';
import {messagesKey, pathOf, said, type ChatMessage} from './messages';

/** How long a partner has to read a message before a notice goes out. */
const TIME_TO_READ = 3000;

const participant = ({displayName, email, photoURL}: ChatUser): Participant => ({
  displayName: displayName ?? '',
  email,
  ...(photoURL && {photoURL}),
});

async function notify(room: string, me: ChatUser, partner: Participant) {
  const last = (await (await chatDatabase()).get('rooms', room))?.lastMessage;
  if (!(last?.count > 0) || last.user?.email !== me.email) return;
  const phone = await getExpoTokenByUser(userIdOf(partner));
  sendPush([phone?.expotoken], `${last.user.name} message to you`, last.text, {
    perticipentUser: last.user,
    url: 'ChatMain',
    tag: 'Chat',
    isBell: true,
  });
}

/**
 * Stores a message and makes it its room's last one, or neither. The first one also makes the room. One that is there already, since
 * only the answer got lost, changes nothing: it would count twice, or stand as the last one before newer ones.
 */
async function send({id, room, to, text, image, at}: Outgoing<Participant>) {
  const me = await enterChat();
  const user = {_id: me.uid, name: me.displayName, email: me.email, ...(me.photoURL && {avatar: me.photoURL})};
  let stored: ChatDocument | undefined;
  await (
    await chatDatabase()
  ).writeTogether(
    [
      ['rooms', room],
      [pathOf(room), id],
    ],
    ([known, there]) => {
      if (there) {
        stored = there;
        return [];
      }
      if (known && !isBetween(known, me.email, to.email)) throw new Refusal();
      const last = known?.lastMessage;
      // An answer stands below its question, whatever the phone's clock says and however long it had to wait.
      const createdAt = new Date(Math.max(at, last ? new Date(last.createdAt).getTime() + 1 : 0));
      const message = {_id: id, text: text.trim(), createdAt, user, ...(image && {image}), isRead: false, count: 1};
      stored = {...message, id};
      const count = last?.user?.email === me.email ? (Number(last.count) || 0) + 1 : 1;
      const people = known ? {} : {participants: [participant(me), to], participantsArray: [me.email, to.email]};
      return [
        [pathOf(room), id, message],
        ['rooms', room, {...people, lastMessage: {...message, ...(image && {text: 'Photo'}), count}}],
      ];
    },
  );
  addRow<ChatMessage>(messagesKey(room), said(stored!, me.email));
  unlessRead(TIME_TO_READ, () => notify(room, me, to));
}

/** What members write to each other and hasn't arrived. */
export const chatOutbox = makeOutbox<Participant>('chat', {
  send,
  async store(photo) {
    await uploadAll([photo], 'chat');
    return fileAddress('chat', photo.name);
  },
});
