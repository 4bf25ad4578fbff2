import {unusable} from '../core/servers/servers';
import {askShop} from '../core/shop/askShop';

/** One of the places where a vendor's products stand out, with how many there are, as a text. */
export type Place = {discount?: string; color1?: string};
export type Dashboard = Partial<Record<'flash' | 'tranding' | 'favorite' | 'live' | 'promotion', Place>> & {
  shopinfo?: {name?: string};
  bannerimage?: string | null;
};

export async function askDashboard() {
  const {banners} = await askShop<{banners?: Dashboard}>({getBannerData: 1});
  if (!banners) throw unusable('No dashboard');
  return banners;
}
