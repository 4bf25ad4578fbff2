/*
 * Holds the rules for vendors, their products, albums and replies to reviews. The functions that
 * change something share one convention: a text is the reason for a refusal, and an object means
 * that it worked. A product's step only returns the fields to change, and `vendorStep` applies
 * them after checking who owns the product. `shelfOf` picks a vendor's products for a named list,
 * and the rows, the ratings and the replies all start from it. A saved product becomes active only
 * through `approveProduct`, and saving needs a vendor whose standing is 2.
 */
import type {Ask} from './answers';
import {average, change, everything, productOf, ratingOf, reviewsOf, vendorOf, words, type Vendor} from './shopProducts';
import {ACTIVE, BLOCKED, form, GONE, inShop, INACTIVE, make, MADE, OLD, placeOf, type ShopProduct} from './shopGoods';
import {found, LATE, listed, nextId, SHORT} from './records';
import {give, type State} from './state';

/** The vendor's answer to a review, which is given once. */
export function replyTo(state: State, uid: number, id: unknown, text: string) {
  // Searches only the reviews of this vendor's products, so the id of a review elsewhere is not
  // found and ends as LATE.
  const review = shelfOf(state, uid, 'RatedProducts')
    .flatMap(product => reviewsOf(state, product.id))
    .find(one => one.id === Number(id));
  if (!review || review.comments !== null) return LATE;
  if (!text.trim()) return 'রিপ্লে লিখুন';
  state.shop.replies[review.id] = text;
  return review;
}

export const findVendors = (state: State, text: string) =>
  found(state.shop.vendors, text, ({company}) => [company])
    .filter(({standing}) => standing === 2)
    .map(({uid, company, banner}) => ({uid, company, banner, rating: vendorRating(state, uid)}));
/**
 * Each rated product counts once, however many reviews it has. Products without a review are not
 * on the list and so don't pull the rating down.
 */
export const vendorRating = (state: State, uid: number) =>
  average(shelfOf(state, uid, 'RatedProducts').map(({id}) => ratingOf(state, id).overall));
/** Who has applied waits until the platform sets `standing` to 2. */
export function applyAsVendor(state: State, uid: number, {bname, district}: Ask['body']) {
  // Refuses a member who has any vendor record, waiting or approved, so there is one for each uid.
  if (vendorOf(state, uid)) return LATE;
  const vendor: Vendor = {uid, company: bname, location: district, banner: null, standing: 1, holiday: false};
  state.shop.vendors.push(vendor);
  return vendor;
}

/** A vendor's lists, by the keys with which they're asked for. */
const vendorLists: Record<string, (product: ShopProduct, state: State) => unknown> = {
  vendorActiveProducts: ({status}) => status === ACTIVE,
  vendorInactiveProducts: ({status}) => status === INACTIVE,
  // An active product that is paused stands here and in the active list too, since that one looks
  // at the status alone.
  vendorPausedProducts: ({status, paused}) => status === BLOCKED || (status === ACTIVE && paused),
  vendoroldproducts: ({status}) => status === OLD,
  vendorFavoriteProducts: ({id}, state) => state.shop.favourites.some(({sid}) => sid === id),
  vendorFlashProducts: inShop,
  vendorTrandingProducts: inShop,
  vendorPromotedProducts: inShop,
  // A total of 0 is false, which keeps products without reviews out.
  RatedProducts: ({id}, state) => ratingOf(state, id).total,
};
/**
 * A list name that isn't known gives an empty shelf, not an error.
 */
export const shelfOf = (state: State, uid: number, list: string) =>
  everything(state).filter(product => product.uid === uid && vendorLists[list]?.(product, state));
/** `key` is 0, the last row's id, or a search. */
// prettier-ignore
export const vendorRows = (state: State, uid: number, list: string, key?: string) =>
  listed(shelfOf(state, uid, list), key, words).map(({id, productname, code, img1, stock, paused, flash, tranding, promoted}) => ({
    id, name: productname, code, img1, stock, paused, flash, tranding, promoted,
    favorite: state.shop.favourites.filter(({sid}) => sid === id).length, ratingsaverage: ratingOf(state, id).overall,
  }));

/**
 * `AddPromoted` finds an offer by its price alone, so no two offers may cost the same.
 */
