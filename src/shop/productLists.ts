import {openRoute} from '../core/routes/openRoute';
import type {Query} from '../core/servers/servers';
import type {Product} from '../core/shop/ProductCard';
import {subcategoryName} from './catalogue';
import {storeKeyword} from './keywords';
import {dropFavourite} from './requests';

type Params = Record<string, any>;

/** A page of the shop that lists products, and nothing else. */
export type ProductList = {
  title?: string | ((params: Params) => string);
  /** What it asks for, first and behind its last row; null when there's nothing to ask for. */
  ask: (last: Product | undefined, params: Params) => Query | null;
  /** Where answers hold the rows. */
  rows: readonly string[];
  /** The whole list comes at once. */
  whole?: boolean;
  /** Asks as the signed-in member. */
  own?: boolean;
  /** The price role of all but associates. */
  role?: number;
  /** Its pictures lie at the main API server. */
  atMain?: boolean;
  banner?: boolean;
  /** What its search box says; without a text it only leads to the search, and null leaves it away. */
  searched?: ((params: Params) => string) | null;
  empty?: string;
  open?: (product: Product) => unknown;
  remove?: (product: Product) => Promise<unknown>;
  /** Hears that its first page is asked for. */
  onStart?: (params: Params) => unknown;
};

/** What tells the products of a section, a subcategory or a category from all others. Each page of the list carries it. */
function sectionOf({pagetype, name, subcatid, image = '', ptype}: Params): Query {
  if (pagetype === 'subcatwise') return {ptype, subcatid, name: image};
  return pagetype === 'category' ? {subcatid: name, name} : {};
}

export const productLists = {
  verified: {
    title: 'ভ্যারিফাইড প্রোডাক্ট',
    ask: last => ({varifiedproducts: last?.id ?? 0}),
    rows: ['varifiedproducts'],
    atMain: true,
    banner: true,
    empty: 'No Products Available',
  },
  sectioned: {
    // Links bring names, too, and anybody can write those: nothing long, and no phone number, stands above the products.
    title: ({name, subcatid}) => (/^(?!.*[\d০-৯]{5}).{1,40}$/.test(name ?? '') ? name! : subcategoryName(subcatid)),
    ask(last, params) {
      const {pagetype} = params;
      if (pagetype === null) return null;
      return last ? {lastid: last.id, sectionedmore: pagetype, ...sectionOf(params)} : {sectioned: pagetype, ...sectionOf(params)};
    },
    rows: ['products'],
  },
  discounted: {title: 'ডিসকাউন্টেড প্রোডাক্টস', ask: (_, {percent}) => ({discountedproducts: percent}), rows: ['products'], whole: true},
  found: {
    ask: (last, {searchitem}) => (last ? {searchedproductmore: searchitem, lastitem: last.id} : {searchedproduct: searchitem}),
    // The next pages come under another name.
    rows: ['searchedproduct', 'varifiedproducts'],
    atMain: true,
    searched: ({searchitem}) => searchitem,
    empty: 'No Products Available',
    onStart: ({searchitem}) => storeKeyword(searchitem),
  },
  favourites: {
    title: 'আমার ফেভারিট প্রোডাক্ট',
    ask: () => ({UserFevorite: 0}),
    rows: ['fevorite'],
    whole: true,
    own: true,
    role: 1,
    searched: null,
    // Its `id` is the favourite's own.
    open: ({sid}) => openRoute('KivoShopProductDetailsScreen', {item: sid}),
    remove: dropFavourite,
  },
} satisfies Record<string, ProductList>;
