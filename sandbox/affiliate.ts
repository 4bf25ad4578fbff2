import type {Answers} from './answers';

/** What this area's answers remember. */
export const seedAffiliate = () => ({});

/** What associates earn with their network. */
export const affiliate: Answers = {};
