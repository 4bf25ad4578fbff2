import {currentUser} from '../core/member/session';
import {askMessages, noticeAudience, type InboxMessage} from '../core/messages/notices';
import {getNotificationData} from '../core/servers/lists';
import {fileAddress} from '../core/servers/servers';
import {heldRows} from '../core/ui/List';

/**
 * One of a list's rows; null if it isn't there. No request gives a single one, so it's looked for from the newest page on, as far as
 * ids go down to it: most pushes are tapped soon.
 */
async function find<Item extends {id: number}>(id: unknown, page: (last?: Item) => Promise<Item[]>) {
  for (let last: Item | undefined; ;) {
    const rows = await page(last);
    const found = rows.find(row => String(row.id) === String(id));
    const end = rows.at(-1);
    if (found || !end || !(Number(end.id) > Number(id)) || end.id === last?.id) return found ?? null;
    last = end;
  }
}

/** A message as the servers hold it. */
export const askMessage = ({id, flag = 0, messageType = 'notification'}: InboxMessage) =>
  find<InboxMessage>(id, last => askMessages({flag, messageType}, last));

/** What another member has done about one's post, or a notice of theirs. */
export type MemberNotice = {
  id: number;
  /** The feed that it's about, or "outletNotification" and "onDemandNotification", which are read by themselves. */
  notificationType: string;
  /** What they did: "comment", "reply", "post". */
  notificationFor: string;
  title?: string;
  description?: string;
  uploadFile?: string | null;
  date: string;
  user?: {userName?: string; pic?: string};
  profilepic?: string;
  /** The post. */
  viewid?: number;
};

export const askNotices = (last?: Pick<MemberNotice, 'id'>) => {
  const user = currentUser();
  return getNotificationData.ask(last?.id ?? 0, noticeAudience(user), 'after', user!.id) as Promise<MemberNotice[]>;
};

export const noticesKey = () => ['member notices', currentUser()?.id];

/** One of the member's notices: out of their list, or as the servers hold it. */
export const askNotice = async ({id}: MemberNotice) =>
  heldRows<MemberNotice>(noticesKey())?.find(notice => String(notice.id) === String(id)) ?? find(id, askNotices);

const folders: Partial<Record<string, string>> = {outletNotification: 'outlet_application', onDemandNotification: 'profile'};
/** The picture that a notice brings of its sender: an outlet's or a member's. */
export const senderPicture = ({notificationType, profilepic}: MemberNotice) =>
  profilepic && folders[notificationType] ? fileAddress(folders[notificationType], profilepic) : undefined;
