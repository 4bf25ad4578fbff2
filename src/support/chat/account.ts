import {chatAccount, chatDatabase, chatIdentity, findChatUser, signIn, signUp, type ChatUser} from '../../core/messages/chat';
import {currentUser, useUser, type UserRecord} from '../../core/member/session';
import {loadOnce, useLoad} from '../../core/servers/queries';
import {fileAddress, otherwise} from '../../core/servers/servers';
import {askDashboard, isVendor} from '../../core/shop/vendor';

/** Writes down who a member is, for their partners. The document comes first: without it nobody finds them, whatever the account says. */
async function introduce({uid, email}: ChatUser, {id, number, userName, pic}: UserRecord, bussinesName?: string): Promise<ChatUser> {
  const chat = await chatDatabase();
  const seen = {displayName: userName, ...(pic && {photoURL: fileAddress('profile', pic)})};
  await chat.set('users', uid, {...seen, email, number, kivoid: id, uid, ...(bussinesName && {bussinesName})});
  await chat.updateProfile(seen);
  return {uid, email, ...seen};
}

/** Signs the member in to the chat under their own account; whoever was there before leaves. Fails if it can't be done. */
async function enter(user: UserRecord) {
  const {id, number, oldNumber} = user;
  const email = chatIdentity(id);
  const there = await chatAccount();
  if (there?.email === email) return there.displayName ? there : introduce(there, user);
  if (there) await (await chatDatabase()).signOut();
  // All accounts that there are rest on the number being their password.
  const known = await findChatUser(id);
  const account = await (known ? signIn(email, number, oldNumber) : signUp(email, number));
  return known && account.displayName ? account : introduce(account, user);
}

const keyOf = (user: UserRecord | null) => ['chatAccount', user?.id];
/** The signed-in member's chat account, opened if it isn't yet. */
export const enterChat = () => loadOnce(keyOf(currentUser()), () => enter(currentUser()!));
export function useChatAccount() {
  const user = useUser();
  return useLoad(keyOf(user), () => enter(user!), {enabled: !!user, once: true});
}

/** Partners see a vendor by the shop's name, too, which may have changed. Nobody waits for it. */
export async function introduceVendor(account: ChatUser) {
  const user = currentUser();
  if (!user || !(await otherwise(false, isVendor(user.id)))) return;
  const name = (await otherwise(null, askDashboard()))?.shopinfo?.name;
  if (name && currentUser()?.id === user.id) await otherwise(null, introduce(account, user, name));
}
