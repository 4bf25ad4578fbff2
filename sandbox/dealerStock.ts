/*
 * Lets dealer points ask the company for stock and follows each request until the goods arrive.
 * askForStock stores a quotation as ASKED, sendStock prices its lines and makes it SENT, and
 * receiveStock makes it RECEIVED and books the goods into the dealer's stock. The lines are kept
 * as JSON text in cart, so each step parses them and pricing writes a new text. Goods and packages
 * share one table of stocks, so an id must not occur in both.
 */
import {dealerOf, goodOf, qelmGoods, qelmStock, takeQelm} from './qelmGoods';
import {hoursAgo, LATE, nextId, stamp, taka, takeStep, type Step} from './records';
import type {State} from './state';

/** Several goods in one box, which dealer points alone buy. They share the goods' table of stocks. */
// prettier-ignore
const packages = ['Starter Box', 'Family Box', 'Care Box', 'Kitchen Box', 'Winter Box'].map((title, place) => ({
  id: 501 + place, title, code: `QX-${501 + place}`, banner: `product-box-${place + 1}.jpg`, price: 1500 + 500 * place, paused: place === 3 ? '1' : 0,
  description: `${title}: ${qelmGoods.slice(3 * place, 3 * place + 4).map(({name}) => name).join(', ')}`,
}));
const packageOf = (id: unknown) => packages.find(one => one.id === Number(id));

/** What the company offers to dealer points. */
export const catalogue = {
  products: qelmGoods.map(({id, name, code}) => ({id, name, code})),
  packages: packages.map(({id, title, code}) => ({id, name: title, code})),
};

export const packagesOf = (state: State, uid: number) =>
  packages.flatMap(one => {
    const live_stock = qelmStock(state, uid, one.id);
    // A package without an entry in the stocks is left out, while one with a stock of 0 stays in.
    return live_stock === undefined ? [] : [{...one, live_stock}];
  });

/**
 * pid is the id of the good or package and unique its code; id just numbers the line. quantity is
 * text and is converted for each sum. priced sets price, for one piece, and tprice, for the whole
 * line.
 */
type Line = {
  id: number;
  name: string;
  pid: number;
  quantity: string;
  type: 'product' | 'package';
  unique: string;
  price?: number;
  tprice?: number;
};
/** What the company makes of the lines: a text, and the totals. */
type Sums = {cart: string; totalqnty: number; totalprice?: number; totalsum?: number};
/** A dealer's request for stock. */
type Quotation = Sums & {id: number; uid: number; at: string; status: number; note: string; address: string};

const [ASKED, SENT, RECEIVED] = [0, 2, 3];
const words: Record<number, string> = {[ASKED]: 'যাচাই চলছে', [SENT]: 'পণ্য পাঠানো হয়েছে', [RECEIVED]: 'পণ্য গ্রহণ করা হয়েছে'};

const sum = (amounts: number[]) => taka(amounts.reduce((all, amount) => all + amount, 0));
const asked = (lines: readonly Line[]): Sums => ({
  cart: JSON.stringify(lines),
  totalqnty: sum(lines.map(({quantity}) => Number(quantity))),
});
/** Dealer points pay four fifths of what members do. */
function priced(lines: readonly Line[]): Sums {
  const all = lines.map(line => {
    // The type decides where the price is looked up. Both lookups count on a known pid, which
    // askForStock checks before it stores a line.
    const price = taka((line.type === 'product' ? goodOf(line.pid)! : packageOf(line.pid)!).price * 0.8);
    return {...line, price, tprice: taka(price * Number(line.quantity))};
  });
  // totalprice adds up the prices of single pieces, totalsum those of whole lines. Packages 501
  // and 502 cost a dealer 1200 and 1600; for 10 and 20 of them totalprice is 2800 and totalsum is
  // 12000 + 32000 = 44000.
  return {...asked(all), totalprice: sum(all.map(({price}) => price)), totalsum: sum(all.map(({tprice}) => tprice))};
}

