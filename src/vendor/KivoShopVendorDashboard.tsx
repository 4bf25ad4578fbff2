/*
 * Draws the vendor's home page from a single load: the banner, the shop's name and the numbers on
 * the promotion boxes are all read from the same answer. Until that answer is there the name stays
 * out and the banner falls back to a default picture, while the tiles and boxes can already be
 * pressed. A new banner goes through changeBanner, which is handed renewVendor.
 */
import {useUser} from '../core/member/session';
import {Badge} from '../core/messages/Badge';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {changeBanner} from '../core/shop/changeBanner';
import {productPicture} from '../core/shop/ProductCard';
import {SellerDashboard} from '../core/shop/SellerDashboard';
import {askDashboard} from '../core/shop/vendor';
import {showRules} from '../core/ui/showRules';
import type {Tile} from '../core/ui/Tiles';
import {renewVendor} from './change';
import {vendorPolicy} from './policies';
import {PromotionBoxes} from './PromotionBoxes';

/**
 * Kept outside the component, so the tiles are the same objects at each render. That works because
 * their presses use nothing of the component's.
 */
const tiles: Tile[] = [
  {title: 'নতুন পণ্য দিন', icon: 'add', look: 'amber', press: () => openRoute('KivoShopAddProduct')},
  {title: 'ম্যানেজ প্রোডাক্ট', icon: 'pricetags', look: 'rose', press: () => openRoute('KivoShopVendorManageProduct')},
  {
    title: 'ম্যানেজ অর্ডার',
    icon: 'cube',
    look: 'blue',
    press: () => openRoute('KivoShopVendorManageOrders'),
    badge: <Badge of="vendorordertotal" />,
  },
  {title: 'প্রোডাক্ট রিভিউ', icon: 'star', look: 'sun', press: () => openRoute('KivoShopVendorProductReviews')},
  {title: 'ট্রান্সেকশন হিস্ট্রি', icon: 'swap-horizontal', look: 'violet', press: () => openRoute('KivoShopVendorHistory')},
  {title: 'ভেন্ডর ড্যাশবোর্ড', icon: 'stats-chart', look: 'sky', press: () => openRoute('KivoShopVendorEarningDashboard')},
];

/** Where a vendor works from. */
export function KivoShopVendorDashboard() {
  // With the id in the key, each vendor who signs in has an entry of their own. Without a
  // signed-in user this line throws.
  const load = useLoad(['vendor', useUser()!.id, 'dashboard'], askDashboard);
  // The boxes get a retry only when the load has failed, nothing is shown from before and no new
  // attempt is running.
  const {data, busy, failed, reload} = load;
  return (
    <SellerDashboard
      load={load}
      banner={productPicture(data?.bannerimage ?? 'default-banner.jpg')}
      onBanner={() => changeBanner('posturl?uploadbanner=1', renewVendor)}
      name={data?.shopinfo?.name}
      tiles={tiles}
      rules={{caption: 'ভেন্ডরশিপ নীতিমালা ও শর্তাবলী', onPress: () => showRules(...vendorPolicy)}}
      training="ভেন্ডরশিপ ট্রেনিং (ভিডিও)">
      <PromotionBoxes counts={data} retry={failed && !data && !busy ? reload : undefined} />
    </SellerDashboard>
  );
}
