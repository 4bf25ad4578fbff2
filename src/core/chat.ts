import {settings} from '../settings';
import {tell} from './ui/ask';

export type ChatDocument = {id: string} & Record<string, any>;
export type ChatQuery = {
  /** Which documents: a field's value, or a value in a field's list. */
  where?: [field: string, test: '==' | 'array-contains', value: unknown];
  orderBy?: [field: string, direction: 'asc' | 'desc'];
  limit?: number;
};
export type ChatFailureKind = 'wrong password' | 'invalid email' | 'no such user' | 'already registered' | 'other';

/** Thrown by the sign-in operations of a chat database. */
export class ChatFailure extends Error {
  constructor(readonly kind: ChatFailureKind, message: string) {
    super(message);
  }
}

/** What the app asks of the chat's database. `path` is "rooms", or "rooms/ID/messages" for what lies below a document. */
export interface ChatDatabase {
  signIn(email: string, password: string): Promise<void>;
  signUp(email: string, password: string): Promise<void>;
  signOut(): Promise<void>;
  /** Hears who is signed in, at once and after each change; returns how to stop. */
  watchUser(listener: (email: string | null) => void): () => void;
  find(path: string, query?: ChatQuery): Promise<ChatDocument[]>;
  get(path: string, id: string): Promise<ChatDocument | null>;
  add(path: string, data: object): Promise<string>;
  /** Writes the given fields and leaves the others. */
  update(path: string, id: string, data: object): Promise<void>;
  remove(path: string, id: string): Promise<void>;
  /** Hears the documents at once and after each change; returns how to stop. */
  watch(path: string, query: ChatQuery, listener: (documents: ChatDocument[]) => void): () => void;
}

let database: Promise<ChatDatabase> | undefined;

/** The one connection to the chat's database. It's made when first needed: the hosted service's library is large. */
export const chatDatabase = () =>
  (database ??= settings.chat.projectId
    ? import('./chatHosted').then(({hosted}) => hosted)
    : import('./chatStandIn').then(({standIn}) => standIn));

/** The e-mail address under which the chat knows a member. */
export const chatIdentity = (userId: number) => `${userId}@${settings.chatDomain}`;

const words: Partial<Record<ChatFailureKind, string>> = {
  'wrong password': 'Password provided is not corrected',
  'invalid email': 'Email provided is invalid',
  'no such user': 'Email address not found',
  'already registered': 'you are already registered, please signin..',
};

const explain = async (failure: unknown) => {
  const {kind, message} = failure instanceof ChatFailure ? failure : {kind: 'other' as const, message: String(failure)};
  await tell({title: words[kind] ?? message});
};
const isKind = (failure: unknown, kind: ChatFailureKind) => failure instanceof ChatFailure && failure.kind === kind;

/** Signs in; a member whose number has changed is still known by the former one, the second password. */
export async function signIn(email: string, password: string, secondPassword?: string | null) {
  try {
    await (await chatDatabase()).signIn(email, password);
  } catch (failure) {
    if (isKind(failure, 'wrong password') && secondPassword) void signIn(email, secondPassword);
    else void explain(failure);
  }
}

/** Creates an account, or signs in to the one that there is. */
export async function signUp(email: string, password: string) {
  try {
    await (await chatDatabase()).signUp(email, password);
  } catch (failure) {
    if (isKind(failure, 'already registered')) await signIn(email, password);
    else void explain(failure);
  }
}

export const chatSignOut = async () => (await chatDatabase()).signOut();
