import {settings} from '../src/settings';
import {escaped, html, redirect, status, type Answers} from './answers';
import type {Pocket} from './demoMembers';
import {pointsFor} from './pointSales';
import {move, type State} from './state';

/** Something to be paid at a gateway. 'paid points' books it, or whatever its kind is. */
export type Payment = {
  kind: string;
  /** By which the app and the gateway know it. */
  invoice: string;
  nagad?: boolean;
  /** Whoever gave the invoice knows the rest. */
  uid?: number;
  amount?: number;
  purchaseType?: number;
  paid: boolean;
};

const find = ({payments}: State, {kind, invoice}: Record<string, string>) =>
  payments.find(payment => payment.kind === kind && payment.invoice === invoice);

/** Keeps what is to be paid. One that comes with an invoice stays the same when another gateway is tried. */
export function toPay(state: State, {kind, invoice = String(600_001 + state.payments.length), ...more}: Partial<Payment> & {kind: string}) {
  let payment = find(state, {kind, invoice});
  if (!payment) state.payments.push((payment = {kind, invoice, paid: false}));
  const told = Object.entries(more).filter(([, value]) => value !== undefined);
  return Object.assign(payment, Object.fromEntries(told));
}

/** Where the gateway takes the money. */
export const payPage = ({kind, invoice}: Payment) => `${settings.web}/pay/gateway?kind=${kind}&invoice=${encodeURIComponent(invoice)}`;

const number = (text?: string | number) => (text === undefined ? undefined : Number(text));

const script =
  (kind: string, link: 'geturl' | 'payment_url'): Answers[string] =>
  ({state, body: {invoice, uid, amount, purchaseType}}) => ({
    [link]: payPage(
      toPay(state, {kind, nagad: link === 'geturl', invoice, uid: number(uid), amount: number(amount), purchaseType: number(purchaseType)}),
    ),
  });

/** The web server's pages that lead to a gateway by themselves. */
const pages: [address: string, kind: string, nagad?: boolean][] = [
  ['/shop/pages/bkash_voucher.php', 'points'],
  ['/java/aamarpay/aamarpay_subspoint.php', 'points'],
  ['/java/aamarpay/aamarpay_activation.php', 'subscription'],
  ['/shop/pages/bkash_register_n.php', 'registration'],
  ['/shop/pages/register_nagad_api_n.php', 'registration', true],
  ['/shop/pages/bkash_outletsubscribe_n.php', 'outlets'],
  ['/shop/pages/outletsubscribe_nagad_api_n.php', 'outlets', true],
  ['/java/aamarpay/aamarpay_business_recharge.php', 'recharge'],
  ['/java/aamarpay/aamarpay_customer_recharge.php', 'recharge'],
  ['/java/aamarpay/aamarpay_customer_drivepack_recharge.php', 'pack'],
  ['/java/aamarpay/aamarpay_shop.php', 'shop'],
  ['/java/aamarpay/aamarpay_qelm_shop.php', 'qelm'],
  ['/java/aamarpay/aamarpay_vendorpay.php', 'vendor'],
  ['/shop/pages/vendorpay_nagad_api.php', 'vendor', true],
  ['/java/aamarpay/aamarpay_course_purchase.php', 'course'],
  ['/shop/pages/bkash_doctor.php', 'doctor'],
];

/** An invoice that the app has written, such as S500S1234S67S1, begins with the amount and the member; what is bought comes last. */
function open(state: State, kind: string, nagad = false, {invoice, userid, amount}: Record<string, string>) {
  const [, sum = amount, uid = userid, ...more] = invoice?.startsWith('S') ? invoice.split('S') : [];
  return toPay(state, {
    kind,
    nagad,
    invoice: more.length ? undefined : invoice,
    uid: number(uid),
    amount: number(sum),
    purchaseType: number(more.at(-1)),
  });
}

const opening: Answers = Object.fromEntries(
  pages.map(([address, kind, nagad]) => [`GET ${address}`, ({state, query}) => redirect(payPage(open(state, kind, nagad, query)))]),
);

const outcomes = {Success: 'Pay', Failed: 'Let it fail', Aborted: 'Abort'};

/** The page where the app reads the outcome. Its first key never counts. */
function lastPage({nagad, invoice}: Payment, outcome: string) {
  const paid = outcome === 'Success';
  const query = nagad
    ? `order_id=${invoice}&status=${outcome}&status_code=${paid ? '00' : '99'}&payment_ref_id=ref${invoice}&issuer_payment_ref=N${invoice}`
    : `status=${outcome}&errmsg=${paid ? '' : 'Payment_not_completed'}&order_id=${invoice}&mobile=01700000000&trxid=T${invoice}`;
  return `${settings.web}/pay/end?gateway=1&${query}`;
}

/** Where bought points go, by `purchaseType`. */
export const bought: Record<number, Pocket> = {
  1: 'balancePayout',
  2: 'preRegBalance',
  3: 'balancePayout',
  4: 'balanceCoupon',
  5: 'preRegBalance',
  6: 'balanceCoupon',
  7: 'balanceMerchant',
  8: 'qelm',
};

/** The web server's payment scripts and the gateways' pages. */
export const payments: Answers = {
  'POST /java/api/uddaktapay_getway.php': script('points', 'payment_url'),
  'POST /java/api/nagad_app_to_web_connect_api.php': script('points', 'geturl'),
  'POST /java/api/shop_nagad_api.php': script('shop', 'geturl'),
  'POST /java/api/activation_nagad_api.php': script('subscription', 'geturl'),
  'POST /java/api/coursepurchase_nagad_api.php': script('course', 'geturl'),
  // Two bookings with one fee have the same invoice. By it the second would pass for the first, which is paid.
  'POST /java/api/doctor_nagad_api.php': ask => script('doctor', 'geturl')({...ask, body: {...ask.body, invoice: undefined}}),
  ...opening,

  'GET /pay/gateway'({state, query}) {
    const payment = find(state, query);
    if (!payment) return status(404);
    const {amount, invoice, kind, nagad} = payment;
    const links = Object.entries(outcomes).map(
      ([outcome, caption]) =>
        `<a class="b" href="${escaped(`/pay/outcome?${new URLSearchParams({kind, invoice, outcome})}`)}">${caption}</a>`,
    );
    // Without an amount the gateway has it from the server; one that is none can't be paid.
    if (amount !== undefined && !(amount > 0)) links.shift();
    return html(
      `<h2>${nagad ? 'Nagad' : 'bKash'}</h2><p>${amount === undefined ? '' : `৳ ${escaped(amount)} · `}${escaped(invoice)}</p>${links.join('')}`,
    );
  },
  async 'GET /pay/outcome'(ask) {
    const payment = find(ask.state, ask.query);
    if (!payment || !(ask.query.outcome in outcomes)) return status(404);
    // Booked before the app hears of it, and never twice.
    if (ask.query.outcome === 'Success' && !payment.paid) {
      payment.paid = true;
      await ask.answers[`paid ${payment.kind}`]?.({...ask, body: payment});
    }
    return redirect(lastPage(payment, payment.paid ? 'Success' : ask.query.outcome));
  },
  'GET /pay/end': ({query}) => html(`<h2>${query.status === 'Success' ? 'Paid' : 'Not paid'}</h2>`),

  'paid points': ({state, body}) =>
    move(state, {to: [body.uid, bought[body.purchaseType]], amount: pointsFor(state, body), kind: 'gateway purchase'}),
};
