/*
 * Sets up the shared order tabs for a vendor: it supplies the tabs, the request behind them and
 * what opening an order does.
 */
import {openRoute} from '../core/routes/openRoute';
import {rowsOf} from '../core/servers/lists';
import {askShop} from '../core/shop/askShop';
import {OrderTabs, type OrderRow, type OrderTab} from '../core/shop/OrderTabs';

/**
 * Only the first two tabs carry a badge.
 */
const tabs: OrderTab[] = [
  {title: 'পেন্ডিং', key: 'ProcessingOrder', tone: 'waiting', badge: 'vendororderpending'},
  {title: 'প্রক্রিয়াধীন', key: 'VendorOrder1', tone: 'waiting', badge: 'vendororderreceive'},
  {title: 'বাতিল', key: 'VendorOrder2', tone: 'refused'},
  {title: 'সম্পন্ন', key: 'VendorOrder3', tone: 'done'},
];
const words = {search: 'সার্চ অর্ডার...', invoice: 'Invoice : ', empty: 'No Orders Available'};

/**
 * The tab becomes the name of the parameter: ask('VendorOrder2', 5) sends {VendorOrder2: 5}.
 */
async function ask(tab: string, value: string | number) {
  const {orders, success} = await askShop<{orders?: OrderRow[]}>({[tab]: value});
  return rowsOf(orders, {success});
}
/**
 * Only the id goes along, as the details screen loads the order itself.
 */
const open = ({id}: OrderRow) => openRoute('KivoShopVendorOrderDetails', {orderid: id});

/** What customers and resellers have ordered from the vendor. */
export const KivoShopVendorManageOrders = () => (
  <OrderTabs title="অর্ডার ম্যানেজমেন্ট" name="vendor" tabs={tabs} ask={ask} onOpen={open} words={words} />
);
