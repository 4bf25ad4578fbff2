import {upload, type Photo} from '../core/device/photos';
import {noticeAudience, type InboxMessage} from '../core/messages/notices';
import {currentUser} from '../core/member/session';
import {getAdminMessageData, getNotificationData, rowsOf, type Row} from '../core/servers/lists';
import {fileAddress, main, Refusal, second, unusable, type MainApiAnswer} from '../core/servers/servers';
import {momentOf} from '../core/ui/days';
import {heldRows} from '../core/ui/List';

/** Begins the keys of all lists of sent messages. */
export const historyKey = ({flag, messageType}: Pick<InboxMessage, 'flag' | 'messageType'>) => ['staff messages', Number(flag), messageType];

export const askSent = ({flag, messageType}: Pick<InboxMessage, 'flag' | 'messageType'>, last?: {id: number}) =>
  getAdminMessageData.ask(last?.id ?? 0, last ? 'before' : 'after', Number(flag), messageType!) as Promise<InboxMessage[]>;

/** A message as the servers hold it; null if they don't. No request gives a single one, but what stands behind the id after it begins with it. */
export const askMessage = async ({id, flag = 0, messageType = 'notification'}: InboxMessage) =>
  (await askSent({flag, messageType}, {id: Number(id) + 1})).find(message => String(message.id) === String(id)) ?? null;

/** A record as a form's fields: what is null would arrive as the word, and days are told as in a new message. */
function formFields(message: Partial<InboxMessage>) {
  const moment = momentOf(message.date);
  const record = {...message, ...(Number.isNaN(moment.getTime()) ? {} : {date: moment.toUTCString()})};
  return Object.fromEntries(Object.entries(record).filter((entry): entry is [string, string | number] => entry[1] !== null && entry[1] !== undefined));
}

/** Saves a message, anew or under its id. Its photo brings the whole record along. */
export async function saveMessage(message: Partial<InboxMessage>, photo: Photo | null) {
  const {data} = photo
    ? await upload<MainApiAnswer | null>(photo, 'inbox', formFields({...message, uploadFile: photo.name}))
    : await second.post<MainApiAnswer | null>('/api/message/save', message);
  if (Number(data?.success ?? 1) === 0) throw new Refusal(data?.message);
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

/** What a leader gave to a member of the team, for which the staff give the leader points. */
export type RewardRequest = Row & {username: string; number: string; ausername: string; anumber: string; amount: number | string; filename: string};
type Rewards = MainApiAnswer & {rewardlist?: RewardRequest[]};

export async function askRewards(last?: RewardRequest) {
  const answer = await main<Rewards>('other/getRewardList', {getRewardList: last?.id ?? 0});
  return rowsOf(answer.rewardlist, answer) as RewardRequest[];
}

/** Gives the leader points, or turns the reward down. The list that then comes is the server's yes, also when it's empty; a no has words. */
export async function decideReward(decision: {acceptRequest: number; point: number} | {cancelRequest: number}) {
  const {success, message, rewardlist} = await main<Rewards>('other/acceptRequest', {uid: currentUser()!.id, ...decision});
  if (Number(success ?? 1) === 0 && (message || !rewardlist)) throw new Refusal(message);
  if (!Array.isArray(rewardlist)) throw unusable('No rewards');
}

/** Where every phone that gets push messages can be reached. */
export const askAllPhones = async () => {
  const {data} = await second.get<string[]>('/api/expotoken/getAll');
  if (!Array.isArray(data)) throw unusable('No phones');
  return data;
};