export const promotionprice = [
  {days: 3, price: 100},
  {days: 7, price: 150},
  {days: 15, price: 300},
  {days: 30, price: 500},
];
/**
 * Takes digits only, so '', '-1', '2.5' and '1e3' all fail, and both bounds are included: with 1
 * to 10, '10' passes and '11' doesn't.
 */
const whole = (value: unknown, least: number, most = Infinity) =>
  /^\d+$/.test(String(value)) && Number(value) >= least && Number(value) <= most;

/** What a vendor does with a product, by the key that carries its id. A text tells why not. */
export const vendorSteps: Record<
  string,
  (product: ShopProduct, given: Record<string, any>, state: State) => Partial<ShopProduct> | string
> = {
  poseproduct: ({status, paused}) => (status === ACTIVE && !paused ? {paused: 1} : LATE),
  unposeproduct: ({status, paused}) => (status === ACTIVE && paused ? {paused: 0} : LATE),
  resellproductapply: product => (inShop(product) && !product.resell ? {resell: 1} : 'প্রোডাক্ট টি আগেই রিসেলিং এ যুক্ত আছে'),
  // What is left of a flash sale can't exceed the stock. With 8 unsold, a new stock of 5 lowers it
  // to 5, and a new stock of 30 leaves it at 8.
  stockupdate({status, unsold}, {newstock}) {
    if (status !== ACTIVE) return LATE;
    return whole(newstock, 0) ? {stock: Number(newstock), unsold: Math.min(unsold, Number(newstock))} : 'স্টক এর সঠিক পরিমাণ লিখুন';
  },
  addfolderproduct({uid}, {addfolderid}, {shop}) {
    // The album must belong to the product's vendor, so the id of another vendor's album ends as
    // LATE.
    const album = shop.albums.find(one => one.uid === uid && one.id === Number(addfolderid));
    return album ? {album: album.id} : LATE;
  },
  removeAlbumProduct: ({album}) => (album ? {album: 0} : LATE),
  removeOldProduct: ({status}) => (status === OLD ? {status: GONE} : LATE),
  AddFlashSale(product, {flashdiscount, flashstock}) {
    if (!inShop(product) || product.flash) return LATE;
    // Keeps commission and discount together below 100: with a commission of 20 the discount may
    // be 1 to 79.
    if (!whole(flashdiscount, 1, 99 - product.sales_commission)) return 'সঠিক ডিসকাউন্ট লিখুন';
    if (!whole(flashstock, 1, product.stock)) return 'স্টক এর সঠিক পরিমাণ লিখুন';
    // `instock` and `unsold` start equal, at the number of pieces set aside for the sale.
    return {flash: Number(flashdiscount), instock: Number(flashstock), unsold: Number(flashstock)};
  },
  RemoveFlashSale: ({flash}) => (flash ? {flash: 0, instock: 0, unsold: 0} : LATE),
  AddTranding: product => (inShop(product) && !product.tranding ? {tranding: 1} : LATE),
  RemoveTranding: ({tranding}) => (tranding ? {tranding: 0} : LATE),
  AddPromoted(product, {amount}, state) {
    const offer = promotionprice.find(({price}) => price === Number(amount));
    if (!offer) return 'কত দিন এর জন্য প্রমোট করতে চান তা নির্বাচন করুন';
    if (!inShop(product) || product.promoted) return LATE;
    // The charge comes last, after all the checks, so a refused promotion costs nothing. An amount
    // of 150 takes 150 from `balancePayout` and sets `promoted` to 7; if `give` fails, the product
    // stays as it was.
    return give(state, product.uid, 'balancePayout', -offer.price, 'প্রোডাক্ট প্রমোশন') ? {promoted: offer.days} : SHORT;
  },
  RemovePromotion: ({promoted}) => (promoted ? {promoted: 0} : LATE),
};
/** `given` holds the product's id under the step's own name. */
export function vendorStep(state: State, uid: number, step: string, given: Record<string, any>) {
  // A product that is missing or belongs to another vendor gives LATE before any step runs.
  // Otherwise `changes` comes from the step, so `product!` holds where it is used.
  const product = productOf(state, given[step]);
  const changes = product?.uid === uid ? vendorSteps[step](product, given, state) : LATE;
  return typeof changes === 'string' ? changes : change(state, product!, changes);
}

