import type {ChatFailureKind, ChatQuery, ChatUser} from '../src/core/messages/chat';
import {settings} from '../src/settings';
import {status, type Answers, type Ask} from './answers';

type Account = {user: ChatUser; password: string};
type Data = Record<string, any>;
type Demo = {id: number; number: string; userName: string};

/** The chat's accounts and documents: those of the demo members, and a room in which two messages wait for the first of them. */
export function seedChat(members: readonly Demo[]) {
  const accounts: Account[] = members.map(({id, number, userName}) => ({
    user: {uid: `chat-${id}`, email: `${id}@${settings.chatDomain}`, displayName: userName},
    password: number,
  }));
  const [reader, writer] = accounts.map(({user}) => user);
  const message = ({uid, email, displayName}: ChatUser, text: string, minutesAgo: number, isRead: boolean) => ({
    _id: `message-${minutesAgo}`,
    text,
    createdAt: new Date(Date.now() - minutesAgo * 60_000).toISOString(),
    user: {_id: uid, email, name: displayName},
    isRead,
    count: isRead ? 0 : 1,
  });
  const messages = [
    message(reader, 'Hi', 30, true),
    message(writer, 'আসসালামু আলাইকুম', 12, false),
    message(writer, 'আপনার অর্ডারটি আজ পাঠানো হবে', 10, false),
  ];
  const documents: Record<string, Record<string, Data>> = {
    users: Object.fromEntries(members.map(({id, number, userName}, index) => [`chat-${id}`, {...accounts[index].user, number, kivoid: id, displayName: userName}])),
    rooms: {
      'room-1': {
        participants: [reader, writer].map(({email, displayName}) => ({email, displayName})),
        participantsArray: [reader.email, writer.email],
        lastMessage: {...messages[2], count: 2},
      },
    },
    'rooms/room-1/messages': Object.fromEntries(messages.map(one => [one._id, one])),
  };
  return {accounts, documents};
}

const collection = ({state, body}: Ask) => (state.chat.documents[body.path] ??= {});
const valueIn = (document: Data, field: string) => field.split('.').reduce<any>((value, step) => value?.[step], document);

function find(documents: Record<string, Data>, {where, orderBy, after, limit}: ChatQuery) {
  let found = Object.entries(documents).map(([id, data]) => ({...data, id}));
  if (where) {
    const [field, test, wanted] = where;
    found = found.filter(document => (test === '==' ? valueIn(document, field) === wanted : valueIn(document, field)?.includes(wanted)));
  }
  if (orderBy) {
    const [field, direction] = orderBy;
    const compare = (one: any, other: any) => (one === other ? 0 : one < other === (direction === 'asc') ? -1 : 1);
    found = found
      .filter(document => valueIn(document, field) !== undefined && (after === undefined || compare(valueIn(document, field), after) > 0))
      .sort((one, other) => compare(valueIn(one, field), valueIn(other, field)));
  }
  return found.slice(0, limit);
}

const refusal = (kind: ChatFailureKind) => ({kind, message: `Refused: ${kind}`});
const accountOf = ({state, body}: Ask) => state.chat.accounts.find(({user}) => user.email === body.email || user.uid === body.uid);

/** What keeps the chats while the hosted service isn't configured. */
export const chat: Answers = {
  'POST /chat/signIn'(ask) {
    const account = accountOf(ask);
    if (!account) return refusal('no such user');
    return account.password === ask.body.password ? account.user : refusal('wrong password');
  },
  'POST /chat/signUp'(ask) {
    const {email, password} = ask.body;
    if (!/^[^@\s]+@[^@\s]+$/.test(email)) return refusal('invalid email');
    if (accountOf(ask)) return refusal('already registered');
    const user: ChatUser = {uid: crypto.randomUUID(), email};
    ask.state.chat.accounts.push({user, password});
    return user;
  },
  'POST /chat/profile'(ask) {
    const {displayName, photoURL} = ask.body;
    const account = accountOf(ask);
    return account ? Object.assign(account.user, {displayName, photoURL}) : status(404);
  },
  'POST /chat/find': ask => find(collection(ask), ask.body.query),
  'POST /chat/get'(ask) {
    const document = collection(ask)[ask.body.id];
    return document ? {...document, id: ask.body.id} : null;
  },
  'POST /chat/set'(ask) {
    const {id = crypto.randomUUID(), data} = ask.body;
    collection(ask)[id] = data;
    return {id};
  },
  'POST /chat/update'(ask) {
    const document = collection(ask)[ask.body.id];
    return document ? Object.assign(document, ask.body.data) : status(404);
  },
};
