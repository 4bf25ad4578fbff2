import type {Ask} from './answers';
import {found, hoursAgo, LATE, memberById, nextId, pageOf, SHORT, stamp, taka, takeStep, UNPAID, type Step} from './records';
import {give, type State} from './state';

/** An operator's pack that an agent sells. */
export type Pack = {
  id: number;
  /** The agent. */
  uid: number;
  operator: string;
  details: string;
  amount: number;
  cashBack: number;
  type: string;
  location: string;
  pack: string;
  code: string;
  /** 1 while it can be ordered. Buyers' lists hold the others, too. */
  status: 0 | 1;
  adminblcok: 0 | 1;
  at: string;
  /** Deleted so lately that buyers' lists still hold it. */
  gone?: boolean;
};
export type PackOrder = {
  id: number;
  /** The buyer. */
  uid: number;
  /** The agent. */
  vid: number;
  number: string;
  amount: number;
  customeramount?: number;
  cashBack: number;
  operator: string;
  type: string;
  location: string;
  details: string;
  pack: string;
  userLocation: string;
  code: string;
  paymentmethod: string;
  isCustomer: 0 | 1;
  status: number;
  /** Why it was cancelled. */
  msg: string;
  at: string;
  /** What the buyer and the agent had before and after. */
  oldBl: number;
  newBl: number;
  voldBl?: number;
  vnewBl?: number;
  /** By which a gateway knows it. */
  invoice: string;
};

const operators = ['Robi', 'Airtel', 'Banglalink', 'Grameen Phone', 'Teletalk', 'Skitto'];
const kinds: Record<string, string[]> = {
  bundle: ['5 GB + 100 Min', '12 GB + 300 Min', '30 GB + 800 Min'],
  internet: ['3 GB', '10 GB', '45 GB'],
  voice: ['120 Min', '350 Min', '900 Min'],
};
const divisions = ['Dhaka', 'Chattogram', 'Rajshahi', 'Khulna', 'Barisal', 'Sylhet', 'Mymensingh', 'Rangpur'];
export const packLocations = ['All Bangladesh', ...divisions].map((name, index) => ({id: index + 1, name}));
export const cancelReasons = ['অফারটি এই নাম্বারে প্রযোজ্য নয়', 'নাম্বারটি সঠিক নয়', 'অফারটির মেয়াদ শেষ'].map((name, index) => ({
  id: index + 1,
  name,
}));

const PENDING = [0, 1, 4];

export function seedPacks([customer, associate, agent]: readonly {id: number}[]) {
  // Buyers look at the first operator's bundles first: these fill more than a page.
  const shown = operators.flatMap(operator =>
    Object.keys(kinds).flatMap(pack =>
      Array.from({length: operator === 'Robi' && pack === 'bundle' ? 26 : 5}, (_, row) => ({operator, pack, row})),
    ),
  );
  const packs = shown.reverse().map(({operator, pack, row}, index): Pack => ({
    id: index + 1,
    uid: agent.id,
    operator,
    pack,
    details: `${kinds[pack][row % 3]}, ${row % 2 ? 30 : 7} দিন`,
    amount: 49 + 50 * (row % 9),
    cashBack: 2 + 3 * (row % 9),
    type: 'Prepaid',
    location: packLocations[row % 3].name,
    code: String(4000 + index),
    status: index % 7 === 6 ? 0 : 1,
    adminblcok: 0,
    at: hoursAgo(3 * (shown.length - index)),
  }));
  packs.at(-2)!.adminblcok = 1;
  packs.at(-3)!.status = 0;
  packs.at(-4)!.gone = true;

  const statuses = [
    ...Array.from({length: 60}, (_, row) => [3, 2, 5, 3, 6][row % 5]),
    ...Array.from({length: 24}, (_, row) => PENDING[row % 3]),
  ];
  const orders = statuses.map((status, index): PackOrder => {
    const {uid: vid, at, adminblcok, gone, ...pack} = packs[index % packs.length];
    const buyer = [customer, associate][Math.floor(index / 3) % 2];
    const charge = priceFor(pack, buyer === customer);
    return {
      ...pack,
      ...charge,
      id: index + 1,
      uid: buyer.id,
      vid,
      number: '01711000000',
      userLocation: divisions[index % 8],
      paymentmethod: 'voucher',
      invoice: `DP${index + 1}`,
      status,
      msg: [2, 6].includes(status) ? cancelReasons[index % 3].name : '',
      at: hoursAgo(5 * (statuses.length - index)),
      oldBl: 3000,
      newBl: taka(3000 - (charge.customeramount ?? pack.amount)),
      ...([3, 5].includes(status) && {voldBl: 1000, vnewBl: 1000 + pack.amount}),
    };
  });
  /** Who may sell packs: "pending", "active" or "suspend"; others haven't applied. */
  return {packs, orders, agents: {[agent.id]: 'active'} as Record<number, string>};
}

