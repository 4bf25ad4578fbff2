import type {Answers} from './answers';

/** What this area's answers remember. */
export const seedPackDesk = () => ({});

/** Drive-offer packs, for buyers and for the agents who sell them. */
export const packDesk: Answers = {};
