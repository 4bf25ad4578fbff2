/*
 * Plays a hosted document store and its sign-in from memory. `seedChat` builds accounts and
 * documents, the latter as collections by path, such as "rooms" or "rooms/room-1/messages", each
 * holding documents by id. The handlers find a collection by the path in the body and read or
 * change it in place. Reads add the `id` to a document, and `writeTogether` relies on getting
 * documents back in just that form to see whether they have changed.
 */
import type {ChatFailureKind, ChatPlace, ChatQuery, ChatUser, ChatWrite} from '../src/core/messages/chat';
import {settings} from '../src/settings';
import {status, type Answers, type Ask} from './answers';

type Account = {user: ChatUser; password: string};
type Data = Record<string, any>;
type Demo = {id: number; number: string; userName: string};

/**
 * `writer` is the place in the room's pair of people, not an id.
 */
type Line = [writer: 0 | 1, text: string, minutesAgo: number, unread?: true];

/** A room of two, with what they wrote, the oldest first. A text that ends in ".jpg" is a picture. */
function roomOf(id: string, people: readonly ChatUser[], lines: readonly Line[]) {
  const messages = lines.map(([writer, text, minutesAgo, unread], place) => {
    const {uid, email, displayName} = people[writer];
    // False for other texts, and spreading false adds nothing. For a picture it is spread last, so
    // its empty text replaces the file name.
    const picture = text.endsWith('.jpg') && {text: '', image: `${settings.secondApi}/api/downloadFile/chat/${text}`};
    const createdAt = new Date(Date.now() - minutesAgo * 60_000).toISOString();
    return {
      _id: `${id}-${place}`,
      text,
      createdAt,
      user: {_id: uid, email, name: displayName},
      isRead: !unread,
      count: unread ? 1 : 0,
      ...picture,
    };
  });
  // A room needs at least one line; without one, reading `last.text` below would throw.
  const last = messages.at(-1)!;
  // In `lastMessage` the count is that of all unread lines, 2 for room-1, while a single message
  // has 0 or 1.
  return {
    rooms: {
      [id]: {
        participants: people.map(({email, displayName}) => ({email, displayName})),
        participantsArray: people.map(({email}) => email),
        lastMessage: {...last, text: last.text || 'Photo', count: lines.filter(([, , , unread]) => unread).length},
      } as Data,
    },
    [`rooms/${id}/messages`]: Object.fromEntries(messages.map(one => [one._id, one])) as Record<string, Data>,
  };
}

/**
 * Repeated in turn by two writers. Their number is even, so each text stays with the same writer
 * in every round.
 */
const questions = [
  'এই প্রোডাক্টটি কি স্টকে আছে?',
  'জ্বী, আছে',
  'ডেলিভারি চার্জ কত?',
  'ঢাকার ভিতরে ৬০ টাকা, বাইরে ১২০ টাকা',
  'product.jpg',
  'এটা নিতে চাই',
];

/**
 * The chat's accounts and documents. Two messages wait for the first of the demo members, who has also written a lot with the last
 * one. The second one has so many customers that their list goes on behind its first page.
 */
export function seedChat(members: readonly Demo[]) {
  // The member's phone number is the password.
  const accounts: Account[] = members.map(({id, number, userName}) => ({
    user: {uid: `chat-${id}`, email: `${id}@${settings.chatDomain}`, displayName: userName},
    password: number,
  }));
  // The first three members take these parts by their order, so the list needs at least three.
  const [customer, associate, vendor] = accounts.map(({user}) => user);
  // They have documents but no accounts, so nobody can sign in as one of them.
  const buyers = Array.from({length: 24}, (_, place): ChatUser => ({
    uid: `chat-${2001 + place}`,
    email: `${2001 + place}@${settings.chatDomain}`,
    displayName: `Customer ${place + 1}`,
  }));
  // The buyers' rooms start at room-3 because two are taken. Each is 900 minutes older than the
  // one before, which gives the list a clear order.
  const chats = [
    roomOf(
      'room-1',
      [customer, associate],
      [
        [0, 'Hi', 30],
        [1, 'আসসালামু আলাইকুম', 12, true],
        [1, 'আপনার অর্ডারটি আজ পাঠানো হবে', 10, true],
      ],
    ),
    roomOf(
      'room-2',
      [customer, vendor],
      Array.from({length: 45}, (_, place): Line => [place % 2 ? 1 : 0, questions[place % questions.length], 3000 - place * 7]),
    ),
    ...buyers.map((buyer, place) =>
      roomOf(
        `room-${place + 3}`,
        [buyer, associate],
        [
          [0, 'Hi', 5000 + place * 900],
          [1, 'জ্বী, বলুন', 4990 + place * 900],
        ],
      ),
    ),
  ];
  // Every chat brings a key `rooms`, and the first spread keeps just the last one's. The merged
  // `rooms` therefore has to come after it.
  const documents: Record<string, Record<string, Data>> = {
    ...Object.assign({}, ...chats),
    users: {
      ...Object.fromEntries(buyers.map((buyer, place) => [buyer.uid, {...buyer, kivoid: 2001 + place}])),
      ...Object.fromEntries(members.map(({id, number}, place) => [`chat-${id}`, {...accounts[place].user, number, kivoid: id}])),
    },
    rooms: Object.assign({}, ...chats.map(({rooms}) => rooms)),
  };
  return {accounts, documents};
}

