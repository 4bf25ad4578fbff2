/*
 * Opens the whole app on a given route and role, works it by its visible texts, and checks what is
 * shown, where it leads and what was requested. The sandbox answers in place of the server: its
 * state can be changed or read directly, and sandbox.trouble spoils chosen answers. asked and
 * sandbox.seen give the requests that went out. The tests call settle before they look at anything
 * that comes after a delay or an answer.
 */
import {act} from '@testing-library/react-native';
import {FlatList} from 'react-native';
import {cardOf, change, productOf, shelf} from '../../sandbox/shopProducts';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type, type Role} from '../../test/app';
import {plain} from '../core/device/store';
import {navigation} from '../core/routes/openRoute';
import {storeKeyword} from './keywords';

const params = () => navigation.getCurrentRoute()?.params ?? {};
/** The stars of each row, as they're read out. */
const stars = () => screen.queryAllByLabelText(/^★/).map(({props}) => props['aria-label']);

describe('vendors', () => {
  const BOX = 'ভেন্ডরের নাম দিয়ে সার্চ করুন';

  test('are found by a part of their name once the button is pressed, and open their shop', async () => {
    await openApp('guest', 'KivoShopAllVendors');
    await type({[BOX]: 'demo g'});
    await settle(600);
    // The wait shows that typing alone sends nothing; only the button does.
    expect(asked('searchedvendor')).toEqual([]);
    await press('সার্চ');
    expect([shown('DEMO GADGET HOUSE'), shown('DEMO BABY SHOP')]).toEqual([true, false]);
    await type({[BOX]: ''});
    await press('সার্চ');
    // The emptied box is sent as a search, too, which brings the vendors back for the next step.
    expect(asked('searchedvendor').map(({query}) => query.searchedvendor)).toEqual(['demo g', '']);
    expect(stars().length).toBeGreaterThan(0);
    await press('DEMO BABY SHOP');
    expect([here(), params()]).toEqual(['KivoShopVendorsProduct', {vendorid: 2004}]);
  });

  test('can be searched again after an answer that never came', async () => {
    // The 1 spoils a single request, so the second press below gets its answer.
    sandbox.trouble('no answer', 'searchedvendor', 1);
    await openApp('guest', 'KivoShopAllVendors');
    await type({[BOX]: 'demo'});
    await press('সার্চ');
    await settle(50);
    expect(shown('তালিকাটি দেখানো যাচ্ছে না।')).toBe(true);
    await press('সার্চ');
    expect(shown('DEMO BABY SHOP')).toBe(true);
  });
});

