import {parse} from '../core/device/store';
import {exact} from '../core/money/amounts';
import {rowsOf} from '../core/servers/lists';
import {unusable, withoutNulls} from '../core/servers/servers';
import type {Order, OrderedProduct} from '../core/shop/order';
import type {OrderSide} from '../core/shop/OrderPage';
import {roundTaka} from '../core/shop/orderParts';
import type {OrderRow} from '../core/shop/OrderTabs';
import {accepted} from '../core/ui/useAction';
import {settings} from '../settings';
import {askQelm, goodPicture} from './requests';

type Texts = {order_details?: string; cartitem?: string};

/** The names of what was ordered. Both of an order's texts are JSON; a broken one costs the names alone. */
export function productsOf({order_details = '', cartitem = ''}: Texts) {
  const details = parse<Record<string, {name?: string}>>(order_details);
  const items = parse<{pid: number | string}[]>(cartitem);
  return Array.isArray(items) ? items.map(item => String(details?.[item?.pid]?.name ?? '–')) : [];
}

/** The rows of a tab of either side's orders: the first ones for 0, those behind the row with an id, or what a text finds. */
export async function askOrders(tab: string, value: string | number) {
  const {orders, success} = await askQelm<{orders?: (OrderRow & Texts)[]}>(tab, {[tab]: value});
  return (rowsOf(orders, {success}) as typeof orders & object).map((row): OrderRow => ({...row, products: productsOf(row)}));
}

/** An order of own goods. Beside the dealer's address it has the member's. */
export type QelmOrder = Order & {
  address2?: string;
  /** Two phone numbers with a blank between them. */ numbers?: string;
  district?: string;
};
type Told = Omit<QelmOrder, 'id' | 'productinfo'> & {productinfo?: (Omit<OrderedProduct, 'productname'> & {name: string})[]};

export async function askOrder(id: number | string): Promise<QelmOrder> {
  const {orderdetails} = accepted(await askQelm<{orderdetails?: Told}>('OrderDetails', {OrderDetails: id}));
  if (!orderdetails) throw unusable('No order');
  const told = withoutNulls(orderdetails);
  return {...told, id, productinfo: told.productinfo?.map(({name, ...product}) => ({...product, productname: name}))};
}

/** What both sides see alike of an order. */
export const ownGoods = {
  about: ({qnty, points, price}: OrderedProduct) => [
    ['পরিমাণ', `${qnty} টি`],
    ['পয়েন্ট', `${points} পয়েন্ট`],
    ['মূল্য', `${price} টাকা`],
  ],
  picture: goodPicture,
  slip: (name: string) => ({uri: `${settings.mainApi}/qelmImage/courier/${encodeURIComponent(name)}`}),
} satisfies Partial<OrderSide>;

/** The prices for the member, who reads of no delivery where there's none to pay. */
export const pricesOf: OrderSide['prices'] = ({purchaseAmount, deliveryCharge, advancePaid}) => [
  ['সর্বমোট বিক্রয় মূল্য :', purchaseAmount === undefined ? undefined : `${exact(Number(purchaseAmount) - Number(deliveryCharge ?? 0))} টাকা`],
  ['ডেলিভারি চার্জ :', Number(deliveryCharge ?? 0) ? roundTaka(deliveryCharge) : undefined],
  ['অগ্রিম পরিশোধ করা হয়েছে:', roundTaka(advancePaid)],
];
