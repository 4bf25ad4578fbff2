import type {Ask} from './answers';
import {COMPANY, goodOf, offersOf, qelmSeller, qelmStock, takeQelm} from './qelmGoods';
import {hoursAgo, LATE, listed, memberById, nextId, SHORT, stamp, taka, takeStep, UNPAID, type Step} from './records';
import {give, type State} from './state';

/** One of the goods of an order. `pid` is its place in the list from which it was ordered. */
type Item = {pid: number; id: number; qnty: number};

/** An order of own-brand goods, the same for the member who pays it and the dealer point that hands it over. */
export type QelmOrder = {
  id: number;
  Invoice: string;
  at: string;
  status: number;
  userid: number;
  /** Whose goods they are: the company's, or the dealer's own. */
  seller: number;
  /** The dealer point. */
  vendorid: number;
  items: Item[];
  deliveryCharge: number;
  paytype: string;
  district: string;
  /** The receiver's name, address and numbers in one. */
  address: string;
  contact: string;
  /** What the member says of it, and what the dealer answers. */
  review?: {rated: number; text: string; at: string; reply: string | null};
  courierinfo?: {name?: string; deliverydate?: string; link?: string | null; image: string};
};

/** Hands over what members order from the company. */
const HANDS_OVER = 1003;
/** With fewer points an order from the company costs its delivery. */
export const PACKAGE_POINT = 100;

const words: Record<number, string> = {
  0: 'পেন্ডিং',
  1: 'ডিলার পয়েন্টে আছে',
  8: 'কুরিয়ারে আছে',
  4: 'গ্রাহক পেয়েছেন',
  6: 'সম্পন্ন',
  12: 'কর্তৃপক্ষ বাতিল করেছে',
};
const [RECEIVED, CANCELED] = [[4, 6], [12]];
/** The tabs of either side, by the keys with which they're asked for. */
const tabs: Record<string, [side: 'userid' | 'vendorid', statuses: number[]]> = {
  UProcessingOrder: ['userid', [0, 1, 8]],
  UCompleteOrder: ['userid', [...RECEIVED, ...CANCELED]],
  PendingOrder: ['vendorid', [0]],
  ProcessingOrder: ['vendorid', [1, 8]],
  CompleteOrder: ['vendorid', RECEIVED],
  CanceledOrder: ['vendorid', CANCELED],
};

const linesOf = ({items}: Pick<QelmOrder, 'items'>) =>
  items.map(({pid, id, qnty}) => {
    const {name, img1, price, points} = goodOf(id)!;
    return {id: pid, pid: id, name, image: img1, qnty, price: taka(price * qnty), points: points * qnty};
  });
const sum = (amounts: number[]) => taka(amounts.reduce((all, amount) => all + amount, 0));
/** What the goods of an order cost and bring. */
export const worthOf = (order: Pick<QelmOrder, 'items'>) => ({
  price: sum(linesOf(order).map(({price}) => price)),
  points: sum(linesOf(order).map(({points}) => points)),
});

/** Of the customer and the associate, at the staff member's dealer point: one or two in each state, and finished ones for more than a page. */
export function seedQelmOrders([customer, associate, staff]: readonly {id: number}[]): QelmOrder[] {
  const statuses = [...Array<number>(21).fill(6), 12, 4, 8, 1, 0];
  return statuses.flatMap((status, row) =>
    [customer, associate].map((buyer, side): QelmOrder => {
      const id = 2 * row + side + 1;
      const at = hoursAgo(2 + 11 * (statuses.length - 1 - row));
      return {
        id,
        Invoice: `KQ${3_700_000 + id}`,
        at,
        status,
        userid: buyer.id,
        seller: row % 3 ? staff.id : COMPANY,
        vendorid: staff.id,
        items: Array.from({length: 1 + (row % 3)}, (_, place) => ({
          pid: place + 1,
          id: 1 + ((row + 4 * place) % 22),
          qnty: 1 + (place % 2),
        })),
        deliveryCharge: row % 3 ? 0 : 60,
        paytype: 'qelmbalance',
        district: 'Gazipur',
        address: 'Demo Receiver House 12, Station Road 01744444444 01755555555',
        contact: '01744444444',
        ...(status === 6 &&
          row % 2 && {
            review: {rated: 3 + (row % 3), text: 'ছবির মতোই পেয়েছি, খুব ভালো।', at, reply: row % 4 === 1 ? 'ধন্যবাদ। আবার আসবেন।' : null},
          }),
        ...([6, 4, 8].includes(status) && {
          courierinfo: {name: 'Demo Courier', deliverydate: '12-07', link: 'https://courier.kivo.example/track', image: `slip-${id}.jpg`},
        }),
      };
    }),
  );
}

