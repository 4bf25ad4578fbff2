import {useState} from 'react';
import {Text} from 'react-native';
import {currentUser} from '../core/member/session';
import {MoneyForm} from '../core/money/MoneyForm';
import {endOf} from '../core/money/payments';
import type {PaymentPage} from '../core/money/transfer';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {useReturn} from '../core/ui/inView';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {colors, type} from '../core/ui/tokens';
import {leaveCheckout, useOrdered, type Ordered} from './ordered';
import {orderOfGuest, orderOfMember, type Wish} from './purchase';
import {chargeFor, type Purchase, type Receiver} from './quote';

const title = 'পেমেন্ট';
type Params = Purchase & Receiver;

/** The last step of an order: what is paid now, what on delivery, and how. */
export function KivoShopPreviewScreen(params: Params) {
  const ordered = useOrdered();
  if (ordered === undefined) return <Page title={title}>{null}</Page>;
  if (ordered && String(ordered.product.ID) === String(params.pid)) {
    // Another address makes another order of it, with its own charge.
    return <Preview key={JSON.stringify(params)} {...ordered} params={params} />;
  }
  // Another product's page has handed over its own meanwhile.
  const restart = () => openRoute('KivoShopProductDetailsScreenNew', {item: params.pid});
  return (
    <Page title={title}>
      <Message text="এই পণ্যটির অর্ডার আবার শুরু করতে হবে।" action="পণ্যটি দেখুন" onPress={restart} />
    </Page>
  );
}

/** What stands in the form's place, with the page to which it leads. */
type Onward = {told?: string; caption: string; page: PaymentPage};

/** Where an accepted order goes on: to its payment page, and from there to the orders. A payment that failed leaves nothing to go on with. */
function onward({next}: Wish): Onward | undefined {
  const {link} = (next?.[1] ?? {}) as {link?: string};
  const end = link ? endOf(link) : 'paid';
  if (!next || end === 'not paid') return undefined;
  if (!end) return {caption: 'পরবর্তী ধাপে যান', page: next};
  const told = end === 'paid' ? 'আপনার অর্ডার টি সফল হয়েছে ' : 'পেমেন্টের ফলাফল জানা যায়নি। আবার অর্ডার করার আগে সাপোর্ট সেন্টার থেকে জেনে নিন।';
  return currentUser() ? {told, caption: 'আমার অর্ডার', page: ['KivoShopMyOrders']} : {told, caption: 'অনলাইন শপ', page: ['KivoShopMainScreen']};
}

const taka = (amount: number | string) => `${amount} টাকা`;

function Preview({product, reseller, params}: Ordered & {params: Params}) {
  const {formname, formaddress, district, formcontact, formcontact2, ...purchase} = params;
  for (const sum of ['totalproductprice', 'orderamount', 'totalincome', 'cashback'] as const) purchase[sum] = Math.round(purchase[sum]);
  const charge = chargeFor(product, district);

  // One decision, one order: whoever comes back to this page finds where theirs goes on.
  const [wish] = useState<Wish>(() => ({purchase, receiver: {formname, formaddress, district, formcontact, formcontact2}, product, charge}));
  const [way] = useState(() => (currentUser() ? orderOfMember(wish) : orderOfGuest(wish)));
  const [next, setNext] = useState<Onward>();
  const [draft, setDraft] = useState<object>();
  const keep = (changes?: object) => setDraft(old => changes && {...old, ...changes});
  useReturn(() => {
    const now = onward(wish);
    setNext(now);
    if (now?.told) leaveCheckout();
  });
  return (
    <Page title={title}>
      <Card title="ডেলিভারি এড্রেস">
        <Text style={type.body}>{[formname, formaddress, district, `${formcontact}, ${formcontact2}`].join('\n')}</Text>
        <Button small caption="এড্রেস পরিবর্তন " color={colors.quiet} onPress={() => openRoute('KivoShopAddressScreen', purchase)} />
      </Card>
      <Card>
        <DetailRows
          rows={[
            ['সর্বমোট অর্ডার মূল্য ', taka(purchase.orderamount)],
            ['ডেলিভারি চার্জ ', taka(charge)],
            ['অগ্রিম পরিশোধ', `- ${taka(charge)}`],
            ['ক্যাশ অন ডেলিভারিতে পরিশোধযোগ্য', `= ${taka(purchase.orderamount)}`, {color: colors.accent}],
            ['অতিরিক্ত আয়', reseller ? taka(purchase.totalincome) : undefined, {color: colors.primary}],
          ]}
        />
      </Card>
      <Card>
        <DetailRows rows={[['পেমেন্ট এর পরিমাণ (অগ্রিম পরিশোধ)', `= ${taka(charge)}`]]} />
        {next?.told ? <Text role="alert" style={type.title}>{next.told}</Text> : null}
        {next ? <Button arrow caption={next.caption} onPress={() => openRoute(...next.page)} /> : <MoneyForm way={way} draft={draft} keep={keep} />}
      </Card>
    </Page>
  );
}
