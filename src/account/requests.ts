import {upload, type Photo} from '../core/device/photos';
import {removeLocalStorageData} from '../core/device/store';
import {sendOtp} from '../core/member/confirmByOtp';
import {runCrypto} from '../core/member/otp';
import type {UserRecord} from '../core/member/session';
import {Failure, main, otherwise, Refusal, second} from '../core/servers/servers';

type SignInAnswer = {isFound?: boolean; user?: UserRecord; rft?: string} | null;

/** Asks whether number and password belong to an account. A member who is signed in goes on with the token that it brings. */
export const askSignIn = async (mobileNumber: string, password: string, signedIn = false) =>
  (await second.post<SignInAnswer>('/api/indoor', {mobileNumber, crdntl: await runCrypto(password)}, {sk: true, rt: signedIn})).data;

export const findAccount = async (mobileNumber: string) =>
  (await second.post<{isFound?: boolean; userId?: number} | null>('/api/userexist', {mobileNumber})).data;

/** What is said to who joins with a number that has an account. */
export const HAS_ACCOUNT = 'Exist User, You have an account already!. Go to Sign in. 👉';

/** Says of a password or a PIN whose change got no answer that the new one may count. */
export const mayHaveChanged = (secret: string) => (failure: unknown) => {
  if (!(failure instanceof Failure && failure.kind === 'no answer')) throw failure;
  throw new Refusal(`সার্ভার থেকে উত্তর আসেনি। আপনার ${secret} পরিবর্তন হয়ে থাকতে পারে, তাই নতুন ${secret} দিয়েও চেষ্টা করে দেখুন।`);
};

/** Sets a new password. Its proof is a one-time password or, for who is signed in, the rolling token. */
export async function changePassword(userId: number, password: string, trnxId?: string) {
  const body = {userId, crdntl: await runCrypto(password), trnxId};
  const {status} = await second.post('/api/changeCrediential', body, {sk: true, rt: !trnxId}).catch(mayHaveChanged('পাসওয়ার্ড'));
  if (status !== 200) throw new Refusal();
}

export const isMember = async (userId: number) => (await second.post('/api/refererexist', {userId}, {sk: true})).status === 200;

type Registration = {number: string; password: string; userName: string; referer: number};
type RegistrationAnswer = {code?: number; user?: UserRecord; rft?: string} | null;
export const register = async (user: Registration) =>
  (
    await second.post<RegistrationAnswer>(
      '/api/user/registry',
      {user: {...user, password: await runCrypto(user.password), trc: 'k'}},
      {sk: true},
    )
  ).data;

/** Has the new member announced, and its first notice set up. */
export function greet(uid: number) {
  void otherwise(null, main('notification', {registered: uid}));
  void otherwise(null, main('other', {setFirstNotice: 1, type: 1, uid}));
}

/** Drops the number and the code of a registration that wasn't finished. */
export async function forgetRegistration() {
  await removeLocalStorageData('OTP');
  await removeLocalStorageData('mobileNo');
}

/** Sends the code for joining; the phone keeps the number for the steps behind it. */
export const sendRegistrationOtp = (mobile: string) =>
  sendOtp(mobile, 'registration_otp', String(111111 + Math.floor(Math.random() * 888888)));

/** What a saved section of the profile is answered with: the member's whole record. */
export type SaveAnswer = {code?: number; message?: string; user?: UserRecord} | null;

const saving = (path: string, rt: boolean) => async (body: object) => (await second.post<SaveAnswer>(path, body, {sk: true, rt})).data;
export const saveUser = saving('/api/user/prechange', true);
export const saveNominee = saving('/api/nominee/prechange', false);
const postProfile = saving('/api/profile/save', false);
export const saveProfile = (profile: object) => postProfile({profile});

/** Stores a picture of the member: the profile's, or a side of the identity card. */
export const sendPicture = async (photo: Photo, userId: number, side?: 'front' | 'back') =>
  (await upload<SaveAnswer>(photo, side ? 'nid' : 'profile', side ? {userId, nidPhotoSide: side} : {userId})).data;
