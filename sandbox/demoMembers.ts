import type {UserRecord} from '../src/core/member/session';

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

export const empty: Record<Pocket, number> = {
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

// prettier-ignore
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

export const hashOfKivo1234 = '2180e057e3ddeb5bca9616b036e0fab2';

/** What opens each of the accounts. */
export const secrets = {password: 'kivo1234', pin: '1234'};

/** The accounts to try. The last one sells: in the shop, packs, and for members' cash; its recharge-point mode is on. */
// prettier-ignore
export const accounts = {
  customer: {id: 1001, number: '01711111111', userName: 'Demo Customer', status: 0},
  associate: {id: 1002, number: '01722222222', userName: 'Demo Associate', status: 1},
  staff: {
    id: 1003, number: '01733333333', userName: 'Demo Staff', status: 1, isAdmin: 1, adminPermission: '1,2,3,4,5,6,7,8,9,10,13,14',
    tVendor: 1, tOutlet: 1, spUser: 1, bnAgent: 1, tRent: 1,
  },
} as const;
