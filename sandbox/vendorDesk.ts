/*
 * Answers a vendor's calls about their own products, albums and holiday, with most of the work
 * done by the imported record functions. The lists and the steps are generated from the names in
 * `pages` and `vendorSteps`, so a new step gets its route by being added there. Calls that change
 * something act for the token's user, while albums are read for the uid in the query.
 */
import {done, refused, withToken, withTokenOrNone, type Answers} from './answers';
import {vendorOf} from './catalogue';
import {memberById, told} from './records';
import {createAlbum, promotionprice, removeAlbum, shelfOf, vendorRows, vendorStep, vendorSteps} from './vendors';

/** Where an answer holds a page of each list. */
const pages = {
  vendorActiveProducts: 'products', vendorInactiveProducts: 'iproducts', vendorPausedProducts: 'bproducts', vendoroldproducts: 'products',
  vendorFavoriteProducts: 'products', vendorFlashProducts: 'products', vendorTrandingProducts: 'products', vendorPromotedProducts: 'products',
};
/**
 * The list's name serves twice, in the route and as the query key whose value is the page or the
 * search.
 */
const lists: Answers = Object.fromEntries(
  Object.entries(pages).map(([list, field]) => [
    `GET url?${list}`,
    withToken(({state, query}, {user}) => {
      const rows = vendorRows(state, user.id, list, query[list]);
      if (!rows.length) return refused('কোনো প্রোডাক্ট পাওয়া যায়নি');
      // `vendorPausedProducts=0` is a page and fills `bproducts`; a search by text fills
      // `products` whatever the list. Only the promoted list carries the price table.
      return {success: 1, [/^\d*$/.test(query[list]) ? field : 'products']: rows, ...(list === 'vendorPromotedProducts' && {promotionprice})};
    }),
  ]),
);

/** All but the flash sale's, which comes as a record. */
const steps: Answers = Object.fromEntries(
  Object.keys(vendorSteps).map(step => [
    step === 'AddFlashSale' ? `POST posturl?${step}` : `GET url?${step}`,
    withToken(({state, query, body}, {user}) => told(vendorStep(state, user.id, step, {...query, ...body}))),
  ]),
);

/** What vendors do in the shop. */
export const vendorDesk: Answers = {
  ...lists,
  ...steps,

  'GET url?vendorholidaystatus': withToken(({state}, {user}) => ({
    inHoliday: !!vendorOf(state, user.id)?.holiday, applied: shelfOf(state, user.id, 'vendoroldproducts').length ? 1 : 0,
  })),

  // Whoever looks at a vendor's shop asks, too.
  'GET url?vendoralbums': withTokenOrNone(({state, query}) => {
    const albums = state.shop.albums.filter(({uid}) => uid === Number(query.uid)).map(({id, name}) => ({id, name}));
    // Only the value '0' puts the entry for a new album, with id 0, before the real ones.
    return done({albums: query.vendoralbums === '0' ? [{id: 0, name: 'নতুন এলবাম'}, ...albums] : albums});
  }),
  'GET url?createalbum': withToken(({state, query}, {user}) => told(createAlbum(state, user.id, query.createalbum), {message: 'এলবাম তৈরি হয়েছে'})),
  'GET url?removealbum': withToken(({state, query}, {user}) => told(removeAlbum(state, user.id, query.removealbum), {message: 'এলবাম রিমুভ হয়েছে'})),

  'GET url?vendorFavoriteCustomers': withToken(({state, query}) => {
    // `sid` is compared with the number in the query, and one row comes back for each favourite
    // that matches, with the favourite's `id` beside the member's `uid`.
    const rows = state.shop.favourites.filter(({sid}) => sid === Number(query.vendorFavoriteCustomers));
    const customers = rows.map(({id, uid}) => {
      const {userName, number, pic} = memberById(state, uid)!.user;
      return {id, uid, username: userName, number, image: pic || null};
    });
    return customers.length ? done({customers}) : refused('কোনো গ্রাহক পাওয়া যায়নি');
  }),
};
