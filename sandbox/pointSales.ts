import type {DynamicCommissionKey} from '../src/core/money/askLimits';
import {done, refused, type Answers, type Ask} from './answers';
import type {Payment} from './payments';
import {hoursAgo, memberById, nextId, pageOf, stamp} from './records';
import {sellersNow} from './sellerRecords';
import type {State} from './state';

/** The kind of a family's usual offers and of its special one, and what comes on top of the price, in percent. */
const families: Record<string, [usual: string, special: string, rate: number]> = {
  bank: ['regular', 'bank_any', 5],
  bkash: ['bkash', 'bkash_any', 1],
  nagad: ['nagad', 'nagad_any', 1],
  cash: ['cash', 'festival', 2],
  rechargepoint_uddokta: ['rechargepoint_uddokta', 'festival', 10],
  rechargepoint_nagad: ['rechargepoint_nagad', 'festival', 10],
  rechargepoint_bank: ['rechargepoint_bank', 'festival', 10],
  rechargemerchangt_bank: ['rechargemerchangt_bank', 'festival', 4],
  coupon_uddokta: ['coupon_uddokta', 'coupon_any', 20],
  coupon_nagad_gateway: ['coupon_nagad_gateway', 'coupon_any', 20],
  coupon_bank: ['coupon_bank', 'festival', 20],
};
/** None is also an amount that the gateways' own pages list, where nothing comes on top. */
const prices = [300, 750, 1500, 3000, 7500];

export const offersOf = (family: string) => {
  const [usual, special, rate] = families[family];
  return prices.map((pamount, place) => {
    const gain = (pamount * rate) / 100;
    return {
      id: 10 * Object.keys(families).indexOf(family) + place + 1,
      pamount,
      // The only bonus that is a rate.
      bonus: family === 'bank' ? rate : gain,
      total: pamount + gain,
      type: place < prices.length - 1 ? usual : special,
    };
  });
};
const offers = Object.keys(families).flatMap(offersOf);

/** The points that a payment at a gateway brings. It names no offer, so it's the one with this price; only associates get subscription points on top. */
export function pointsFor(state: State, {uid, amount, purchaseType}: Partial<Payment>) {
  const family = {2: 'rechargepoint_nagad', 4: 'coupon_nagad_gateway'}[purchaseType!];
  if (!family || (purchaseType === 4 && memberById(state, uid!)?.user.status !== 1)) return amount!;
  return offersOf(family).find(({pamount}) => pamount === amount)?.total ?? amount!;
}

/** Points for which somebody says to have paid; staff have yet to find the money. */
type Purchase = {
  id: number;
  uid: number;
  channel: 'bKash' | 'Nagad' | 'Bank';
  amount: number;
  bonus: number;
  total: number;
  /** 0 waiting, 1 booked, others refused. */
  status: number;
  bank_name: string;
  account_name: string;
  account_number: string;
  branch_name: string;
  purchaseType: number;
  slip: string | null;
  at: string;
};

// prettier-ignore
const settings: Record<DynamicCommissionKey, number | string> = {
  uddakta_gateway: 1, nagad_gateway: 1, bkash_gateway: '1', bank_voucher: 1,
  rp_uddakta_gateway: 1, rp_nagad_gateway: 1, rp_bkash_gateway: 1, rp_bank_voucher: 1,
  subsfee_uddakta_gateway: 1, subsfee_nagad_gateway: 1, subsfee_bkash_gateway: 1, subsfee_bank_voucher: 1,
  rm_bank_voucher: 1,
  activation_fee: 1350,
  bn_bkash_agent_comm: 1.5, bn_nagad_agent_comm: 1, bn_mobile: '09600000001',
};

export const seedSales = (members: readonly {id: number}[]) => ({
  /** The server's settings: switches, fees, percentages, a number to call. */
  settings: {...settings},
  purchases: members.flatMap(({id: uid}, member) =>
    (['bKash', 'Nagad', 'Bank'] as const).flatMap((channel, kind) =>
      Array.from({length: [3, 1, 24][kind]}, (_, row): Purchase => {
        const amount = prices[row % prices.length];
        const account = channel === 'Bank' ? 'Demo Account' : '';
        return {
          id: 1000 * member + 100 * kind + row + 1,
          uid,
          channel,
          amount,
          bonus: amount * 0.05,
          total: amount * 1.05,
          status: row % 3,
          bank_name: account && 'Dutch-Bangla Bank Ltd.',
          account_name: account,
          account_number: account ? '1234567890' : '01711000000',
          branch_name: account && 'Gulshan',
          purchaseType: 3,
          slip: null,
          at: hoursAgo(30 * (30 - row)),
        };
      }),
    ),
  ),
});

/** Purchases of voucher points by slip or in cash, and of Qelm points. */
const vouchers = [0, 3, 8];
/** Without an offer, as for points that are bought for any amount. */
const NO_OFFER = 67;

/** Takes a slip, or a payment in cash: it waits until staff have found the money. */
function keepPurchase(state: State, body: Ask['body']) {
  const [uid, voucherid, amount, bonus, total, purchaseType] = ['uid', 'voucherid', 'amount', 'bonus', 'total', 'purchaseType'].map(name =>
    Number(body[name]),
  );
  const offer = offers.find(({id}) => id === voucherid);
  const fits = voucherid === NO_OFFER ? amount > 0 : offer?.pamount === amount && offer.total === total;
  if (!memberById(state, uid) || !fits || !body.accountName || !body.accountNumber) return refused('সকল তথ্য প্রয়োজন');
  const {purchases} = state.sales;
  const slip = body.payslip && body.payslip !== 'null' ? String(body.payslip) : null;
  if (slip && purchases.some(purchase => purchase.slip === slip)) return refused('এই স্লিপটি আগেই জমা দেওয়া হয়েছে');
  purchases.push({
    id: nextId(purchases),
    uid,
    channel: 'Bank',
    amount,
    bonus,
    total,
    status: 0,
    bank_name: body.bankName,
    account_name: body.accountName,
    account_number: body.accountNumber,
    branch_name: body.branchName,
    purchaseType,
    slip,
    at: new Date().toISOString(),
  });
  return done();
}

/** Buying points: what is offered, the ways to pay, slips and the sellers among the members. */
export const sales: Answers = {
  'GET /api/getDynamicCommision/:key': ({state, params}) => state.sales.settings[params.key as DynamicCommissionKey],
  'GET doctor?uddoktaPayStatus': () => done({uddakta_bkash_status: 1, uddakta_nagad_status: '1', uddakta_roket_status: 0}),
  'GET /api/voucher/:family': ({params}) => (params.family in families ? offersOf(params.family) : undefined),

  // The picture that proves a payment to a seller comes before its request.
  'uploaded voucher': ({state, body}) => (body.category === 'voucherPoint' ? done() : keepPurchase(state, body)),
  'POST /api/voucherRequest/save': ({state, body}) => {
    const {success, message} = keepPurchase(state, body);
    return {code: success ? 200 : 400, message};
  },
  'GET tutorial?getVoucherPointData': ({state, query: {getVoucherPointData, uid, wtype}}) => {
    const mine = state.sales.purchases.filter(
      purchase => purchase.uid === Number(uid) && purchase.channel === wtype && vouchers.includes(purchase.purchaseType),
    );
    return done({earnings: pageOf(mine, getVoucherPointData).map(({at, ...row}) => ({...row, ...stamp(at), dateF: undefined}))});
  },

  'GET /api/getVoucherPointVendorList': ({state}) => sellersNow(state),
};
