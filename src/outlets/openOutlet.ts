import {plain} from '../core/device/store';
import type {Outlet} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';

/** Opens an outlet's page, which shows the one that the phone keeps under this name. */
export async function openOutlet(outlet: Outlet) {
  await plain.set('userOutlet', JSON.stringify(outlet));
  openRoute('ShopDetails');
}
