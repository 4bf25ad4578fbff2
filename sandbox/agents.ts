import type {Answers} from './answers';

/** What this area's answers remember. */
export const seedAgents = () => ({});

/** Members who cash out through each other. */
export const agents: Answers = {};
