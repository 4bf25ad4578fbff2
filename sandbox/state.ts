/*
 * Builds the in-memory state that the demo's handlers share, and moves points between the members'
 * pockets. `seed` makes a new state on each call and spreads the fields of many seeders into one
 * object, where a name used twice would take the later value. `move` checks, changes the balances
 * and then records the movement. `give` is its form for one member: +50 becomes a `to` with 50,
 * -50 a `from` with 50, and 0 succeeds without a record.
 */
import type {UserRecord} from '../src/core/member/session';
import {seedAffiliate} from './affiliate';
import {seedAgents} from './agents';
import {seedBlood} from './blood';
import {seedBusiness} from './sellersAndSubscription';
import {seedShop} from './shopProducts';
import {seedChat} from './chat';
import {seedClub} from './club';
import {seedCourses} from './courses';
import {accounts, hashOfKivo1234, empty, newMember, secrets, type Pocket} from './demoMembers';
import {seedCrowd} from './crowd';
import {seedDealers} from './dealers';
import {seedDoctor} from './doctor';
import {seedHome} from './home';
import {seedMedia} from './media';
import {completeProfile, seedLogins} from './signIn';
import {seedOrders} from './shopOrders';
import {seedOutlets} from './outlets';
import {seedPackDesk} from './packs';
import {seedPacks} from './packRecords';
import {seedPayers} from './payers';
import type {Payment} from './payments';
import type {Push} from './platform';
import {seedPosts} from './feedRecords';
import {seedQelm} from './qelm';
import {seedRecharge} from './recharge';
import {seedRewards} from './rewards';
import {seedSales} from './pointSales';
import {seedSellers} from './sellerRecords';
import {seedStaff} from './staff';
import {seedStore} from './shop';
import {seedSupport} from './support';
import {seedTravel} from './travel';
import {seedVideos} from './videos';
import {seedWallet} from './wallet';

/** One movement of points: what a test counts, and what the histories show. */
export type Movement = {
  id: number;
  /**
   * Missing when the points come from no member's pocket, as when `give` adds some.
   */
  from?: [member: number, pocket: Pocket];
  /**
   * Missing when the points go to no member's pocket, as when `give` takes some.
   */
  to?: [member: number, pocket: Pocket];
  /**
   * Above 0 in what `move` records; the direction is in `from` and `to`.
   */
  amount: number;
  kind: string;
  at: string;
};

export type Sms = {mobile: string; purpose: string; device: string};

/**
 * Only accounts with a status other than 0 get a complete profile. Pockets start with the values
 * of `empty`, and those named here replace them. The empty lists need their casts, since `[]`
 * doesn't tell what will be in it.
 */
export const seed = () => ({
  members: Object.values(accounts).map(user =>
    newMember({...user, ...(user.status ? completeProfile(user.id) : {})} as UserRecord, hashOfKivo1234, {
      pin: secrets.pin,
      watched: true,
      points: {
        ...empty,
        balance: 5000,
        balancePayout: 3000,
        preRegBalance: 1000,
        balanceCoupon: 500,
        balanceMerchant: 800,
        balanceSecondary: 20_000,
        qelm: 200,
      },
    }),
  ),
  movements: [] as Movement[],
  sms: [] as Sms[],
  /** By which the main server knows phones. */
  deviceCodes: [] as string[],
  pushes: [] as Push[],
  /** Where the app runs in a browser, as its requests tell. */
  browser: '',
  payments: [] as Payment[],
  /** Uploaded files by folder and name. */
  files: {} as Record<string, File>,
  logins: seedLogins(Object.values(accounts)),
  chat: seedChat(Object.values(accounts)),
  wallet: seedWallet(Object.values(accounts)),
  shop: seedShop(Object.values(accounts)),
  shopOrders: seedOrders(Object.values(accounts)),
  packs: seedPacks(Object.values(accounts)),
  sellers: seedSellers(Object.values(accounts)),
  sales: seedSales(Object.values(accounts)),
  posts: seedPosts(Object.values(accounts)),
  ...seedRecharge(),
  ...seedPackDesk(),
  ...seedBusiness(),
  ...seedStore(),
  ...seedVideos(),
  ...seedAffiliate(Object.values(accounts)),
  ...seedAgents(Object.values(accounts)),
  ...seedPayers(Object.values(accounts)),
  ...seedHome(),
  ...seedMedia(),
  ...seedOutlets(),
  ...seedCourses(Object.values(accounts)),
  ...seedRewards(Object.values(accounts)),
  ...seedDoctor(Object.values(accounts)),
  ...seedQelm(Object.values(accounts)),
  ...seedDealers(),
  ...seedTravel(),
  ...seedCrowd(),
  ...seedBlood(),
  ...seedStaff(Object.values(accounts)),
  ...seedClub(Object.values(accounts)),
  ...seedSupport(Object.values(accounts)),
});
/**
 * Derived from `seed`, so a field that a seeder adds is part of the type at once.
 */
export type State = ReturnType<typeof seed>;

/** Moves points and writes it down; false when the balance doesn't cover the amount. */
export function move(state: State, {from, to, amount, kind}: Omit<Movement, 'id' | 'at'>) {
  // The `!` has no check behind it: callers must pass ids of members that exist.
  const member = (id: number) => state.members.find(({user}) => user.id === id)!;
  // Put as `!(amount > 0)` to refuse NaN along with 0 and negative amounts. Both tests come before
  // the first change, so a refused move leaves balances and list as they were. A pocket may be
  // emptied: 500 of 500 passes, 501 doesn't.
  if (!(amount > 0) || (from && member(from[0]).points[from[1]] < amount)) return false;
  if (from) member(from[0]).points[from[1]] -= amount;
  if (to) member(to[0]).points[to[1]] += amount;
  // The id follows from the length, so it stays unique as long as movements are only added.
  state.movements.push({id: state.movements.length + 1, from, to, amount, kind, at: new Date().toISOString()});
  return true;
}

/** Gives points to a member, or takes them if the amount is below 0. False when they don't cover it. */
export const give = (state: State, uid: number, pocket: Pocket, amount: number, kind: string) =>
  !amount || move(state, {[amount > 0 ? 'to' : 'from']: [uid, pocket], amount: Math.abs(amount), kind});
