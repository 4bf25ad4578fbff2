import {currentUser, type UserRecord} from '../member/session';
import {loadOnce} from '../servers/queries';
import {fileAddress, Refusal} from '../servers/servers';
import {chatAccount, chatDatabase, chatIdentity, findChatUser, signIn, signUp, type ChatUser} from './chat';

/** Writes down who a member is, for their partners. The document comes first: without it nobody finds them, whatever the account says. */
export async function introduce({uid, email}: ChatUser, {id, number, userName, pic}: UserRecord, bussinesName?: string): Promise<ChatUser> {
  const chat = await chatDatabase();
  const seen = {displayName: userName, ...(pic && {photoURL: fileAddress('profile', pic)})};
  await chat.set('users', uid, {...seen, email, number, kivoid: id, uid, ...(bussinesName && {bussinesName})});
  await chat.updateProfile(seen);
  return {uid, email, ...seen};
}

async function enter(user: UserRecord) {
  const {id, number, oldNumber} = user;
  const email = chatIdentity(id);
  const there = await chatAccount();
  if (there?.email === email) return there.displayName ? there : introduce(there, user);
  // Whoever was there before leaves.
  if (there) await (await chatDatabase()).signOut();
  // All accounts that there are rest on the number being their password.
  const known = await findChatUser(id);
  const account = await (known ? signIn(email, number, oldNumber) : signUp(email, number));
  return known && account.displayName ? account : introduce(account, user);
}

/** Signs the member in to the chat under their own account, unless they are, and gives it. Fails if it can't be done. */
export async function enterChat() {
  const user = currentUser();
  if (!user) throw new Refusal('Signed out');
  return loadOnce(['chatAccount', user.id], () => enter(user));
}
