/*
 * Puts together the home for customers and guests and hands it to HomeFrame, which does the
 * loading and the drawing. Tiles, banners and handlers are constants made once when the module
 * loads, so nothing here is rebuilt on a render. What depends on the member is therefore settled
 * inside the handlers, at the moment of the press.
 */
import {member, soon} from '../core/member/member';
import {currentUser, isAssociate, isCustomer} from '../core/member/session';
import {openRoute, type PlainRoute} from '../core/routes/openRoute';
import {openPacks} from '../core/shop/openPacks';
import {PopularCategories} from '../core/shop/PopularCategories';
import type {Product} from '../core/shop/ProductCard';
import {Banner, Bar} from '../core/ui/Banner';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {HomeFrame} from './HomeFrame';
import {incomeReview} from './tileQueries';
import {links, moreServices} from './links';
import {OutletPictures} from './OutletPictures';
import {suggestions} from './requests';

/**
 * Returns a handler and opens nothing itself, so it can be called while the tables below are being
 * built.
 */
const to = (name: PlainRoute) => () => openRoute(name);

/**
 * Reads the user at the press, because the tile table outlives a sign-in or sign-out. Guests and
 * customers go to one screen and associates to another; a signed-in user who is neither stays
 * where they are.
 */
function recharge() {
  const user = currentUser();
  if (!user || isCustomer(user)) openRoute('RechargeCustomerScreen');
  if (isAssociate(user)) openRoute('MobileRecharge');
}

/**
 * Each inner array becomes one row of five tiles. A press has to be a function: member(), soon()
 * and to() are called here and return one, while recharge and moreServices are passed uncalled.
 */
const services: Tile[][] = [
  [
    {title: 'মোবাইল রিচার্জ', icon: 'phone-portrait', look: 'rose', press: recharge},
    {title: 'ড্রাইভ অফার', icon: 'cube', look: 'amber', press: member(() => openPacks())},
    {title: 'এয়ার টিকেট', icon: 'airplane', look: 'magenta', press: to('AirTicketScreen')},
    {title: 'নিউজ পেপার', icon: 'newspaper', look: 'blue', press: to('OnlineNewsPaper')},
    {title: 'লাইভ টিভি', icon: 'tv', look: 'violet', press: to('TVScreen')},
  ],
  [
    {title: 'ব্লাড ব্যাংক', icon: 'water', look: 'rose', press: member(soon())},
    {title: 'কেল্ম প্রোডাক্টস ', icon: 'bag-handle', look: 'amber', press: member(to('QelmTabNavigation'))},
    {title: 'অনলাইন শপ', icon: 'cart', look: 'magenta', press: to('KivoShopMainScreen')},
    {title: 'অনলাইন ডক্টর', icon: 'medkit', look: 'blue', press: member(soon('এই ফিচারটি উন্নয়নের কাজ চলমান রয়েছে'))},
    {title: 'আরও দেখুন', icon: 'apps', look: 'violet', press: moreServices},
  ],
];

/**
 * Shared by the shop bar and the shop picture, so both lead to the same place.
 */
const shop = to('KivoShopMainScreen');

/**
 * The order here is the order on the screen. These elements sit in an array, so each needs its own
 * key; the service rows get services0 and services1 from their position. A new entry must not
 * reuse a key.
 */
const head = [
  <Banner key="banner" label="কিভো" height={100} picture={require('../../assets/home/banner.webp')} />,
  <Tiles key="links" band tiles={links(action => action, to('FaqScreen'))} />,
  <Banner
    key="qelm"
    label="কেল্ম"
    height={100}
    picture={require('../../assets/home/qelm.webp')}
    onPress={member(to('QelmTabNavigation'))}
  />,
  ...services.map((tiles, row) => <Tiles key={`services${row}`} tiles={tiles} />),
  <Banner key="doctor" label="অনলাইন ডক্টর" height={190} picture={require('../../assets/home/doctor.webp')} onPress={soon()} />,
  <OutletPictures key="outlets" onPress={to('LocalOutletShop')} />,
  <Banner
    key="blood"
    label="ব্লাড ব্যাংক"
    height={190}
    picture={require('../../assets/home/blood.webp')}
    onPress={member(to('BloodDonnerNavigation'))}
  />,
  <Banner
    key="flight"
    label="এয়ার টিকেট"
    height={150}
    picture={require('../../assets/home/flight.webp')}
    onPress={to('AirTicketScreen')}
  />,
  <Bar key="shop" title="কিভো অনলাইন শপ" onPress={shop} />,
  <Banner key="shopPicture" label="অনলাইন শপ" height={130} picture={require('../../assets/home/shop.webp')} onPress={shop} />,
  <PopularCategories key="categories" />,
  <Bar key="products" title="আপনার প্রয়োজনীয় পণ্য" />,
];

/**
 * The details screen gets the product's id under the name item, not the product.
 */
const open = ({id}: Product) => openRoute('KivoShopProductDetailsScreen', {item: id});

const asks = [incomeReview];

/** The home of customers and guests. */
export const GeneralHome = () => <HomeFrame head={head} firstPage={suggestions} onOpen={open} asks={asks} greetings="general" />;