/** Customers get a tenth of the cashback as a lower price, and nothing later. */
const priceFor = ({amount, cashBack}: Pick<Pack, 'amount' | 'cashBack'>, isCustomer: boolean) =>
  isCustomer ? {isCustomer: 1 as const, customeramount: taka(amount - cashBack / 10)} : {isCustomer: 0 as const};

const dated = <Row extends {at: string}>({at, ...row}: Row) => ({...row, ...stamp(at)});

/** A buyer's page of an operator's packs of one kind. */
export const packPage = ({packs: {packs}}: State, {operator, pack, fetchId}: Ask['body']) =>
  pageOf(
    packs.filter(row => row.operator === operator && row.pack === pack),
    fetchId,
  ).map(dated);
/** Of some packs those that hold a text. */
export const findPacks = ({packs: {packs}}: State, text: string, among: (pack: Pack) => boolean) =>
  found(
    packs.filter(pack => !pack.gone && among(pack)),
    text,
    row => [row.details, row.code, row.amount],
  ).map(dated);
/** An agent's packs; `status` is 1 for the active ones. */
export const agentsPacks = ({packs: {packs}}: State, uid: number, status: number, last?: unknown) =>
  pageOf(
    packs.filter(row => row.uid === uid && row.status === status && !row.gone),
    last,
  ).map(dated);
/** A pack as it stands now; nothing if it was deleted. */
export const packOf = ({packs: {packs}}: State, id: unknown) => packs.find(row => row.id === Number(id) && !row.gone);

/** Saves an agent's form: a new pack, which can be ordered at once, or a changed one. */
export function savePack(state: State, body: Ask['body']) {
  const {packs, agents} = state.packs;
  const old = body.id && packOf(state, body.id);
  const [amount, cashBack] = [Number(body.amount), Number(body.cashBack ?? 0)];
  if (agents[body.uid] !== 'active' || (body.id && old?.uid !== Number(body.uid))) return LATE;
  const fair = amount > 0 && (old || (amount >= 9 && amount <= 1000)) && cashBack >= 0 && cashBack <= amount;
  if (!operators.includes(body.operator) || !body.details?.trim() || !fair) return 'All Fields Required!';
  const given = {
    operator: body.operator,
    details: body.details,
    amount,
    cashBack,
    type: body.type,
    location: body.location,
    pack: body.pack,
  };
  if (old) return Object.assign(old, given);
  const id = nextId(packs);
  const added: Pack = {
    ...given,
    id,
    uid: Number(body.uid),
    code: String(4000 + id),
    status: 1,
    adminblcok: 0,
    at: new Date().toISOString(),
  };
  packs.push(added);
  return added;
}
/** Blocks an agent's packs (0) or opens them (1): those with the ids given, or all. */
export function switchPacks({packs: {packs}}: State, uid: number, status: 0 | 1, ids?: unknown[]) {
  for (const pack of packs) if (pack.uid === uid && (!ids || ids.map(Number).includes(pack.id))) pack.status = status;
}
export function deletePack({packs}: State, id: unknown) {
  const there = packs.packs.length;
  packs.packs = packs.packs.filter(pack => pack.id !== Number(id));
  return packs.packs.length < there;
}

const payment: Step<PackOrder> = {
  from: UNPAID,
  to: 0,
  also(state, order) {
    const {points} = memberById(state, order.uid)!;
    order.oldBl = points.balancePayout;
    const price = order.customeramount ?? order.amount;
    if (order.paymentmethod === 'voucher' && !give(state, order.uid, 'balancePayout', -price, 'ড্রাইভ অফার')) return SHORT;
    order.newBl = points.balancePayout;
  },
};
/**
 * Orders a pack. One that is paid by voucher counts at once, the others when `payPack` hears of their invoice. The price
 * has to be the pack's, for customers their own.
 */
