import {OrderList} from './OrderList';

/** A buyer's orders that are done or were cancelled. */
export const SpecialPackHistoryScreen = () => <OrderList side="buyer" which="finished" />;
