/*
 * Builds the table of answers for a vendor's desk: product lists, product steps, forms, orders,
 * the application and the banners. Most entries only read the query, the body and the token's
 * user, hand them to the record functions, and wrap the result with `done`, `refused` or `told`.
 * Becoming a vendor takes two calls: an application leaves a waiting record, and the approval
 * raises its standing and marks the member. Products likewise wait for an approval of their own.
 * Uploaded files go into `state.files`, and records keep only their names.
 */
import {done, refused, withToken, withTokenOrNone, type Answers} from './answers';
import {cardOf, productOf, shelf, vendorOf} from './shopProducts';
import {categories} from './shopGoods';
import {districtRows} from './places';
import {keepSlip, orderRows, payAcceptance, salesOf} from './shopOrders';
import {LATE, memberById, pageOf, told} from './records';
import {
  applyAsVendor,
  approveProduct,
  createAlbum,
  promotionprice,
  removeAlbum,
  replyTo,
  saveProduct,
  shelfOf,
  vendorRows,
  vendorStep,
  vendorSteps,
} from './vendorRecords';

/** Where an answer holds a page of each list. */
const pages = {
  vendorActiveProducts: 'products',
  vendorInactiveProducts: 'iproducts',
  vendorPausedProducts: 'bproducts',
  vendoroldproducts: 'products',
  vendorFavoriteProducts: 'products',
  vendorFlashProducts: 'products',
  vendorTrandingProducts: 'products',
  vendorPromotedProducts: 'products',
};
/**
 * Makes one answer for each list, and the list's name is also the query key that carries the page
 * or search.
 */
