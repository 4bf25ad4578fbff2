import {upload, type Photo} from '../core/device/photos';
import type {InboxMessage} from '../core/messages/notices';
import {currentUser} from '../core/member/session';
import {rowsOf, type Row} from '../core/servers/lists';
import {main, Refusal, second, succeeded, unusable, type MainApiAnswer} from '../core/servers/servers';
import {momentOf} from '../core/ui/days';

/** Begins the keys of all lists of sent messages. */
export const historyKey = ({flag, messageType}: Pick<InboxMessage, 'flag' | 'messageType'>) => [
  'staff messages',
  Number(flag),
  messageType,
];

/** A record as a form's fields: what is null would arrive as the word, and days are told as in a new message. */
function formFields(message: Partial<InboxMessage>) {
  const moment = momentOf(message.date);
  const record = {...message, ...(Number.isNaN(moment.getTime()) ? {} : {date: moment.toUTCString()})};
  return Object.fromEntries(
    Object.entries(record).filter((entry): entry is [string, string | number] => entry[1] !== null && entry[1] !== undefined),
  );
}

/** Saves a message, anew or under its id. Its photo brings the whole record along. */
export async function saveMessage(message: Partial<InboxMessage>, photo: Photo | null) {
  const {data} = photo
    ? await upload<MainApiAnswer | null>(photo, 'inbox', formFields({...message, uploadFile: photo.name}))
    : await second.post<MainApiAnswer | null>('/api/message/save', message);
  if (Number(data?.success ?? 1) === 0) throw new Refusal(data?.message);
}

/** What a leader gave to a member of the team, for which the staff give the leader points. */
export type RewardRequest = Row & {
  username: string;
  number: string;
  ausername: string;
  anumber: string;
  amount: number | string;
  filename: string;
};
type Rewards = MainApiAnswer & {rewardlist?: RewardRequest[]};

export async function askRewards(last?: RewardRequest) {
  const answer = await main<Rewards>('other/getRewardList', {getRewardList: last?.id ?? 0});
  return rowsOf(answer.rewardlist, answer) as RewardRequest[];
}

/** Gives the leader points, or turns the reward down. The list that then comes is the server's yes, whatever else it says. */
export async function decideReward(decision: {acceptRequest: number; point: number} | {cancelRequest: number}) {
  const answer = await main<Rewards>('other/acceptRequest', {uid: currentUser()!.id, ...decision});
  if (succeeded(answer) || Array.isArray(answer.rewardlist)) return;
  if (Number(answer.success ?? 1) === 0 && answer.message) throw new Refusal(answer.message);
  throw unusable('No rewards');
}

/** Where every phone that gets push messages can be reached. */
export const askAllPhones = async () => {
  const {data} = await second.get<string[]>('/api/expotoken/getAll');
  if (!Array.isArray(data)) throw unusable('No phones');
  return data;
};
