/*
 * Draws the payment step from the cart's lines, the receiver that came with the route and, for the
 * company, the delivery terms. WithCart hands the lines over once they are known; Preview works
 * out the sums and builds from them the `way` in which OrderPreview places the order. All of them
 * share the one `placed` object, in which the course of the order is noted.
 */
import {useState} from 'react';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {OrderPreview, type Placed} from '../core/shop/OrderPreview';
import type {Receiver} from '../core/shop/ReceiverPage';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {colors} from '../core/ui/tokens';
import {sumsOf, type Chosen} from './cart';
import {isCompany} from './goods';
import {askTerms, leaveCheckout, orderOf} from './placeOrder';
import {WithCart} from './WithCart';

type Params = {vendorid: number | string} & Receiver;
const title = 'পেমেন্ট';
const taka = (amount: number) => `${amount} টাকা`;

/** The last step of an order: what it costs, and how that's paid. */
export function QelmMultiCartPreview(params: Params) {
  // State without a setter, used to keep one and the same object for as long as the screen lives.
  // A fresh object at each render would lose what has been noted in it.
  const [placed] = useState<Placed>({});
  return (
    <WithCart vendorid={params.vendorid} title={title} last={placed}>
      {(chosen, renew) => <Preview params={params} placed={placed} chosen={chosen} renew={renew} />}
    </WithCart>
  );
}

type Props = {params: Params; placed: Placed; chosen: Chosen; renew: () => unknown};
function Preview({params: {vendorid, ...receiver}, placed, chosen, renew}: Props) {
  const uid = useUser()!.id;
  // Only an order from the company has to wait for the terms; for other sellers the request is
  // disabled and the page is drawn at once.
  const company = isCompany(vendorid);
  // From how many points on the delivery is free decides on the sum, so nothing can be ordered before.
  const {data: terms, busy, failed, reload} = useLoad(['qelmTerms', uid], () => askTerms(uid), {enabled: company});
  if (company && !terms) {
    return (
      <Page title={title}>
        {failed && !busy ? (
          <Message text="ডেলিভারি চার্জ জানা যায়নি, তাই অর্ডার করা যাচ্ছে না।" retry={reload} />
        ) : (
          <Skeleton
            lines={[
              [330, 120],
              [330, 160],
              [330, 160],
            ]}
          />
        )}
      </Page>
    );
  }
  // The order gets the very sums that are shown below, so what is sent can't differ from what the
  // member has read.
  const sums = sumsOf(chosen.lines, terms?.packagepoint);
  const {price, points, delivery, due} = sums;
  // The last argument renews the prices and, for the company, the terms at the same time. For
  // other sellers `company && reload()` is just false, which Promise.all takes as already done.
  const way = orderOf({...chosen, vendorid, receiver, sums}, placed, () => Promise.all([renew(), company && reload()]));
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
        ['পেমেন্ট মেথড : ', company ? undefined : 'কেল্ম ব্যালান্স'],
      ]}
      order={{placed, way}}
      orders={{caption: 'আমার অর্ডার', page: ['QelmMyOrders']}}
      onPaid={leaveCheckout}
    />
  );
}
