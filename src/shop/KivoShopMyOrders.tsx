/*
 * Sets up the member's order list: four tabs, the words and the request go to OrderTabs, and a
 * pressed row opens that order's details.
 */
import {NoticeButton} from '../core/messages/NoticeButton';
import {useNoticeBoard} from '../core/messages/useNoticeBoard';
import {openRoute} from '../core/routes/openRoute';
import {OrderTabs, type OrderRow, type OrderTab} from '../core/shop/OrderTabs';
import {askMyOrders} from './requests';

/**
 * A component of its own, because the tabs are built outside any component, where a hook such as
 * useNoticeBoard can't be called.
 */
const Notices = () => <NoticeButton board={useNoticeBoard('reseller')} />;

const tabs: OrderTab[] = [
  {title: 'পেন্ডিং', key: 'UProcessingOrder', tone: 'waiting', foot: <Notices />},
  {title: 'প্রক্রিয়াধীন', key: 'Order1', tone: 'waiting', badge: 'shopcourier'},
  {title: 'বাতিল', key: 'Order2', tone: 'refused'},
  {title: 'সম্পন্ন', key: 'Order3', tone: 'done'},
];
const words = {search: 'সার্চ অর্ডার', invoice: 'ইনভয়েস : ', empty: 'কোনো অর্ডার নেই'};
const open = ({id}: OrderRow) => openRoute('KivoShopOrderDetails', {orderid: id});

/** What the member has ordered in the shop. */
export const KivoShopMyOrders = () => (
  <OrderTabs title="আমার অর্ডার" name="shopOrders" tabs={tabs} ask={askMyOrders} onOpen={open} words={words} />
);