/**
 * Makes a missing collection on first use and returns the kept object itself, so that writing to
 * it changes the state.
 */
const collection = ({state, body}: Ask) => (state.chat.documents[body.path] ??= {});
/**
 * Walks a path such as "lastMessage.createdAt" step by step; a missing step gives undefined and
 * doesn't throw.
 */
const valueIn = (document: Data, field: string) => field.split('.').reduce<any>((value, step) => value?.[step], document);

function find(documents: Record<string, Data>, {where, orderBy, after, limit}: ChatQuery) {
  let found = Object.entries(documents).map(([id, data]) => ({...data, id}));
  if (where) {
    const [field, test, wanted] = where;
    // Any test but "==" means "contains", for a list or a text. Documents without the field drop
    // out.
    found = found.filter(document => (test === '==' ? valueIn(document, field) === wanted : valueIn(document, field)?.includes(wanted)));
  }
  if (orderBy) {
    const [field, direction] = orderBy;
    // Negative means earlier in the wanted direction, so one function serves for sorting and for
    // `after`. Descending after 5, a 3 gives 1 and stays, a 7 gives -1 and goes; 5 itself gives 0
    // and goes, so the last one of a page doesn't come again.
    const compare = (one: any, other: any) => (one === other ? 0 : one < other === (direction === 'asc') ? -1 : 1);
    found = found
      .filter(document => valueIn(document, field) !== undefined && (after === undefined || compare(valueIn(document, field), after) > 0))
      .sort((one, other) => compare(valueIn(one, field), valueIn(other, field)));
  }
  // Cut after sorting, so a page holds the first in order; without a limit all are returned.
  return found.slice(0, limit);
}

/**
 * Sent as plain JSON with status 200; the app has to tell it from a user by `kind`.
 */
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
    // Asks for one @ with something on both sides and no blanks, so "a@b" is enough.
    if (!/^[^@\s]+@[^@\s]+$/.test(email)) return refusal('invalid email');
    if (accountOf(ask)) return refusal('already registered');
    const user: ChatUser = {uid: crypto.randomUUID(), email};
    ask.state.chat.accounts.push({user, password});
    return user;
  },
  'POST /chat/profile'(ask) {
    const {displayName, photoURL} = ask.body;
    const account = accountOf(ask);
    // Both fields are overwritten, even by undefined if one wasn't sent. The member's document
    // under `users` is a copy and doesn't change along.
    return account ? Object.assign(account.user, {displayName, photoURL}) : status(404);
  },
  'POST /chat/find': ask => find(collection(ask), ask.body.query),
  'POST /chat/get'(ask) {
    const document = collection(ask)[ask.body.id];
    // Null is sent as JSON, whereas undefined would count as an unknown request.
    return document ? {...document, id: ask.body.id} : null;
  },
  'POST /chat/set'(ask) {
    const {id, data} = ask.body;
    // Replaces the whole document, unlike `writeTogether`, which merges.
    collection(ask)[id] = data;
    return {id};
  },
  /** All of it or nothing: nothing if a document isn't any more what the phone has found. */
  'POST /chat/writeTogether'({
    state: {
      chat: {documents},
    },
    body: {read, found, writes},
  }) {
    // Built like the answers of get and find, with `id` last, and null for a missing document.
    const now = read.map(([path, id]: ChatPlace) => (documents[path]?.[id] ? {...documents[path][id], id} : null));
    // As text, the order of documents and of their fields counts, too, so the phone has to send
    // back what it got unchanged.
    if (JSON.stringify(now) !== JSON.stringify(found)) return {written: false};
    // Nothing is awaited between check and writes, so no other request comes between them. Fields
    // are merged at the top level only: a nested object that is sent replaces the old one whole.
    for (const [path, id, fields] of writes as ChatWrite[]) (documents[path] ??= {})[id] = {...documents[path]?.[id], ...fields};
    return {written: true};
  },
};
