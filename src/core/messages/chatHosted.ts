import {initializeApp} from 'firebase/app';
import {
  createUserWithEmailAndPassword, onAuthStateChanged, signInWithEmailAndPassword, signOut, updateProfile, type UserCredential,
} from 'firebase/auth';
import {
  addDoc, collection, doc, getDocFromServer, getDocsFromServer, initializeFirestore, limit, onSnapshot, orderBy, query, setDoc,
  startAfter, Timestamp, updateDoc, where, type DocumentSnapshot,
} from 'firebase/firestore';
import {settings} from '../../settings';
import {connectAuth} from '../device/chatAuth';
import type {ChatDatabase, ChatDocument, ChatFailureKind, ChatQuery} from './chat';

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

const entered = (attempt: Promise<UserCredential>) =>
  attempt.then(
    () => {},
    failure => {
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
  updateProfile: profile => updateProfile(auth.currentUser!, profile),
  watchUser: listener =>
    onAuthStateChanged(auth, user => listener(user && {uid: user.uid, email: user.email!, displayName: user.displayName, photoURL: user.photoURL})),

  find: async (path, asked = {}) => (await getDocsFromServer(queryOf(path, asked))).docs.map(read),
  async get(path, id) {
    const document = await getDocFromServer(doc(database, path, id));
    return document.exists() ? read(document) : null;
  },
  add: async (path, data) => void (await addDoc(collection(database, path), data)),
  set: (path, id, data) => setDoc(doc(database, path, id), data),
  update: (path, id, data) => updateDoc(doc(database, path, id), data),
  watch(path, asked, listener) {
    let stop = () => {};
    // A query that the signed-in account may not ask is over for good, so each sign-in starts it anew.
    const stopUser = onAuthStateChanged(auth, () => {
      stop();
      stop = onSnapshot(
        queryOf(path, asked),
        {includeMetadataChanges: true},
        ({docs, empty, metadata}) => {
          if (!(empty && metadata.fromCache)) listener(docs.map(read));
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
