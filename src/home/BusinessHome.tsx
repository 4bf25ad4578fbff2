/*
 * Puts together the home page of the business tab: banners, tiles and strips above a list of
 * suggested products, and over it the videos that must be watched. What stands above the products
 * is built twice when the module loads, for members and for guests, and BusinessHome only picks
 * one. HomeFrame gets it with the products' source and the queries to ask. Since tiles and banners
 * outlive a change of member, their handlers look up who is signed in when pressed.
 */
import {tabsShut} from '../core/member/introGate';
import {member, soon} from '../core/member/member';
import {currentUser, isAssociate, useUser} from '../core/member/session';
import {Badge} from '../core/messages/Badge';
import {openRoute, type PlainRoute} from '../core/routes/openRoute';
import {openPacks} from '../core/shop/openPacks';
import {PopularCategories} from '../core/shop/PopularCategories';
import type {Product} from '../core/shop/ProductCard';
import {Banner, Bar} from '../core/ui/Banner';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {toast} from '../core/ui/toast';
import {AccountBar} from './AccountBar';
import {NewestVideos, PinnedPosts, WantedPosts} from './HomeStrips';
import {HomeFrame} from './HomeFrame';
import {incomeReview, known, packSeller} from './tileQueries';
import {links, moreServices} from './links';
import {NavigateScreen} from './NavigateScreen';
import {newVideos} from './newVideos';
import {OutletPictures} from './OutletPictures';
import {memberSuggestions} from './requests';

/** Through the gate, or past it. */
const gate = (name: PlainRoute) => () => NavigateScreen(name);
/**
 * Unlike gate, this goes to openRoute directly and doesn't pass through NavigateScreen.
 */
const to = (name: PlainRoute) => () => openRoute(name);

/** Whoever may not order drive packs yet applies for it. */
const driveOffer = () =>
  openPacks({
    // Has three answers: 'active' gives true, another status gives false, and null says that the
    // status isn't known. Keep null apart from false, or members whose status couldn't be read
    // would count as refused. The id is there because the tile wraps driveOffer in member.
    async may() {
      const seller = await known(packSeller(currentUser()!.id));
      return seller ? seller === 'active' : null;
    },
    refuse: gate('SpecialPackSellerApplication'),
  });

/**
 * Asks for the user at the press; read at load time, the answer would stay that of whoever was
 * signed in then.
 */
const crowdBusiness = () =>
  isAssociate(currentUser()) ? openRoute('CrowdBusinessHome') : toast.warn('এই ফিচারটি শুধুমাত্র বিজনেস সাবস্ক্রাইবারদের জন্য');

/**
 * Rows of five, five and four. The gap in the last row is meant for the tile from last, which
 * differs between members and guests.
 */
const services: Tile[][] = [
  [
    {title: 'মোবাইল রিচার্জ', icon: 'phone-portrait', look: 'rose', press: member(gate('MobileRecharge'))},
    {title: 'লোকাল আউটলেট', icon: 'storefront', look: 'amber', press: gate('LocalOutletShop')},
    {title: 'রিসেলিং প্রোডাক্ট', icon: 'cart', look: 'magenta', press: gate('KivoShopMainScreen'), badge: <Badge of="shoptotal" />},
    {title: 'ড্রাইভ অফার', icon: 'cube', look: 'blue', press: member(driveOffer), badge: <Badge of="spsellerrequest" />},
    {title: 'এয়ার টিকেট', icon: 'airplane', look: 'violet', press: gate('AirTicketScreen')},
  ],
  [
    {title: 'কেল্ম প্রোডাক্ট', icon: 'pricetag', look: 'magenta', press: member(to('QelmTabNavigation'))},
    {title: 'চাহিদা পূরণ', icon: 'search', look: 'amber', press: gate('OnDemandFeed')},
    {title: 'নিউজ পেপার', icon: 'newspaper', look: 'rose', press: gate('OnlineNewsPaper')},
    {title: 'লাইভ টিভি', icon: 'tv', look: 'blue', press: gate('TVScreen')},
    {title: 'রাইড শেয়ারিং ', icon: 'bicycle', look: 'violet', press: member(soon())},
  ],
  [
    {title: 'ব্লাড     ব্যাংক', icon: 'water', look: 'rose', press: member(to('BloodDonnerNavigation'))},
    {title: 'ক্রাউড বিজনেজ', icon: 'people', look: 'amber', press: member(crowdBusiness)},
    {title: 'বিজনেজ ক্লাব', icon: 'briefcase', look: 'magenta', press: member(soon())},
    {title: 'অনলাইন ডক্টর', icon: 'medkit', look: 'blue', press: member(soon('এই ফিচারটি উন্নয়নের কাজ চলমান রয়েছে'))},
  ],
];
/**
 * Members get the way to more services here, guests the way to sign in.
 */