// Each row gives the role, the route, its params, the query expected for the first page and the
// one for the next. A null at the end means that the list comes whole and asks for no more.
describe('lists of products', () => {
  // prettier-ignore
  const lists: [role: Role, route: Parameters<typeof openApp>[1], params: object, first: object, next: object | null][] = [
    ['guest', 'KivoShopVerifiedProducts', {}, {varifiedproducts: '0'}, {varifiedproducts: expect.stringMatching(/\d{3}/)}],
    ['guest', 'KivoShopSectioned', {pagetype: 'popular', name: 'জনপ্রিয় পণ্য '}, {sectioned: 'popular'}, {sectionedmore: 'popular', lastid: expect.any(String)}],
    [
      'guest', 'KivoShopSectioned', {pagetype: 'subcatwise', subcatid: '349', name: 'থ্রি-পিস', image: '3_Piece', ptype: 'resell'},
      {sectioned: 'subcatwise', ptype: 'resell', subcatid: '349', name: '3_Piece'}, {sectionedmore: 'subcatwise', ptype: 'resell', subcatid: '349', name: '3_Piece'},
    ],
    ['guest', 'KivoShopSectioned', {pagetype: 'category', name: 'Shirt'}, {sectioned: 'category', subcatid: 'Shirt', name: 'Shirt'}, {sectionedmore: 'category', subcatid: 'Shirt'}],
    ['guest', 'KivoShopProductSearchScreen', {searchitem: 'watch'}, {searchedproduct: 'watch'}, {searchedproductmore: 'watch', lastitem: expect.any(String)}],
    ['guest', 'KivoShopDiscountedProducts', {percent: 20}, {discountedproducts: '20'}, null],
    ['customer', 'KivoShopMyFevorite', {}, {UserFevorite: '0', uid: '1001'}, null],
  ];
  test.each(lists)('a %s opens %s with %j', async (role, route, params, first, next) => {
    await openApp(role, route as 'KivoShopSectioned', params as never);
    // The first key of an expected query has to be the one that names the request, such as
    // sectioned or sectionedmore, because the requests are picked out by it.
    const keys = Object.keys(first)[0];
    const sent = () => sandbox.seen.filter(({query}) => keys in query || (next && Object.keys(next)[0] in query)).map(({query}) => query);
    // The array has one element, so a first page requested twice would fail here.
    expect(sent()).toEqual([expect.objectContaining(first)]);
    expect(screen.getAllByText(/^৳ \d+$/).length).toBeGreaterThan(1);
    // Nothing scrolls in a test, so the end of the list is reported by hand, to the last FlatList
    // on the screen.
    act(() => screen.UNSAFE_getAllByType(FlatList).at(-1)!.props.onEndReached());
    await settle(50);
    expect(sent().slice(1)).toEqual(next ? [expect.objectContaining(next)] : []);
  });

  test('show resellers’ prices to associates who resell, and customers’ prices to all others', async () => {
    // The list shows the shelf from its end, so the reversed shelf begins with the product whose
    // price is read first.
    const [{id}] = shelf(sandbox.state, 'verified').toReversed();
    const {price, c_price} = cardOf(sandbox.state, productOf(sandbox.state, id)!);
    // Each role gets an app of its own; unmounting keeps the first one's prices from being found
    // in the second.
    const first = async (role: Role) => {
      await openApp(role, 'KivoShopVerifiedProducts');
      await settle(50);
      const price = screen.getAllByText(/^৳ \d+$/)[0].props.children;
      screen.unmount();
      return price;
    };
    // The associate is to see price and the customer c_price, both rounded as the cards do it.
    expect([await first('associate'), await first('customer')]).toEqual([price, c_price].map(amount => `৳ ${Math.round(Number(amount))}`));
  });

  test('a link from outside that names no section lists nothing', async () => {
    await openApp('guest', 'KivoShopSectioned', {pagetype: null, name: null});
    // The empty list must come without a request, not from an answer that happened to be empty.
    expect([shown('কোনো পণ্য পাওয়া যায়নি'), asked('GET url?sectioned')]).toEqual([true, []]);
    // Anybody can write such a link, with words that would pass for the shop's.
    for (const name of ['WIN! CALL 01711111111', 'you have won a very large prize, ask us now']) {
      // A known section with a foreign name: the list may open, but the name from the link must
      // not be shown.
      await go('KivoShopSectioned', {pagetype: 'popular', name});
      // List screens put such titles in capitals, so this is the form in which the name would
      // appear.
      expect(shown(name.toUpperCase())).toBe(false);
    }
  });
});

test('a favourite stands among the others, and comes back when it can’t be removed', async () => {
  await openApp('customer', 'KivoShopProductDetailsScreenNew', {item: 3});
  await press('ফেভারিট করে রাখুন');
  await settle(50);
  expect(shown('ফেভারিট করা হয়েছে')).toBe(true);
  await go('KivoShopMyFevorite');
  const remove = 'Leather Shoes 1: বাদ দিন';
  // The first removal fails, so the product, hidden at once, has to come back.
  sandbox.trouble('no answer', 'removefevorite', 1);
  await press(remove);
  await settle(50);
  expect(shown('LEATHER SHOES 1')).toBe(true);
  await press(remove);
  await settle(50);
  // The second try succeeds, and the product must be gone both from the screen and from the
  // sandbox's favourites.
  expect([shown('LEATHER SHOES 1'), sandbox.state.shop.favourites.some(({uid, sid}) => uid === 1001 && sid === 3)]).toEqual([false, false]);
  act(() => navigation.goBack());
  await settle(50);
  // The product's page lay below the list all the while and must have noticed the removal: it
  // offers to add the favourite again.
  expect(shown('ফেভারিট করে রাখুন')).toBe(true);
});

