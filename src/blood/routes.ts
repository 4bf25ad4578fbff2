import {toCome} from '../core/routes/routes';

/** Blood donors, and the search for them. */
export const bloodRoutes = toCome(['BloodDonnerNavigation']);
