import type {Answers} from './answers';

/** Blood donors. */
export const seedBlood = () => ({});

export const blood: Answers = {};
