import {enterChat} from '../../core/messages/chatAccount';
import {chatIdentity, findChatUser, userIdOf} from '../../core/messages/chat';
import {findRoom, type Participant} from '../../core/messages/rooms';
import {chatOutbox} from './outbox';

/** Which conversation: the partner's e-mail address in the chat and the room's id are all that counts. */
export type ChatParams = {user: {email: string; wrote?: boolean}; room?: {id: string}};

export type Meeting = {me: string; room: string; partner: Participant};

/** Where the member and a partner write to each other. A first meeting begins with a greeting, which makes the room. Null if there's no such partner. */
export async function meet({user, room}: ChatParams): Promise<Meeting | null> {
  const {email: me} = await enterChat();
  const partnerId = userIdOf(user);
  const email = chatIdentity(partnerId);
  if (email === me) return null;
  const found = await findRoom(rooms => rooms.find(({id}) => id === room?.id) ?? rooms.find(({partner}) => partner.email === email));
  if (found) return {me, room: found.id, partner: found.partner};
  const greeted = (await chatOutbox.waiting()).find(({to}) => to.email === email);
  if (greeted) return {me, room: greeted.room, partner: greeted.to};
  const known = user.wrote ? null : await findChatUser(partnerId);
  if (!known) return null;
  const partner = {displayName: known.contactName || known.displayName || '', email, ...(known.photoURL && {photoURL: known.photoURL})};
  // Both may greet at once, or one without a network: that's one conversation all the same.
  const meeting = {me, room: [me, email].sort().join(' '), partner};
  await chatOutbox.add({room: meeting.room, to: partner, text: 'Hi'});
  return meeting;
}
