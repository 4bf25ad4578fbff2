import {done, keyed, memberOf, refused, spending, withDeviceCode, withToken, type Answers} from './answers';
import {LATE, memberById, SHORT} from './records';
import {give, type State} from './state';

/** A payment from a wallet that a gateway has missed, as its payer reports it. */
type Report = {uid: number; trxId: string; bKashNumber: string; bKashAmount: string; image: string; shown: boolean};

/** What this area's answers remember. */
export const seedBusiness = () => ({
  reports: [] as Report[],
  /** Members whose registration is paid, and by which invoice. */
  registered: {} as Record<number, string>,
});

const REGISTRATION = 50;
const SUBSCRIPTION = 500;

/** A registration that is paid brings its welcome bonus, once. */
function register(state: State, uid: number, invoice: string) {
  if (state.registered[uid]) return;
  state.registered[uid] = invoice;
  give(state, uid, 'preRegBalance', 51, 'ওয়েলকাম বোনাস');
}

/** From now on a business associate. */
function subscribe(state: State, uid: number) {
  const member = memberById(state, uid);
  if (!member) return;
  member.user = {...member.user, status: 1};
}

/** The desk of those who sell voucher points, the business subscription, and what the professional dashboard asks. */
export const business: Answers = {
  'GET other/getVoucherAmount': ({query}) => done({amounts: query.type === 'nagad' ? [200, 500, 1000, 2000] : [100, 500, 1000, 5000]}),
  'POST cashpointpost?UddaktaBkashVoucherVerify': withDeviceCode(({state: {reports}, body}, {user}) => {
    const known = reports.find(({trxId}) => trxId === body.trxId);
    // Repeated because its answer was lost, it's the same report.
    if (known) return known.image === body.image ? done() : refused('This transaction was sent before');
    const {bKashNumber, trxId, bKashAmount, image} = body;
    reports.push({uid: user.id, bKashNumber, trxId, bKashAmount, image, shown: false});
    return done();
  }),
  'POST cashpointpost?UddaktaBkashVoucherUpload': withToken(({state, files: [file]}, {user}) => {
    const report = state.reports.find(({uid, image}) => uid === user.id && image === file?.name);
    if (!report) return refused('Image upload failed');
    report.shown = true;
    state.files[`voucher/${file.name}`] = file;
    return done({message: 'আপনার তথ্য পাঠানো হয়েছে। যাচাই শেষে পয়েন্টস যোগ হবে।'});
  }),

  // For the page on which the payment of an order ends.
  'GET url?getProductImage': ({state, query}) => ({productImage: state.shopOrders.find(({Invoice}) => Invoice === query.invoiceid)?.image}),
  'GET other?getAccountFee': () => done({accountfee: REGISTRATION}),
  'GET other?getSubscriptionBalance': ask => done({subscription: memberOf(ask)!.points.balanceCoupon}),
  'registered by points'({state, body}) {
    const uid = Number(body.uid);
    if (state.registered[uid]) return refused('আপনার সাবস্ক্রিপশন আগেই সম্পন্ন হয়েছে');
    if (!give(state, uid, 'balanceCoupon', -REGISTRATION, 'সাবস্ক্রিপশন ফি')) return refused(SHORT);
    const invoice = `R${uid}`;
    register(state, uid, invoice);
    return done({invoice});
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
  'paid registration': ({state, body: {uid, invoice}}) => register(state, uid, invoice),
};
