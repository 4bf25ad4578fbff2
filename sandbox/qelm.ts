import {done, refused, withDeviceCode, withEither, withToken, type Answers, type Ask} from './answers';
import {payPage, toPay} from './payments';
import {
  bonusTexts,
  claimBonus,
  claimLeadership,
  claimRows,
  downline,
  incentives,
  incomePlan,
  leadershipOf,
  qelmEarnings,
  qelmInfo,
  seedQelmClaims,
} from './qelmBonus';
import {offersOf, qelmSeller} from './qelmGoods';
import {
  approveQelm,
  countQelm,
  keepQelmSlip,
  payQelm,
  placeQelm,
  qelmDetails,
  qelmOrderOf,
  qelmRows,
  replyQelm,
  reviewQelm,
  seedQelmOrders,
  stepQelm,
  worthOf,
} from './qelmOrders';
import {LATE, told} from './records';

/** The own goods, their orders, and what members earn by them. */
export const seedQelm = (members: readonly {id: number}[]) => ({
  qelmOrders: seedQelmOrders(members),
  qelmClaims: seedQelmClaims(members),
  /** How many pieces a seller has, where that has changed: by "seller/product". */
  qelmStock: {} as Record<string, number>,
});

/** The tabs of both sides. */
const tabs = ['UProcessingOrder', 'UCompleteOrder', 'PendingOrder', 'ProcessingOrder', 'CompleteOrder', 'CanceledOrder'];

/** Either side asks for its orders and takes its steps in the same way. */
const orders: Answers = {
  ...Object.fromEntries(
    tabs.map(tab => [
      `GET qelmapi/${tab}`,
      withToken(({state, query}, {user}) => done({orders: qelmRows(state, user.id, tab, query[tab])})),
    ]),
  ),
  'GET qelmapi/OrderDetails': withToken(({state, query}, {user}) => {
    const order = qelmOrderOf(state, user.id, query.OrderDetails);
    return told(order ?? LATE, order && {orderdetails: qelmDetails(state, order)});
  }),
  'POST qelmapi/orderAction': withEither(({state, body}, {user}) => told(stepQelm(state, user.id, body))),
  'POST qelmapi/submitreview': withToken(({state, body}, {user}) => told(reviewQelm(state, user.id, body))),
  // Vendors of the shop show their token there.
  'GET url?submitreplay': ({state, query}) => told(replyQelm(state, Number(query.uid), query.id, query.submitreplay)),
  'POST qelmapi/uploadcourierslip': withToken(({state, query, files: [file]}, {user}) => {
    if (!file) return refused('ছবি দিন');
    state.files[`courier/${file.name}`] = file;
    return told(keepQelmSlip(state, user.id, query.orderid, file.name));
  }),
  'POST qelmapi/placeorder': ({state, body}) => {
    const order = placeQelm(state, body);
    if (typeof order === 'string') return refused(order);
    if (order.status === 0) return done({message: 'আপনার অর্ডার সফল হয়েছে'});
    const payment = toPay(state, {
      kind: 'qelm',
      nagad: body.paytype === 'nagad',
      invoice: order.Invoice,
      uid: order.userid,
      amount: worthOf(order).price + order.deliveryCharge,
    });
    return done({invoice: order.Invoice, ...(body.paytype === 'nagad' && {geturl: payPage(payment)})});
  },
  'paid qelm': ({state, body}) => payQelm(state, body.invoice),
  'GET /approve?qelm': ({state, query}) => told(approveQelm(state, query.qelm)),
  'badges qelm': ({state, query}) => ({
    vendorordertotal: ['PendingOrder', 'ProcessingOrder'].reduce((sum, tab) => sum + countQelm(state, Number(query.uid), tab), 0),
  }),
};

/** What members earn by the own goods, and what that takes. */
const bonuses: Answers = {
  'GET qelmapi/getQelmInfo': ({state, query}) => done(qelmInfo(state, Number(query.uid))),
  'GET qelmapi/getincentives': withToken(() => done(incentives())),
  // It names the member and the phone in its body.
  'POST qelmapi/claimReward': ask =>
    withDeviceCode(({state, body}, {user}) => told(claimBonus(state, user.id, body.claimReward)))({
      ...ask,
      query: {...ask.query, uid: ask.body.userid, token: String(ask.body.token)},
    }),
  'GET qelmapi/getincentiveshistory': withToken(({state, query}, {user}) =>
    done({history: claimRows(state, user.id, query.getincentiveshistory)}),
  ),
  'GET qelmapi/getincome': ({query}) => done(incomePlan(Number(query.type))),

  'GET qelmapi/getQelmLeadership': ({state, query}) => done(leadershipOf(state, Number(query.uid))),
  'GET qelmapi/updateQelmLeadership': () => done(),
  'GET qelmapi/getLeadershipHistory': ({query}) => done({data: downline(query.type, query.lastid)}),
  'GET qelmapi/getPerformanceHistory': ({query}) => done({data: downline(query.type, query.lastid)}),
  'GET qelmapi/getLeadershipBonusList': ({query}) => done({data: bonusTexts(query.type)}),
  'GET qelmapi/getPerformanceBonusList': ({query}) => done({data: bonusTexts(query.type)}),
  'POST qelmapi/claimLeadership': withToken(({state, body}, {user}) =>
    told(claimLeadership(state, user.id, body), {message: 'আপনার রিকুয়েস্ট গ্রহণ করা হয়েছে'}),
  ),

  'GET qelmapi/getearningsqelm': withToken(({query}, {user}) => done({earnings: qelmEarnings(user.id, query.getearningsqelm)})),
  // The same movements as in the history of the Qelm points. Its key is that of the earnings.
  'GET qelmapi/gettransections': withToken(ask => {
    const query = {...ask.query, tableName: 'accounts_qelm', lastid: ask.query.getearningsqelm};
    const {accountsHistory} = ask.answers['GET other?getTransectionHistoryData']({...ask, query}) as {
      accountsHistory: Record<string, number>[];
    };
    return done({earnings: accountsHistory.map(row => ({...row, amount: String(row.new_bl - row.old_bl)}))});
  }),
};

const goods = ({state, query}: Ask) => {
  const seller = qelmSeller(state, Number(query.vendorid));
  return seller ? done({...seller, products: offersOf(state, Number(query.vendorid), query.search)}) : refused('এই ডিলার পয়েন্ট আর নেই');
};

/** The own goods, for members and dealer points. */
export const qelm: Answers = {
  ...orders,
  ...bonuses,
  'GET qelmapi/vendorsproduct': goods,
  'GET qelmapi/getsingleproductdetails': ({state, query}) => {
    const seller = Number(query.vid);
    const good = offersOf(state, seller).find(({id}) => id === Number(query.id));
    if (!good) return refused('এই পণ্য টি আর নেই');
    const {id, name, img1, stock, price, description, vendorid} = good;
    const pictures = Object.fromEntries([1, 2, 3, 4].map(side => [`image${side}`, side > 1 ? img1.replace('.', `-${side}.`) : img1]));
    return done({
      singleproduct: {
        id,
        Name: name,
        ...pictures,
        stock,
        resellPrice: price,
        description,
        vendorid,
        vendorname: qelmSeller(state, seller)?.vendorname,
      },
      reports: ['ভুল তথ্য', 'নকল পণ্য', 'অন্যান্য'],
      fevoritestatus: 0,
      vendornumber: '',
    });
  },
};
