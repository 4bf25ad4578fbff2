import {settings} from '../../settings';
import {plain} from '../device/store';
import {currentUser} from '../member/session';
import {Failure, heed, Refusal} from '../servers/servers';
import {tell} from '../ui/ask';

/** A chat account. It has no name until the member's first visit has written down who they are. */
export type ChatUser = {uid: string; email: string; displayName?: string | null; photoURL?: string | null};
/** Times are dates. */
export type ChatDocument = {id: string} & Record<string, any>;
export type ChatQuery = {
  /** Which documents: a field's value, or a value in a field's list. */
  where?: [field: string, test: '==' | 'array-contains', value: unknown];
  /** "lastMessage.createdAt" is a field within a field. Documents without it are left out. */
  orderBy?: [field: string, direction: 'asc' | 'desc'];
  /** For the next page: the ordered field's value in the last row. */
  after?: unknown;
  limit?: number;
};

const words = {
  'wrong password': 'Password provided is not corrected',
  'invalid email': 'Email provided is invalid',
  'no such user': 'Email address not found',
  'already registered': 'you are already registered, please signin..',
};
export type ChatFailureKind = keyof typeof words;
/** How a sign-in fails. Without a kind its message says why. */
export type ChatFailure = Error & {kind?: ChatFailureKind};

/** A document by its place. */
export type ChatPlace = readonly [path: string, id: string];
/** Fields that a document gets. Its others stay; if it isn't there yet, it is then. */
export type ChatWrite = readonly [...ChatPlace, fields: Record<string, unknown>];

/** What the app asks of the chat's database. `path` is "rooms", or "rooms/ID/messages" for what lies below a document. */
export interface ChatDatabase {
  signIn(email: string, password: string): Promise<ChatUser>;
  /** Creates an account and signs in to it. */
  signUp(email: string, password: string): Promise<ChatUser>;
  signOut(): Promise<void>;
  /** Names the signed-in account; those who watch it aren't told. */
  updateProfile(profile: Pick<ChatUser, 'displayName' | 'photoURL'>): Promise<void>;
  /** Hears who is signed in, at once and after each sign-in and sign-out; returns how to stop. */
  watchUser(listener: (user: ChatUser | null) => void): () => void;
  find(path: string, query?: ChatQuery): Promise<ChatDocument[]>;
  get(path: string, id: string): Promise<ChatDocument | null>;
  /** Stores the whole document, in place of the one that may be there. */
  set(path: string, id: string, data: object): Promise<void>;
  /**
   * Reads documents, and writes all that follows from them, or nothing. Should one of them change meanwhile, `follow` is asked
   * anew. After a failure nobody knows whether it was written.
   */
  writeTogether(read: readonly ChatPlace[], follow: (found: (ChatDocument | null)[]) => ChatWrite[]): Promise<void>;
  /** Hears all documents of the query, at once and after each change; returns how to stop. */
  watch(path: string, query: ChatQuery, listener: (documents: ChatDocument[]) => void): () => void;
}

let database: Promise<ChatDatabase> | undefined;

/** The one connection to the chat's database. It's made when first needed: the hosted service's library is large. */
export const chatDatabase = () =>
  (database ??= (
    settings.chat.projectId ? import('./chatHosted').then(({hosted}) => hosted) : import('./chatStandIn').then(({standIn}) => standIn)
  ).catch(failure => {
    database = undefined;
    throw failure;
  }));

/** Watches something in the database; returns how to stop, which works before there's a connection, too. */
export function followChat(watch: (chat: ChatDatabase) => () => void) {
  let stop: (() => void) | undefined;
  let over = false;
  chatDatabase().then(chat => {
    if (!over) stop = watch(chat);
  }, heed);
  return () => {
    over = true;
    stop?.();
  };
}

/** What the app makes of documents. Any member's phone can write them: one that can't be read is none, and takes no other with it. */
export const readEach = <Made>(documents: readonly ChatDocument[], read: (document: ChatDocument) => Made | null) =>
  documents.flatMap(document => {
    try {
      return read(document) ?? [];
    } catch {
      return [];
    }
  });

/** The e-mail address under which the chat knows a member. */
export const chatIdentity = (userId: number | string) => `${userId}@${settings.chatDomain}`;

/** The member who is known to the chat by an e-mail address. */
export const userIdOf = ({email}: {email: string}) => Number(String(email).split('@')[0]);

/** What a member's chat partners see of them; null for those who never opened the chat. */
export async function findChatUser(userId: number | string) {
  const found = await (await chatDatabase()).find('users', {where: ['email', '==', chatIdentity(userId)]});
  return (found.at(-1) as (ChatDocument & {email: string}) | undefined) ?? null;
}

/** Stands in the phone's storage while somebody may be signed in to the chat. */
const MARK = 'chatSignedIn';

/** The chat account that the phone is signed in to, whosever it is. */
export const chatAccount = async () => {
  const chat = await chatDatabase();
  return new Promise<ChatUser | null>(resolve => {
    const stop = chat.watchUser(account => {
      resolve(account);
      setTimeout(() => stop());
    });
  });
};

async function enter(how: 'signIn' | 'signUp', email: string, password: string) {
  const member = currentUser()?.id;
  const chat = await chatDatabase();
  await plain.set(MARK, '1');
  const account = await chat[how](email, password);
  if (currentUser()?.id === member) return account;
  // Who left the app meanwhile isn't to stay in the chat.
  await chat.signOut();
  throw new Refusal('Signed out');
}

/** Tells a refusal; that there's no answer is for the screen to say. */
function explain(failure: ChatFailure): never {
  if (failure instanceof Failure || failure instanceof Refusal) throw failure;
  const title = words[failure.kind!] ?? failure.message;
  void tell({title});
  throw new Refusal(title);
}

/** Signs in; a member whose number has changed is still known by the former one, the second password. */
export const signIn = (email: string, password: string, secondPassword?: string | null): Promise<ChatUser> =>
  enter('signIn', email, password).catch(failure =>
    failure.kind === 'wrong password' && secondPassword ? signIn(email, secondPassword) : explain(failure),
  );

/** Creates an account, or signs in to the one that there is. */
export const signUp = (email: string, password: string): Promise<ChatUser> =>
  enter('signUp', email, password).catch(failure => (failure.kind === 'already registered' ? signIn(email, password) : explain(failure)));

/** Ends the chat's sign-in, also one of an earlier run. Without one the database isn't even loaded. */
export async function chatSignOut() {
  if (!(await plain.get(MARK))) return;
  await (await chatDatabase()).signOut();
  await plain.remove(MARK);
}