export function orderPack(state: State, body: Ask['body']): PackOrder | string {
  const {orders, packs} = state.packs;
  const buyer = memberById(state, Number(body.uid))?.user;
  const pack = packs.find(({code, uid}) => code === String(body.code) && uid === Number(body.vid));
  if (!buyer || !pack?.status || pack.adminblcok || pack.gone) return LATE;
  if (!/^01[3-9]\d{8}$/.test(body.number)) return '১১ ডিজিটের মোবাইল নাম্বার দিন!';
  if (!divisions.includes(body.userLocation) || !operators.includes(body.operator)) return 'আপনার বিভাগ নির্বাচন করুন!';
  const price = priceFor(pack, buyer.status === 0);
  if (Number(body.amount) !== pack.amount || body.customeramount !== price.customeramount) return 'অফারটির মূল্য মিলছে না';
  const id = nextId(orders);
  const order: PackOrder = {
    ...price,
    id,
    invoice: `DP${id}`,
    uid: buyer.id,
    vid: pack.uid,
    number: body.number,
    amount: pack.amount,
    cashBack: pack.cashBack,
    operator: body.operator,
    type: body.type,
    location: pack.location,
    details: pack.details,
    pack: pack.pack,
    userLocation: body.userLocation,
    code: pack.code,
    paymentmethod: body.paymentmethod,
    status: UNPAID,
    msg: '',
    at: new Date().toISOString(),
    oldBl: 0,
    newBl: 0,
  };
  if (order.paymentmethod === 'voucher') {
    const outcome = takeStep(state, order, payment);
    if (typeof outcome === 'string') return outcome;
  }
  orders.push(order);
  return order;
}
/** A gateway has the price of an order. */
export const payPack = (state: State, invoice: string) =>
  takeStep(
    state,
    state.packs.orders.find(order => order.invoice === invoice),
    payment,
  );

/** The price goes back to the buyer's voucher points. */
const refund = (state: State, {uid, amount, customeramount}: PackOrder) =>
  void give(state, uid, 'balancePayout', customeramount ?? amount, 'ড্রাইভ অফার রিফান্ড');
/** The agent has the price, an associate the cashback. */
function reward(state: State, order: PackOrder) {
  const {points} = memberById(state, order.vid)!;
  order.voldBl = points.drive;
  give(state, order.vid, 'drive', order.amount, 'ড্রাইভ অফার বিক্রয়');
  order.vnewBl = points.drive;
  if (!order.isCustomer) give(state, order.uid, 'balance', order.cashBack, 'ড্রাইভ অফার ক্যাশব্যাক');
}
/** What either side can do with an order, by the request; 5 and 6 are how the platform settles a double check. */
const steps: Record<string, Step<PackOrder>> = {
  vendorAcceptSpacialPack: {from: 0, to: 1},
  vendorCancelSpacialPack: {from: 0, to: 2, also: refund},
  userAcceptSpacialPack: {from: 1, to: 3, also: reward},
  userCancelSpacialPack: {from: 1, to: 4},
  5: {from: 4, to: 5, also: reward},
  6: {from: 4, to: 6, also: refund},
};
export const packOrderOf = ({packs: {orders}}: State, id: unknown) =>
  orders.find(order => order.id === Number(id) && order.status !== UNPAID);
export const stepPackOrder = (state: State, id: unknown, step: string | number) => takeStep(state, packOrderOf(state, id), steps[step]);

/** A buyer's ("uid") or an agent's ("vid") orders with one of the statuses in `types`. */
export const packOrderPage = ({packs: {orders}}: State, side: 'uid' | 'vid', {uid, types, fetchId}: Ask['body']) =>
  pageOf(
    orders.filter(order => order[side] === Number(uid) && types.includes(order.status)),
    fetchId,
  ).map(dated);

/** The orders that wait for a member: as their buyer, and as their agent. */
export function packBadges({packs: {orders}}: State, member: number) {
  const pending = orders.filter(({vid, status}) => vid === member && status === 0).length;
  return {spsellerrequest: orders.filter(({uid, status}) => uid === member && status === 1).length, sppending: pending, sptotal: pending};
}
