import type {UserRecord} from '../src/core/member/session';
import type {Ask} from './answers';
import {newMember} from './demoMembers';
import {productOf, takeStock, vendorOf} from './shopProducts';
import {inShop, make, priceOf, type ShopProduct} from './shopGoods';
import {hoursAgo, LATE, listed, memberById, nextId, SHORT, stamp, taka, takeStep, UNPAID, type Step} from './records';
import {give, type State} from './state';

/** An order of one product, the same for its buyer and its vendor. */
export type ShopOrder = {
  id: number;
  Invoice: string;
  at: string;
  status: number;
  userid: number;
  vendorid: number;
  /** 1 when a reseller sells it on. */
  userstatus: 0 | 1;
  pid: number;
  productname: string;
  image: string;
  color: string;
  size: string;
  qnty: number;
  /** What the buyer owes for one piece, and what the parcel's receiver pays for it. */
  discountedprice: number;
  resell_price: number;
  /** Paid ahead. */
  deliveryCharge: number;
  company_comm: number;
  cashback: number;
  paytype: string;
  name: string;
  address: string;
  location: string;
  contact1: string;
  contact2: string;
  /** What the vendor has paid at a gateway for the acceptance. */
  takeback: number;
  /** What the acceptance has brought the vendor; below 0 what it has cost. */
  settled: number;
  reason: string;
  alreadyrated: 0 | 1;
  courierinfo?: {name?: string; deliverydate?: string; link?: string; image: string};
};

const SOLD_OUT = 'প্রোডাক্ট টি এই মুহূর্তে স্টকে নেই';

// prettier-ignore
const words: Record<number, string> = {
  0: 'পেন্ডিং', 1: 'ভেন্ডর গ্রহণ করেছেন', 8: 'কুরিয়ারে আছে', 4: 'গ্রাহক পেয়েছেন', 5: 'গ্রাহক রিটার্ন করেছেন',
  6: 'সম্পন্ন', 7: 'পুনরায় পাঠানো হয়েছে', 10: 'রিটার্ন গৃহীত',
  2: 'গ্রাহক বাতিল করেছেন', 3: 'ভেন্ডর বাতিল করেছেন', 9: 'কুরিয়ার থেকে ফেরত এসেছে', 12: 'কর্তৃপক্ষ বাতিল করেছে',
};
const [PENDING, CANCELED, DONE] = [[0], [2, 3, 9, 12], [6, 7, 10]];

type Side = 'userid' | 'vendorid';
/** The tabs of either side, by the keys with which they're asked for. What the buyer has received still waits for the vendor. */
const tabs: Record<string, [side: Side, statuses: number[]]> = {
  UProcessingOrder: ['userid', PENDING],
  Order1: ['userid', [1, 5, 8]],
  Order2: ['userid', CANCELED],
  Order3: ['userid', [4, ...DONE]],
  ProcessingOrder: ['vendorid', PENDING],
  VendorOrder1: ['vendorid', [1, 4, 5, 8]],
  VendorOrder2: ['vendorid', CANCELED],
  VendorOrder3: ['vendorid', DONE],
};
const sums = ({discountedprice, resell_price, qnty, deliveryCharge, company_comm}: ShopOrder) => {
  const [cash, income] = [taka(resell_price * qnty), taka((resell_price - discountedprice) * qnty)];
  return {cash, income, due: taka(discountedprice * qnty + deliveryCharge - company_comm - cash)};
};

