import {useUser} from '../core/member/session';
import {rowsOf, type Row} from '../core/servers/lists';
import {useLoad} from '../core/servers/queries';
import {main, Refusal, unusable, type MainApiAnswer, type Query} from '../core/servers/servers';
import {useReturn} from '../core/ui/inView';

type Figure = string | number;
type Figures = Partial<
  Record<'tasks' | 'conditions' | 'acv' | 'tasks2' | 'conditions2' | 'acv2' | 'tasks3' | 'conditions3' | 'acv3', Figure[]>
>;

/** A level as the servers see it for a member: its names, what it takes, and how far the member is. */
export type Standing = Figures & {title?: string; nexttarget?: string; type?: string; recenttype?: string | null; view?: Figure};

/** What holds for all levels: the highest one reached, and the words for it. */
export type Overall = {type?: Figure | null; title?: string; geetings?: string; geetings2?: string; rankdate?: string; notice?: string};

export type Reached = {title: string; date: string; status: string};
export type GivenReward = {ausername: string; anumber: string; statustext: string; filename: string; amount: Figure; point?: Figure};

/** What isn't there yet may come as null. */
type Answer = {data?: object[]; list?: Reached[] | null; rewards?: GivenReward[] | null};
export type Targets<Own = Standing> = {own: Own; overall: Overall; list: Reached[]; rewards: GivenReward[]};

async function askTargets<Own>(entry: number, query: Query, uid: number): Promise<Targets<Own>> {
  const {data, list, rewards} = await main<Answer>('courseapi', {getTarget: entry, ...query, uid});
  const [own, overall] = [data?.[entry - 1], data?.[4]];
  if (!own || !overall) throw unusable('No targets');
  return {own: own as Own, overall: overall as Overall, list: list ?? [], rewards: rewards ?? []};
}

/** A level's targets, or with entry 6 the places of the performance. They're loaded anew at each return. */
export function useTargets<Own = Standing>(entry: number, query: Query = {}) {
  const {id} = useUser()!;
  const targets = useLoad(['leadership', entry, id], () => askTargets<Own>(entry, query, id));
  useReturn(targets.reload);
  return targets;
}

/** Starts a reached level over. */
export const claimAward = (uid: number, level: number) => main('courseapi', {updateCourseStep: level, uid});

export type Summary = {
  leadership: Record<string, Figure | null | undefined>;
  amount?: Record<string, Figure | null | undefined> | null;
  courseMonth?: string | null;
};
export async function askSummary(uid: number) {
  const summary = await main<Partial<Summary>>('courseapi', {getIntro: 1, getAmount: 1, getrank: 1, uid});
  if (!summary.leadership) throw unusable('No standing');
  return summary as Summary;
}

export type TeamMember = Row & {image?: string; name?: string; username?: string; number?: string; count?: Figure; date?: string};

/** The members behind a count, from the one after `skip` on. They come without ids, so each gets its number in the list. */
export async function askMembers(uid: number, type: number, place?: number | null, skip = 0) {
  const answer = await main<MainApiAnswer & {data?: Row[]}>('courseapi', {
    [skip ? 'getUsersMore' : 'getUsersNew']: type,
    place: place ?? undefined,
    skip: skip || undefined,
    uid,
  });
  return rowsOf(answer.data, answer).map((row, index): TeamMember => ({...row, id: skip + index + 1}));
}

export type Found = {username: string; number: string};
/** The member of a leader's team who has a number. */
export async function searchUser(uid: number, number: string) {
  const {success, message, info} = await main<MainApiAnswer & {info?: Found}>('courseapi/getaffiliateinfo', {uid, affid: number});
  if (Number(success ?? NaN) === 0) throw new Refusal(message || 'এই নাম্বারে আপনার টিমের কাউকে পাওয়া যায়নি।');
  if (!info?.number) throw unusable('No member');
  return info;
}
