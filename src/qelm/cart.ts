import {plain} from '../core/device/store';
import {currentUser} from '../core/member/session';
import {exact} from '../core/money/amounts';
import {shared} from '../core/ui/shared';
import {dropDraft} from '../core/ui/drafts';
import {isCompany, isPriced, knownGoods, type Good} from './goods';

type Id = number | string;
/** How many of which product. */
type Wanted = {id: Id; qnty: number};
export type Line = {good: Good; qnty: number};
/** What is about to be ordered, with the list from which it was chosen. */
export type Chosen = {lines: readonly Line[]; goods: readonly Good[]};

/** What is to be bought together, from one seller. It lives as long as the app, and no other member finds it. */
const cart = shared<{seller: string; wanted: readonly Wanted[]; /** Nobody's yet is a guest's. */ by?: number}>({seller: '', wanted: []});
const nothing: readonly Wanted[] = [];
const wantedOf = (seller: Id, held = cart.get()) =>
  held.seller === String(seller) && [undefined, currentUser()?.id].includes(held.by) ? held.wanted : nothing;
const same = (one: Id, other: Id) => String(one) === String(other);

let latest = 0;
/** Tells one cart from the next, which may hold the same goods. */
export const latestCart = () => latest;
/** Whether some of these goods still lie in their cart: who has gone on to another order has begun another one. */
export const isHeld = (seller: Id, ids: readonly Id[], of: number) =>
  of === latest && wantedOf(seller).some(({id}) => ids.some(one => same(one, id)));
export const useCart = (seller: Id) => wantedOf(seller, cart.use());

/** The rows of what is wanted. Goods that the seller doesn't have any more, or whose price nobody knows, drop out. */
export const linesOf = (wanted: readonly Wanted[], goods: readonly Good[]): Line[] =>
  wanted.flatMap(({id, qnty}) => {
    const good = goods.find(one => same(one.id, id));
    return good && isPriced(good.price) ? [{good, qnty}] : [];
  });
/** How the server gets them: by their places in the list that goes along. */
export const entriesOf = (lines: readonly Line[]) => lines.map(({good: {sl}, qnty}) => ({pid: sl, qnty}));

let last: Promise<unknown> = Promise.resolve();
/** The phone keeps a note of it, one change after the other. */
function note(seller: Id, wanted: readonly Wanted[]) {
  cart.set({seller: String(seller), wanted, by: currentUser()?.id});
  const entries = entriesOf(linesOf(wanted, knownGoods(seller)));
  last = last.then(async () => {
    if (!wanted.length) return plain.remove('qelmcart');
    await plain.set('qelmcart', JSON.stringify(entries.map(({pid}) => pid)));
    for (const entry of entries) await plain.set(`cartitem${entry.pid}`, JSON.stringify(entry));
  });
}

/** Another seller's goods begin a new cart. */
export function addToCart(seller: Id, id: Id) {
  const wanted = wantedOf(seller);
  if (!wanted.some(one => same(one.id, id))) note(seller, [...wanted, {id, qnty: 1}]);
}
/** Who has begun a cart at another seller meanwhile keeps that. */
export function takeOut(seller: Id, ...ids: Id[]) {
  const wanted = wantedOf(seller);
  const left = wanted.filter(({id}) => !ids.some(one => same(one, id)));
  if (left.length < wanted.length) note(seller, left);
}
export const setQuantity = (seller: Id, id: Id, qnty: number) =>
  note(
    seller,
    wantedOf(seller).map(one => (same(one.id, id) ? {...one, qnty} : one)),
  );

/** By which is kept who gets the goods. The next order may be for somebody else. */
export const RECEIVER = 'qelm receiver';
export const forgetReceiver = () => dropDraft(RECEIVER);
/** A seller's page begins with an empty cart, except for those who had to sign in before they could order what is in it. */
export function beginCart(seller: Id) {
  const by = currentUser()?.id;
  const held = cart.get();
  if (by !== undefined && held.by === undefined && wantedOf(seller).length) return cart.set({...held, by});
  latest += 1;
  note('', []);
  forgetReceiver();
}

const tiers = [
  [100, 0],
  [50, 40],
  [25, 60],
] as const;
/** What the company takes for delivery, by points. */
export const chargeFor = (points: number) => tiers.find(([least]) => points >= least)?.[1] ?? 100;

/** The charge of an order: each of the goods whose own one is above it sets it anew, by all points up to there. */
function chargeOf(lines: readonly Line[]) {
  let [charge, points] = [0, 0];
  for (const {good, qnty} of lines) {
    points = exact(points + Number(good.points) * qnty);
    const next = chargeFor(points);
    // The tiers begin and end with whole points: 24.5 lie in none.
    if (Number(good.delivery_charge) > charge && next === chargeFor(Math.ceil(points))) charge = next;
  }
  return charge;
}

/** All sums of an order. With fewer points than `packagepoint` the company's goods cost their delivery; without one nothing does. */
export function sumsOf(lines: readonly Line[], packagepoint?: number | string | null) {
  const sum = (amount: 'price' | 'points') => exact(lines.reduce((all, {good, qnty}) => all + Number(good[amount]) * qnty, 0));
  const [price, points] = [sum('price'), sum('points')];
  const charge = chargeOf(lines);
  const delivery = lines.every(({good}) => isCompany(good.vendorid)) && points < Number(packagepoint ?? NaN) ? charge : undefined;
  return {price, points, charge, delivery, due: exact(price + (delivery ?? 0))};
}
