import type {Answers} from './answers';

/** What this area's answers remember. */
export const seedVendorDesk = () => ({});

/** What vendors do in the shop. */
export const vendorDesk: Answers = {};
