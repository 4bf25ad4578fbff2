/*
 * Implements the chat database by posting actions to a server and polling it in place of a live
 * connection. The signed-in account is one JSON record in the phone's store: signing in or up
 * writes it, signing out removes it, and both then tell the listeners. Finished writes raise a
 * shared counter, by which a watch drops an answer that may be older than they are.
 */
import {settings} from '../../settings';
import {parse, plain} from '../device/store';
import {otherwise, postTo, unusable} from '../servers/servers';
import type {ChatDatabase, ChatDocument, ChatFailureKind, ChatUser} from './chat';

/** How often a watched query is asked again. */
const EVERY = 2000;
const KEY = 'chatStandInUser';

/** How often this phone has written. An answer that was asked for before that may lack it. */
let written = 0;

const ask = <T>(action: string, body: object) => postTo<T>(`${settings.chatStandIn}/${action}`, body);

type Refusal = {kind?: ChatFailureKind; message?: string} | null;

const listeners = new Set<(user: ChatUser | null) => void>();
const me = async () => parse<ChatUser>(await plain.get(KEY));

/**
 * An answer with a `uid` is the account; an empty one, or an object without it, becomes an error
 * with the server's `kind`. The account is stored before the listeners run, so one that reads the
 * store finds it.
 */
async function enter(action: 'signIn' | 'signUp', email: string, password: string) {
  const answer = await ask<ChatUser | Refusal>(action, {email, password});
  if (!answer || !('uid' in answer))
    throw Object.assign(new Error(answer?.message ?? 'The answer could not be read'), {kind: answer?.kind});
  await plain.set(KEY, JSON.stringify(answer));
  listeners.forEach(listener => listener(answer));
  return answer;
}

/** JSON has no dates; the chat's documents have them in one field. */
const withDates = (document: ChatDocument): ChatDocument =>
  JSON.parse(JSON.stringify(document), (key, value) => (key === 'createdAt' ? new Date(value) : value));

/** Keeps the chats on the stand-in servers. */
export const standIn: ChatDatabase = {
  signIn: (email, password) => enter('signIn', email, password),
  signUp: (email, password) => enter('signUp', email, password),
  async signOut() {
    await plain.remove(KEY);
    listeners.forEach(listener => listener(null));
  },
  async updateProfile(profile) {
    const account = await me();
    await ask('profile', {...profile, uid: account?.uid});
    await plain.set(KEY, JSON.stringify({...account, ...profile}));
  },
  watchUser(listener) {
    listeners.add(listener);
    // The store answers later, and a listener removed meanwhile must not be called.
    void me().then(user => listeners.has(listener) && listener(user));
    return () => void listeners.delete(listener);
  },

  async find(path, query = {}) {
    const documents = await ask<ChatDocument[]>('find', {path, query});
    if (!Array.isArray(documents)) throw unusable('No documents');
    return documents.map(withDates);
  },
  async get(path, id) {
    const document = await ask<ChatDocument | null>('get', {path, id});
    return document && withDates(document);
  },
  async set(path, id, data) {
    await ask('set', {path, id, data});
    written++;
  },
  // `found` goes back as it came, dates unconverted, with the writes worked out from it. On
  // `written: false` all is read and worked out afresh, so `follow` may run several times and must
  // bear that.
  async writeTogether(read, follow) {
    for (;;) {
      const found = await Promise.all(read.map(([path, id]) => ask<ChatDocument | null>('get', {path, id})));
      const writes = follow(found.map(document => document && withDates(document)));
      if (!writes.length) return;
      const answer = await ask<{written?: boolean} | null>('writeTogether', {read, found, writes});
      if (answer?.written) return void written++;
      if (answer?.written === undefined) throw unusable('No verdict');
    }
  },
  watch(path, query, listener) {
    let timer: ReturnType<typeof setTimeout>;
    let over = false;
    let told = '';
    async function look() {
      const before = written;
      const documents = await otherwise(null, standIn.find(path, query));
      if (over) return;
      // If `written` went from 3 to 4 while the question was out, the answer is dropped and asked
      // for again without the pause.
      if (before !== written) return void look();
      // Set before the checks below, so that polling goes on after a failed or unchanged answer,
      // and after the answer, so that looks don't overlap.
      timer = setTimeout(look, EVERY);
      const text = JSON.stringify(documents);
      if (!documents || text === told) return;
      told = text;
      listener(documents);
    }
    void look();
    return () => {
      over = true;
      clearTimeout(timer);
    };
  },
};
