/*
 * Puts a dealer's start page behind a check of the member's status. The status answer picks one of
 * three ways: the desk, the application, or a text saying that the point isn't active yet. The
 * desk is drawn only once that check lets the member in, and it then loads the dealer's own
 * record, which feeds the banner, the name, the rules and the order counts alike.
 */
import {Granted} from '../../core/member/Granted';
import {useUser, type UserRecord} from '../../core/member/session';
import {Badge} from '../../core/messages/Badge';
import {openRoute} from '../../core/routes/openRoute';
import {useLoad} from '../../core/servers/queries';
import {main, unusable} from '../../core/servers/servers';
import {changeBanner} from '../../core/shop/changeBanner';
import {productPicture} from '../../core/shop/ProductCard';
import {SellerDashboard} from '../../core/shop/SellerDashboard';
import {showRules} from '../../core/ui/showRules';
import type {Tile} from '../../core/ui/Tiles';
import {toast} from '../../core/ui/toast';
import {askQelm, qelmPicture} from '../requests';
import {OrderCounts, type Counts} from './OrderCounts';

/** 1 is a dealer's; 0 somebody's who may apply. */
async function askStatus({id: uid}: UserRecord) {
  // The answer has to be digits alone. A missing message becomes the text "undefined" and throws;
  // without the test it would turn into NaN, and judge would take that for a point that isn't
  // active yet.
  const {message} = await main<{message?: number | string}>('qelmapi/getdealerstatus', {uid});
  if (!/^\d+$/.test(String(message))) throw unusable('No status');
  return Number(message);
}
const apply = () => openRoute('QelmOutletRegistration');
/**
 * True lets the member in, a function is where to go instead, and a text is shown: 1 gives true, 0
 * gives apply, 2 gives the text.
 */
const judge = (status: number) => status === 1 || (status === 0 ? apply : 'আপনার ডিলার পয়েন্ট এখনো চালু হয়নি।');

/** Where a dealer point works from. Others are led to the application. */
export const QelmVendorDashboard = () => (
  <Granted of="dealerStatus" title="ডিলার পয়েন্ট" ask={askStatus} judge={judge}>
    {() => <Desk />}
  </Granted>
);

const tiles: Tile[] = [
  {title: 'নতুন পণ্য কিনুন', icon: 'add', look: 'amber', press: () => openRoute('QelmAddProduct')},
  {title: 'ম্যানেজ প্রোডাক্ট', icon: 'pricetags', look: 'rose', press: () => openRoute('QelmVendorManageProduct')},
  {
    title: 'ম্যানেজ অর্ডার',
    icon: 'cube',
    look: 'blue',
    press: () => openRoute('QelmVendorManageOrders'),
    badge: <Badge of="vendorordertotal" />,
  },
  {title: 'প্রোডাক্ট রিভিউ', icon: 'star', look: 'sun', press: () => openRoute('QelmVendorRatingScreen')},
  {title: 'ট্রান্সেকশন হিস্ট্রি', icon: 'swap-horizontal', look: 'violet', press: () => openRoute('QelmVendorHistory')},
  {title: 'ডিলার পয়েন্ট', icon: 'stats-chart', look: 'sky', press: () => openRoute('QelmVendorEarningDashboard')},
];

type DealerInfo = Counts & {banners?: {shopinfo?: {name?: string}; bannerimage?: string | null}; regulations?: string[]};

async function askDealer() {
  // Lifts what is inside banners to the top level, so that Desk reads data.shopinfo and
  // data.bannerimage beside the counts.
  const {banners, ...rest} = await askQelm<DealerInfo>('getoutletinfo', {getBannerData: 1});
  if (!banners) throw unusable('No dealer point');
  return {...rest, ...banners};
}

function Desk() {
  const load = useLoad(['dealer', useUser()!.id, 'dashboard'], askDealer);
  // The counts get a retry only when a load has failed, no data is there and none is being loaded.
  const {data, busy, failed, reload} = load;
  // Without rules, whether they're still loading or absent from the answer, a press warns instead
  // of opening an empty sheet.
  const rules = data?.regulations ?? [];
  return (
    <SellerDashboard
      load={load}
      banner={data?.bannerimage ? qelmPicture(data.bannerimage) : productPicture('default-banner.jpg')}
      onBanner={() => changeBanner('qelmapi/uploadbanner?uploadbanner=1', reload)}
      name={data?.shopinfo?.name}
      onName={() => openRoute('KivoShopVendorApplicationProcessing')}
      tiles={tiles}
      rules={{
        caption: 'ডিলার পয়েন্ট নীতিমালা ও শর্তাবলী',
        onPress: () =>
          rules.length ? showRules('ডিলার পয়েন্ট নীতিমালা', {heading: 'নীতিমালা : ', rules}) : toast.warn('নীতিমালা এখন দেখানো যাচ্ছে না।'),
      }}
      training="ডিলার পয়েন্ট ট্রেনিং (ভিডিও)">
      <OrderCounts counts={data} retry={failed && !data && !busy ? reload : undefined} />
    </SellerDashboard>
  );
}
