import {done, keyed, memberOf, refused, spending, status, withDeviceCode, withToken, type Answers} from './answers';
import {vendorOf} from './shopProducts';
import {outletStanding} from './outlets';
import {qelmPictureOf} from './qelmOrders';
import {LATE, memberById, SHORT} from './records';
import {acceptRequest, requestPage, saveRequest, saveSeller, sellerOf} from './sellerRecords';
import {give, move, type State} from './state';

/** A payment from a wallet that a gateway has missed, as its payer reports it. */
type Report = {uid: number; trxId: string; bKashNumber: string; bKashAmount: string; image: string; shown: boolean};

/** What this area's answers remember. */
export const seedBusiness = () => ({
  business: {
    reports: [] as Report[],
    /** Members whose registration is paid, and by which invoice. */
    registered: {} as Record<number, string>,
    /** Customers who have paid for the outlets, likewise. */
    outletCustomers: {} as Record<number, string>,
    /** Who serves others as an agent, and in what. */
    agents: {1003: {status: 1, cpoint: '1', drivewithdraw: 1}} as Record<number, object>,
  },
});

const REGISTRATION = 50;
const OUTLETS = 50;
const SUBSCRIPTION = 500;

/** A registration that is paid brings its welcome bonus, once. */
function register(state: State, uid: number, invoice: string) {
  if (state.business.registered[uid]) return;
  state.business.registered[uid] = invoice;
  give(state, uid, 'preRegBalance', 51, 'ওয়েলকাম বোনাস');
}

/** From now on a business associate. */
function subscribe(state: State, uid: number) {
  const member = memberById(state, uid);
  if (!member) return;
  member.user = {...member.user, status: 1};
}

/** Some are told something in place of where they stand. */
const standing = (field: string, word = 'notapplied') =>
  word === 'unverified' ? {success: 'validetion_check', message: 'আপনার প্রোফাইল ১০০% কমপ্লিট করুন'} : done({[field]: word});

