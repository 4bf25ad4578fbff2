import {currentUser} from '../core/member/session';
import {deviceCode} from '../core/member/otp';
import type {Row} from '../core/servers/lists';
import {main, mainPost, Refusal, succeeded, unusable, withToken, type MainApiAnswer, type Query} from '../core/servers/servers';
import type {Order} from '../core/shop/order';
import type {OrderRow} from '../core/shop/OrderTabs';
import type {ProductRatings} from '../core/shop/Ratings';
import type {Sales} from '../core/shop/SalesSummary';
import {accepted} from '../core/ui/useAction';

/** An answer's rows. The shop's servers say "no" where there are none. */
function rowsIn<Item>(rows: Item[] | undefined, answer: MainApiAnswer) {
  if (Array.isArray(rows)) return rows;
  if (answer.success === undefined || succeeded(answer)) throw unusable('No list');
  return [];
}

/** Asks the shop as the signed-in member. */
const asMember = <T = object>(query: Query) => withToken(token => main<T & MainApiAnswer>('url', {...query, uid: currentUser()?.id, token}));

export type Vendor = Row & {uid: number; company: string; banner?: string | null; rating?: number | string | null};
export async function findVendors(text: string) {
  const answer = await main<MainApiAnswer & {searchedvendor?: Vendor[]}>('url', {searchedvendor: text});
  return rowsIn(answer.searchedvendor, answer);
}

/** The rows of a tab of the member's orders. */
export async function askMyOrders(tab: string, value: string | number) {
  const answer = await asMember<{orders?: OrderRow[]}>({[tab]: value});
  return rowsIn(answer.orders, answer);
}

/** Sends what a buyer does with an order. The server knows buyers by their phone. */
export async function stepOrder({id}: Order, {reason}: Record<string, any>, actionType: string) {
  const token = await deviceCode();
  const body = {orderID: id, actionType, otherparams: reason, tokenid: token};
  return accepted(await mainPost('posturl?orderAction=1', body, {uid: currentUser()?.id, token})).message;
}

/** Sends a review of an order, which goes to its first product. */
export async function reviewOrder({productinfo}: Order, {rated, reviewcomment}: Record<string, any>) {
  if (!reviewcomment.trim()) throw new Refusal('রিভিউ দিন');
  const body = {reviewcomment, rated, id: productinfo?.[0]?.pid};
  accepted(await withToken(token => mainPost('posturl?submitreview=1', body, {reviewcomment, rated, uid: currentUser()?.id, token})));
  return 'রিভিউ সফলভাবে সাবমিট হয়েছে';
}

/** What buyers say of a product; null when nobody has said anything. */
export async function askRatings(productid: number | string) {
  const answer = await main<MainApiAnswer & ProductRatings>('url', {getproductratings: productid, uid: currentUser()?.id});
  if (answer.success === undefined) throw unusable('No ratings');
  return succeeded(answer) ? answer : null;
}

/** What the member has earned by reselling. */
export async function askEarnings() {
  const {earnings} = await asMember<{earnings?: Sales[]}>({utype: 'user', vendorearnings: 1});
  if (!earnings?.[0]) throw unusable('No earnings');
  return earnings[0];
}
