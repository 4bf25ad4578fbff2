import type {Answers} from './answers';

/** The business club. */
export const seedClub = () => ({});

export const club: Answers = {};
