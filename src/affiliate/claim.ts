import {currentUser} from '../core/member/session';
import {getBonus, setBonusClaim} from '../core/money/bonus';
import {renewPoints} from '../core/money/points';
import type {Row} from '../core/servers/lists';
import {queryClient} from '../core/servers/queries';
import {otherwise, Refusal} from '../core/servers/servers';
import {toast} from '../core/ui/toast';

export const bonusKey = (uid: number) => ['targetBonus', uid];

/** What a level takes: the field with the percentage, its name, and what is said while it's below 100. */
export const targets = [
  ['step1Percentage', 'ডাইরেক্ট রেফার টার্গেট', 'ডাইরেক্ট রেফার টার্গেট অবশ্যই 100% হতে হবে।'],
  ['step2Percentage', 'নতুন কাস্টমার মেম্বার টার্গেট', 'নতুন কাস্টমার টার্গেট অবশ্যই 100% হতে হবে।'],
  ['step3Percentage', 'নতুন বিজনেস মেম্বার টার্গেট', 'বিজনেস সাবস্ক্রাইবার টার্গেট অবশ্যই 100% হতে হবে।'],
  ['step4Percentage', 'নতুন উপার্জন পয়েন্টস টার্গেট', 'নতুন উপার্জিত পয়েন্টস অবশ্যই 100% হতে হবে।'],
] as const;
/** The first target that isn't reached. */
export const missing = (level: Row) => targets.find(([field]) => !(Number(level[field]) >= 100));

const UNKNOWN = 'সার্ভারের উত্তর পাওয়া যায়নি, তাই বোনাসটি ক্লেইম হয়েছে কি না জানা যায়নি। একটু পরে এই পেজে আবার দেখে নিন।';

/** Claims a level. Without an answer its date tells whether it's claimed. */
export async function claim(level: Row) {
  const open = missing(level);
  if (open) throw new Refusal(open[2]);
  // Where the page reads it; a level may hold the member's id as a text.
  const key = bonusKey(currentUser()!.id);
  const look = async (problem: {status?: number}) => {
    const now = await otherwise(null, getBonus.ask(level.uid));
    if (now) queryClient.setQueryData(key, now);
    // A plain "no" stays one, although somebody may have claimed the level from another phone.
    if (problem.status === 406) throw problem;
    if (!now) throw new Refusal(UNKNOWN);
    if (now.find(({id}) => id === level.id)?.bonusDate) return now;
    throw problem;
  };
  const levels = await setBonusClaim
    .ask(level)
    .catch(look)
    .finally(() => renewPoints(level.uid));
  queryClient.setQueryData(key, levels);
  toast.done(`আপনার বোনাস লেবেল ${level.bonusLevel} সফল ভাবে সাবমিট হয়েছে।`, {title: 'অভিনন্দন!'});
}
