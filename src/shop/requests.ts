import {plain} from '../core/device/store';
import {deviceCode} from '../core/member/otp';
import {currentUser} from '../core/member/session';
import {rowsOf, type Row} from '../core/servers/lists';
import {
  Failure,
  main,
  mainPost,
  Refusal,
  succeeded,
  unusable,
  withoutNulls,
  withToken,
  type MainApiAnswer,
  type Query,
} from '../core/servers/servers';
import {askShop, postShop} from '../core/shop/askShop';
import type {Order} from '../core/shop/order';
import type {OrderRow} from '../core/shop/OrderTabs';
import type {Product} from '../core/shop/ProductCard';
import type {Sales} from '../core/shop/SalesSummary';
import {accepted} from '../core/ui/useAction';
import {cartText, quantitiesText} from './cart';
import type {CartProduct} from './CartLine';
import {storeKeyword} from './keywords';
import type {ProductDetails} from './quote';

export type Vendor = Row & {
  uid: number;
  company: string;
  banner?: string | null;
  rating?: number | string | null;
  /** Only fills a row. */ empty?: boolean;
};
export async function findVendors(text: string) {
  const {searchedvendor, success} = await main<MainApiAnswer & {searchedvendor?: Vendor[]}>('url', {searchedvendor: text});
  return rowsOf(searchedvendor, {success}) as Vendor[];
}

/** The rows of a tab of the member's orders. */
export async function askMyOrders(tab: string, value: string | number) {
  const {orders, success} = await askShop<{orders?: OrderRow[]}>({[tab]: value});
  return rowsOf(orders, {success}) as OrderRow[];
}

/** Sends what a buyer does with an order. The server knows buyers by their phone. */
export async function stepOrder({id}: Order, {reason}: Record<string, any>, actionType: string) {
  const token = await deviceCode();
  const body = {orderID: id, actionType, otherparams: reason, tokenid: token};
  return accepted(await mainPost('posturl?orderAction=1', body, {uid: currentUser()?.id, token})).message;
}

/** Sends a review of an order, which goes to its first product. */
export const reviewOrder = async ({productinfo}: Order, {rated, reviewcomment}: {rated: number; reviewcomment: string}) =>
  accepted(await postShop('posturl', {submitreview: 1, reviewcomment, rated}, {reviewcomment, rated, id: productinfo?.[0]?.pid}));

/** What the member has earned by reselling. */
export async function askEarnings() {
  const {earnings} = await askShop<{earnings?: Sales[] | null}>({utype: 'user', vendorearnings: 1});
  if (earnings === undefined) throw unusable('No earnings');
  return earnings?.[0] ?? {};
}

/** A page of products. A "no" is how this server says that there are none. */
export async function askProducts(query: Query, {rows, own}: {rows: readonly string[]; own?: boolean}) {
  const answer = await (own ? askShop<Record<string, any>>(query) : main<MainApiAnswer & Record<string, any>>('url', query));
  return rowsOf(
    rows.map(name => answer[name]).find(list => list !== undefined),
    {success: answer.success},
  ) as Product[];
}

/** What the person has looked for, as the phone keeps it. */
const looked = async () => (await plain.get('keywords')) ?? '';

/** What the shop suggests, which at first has nothing to do with what was looked for. */
export async function askSuggestions(last?: Product) {
  const {justforyou} = await main<{justforyou?: Product[]}>('url', {justforyoumorenew: last ? await looked() : ''});
  return rowsOf(justforyou, {}) as Product[];
}

export type ProductPage = {
  singleproduct?: ProductDetails;
  /** 1 when the member keeps it. */
  fevoritestatus?: number | string;
  /** 1 when the member buys as a reseller. */
  usertype?: number | string;
  /** What can be wrong with it. */
  reports?: string[];
};
export async function askProduct(id: number | string) {
  const answer = await main<ProductPage>('url', {getSingleProductDetails: id, uid: currentUser()?.id});
  if (!answer.singleproduct) return answer;
  const singleproduct = withoutNulls(answer.singleproduct);
  void storeKeyword(String(singleproduct.Name ?? ''));
  return {...answer, singleproduct};
}

/** How these are answered isn't settled: only a failed request or a plain 0 is a "no". */
async function unlessRefused(request: Promise<MainApiAnswer>) {
  const answer = await request.catch(problem => {
    if (problem instanceof Failure && problem.kind === 'no JSON') return null;
    throw problem;
  });
  if (Number(answer?.success ?? NaN) === 0) throw new Refusal(answer!.message);
}
export const keepFavourite = (id: number | string) => unlessRefused(askShop({addtofevorite: id}));
/** `id` is the favourite's own. */
export const dropFavourite = ({id}: Product) => unlessRefused(askShop({removefevorite: id}));

export type VendorShop = {vendorname?: string; rating?: number | string | null; banner?: string | null};
/** A vendor's shop from `value` on: 0, the last product's id, or a search. */
export async function askVendorShop(vendorid: number | string, value: number | string) {
  const {products, success, ...shop} = await main<MainApiAnswer & VendorShop & {products?: Product[]}>('url', {
    vendorsproduct: value,
    vendorid,
  });
  return {products: rowsOf(products, {success}) as Product[], ...shop};
}
export type Album = Row & {name: string};
export const askAlbums = (vendorid: number | string) =>
  withToken(async token => {
    const {albums, success} = await main<MainApiAnswer & {albums?: Album[]}>('url', {vendoralbums: 1, uid: vendorid, token});
    return rowsOf(albums, {success}) as Album[];
  });

/** What a search may mean, for members. */
export async function askWords(text: string) {
  const answer = await main<MainApiAnswer & {searchproduct?: string[]}>('url', {searchproduct: text});
  return succeeded(answer) ? (answer.searchproduct ?? []) : [];
}

/** What lies in the phone's cart, as the shop has it; the server wants 0 for a guest. */
export async function askCartProducts() {
  const {products, success} = await main<MainApiAnswer & {products?: CartProduct[]}>('url', {
    getcartproducts: 1,
    cartitem: await cartText(),
    uid: currentUser()?.id ?? 0,
  });
  return rowsOf(products, {success}) as CartProduct[];
}
/** The same with the numbers that are wanted. */
export async function askCartPreview() {
  const quantities = await quantitiesText();
  const {products, success} = await main<MainApiAnswer & {products?: CartProduct[]}>('url', {
    getcartpreviewdetails: quantities,
    cartitem: quantities,
    uid: currentUser()?.id,
  });
  return rowsOf(products, {success}) as CartProduct[];
}

/** A part of the shop's front: its lists by name. The third follows what was looked for. */
export async function askContent(part: 1 | 2 | 3) {
  const keywords = part === 3 ? await looked() : undefined;
  return main<MainApiAnswer & Record<string, any>>('url', {ShopMainScreenContent: part, keywords});
}
