import {unusable} from '../core/servers/servers';
import {askShop} from '../core/shop/askShop';

/** Of each place where a vendor's products stand out, how many do, as a text. */
export type Dashboard = Partial<Record<'flash' | 'tranding' | 'favorite' | 'live' | 'promotion', {discount?: string}>> & {
  shopinfo?: {name?: string};
  bannerimage?: string | null;
};

export async function askDashboard() {
  const {banners} = await askShop<{banners?: Dashboard}>({getBannerData: 1});
  if (!banners) throw unusable('No dashboard');
  return banners;
}