export const seedQuotations = (uid: number) =>
  [RECEIVED, RECEIVED, SENT, ASKED].map((status, row): Quotation => {
    // The slices start five apart and are two to five long, so no good stands in two of the
    // requests.
    const goods = qelmGoods.slice(5 * row, 5 * row + 2 + row);
    const lines = goods.map(({id: pid, name, code: unique}, id): Line => ({
      id,
      name,
      pid,
      quantity: String(10 * (id + 1)),
      type: 'product',
      unique,
    }));
    return {
      id: row + 1,
      uid,
      at: hoursAgo(200 - 45 * row),
      status,
      ...(status === ASKED ? asked : priced)(lines),
      note: 'দ্রুত পাঠান',
      address: 'House 12, Station Road',
    };
  });

/** Takes a request for stock. Each of the goods stands in it once, in whole pieces. */
export function askForStock(state: State, uid: number, {cartitem, note, address}: Record<string, any>) {
  const lines: Line[] = JSON.parse(cartitem);
  // A type with an s added must be a key of catalogue, and pid and code must belong to the same
  // entry there. The quantity is a whole number above zero without a leading zero: 10 passes,
  // while 0, 05 and 1.5 fail.
  const known = lines.every(
    ({type, pid, unique, quantity}) =>
      catalogue[`${type}s`]?.some(({id, code}) => id === pid && code === unique) && /^[1-9]\d*$/.test(quantity),
  );
  // A refusal comes back as a text and a success as the quotation, so a caller can tell them apart
  // by type.
  if (!dealerOf(state, uid)) return 'আপনার কোনো ডিলার পয়েন্ট নেই';
  // every is true for an empty list, so the length needs its own check. Fewer different codes than
  // lines means that one of the goods stands there twice.
  if (!lines.length || !known || new Set(lines.map(({unique}) => unique)).size < lines.length) return 'প্রোডাক্ট অথবা প্যাকেজ নির্বাচন করুন';
  // Spaces alone count as nothing.
  if (!note?.trim() || !address?.trim()) return 'নোট এবং এড্রেস প্রয়জন';
  const quotation: Quotation = {
    id: nextId(state.quotations),
    uid,
    at: new Date().toISOString(),
    status: ASKED,
    ...asked(lines),
    note,
    address,
  };
  state.quotations.push(quotation);
  return quotation;
}

const linesOf = ({cart}: Quotation): Line[] => JSON.parse(cart);
/**
 * Prices are worked out on sending, and the cart and totals of the request are replaced by the
 * priced ones.
 */
const sending: Step<Quotation> = {from: ASKED, to: SENT, also: (_, quotation) => void Object.assign(quotation, priced(linesOf(quotation)))};
const receipt: Step<Quotation> = {
  from: SENT,
  to: RECEIVED,
  also(state, quotation) {
    // Takes a negative quantity, which adds to the stock of the dealer who asked. The type isn't
    // needed here, as pid alone finds the stock.
    for (const {pid, quantity} of linesOf(quotation)) takeQelm(state, quotation.uid, pid, -Number(quantity));
  },
};
const quotationOf = (state: State, id: unknown) => state.quotations.find(quotation => quotation.id === Number(id));
/** The company names its prices and sends the goods. */
export const sendStock = (state: State, id: unknown) => takeStep(state, quotationOf(state, id), sending);
export function receiveStock(state: State, uid: number, id: unknown) {
  const quotation = quotationOf(state, id);
  // Another dealer's request gets the same answer as one that doesn't exist, and its status stays
  // as it is.
  return quotation?.uid === uid ? takeStep(state, quotation, receipt) : LATE;
}

/** A dealer's requests, the newest first. */
// prettier-ignore
export const quotationRows = (state: State, uid: number) =>
  state.quotations
    .filter(quotation => quotation.uid === uid)
    .map(({id, at, status, cart, totalqnty, totalprice, totalsum}) => (
      {id, invoice: `KP${81_000 + id}`, date: stamp(at).date, status, statustext: words[status], cart, totalqnty, totalprice, totalsum}
    ))
    .reverse();
