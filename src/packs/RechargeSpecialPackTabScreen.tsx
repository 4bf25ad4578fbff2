/*
 * Puts the shop and two `OrderList`s, told apart by `which`, side by side as tabs that `RouteTabs`
 * opens by the route's parameter.
 */
import {RouteTabs} from '../core/ui/RouteTabs';
import {OrderList} from './OrderList';
import {SpecialPackCustomerScreen} from './SpecialPackCustomerScreen';
import {useOrderCounts} from './steps';
import {SupportRow} from '../core/messages/SupportRow';

/** A buyer's packs: those on offer, those ordered, and those that have come or not. */
export function RechargeSpecialPackTabScreen() {
  // Read above the tabs, as the badge has to show while another tab is open.
  const counts = useOrderCounts();
  return (
    <RouteTabs
      tabs={{
        packs: {title: 'ড্রাইভ প্যাক', draw: () => <SpecialPackCustomerScreen />},
        pending: {
          title: 'পেন্ডিং',
          badge: Number(counts.spsellerrequest),
          draw: () => <OrderList side="buyer" which="open" head={<SupportRow />} />,
        },
        finished: {title: 'হিস্ট্রি', draw: () => <OrderList side="buyer" which="finished" />},
      }}
    />
  );
}
