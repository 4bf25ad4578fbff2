/*
 * Answers the app's calls about mobile recharges, their cashback and the operators' offers, out of
 * the shared state. A recharge paid by points goes through `isOrder`, then `give` takes the
 * points, and `book` writes it down and credits the cashback. One paid at a gateway is first kept
 * in `rechargeOrders` under the payment's invoice, and is booked when 'paid recharge' comes with
 * that invoice. The histories page through what `book` and the seed have put into the state.
 */
import {done, keyed, memberOf, refused, rolling, status, type Answers, type Ask} from './answers';
import type {Member, Pocket} from './demoMembers';
import {payPage, toPay} from './payments';
import {hoursAgo, memberById, nextId, pageOf, stamp, taka} from './records';
import {give, type State} from './state';

/**
 * `operator` is a code such as 'gp', not a name. `uid` needn't belong to a member: `orderAt` keeps
 * it unchecked, and it's looked up after the payment.
 */
type Order = {uid: number; number: string; amount: number; operator: string; type: string};
/**
 * The two balances are those of the pocket that paid, before and after. They're equal if a gateway
 * was paid.
 */
type Booked = Order & {id: number; status: number; oldBl: number; newBl: number; at: string};
/**
 * Here the balances are of the `balance` pocket, into which cashback goes, whichever pocket paid
 * the recharge.
 */
type Cashback = {id: number; uid: number; source: string; amount: number; comm: number; oldBl: number; newBl: number; at: string};

/** By their names in the switches of the operators: one is closed, one under repair. */
const operators: Record<string, {code: string; done: string; robi?: boolean; message?: string; apTitle?: null}> = {
  Grameenphone: {code: 'gp', done: 'rbox_success'},
  Robi: {code: 'rb', done: 'robi_success', robi: true},
  Airtel: {code: 'at', done: 'airtel_successnull', robi: true},
  Banglalink: {code: 'bl', done: 'rbox_success'},
  Teletalk: {code: 'tt', done: 'rbox_success', message: 'টেলিটক রিচার্জ সাময়িকভাবে বন্ধ আছে।'},
  Skitto: {code: 'sk', done: 'rbox_success', apTitle: null},
};
/**
 * Orders carry the code, while `operators` is keyed by name, so the values have to be searched. An
 * unknown code gives undefined, on which `isOrder` relies.
 */
const operatorOf = (code: string) => Object.values(operators).find(operator => operator.code === code);

/** Percent of a recharge, and the part of it that members get. */
const rates = {robi_business: 2.5, smart_pay_business: 2.25, robi_customer: 3, smart_pay_customer: 2.75};
/**
 * Percent of the commission, not of the recharge: of 1000 through 'gp' a business member gets
 * 2.25% of it, 22.5, and 40% of that, which is 9.
 */
const shares = {business: 40, customer: 25};

/**
 * Built once, outside the state. The ids stay unique as long as a pack has fewer than 100 rows and
 * an operator fewer than ten packs: Airtel's first bundle is 1 * 1000 + 2 * 100 + 0 + 1 = 1201.
 */
const offers = ['Robi', 'Airtel', 'Banglalink', 'Grameen Phone', 'Teletalk'].flatMap((operator, place) =>
  Object.entries({voice: ['মিনিট', 60], internet: ['এমবি', 1024], bundle: ['এমবি + 50 মিনিট', 512]}).flatMap(([pack, [unit, size]], kind) =>
    // Those that are looked at first fill more than a page.
    Array.from({length: place || kind ? 6 : 26}, (_, row) => ({
      id: place * 1000 + kind * 100 + row + 1,
      operator,
      pack,
      details: `${Number(size) * (row + 1)} ${unit}`,
      amount: 19 + 30 * row,
      duration: `${[3, 7, 30][row % 3]} দিন`,
      type: 'Prepaid',
    })),
  ),
);

