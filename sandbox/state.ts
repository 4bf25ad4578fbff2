import type {UserRecord} from '../src/core/member/session';
import {seedAffiliate} from './affiliate';
import {seedAgents} from './agents';
import {seedBlood} from './blood';
import {seedBusiness} from './business';
import {seedShop} from './catalogue';
import {seedChat} from './chat';
import {seedClub} from './club';
import {seedCourses} from './courses';
import {seedCrowd} from './crowd';
import {seedDealers} from './dealers';
import {seedDoctor} from './doctor';
import {seedHome} from './home';
import {seedMedia} from './media';
import {completeProfile, seedLogins} from './members';
import {seedOrders} from './orders';
import {seedOutlets} from './outlets';
import {seedPackDesk} from './packDesk';
import {seedPacks} from './packs';
import {seedPayers} from './payers';
import type {Payment} from './payments';
import type {Push} from './platform';
import {seedPosts} from './posts';
import {seedQelm} from './qelm';
import {seedRecharge} from './recharge';
import {seedRewards} from './rewards';
import {seedSales} from './sales';
import {seedSellers} from './sellers';
import {seedStaff} from './staff';
import {seedStore} from './store';
import {seedSupport} from './support';
import {seedTravel} from './travel';
import {seedVideos} from './videos';
import {seedWallet} from './wallet';

/** A member as the servers know it: the record that the app gets, and what it never sees. */
export type Member = {
  user: UserRecord;
  /** The password's hash as the app sends it. */
  password: string;
  pin: string;
  /** The rolling token: the newest one, and the one before it. */
  token: string;
  formerToken: string;
  watched: boolean;
  hidden: boolean;
  points: Record<Pocket, number>;
};

export type Pocket =
  | 'balance'
  | 'balancePayout'
  | 'preRegBalance'
  | 'creditPoint'
  | 'balanceCoupon'
  | 'balanceMerchant'
  | 'balanceSecondary'
  | 'balanceShopping'
  | 'qelm'
  | 'drive';

/** One movement of points: what a test counts, and what the histories show. */
export type Movement = {id: number; from?: [member: number, pocket: Pocket]; to?: [member: number, pocket: Pocket]; amount: number; kind: string; at: string};

export type Sms = {mobile: string; purpose: string; device: string};

const empty: Record<Pocket, number> = {
  balance: 0,
  balancePayout: 0,
  preRegBalance: 0,
  creditPoint: 0,
  balanceCoupon: 0,
  balanceMerchant: 0,
  balanceSecondary: 0,
  balanceShopping: 0,
  qelm: 0,
  drive: 0,
};

export const newMember = (user: UserRecord, password: string, more: Partial<Member> = {}): Member => ({
  user: {profile: {userId: user.id, country: 'Bangladesh'}, nominee: {}, email: '', pic: '', nid: '', nidFront: '', nidBack: '', tOutlet: 0, tRent: 0, spUser: 0, bnAgent: 0, isAdmin: 0, ...user},
  password,
  pin: '',
  token: `rt-${user.id}-0`,
  formerToken: '',
  watched: false,
  hidden: false,
  ...more,
  points: {...empty, ...more.points},
});

const hashOfKivo1234 = '2180e057e3ddeb5bca9616b036e0fab2';

/** What opens each of the accounts. */
export const secrets = {password: 'kivo1234', pin: '1234'};

/** The accounts to try. The last one sells: in the shop, packs, and for members' cash; its recharge-point mode is on. */
export const accounts = {
  customer: {id: 1001, number: '01711111111', userName: 'Demo Customer', status: 0},
  associate: {id: 1002, number: '01722222222', userName: 'Demo Associate', status: 1},
  staff: {
    id: 1003, number: '01733333333', userName: 'Demo Staff', status: 1, isAdmin: 1, adminPermission: '1,2,3,4,5,6,7,8,9,10,13,14',
    tVendor: 1, tOutlet: 1, spUser: 1, bnAgent: 1, tRent: 1,
  },
} as const;

export const seed = () => ({
  members: Object.values(accounts).map(user =>
    newMember({...user, ...(user.status ? completeProfile(user.id) : {})} as UserRecord, hashOfKivo1234, {
      pin: secrets.pin,
      watched: true,
      points: {...empty, balance: 5000, balancePayout: 3000, preRegBalance: 1000, balanceCoupon: 500, balanceMerchant: 800, balanceSecondary: 20_000, qelm: 200},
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
export type State = ReturnType<typeof seed>;

/** Moves points and writes it down; false when the balance doesn't cover the amount. */
export function move(state: State, {from, to, amount, kind}: Omit<Movement, 'id' | 'at'>) {
  const member = (id: number) => state.members.find(({user}) => user.id === id)!;
  if (!(amount > 0) || (from && member(from[0]).points[from[1]] < amount)) return false;
  if (from) member(from[0]).points[from[1]] -= amount;
  if (to) member(to[0]).points[to[1]] += amount;
  state.movements.push({id: state.movements.length + 1, from, to, amount, kind, at: new Date().toISOString()});
  return true;
}

/** Gives points to a member, or takes them if the amount is below 0. False when they don't cover it. */
export const give = (state: State, uid: number, pocket: Pocket, amount: number, kind: string) =>
  !amount || move(state, {[amount > 0 ? 'to' : 'from']: [uid, pocket], amount: Math.abs(amount), kind});