/** Saves a vendor's form: a new product, a changed one, or an old one that is renewed. New and renewed ones wait until `approveProduct`. */
export function saveProduct(state: State, uid: number, body: Ask['body'], id?: unknown) {
  if (vendorOf(state, uid)?.standing !== 2) return LATE;
  const old = id === undefined ? undefined : productOf(state, id);
  // Covers an unknown id as well, because `old?.uid` is then undefined and differs from `uid`.
  if (id !== undefined && old?.uid !== uid) return LATE;
  // Each picture may come as `img1` or `image1`. One that is missing becomes an empty string and,
  // being spread last, replaces the old picture, so a form has to send all that should stay.
  const pictures = Object.fromEntries([1, 2, 3, 4].map(side => [`img${side}`, body[`img${side}`] ?? body[`image${side}`] ?? '']));
  const saved = Object.fromEntries(
    Object.entries(form).map(([key, start]) => {
      // Only the keys of `form` are saved, so a body can't set `status` or `uid`. Each value takes
      // the type of its starting value, and text that is no number becomes NaN.
      const value = {...old, ...body, ...pictures}[key] ?? start;
      return [key, typeof start === 'number' ? Number(value) : String(value)];
    }),
  ) as typeof form;

  const {
    productname,
    img1,
    category,
    subcategory,
    cocategory,
    customer_price,
    vendor_sale_price,
    sales_commission,
    discount,
    wholesale_price,
    stock,
  } = saved;
  const place = placeOf.get(cocategory);
  const delivers = saved.delivery_charge >= 0 && saved.delivery_charge_o >= 0 && saved.delivery_duration > 0;
  if (!productname.trim() || !img1 || !whole(stock, 0) || !delivers) return 'Please enter all field data!';
  // The cocategory decides, and the other two must be its parents. An unknown one has no place and
  // is refused as well.
  if (place?.subCat !== subcategory || place.cat !== category) return 'ক্যাটাগরি, সাব ক্যাটাগরি এবং কো ক্যাটাগরি মিলছে না';
  // `customer_price` is the lower of the two prices: 100 with a sale price of 101 passes, 100 with
  // 100 doesn't. Writing the check as a negated condition also refuses NaN, for which every
  // comparison is false.
  if (!(customer_price > 0 && vendor_sale_price > customer_price)) return 'ভেন্ডর মূল্য থেকে রিসেলার মূল্য বড় হতে হবে';
  if (wholesale_price && !(Number(wholesale_price) > 0 && Number(wholesale_price) < customer_price))
    return 'ভেন্ডর মূল্য থেকে পাইকারি মূল্য ছোট হতে হবে';
  // 60 and 39 pass, 60 and 40 don't, the same limit that `AddFlashSale` keeps.
  if (!(sales_commission >= 0 && Number(discount) >= 0 && sales_commission + Number(discount) < 100)) return 'সঠিক কমিশন এবং ডিসকাউন্ট লিখুন';

  // A changed product keeps its id. A new one gets an id above both MADE and all stored ids: if
  // the highest of them is 5000, it becomes 5001 with the code KS-15001.
  const number = old?.id ?? Math.max(MADE, ...Object.keys(state.shop.products).map(Number)) + 1;
  const fresh: ShopProduct = {
    ...make(1),
    id: number,
    uid,
    code: `KS-${10_000 + number}`,
    status: INACTIVE,
    tranding: 0,
    resell: 0,
    verified: 0,
    album: 0,
  };
  // Only an old product goes back to INACTIVE; one in any other status keeps it when its form is
  // saved.
  return change(state, old ?? fresh, {...saved, ...(old?.status === OLD && {status: INACTIVE})});
}
export function approveProduct(state: State, id: unknown) {
  const product = productOf(state, id);
  // Only a waiting product can be approved, so a blocked or removed one can't come back this way.
  return product?.status === INACTIVE ? change(state, product, {status: ACTIVE}) : LATE;
}

export function createAlbum(state: State, uid: number, name: string) {
  // Trimming is only for the test; the name is stored as it was typed.
  if (!name.trim()) return 'এলবাম এর নাম দিন';
  const album = {id: nextId(state.shop.albums), uid, name};
  state.shop.albums.push(album);
  return album;
}
export function removeAlbum({shop}: State, uid: number, id: unknown) {
  const there = shop.albums.length;
  shop.albums = shop.albums.filter(album => album.uid !== uid || album.id !== Number(id));
  // The shorter list is the proof that an album of this vendor was there. The empty object means
  // success, as no record is left to return.
  return shop.albums.length < there ? {} : LATE;
}
