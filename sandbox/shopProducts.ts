/*
 * Keeps the shop's data and builds what its pages show, from shelves and cards to reviews and
 * favourites. Products come in two layers, those of `untouched()` and the changed copies in
 * `state.shop.products`, and a copy wins wherever both have the same id. Reads go through
 * `productOf` or `everything`, which hide what is marked GONE, and writes go through `change`.
 * Ratings are stored nowhere: they are worked out from the reviews whenever a card, a page or a
 * shelf needs them. Orders move their pieces out and back with `takeStock`.
 */
import type {Product} from '../src/core/shop/ProductCard';
import {ACTIVE, categoryName, GONE, houses, inShop, onFlash, PLATFORM, priceOf, untouched, type ShopProduct} from './shopGoods';
import {found, hoursAgo, LATE, memberById, nextId, pageOf, stamp} from './records';
import type {State} from './state';

export type Vendor = {
  uid: number;
  company: string;
  banner: string | null;
  location: string;
  /** 1 has applied, 2 may sell, 3 is suspended. */
  standing: number;
  /**
   * While this is true, `placeOrder` turns down every order for the vendor's products.
   */
  holiday: boolean;
};
type Review = {id: number; pid: number; uid: number; rating: number; rating_desc: string; comments: string | null; at: string};

/**
 * The members are told apart by their position in the array, so the caller has to keep the order.
 * Favourite ids start at 100 for the first member and at 200 for the second; with 25 and 26 rows
 * the two blocks can't overlap. The step of `houses.length` spreads the favourites over the
 * product ids.
 */
export const seedShop = ([customer, associate, staff]: readonly {id: number}[]) => ({
  /** The products that were added or changed. The others are as they were made. */
  products: {} as Record<number, ShopProduct>,
  vendors: [...houses, [PLATFORM, 'Kivo', 'Dhaka'] as const].map(([uid, company, location]): Vendor => ({
    uid,
    company,
    location,
    banner: uid === staff.id ? 'banner-1003.jpg' : null,
    standing: 2,
    holiday: false,
  })),
  albums: ['ঈদ কালেকশন', 'নতুন পণ্য', 'উপহার', 'সেরা বিক্রি'].map((name, index) => ({id: index + 1, uid: staff.id, name})),
  favourites: [customer, associate].flatMap(({id: uid}, index) =>
    Array.from({length: 25 + index}, (_, row) => ({id: 100 * (index + 1) + row, uid, sid: 1 + row * houses.length})),
  ),
  reviews: [] as Review[],
  replies: {} as Record<number, string>,
});

/**
 * Gives the record held in the state, not a copy, or undefined for an unknown id. `Number` lets
 * ids from a request, which may be text, match as well.
 */
export const vendorOf = (state: State, uid: unknown) => state.shop.vendors.find(vendor => vendor.uid === Number(uid));

/**
 * The second spread replaces products that have a changed copy. As the keys are whole numbers, the
 * values come out by rising id, whatever the order in which copies were added.
 */
export const everything = (state: State) => Object.values({...untouched(), ...state.shop.products}).filter(({status}) => status !== GONE);
/**
 * Also finds products that are not on sale, so a caller who sells has to ask `inShop` too, as
 * `placeOrder` does. A removed product must keep its copy with the status GONE: without the copy,
 * the lookup would fall back to the untouched one and the product would return.
 */
export const productOf = (state: State, id: unknown) => {
  const product = state.shop.products[Number(id)] ?? untouched()[Number(id)];
  return product?.status === GONE ? undefined : product;
};
/**
 * Stores a new object and leaves the given one as it was. The copy is built from the product that
 * is passed in, so pass one read just before; an older one would undo the changes made since.
 */
export const change = (state: State, product: ShopProduct, more: Partial<ShopProduct>) =>
  (state.shop.products[product.id] = {...product, ...more});

/** Takes pieces out of the stock, or puts them back when there are less than 0. False if there aren't as many. */
export function takeStock(state: State, id: number, pieces: number) {
  const product = productOf(state, id);
  if (!product || product.stock < pieces) return false;
  // Only a sale during a flash offer lowers `unsold`, and never below 0. With 20 in stock and 5
  // unsold, taking 7 leaves 13 and 0. Putting back 2 gives a stock of 22 but leaves `unsold` at 5,
  // because negative pieces count as 0 here.
  const unsold = onFlash(product) ? Math.max(0, product.unsold - Math.max(0, pieces)) : product.unsold;
  change(state, product, {stock: product.stock - pieces, unsold});
  return true;
}

