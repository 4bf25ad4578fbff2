import {done, status, type Answers, type Ask} from './answers';
import type {Order, Shop} from './outlets';
import {memberById, nextId, pageOf, takeStep, taka, type Step} from './records';
import {move, type State} from './state';

const [PENDING, ACCEPTED, CANCELLED] = [0, 1, 2] as const;

const shopOf = ({outlets}: State, order: Order) => outlets.find(({id}) => id === order.outlet)!;

/** What an order brings its customer, out of the owner's voucher points. */
const cashbackOf = ({discount}: Shop, amount: unknown) => taka((Number(amount) * discount) / 100);
const covers = (state: State, shop: Shop, amount: unknown) => (memberById(state, shop.uid)?.points.balancePayout ?? 0) >= cashbackOf(shop, amount);

const SHORT = 'short';
const settling: Record<number, Step<Order>> = {
  [ACCEPTED]: {
    from: PENDING,
    to: ACCEPTED,
    also(state, order) {
      const shop = shopOf(state, order);
      const paid = move(state, {from: [order.vuid, 'balancePayout'], to: [order.uid, 'balance'], amount: cashbackOf(shop, order.amount), kind: 'আউটলেট ক্যাশব্যাক'});
      return paid ? undefined : SHORT;
    },
  },
  [CANCELLED]: {from: PENDING, to: CANCELLED},
};

const orderPage = (side: 'uid' | 'vuid'): Answers[string] => ({state, body: {uid, types, fetchId}}) =>
  pageOf(state.outletOrders.filter(order => order[side] === Number(uid) && types.includes(order.status)), fetchId).map(order => ({
    ...order, user: memberById(state, order.uid)?.user, outlet: shopOf(state, order),
  }));

function take({state, body}: Ask, customer: unknown, refusal: (shop: Shop) => number | undefined = () => undefined) {
  const {vuid, outlet, amount} = body;
  const shop = state.outlets.find(({id, status}) => id === outlet?.id && status === 1);
  if (!shop || shop.uid !== vuid || vuid === customer || !(Number(amount) > 0)) return status(204);
  const refused = refusal(shop);
  if (refused) return status(refused);
  const {outletOrders} = state;
  outletOrders.push({id: nextId(outletOrders), uid: Number(customer), vuid, outlet: shop.id, amount, status: PENDING, date: new Date().toISOString()});
  return status(200);
}

/** Orders at outlets, for their customers and their owners, and what else owners do there. */
export const outletDesk: Answers = {
  'POST /api/getOutletOrderInfoForUser': orderPage('uid'),
  'POST /api/getOutletOrderInfoForVendor': orderPage('vuid'),
  'POST /api/outletRequestUser/save': ask => take(ask, ask.body.user?.id),
  'POST /api/outletRequestVendor/save'(ask) {
    const {state, body: {user, amount}} = ask;
    return memberById(state, user?.id) ? take(ask, user.id, shop => (covers(state, shop, amount) ? undefined : 208)) : status(204);
  },
  'POST /api/editOutletRequest'({state, body}) {
    const settled = takeStep(state, state.outletOrders.find(({id}) => id === body.id), settling[body.status]);
    if (settled === SHORT) return status(208);
    return status(typeof settled === 'string' ? 406 : 200);
  },
  'GET notification?outletorder': () => done(),
  'GET notification?vendororder': () => done(),
  'badges outlet': ({state, query}) => ({outletorder: state.outletOrders.filter(({vuid, status}) => vuid === Number(query.uid) && status === PENDING).length}),
};
