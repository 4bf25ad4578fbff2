import {currentUser} from '../member/session';
import {openRoute, presence} from '../routes/openRoute';
import {toast} from '../ui/toast';
import {findChatUser} from './chat';

/** Opens the chat with a member; `word` is for those who have never opened theirs, and for the member's own post or order. For `useAction`, since it asks the chat's database. */
export async function openChat(userId: number | string | undefined, word: string) {
  const there = presence();
  const partner = userId === undefined || Number(userId) === currentUser()?.id ? null : await findChatUser(userId);
  if (!there()) return;
  if (partner) openRoute('ChatMain', {perticipentUser: partner});
  else toast.warn(word, {title: ''});
}
