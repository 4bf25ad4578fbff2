import {main, unusable, withToken} from '../servers/servers';
import {askShop} from './askShop';

/** Whether the member sells in the shop; applications don't count. */
export const isVendor = async (uid: number) => {
  const answer = await withToken(token => main('url/vendorinfo', {token, vendorinfo: 1, uid}));
  return Number(answer?.message) === 2;
};

/** A vendor's shop. Of each place where its products stand out, it tells how many do, as a text. */
export type Dashboard = Partial<Record<'flash' | 'tranding' | 'favorite' | 'live' | 'promotion', {discount?: string}>> & {
  shopinfo?: {name?: string};
  bannerimage?: string | null;
};

export async function askDashboard() {
  const {banners} = await askShop<{banners?: Dashboard}>({getBannerData: 1});
  if (!banners) throw unusable('No dashboard');
  return banners;
}
