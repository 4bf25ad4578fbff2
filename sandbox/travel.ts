import type {Answers} from './answers';

/** Requests for tickets and pilgrimages. */
export const seedTravel = () => ({});

export const travel: Answers = {};
