import type {Answers} from './answers';

/** The own goods and their orders. */
export const seedQelm = () => ({});

export const qelm: Answers = {};