/** The desk of those who sell voucher points, the business subscription, and what the professional dashboard asks. */
export const business: Answers = {
  'GET other/getVoucherAmount': ({query}) => done({amounts: query.type === 'nagad' ? [200, 500, 1000, 2000] : [100, 500, 1000, 5000]}),
  'POST cashpointpost?UddaktaBkashVoucherVerify': withDeviceCode(({state, body}, {user}) => {
    const {reports} = state.business;
    const known = reports.find(({trxId}) => trxId === body.trxId);
    // Repeated because its answer was lost, it's the same report.
    if (known) return known.image === body.image ? done() : refused('This transaction was sent before');
    const {bKashNumber, trxId, bKashAmount, image} = body;
    reports.push({uid: user.id, bKashNumber, trxId, bKashAmount, image, shown: false});
    return done();
  }),
  'POST cashpointpost?UddaktaBkashVoucherUpload': withToken(({state, files: [file]}, {user}) => {
    const report = state.business.reports.find(({uid, image}) => uid === user.id && image === file?.name);
    if (!report) return refused('Image upload failed');
    report.shown = true;
    state.files[`voucher/${file.name}`] = file;
    return done({message: 'আপনার তথ্য পাঠানো হয়েছে। যাচাই শেষে পয়েন্টস যোগ হবে।'});
  }),

  'GET /api/getVoucherPointVendor/:id': ({state, params}) => sellerOf(state, params.id) ?? status(204),
  'POST /api/saveVoucherPointSetting'({state, body}) {
    const saved = saveSeller(state, body);
    return typeof saved === 'string' ? status(400) : saved;
  },
  'POST /api/getMyVoucherPointHistory': ({state, body}) => requestPage(state, body),
  'POST /api/myVoucherPointAccept'({state, body}) {
    const outcome = acceptRequest(state, body.id);
    return typeof outcome === 'string' ? status(outcome === SHORT ? 208 : 406) : done();
  },
  // Buyers hear of it in the answer, the seller by its status.
  'POST /api/voucherPointRequest/save'({state, body}) {
    const outcome = saveRequest(state, body);
    if (typeof outcome !== 'string') return {code: 200};
    return body.id ? status(406) : {code: 400, message: outcome};
  },
  'POST /api/fundTransfer/sendBalanceFromcashPointToUser': spending(({state, body}, {user, points}) => {
    const receiver = state.members.find(({user: {number}}) => number === body.earningToUserMobile);
    if (!receiver) return {code: 400, message: 'এই নাম্বারে কোনো একাউন্ট নেই'};
    const amount = Number(body.earningToPayout);
    const sent = move(state, {
      from: [user.id, 'balancePayout'],
      to: [receiver.user.id, 'balancePayout'],
      amount,
      kind: 'ভাউচার পয়েন্টস সেন্ড',
    });
    return sent ? {code: 200, message: 'Send Balance Successfull', balancePayout: points.balancePayout} : {code: 400, message: SHORT};
  }),

  'GET other?isairticketagent': ({state, query}) =>
    done({status: 0, cpoint: 0, drivewithdraw: 0, ...state.business.agents[Number(query.uid)]}),
  'GET url?vendorinfo'({state, query}) {
    const standing = vendorOf(state, query.uid)?.standing ?? 0;
    return {message: standing, ...(standing === 3 && {suspendreason: 'পণ্যের ছবি সঠিক নয়'})};
  },
  'GET recharge?OutletApplicationStatus': withDeviceCode(({state}, {user}) =>
    standing('getOutletApplicationStatus', outletStanding(state, user.id)),
  ),
  'GET recharge?DrivePackApplicationStatus': withDeviceCode(({state}, {user}) =>
    standing('getSPVendorStatus', state.packs.agents[user.id]),
  ),

  // For the page on which the payment of an order ends.
  'GET url?getProductImage': ({state, query}) => ({
    productImage: state.shopOrders.find(({Invoice}) => Invoice === query.invoiceid)?.image ?? qelmPictureOf(state, query.invoiceid),
  }),
  'GET other?getAccountFee': () => done({accountfee: REGISTRATION}),
  'GET other?getSubscriptionBalance': ask => done({subscription: memberOf(ask)!.points.balanceCoupon}),
  'registered by points'({state, body}) {
    const uid = Number(body.uid);
    if (state.business.registered[uid]) return refused('আপনার সাবস্ক্রিপশন আগেই সম্পন্ন হয়েছে');
    if (!give(state, uid, 'balanceCoupon', -REGISTRATION, 'সাবস্ক্রিপশন ফি')) return refused(SHORT);
    const invoice = `R${uid}`;
    register(state, uid, invoice);
    return done({invoice});
  },
  'GET other?getOutletSubscriptionFee': () => done({accountfee: OUTLETS}),
  'outlets by points'({state, body: {uid}}) {
    const {outletCustomers} = state.business;
    // Asked again, perhaps by another phone, it's the same subscription.
    if (!outletCustomers[uid]) {
      if (!give(state, uid, 'balanceCoupon', -OUTLETS, 'লোকাল আউটলেট সাবস্ক্রিপশন ফি')) return refused(SHORT);
      outletCustomers[uid] = `O${uid}`;
    }
    return done({invoice: outletCustomers[uid]});
  },
  'GET url?getSubscriptionFee': () => done({fee: SUBSCRIPTION}),
  'POST /api/activation': keyed(
    spending(({state}, {user}) => {
      if (user.status === 1) return {code: 400, message: LATE};
      if (!give(state, user.id, 'balancePayout', -SUBSCRIPTION, 'বিজনেস সাবস্ক্রিপশন')) return {code: 400, message: SHORT};
      subscribe(state, user.id);
      return {code: 200, my1stChannel: [{number: '01722222222'}, {number: '01733333333'}]};
    }),
  ),
  // The gateway's page knows the fee.
  'POST posturl': ({body}) => (body.onlineactivation ? done() : undefined),
  'paid subscription': ({state, body: {uid}}) => subscribe(state, uid),
  'paid outlets': ({state, body: {uid, invoice}}) => void (state.business.outletCustomers[uid] ??= invoice),
  'paid registration': ({state, body: {uid, invoice}}) => register(state, uid, invoice),
};
