import {useLayoutEffect, useState} from 'react';
import {Text} from 'react-native';
import {MoneyForm} from '../money/MoneyForm';
import {endOf, useEndOf, type Outcome} from '../money/payments';
import {linkOf, markOf, type PaymentPage, type Transfer} from '../money/transfer';
import {openRoute} from '../routes/openRoute';
import {Button} from '../ui/Button';
import {Card} from '../ui/Card';
import {DetailRows, type Detail} from '../ui/DetailRows';
import {dropText} from '../ui/drafts';
import {useReturn} from '../ui/inView';
import {Page} from '../ui/Page';
import {colors, type} from '../ui/tokens';
import type {Receiver} from './ReceiverPage';

/** What an order's transfer notes once the server has taken it: where it goes on, to its payment page or to the orders. */
export type Placed = {next?: PaymentPage; /** The payment page that is being made for it. */ making?: object};
/** For each new attempt: where an earlier one has led counts no more. */
export const beginAttempt = (placed: Placed) => void Object.assign(placed, {next: undefined, making: undefined} satisfies Placed);
/** Has an order's payment page made, and notes it, unless the person has ordered it in another way meanwhile. */
export async function noteNext(placed: Placed, make: () => Promise<PaymentPage>) {
  beginAttempt(placed);
  const making = (placed.making = {});
  const page = await make();
  if (placed.making === making) placed.next = page;
  return page;
}
type Onward = {caption: string; page: PaymentPage};

type Props = {
  receiver: Receiver;
  onChange: () => unknown;
  /** The order's amounts, and of them what is paid now. */
  sums: readonly Detail[];
  due: readonly Detail[];
  /**
   * How the order of this page is paid, and the one record that notes where it goes on. Another address or other goods
   * need a page of their own, with another `key`.
   */
  order: {placed: Placed; way: Transfer};
  /** Where it can be seen, once it's paid. */
  orders: Onward;
  /** Called when the person comes back from its payment. */
  onPaid: () => unknown;
};

/** Where an accepted order goes on. A payment that failed leaves nothing to go on with. */
function onward(orders: Onward, next?: PaymentPage, ended?: Outcome): (Onward & {told?: string}) | undefined {
  const end = linkOf(next) ? ended : 'paid';
  if (!next || end === 'not paid') return undefined;
  if (!end) return {caption: 'পরবর্তী ধাপে যান', page: next};
  return {
    ...orders,
    told: end === 'paid' ? 'আপনার অর্ডার টি সফল হয়েছে ' : 'পেমেন্টের ফলাফল জানা যায়নি। আবার অর্ডার করার আগে সাপোর্ট সেন্টার থেকে জেনে নিন।',
  };
}

/** The last step of an order: where it goes, what it costs, and how that's paid. One decision, one order: whoever comes back finds where theirs goes on. */
export function OrderPreview({receiver, onChange, sums, due, order: {placed, way}, orders, onPaid}: Props) {
  const {formname, formaddress, district, formcontact, formcontact2} = receiver;
  const formName = markOf(way);
  // Each page begins with nothing chosen, but not without the doubt whether the order has arrived: it would be paid again.
  useLayoutEffect(() => dropText(formName), [formName]);
  /** Whence the person has come back. */
  const [left, setLeft] = useState<PaymentPage>();
  useReturn(() => {
    setLeft(placed.next);
    if (onward(orders, placed.next, endOf(linkOf(placed.next)))?.told) onPaid();
  });
  // Who says then that they haven't paid may pay in another way.
  const next = onward(orders, left, useEndOf(linkOf(left)));
  const over = next?.told;
  const goOn = next && <Button arrow caption={next.caption} onPress={() => openRoute(...next.page)} />;
  return (
    <Page title="পেমেন্ট">
      <Card title="ডেলিভারি এড্রেস">
        <Text style={type.body}>{[formname, formaddress, district, `${formcontact}, ${formcontact2}`].join('\n')}</Text>
        {over ? null : <Button small caption="এড্রেস পরিবর্তন " color={colors.quiet} onPress={onChange} />}
      </Card>
      <Card>
        <DetailRows rows={sums} />
      </Card>
      <Card>
        <DetailRows rows={due} />
        {/* In the form's place: on a small phone nobody who comes back sees the top. */}
        {over ? (
          <Text role="alert" style={type.title}>
            {over}
          </Text>
        ) : null}
        {goOn ?? <MoneyForm way={way} formName={formName} />}
      </Card>
    </Page>
  );
}
