/*
 * Loads one order together with what the phone remembers of the payment for its acceptance, and
 * hands both to the shared order page in the seller's role. The order's status then decides which
 * notice stands on the page and whether the address is shown.
 */
import {Text} from 'react-native';
import {useUser} from '../core/member/session';
import {SupportCenter} from '../core/messages/support';
import {showAmount} from '../core/money/amounts';
import {useLoad} from '../core/servers/queries';
import {askOrder} from '../core/shop/order';
import {OrderPage} from '../core/shop/OrderPage';
import {Address} from '../core/shop/orderParts';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {paymentFor, type Payment} from './acceptance';
import {seller, type VendorOrder} from './seller';
import {isPriced} from './acceptanceCost';

/**
 * The order has to come first, since paymentFor goes by its status. For an order that is neither
 * new nor given up, paymentFor also clears the phone's notes, so loading here can remove them.
 */
async function askVendorOrder(id: number | string): Promise<VendorOrder> {
  const order = await askOrder(id);
  return {...order, ...(await paymentFor(id, Number(order.status)))};
}

/** The order was given up while its acceptance was being paid. Whoever sees to the money has to find the payment. */
function PaidInVain({payment: {takebackamount, trxid}}: {payment: Payment}) {
  const [help, opening] = useAction(SupportCenter);
  return (
    <Card title="অর্ডারটি গৃহীত হয়নি, কিন্তু আপনি এর পেমেন্ট করেছেন">
      <DetailRows
        rows={[
          ['পেমেন্ট এর পরিমাণ', showAmount(takebackamount)],
          ['ট্রান্সেকশন নম্বর', trxid],
        ]}
      />
      <Text style={type.body}>টাকা ফেরত না পেয়ে থাকলে এই তথ্য দিয়ে সাপোর্ট সেন্টারে যোগাযোগ করুন।</Text>
      <Button small caption="সাপোর্ট সেন্টার" busy={opening} onPress={help} />
    </Card>
  );
}

const Unpriced = () => (
  <Card>
    <Text style={type.body}>এই অর্ডারের মূল্য জানা যায়নি, তাই এখন গ্রহণ করা যাচ্ছে না।</Text>
  </Card>
);

/** One order of the vendor's. Where the parcel goes shows once it's accepted. */
export function KivoShopVendorOrderDetails({orderid}: {orderid: number | string}) {
  const uid = useUser()?.id;
  // As a text, the ids 12 and '12' share one entry.
  const load = useLoad(['vendor', uid, 'order', String(orderid)], () => askVendorOrder(orderid));
  const order = load.data;
  // While the order is loading this is false, because Number(undefined) is NaN.
  const isNew = Number(order?.status) === 0;
  const payment = order?.payment;
  // paymentFor returns a payment only for status 0 and the given-up ones. With status 2 and a
  // remembered payment the card shows; with status 5 there is no payment to show.
  const paidInVain = payment && !isNew ? <PaidInVain payment={payment} /> : null;
  return (
    <OrderPage
      side={seller}
      load={load}
      notice={order && isNew && !payment && !isPriced(order) ? <Unpriced /> : paidInVain}
      address={order && (isNew ? null : <Address order={order} copies />)}
    />
  );
}
