import {initializeApp} from 'firebase/app';
import {
  createUserWithEmailAndPassword,
  onAuthStateChanged,
  signInWithEmailAndPassword,
  signOut,
  updateProfile,
  type User,
  type UserCredential,
} from 'firebase/auth';
import {
  collection,
  doc,
  getDocFromServer,
  getDocsFromServer,
  initializeFirestore,
  limit,
  onSnapshot,
  orderBy,
  query,
  runTransaction,
  setDoc,
  startAfter,
  Timestamp,
  where,
  type DocumentSnapshot,
} from 'firebase/firestore';
import {settings} from '../../settings';
import {connectAuth} from '../device/chatAuth';
import {Failure} from '../servers/servers';
import type {ChatDatabase, ChatDocument, ChatFailureKind, ChatQuery, ChatUser} from './chat';

const app = initializeApp(settings.chat);
const auth = connectAuth(app);
const database = initializeFirestore(app, {experimentalForceLongPolling: true, ignoreUndefinedProperties: true});

const kinds: Record<string, ChatFailureKind> = {
  'auth/wrong-password': 'wrong password',
  // Newer projects don't tell a wrong password from an unknown address.
  'auth/invalid-credential': 'wrong password',
  'auth/invalid-email': 'invalid email',
  'auth/user-not-found': 'no such user',
  'auth/email-already-in-use': 'already registered',
};

/** On a connection that takes everything and answers nothing the library waits for ever. */
const PATIENCE = 30_000;

const inTime = <T>(answer: Promise<T>) => {
  let timer: ReturnType<typeof setTimeout>;
  const over = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new Failure('no answer', 'Network Error')), PATIENCE);
  });
  return Promise.race([answer, over]).finally(() => clearTimeout(timer));
};

const accountOf = ({uid, email, displayName, photoURL}: User): ChatUser => ({uid, email: email!, displayName, photoURL});

const entered = (attempt: Promise<UserCredential>) =>
  inTime(attempt).then(
    ({user}) => accountOf(user),
    failure => {
      if (failure.code === 'auth/network-request-failed') throw new Failure('no answer', 'Network Error');
      throw Object.assign(failure, {kind: kinds[failure.code]});
    },
  );

/** The database's own times become dates, however deep they stand. */
const readable = (value: unknown): unknown => {
  if (value instanceof Timestamp) return value.toDate();
  if (Array.isArray(value)) return value.map(readable);
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, readable(inner)]));
};
const read = (document: DocumentSnapshot) => ({...(readable(document.data()) as object), id: document.id}) as ChatDocument;

const queryOf = (path: string, {where: test, orderBy: order, after, limit: most}: ChatQuery) =>
  query(
    collection(database, path),
    ...(test ? [where(...test)] : []),
    ...(order ? [orderBy(...order)] : []),
    ...(after === undefined ? [] : [startAfter(after)]),
    ...(most ? [limit(most)] : []),
  );

/** The hosted service. Reads that get no answer fail, where the library would say that there's nothing. */
export const hosted: ChatDatabase = {
  signIn: (email, password) => entered(signInWithEmailAndPassword(auth, email, password)),
  signUp: (email, password) => entered(createUserWithEmailAndPassword(auth, email, password)),
  signOut: () => signOut(auth),
  updateProfile: profile => inTime(updateProfile(auth.currentUser!, profile)),
  watchUser: listener => onAuthStateChanged(auth, user => listener(user && accountOf(user))),

  find: async (path, asked = {}) => (await inTime(getDocsFromServer(queryOf(path, asked)))).docs.map(read),
  async get(path, id) {
    const document = await inTime(getDocFromServer(doc(database, path, id)));
    return document.exists() ? read(document) : null;
  },
  set: (path, id, data) => inTime(setDoc(doc(database, path, id), data)),
  writeTogether: (places, follow) =>
    inTime(
      runTransaction(database, async transaction => {
        const found = await Promise.all(places.map(([path, id]) => transaction.get(doc(database, path, id))));
        for (const [path, id, fields] of follow(found.map(document => (document.exists() ? read(document) : null)))) {
          // By name, since a plain merge would also leave what a field's old record had and the new one hasn't.
          const mergeFields = Object.keys(fields).filter(name => fields[name] !== undefined);
          transaction.set(doc(database, path, id), fields, {mergeFields});
        }
      }),
    ),
  watch(path, asked, listener) {
    let stop = () => {};
    // A query that the signed-in account may not ask is over for good, so each sign-in starts it anew.
    const stopUser = onAuthStateChanged(auth, () => {
      stop();
      stop = onSnapshot(
        queryOf(path, asked),
        {includeMetadataChanges: true},
        ({docs, metadata}) => {
          // What the phone holds may be a part of it, or not have arrived.
          if (!metadata.fromCache) listener(docs.map(read));
        },
        () => {},
      );
    });
    return () => {
      stopUser();
      stop();
    };
  },
};
