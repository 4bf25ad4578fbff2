import type {Answers} from './answers';

/** What staff write to members. */
export const seedStaff = () => ({});

export const staff: Answers = {};