const steps: Record<string, Step<QelmOrder>> = {
  receive_from_vendor: {from: 1, to: 4},
  receive_customer: {from: 8, to: 4},
  send_courier: {
    from: 1,
    to: 8,
    also(_, order, {couriername: name, deliverydate, courierlink: link}) {
      if (!name || !deliverydate || !order.courierinfo) return 'কুরিয়ারের নাম, তারিখ এবং ডেলিভারি স্লিপ যুক্ত করুন';
      order.courierinfo = {...order.courierinfo, name, deliverydate, link};
    },
  },
};
const approval: Step<QelmOrder> = {from: 0, to: 1};
/** The points of which a way to pay takes the whole sum at once. */
const pockets = {qelmbalance: 'qelm', voucher: 'balancePayout'} as const;
const payment: Step<QelmOrder> = {
  from: UNPAID,
  to: 0,
  also(state, order) {
    const {seller, items, userid, deliveryCharge, paytype} = order;
    const short = items.find(({id, qnty}) => (qelmStock(state, seller, id) ?? 0) < qnty);
    if (short) return `${goodOf(short.id)!.name} এই মুহূর্তে স্টকে নেই`;
    const pocket = pockets[paytype as keyof typeof pockets];
    if (pocket && !give(state, userid, pocket, -taka(worthOf(order).price + deliveryCharge), 'কেল্ম অর্ডার')) return SHORT;
    for (const {id, qnty} of items) takeQelm(state, seller, id, qnty);
  },
};

const chargeFor = (points: number) =>
  [
    [100, 0],
    [50, 40],
    [25, 60],
  ].find(([least]) => points >= least)?.[1] ?? 100;
/** Each of the goods whose own charge is above the one so far sets it anew, by all points up to there. */
const chargeOf = (items: QelmOrder['items']) =>
  items.reduce(
    (charge, {id}, place) =>
      goodOf(id)!.delivery_charge > charge ? chargeFor(worthOf({items: items.slice(0, place + 1)}).points) : charge,
    0,
  );

/** Takes an order as the app's preview sends it. Points pay it at once; otherwise it counts when `payQelm` hears of its invoice. All sums have to be the server's own. */
export function placeQelm(state: State, body: Ask['body']): QelmOrder | string {
  const [userid, seller] = [Number(body.uid), Number(body.vendorid)];
  if (!memberById(state, userid) || !qelmSeller(state, seller)) return LATE;
  const goods = offersOf(state, seller);
  // The places are those of the list that came along, which may be older than the one of today.
  const items = (body.cartitem as {pid: unknown; qnty: unknown}[]).map(({pid, qnty}) => ({
    pid: Number(pid),
    id: Number(body.data.find(({sl}: {sl: unknown}) => Number(sl) === Number(pid))?.id),
    qnty: Number(qnty),
  }));
  const real = items.length && items.every(({id, qnty}) => goods.some(good => good.id === id) && Number.isInteger(qnty) && qnty > 0);
  if (!real || String(items.map(({pid}) => pid)) !== String(body.cart)) return 'পণ্য নির্বাচন করুন';
  if (!body.address?.trim() || !body.district || !/^\d{11}$/.test(body.contact)) return 'সকল তথ্য প্রয়োজন';
  if (seller !== COMPANY && body.paytype !== 'qelmbalance') return 'এই পেমেন্ট মেথড প্রযোজ্য নয়';
  const {price, points} = worthOf({items});
  const charge = chargeOf(items);
  const deliveryCharge = seller === COMPANY && points < PACKAGE_POINT ? charge : 0;
  if (Number(body.orderamount) !== taka(price + deliveryCharge) || Number(body.delivery_charge) !== charge)
    return 'পণ্যের মূল্য মিলছে না। আবার চেষ্টা করুন';

  const id = nextId(state.qelmOrders);
  const order: QelmOrder = {
    id,
    Invoice: `KQ${3_700_000 + id}`,
    at: new Date().toISOString(),
    status: UNPAID,
    userid,
    seller,
    vendorid: seller === COMPANY ? HANDS_OVER : seller,
    items,
    deliveryCharge,
    paytype: body.paytype,
    district: body.district,
    address: body.address,
    contact: body.contact,
  };
  if (body.paytype in pockets) {
    const outcome = takeStep(state, order, payment);
    if (typeof outcome === 'string') return outcome;
  }
  state.qelmOrders.push(order);
  return order;
}

const byInvoice = (state: State, invoice: unknown) => state.qelmOrders.find(({Invoice}) => Invoice === invoice);
/** A gateway has the money. If the goods have gone meanwhile, it comes back as points. */
export function payQelm(state: State, invoice: unknown) {
  const order = byInvoice(state, invoice);
  const outcome = takeStep(state, order, payment);
  if (typeof outcome !== 'string' || order?.status !== UNPAID) return outcome;
  give(state, order.userid, 'qelm', taka(worthOf(order).price + order.deliveryCharge), 'কেল্ম অর্ডার বাতিল');
  return Object.assign(order, {status: 12});
}
/** For the page on which the payment of an order ends. */
export const qelmPictureOf = (state: State, invoice: unknown) => goodOf(byInvoice(state, invoice)?.items[0].id)?.img1;
/** The platform sends the goods on to the dealer point. */
export const approveQelm = (state: State, id: unknown) =>
  takeStep(
    state,
    state.qelmOrders.find(order => order.id === Number(id)),
    approval,
  );

