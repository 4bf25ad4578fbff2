import type {Answers} from './answers';

/** Dealer points and their stock. */
export const seedDealers = () => ({});

export const dealers: Answers = {};
