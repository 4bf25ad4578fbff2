import {getLocalStorageData, plain} from '../core/device/store';
import {currentUser} from '../core/member/session';
import {rowsOf} from '../core/servers/lists';
import {main, otherwise, second, succeeded, unusable, type MainApiAnswer} from '../core/servers/servers';
import type {Product} from '../core/shop/ProductCard';

/** What is no list mustn't take the place of the products that are shown. */
const products = async (request: Promise<{justforyou?: Product[] | null}>) => rowsOf((await request).justforyou, {}) as Product[];

/** What the person last searched for in the shop, which the suggestions follow. */
const searches = async () => (await plain.get('keywords')) ?? '';

export const suggestions = async () => products(main('url/justforyoumorenew', {justforyoumorenew: await searches()}));
export async function moreSuggestions() {
  const more = await products(main('url/justforyoumorenew', {justforyoumorenew: 0}));
  // They have no end: another time there may be some.
  if (!more.length) throw unusable('No suggestions');
  return more;
}
export async function memberSuggestions() {
  const user = currentUser();
  return user ? products(main('url/courseCheck', {courseCheck: user.id, justforyoumorenew: await searches()})) : suggestions();
}

export async function getincomereviewlink() {
  const answer = await main<{incomereviewlink?: string} | null>('bubble?incomereviewlink=1');
  return answer?.incomereviewlink ?? '';
}

export async function SupportCustomNotice() {
  const answer = await main<(MainApiAnswer & {data?: string}) | null>('other/getSupportCustomNotice?getSupportCustomNotice=1');
  return (succeeded(answer) && answer?.data) || '';
}

export const getAppVersion = () =>
  otherwise(
    null,
    second.get<{version: string}>('/api/appversion').then(({data}) => data),
  );

/** How the platform rates an account: 1 safe, 2 at risk, 3 about to be suspended. */
export type AccountRegulation = {regulation: number | string; remarks?: string; file?: string; appeal?: string};
export async function getUserAccountStatus(uid: number) {
  const answer = await main<(MainApiAnswer & {getvalue?: AccountRegulation[]}) | null>(
    'profileverify/getUserAccountStatus?getUserAccountStatus=1',
    {uid},
  );
  if (!succeeded(answer)) throw unusable('No account status');
  return answer?.getvalue?.[0] ?? null;
}
export const getAppealSubmit = (uid: number, appealText: string) => main('profileverify/getAppealSubmit?appealSubmit=1', {uid, appealText});

/** What a leader has sent to the user. */
export type LeaderReward = {id: number; username: string; filename: string};
export async function getRewardInfo(uid: number) {
  const answer = await main<(MainApiAnswer & {info?: LeaderReward[]}) | null>('courseapi/getRewardInfo', {uid});
  return (succeeded(answer) && answer?.info?.[0]) || null;
}

/** Whether the user sells drive packs: "active", another word, or nothing. */
export async function getSpSellarInfo(uid: number) {
  const answer = await main<{getSPUserStatus?: string} | null>('recharge?getSpSellarApplicationInfo=1', {uid});
  return answer?.getSPUserStatus ?? '';
}

export type FaqEntry = {id: number; question: string; answer: string};

export async function getFaqs() {
  const answer = await main<{faqs?: FaqEntry[]} | null>('other?FaqData=1', {token: await getLocalStorageData('token')});
  if (!answer) throw unusable('No questions');
  return answer.faqs ?? [];
}
