/*
 * Builds what stands at the top of both shop fronts: banner, search, the resellers' bar and the
 * tiles. They come as an array of keyed elements, not as one component, so a front can put them
 * among the lines of its own list. `resell` alone switches the banner, the search's label and
 * `ptype`, and the bar's `trial`.
 */
import type {ReactElement} from 'react';
import {member} from '../core/member/member';
import {Badge} from '../core/messages/Badge';
import {openRoute, type PlainRoute} from '../core/routes/openRoute';
import type {useReselling} from '../core/shop/usePriceRole';
import {Banner} from '../core/ui/Banner';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {ResellerBar} from './ResellerBar';
import {SearchBar} from './SearchBar';

/**
 * Returns the handler and opens nothing yet, so it can be called while the tiles are being built.
 */
const to = (name: PlainRoute) => () => openRoute(name);

/**
 * The three tiles wrapped in `member` lead to routes marked `who: 'member'`; the other three
 * routes carry no such mark.
 */
const tiles: Tile[] = [
  {title: 'আমার ড্যাশবোর্ড', icon: 'stats-chart', look: 'rose', press: member(to('KivoShopDashboard'))},
  {title: 'আমার অর্ডার', icon: 'cube', look: 'amber', press: member(to('KivoShopMyOrders')), badge: <Badge of="shoptotal" />},
  {title: 'ফেভারিট প্রোডাক্ট', icon: 'heart', look: 'magenta', press: member(to('KivoShopMyFevorite'))},
  {title: 'ভেরিফাইড প্রোডাক্ট', icon: 'shield-checkmark', look: 'blue', press: to('KivoShopVerifiedProducts')},
  {title: 'সকল ক্যাটাগরি', icon: 'grid', look: 'violet', press: to('KivoShopAllCategory')},
  {title: 'ভেন্ডর সার্চ', icon: 'storefront', look: 'sky', press: to('KivoShopAllVendors')},
];

/** What both fronts of the shop begin with; `resell` is for the one that resellers choose from. */
export const shopHead = (reselling: ReturnType<typeof useReselling>, resell = false): ReactElement[] => [
  <Banner
    key="banner"
    label="কিভো অনলাইন শপ"
    height={resell ? 150 : 130}
    picture={resell ? require('../../assets/banner/kivo-platfrom.png') : require('../../assets/home/shop.webp')}
  />,
  <SearchBar key="search" label={resell ? 'প্রোডাক্ট সার্চ' : 'প্রোডাক্ট সার্চ...'} ptype={resell ? 'resell' : undefined} />,
  <ResellerBar key="reselling" reselling={reselling} trial={resell} />,
  <Tiles key="tiles" small tiles={tiles} />,
];