type Wish = {product: ShopProduct; buyer: number; reseller: boolean; qnty: number; sells: number; deliveryCharge: number};
const write = (id: number, {product, buyer, reseller, qnty, sells, deliveryCharge}: Wish, more: Partial<ShopOrder>): ShopOrder => {
  const {now, left, cashback} = priceOf(product, reseller);
  return {
    id,
    Invoice: `KS${2_600_000 + id}`,
    at: new Date().toISOString(),
    status: UNPAID,
    userid: buyer,
    vendorid: product.uid,
    userstatus: reseller ? 1 : 0,
    pid: product.id,
    productname: product.productname,
    image: product.img1,
    color: '',
    size: '',
    qnty,
    discountedprice: now,
    resell_price: sells,
    deliveryCharge,
    company_comm: Math.round((now - left) * qnty),
    cashback: cashback * qnty,
    paytype: 'voucher',
    name: 'Demo Receiver',
    address: 'House 12, Station Road',
    location: 'Gazipur',
    contact1: '01744444444',
    contact2: '01755555555',
    takeback: 0,
    settled: 0,
    reason: '',
    alreadyrated: 0,
    ...more,
  };
};

/** What the demo vendor sells most. */
const wares = [1, 8, 15, 134, 141, 267, 274];

/** Of the customer and of a reseller: two new orders, one in each further status, and finished ones for more than a page. */
export function seedOrders([customer, associate]: readonly {id: number}[]): ShopOrder[] {
  const statuses = [...Array<number>(22).fill(6), 12, 9, 3, 2, 10, 7, 5, 4, 8, 1, 0, 0];
  return statuses.flatMap((status, row) =>
    [customer, associate].map((buyer, side) => {
      const id = 2 * row + side + 1;
      const product = make(wares[row % wares.length]);
      const {now} = priceOf(product, side === 1);
      // The last of the reseller's orders earns so little that its acceptance needs no payment.
      const sells = side ? (row === statuses.length - 1 ? now + 10 : product.vendor_sale_price) : now;
      const order = write(
        id,
        {product, buyer: buyer.id, reseller: side === 1, qnty: row % 3 === 1 ? 2 : 1, sells, deliveryCharge: product.delivery_charge_o},
        {
          status,
          at: hoursAgo(1 + 9 * (statuses.length - 1 - row)),
          alreadyrated: status === 6 && row % 2 ? 1 : 0,
          ...([2, 3, 12].includes(status) ? {reason: 'প্রোডাক্ট টি এখন প্রয়োজন নেই'} : {}),
          ...([4, 5, 6, 7, 8, 9, 10].includes(status) && {
            courierinfo: {name: 'Demo Courier', deliverydate: '12-07', link: 'https://courier.kivo.example/track', image: `slip-${id}.jpg`},
          }),
        },
      );
      return {...order, settled: [0, 2, 3, 12].includes(status) ? 0 : sums(order).due};
    }),
  );
}

/** The advance goes back, and what the vendor has paid for an acceptance that never came. */
function giveBack(state: State, order: ShopOrder, {otherparams = ''}: Ask['body']) {
  give(state, order.userid, 'balancePayout', order.deliveryCharge, 'অর্ডার বাতিল');
  give(state, order.vendorid, 'balancePayout', order.takeback, 'অর্ডার বাতিল');
  takeStock(state, order.pid, -order.qnty);
  order.reason = otherparams;
}
/** The sale stands: the reseller has the income, the buyer the cashback. */
function reward(state: State, order: ShopOrder) {
  give(state, order.userid, 'balance', sums(order).income, 'রিসেলিং ইনকাম');
  give(state, order.userid, 'balance', order.cashback, 'শপ ক্যাশব্যাক');
}

