import {plain} from '../core/device/store';
import type {Outlet} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';

/** Under this name the phone keeps the outlet that was opened last. */
export const OPENED = 'userOutlet';

/** Opens an outlet's page, also in place of another one's. */
export async function openOutlet(outlet: Outlet) {
  await plain.set(OPENED, JSON.stringify(outlet));
  queryClient.setQueryData([OPENED], outlet);
  openRoute('ShopDetails');
}
