import type {Answers} from './answers';

/** What this area's answers remember. */
export const seedRecharge = () => ({});

/** Recharges, their cashback, and the operators' offers. */
export const recharge: Answers = {};