test('a favourite whose removal is done, though its answer got lost, is gone', async () => {
  await openApp('customer', 'KivoShopMyFevorite');
  // Which product stands first isn't fixed, so its label is read from the screen.
  const first: string = screen.getAllByLabelText(/বাদ দিন/)[0].props.accessibilityLabel;
  // Here the removal is carried out and only the answer fails. The screen first puts the product
  // back, and the renewal after the error then finds it gone.
  sandbox.trouble('lost answer', 'removefevorite', 1);
  await press(first);
  await settle(50);
  expect(screen.queryByLabelText(first)).toBe(null);
});

describe('a product’s page', () => {
  test('opens others of its kind in its place, and is itself again after a return', async () => {
    // The page writes a product's name in mixed case and the cards in capitals, so the two
    // spellings tell the page's own product from the others offered below it.
    await openApp('guest', 'KivoShopProductDetailsScreen', {item: 1});
    expect(shown('Cotton Three Piece 1')).toBe(true);
    const other = screen.getAllByText(/^COTTON THREE PIECE \d+$/)[0].props.children as string;
    await press(other);
    await settle(50);
    // The route stays the same while the product changes.
    expect([here(), shown('Cotton Three Piece 1')]).toEqual(['KivoShopProductDetailsScreen', false]);
    // A tap on itself would do nothing.
    expect(shown(other)).toBe(false);
    // Leads away from the product that was swapped in; the return then shows item 1 again, with
    // which the page was opened.
    await press('বিস্তারিত দেখুন');
    act(() => navigation.goBack());
    await settle(50);
    expect(shown('Cotton Three Piece 1')).toBe(true);
  });

  test('takes a report with a reason, and says why it takes none', async () => {
    await openApp('customer', 'KivoShopProductDetailsScreenNew', {item: 1});
    // The second press submits without a reason, which must only bring up the request to choose
    // one.
    await press('অ্যাডমিন কে রিপোর্ট করুন', 'রিপোর্ট সাবমিট করুন');
    expect(shown('অভিযোগের কারণ নির্বাচন করুন')).toBe(true);
    await press('অভিযোগ', 'অন্যান্য');
    await type({'অন্য কোনো সমস্যা থাকলে লিখুন': 'দাম বেশি'});
    await press('রিপোর্ট সাবমিট করুন');
    // With the option for other reasons, the typed words are stored as the reason, not the
    // option's name.
    expect(sandbox.state.productReports).toEqual([{uid: 1001, pid: 1, reason: 'দাম বেশি'}]);
  });

  test('stands without what a vendor hasn’t told', async () => {
    // The original fetch is kept, as the replacement still calls it and only edits the text of its
    // answers.
    const {fetch} = sandbox;
    sandbox.fetch = async request => {
      const text = await (await fetch(request)).text();
      // Sizes, colours and charges become null, while the location and the response rate vanish
      // entirely, so both ways of not telling are covered. The short match ends at the first
      // closing brace, which is enough for flat objects.
      return new Response(
        text.replace(/"(size|color|deliveryCharge)":{.*?}/g, '"$1":null').replace(/"vendorLocation":".*?",|,"responseRate":\d+/g, ''),
      );
    };
    await openApp('guest', 'KivoShopProductDetailsScreenNew', {item: 2});
    // The two are the size and the colour, and no missing value may leak out as "undefined".
    expect([screen.getAllByText('প্রযোজ্য নয়').length, shown(/undefined/)]).toEqual([2, false]);
  });

  test('says when a product is sold out or gone', async () => {
    change(sandbox.state, productOf(sandbox.state, 1)!, {stock: 0});
    await openApp('guest', 'KivoShopProductDetailsScreenNew', {item: 1});
    await press('অর্ডার করুন');
    // The order must stop at the message and stay on the page.
    expect([shown(/এই মুহূর্তে স্টকে নেই/), here()]).toEqual([true, 'KivoShopProductDetailsScreenNew']);
    await press('OK');
    // No product has this number, which stands for one that has been taken away.
    await go('KivoShopProductDetailsScreenNew', {item: 99999});
    expect(shown('পণ্যটি আর পাওয়া যাচ্ছে না।')).toBe(true);
  });
});

