import type {Answers} from './answers';

/** What this area's answers remember. */
export const seedBusiness = () => ({});

/** The desk of those who sell voucher points, the business subscription, and what the professional dashboard asks. */
export const business: Answers = {};
