/*
 * Sets up the shared OrderTabs for the member's own orders, with two tabs, the request behind them
 * and the wording; a press on a row opens that order by its id.
 */
import {NoticeButton} from '../core/messages/NoticeButton';
import {useNoticeBoard} from '../core/messages/useNoticeBoard';
import {openRoute} from '../core/routes/openRoute';
import {OrderTabs, type OrderRow, type OrderTab} from '../core/shop/OrderTabs';
import {askOrders} from './orders';

/**
 * A component rather than a plain element, since useNoticeBoard is a hook and needs one to run in.
 */
const Notices = () => <NoticeButton board={useNoticeBoard('reseller')} />;

const tabs: OrderTab[] = [
  {title: 'প্রক্রিয়াধীন', key: 'UProcessingOrder', tone: 'waiting', foot: <Notices />},
  {title: 'সম্পন্ন', key: 'UCompleteOrder', tone: 'done', foot: <Notices />},
];
const words = {search: 'সার্চ অর্ডার', invoice: 'ইনভয়েস : ', empty: 'কোনো অর্ডার নেই'};
const open = ({id}: OrderRow) => openRoute('QelmOrderDetails', {orderid: id});

/** What the member has ordered of the own goods. */
export const QelmMyOrders = () => (
  <OrderTabs title="আমার অর্ডার" name="qelmOrders" tabs={tabs} ask={askOrders} onOpen={open} words={words} />
);
