import {exact, readAmount} from '../core/money/amounts';

/** A product as its page has loaded it. Amounts come as numbers or as texts. */
export type ProductDetails = {
  ID: number | string;
  Name: string;
  vendorid: number | string;
  vendorname?: string;
  vendorLocation?: string;
  /** Within the vendor's district, then outside. */
  deliveryCharge?: Record<string, number | string | null>;
  regularPrice: number | string;
  discountAmount?: number | string;
  /** What a reseller pays for one, and the most for which it may be sold on. */
  discountedPrice?: number | string;
  resellPrice: number | string;
  cashback?: number | string;
  size?: Record<string, string>;
  color?: Record<string, string>;
  /** The picture that the person saw when ordering. */
  currentImage?: string;
} & Record<string, any>;

/** What the checkout hands on. */
export type Purchase = {
  pid: number | string;
  qnty: number;
  size: string;
  color: string;
  /** What a reseller asks for one; 0 for all others. */
  inputprice: number | string;
  currentImage: string;
} & Record<'totalproductprice' | 'orderamount' | 'totalincome' | 'cashback', number>;

export type Quote = {
  quantity: number;
  /** What a reseller has typed; nothing while the proposed price stands. */
  typed?: string;
  /** What one costs the buyer, what a reseller asks for it, and earns. */
  unit: number;
  price: number;
  each: number;
  /** Between `unit` and this a reseller's price has to lie. */
  highest: number;
  fair: boolean;
  /** What all of them cost the buyer, bring a reseller, and cost whoever receives them. */
  total: number;
  income: number;
  order: number;
  cashback: number;
};

/** What one costs whoever orders it. */
export const unitPrice = ({regularPrice, discountAmount}: ProductDetails) => exact(Number(regularPrice) - Number(discountAmount ?? 0));

/** All amounts of an order, in taka and not rounded. A reseller's unfair price brings nothing. */
export function quote(product: ProductDetails, reseller: boolean, quantity: number, typed?: string): Quote {
  const unit = unitPrice(product);
  const common = {quantity, typed, unit, total: unit * quantity, cashback: Number(product.cashback ?? 0) * quantity};
  if (!reseller) return {...common, price: 0, each: 0, highest: 0, fair: true, income: 0, order: common.total};

  const highest = Number(product.resellPrice);
  // The whole taka below the limit, unless that's too little.
  const proposed = Math.floor(highest) < unit ? highest : Math.floor(highest);
  const price = typed === undefined ? proposed : (readAmount(typed) ?? 0);
  const fair = price >= unit && price <= highest;
  // The proposed one brings what lies above a reseller's cost, their own what lies above the shop's price.
  const each = fair ? exact(price - (typed === undefined ? Number(product.discountedPrice || unit) : unit)) : 0;
  const order = typed === undefined && quantity === 1 ? price : common.total + each * quantity;
  return {...common, price, each, highest, fair, income: each * quantity, order};
}

/** Nobody orders what nobody knows the price of. */
export function isPriced(product: ProductDetails, reseller: boolean) {
  const {total, income, highest} = quote(product, reseller, 1);
  return Number.isFinite(total + income + highest);
}

/** What an order's sums follow from. */
export const pricesOf = (product: ProductDetails, reseller: boolean) =>
  JSON.stringify([quote(product, reseller, 1), product.deliveryCharge]);
/** A purchase at the product's prices of today; null where it can't be sold any more for what the reseller asks. */
export function renewed<Bought extends Purchase>(purchase: Bought, product: ProductDetails, reseller: boolean): Bought | null {
  const {qnty, inputprice} = purchase;
  const proposed = quote(product, reseller, qnty);
  // What was typed is a text.
  const {fair, total, order, income, cashback} =
    inputprice === proposed.price ? proposed : quote(product, reseller, qnty, String(inputprice));
  return fair ? {...purchase, totalproductprice: total, orderamount: order, totalincome: income, cashback} : null;
}

const plainly = (name: unknown) =>
  String(name ?? '')
    .trim()
    .toLowerCase();
/** What the delivery costs: less within the vendor's district. Null if it isn't known. */
export function chargeFor({vendorLocation, deliveryCharge}: ProductDetails, district: string) {
  const [inside, outside] = Object.values(deliveryCharge ?? {});
  const charge = plainly(vendorLocation) === plainly(district) ? inside : outside;
  return (charge ?? '') === '' ? null : charge;
}
