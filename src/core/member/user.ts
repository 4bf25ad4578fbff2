import {Failure, heed, otherwise, second} from '../servers/servers';
import {tell} from '../ui/ask';
import {toast} from '../ui/toast';
import {currentUser, isSuspended, keepUser, readUser, signInAgain, signOut, type UserRecord, type UserStatus} from './session';

const askUser = (userId: number) =>
  second.post<{user?: UserRecord | null; rft?: string} | null>('/api/iam', {userId}, {sk: true, rt: true});

const reason = (failure: unknown) => (failure instanceof Error ? failure.message : String(failure));

/** The user's current record; null when it can't be had. */
export const reloadUser = (userId: number) =>
  otherwise(
    null,
    askUser(userId).then(({data}) => readUser(data?.user)),
  );

/** Reads the signed-in user anew and keeps the record; says why when that fails. */
export async function fetchUser(userId: number) {
  try {
    const {status, data} = await askUser(userId);
    if (status !== 200 || !data?.user) return false;
    await keepUser(data.user);
    return true;
  } catch (failure) {
    heed(failure);
    await tell({title: 'Error!', text: reason(failure), yes: 'Okay'});
    return false;
  }
}

export function signOutSuspended() {
  toast.fail('Invalid User, Your account is suspended.', {title: 'Warning', hideAfter: Infinity});
  signOut();
}

/**
 * Reads the signed-in user anew. Signs out when the server says that there is no such user or that it's suspended;
 * being offline is no reason to.
 */
export async function refreshUser() {
  const id = currentUser()?.id;
  if (!id) return null;
  let user: UserRecord | null = null;
  try {
    const {data} = await askUser(id);
    if (data?.user === undefined) return null;
    user = readUser(data.user);
  } catch (failure) {
    heed(failure);
    if (!(failure instanceof Failure && failure.status === 406)) return null;
  }
  if (currentUser()?.id !== id) return null;
  if (!user || isSuspended(user)) {
    if (user) signOutSuspended();
    else {
      toast.warn('আপনার লগইনের মেয়াদ শেষ হয়ে গেছে। আবার লগইন করুন।');
      signInAgain();
    }
    return null;
  }
  await keepUser(user);
  return user;
}

export async function getUserStatus() {
  const user = currentUser();
  return user
    ? otherwise(
        null,
        second.post<UserStatus>('/api/getUserStatus', {uid: user.id}).then(({data}) => data),
      )
    : null;
}

/** Tells the user that a look-up failed, and gives the word that callers test for. */
export async function lookUpFailed(failure: unknown) {
  heed(failure);
  await tell({title: `⛔ ${reason(failure)}`, text: 'Please try again..🥴'});
  return 'Faild' as const;
}

/** A member's record; null when nobody has this id. */
export const askMember = (id: number) =>
  second.get<UserRecord | null>(`/api/getUser/${id}`).then(({status, data}) => (status === 200 && data?.id ? data : null));
export const GetUserInfo = (id: number | string) => second.get<UserRecord>(`/api/getUser/${id}`).catch(lookUpFailed);
