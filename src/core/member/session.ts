import {getLocalStorageData, parse, removeAllLocalStorageData, removeLocalStorageData, setLocalStorageData} from '../device/store';
import {queryClient} from '../servers/queries';
import {markSignIn} from '../servers/servers';
import {shared} from '../ui/shared';
import {restoreDraft, typedBy} from '../ui/drafts';

export type UserStatus = 0 | 1 | 2;
export const CUSTOMER = 0,
  ASSOCIATE = 1,
  SUSPENDED = 2;

/** The user's record as the second API server gives it. */
export type UserRecord = {
  id: number;
  number: string;
  userName: string;
  email?: string;
  pic?: string;
  status: UserStatus;
  isAdmin?: number;
  adminPermission?: string;
  tOutlet?: number;
  tVendor?: unknown;
  tRent?: number;
  spUser?: number;
  bnAgent?: number;
  oldNumber?: string;
  nid?: string;
  nidFront?: string;
  nidBack?: string;
  profile?: Record<string, any> | null;
  nominee?: Record<string, any> | null;
};

/** A record as it comes from a server or the phone's store, which may have the status as a text. */
export const readUser = (record: UserRecord | null | undefined): UserRecord | null =>
  record ? {...record, status: Number(record.status ?? CUSTOMER) as UserStatus} : null;

type Member = Pick<UserRecord, 'status'> | null | undefined;
export const isCustomer = (user: Member) => user?.status === CUSTOMER;
export const isAssociate = (user: Member) => user?.status === ASSOCIATE;
export const isSuspended = (user: Member) => user?.status === SUSPENDED;

/** Who is signed in, as stored. Signed in means that all three texts are there. */
export type SignInState = {isLoading: boolean; userToken: string | null; users: string | null; pmn: string | null};

type Texts = {token: string | null; users: string | null; pmn: string | null};
type SignInAction = ({type: 'RETRIEVE_TOKEN' | 'LOGIN'} & Texts) | {type: 'LOGOUT'};

export function loginReducer(_: SignInState, action: SignInAction): SignInState {
  return action.type === 'LOGOUT'
    ? {isLoading: false, userToken: null, users: null, pmn: null}
    : {isLoading: false, userToken: action.token, users: action.users, pmn: action.pmn};
}

const state = shared<SignInState>({isLoading: true, userToken: null, users: null, pmn: null});
const user = shared<UserRecord | null>(null);

export const isSignedIn = ({userToken, users, pmn}: SignInState) => userToken !== null && users !== null && pmn !== null;

function dispatch(action: SignInAction) {
  const next = loginReducer(state.get(), action);
  markSignIn(next.userToken);
  user.set(isSignedIn(next) ? readUser(parse<UserRecord>(next.users)) : null);
  typedBy(user.get()?.id);
  state.set(next);
}

export const useSession = state.use;
/** The signed-in user's record, kept up to date; null for a guest. */
export const useUser = user.use;
export const currentUser = user.get;

/** The start step: drops a half-finished registration and reads who is signed in. */
export async function restoreSession() {
  await removeLocalStorageData('OTP');
  await removeLocalStorageData('mobileNo');
  const token = await getLocalStorageData('token');
  const users = await getLocalStorageData('users');
  const pmn = await getLocalStorageData('pmn');
  await restoreDraft();
  dispatch({type: 'RETRIEVE_TOKEN', token, users, pmn});
}

let leaving = Promise.resolve();

export async function signIn(record: UserRecord, token: string) {
  await leaving;
  const users = JSON.stringify(record);
  const pmn = record.number ? String(record.number) : null;
  await setLocalStorageData('users', users);
  await setLocalStorageData('token', token);
  if (pmn) await setLocalStorageData('pmn', pmn);
  queryClient.clear();
  dispatch({type: 'LOGIN', token: String(token), users, pmn});
}

let returning = false;
/** Signs out somebody who has to sign in again, and leads there. */
export const signInAgain = () => {
  returning = true;
  signOut();
};
/** Whether the guest's app begins with the sign-in, this once. */
export function beginsWithSignIn() {
  const begins = returning;
  returning = false;
  return begins;
}

/** Switches to the guest's app at once; the phone forgets the user meanwhile. */
export function signOut() {
  leaving = removeAllLocalStorageData();
  queryClient.clear();
  dispatch({type: 'LOGOUT'});
}

/** Keeps a newer record of the signed-in user. A record that comes after the sign-out is dropped. */
export async function keepUser(record: UserRecord) {
  if (user.get()?.id !== record.id) return;
  const users = JSON.stringify(record);
  const {userToken, pmn} = state.get();
  // Before the phone has stored it, somebody else may have signed in.
  dispatch({type: 'LOGIN', token: userToken, users, pmn});
  await setLocalStorageData('users', users);
}
