import {type Answers} from './answers';
import {packOrderPage, packPage} from './packs';

/** What this area's answers remember. */
export const seedPackDesk = () => ({});

/** Drive-offer packs, for buyers and for the agents who sell them. */
export const packDesk: Answers = {
  'POST /api/getSpecialPack': ({state, body}) => packPage(state, body),
  'POST /api/getSpecialPackHistory': ({state, body}) => packOrderPage(state, 'uid', body),
  'POST /api/getSpecialPackVendorHistory': ({state, body}) => packOrderPage(state, 'vid', body),
};
