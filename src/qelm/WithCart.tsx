import {useState, type ReactElement} from 'react';
import {openRoute} from '../core/routes/openRoute';
import type {Placed} from '../core/shop/OrderPreview';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {linesOf, useCart, type Chosen} from './cart';
import {useSeller, type Good} from './goods';

type Props = {
  vendorid: number | string;
  title: string;
  /**
   * For the last step, which notes there where its order goes on. It waits for today's prices, since what was loaded before
   * may be hours old, and stays with them: also once all that is paid and out of the cart.
   */
  last?: Placed;
  /** `renew` takes the prices that the server has by now. */
  children: (chosen: Chosen, renew: () => Promise<void>) => ReactElement;
};

/** A step of the checkout, once it's known what is ordered. The cart is gone when the app has started anew. */
export function WithCart({vendorid, title, last, children}: Props) {
  const {data, busy, failed, reload} = useSeller(vendorid);
  const wanted = useCart(vendorid);
  const choose = (goods: readonly Good[] = []): Chosen => ({lines: linesOf(wanted, goods), goods});
  const now = choose(data?.products);
  const [agreed, agree] = useState<Chosen>();
  const waits = last && busy && !agreed;
  if (last && !agreed && !waits && now.lines.length) agree(now);
  let chosen = last ? agreed : now;
  // Whoever has stepped back while an order was on its way may stand here once more: what it has paid for isn't offered again.
  if (chosen && !last?.next)
    chosen = {...chosen, lines: chosen.lines.filter(({good}) => wanted.some(({id}) => String(id) === String(good.id)))};
  if (chosen?.lines.length) return children(chosen, async () => agree(choose((await reload()).data?.products)));
  const toGoods = () => openRoute('QelmVendorsProduct', {vendorid});
  const content = () => {
    if ((data && !waits) || !wanted.length) return <Message text="আপনার কার্টে কোনো পণ্য নেই।" action="পণ্যগুলো দেখুন" onPress={toGoods} />;
    return failed && !busy ? (
      <Message text="পণ্যগুলো দেখানো যাচ্ছে না।" retry={reload} />
    ) : (
      <Skeleton
        lines={[
          [330, 120],
          [330, 120],
          [330, 90],
        ]}
      />
    );
  };
  return <Page title={title}>{content()}</Page>;
}
