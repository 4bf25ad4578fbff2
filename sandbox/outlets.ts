import type {Answers} from './answers';

/** Outlets nearby, their orders and products. */
export const seedOutlets = () => ({});

export const outlets: Answers = {};
