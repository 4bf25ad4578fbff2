import {useState, type ReactElement} from 'react';
import {openRoute} from '../core/routes/openRoute';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {linesOf, useCart, type Line} from './cart';
import {useSeller} from './goods';

type Props = {vendorid: number | string; title: string; /** Waits for today's prices: what was loaded before may be hours old. */ anew?: boolean; children: (lines: Line[]) => ReactElement};

/** A step of the checkout, once it's known what is ordered. The cart is gone when the app has started anew. */
export function WithCart({vendorid, title, anew = false, children}: Props) {
  const {data, busy, failed, reload} = useSeller(vendorid);
  const wanted = useCart(vendorid);
  const [waits, setWaits] = useState(anew);
  if (waits && !busy) setWaits(false);
  const lines = linesOf(wanted, data?.products ?? []);
  if (lines.length && !waits) return children(lines);
  const content = () => {
    if ((data && !waits) || !wanted.length) return <Message text="আপনার কার্টে কোনো পণ্য নেই।" action="পণ্যগুলো দেখুন" onPress={() => openRoute('QelmVendorsProduct', {vendorid})} />;
    return failed && !busy ? <Message text="পণ্যগুলো দেখানো যাচ্ছে না।" retry={reload} /> : <Skeleton lines={[[330, 120], [330, 120], [330, 90]]} />;
  };
  return <Page title={title}>{content()}</Page>;
}
