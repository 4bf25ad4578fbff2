import {main, Refusal, succeeded, withoutNulls, withToken, type MainApiAnswer} from '../servers/servers';
import {currentUser} from '../member/session';

type Amount = number | string;

/** A product of an order. Which amounts it has depends on the shop. */
export type OrderedProduct = {
  id: number;
  pid?: number;
  productname: string;
  image?: string;
  color?: string;
  size?: string;
  qnty: Amount;
  /** For one piece, as the buyer pays it and as a reseller sells it on. */
  discountedprice?: Amount;
  resell_price?: Amount;
  price?: Amount;
  points?: Amount;
};

/** An order as its buyer and its vendor see it. The server tells its state in words; the number decides what can be done. */
export type Order = {
  /** By which it's asked for. */
  id: number | string;
  Invoice: string;
  orderDate?: string;
  OrderStatus?: string;
  status: Amount;
  /** 1 when a reseller sells it on. */
  userstatus?: Amount;
  alreadyrated?: Amount;
  vendorid?: number;
  vendorname?: string;
  userid?: number;
  customername?: string;
  productinfo?: OrderedProduct[];
  courierinfo?: Partial<Record<'name' | 'deliverydate' | 'link' | 'image', string>>;
} & Partial<Record<'name' | 'address' | 'location' | 'contact1' | 'contact2', string>> &
  Partial<
    Record<
      'purchaseAmount' | 'deliveryCharge' | 'advancePaid' | 'cashOnDelivery' | 'extraIncom' | 'customerIncome' | 'company_comm',
      Amount
    >
  >;

/** An order of the signed-in member, who bought or sells it. */
export const askOrder = (id: number | string) =>
  withToken(async token => {
    const answer = await main<MainApiAnswer & {orderdetails?: Omit<Order, 'id'>}>('url', {
      VendorOrderDetails: id,
      uid: currentUser()?.id,
      token,
    });
    if (!succeeded(answer) || !answer.orderdetails) throw new Refusal(answer.message);
    const told = withoutNulls(answer.orderdetails);
    return {...told, id, productinfo: told.productinfo?.map(withoutNulls)} as Order;
  });
