import {deviceCode} from '../core/member/otp';
import {currentUser} from '../core/member/session';
import {main, mainPost, type MainApiAnswer} from '../core/servers/servers';
import {accepted} from '../core/ui/useAction';
import {askQelm} from './requests';

type Amount = number | string;
/** The servers say yes with true, 1 or "1". */
type Flag = boolean | Amount | null;
export const isYes = (flag?: Flag) => Number(flag ?? 0) === 1;

/** What the month asks of a member. Both widths are percentages as texts, and "%" alone is none. */
export type Month = {
  month?: string;
  renewal: Amount;
  /** The points so far. */
  width?: string;
  renewalwidth?: string;
  info?: Partial<
    Record<'benefittitle' | 'benefittext' | 'benefittext2' | 'target3title' | 'moretitle', string> &
      Record<'target3text' | 'moretext', string[]>
  >;
};
export const askMonth = async (uid: number) => accepted(await main<MainApiAnswer & Month>('qelmapi/getQelmInfo', {uid}));
/** The number in "60%". */
export const inWidth = (width?: string) => parseFloat(width ?? '') || 0;

/** A bonus for sales; `count` is where it stands on the month's scale. */
export type Bonus = {id: number; count: Amount; title: string; text: string};
export type Sales = {count: Amount; countnumber: Amount; remainpoints: Amount; total: Amount; eligable?: Flag; incentives?: Bonus[]};
export const askSales = async () => accepted(await askQelm<Sales>('getincentives', {getincentives: 0}));

/** The member and the phone stand in its body alone. */
export const claimBonus = async ({id}: Bonus) =>
  accepted(await mainPost('qelmapi/claimReward', {userid: currentUser()?.id, token: await deviceCode(), claimReward: id})).message;