/** The shelves of the shop by the names of its sections, and those that a value tells apart. */
const shelves: Record<string, (product: ShopProduct, value: string, state: State) => unknown> = {
  flashsell: onFlash,
  newarrival: () => true,
  featured: ({id}) => id % 11 === 1,
  // One review is enough to be on this shelf; a total of 0 counts as false.
  bestselling: ({id}, _, state) => ratingOf(state, id).total,
  // Anybody's favourite counts, not just the viewer's.
  fevorite: ({id}, _, state) => state.shop.favourites.some(({sid}) => sid === id),
  exclusive: ({id}) => id % 17 === 3,
  popular: ({id}) => id % 13 === 2,
  trending: ({tranding}) => tranding,
  subcatwise: ({subcategory, cocategory}, value) => [subcategory, cocategory].includes(Number(value)),
  // Compares names, at all three levels, whereas `subcatwise` compares ids and leaves out the top
  // level.
  category: ({category, subcategory, cocategory}, value) => [category, subcategory, cocategory].some(id => categoryName(id) === value),
  verified: ({verified}) => verified,
  resell: ({resell}) => resell,
  discounted: (product, value) => !onFlash(product) && Number(product.discount) === Number(value),
  vendor: ({uid}, value) => uid === Number(value),
  album: ({album}, value) => album === Number(value),
};
/**
 * An unknown shelf name gives an empty list instead of an error. The value is turned into text
 * first, so the shelves that compare numbers convert it back.
 */
export const shelf = (state: State, name: string, value: unknown = '') =>
  everything(state).filter(product => inShop(product) && shelves[name]?.(product, String(value), state));

/** Ten for each page, and after the last one from the beginning. */
export function suggestions(state: State, page: number) {
  const all = shelf(state, 'newarrival');
  // Wraps at the last full ten. With 47 products the modulus is 40: page 3 starts at 30 and page 4
  // at 0 again.
  const start = (page * 10) % (all.length - (all.length % 10));
  return all.slice(start, start + 10).map(product => cardOf(state, product));
}

export const words = ({productname, code, subcategory, cocategory}: ShopProduct) => [
  productname,
  code,
  categoryName(subcategory),
  categoryName(cocategory),
];
/** What a search finds in the shop. */
export const findProducts = (state: State, text: string) => found(shelf(state, 'newarrival'), text, words);

/** A product in the shop's lists. */
export function cardOf(state: State, product: ShopProduct): Product & Record<string, unknown> {
  // A card carries both prices, the reseller's under the plain names and the customer's under
  // `c_`, so it needn't know who is looking.
  const [mine, theirs] = [priceOf(product, true), priceOf(product, false)];
  // A flash offer goes before an ordinary discount in `d`, and its `stock` is the number of unsold
  // flash pieces rather than the product's whole stock.
  const flash = onFlash(product);
  return {
    id: product.id,
    uid: product.uid,
    name: product.productname,
    img1: product.img1,
    image: product.img1,
    d: flash ? 'flash' : Number(product.discount) ? 'discount' : 'none',
    price: mine.full,
    discountedprice: mine.now,
    c_price: theirs.full,
    c_discountedprice: theirs.now,
    rating: ratingOf(state, product.id).overall,
    ...(flash && {discount: product.flash, instock: product.instock, stock: product.unsold}),
  };
}

/** A page of products behind the last one's id, the newest first. */
export const cardPage = (state: State, products: ShopProduct[], last?: unknown) =>
  pageOf(products, last).map(product => cardOf(state, product));

/**
 * Turns a list such as "S,M" under the key "size" into size_1: "S" and size_2: "M".
 */
const numbered = (key: string, list: string) => Object.fromEntries(list.split(',').map((name, index) => [`${key}_${index + 1}`, name]));

/** A product's page, with the prices of whoever looks at it. */
export function detailsOf(state: State, product: ShopProduct, reseller: boolean) {
  // Only these four values depend on who looks. `price` and `resellPrice` below are both the
  // vendor's sale price for everybody.
  const {full, off, now, cashback} = priceOf(product, reseller);
  const vendor = vendorOf(state, product.uid)!;
  return {
    ID: product.id,
    Name: product.productname,
    code: product.code,
    description: product.description,
    cat: categoryName(product.category),
    subcat: categoryName(product.subcategory),
    cocat: categoryName(product.cocategory),
    vendorid: vendor.uid,
    vendorname: vendor.company,
    vendorLocation: vendor.location,
    deliveryCharge: {inside: product.delivery_charge, outside: product.delivery_charge_o},
    deliveryDuration: product.delivery_duration,
    regularPrice: full,
    discountAmount: off,
    discountedPrice: now,
    price: product.vendor_sale_price,
    resellPrice: product.vendor_sale_price,
    cashback,
    stock: product.stock,
    status: product.status === ACTIVE && !product.paused ? 1 : 0,
    size: numbered('size', product.size),
    color: numbered('color', product.color),
    image1: product.img1,
    image2: product.img2,
    image3: product.img3,
    image4: product.img4,
    previewtype: ['image', 'youtube', 'facebook'].indexOf(product.linktype),
    youtube: product.videolink,
    rating: ratingOf(state, product.id),
    guarenty: product.warrenty,
    ontimeDelivery: '95%',
    responseRate: 90,
  };
}

