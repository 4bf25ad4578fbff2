/*
 * Lists a dealer point's orders under four tabs, one for each state, and opens the one that is
 * tapped. The shared order list does the drawing; here are just its tabs, its words and where a
 * tap leads.
 */
import {openRoute} from '../../core/routes/openRoute';
import {OrderTabs, type OrderRow, type OrderTab} from '../../core/shop/OrderTabs';
import {askOrders} from '../orders';

const tabs: OrderTab[] = [
  {title: 'প্রক্রিয়াধীন', key: 'ProcessingOrder', screen: 'QelmVendorOrder1', tone: 'waiting'},
  {title: 'সম্পন্ন', key: 'CompleteOrder', screen: 'QelmVendorOrder3', tone: 'done'},
  {title: 'পেন্ডিং', key: 'PendingOrder', screen: 'QelmVendorOrder0', tone: 'waiting'},
  {title: 'বাতিল', key: 'CanceledOrder', screen: 'QelmVendorOrder2', tone: 'refused'},
];
const words = {search: 'সার্চ অর্ডার...', invoice: 'Invoice : ', empty: 'No Orders Available'};
/**
 * The details route requires the parameter orderid, so the row's id is passed on under that name.
 */
const open = ({id}: OrderRow) => openRoute('QelmVendorOrderDetails', {orderid: id});

/** The orders that the dealer point hands out. */
export const QelmVendorManageOrders = () => (
  <OrderTabs title="অর্ডার ম্যানেজমেন্ট" name="dealerOrders" tabs={tabs} ask={askOrders} onOpen={open} words={words} />
);
