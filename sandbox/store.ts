import {done, type Answers} from './answers';
import {findVendors} from './vendors';

/** What this area's answers remember. */
export const seedStore = () => ({});

/** The shop for customers and resellers. */
export const store: Answers = {
  'GET url?searchedvendor': ({state, query}) => done({searchedvendor: findVendors(state, query.searchedvendor)}),
};