const opinions: [rating: number, text: string][] = [
  [5, 'ছবির মতোই পেয়েছি, খুব ভালো।'],
  [4, 'ভালো, তবে ডেলিভারি পেতে একদিন দেরি হয়েছে।'],
  [5, 'দামের তুলনায় মান অনেক ভালো।'],
  [3, 'মোটামুটি।'],
  [1, 'রং মেলেনি।'],
];
/** Reviews of a product, the newest first. Some products have had a few from the beginning. */
export function reviewsOf(state: State, pid: number): Review[] {
  // Product 13 gets 1 + 13 % 5 = 4 opinions and product 25 gets 1. The result can't exceed 5, the
  // length of `opinions`.
  const count = pid % 12 === 1 && pid <= 1000 ? 1 + (pid % 5) : 0;
  // Ids stay below 100,000, where `reviewOrder` starts its own, so a reply can't land on the wrong
  // review. The same product gives the same ids on each call, which `replies` relies on.
  const first = opinions.slice(0, count).map(([rating, rating_desc], row) => ({
    id: pid * 10 + row,
    pid,
    uid: 1001 + (row % 2),
    rating,
    rating_desc,
    comments: row ? null : 'ধন্যবাদ। আবার আসবেন।',
    at: hoursAgo(24 * (row + 20)),
  }));
  const {reviews, replies} = state.shop;
  // `filter` makes a new array, so `reverse` doesn't disturb the stored order. A stored reply
  // replaces the comment a review came with.
  return [...reviews.filter(review => review.pid === pid).reverse(), ...first].map(review => ({
    ...review,
    comments: replies[review.id] ?? review.comments,
  }));
}
/** To one decimal; 0 of none. */
export const average = (stars: number[]) => stars.length && Math.round((10 * stars.reduce((sum, one) => sum + one, 0)) / stars.length) / 10;
export function ratingOf(state: State, pid: number) {
  // The four opinions of product 13 are 5, 4, 5 and 3: 17 stars over 4 reviews make 4.25, shown as
  // 4.3.
  const stars = reviewsOf(state, pid).map(({rating}) => rating);
  return {overall: average(stars), total: stars.length};
}

/** What the ratings' page shows; null without any. */
export function ratingsOf(state: State, pid: unknown) {
  const product = productOf(state, pid);
  if (!product || !ratingOf(state, product.id).total) return null;
  const vendor = vendorOf(state, product.uid)!;
  // An author who isn't found leaves the name undefined and the picture null; the review itself is
  // still listed.
  const data = reviewsOf(state, product.id).map(({at, ...review}) => {
    const author = memberById(state, review.uid)?.user;
    return {
      ...review,
      name: author?.userName,
      image: author?.pic || null,
      date: stamp(at).date,
      vid: vendor.uid,
      vendorname: vendor.company,
    };
  });
  return grouped(data, {mypic: memberById(state, vendor.uid)?.user.pic ?? ''});
}

/** Reviews as their page has them: all, and by the stars that were given. */
export function grouped<Review extends {rating: number}>(data: Review[], pictures: Record<string, string | null>) {
  // Only whole stars from 1 to 5 have a group. `reviewOrder` also accepts 0, and such a review
  // counts in the total and the average but in none of the groups.
  const stars = [1, 2, 3, 4, 5].map(count => data.filter(({rating}) => rating === count));
  const overall = average(data.map(({rating}) => rating));
  return {
    data,
    ...Object.fromEntries(stars.map((rows, index) => [`data${index + 1}`, rows])),
    RatingInfo: {
      avaragerating: String(overall),
      average: overall,
      totalCount: data.length,
      all: data.length,
      ...pictures,
      ...Object.fromEntries(stars.map((rows, index) => [`star${index + 1}`, rows.length])),
    },
  };
}

/** Keeps a product as somebody's favourite. Keeping it again changes nothing. */
export function favour(state: State, uid: number, pid: unknown) {
  const {favourites} = state.shop;
  const product = productOf(state, pid);
  if (!product) return LATE;
  // Stores `product.id` and not `pid`, which may be text: the strict comparison here would miss it
  // the next time and add a second row.
  if (!favourites.some(row => row.uid === uid && row.sid === product.id)) favourites.push({id: nextId(favourites), uid, sid: product.id});
  return product;
}
/** A member's favourites: `id` is that of the favourite, `sid` the product's. */
export const favouritesOf = (state: State, uid: number) =>
  state.shop.favourites
    .filter(row => row.uid === uid && productOf(state, row.sid))
    .reverse()
    .map(({id, sid}) => ({...cardOf(state, productOf(state, sid)!), id, sid}));
