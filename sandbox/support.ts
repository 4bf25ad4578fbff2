import type {Answers} from './answers';

/** The support center. */
export const seedSupport = () => ({});

export const support: Answers = {};
