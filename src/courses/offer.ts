import type {Row} from '../core/servers/lists';
import {main, unusable} from '../core/servers/servers';

type Texts = {onetitle?: string; onetext?: string; twotitle?: string; twotext?: string[]; threetitle?: string; threetext?: string[]};
type Intro = {introtitle?: string; introlink?: string; introthumbnail?: string; fee: number | string; texts?: Texts};

/** What the course holds and costs. */
export async function askIntro(uid: number) {
  const intro = await main<Partial<Intro>>('courseapi', {getIntro: 1, uid});
  if (intro.fee === undefined) throw unusable('No fee');
  return intro as Intro;
}

export type CourseReview = Row & {pic?: string; rated?: number | string; name?: string; designation?: string; comment?: string};
export const askReviews = async (uid: number) => (await main<{review?: CourseReview[]}>('courseapi', {getReview: 1, uid})).review ?? [];