const last: Record<'member' | 'guest', Tile> = {
  member: {title: 'আরও দেখুন', icon: 'apps', look: 'blue', press: moreServices},
  guest: {title: 'মার্চেন্ট বিজনেস', icon: 'business', look: 'violet', press: to('SignIn')},
};

const reselling = gate('KivoShopReselProduct');

/**
 * A row with fewer than five tiles gets last[as] at its end: of 5, 5 and 4 only the third does. A
 * fifth tile in that row would push it out, and a second short row would show it twice. The pinned
 * posts are for members only. Keys have to stay unique within the list.
 */
const head = (as: 'member' | 'guest') => [
  <Banner key="banner" label="কিভো" height={100} picture={require('../../assets/home/banner.webp')} />,
  <Tiles key="links" band tiles={links(member, gate('FaqScreen'))} />,
  <AccountBar key="account" />,
  <Banner key="qelm" label="কেল্ম" height={100} picture={require('../../assets/home/qelm.webp')} onPress={to('QelmTabNavigation')} />,
  ...services.map((tiles, row) => <Tiles key={`services${row}`} tiles={tiles.length < 5 ? [...tiles, last[as]] : tiles} />),
  <Banner
    key="doctor"
    label="অনলাইন ডক্টর"
    height={190}
    picture={require('../../assets/home/doctor.webp')}
    onPress={soon('এই ফিচারটি উন্নয়নের কাজ চলমান রয়েছে')}
  />,
  ...(as === 'member' ? [<PinnedPosts key="pins" />] : []),
  <Banner
    key="blood"
    label="ব্লাড ব্যাংক"
    height={190}
    picture={require('../../assets/home/blood.webp')}
    onPress={to('BloodDonnerNavigation')}
  />,
  <WantedPosts key="wanted" />,
  <Banner
    key="flight"
    label="এয়ার টিকেট"
    height={150}
    picture={require('../../assets/home/flight.webp')}
    onPress={to('AirTicketScreen')}
  />,
  <OutletPictures key="outlets" onPress={gate('LocalOutletShop')} />,
  <Bar key="reselling" title="রিসেলার অনলাইন শপ" onPress={reselling} />,
  <Banner key="shop" label="অনলাইন শপ" height={130} picture={require('../../assets/home/shop.webp')} onPress={reselling} />,
  <NewestVideos key="videos" />,
  <PopularCategories key="categories" />,
  <Bar key="products" title="আপনার প্রয়োজনীয় পণ্য" />,
];
/**
 * Built once, so HomeFrame gets the same array at each render. Nothing in it may therefore be
 * worked out from the user here; parts that change, such as AccountBar or the badges, are
 * components that look for themselves.
 */
const heads = {member: head('member'), guest: head('guest')};

const open = ({id}: Product) => void NavigateScreen('KivoShopProductDetailsScreen', {item: id});

// Few need it, so it's loaded for those alone.
const mustWatch = () => (require('./MustWatch') as typeof import('./MustWatch')).MustWatch;

/** The home of business associates. It plays the videos that open the tabs, and those that come later. */
export function BusinessHome() {
  // Both hooks run at each render, before any condition, as React demands.
  const user = useUser();
  const shut = tabsShut();
  const kept = newVideos.use();
  // Wanted while the tabs are shut, or when the videos kept are this very member's; those kept for
  // another uid don't count. Otherwise mustWatch isn't called and its module isn't loaded. The
  // capital letter lets JSX take the result as a component.
  const MustWatch = (shut || (kept && kept.uid === user?.id)) && mustWatch();
  // The greetings wait while the tabs are shut, so they don't compete with the videos. packSeller
  // needs an id and is asked for members only; it's the same query that driveOffer looks up at a
  // press.
  return (
    <>
      <HomeFrame
        head={heads[user ? 'member' : 'guest']}
        firstPage={memberSuggestions}
        resellers
        onOpen={open}
        asks={user ? [incomeReview, packSeller(user.id)] : [incomeReview]}
        greetings={shut ? undefined : 'business'}
      />
      {MustWatch ? <MustWatch /> : null}
    </>
  );
}