/** What this area's answers remember. */
// prettier-ignore
export const seedRecharge = () => ({
  /** Recharges are open, and so are drive-offer packs; with `notice_status` 1 everybody reads the details first. */
  switches: {
    recharge: {id: 1, status: 0, notice_status: 0, title: 'রিচার্জ সাময়িকভাবে বন্ধ আছে', details: 'অপারেটরদের সার্ভারে কাজ চলছে। রাত ১০টার পর আবার চেষ্টা করুন।'},
    sppack: {id: 2, status: 0, notice_status: 0, title: 'ড্রাইভ প্যাক সাময়িকভাবে বন্ধ আছে', details: 'প্রতিদিন সকাল ৯টা থেকে রাত ১১টা পর্যন্ত ড্রাইভ প্যাক কেনা যায়।'},
  },
  /** The terms of members' free trials. */
  trials: {1002: '৫ দিন'} as Record<number, string>,
  recharges: [1001, 1002].flatMap((uid, member) =>
    Array.from({length: 24}, (_, row): Booked => ({
      id: member * 100 + row + 1, uid, number: `017110000${10 + row}`, amount: 20 + 10 * row, operator: 'gp', type: 'Prepaid', status: row % 8 === 5 ? 2 : row === 23 ? 0 : 1,
      oldBl: 3000, newBl: 2980 - 10 * row, at: hoursAgo(9 * (24 - row)),
    })),
  ),
  cashbacks: Array.from({length: 24}, (_, row): Cashback => ({
    id: row + 1, uid: 1002, source: 'Grameen Phone', amount: 20 + 10 * row, comm: taka((20 + 10 * row) * 0.9) / 100, oldBl: 100 + row, newBl: 100 + row + (20 + 10 * row) * 0.009, at: hoursAgo(9 * (24 - row)),
  })),
  /** What a gateway is paid for, by the invoice. */
  rechargeOrders: {} as Record<string, Order>,
  /** Whether members have to have a verified profile today. */
  verifiedRecharges: false,
  /** Customers who have recharged. */
  recharged: [] as number[],
});

/** In recharge-point mode recharges are paid by recharge points, otherwise by voucher points. */
const pocketOf = ({user}: Member): Pocket => (Number(user.tRent) === 1 ? 'preRegBalance' : 'balancePayout');

/** Writes a recharge down, with the cashback that it brings. */
function book(state: State, order: Order, oldBl: number, newBl: number) {
  // One time for both rows, so that a recharge and its cashback show the same moment.
  const at = new Date().toISOString();
  const {uid, amount, operator} = order;
  state.recharges.push({...order, id: nextId(state.recharges), status: 1, oldBl, newBl, at});
  const member = memberById(state, uid)!;
  // The recharge is already written down here, so it's in the history even if it earns nothing.
  if (Number(member.user.tRent)) return;
  const role = member.user.status ? 'business' : 'customer';
  // Two percentages are multiplied, hence 10,000. A customer's 500 through Robi brings 500 * 3 *
  // 25 / 10,000 = 3.75.
  const comm = (amount * rates[`${operatorOf(operator)?.robi ? 'robi' : 'smart_pay'}_${role}`] * shares[role]) / 10_000;
  // Has to be read before `give` changes it; `newBl` below is read from the same member
  // afterwards.
  const before = member.points.balance;
  give(state, uid, 'balance', comm, 'রিচার্জ ক্যাশব্যাক');
  state.cashbacks.push({
    id: nextId(state.cashbacks),
    uid,
    source: 'Mobile Recharge',
    amount,
    comm,
    oldBl: before,
    newBl: member.points.balance,
    at,
  });
}

/**
 * Both limits are included. An amount that isn't a number became NaN and fails the comparisons.
 * The `uid` isn't looked at, so callers who need a member check that themselves.
 */
const isOrder = ({number, amount, operator, type}: Order) =>
  /^01[3-9]\d{8}$/.test(number) && amount >= 10 && amount <= 1000 && !!operatorOf(operator) && ['Prepaid', 'Postpaid'].includes(type);
const WRONG = 'সঠিক নাম্বার এবং ১০ থেকে ১০০০ টাকার মধ্যে পরিমাণ দিন।';

/** Orders a payment page: Nagad's own, or the invoice that the web server's page wants. */
const orderAt =
  (nagad: boolean): Answers[string] =>
  ({state, body: {invoice, number, recharge, operator, operatortype, userid}}) => {
    const order = {uid: Number(userid), number, amount: Number(recharge), operator, type: operatortype};
    if (!isOrder(order)) return refused(WRONG);
    // For the web server's page the invoice gets a 9 in front, so '123' is paid as '9123'. Nagad's
    // stays as it came.
    const payment = toPay(state, {
      kind: 'recharge',
      invoice: String(nagad ? invoice : `9${invoice}`),
      nagad,
      uid: order.uid,
      amount: order.amount,
    });
    // Nothing is booked yet. The key has to be the payment's invoice, with its 9 if it has one,
    // since 'paid recharge' looks the order up by that.
    state.rechargeOrders[payment.invoice] = order;
    return nagad ? done({geturl: payPage(payment)}) : done({invoice: payment.invoice});
  };

