import {useState} from 'react';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {OrderPreview} from '../core/shop/OrderPreview';
import type {Receiver} from '../core/shop/ReceiverPage';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {colors} from '../core/ui/tokens';
import {sumsOf, type Line} from './cart';
import {isCompany, knownGoods} from './goods';
import {askTerms, leaveCheckout, orderOf, type Wish} from './placing';
import {WithCart} from './WithCart';

type Params = {vendorid: number | string} & Receiver;
const title = 'পেমেন্ট';

/** The last step of an order: what it costs, and how that's paid. */
export const QelmMultiCartPreview = (params: Params) => (
  <WithCart vendorid={params.vendorid} title={title} anew>
    {/* Other goods or another address make another order. */}
    {lines => <Preview key={JSON.stringify([params, lines.map(({good, qnty}) => [good.id, qnty])])} params={params} lines={lines} />}
  </WithCart>
);

function Preview({params: {vendorid, ...receiver}, lines}: {params: Params; lines: readonly Line[]}) {
  const uid = useUser()!.id;
  const company = isCompany(vendorid);
  // From how many points on the delivery is free decides on the sum, so nothing can be ordered before.
  const {data: terms, busy, failed, reload} = useLoad(['qelmTerms', uid], () => askTerms(uid), {enabled: company});
  if (company && !terms) {
    return <Page title={title}>{failed && !busy ? <Message text="ডেলিভারি চার্জ জানা যায়নি, তাই অর্ডার করা যাচ্ছে না।" retry={reload} /> : <Skeleton lines={[[330, 120], [330, 160], [330, 160]]} />}</Page>;
  }
  return <Summary wish={{vendorid, receiver, lines, goods: knownGoods(vendorid), sums: sumsOf(lines, terms?.packagepoint)}} />;
}

const taka = (amount: number) => `${amount} টাকা`;

/** Stays with the prices that it began with: they're what the person agrees to. */
function Summary({wish: first}: {wish: Wish}) {
  const [wish] = useState(first);
  const {vendorid, receiver, sums: {price, points, delivery, due}} = wish;
  return (
    <OrderPreview
      receiver={receiver}
      onChange={() => openRoute('QelmAddressScreen', {vendorid})}
      sums={[
        ['সর্বমোট অর্ডার মূল্য ', taka(price)],
        ['ডেলিভারি চার্জ ', delivery === undefined ? undefined : taka(delivery)],
        ['সর্বমোট পয়েন্ট', `${points} পয়েন্ট`],
      ]}
      due={[
        ['সর্বমোট পরিশোধযোগ্য', `= ${taka(due)}`, {color: colors.accent}],
        ['পেমেন্ট মেথড : ', isCompany(vendorid) ? undefined : 'কেল্ম ব্যালান্স'],
      ]}
      order={() => ({placed: wish, way: orderOf(wish)})}
      orders={{caption: 'আমার অর্ডার', page: ['QelmMyOrders']}}
      onPaid={leaveCheckout}
    />
  );
}