/** What either side can do with an order. */
const steps: Record<string, Step<ShopOrder>> = {
  cancel_customer: {from: 0, to: 2, also: giveBack},
  cancel_vendor: {from: 0, to: 3, also: giveBack},
  accept_vendor: {
    from: 0,
    to: 1,
    also(state, order, {trxid}) {
      if (trxid && !order.takeback) return 'এই অর্ডারের পেমেন্ট পাওয়া যায়নি';
      const {due} = sums(order);
      if (!order.takeback && !give(state, order.vendorid, 'balancePayout', due, 'অর্ডার গ্রহণ')) return SHORT;
      order.settled = order.takeback ? -order.takeback : due;
    },
  },
  send_courier: {
    from: 1,
    to: 8,
    also(_, order, {couriername: name, deliverydate, courierlink: link}) {
      if (!name || !deliverydate || !order.courierinfo) return 'কুরিয়ারের নাম, তারিখ এবং ডেলিভারি স্লিপ যুক্ত করুন';
      order.courierinfo = {...order.courierinfo, name, deliverydate, link};
    },
  },
  receive_customer: {from: 8, to: 4},
  return_customer: {from: 8, to: 5},
  // The receiver never paid: the vendor has back what the acceptance took, and keeps the delivery charge.
  buyer_ignor_courier: {
    from: 8,
    to: 9,
    also(state, order) {
      give(state, order.vendorid, 'balancePayout', taka(order.deliveryCharge - order.settled), 'কুরিয়ার থেকে ফেরত');
      takeStock(state, order.pid, -order.qnty);
    },
  },
  complete_order: {from: 4, to: 6, also: reward},
  // The goods were unfit: nobody has earned anything, and the buyer has the advance back.
  accept_return: {
    from: 5,
    to: 10,
    also(state, order) {
      if (!give(state, order.vendorid, 'balancePayout', -order.settled, 'রিটার্ন গ্রহণ')) return SHORT;
      give(state, order.userid, 'balancePayout', order.deliveryCharge, 'রিটার্ন গ্রহণ');
    },
  },
  cancel_return: {from: 5, to: 7, also: reward},
};
/** Paying ahead makes a wish an order. */
const payment: Step<ShopOrder> = {
  from: UNPAID,
  to: 0,
  also(state, order) {
    if ((productOf(state, order.pid)?.stock ?? 0) < order.qnty) return SOLD_OUT;
    if (order.paytype === 'voucher' && !give(state, order.userid, 'balancePayout', -order.deliveryCharge, 'শপ ডেলিভারি চার্জ')) return SHORT;
    takeStock(state, order.pid, order.qnty);
  },
};

/** The member who has a guest's number; a new one if nobody has it. */
function customerFor({members}: State, {formname, formcontact}: Ask['body']) {
  const known = members.find(({user}) => user.number === formcontact);
  if (known) return known.user.id;
  const id = Math.max(...members.map(({user}) => user.id)) + 1;
  members.push(newMember({id, number: formcontact, userName: formname, status: 0} as UserRecord, ''));
  return id;
}

/**
 * Takes an order as the shop's preview sends it; without a buyer a guest's. One that is paid by voucher counts at once,
 * the others when `payOrder` hears of their invoice. All amounts have to be those of the shop.
 */
export function placeOrder(state: State, buyer: number | undefined, body: Ask['body']): ShopOrder | string {
  const product = productOf(state, body.id);
  if (!product || !inShop(product)) return 'এই পণ্য টি বর্তমানে সক্রিয় নেই';
  const vendor = vendorOf(state, product.uid)!;
  if (vendor.holiday) return 'ভেন্ডর সাময়িক সময়ের জন্য অর্ডার গ্রহণ বন্ধ রেখেছেন';
  if (vendor.uid === buyer) return 'নিজ ভেন্ডর থেকে নিজের জন্য অর্ডার প্রযোজ্য নয়';
  const qnty = Number(body.qnty);
  if (!Number.isInteger(qnty) || qnty < 1 || qnty > product.stock) return SOLD_OUT;
  if (![body.formname, body.formaddress, body.district].every(Boolean) || !/^01[3-9]\d{8}$/.test(body.formcontact)) return 'সকল তথ্য প্রয়োজন';
  if (!buyer && body.paytype === 'voucher') return LATE;

  const reseller = !!buyer && state.resellers.includes(buyer);
  const {now, cashback} = priceOf(product, reseller);
  const sells = reseller ? Number(body.inputprice) : now;
  const near = body.district.trim().toLowerCase() === vendor.location.toLowerCase();
  const deliveryCharge = near ? product.delivery_charge : product.delivery_charge_o;
  const own = [now * qnty, sells * qnty, (sells - now) * qnty, cashback * qnty];
  const sent = [body.totalproductprice ?? body.totalproductprice1, body.orderamount, body.totalincome, body.cashback];
  // The phone rounds to whole taka, a reseller's income for each piece.
  const right =
    own.every((amount, index) => Math.abs(Number(sent[index]) - amount) < qnty / 2 + 0.5) && Number(body.deliverycharge) === deliveryCharge;
  if (!right || sells < now || sells > product.vendor_sale_price + 0.5) return 'প্রোডাক্ট টির মূল্য মিলছে না। আবার চেষ্টা করুন';

  const order = write(
    nextId(state.shopOrders),
    {product, buyer: buyer ?? customerFor(state, body), reseller, qnty, sells, deliveryCharge},
    {
      size: body.size === '0' ? '' : body.size,
      color: body.color === '0' ? '' : body.color,
      image: body.currentImage,
      paytype: body.paytype,
      name: body.formname,
      address: body.formaddress,
      location: body.district,
      contact1: body.formcontact,
      contact2: body.formcontact2,
    },
  );
  if (order.paytype === 'voucher') {
    const outcome = takeStep(state, order, payment);
    if (typeof outcome === 'string') return outcome;
  }
  state.shopOrders.push(order);
  return order;
}

