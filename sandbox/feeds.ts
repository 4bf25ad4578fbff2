import type {Answers} from './answers';

/** What this area's answers remember. */
export const seedFeeds = () => ({});

/** The three feeds of the community. */
export const feeds: Answers = {};
