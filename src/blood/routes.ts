import {route} from '../core/routes/routes';

/** Blood donors, and the search for them. */
export const bloodRoutes = {
  BloodDonnerNavigation: route({screen: () => require('./BloodDonnerNavigation').BloodDonnerNavigation, who: 'member'}),
};
