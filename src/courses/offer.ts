/*
 * Asks the servers for what the course's offer shows, its introduction and its reviews, through
 * one endpoint where `getIntro` or `getReview` picks the answer.
 */
import type {Row} from '../core/servers/lists';
import {main} from '../core/servers/servers';

type Texts = {onetitle?: string; onetext?: string; twotitle?: string; twotext?: string[]; threetitle?: string; threetext?: string[]};
type Intro = {introtitle?: string; introlink?: string; introthumbnail?: string; fee?: number | string; texts?: Texts | null};

/** What the course holds and costs. */
export const askIntro = (uid: number) => main<Intro>('courseapi', {getIntro: 1, uid});

export type CourseReview = Row & {pic?: string; rated?: number | string; name?: string; designation?: string; comment?: string};
/**
 * An answer without `review` gives an empty list, so callers always have one.
 */
export const askReviews = async (uid: number) => (await main<{review?: CourseReview[]}>('courseapi', {getReview: 1, uid})).review ?? [];
