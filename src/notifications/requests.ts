import {currentUser} from '../core/member/session';
import {noticeAudience, type InboxMessage} from '../core/messages/notices';
import {getAdminMessageData, getNotificationData} from '../core/servers/lists';
import {fileAddress} from '../core/servers/servers';
import {heldRows} from '../core/ui/List';

/** A message as the servers hold it; null if they don't. No request gives a single one, but what stands behind the id after it begins with it. */
export async function askMessage({id, flag = 0, messageType = 'notification'}: InboxMessage) {
  const messages = (await getAdminMessageData.ask(Number(id) + 1, 'before', Number(flag), messageType)) as InboxMessage[];
  return messages.find(message => String(message.id) === String(id)) ?? null;
}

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

/** One of the member's notices: out of their list, or as the servers hold it; null if they don't. */
export async function askNotice({id}: MemberNotice) {
  const isIt = (notice: MemberNotice) => String(notice.id) === String(id);
  return heldRows<MemberNotice>(noticesKey())?.find(isIt) ?? (await askNotices({id: Number(id) + 1})).find(isIt) ?? null;
}

const folders: Partial<Record<string, string>> = {outletNotification: 'outlet_application', onDemandNotification: 'profile'};
/** The picture that a notice brings of its sender: an outlet's or a member's. */
export const senderPicture = ({notificationType, profilepic}: MemberNotice) =>
  profilepic && folders[notificationType] ? fileAddress(folders[notificationType], profilepic) : undefined;
