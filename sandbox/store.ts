import type {Answers} from './answers';

/** What this area's answers remember. */
export const seedStore = () => ({});

/** The shop for customers and resellers. */
export const store: Answers = {};
