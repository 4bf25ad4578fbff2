import {getMyChannelData, type Row} from '../core/servers/lists';
import {main, Refusal, second, succeeded, unusable, type MainApiAnswer} from '../core/servers/servers';
import type {State} from '../core/ui/State';
import {colors} from '../core/ui/tokens';

/** What a row says of a member besides name and number, and where its button leads: to the member, or to whom they have referred. */
type Look = {lines?: readonly string[]; state?: State; button?: {caption: string; color?: string; to: 'profile' | 'channel'}};

/** One kind of referred members. */
export type Kind = {
  type: number;
  /** In the menu. */
  label: string;
  /** Above the member's own list; and behind the name of somebody below. */
  heading: string;
  of?: string;
  page: (member: number, last?: Row) => Promise<Row[]>;
  /** With fewer rows than this the list is whole. */
  rowsToGoOn: number;
  /** The answer's field with what a search finds. */
  found: string;
  look: (row: Row) => Look;
};

const business = ({status}: Row) => Number(status) === 1;

const paged = (type: 1 | 2 | 3, label: string): Kind => ({
  type,
  label,
  heading: label,
  page: (member, last) => getMyChannelData.ask(last?.id ?? 0, member, last ? 'after' : '', type),
  rowsToGoOn: 20,
  found: 'channelsearch',
  look: row => {
    const caption = business(row) ? 'বিজনেস' : 'কাস্টমার';
    return {lines: [`গ্রাহকের ধরণ: ${caption}`], button: {to: 'profile', caption, color: business(row) ? colors.accent : colors.primary}};
  },
});

type Whole = Omit<Kind, 'page' | 'rowsToGoOn'> & {action: string; rows?: string};
/** These come in one answer. */
const whole = ({action, rows = 'channels', ...kind}: Whole): Kind => ({
  ...kind,
  page: async member => (await main<Record<string, Row[] | undefined>>('channel', {userid: member, [action]: 0}))[rows] ?? [],
  rowsToGoOn: Infinity,
});

/** A word for those who are something, and one for the others. */
const either = (is: unknown, yes: string, no: string): State => (Number(is) === 1 ? [yes, 'done'] : [no, 'refused']);
const orders = ({orders: count}: Row) => `অর্ডার সংখ্যা ${count ?? 0} টি`;
const open = {caption: 'চ্যানেল দেখুন', color: colors.accent, to: 'channel'} as const;
/** Free customers refer nobody. */
const below = ({status}: Row, ...lines: string[]): Look =>
  Number(status) === 0 ? {lines: ['ফ্রি কাস্টমার ', ...lines, 'চ্যানেল প্রযোজ্য নয়']} : {lines: ['বিজনেস এসোসিয়েট ', ...lines], button: open};

const leaders = ['', 'এসোসিয়েট লিডার', 'প্রগ্রেসিভ লিডার', 'ডাইনামিক লিডার', 'পারমানেন্ট লিডার'];

/** In the menu's order. */
// prettier-ignore
export const kinds: readonly Kind[] = [
  paged(1, 'আমার রেফারকৃত গ্রাহক চ্যানেল'),
  whole({
    type: 4, label: 'আমার রেফারকৃত বিজনেস চ্যানেল', heading: 'আমার রেফারকৃত বিজনেস চ্যানেল', of: ' এর বিজনেস চ্যানেল', action: 'ResellerWithCourseChannel', found: 'channelsearch',
    look: row => ({lines: [`রিসেলিং অর্ডার ${row.orders ?? 0} টি`], state: either(row.resellerStatus, 'কোর্স', 'বিজনেস'), button: {...open, color: colors.primary}}),
  }),
  whole({
    type: 8, label: 'আমার রেফারকৃত লিডারশীপ চ্যানেল', heading: 'আমার লিডারসীপ চ্যানেল', action: 'getLeadershipCourseChannel', rows: 'LeadershipChannels', found: 'getleadership',
    look: ({leadershipStatus}) => ({state: leaders[Number(leadershipStatus)] ? [leaders[Number(leadershipStatus)], 'done'] : ['নন লিডার', 'neutral']}),
  }),
  paged(3, 'আমার রেফারকৃত ভেন্ডর চ্যানেল'),
  whole({
    type: 5, label: 'আমার আউটলেট কাস্টমার চ্যানেল', heading: 'আমার আউটলেট কাস্টমার চ্যানেল', of: ' এর কাস্টমার চ্যানেল', action: 'OutletCustomerChannel', found: 'getoutletcustomer',
    look: row => ({...below(row, orders(row)), state: either(row.customerStatus, 'আউটলেট কাস্টমার', 'আউটলেট কাস্টমার নয়')}),
  }),
  paged(2, 'আমার রেফারকৃত আউটলেট চ্যানেল'),
  whole({
    type: 6, label: 'আমার ড্রাইভ অফার কাস্টমার চ্যানেল', heading: 'আমার ড্রাইভ প্যাক কাস্টমার চ্যানেল', of: ' এর ড্রাইভ প্যাক চ্যানেল', action: 'DriveOfferCustomerChannel', found: 'getdriveoffer',
    look: row => ({...below(row, orders(row)), state: either(row.customerStatus, 'ড্রাইভ প্যাক কাস্টমার', 'ড্রাইভ প্যাক কাস্টমার নয়')}),
  }),
  whole({
    type: 7, label: 'আমার রিচার্জ পয়েন্টস চ্যানেল', heading: 'আমার রিচার্জ পয়েন্ট চ্যানেল', of: ' এর রিচার্জ পয়েন্ট চ্যানেল', action: 'RechargeShopCustomerChannel', found: 'getrechargeshop',
    look: row => ({...below(row), state: either(row.t_rent, 'রিচার্জ পয়েন্টস', 'রিচার্জ পয়েন্টস নয়')}),
  }),
];

/** Searches all whom the member has referred. */
export async function search({type, found}: Kind, uid: number, text: string) {
  const answer = await main<MainApiAnswer & Record<string, any>>('channel', {MyChannelSearch: text, searchType: type, userId: uid});
  return ((succeeded(answer) && answer[found]) || []) as Row[];
}

/** How many members there are on a level. */
export type Count = Record<'channel' | 'total' | 'business' | 'customer', number>;

/** The levels at a glance. */
export const GLANCE = 0;
export async function askCounts(userId: number) {
  const {data} = await second.post<{code?: number | string; myChannel?: Count[] | null; message?: string} | null>(
    '/api/mychannel',
    {userId},
    {sk: true},
  );
  if (data?.code !== undefined && Number(data.code) !== 200) throw new Refusal(data.message, 'Not Found');
  if (data?.myChannel === null) return [];
  if (!Array.isArray(data?.myChannel)) throw unusable('No counts');
  return data.myChannel;
}
