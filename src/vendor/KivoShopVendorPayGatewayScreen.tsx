/*
 * Takes the vendor through paying for an acceptance and then has the server record it. The screen
 * first looks on the phone for a payment not yet recorded, and leads to the gateway only when
 * there is none. After the payment, Recording calls record and shows its progress, its success or
 * an unclear end.
 */
import {useEffect, useState} from 'react';
import {ActivityIndicator} from 'react-native';
import {GatewayResult, OutcomePage, type Gateway, type Told} from '../core/money/GatewayResult';
import {refused} from '../core/money/gatewayScreen';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Refusal} from '../core/servers/servers';
import {useInView} from '../core/ui/inView';
import {Message} from '../core/ui/Message';
import {colors} from '../core/ui/tokens';
import {isPayPage, record, unrecorded, type Acceptance} from './acceptance';

type Params = {link: string; data: Acceptance};

const toOrders = {caption: 'অর্ডার সমূহ দেখুন', onPress: () => openRoute('KivoShopVendorManageOrders', {reload: 1})};

const toOrder = (orderid: number | string) => ({
  caption: 'অর্ডারের বিস্তারিত',
  onPress: () => openRoute('KivoShopVendorOrderDetails', {orderid}),
});

/** The payment is one thing, the acceptance another: that counts once the server has said so. */
function Recording({told: {status, mobile, payment_ref_id, ...told}, data}: {told: Told; data: Acceptance}) {
  // The later of the two keys wins when both came: trxid=A followed by issuer_payment_ref=B gives
  // B.
  const trxid = Object.entries(told).findLast(([key]) => key === 'trxid' || key === 'issuer_payment_ref')?.[1];
  // A refusal is an answer too, so it becomes data with its message. Other problems are thrown on
  // and set `failed`, since the server may or may not have accepted.
  const load = () =>
    record({...data, trxid, sender: mobile, payment_ref_id}, 2000).then(
      ({invoice}) => ({invoice, refusal: undefined}),
      problem => {
        if (problem instanceof Refusal) return {refusal: problem.message, invoice: undefined};
        throw problem;
      },
    );
  const {data: answer, failed} = useLoad(['acceptance', data.orderID, trxid], load, {once: true});
  const done = answer && !answer.refusal;
  const inView = useInView();
  // `done` stays true and inView turns true again on the way back, so without this the effect
  // would lead away once more.
  const [left, setLeft] = useState(false);
  useEffect(() => {
    if (!done || !inView || left) return;
    // Who comes back from there means to.
    setLeft(true);
    toOrders.onPress();
  }, [done, inView, left]);

  if (done) {
    const lines = ['অর্ডারটি সফলভাবে গৃহীত হয়েছে', ...(status === 'Authorized' ? [`ইনভয়েস : ${answer.invoice ?? ''}`] : [])];
    return <OutcomePage outcome="paid" lines={lines} button={toOrders} />;
  }
  if (!answer && !failed) {
    const lines = ['আপনার পেমেন্ট সফল হয়েছে। অর্ডারটি গ্রহণ করা হচ্ছে...'];
    return (
      <OutcomePage
        outcome="paid"
        lines={lines}
        picture={<ActivityIndicator size="large" color={colors.white} />}
        button={toOrder(data.orderID)}
      />
    );
  }
  // A refusal and a missing answer both end here, as the money has been paid in either case. The
  // server's own words, if there are some, come first.
  const lines = ['আপনার পেমেন্ট সফল হয়েছে, কিন্তু অর্ডারটি গৃহীত হয়েছে কি না জানা যায়নি। আবার পেমেন্ট করবেন না, অর্ডারটি খুলে দেখুন।'];
  return <OutcomePage outcome="unclear" lines={answer?.refusal ? [answer.refusal, ...lines] : lines} button={toOrder(data.orderID)} />;
}

const gateway: Gateway<Params> = {
  keys: ['errmsg', 'trxid', 'mobile', 'issuer_payment_ref', 'payment_ref_id'],
  words: ['Authorized'],
  paid: () => [],
  notPaid: refused('আপনার পেমেন্ট টি সফল হয়নি'),
  onward: {'not paid': {caption: 'পুনরায় চেষ্টা করুন', onPress: () => openRoute('KivoShopVendorDashboard')}},
  outcomeAt: ({data}) => toOrder(data.orderID).onPress(),
  // From here on Recording has the payment's data and the acceptance it was made for.
  goesOn: (told, {data}) => <Recording told={told} data={data} />,
};

/** Where the vendor pays what an acceptance calls for. Other addresses than the two pages for that stay shut. */
export function KivoShopVendorPayGatewayScreen(params: Params) {
  const {orderID} = params.data;
  // record writes this note before it sends and removes it once the server has accepted. The load
  // stands above the returns because hooks must run in the same order at each render.
  const {data: paid, busy} = useLoad(['paidBefore', orderID], () => unrecorded(orderID));
  // The link must begin with the web address, one of the two page paths and a question mark.
  if (!isPayPage(params.link)) return <Message text="এই পেমেন্ট পেজটি খোলা যাবে না।" />;
  if (busy) return <ActivityIndicator size="large" color={colors.accent} />;
  if (paid)
    return (
      <OutcomePage
        outcome="unclear"
        lines={['এই অর্ডারের পেমেন্ট আপনি আগেই করেছেন, আবার পেমেন্ট করবেন না। অর্ডারটি খুলে গ্রহণ করুন বাটনে ক্লিক করুন।']}
        button={toOrder(orderID)}
      />
    );
  return <GatewayResult gateway={gateway} params={params} />;
}