const byInvoice = (state: State, invoice: string) => state.shopOrders.find(({Invoice}) => Invoice === invoice);
/** A gateway has the delivery charge of an order. If the goods have gone meanwhile, it comes back as points. */
export function payOrder(state: State, invoice: string) {
  const order = byInvoice(state, invoice);
  const outcome = takeStep(state, order, payment);
  if (outcome !== SOLD_OUT) return outcome;
  give(state, order!.userid, 'balancePayout', order!.deliveryCharge, 'অর্ডার বাতিল');
  return Object.assign(order!, {status: 12, reason: SOLD_OUT});
}
/** A gateway has what a vendor owes for an acceptance, which is still to be recorded by "accept_vendor". */
export function payAcceptance(state: State, invoice: string, amount: unknown) {
  const order = byInvoice(state, invoice);
  if (order?.status !== 0 || !order.userstatus || order.takeback) return LATE;
  const {due, income} = sums(order);
  if (due >= income || Number(amount) !== taka(income - due)) return 'পেমেন্ট এর পরিমাণ মিলছে না';
  order.takeback = Number(amount);
  return order;
}

/** The buyer's or the vendor's order; nobody else has it. */
export const orderOf = (state: State, uid: number, id: unknown) =>
  state.shopOrders.find(order => order.id === Number(id) && order.status !== UNPAID && [order.userid, order.vendorid].includes(uid));
/** The slip comes before the rest of what is told of a parcel. */
export function keepSlip(state: State, uid: number, id: unknown, image: string) {
  const order = orderOf(state, uid, id);
  if (order?.vendorid !== uid || order.status !== 1) return LATE;
  order.courierinfo = {image};
  return order;
}
/** Takes the step that `actionType` names. Those of the buyer's end in "_customer". */
export function stepOrder(state: State, uid: number, body: Ask['body']) {
  const order = orderOf(state, uid, body.orderID);
  const side: Side = /_customer$/.test(body.actionType) ? 'userid' : 'vendorid';
  return order?.[side] === uid ? takeStep(state, order, steps[body.actionType], body) : LATE;
}
/** One review for each order that has arrived, the newest first: the shop only hears of the product. */
export function reviewOrder(state: State, uid: number, {id, rated, reviewcomment}: Ask['body']) {
  const order = state.shopOrders.findLast(
    one => one.userid === uid && one.pid === Number(id) && !one.alreadyrated && [4, ...DONE].includes(one.status),
  );
  if (!order) return LATE;
  if (!reviewcomment || !(Number(rated) >= 0 && Number(rated) <= 5)) return 'রিভিউ দিন';
  order.alreadyrated = 1;
  const {reviews} = state.shop;
  const at = new Date().toISOString();
  reviews.push({id: 100_000 + reviews.length, pid: order.pid, uid, rating: Number(rated), rating_desc: reviewcomment, comments: null, at});
  return order;
}

