import type {ImageSourcePropType} from 'react-native';
import {currentUser} from '../core/member/session';
import {rowsOf, type Row} from '../core/servers/lists';
import {main, type MainApiAnswer} from '../core/servers/servers';
import {accepted} from '../core/ui/useAction';
import type {isYes} from './bonuses';
import {postQelm} from './requests';

type Amount = number | string;

/** Something that has been reached on a target's scale; with status 0 it's still to be claimed. */
export type Milestone = {
  id: Amount;
  count: Amount;
  title: string;
  leadershiptype?: string;
  greetings?: string;
  date?: string;
  status?: Amount | null;
};

/** A target and how far the member is: on a level of leadership, or in the sales of a period. */
export type Target = {
  title: string;
  color1?: string;
  color2?: string;
  eligable?: Parameters<typeof isYes>[0];
  type: Amount;
  targetpoint: Amount;
  targetpointachieved?: Amount;
  performancetarget?: Amount;
  /** How far the bar is filled, and how long it is. */
  count: Amount;
  totalwidth: Amount;
  /** What those below have to reach. */
  leadername?: string;
  incentives?: Milestone[];
};

export async function askLeadership(uid: number) {
  const {data, performance} = accepted(
    await main<MainApiAnswer & {data?: Target[]; performance?: Target[]}>('qelmapi/getQelmLeadership', {uid}),
  );
  return {levels: data ?? [], performance: performance ?? []};
}
/** Has the servers count anew; nothing waits for it. */
export const updateLeadership = (uid: number) => main('qelmapi/updateQelmLeadership', {uid});

/** The kind of bonus goes out as it was chosen, also without a choice: the server decides. */
export const claimMilestone = async ({id}: Milestone, bonustype: string) =>
  accepted(await postQelm('claimLeadership', {}, {claimLeadership: id, bonustype})).message;

/** What tells one kind of target from another: who is behind it, and what it brings. */
export type Kind = {
  /** How the servers call it: "performance", or a level's number. */
  type: Amount;
  history: {action: 'getPerformanceHistory' | 'getLeadershipHistory'; title: string};
  bonus: 'getPerformanceBonusList' | 'getLeadershipBonusList';
  picture?: ImageSourcePropType;
  /** Whether its milestones can be claimed. */
  claims: boolean;
  target: (target: Target) => string;
  /** What stands in its bar: before a bold figure, the figure, and behind it. */
  told: (target: Target) => readonly [before: string, figure: Amount | undefined, behind: string];
};

const SALES = 'প্রোডাক্ট বিক্রয় হিস্ট্রি';
const sold = (figure: Amount | undefined) => ['আপনার ', figure, '  বিক্রয় হয়েছে'] as const;
const byType = ({type}: Target) => Number(type) === 1;

export const performance: Kind = {
  type: 'performance',
  history: {action: 'getPerformanceHistory', title: SALES},
  bonus: 'getPerformanceBonusList',
  picture: require('../../assets/banner/qelmperformance.jpeg'),
  claims: false,
  target: ({targetpoint}) => `বিক্রয় টার্গেট : সরাসরি ${targetpoint}`,
  told: target => sold(byType(target) ? target.targetpointachieved : target.performancetarget),
};

/** From the ninth level on there are none. */
const banners: ImageSourcePropType[] = [
  require('../../assets/banner/qelmassociate.jpeg'),
  require('../../assets/banner/qelmprogressive.jpeg'),
  require('../../assets/banner/qelmdynamic.jpeg'),
  require('../../assets/banner/qelmparmanent.jpeg'),
  require('../../assets/banner/qelmexecutive.jpeg'),
  require('../../assets/banner/qelmseniorexecutive.jpeg'),
  require('../../assets/banner/qelmexecutivepanel.jpeg'),
  require('../../assets/banner/qelmdirectorpanel.jpeg'),
];
export const level = (place: number): Kind => ({
  type: place + 1,
  history: {action: 'getLeadershipHistory', title: place ? 'ডাউনলাইন লিডারশীপ মনিটরিং' : SALES},
  bonus: 'getLeadershipBonusList',
  picture: banners[place],
  claims: true,
  target: target => `${byType(target) ? 'বিক্রয় টার্গেট :' : ''} সরাসরি ${target.targetpoint}`.trim(),
  told: target =>
    byType(target)
      ? sold(target.targetpointachieved)
      : ['আপনার সরাসরি রেফারে ', target.count, ` বার  ${target.leadername ?? ''} অর্জিত হয়েছে`],
});

/** Who is behind a target: those who have sold, or who have reached the level before. */
export async function askBehind({type, history}: Kind, last?: Row) {
  const {data, success} = await main<MainApiAnswer & {data?: Row[]}>(`qelmapi/${history.action}`, {
    uid: currentUser()?.id,
    type,
    lastid: last?.id,
  });
  return rowsOf(data, {success});
}
/** What a target brings, in two texts. */
export async function askBonusTexts({type, bonus}: Kind) {
  const {data} = accepted(await main<MainApiAnswer & {data?: string[]}>(`qelmapi/${bonus}`, {uid: currentUser()?.id, type}));
  return (data ?? []).slice(0, 2);
}
