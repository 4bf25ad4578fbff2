import type {Answers} from './answers';

/** Crowd funds. */
export const seedCrowd = () => ({});

export const crowd: Answers = {};
