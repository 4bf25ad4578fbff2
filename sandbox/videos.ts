import type {Answers} from './answers';

/** What this area's answers remember. */
export const seedVideos = () => ({});

/** Videos that sell products. */
export const videos: Answers = {};
