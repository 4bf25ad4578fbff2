/*
 * Loads one order and shows it from the buyer's side, adding an income row for resellers unless
 * the order's status is among the fruitless ones.
 */
import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {askOrder, type Order} from '../core/shop/order';
import {OrderPage} from '../core/shop/OrderPage';
import {roundTaka} from '../core/shop/orderParts';
import {useShopRole} from '../core/shop/usePriceRole';
import {colors} from '../core/ui/tokens';
import {buyer} from './buyer';

/** At these nobody earns anything. */
const fruitless = [2, 3, 9, 10, 12];

/** One of the member's orders. */
export function KivoShopOrderDetails({orderid}: {orderid: number | string}) {
  const uid = useUser()?.id;
  // The member's id keeps cached orders apart by member, and String lets 12 and "12" share one
  // entry.
  const load = useLoad(['order', uid, String(orderid)], () => askOrder(orderid));
  const resells = useShopRole(0) === 1;
  // Until the order is there, both are undefined.
  const {status, extraIncom} = load.data ?? ({} as Partial<Order>);
  return (
    <OrderPage
      side={buyer}
      load={load}
      income={
        resells && !fruitless.includes(Number(status)) ? ['আমার আয় হয়েছে : ', roundTaka(extraIncom), {color: colors.primary}] : undefined
      }
    />
  );
}
