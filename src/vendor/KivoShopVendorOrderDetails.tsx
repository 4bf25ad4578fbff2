import {setStringAsync} from 'expo-clipboard';
import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {askOrder} from '../core/shop/order';
import {OrderPage} from '../core/shop/OrderPage';
import {Address} from '../core/shop/orderParts';
import {toast} from '../core/ui/toast';
import {paymentFor} from './acceptance';
import {seller, type VendorOrder} from './seller';

async function askVendorOrder(id: number | string): Promise<VendorOrder> {
  const order = await askOrder(id);
  return {...order, ...(await paymentFor(id, Number(order.status) === 0))};
}

async function copyAddress(text: string) {
  await setStringAsync(text);
  toast.done('এড্রেস কপি হয়েছে', {title: 'সফল', hideAfter: 4000});
}

/** One order of the vendor's. Where the parcel goes shows once it's accepted. */
export function KivoShopVendorOrderDetails({orderid}: {orderid: number | string}) {
  const uid = useUser()?.id;
  const load = useLoad(['vendor', uid, 'order', String(orderid)], () => askVendorOrder(orderid));
  const isNew = Number(load.data?.status) === 0;
  return <OrderPage side={seller} load={load} address={load.data && (isNew ? null : <Address order={load.data} onCopy={copyAddress} />)} />;
}