const lists: Answers = Object.fromEntries(
  Object.entries(pages).map(([list, field]) => [
    `GET url?${list}`,
    withToken(({state, query}, {user}) => {
      // Digits or an empty value ask for a page, which comes under the list's own field; other
      // text is a search, which comes under `products`. So `vendorInactiveProducts=0` fills
      // `iproducts`, and `vendorInactiveProducts=shirt` fills `products`.
      const rows = vendorRows(state, user.id, list, query[list]);
      if (!rows.length) return refused('কোনো প্রোডাক্ট পাওয়া যায়নি');
      return {
        success: 1,
        [/^\d*$/.test(query[list]) ? field : 'products']: rows,
        ...(list === 'vendorPromotedProducts' && {promotionprice}),
      };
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

/** A level of the catalogue, below the place above it. */
const below = (type: 1 | 2, above: 'cat' | 'subCat', id: string) =>
  categories.filter(place => place.type === type && place[above] === Number(id)).map(({id, name}) => ({id, name}));
/**
 * The top level calls its id `catid`, while the two levels below keep `id`. It is computed once,
 * when the module loads.
 */
const category = categories.filter(({type}) => type === 0).map(({id, name}) => ({catid: id, name}));
/**
 * The parent's id comes as `catid` or under `subcategory` itself, and `catid` wins if both are
 * there. With `subcategory=3` the answer lists the places of type 1 whose `cat` is 3.
 */
const subcategory: Answers[string] = ({query}) => ({success: 1, subcategory: below(1, 'cat', query.catid ?? query.subcategory)});
/**
 * Despite its name, the `cocategory` value is the id of the subcategory above.
 */
const cocategory: Answers[string] = ({query}) => ({success: 1, cocategory: below(2, 'subCat', query.cocategory)});

/** The record that a form begins with. */
const productinfo = (key: string) =>
  withToken(({state, query}) => {
    const product = productOf(state, query[key]);
    return product ? done({productinfo: [product]}) : refused(LATE);
  });
/** Saves a form's record; the query names the product unless it's a new one. */
const save = (key: string) =>
  withToken(({state, query, body}, {user}) => told(saveProduct(state, user.id, body, query[key] === 'add' ? undefined : query[key])));

/**
 * Several answers stand under two routes, one with a path and one with a query key, and share one
 * function so that both give the same result.
 */
const forms: Answers = {
  'GET url/category': withToken(() => done({category})),
  'GET url?category': withToken(() => done({category})),
  'GET url?category&getdistricts': withToken(() => done({category, districts: districtRows.map(({name}) => ({name}))})),
  'GET url/subcategory': subcategory,
  'GET url?subcategory': subcategory,
  'GET url/cocategory': cocategory,
  'GET url?cocategory': cocategory,
  'GET url/productinfo': productinfo('id'),
  'GET url?productinfoOld': productinfo('productinfoOld'),
  'POST posturl?uploadproductimage': withToken(({state, files}) => {
    // Files are keyed by name, so a second upload with the same name replaces the first. The
    // product's record is saved by a separate call, which refers to the pictures by what its body
    // says.
    for (const file of files) state.files[`shop/${file.name}`] = file;
    return files.length ? done() : refused('ছবি দিন');
  }),
  'POST posturl/uploadproduct': save('uploadproduct'),
  'POST posturl?uploadproduct': save('uploadproduct'),
  'POST posturl?uploadproductold': save('uploadproductold'),
};

/**
 * The four tabs differ only in the name handed to `orderRows`; each tab's own query value goes
 * along as the key.
 */
const orders: Answers = {
  ...Object.fromEntries(
    ['ProcessingOrder', 'VendorOrder1', 'VendorOrder2', 'VendorOrder3'].map(tab => [
      `GET url?${tab}`,
      withToken(({state, query}, {user}) => done({orders: orderRows(state, user.id, tab, query[tab])})),
    ]),
  ),
  'POST urlshop?uploadcourierslip': withToken(({state, query, files: [file]}, {user}) => {
    // Has to come before `file.name` is read, since the list of files may be empty.
    if (!file) return refused('ছবি দিন');
    state.files[`shop/${file.name}`] = file;
    return told(keepSlip(state, user.id, query.orderid, file.name));
  }),
  // The gateway has taken the money; the acceptance itself is still to come.
  'paid vendor': ({state, body: {invoice, amount}}) => payAcceptance(state, invoice, amount),
  'GET /nagad/api/dfs/verify/payment/:reference': () => ({clientMobileNo: '01700000000'}),

  'GET url?vendorearnings&vendorholidaystatus': withToken(({state}, {user}) =>
    done({earnings: [salesOf(state, user.id, 'vendorid')], inHoliday: !!vendorOf(state, user.id)?.holiday}),
  ),
  'GET url?updateHolidayStatus': withToken(({state}, {user}) => {
    const vendor = vendorOf(state, user.id);
    // Flips the flag and answers with the new value, as an assignment yields what was assigned.
    // Each call toggles, so a repeated one undoes the first.
    return vendor ? done({inHoliday: (vendor.holiday = !vendor.holiday)}) : refused(LATE);
  }),
  // The voucher points' own history, with a minus before what went out.
  'GET url?getearnings': withToken(ask => {
    // The history is not rebuilt here: the query is rewritten for the general history answer, with
    // the voucher table fixed and `getearnings` passed on as the last id seen.
    const query = {...ask.query, tableName: 'accounts_voucher', lastid: ask.query.getearnings};
    const {accountsHistory} = ask.answers['GET other?getTransectionHistoryData']({...ask, query}) as {
      accountsHistory: Record<string, number>[];
    };
    // The sign comes from the balances: from 100 down to 80 gives '-20', from 80 up to 100 gives
    // '20'. `username` and `number` are set to undefined, which JSON leaves out.
    return done({
      earnings: accountsHistory.map(row => ({...row, username: undefined, number: undefined, amount: String(row.new_bl - row.old_bl)})),
    });
  }),
  // Whoever looks at a vendor's shop sees which products were rated.
  'GET url?RatedProducts': withTokenOrNone(({state, query}) => {
    // The vendor is named by the query and not by the token, because the one who looks may be
    // somebody else.
    const rated = vendorRows(state, Number(query.uid), 'RatedProducts');
    return rated.length ? done({rated}) : refused('কোনো রিভিউ নেই');
  }),
  'GET url?submitreplay&token': withToken(({state, query}, {user}) => told(replyTo(state, user.id, query.id, query.submitreplay))),
};

/**
 * Any vendor record counts as applied, whether it still waits or has been approved.
 */
const application: Answers = {
  'GET url?getApplicationStatus': withToken(({state}, {user}) => ({
    getApplicationStatus: vendorOf(state, user.id) ? 'applied' : 'notapplied',
  })),
  'POST urlshop?vendorapplicationfile': withToken(({state, body, files}) => {
    // `uploadFor` from the body names the folder. Files are stored before they are counted, so
    // with fewer than three the call is refused but those that came are kept.
    for (const file of files) state.files[`${body.uploadFor}/${file.name}`] = file;
    return files.length < 3 ? refused('ছবি দিন') : done();
  }),
  'POST posturl?vendorapplication': withToken(({state, body}, {user}) => told(applyAsVendor(state, user.id, body))),
};

/** What waits for the platform. */
const approvals: Answers = {
  'GET /approve?vendor': ({state, query}) => {
    const [vendor, member] = [vendorOf(state, query.vendor), memberById(state, Number(query.vendor))];
    // Only a waiting application passes, so a second approval is refused. Both records are checked
    // before either changes, which keeps `standing` and `tVendor` in step.
    if (vendor?.standing !== 1 || !member) return refused('No such application');
    vendor.standing = 2;
    member.user = {...member.user, tVendor: 1};
    return done();
  },
  'GET /approve?product': ({state, query}) => told(approveProduct(state, query.product)),
};

/** What vendors do in the shop. */
export const vendorDesk: Answers = {
  ...lists,
  ...steps,
  ...forms,
  ...orders,
  ...application,
  ...approvals,
  'GET url?getBannerData': withToken(({state}, {user}) => {
    const vendor = vendorOf(state, user.id);
    // The banners share one shape, so a count or a phrase travels in the field called `discount`.
    const place = (count: string) => ({id: 1, discount: count, color1: '#4172FF', color2: '#F5B041'});
    // The flash, trending and promoted lists hold everything the vendor has in the shop, so the
    // flag has to be tested here; without it each banner would show the size of the whole shop.
    // The favourites' list needs no such test.
    const marked = (list: string, flag: 'flash' | 'tranding' | 'promoted') =>
      shelfOf(state, user.id, list).filter(product => product[flag]).length;
    return done({
      banners: {
        flash: place(`${marked('vendorFlashProducts', 'flash')} products`),
        tranding: place(`${marked('vendorTrandingProducts', 'tranding')} products`),
        favorite: place(`${shelfOf(state, user.id, 'vendorFavoriteProducts').length} Liked`),
        live: place(String(state.shopVideos.filter(({uid, status}) => uid === user.id && status === 1).length)),
        promotion: place(`${marked('vendorPromotedProducts', 'promoted')} On Sale`),
        shopinfo: {name: vendor?.company ?? ''},
        bannerimage: vendor?.banner ?? null,
      },
    });
  }),
  'POST posturl?uploadbanner': withToken(({state, files: [file]}, {user}) => {
    if (!file) return refused('ছবি দিন');
    state.files[`shop/${file.name}`] = file;
    vendorOf(state, user.id)!.banner = file.name;
    return done({bannerimage: file.name, message: 'ব্যানার আপলোড হয়েছে'});
  }),

  'GET url?vendorholidaystatus': withToken(({state}, {user}) => ({
    inHoliday: !!vendorOf(state, user.id)?.holiday,
    applied: shelfOf(state, user.id, 'vendoroldproducts').length ? 1 : 0,
  })),

  // Whoever looks at a vendor's shop asks, too.
  'GET url?vendoralbums': withTokenOrNone(({state, query}) => {
    const albums = state.shop.albums.filter(({uid}) => uid === Number(query.uid)).map(({id, name}) => ({id, name}));
    // The value '0' asks for a list that begins with an entry for a new album, under id 0; any
    // other value gives just the real ones.
    return done({albums: query.vendoralbums === '0' ? [{id: 0, name: 'নতুন এলবাম'}, ...albums] : albums});
  }),
  'GET url?albumproducts': ({state, query}) => {
    const album = state.shop.albums.find(({id}) => id === Number(query.albumid));
    if (!album) return refused(LATE);
    // The page is cut first, so cards are built only for the products that are sent.
    const products = pageOf(shelf(state, 'album', query.albumid), query.albumproducts).map(product => cardOf(state, product));
    return done({
      albumname: album.name,
      products: products.map(({id, uid, name, img1, c_discountedprice, rating}) => ({
        id,
        uid,
        name,
        img1,
        price: c_discountedprice,
        rating,
      })),
    });
  },
  'GET url?createalbum': withToken(({state, query}, {user}) =>
    told(createAlbum(state, user.id, query.createalbum), {message: 'এলবাম তৈরি হয়েছে'}),
  ),
  'GET url?removealbum': withToken(({state, query}, {user}) =>
    told(removeAlbum(state, user.id, query.removealbum), {message: 'এলবাম রিমুভ হয়েছে'}),
  ),

  'GET url?vendorFavoriteCustomers': withToken(({state, query}) => {
    // Despite its name the key carries a product's id, which favourites hold as `sid`. The answer
    // is the members who like that one product.
    const rows = state.shop.favourites.filter(({sid}) => sid === Number(query.vendorFavoriteCustomers));
    const customers = rows.map(({id, uid}) => {
      const {userName, number, pic} = memberById(state, uid)!.user;
      // `id` is the favourite's own and `uid` the member's. An empty picture is sent as null.
      return {id, uid, username: userName, number, image: pic || null};
    });
    return customers.length ? done({customers}) : refused('কোনো গ্রাহক পাওয়া যায়নি');
  }),
};