function ordersIn(state: State, uid: number, tab: string) {
  const [side, statuses] = tabs[tab];
  return state.shopOrders.filter(order => order[side] === uid && statuses.includes(order.status));
}
/** The rows of a tab. `key` is 0, the last row's id, or a search. */
export const orderRows = (state: State, uid: number, tab: string, key?: string) =>
  listed(ordersIn(state, uid, tab), key, ({productname, Invoice}) => [productname, Invoice]).map(
    ({id, image, productname, Invoice, at, status}) => ({
      id,
      img1: image,
      productname,
      invoice: Invoice,
      ...stamp(at),
      status: words[status],
    }),
  );

/** An order's page, for either side. */
export function orderDetails(state: State, order: ShopOrder) {
  const [buyer, vendor] = [memberById(state, order.userid)?.user, memberById(state, order.vendorid)?.user];
  const {cash, income} = sums(order);
  const {id, pid, productname, image, color, size, qnty, discountedprice, resell_price, at, status, ...rest} = order;
  return {
    ...rest,
    status,
    orderDate: stamp(at).dateF,
    OrderStatus: words[status],
    productinfo: [{id, pid, productname, image, color, size, qnty, discountedprice, resell_price}],
    vendorname: vendorOf(state, order.vendorid)?.company,
    vendornumber: vendor?.number,
    customername: buyer?.userName,
    purchaseAmount: cash,
    advancePaid: order.deliveryCharge,
    cashOnDelivery: cash,
    extraIncom: income,
    customerIncome: 0,
  };
}

/** What waits for a member, as the badges count it. */
export function orderBadges(state: State, uid: number) {
  const count = (tab: string) => ordersIn(state, uid, tab).length;
  const [vendororderpending, vendororderreceive] = [count('ProcessingOrder'), count('VendorOrder1')];
  return {
    shoptotal: count('UProcessingOrder') + count('Order1'),
    shopcourier: ordersIn(state, uid, 'Order1').filter(({status}) => status === 8).length,
    vendororderpending,
    vendororderreceive,
    vendorordertotal: vendororderpending + vendororderreceive,
  };
}

/** The worth and the number of orders by period. */
export function byPeriod<Order extends {at: string}>(sold: readonly Order[], worth: (order: Order) => number) {
  const today = stamp(new Date().toISOString()).date;
  const age = ({at}: Order) => (Date.parse(today) - Date.parse(stamp(at).date)) / 86_400_000;
  const periods: [string, (days: number) => boolean][] = [
    ['today', days => days === 0],
    ['yesterday', days => days === 1],
    ['last7day', days => days < 7],
    ['last30day', days => days < 30],
    ['total', () => true],
  ];
  const rows = periods.map(([key, within]) => [key, sold.filter(order => within(age(order)))] as const);
  const salesAmount = Object.fromEntries(rows.map(([key, orders]) => [key, taka(orders.reduce((sum, order) => sum + worth(order), 0))]));
  return {
    date: today,
    totalSalesAmount: salesAmount.total,
    salesAmount,
    salescount: Object.fromEntries(rows.map(([key, orders]) => [key, orders.length])),
  };
}

/** A reseller's income ("userid") or a vendor's sales by period, with the number of orders in each state. */
export function salesOf(state: State, uid: number, side: Side) {
  const sold = state.shopOrders.filter(order => order[side] === uid && ![UNPAID, 10, ...CANCELED].includes(order.status));
  const worth = (order: ShopOrder) => (side === 'userid' ? sums(order).income : order.discountedprice * order.qnty);
  const [pending, processing, canceled, completed] = Object.keys(tabs)
    .filter(tab => tabs[tab][0] === side)
    .map(tab => ordersIn(state, uid, tab).length);
  return {
    shopName: vendorOf(state, uid)?.company ?? memberById(state, uid)?.user.userName,
    ...byPeriod(sold, worth),
    pending,
    processing,
    canceled,
    completed,
  };
}