/** The member's or the dealer's order; nobody else has it. */
export const qelmOrderOf = (state: State, uid: number, id: unknown) =>
  state.qelmOrders.find(order => order.id === Number(id) && order.status !== UNPAID && [order.userid, order.vendorid].includes(uid));
/** The slip comes before the rest of what is told of a parcel. */
export function keepQelmSlip(state: State, uid: number, id: unknown, image: string) {
  const order = qelmOrderOf(state, uid, id);
  if (order?.vendorid !== uid || order.status !== 1) return LATE;
  order.courierinfo = {image};
  return order;
}
/** Takes the step that `actionType` names. Those of the member's end in "_customer". */
export function stepQelm(state: State, uid: number, body: Ask['body']) {
  const order = qelmOrderOf(state, uid, body.orderID);
  return order?.[/_customer$/.test(body.actionType) ? 'userid' : 'vendorid'] === uid
    ? takeStep(state, order, steps[body.actionType], body)
    : LATE;
}
/** One review for each order that has arrived. */
export function reviewQelm(state: State, uid: number, {id, rated, reviewcomment}: Ask['body']) {
  const order = byInvoice(state, id);
  if (order?.userid !== uid || order.review || !RECEIVED.includes(order.status)) return LATE;
  if (!reviewcomment?.trim() || !(Number(rated) >= 0 && Number(rated) <= 5)) return 'রিভিউ দিন';
  order.review = {rated: Number(rated), text: reviewcomment, at: new Date().toISOString(), reply: null};
  return order;
}

/** Reviews of the shop's products have lower numbers. */
const REVIEWS = 900_000;
/** The dealer's answer to one, which is given once. */
export function replyQelm(state: State, uid: number, id: unknown, text: string) {
  const order = state.qelmOrders.find(one => REVIEWS + one.id === Number(id) && one.vendorid === uid);
  if (!order?.review || order.review.reply !== null) return LATE;
  if (!text.trim()) return 'রিপ্লে লিখুন';
  order.review.reply = text;
  return order;
}
/** What members have said of a dealer point's orders, the newest first. */
export const qelmReviews = (state: State, uid: number) =>
  state.qelmOrders
    .filter(order => order.vendorid === uid && order.review)
    .map(({id, userid, vendorid, review}) => {
      const {rated, text, at, reply} = review!;
      const author = memberById(state, userid)?.user;
      return {
        id: REVIEWS + id,
        name: author?.userName,
        image: author?.pic || null,
        rating: rated,
        rating_desc: text,
        date: stamp(at).date,
        comments: reply,
        vid: vendorid,
        vendorname: qelmSeller(state, vendorid)?.vendorname,
      };
    })
    .reverse();

const ordersIn = (state: State, uid: number, tab: string) => {
  const [side, statuses] = tabs[tab];
  return state.qelmOrders.filter(order => order[side] === uid && statuses.includes(order.status));
};
/** The rows of a tab. `key` is 0, the last row's id, or a search. Each order's goods come as texts. */
export const qelmRows = (state: State, uid: number, tab: string, key?: string) =>
  listed(ordersIn(state, uid, tab), key, order => [order.Invoice, ...linesOf(order).map(({name}) => name)]).map(order => ({
    id: order.id,
    invoice: order.Invoice,
    ...stamp(order.at),
    status: words[order.status],
    order_details: JSON.stringify(Object.fromEntries(linesOf(order).map(({id, ...line}) => [id, line]))),
    cartitem: JSON.stringify(order.items.map(({pid, qnty}) => ({pid, qnty}))),
  }));

/** An order's page, for either side. */
export function qelmDetails(state: State, order: QelmOrder) {
  const {Invoice, at, status, userid, vendorid, deliveryCharge, address, contact, district, review, courierinfo} = order;
  const [member, dealer] = [memberById(state, userid)?.user, memberById(state, vendorid)?.user];
  // Kept as one text, it's taken apart again at the numbers.
  const [, receiver, numbers] = /^(.*?)\s*((?: \d{11})*)$/s.exec(address)!;
  const [contact1 = contact, contact2 = ''] = numbers.trim().split(' ').filter(Boolean);
  const paid = taka(worthOf(order).price + deliveryCharge);
  return {
    Invoice,
    orderDate: stamp(at).dateF,
    OrderStatus: words[status],
    status,
    userid,
    customername: member?.userName,
    vendorname: qelmSeller(state, vendorid)?.vendorname,
    vendornumber: dealer?.number ?? '',
    alreadyrated: review ? 1 : 0,
    productinfo: linesOf(order),
    address2: receiver,
    numbers: [contact1, contact2].join(' ').trim(),
    district,
    name: member?.userName,
    address: receiver,
    location: district,
    contact1,
    contact2,
    purchaseAmount: paid,
    deliveryCharge,
    advancePaid: paid,
    courierinfo: courierinfo ?? null,
  };
}

/** How many orders of a dealer point are in a tab. */
export const countQelm = (state: State, uid: number, tab: string) => ordersIn(state, uid, tab).length;

/** What a dealer point has handed out, and what it was worth. */
export const dealerSales = (state: State, uid: number) =>
  ordersIn(state, uid, 'CompleteOrder').map(order => ({...order, price: worthOf(order).price}));
