/*
 * Registers two screens for members. Each page is required inside a function, so its module is not
 * loaded before that function runs, and the second page declares that it needs `userprm`.
 */
import type {Outlet} from '../core/places/outlets';
import {route} from '../core/routes/routes';

/** The professional dashboard, and how far an application is. */
export const professionalRoutes = {
  MoreButtonScreen: route({screen: () => require('./RoleMenu').RoleMenu, who: 'member', headed: true, also: ['business']}),
  OutletRequestFormProcessing: route<{userprm: Outlet}>({
    screen: () => require('./OutletRequestFormProcessing').OutletRequestFormProcessing,
    who: 'member',
    headed: true,
    also: ['business'],
    needs: ['userprm'],
  }),
};