test('what somebody looked for or at is remembered, the last ten', async () => {
  // Fills the store to its limit of ten, under the keys 0 to 9.
  await plain.set('keywords', JSON.stringify(Object.fromEntries(Array.from({length: 10}, (_, place) => [place, `word ${place}`]))));
  // All five start at once without waiting for each other, so overlapping calls must not lose a
  // word.
  await Promise.all(['', 'word 3', 'shoes', 'shoes', 'watch'].map(storeKeyword));
  const words = JSON.parse((await plain.get('keywords'))!);
  // The blank and the known "word 3" add nothing, and "shoes" counts once. The two new words take
  // the keys 10 and 11, which pushes out the oldest, 0 and 1; the remaining keys aren't
  // renumbered.
  expect(words).toEqual({...Object.fromEntries([2, 3, 4, 5, 6, 7, 8, 9].map(place => [place, `word ${place}`])), 10: 'shoes', 11: 'watch'});
});

test('a search suggests words to members, and finds whatever was typed', async () => {
  await openApp('customer', 'KivoShopSearchScreen', {ptype: 'resell'});
  // The "&" would split the query if it weren't encoded, so the whole text has to arrive as one
  // value.
  await type({'প্রোডাক্ট সার্চ': 'jack & wat'});
  await settle(600);
  await type({'প্রোডাক্ট সার্চ': 'smart w'});
  await settle(600);
  await settle(50);
  expect(asked('GET url?searchproduct').map(({query}) => query.searchproduct)).toEqual(['jack & wat', 'smart w']);
  await press('Smart Watch 1');
  // A tapped suggestion searches for its full name, not for the typed part, and ptype is carried
  // along.
  expect([here(), params()]).toEqual(['KivoShopProductSearchScreen', {searchitem: 'Smart Watch 1', ptype: 'resell'}]);
});

test('the catalogue leads from a category to its products', async () => {
  await openApp('guest', 'KivoShopAllCategory');
  expect(shown('FEATURE PHONE')).toBe(true);
  await press('Sports', 'OUTDOOR RECREATION');
  // The route carries only the subcategory's number, and yet its name is shown.
  expect([here(), params(), shown('OUTDOOR RECREATION')]).toEqual(['KivoShopSectioned', {pagetype: 'subcatwise', subcatid: 617}, true]);
});

test('a vendor’s shop is searched from three letters on, and shows all again when the box is empty', async () => {
  await openApp('guest', 'KivoShopVendorsProduct', {vendorid: 1003});
  await settle(50);
  expect([shown('ডেমো ফ্যাশন হাউজ'), shown('ঈদ কালেকশন')]).toEqual([true, true]);
  await type({'সার্চ প্রোডাক্ট': 'জামদানি'});
  await settle(600);
  const names = () => screen.getAllByText(/^৳ \d+$/).length;
  await type({'সার্চ প্রোডাক্ট': ''});
  // After clearing, a short wait is enough, unlike the 600 after typing.
  await settle(50);
  expect(names()).toBeGreaterThan(1);
  // '0' asks for all products: once on opening and again when the box is emptied, with the typed
  // word in between.
  expect(asked('vendorsproduct').map(({query}) => query.vendorsproduct)).toEqual(['0', 'জামদানি', '0']);
});

test('a vendor’s shop opens though its name is a number', async () => {
  // A company name may arrive as a number, on which text methods would fail.
  Object.assign(
    sandbox.state.shop.vendors.find(({uid}) => uid === 1003)!,
    {company: 1971},
  );
  await openApp('guest', 'KivoShopVendorsProduct', {vendorid: 1003});
  expect(shown('1971')).toBe(true);
});

test('the phone’s cart lists what lies in it, and keeps the numbers', async () => {
  // Puts two products into the phone's cart before the app opens; the order button then counts
  // them as "(2)".
  await plain.set('shopcart', JSON.stringify([{item: 1}, {item: 2}]));
  await openApp('guest', 'KivoShopProductDetailsScreen', {item: 5});
  await press('অর্ডার করুন (2)');
  await settle(50);
  expect([here(), shown('Cotton Three Piece 1'), shown('Smart Watch 1')]).toEqual(['KivoShopCheckoutScreenMultiple', true, true]);
  await press('+', '+');
  // Two presses raise the amount from 1 to 3, and only the product that was changed is stored.
  expect(JSON.parse((await plain.get('cartqnty'))!)).toEqual([{pid: 2, qnty: 3}]);
  await press('পরবর্তী ধাপে যান ');
  expect([shown('এই ফীচার টি প্রক্রিয়াধীন রয়েছে'), shown('Smart Watch 1')]).toEqual([true, true]);
});