/**
 * Rows are filtered before paging, so a page is filled with the member's own. `dateF` comes last
 * in order to replace the one that `stamp` brings.
 */
const history = <Row extends {id: number; uid: number; at: string}>(rows: Row[], {uid, fetchId}: Ask['body']) =>
  pageOf(
    rows.filter(row => row.uid === Number(uid)),
    fetchId,
  ).map(({at, ...row}) => ({...row, ...stamp(at), dateF: stamp(at).date}));

/** Recharges, their cashback, and the operators' offers. */
export const recharge: Answers = {
  'GET recharge?getRechargeOnOffStatus': ({state, query: {type, uid}}) => {
    const row = state.switches[type as keyof State['switches']];
    if (!row) return refused('');
    // A member with a trial, such as 1002, gets 1 and its terms; others get 0 and an empty text.
    if (type === 'sppack')
      return done({rechargeonoff: [row], trail: state.trials[Number(uid)] ? 1 : 0, timer: state.trials[Number(uid)] ?? ''});
    return done({
      rechargeonoff: [row],
      rechargecomm: [rates],
      rechargefirstlevelcommbusiness: [{comm: shares.business}],
      rechargefirstlevelcommcustomer: [{comm: shares.customer}],
    });
  },

  'GET profileverify/getRechargeTrxStatus': ({state}) => (state.verifiedRecharges ? done() : refused('')),
  'POST /api/RechargeControlling': keyed(({body}) => {
    // This call names the operator by its key, as 'Robi', where an order has 'rb'.
    const operator = operators[body.operator];
    // A null title has to stay null, so it's told apart from a missing one, which becomes the
    // operator's name.
    return operator ? {message: operator.message ?? 'Found', apTitle: operator.apTitle === null ? null : body.operator} : status(204);
  }),
  'POST /api/isBalance': keyed(rolling(({body}, member) => ({isFound: member.points[pocketOf(member)] >= Number(body.amount)}))),
  'POST /java/api/recharges_app_to_web_connect_api.php': ask => {
    const {state, body} = ask;
    const member = memberOf(ask);
    const order = {uid: Number(body.uid), number: body.number, amount: Number(body.amount), operator: body.operator, type: body.type};
    // A null token passes, but one left out altogether doesn't equal null and is refused.
    if (!member || !isOrder(order) || ![null, ...state.deviceCodes].includes(body.token)) return {success: 0, message: WRONG};
    const pocket = pocketOf(member);
    const before = member.points[pocket];
    // Points go before anything is written, so a recharge that the pocket can't cover leaves no
    // row and no cashback.
    if (!give(state, order.uid, pocket, -order.amount, 'মোবাইল রিচার্জ')) return {success: 'failed', message: 'অপর্যাপ্ত ব্যালেন্স!'};
    book(state, order, before, member.points[pocket]);
    return {success: operatorOf(order.operator)!.done, ridtrx: `R${nextId(state.recharges)}`, message: 'Successfull'};
  },

  'POST otherpost?rechargenagad': orderAt(true),
  'POST otherpost?rechargeAamarpayBusiness': orderAt(false),
  'POST otherpost?rechargeAamarpayCustomer': orderAt(false),
  'paid recharge': ({state, body: {invoice}}) => {
    const order = state.rechargeOrders[invoice];
    // The gateway has the money, so no points are taken and the same balance is passed twice. The
    // cashback is still credited by `book`.
    const member = order && memberById(state, order.uid);
    // A guest's isn't in anybody's history.
    if (member) book(state, order, member.points[pocketOf(member)], member.points[pocketOf(member)]);
  },
  'GET notification?recharged': ({state, query}) => {
    state.recharged.push(Number(query.recharged));
    return done();
  },

  'POST /api/getRechargeHistory': ({state, body}) => history(state.recharges, body),
  'POST /api/getRechargeCommissionHistory': ({state, body}) => history(state.cashbacks, body),
  'POST /api/getRechargeRegularOffer': ({body: {operator, pack, fetchId}}) =>
    pageOf(
      offers.filter(offer => offer.operator === operator && offer.pack === pack),
      fetchId,
    ),
};
