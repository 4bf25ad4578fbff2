/*
 * Leads a person through the rendered app, from a seller's goods to a paid order, and compares
 * what the screen shows with what the sandbox server holds. `order` goes by way of `toPreview` to
 * the last page before paying, and `confirm` sends the order from there; `placed` and `points`
 * then read the outcome from the sandbox's state, not from the screen. Delays and lost answers
 * must be set with `sandbox.trouble` before the press that sends the request, and the `settle`
 * after it has to outlast them. The last test needs no screen: it calls the functions of the cart
 * directly.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {goodOf} from '../../sandbox/qelmGoods';
import {asked, go, hand, here, openApp, pay, press, sandbox, screen, settle, shown, type, type Role} from '../../test/app';
import {plain} from '../core/device/store';
import {navigation} from '../core/routes/openRoute';
import {chargeFor, entriesOf, linesOf, sumsOf} from './cart';
import {renewGoods, type Good} from './goods';

/**
 * The customer is the first member and begins with 3000 in `balancePayout` and 200 in `qelm`. The
 * expected balances below are worked out from these two.
 */
const points = (pocket: 'qelm' | 'balancePayout') => sandbox.state.members[0].points[pocket];
/** Orders beyond those that have been there from the beginning. */
const placed = () =>
  sandbox.state.qelmOrders
    .slice(52)
    .map(({items, status, paytype}) => [items.map(({id, qnty}) => `${qnty}x${id}`).join(), status, paytype]);
const back = async () => {
  act(() => navigation.goBack());
  await settle(50);
};
const ADD = 'কার্টে যুক্ত করুন';
const ADDED = /^যুক্ত হয়েছে/;
const CONFIRM = 'অর্ডার কনফার্ম করুন ';
/**
 * Answers the question after the button as well, and waits just long enough for an answer without
 * delay. Tests with a late answer press both buttons themselves, so that they can leave the page
 * in between.
 */
const confirm = async () => {
  await press(CONFIRM, 'কনফার্ম করুন');
  await settle(50);
};
/** Puts goods into the cart by their place among those that aren't in it. */
async function add(place: number) {
  // A good that is in the cart has another caption, so the places move up: `add(0)` twice puts in
  // the first good and then the second.
  fireEvent.press(screen.getAllByText(ADD)[place]);
  await settle();
}
/**
 * Starts on the checkout page with goods in the cart. The check at the end makes a form that
 * wasn't accepted fail here, and not later at a missing button.
 */
async function toPreview() {
  await press('পরবর্তী ধাপে যান ');
  await type({
    'গ্রাহকের নাম': 'Demo Receiver',
    'গ্রাহকের সম্পূর্ণ ঠিকানা': 'House 12',
    'গ্রাহকের ফোন নম্বর ': '01744444444',
    'বিকল্প ফোন নম্বর ': '01755555555',
  });
  await press('গ্রাহকের জেলা নির্বাচন করুন ', 'Gazipur', 'পরবর্তী ধাপে যান ');
  await settle(50);
  expect(here()).toBe('QelmMultiCartPreview');
}
/** Three jars of honey at 99.5 taka and 5 points each from the company, or one from a dealer point. */
async function order(as: Role, vendorid = 1) {
  // Three jars make 298.5 taka and 15 points. That is below 25 points, so the charge is 100 and
  // the preview asks for 398.5. The two presses on "+" are what turns one jar into three.
  await openApp(as, 'QelmVendorsProduct', {vendorid});
  await add(0);
  await press('অর্ডার করুন');
  if (vendorid === 1) await press('+', '+');
  await toPreview();
}

test('a member fills the cart, takes something out on its page, and pays once what the preview said', async () => {
  await openApp('customer', 'QelmVendorsProduct', {vendorid: 1});
  await add(0);
  await press('আরও প্রোডাক্ট');
  await add(0);
  await press('আরও প্রোডাক্ট');
  // A result has places of its own; the cart keeps what was put in.
  await type({'সার্চ প্রোডাক্ট': 'soap'});
  await settle(500);
  await settle(50);
  expect(screen.getAllByText(/SOAP|HONEY/).map(({props}) => props.children)).toEqual(['HERBAL SOAP BOX']);
  await add(0);
  await press('আরও প্রোডাক্ট', 'HERBAL SOAP BOX');
  expect(here()).toBe('QelmProductDetailsScreen');
  // Ordering what is in the cart leaves it there.
  await press('অর্ডার করুন (3)');
  expect(screen.getAllByText(/^(Black Seed Honey|Green Tea|Herbal Soap Box)$/)).toHaveLength(3);
  await back();
  fireEvent.press(screen.getAllByText(ADD).at(-1)!);
  await settle();
  // The rows keep the order in which the goods were put in, so the second one is the tea. What is
  // left is noted as `[1,3]`, the places in the seller's list.
  fireEvent.press(screen.getAllByText('বাদ দিন')[1]);
  await settle();
  await press('অর্ডার করুন');
  expect([here(), shown('Green Tea'), await plain.get('qelmcart')]).toEqual(['QelmCheckoutScreenMultiple', false, '[1,3]']);
  fireEvent.press(screen.getAllByText('+')[0]);
  await settle();
  expect([shown('598.2 TK'), shown('35 পয়েন্ট'), shown('60 টাকা'), await plain.get('cartitem1')]).toEqual([
    true,
    true,
    true,
    '{"pid":1,"qnty":2}',
  ]);

  await toPreview();
  // Two jars at 99.5 and one box come to 598.2. The preview adds 100, though `chargeFor(35)` is
  // 60: the honey sets the charge at its 10 points, and the later soap only changes it if its own
  // delivery charge is above 100.
  expect([shown('= 698.2 টাকা'), shown('ভাউচার পয়েন্টস')]).toEqual([true, true]);
  await press(CONFIRM);
  // The button is looked up once and pressed twice, since the second press has to hit it before
  // the screen has changed. Only one order may come of it, and the balance goes down by 698.2
  // once.
  const yes = screen.getByText('কনফার্ম করুন');
  fireEvent.press(yes);
  fireEvent.press(yes);
  await settle(50);
  expect([here(), placed(), points('balancePayout')]).toEqual(['QelmMyOrders', [['2x1,1x3', 0, 'voucher']], 3000 - 698.2]);
  expect([shown('1. Black Seed Honey'), shown('2. Herbal Soap Box')]).toEqual([true, true]);
  await back();
  expect([shown('আপনার অর্ডার টি সফল হয়েছে '), shown(CONFIRM)]).toEqual([true, false]);
  // Whoever goes back for more doesn't buy all that once more.
  await back();
  await press('স্টোর দেখুন');
  expect([here(), shown(ADDED)]).toEqual(['QelmVendorsProduct', false]);
});

test('when the answer gets lost, the balance that was to pay is told, and the orders tell the rest', async () => {
  await order('customer', 1003);
  // A dealer point's goods are paid in Qelm points alone, without a delivery charge.
  expect([shown('ভাউচার'), shown('ডেলিভারি চার্জ '), shown('QELM ভাউচার পয়েন্টস')]).toEqual([false, false, true]);
  // The server carries the order out and only its answer is missing. So the jar is paid, 200 -
  // 99.5 = 100.5, while the app can't know it and leaves the goods in the cart.
  sandbox.trouble('lost answer', 'placeorder', 1);
  await confirm();
  const [[goods]] = placed();
  expect([goods, points('qelm'), shown(/আগের ব্যালেন্স: ৳ 200 বর্তমান ব্যালেন্স: ৳ 100.50/)]).toEqual(['1x1', 100.5, true]);
  await press('হিস্ট্রি দেখুন');
  expect([here(), placed().length]).toEqual(['QelmMyOrders', 1]);
  await go('QelmTransectionHistory');
  expect(shown('কেল্ম অর্ডার')).toBe(true);
  await go('QelmVendorsProduct', {vendorid: 1003});
  expect(shown(ADDED)).toBe(true);
});

test('after a lost answer nobody orders the same again unasked, one step back or forth', async () => {
  await order('customer');
  sandbox.trouble('lost answer', 'placeorder', 1);
  await confirm();
  await press('ঠিক আছে');
  // The first round stays on the page, the second leaves it and returns, so the memory of the
  // unanswered order has to outlive the page. Two quick presses may open one question only, and
  // "NO" leaves the single order as it is.
  for (const step of [() => {}, () => back().then(() => press('পরবর্তী ধাপে যান '))]) {
    await step();
    const button = screen.getByText(CONFIRM);
    fireEvent.press(button);
    fireEvent.press(button);
    await settle();
    expect([screen.getAllByText('আবার পাঠাবেন?').length, placed().length]).toEqual([1, 1]);
    await press('NO');
  }
});

// The payment page never reports anything here. The person's own word is enough to take the goods
// out, because leaving them in would invite a second payment.
test('who says at a silent payment page that they have paid finds the goods out of the cart', async () => {
  await order('customer');
  await press('নগদ ');
  await confirm();
  await back();
  await press('পেমেন্ট দেখুন');
  expect(here()).toBe('QelmMyOrders');
  await go('QelmVendorsProduct', {vendorid: 1});
  expect(shown(ADDED)).toBe(false);
});

test('who aborts at the payment page pays in another way, and one order counts', async () => {
  await order('customer');
  await press('নগদ ');
  await confirm();
  // An order that waits for a gateway has status -1 and gets 0 once it is paid. One paid by
  // voucher has 0 at once.
  expect([here(), placed().map(([, status]) => status)]).toEqual(['QelmNagadGateway', [-1]]);
  await back();
  // Until they answer, only the same payment may go on.
  expect(shown(CONFIRM)).toBe(false);
  await press('পেমেন্ট করিনি', 'নগদ ');
  await confirm();
  await pay('Aborted');
  await back();
  await press('অন্যান্য   ');
  await confirm();
  expect(here()).toBe('BkashGatewayShop');
  await pay();
  // Both tries with the first gateway stay at -1 and only the third order counts. The balances are
  // untouched, since the money came through the gateway.
  expect([shown('আপনার অর্ডার টি সফল হয়েছে '), placed().map(([, status]) => status)]).toEqual([true, [-1, -1, 0]]);
  await back();
  await press('আমার অর্ডার');
  expect([here(), points('balancePayout'), points('qelm')]).toEqual(['QelmMyOrders', 3000, 200]);
});

test('who goes back for more finds the address as typed, pays what it costs today, and isn’t led away by a late answer', async () => {
  const honey = goodOf(1)!;
  const {price} = honey;
  await openApp('customer', 'QelmVendorsProduct', {vendorid: 1});
  await add(0);
  await press('অর্ডার করুন', 'পরবর্তী ধাপে যান ');
  await type({'গ্রাহকের নাম': 'Demo Receiver', 'গ্রাহকের সম্পূর্ণ ঠিকানা': 'House 12'});
  await back();
  await press('+', 'পরবর্তী ধাপে যান ');
  await type({'গ্রাহকের ফোন নম্বর ': '01744444444', 'বিকল্প ফোন নম্বর ': '01755555555'});
  await press('গ্রাহকের জেলা নির্বাচন করুন ', 'Gazipur');
  // The price changes after the goods were loaded but before the preview opens, so the preview has
  // to ask again: 2 x 120 + 100 = 340. The object is the sandbox's own, which is why `finally`
  // puts the price back even if an expectation fails.
  honey.price = 120;
  try {
    await press('পরবর্তী ধাপে যান ');
    await settle(50);
    expect([here(), shown(/^Demo Receiver\sHouse 12/), shown('= 340 টাকা')]).toEqual(['QelmMultiCartPreview', true, true]);
    sandbox.trouble({late: 300}, 'placeorder', 1);
    await press(CONFIRM, 'কনফার্ম করুন');
    await go('QelmIncomePlan');
    await settle(700);
    expect([here(), placed(), shown('আপনার অর্ডার সফল হয়েছে')]).toEqual(['QelmIncomePlan', [['2x1', 0, 'voucher']], true]);
    await back();
    await settle(50);
    expect([shown('আপনার অর্ডার টি সফল হয়েছে '), shown(CONFIRM)]).toEqual([true, false]);
  } finally {
    honey.price = price;
  }
});

test('refused prices are asked for anew, and what a gateway has the money for is out of the cart wherever the person goes', async () => {
  const honey = goodOf(1)!;
  const {price} = honey;
  await order('customer');
  await press('নগদ ');
  // Now the preview is already open with the old price. The server refuses the first try without
  // placing anything, and the page then shows 3 x 120 + 100 = 460, which the second try may send.
  honey.price = 120;
  try {
    await confirm();
    expect([shown('পণ্যের মূল্য মিলছে না। আবার চেষ্টা করুন'), shown('= 460 টাকা'), placed()]).toEqual([true, true, []]);
    await confirm();
    await pay('Aborted');
    await go('QelmVendorsProduct', {vendorid: 1});
    expect(shown(ADDED)).toBe(true);
    await press(ADDED, 'অর্ডার করুন');
    await toPreview();
    await press('নগদ ');
    await confirm();
    await pay();
    await press('হোম এ যান', 'অর্ডার করুন');
    expect([here(), shown(ADDED), placed()]).toEqual([
      'QelmVendorsProduct',
      false,
      [
        ['3x1', -1, 'nagad'],
        ['3x1', 0, 'nagad'],
      ],
    ]);
  } finally {
    honey.price = price;
  }
});

test('who looks at another page while the payment page is made finds the way there, and what is paid then is out of the cart', async () => {
  await order('customer');
  await press('নগদ ');
  sandbox.trouble({late: 500}, 'placeorder', 1);
  await press(CONFIRM, 'কনফার্ম করুন');
  await go('QelmIncomePlan');
  await settle(700);
  // The finished payment page must not pull the person away from where they are. The preview
  // offers the way there instead.
  expect(here()).toBe('QelmIncomePlan');
  await back();
  await press('পরবর্তী ধাপে যান');
  await pay();
  await press('হোম এ যান', 'অর্ডার করুন');
  expect([here(), shown(ADDED), placed()]).toEqual(['QelmVendorsProduct', false, [['3x1', 0, 'nagad']]]);
});

test('who pays in another way while the payment page is made isn’t led there any more', async () => {
  await order('customer');
  await press('নগদ ');
  // One answers before the other payment page is there, and one after it.
  for (const late of [300, 1500]) {
    sandbox.trouble({late}, 'placeorder', 1);
    await press(CONFIRM, 'কনফার্ম করুন');
    await go('QelmIncomePlan');
    await back();
  }
  sandbox.trouble({late: 500}, 'placeorder', 1);
  await press('অন্যান্য   ', CONFIRM, 'কনফার্ম করুন');
  await settle(600);
  await pay();
  expect(placed().map(([, status]) => status)).toEqual([-1, -1, 0]);
  // Waits until the slowest of the three answers, at 1500, has surely come in. It must neither
  // open its payment page nor bring back the button that leads there.
  await settle(1700);
  await back();
  expect([shown('আপনার অর্ডার টি সফল হয়েছে '), shown('পরবর্তী ধাপে যান')]).toEqual([true, false]);
});

test('goods whose price nobody knows show a dash, and aren’t ordered for nothing', async () => {
  const honey = goodOf(1)!;
  const {price} = honey;
  await openApp('customer', 'QelmVendorsProduct', {vendorid: 1});
  await add(0);
  honey.price = null as never;
  try {
    await press('আরও প্রোডাক্ট');
    // Loads the seller's goods again, as the list on the screen still has the old price. The honey
    // stays in the cart, but `linesOf` drops it, so the checkout page finds nothing to order.
    await act(() => renewGoods(1));
    await settle();
    expect(shown('৳ –')).toBe(true);
    expect(screen.getAllByRole('button', {name: ADDED}).at(-1)).toBeDisabled();
    await go('QelmCheckoutScreenMultiple', {vendorid: 1});
    expect(shown('আপনার কার্টে কোনো পণ্য নেই।')).toBe(true);
    await go('QelmProductDetailsScreen', {item: 1, vid: 1});
    expect(shown('– টাকা')).toBe(true);
  } finally {
    honey.price = price;
  }
});

test('an order from the page of a good without a price is one of the others alone', async () => {
  const honey = goodOf(1)!;
  const {price} = honey;
  await openApp('customer', 'QelmVendorsProduct', {vendorid: 1});
  // Puts in the tea, the second of the goods. The honey, whose page is opened next, must not slip
  // into the cart with the order.
  await add(1);
  honey.price = null as never;
  try {
    await press('আরও প্রোডাক্ট');
    await go('QelmProductDetailsScreen', {item: 1, vid: 1});
    await press('অর্ডার করুন (1)');
  } finally {
    honey.price = price;
  }
  // Once it has one again, it would be paid for.
  await act(() => renewGoods(1));
  await settle();
  expect([here(), shown('Green Tea'), screen.getAllByText('+').length]).toEqual(['QelmCheckoutScreenMultiple', true, 1]);
});

test('who steps back and forth while the answer is late finds nothing left to pay', async () => {
  await order('customer');
  sandbox.trouble({late: 500}, 'placeorder', 1);
  await press(CONFIRM, 'কনফার্ম করুন');
  await back();
  await press('পরবর্তী ধাপে যান ');
  expect([here(), shown(CONFIRM)]).toEqual(['QelmMultiCartPreview', true]);
  await settle(700);
  expect([here(), placed().length]).toEqual(['QelmMyOrders', 1]);
  await back();
  expect([here(), shown(CONFIRM)]).toEqual(['QelmMultiCartPreview', false]);
});

// With seller 1003 the old goods are gone from the cart. With seller 1 the same honey lies in it
// again, so the ids match and only the number from `latestCart` tells the new cart from the
// ordered one.
test.each([1003, 1])('a late answer leaves alone whoever has begun the next order by then, from seller %i', async vendorid => {
  await order('customer');
  sandbox.trouble({late: 1500}, 'placeorder', 1);
  await press(CONFIRM, 'কনফার্ম করুন');
  await go('Home');
  await go('QelmVendorsProduct', {vendorid});
  await add(0);
  await press('অর্ডার করুন', 'পরবর্তী ধাপে যান ');
  await type({'গ্রাহকের নাম': 'Next Receiver'});
  await settle(1700);
  expect([here(), placed().length]).toEqual(['QelmAddressScreen', 1]);
  await back();
  await press('পরবর্তী ধাপে যান ');
  expect(screen.getByLabelText('গ্রাহকের নাম').props.value).toBe('Next Receiver');
});

test('a late answer leaves alone whoever has put more into the cart, and goes on with that', async () => {
  await order('customer');
  sandbox.trouble({late: 1500}, 'placeorder', 1);
  await press(CONFIRM, 'কনফার্ম করুন');
  // Three steps back lead from the preview over the address and the checkout to the goods. The
  // cart is still the same one there, so the new good joins the honey that is being ordered.
  for (let steps = 0; steps < 3; steps++) await back();
  await add(0);
  await press('অর্ডার করুন', 'পরবর্তী ধাপে যান ');
  const name = () => screen.getByLabelText('গ্রাহকের নাম').props.value;
  await type({'গ্রাহকের নাম': 'Next Receiver'});
  await settle(1700);
  expect([here(), name(), placed().length]).toEqual(['QelmAddressScreen', 'Next Receiver', 1]);
});

// The question about sending again is for orders without an answer. After a successful one, the
// same jar goes through without it.
test('who orders the same once more gets it once more', async () => {
  await openApp('customer', 'QelmProductDetailsScreen', {item: 1, vid: 1});
  for (const times of [1, 2]) {
    await press(/^অর্ডার করুন/);
    await toPreview();
    await confirm();
    expect([here(), placed().length]).toEqual(['QelmMyOrders', times]);
    await go('QelmVendorsProduct', {vendorid: 1});
    await add(0);
  }
});

test('nothing is ordered while the delivery charge isn’t known, nor without enough points or a cart', async () => {
  // Without `packagepoint`, `sumsOf` leaves the delivery out and the jars would seem to cost 298.5
  // instead of 398.5. So the button has to stay away until the second try brings the answer.
  sandbox.trouble('no answer', 'getQelmBalance', 1);
  await order('customer');
  expect([shown(CONFIRM), shown('ডেলিভারি চার্জ জানা যায়নি, তাই অর্ডার করা যাচ্ছে না।')]).toEqual([false, true]);
  await press('আবার চেষ্টা করুন', 'কেল্ম');
  expect(shown('= 398.5 টাকা')).toBe(true);
  // 200 points don't cover 398.5, and the app finds that out by itself: no request for an order
  // leaves the phone.
  await press(CONFIRM);
  expect([shown('পর্যাপ্ত কেল্ম ব্যালেন্স নেই'), asked('placeorder')]).toEqual([true, []]);

  // Another seller's page begins anew.
  await go('QelmVendorsProduct', {vendorid: 1003});
  await go('QelmCheckoutScreenMultiple', {vendorid: 1});
  expect(shown('আপনার কার্টে কোনো পণ্য নেই।')).toBe(true);
  await press('পণ্যগুলো দেখুন');
  expect(here()).toBe('QelmVendorsProduct');
});

test('what a guest puts into the cart is there after signing in, and no other member finds it', async () => {
  await openApp('guest', 'QelmVendorsProduct', {vendorid: 1});
  await add(0);
  await press('অর্ডার করুন', 'পরবর্তী ধাপে যান ');
  expect(shown('লগইন/রেজিস্ট্রেশন')).toBe(true);
  // The guest's cart belongs to nobody yet, and `beginCart` hands it to the member who signs in.
  // From then on `wantedOf` gives another member an empty one.
  await hand('customer', 'QelmVendorsProduct', {vendorid: 1});
  expect(shown(ADDED)).toBe(true);
  await go('QelmCheckoutScreenMultiple', {vendorid: 1});
  expect(shown('Black Seed Honey')).toBe(true);
  await hand('associate', 'QelmCheckoutScreenMultiple', {vendorid: 1});
  expect(shown('আপনার কার্টে কোনো পণ্য নেই।')).toBe(true);
});

test('sums are exact, and each of the goods may set the charge anew', () => {
  const good = (more: Partial<Good>): Good => ({
    id: 1,
    sl: 1,
    name: '',
    price: '99.5',
    points: 10,
    stock: 1,
    vendorid: 1,
    delivery_charge: 50,
    ...more,
  });
  // In the second case 60 points set 40; at 70 points the other good's own 50 is above that and
  // sets 40 again. In the third the first good has no charge of its own, the second sets 60 at 40
  // points, and the last one's 50 is too low to change it. 24.5 points set nothing, as `chargeFor`
  // gives 100 for them but 60 for 25.
  const cases: [goods: Partial<Good>[], packagepoint: number | undefined, told: Partial<ReturnType<typeof sumsOf>>][] = [
    // 50 isn't above the 100 that the first one has brought.
    [[{}, {points: 60}], 100, {price: 199, points: 70, charge: 100, delivery: 100, due: 299}],
    [[{points: 60}, {}], 100, {charge: 40, delivery: 40}],
    [[{points: 30, delivery_charge: 0}, {}, {points: 60}], 200, {charge: 60, delivery: 60}],
    [[{points: 25}, {points: 60, delivery_charge: 61}], 100, {charge: 40, delivery: 40}],
    [[{points: 24.5}], 100, {charge: 0, delivery: 0}],
    [[{delivery_charge: 0}], 100, {charge: 0, delivery: 0, due: 99.5}],
    [[{points: 99}, {points: 1}], 100, {charge: 0, delivery: undefined}],
    [[{}], undefined, {charge: 100, delivery: undefined, due: 99.5}],
    [[{vendorid: 1003}], 100, {charge: 100, delivery: undefined, due: 99.5}],
    [[{price: 0.1}, {price: 0.2}], undefined, {price: 0.3}],
  ];
  for (const [goods, packagepoint, told] of cases)
    expect(
      sumsOf(
        goods.map(more => ({good: good(more), qnty: 1})),
        packagepoint,
      ),
    ).toMatchObject(told);
  // Loaded anew, the list may have other places for them, and may have lost some.
  const wanted = [
    {id: 7, qnty: 2},
    {id: '8', qnty: 1},
    {id: 9, qnty: 4},
  ];
  // The rows follow the order of what is wanted, and ids match as texts, so '8' finds 8. Product 9
  // isn't in the list and drops out.
  expect(entriesOf(linesOf(wanted, [good({id: 8, sl: '1'}), good({id: 5, sl: 2}), good({id: 7, sl: 3})]))).toEqual([
    {pid: 3, qnty: 2},
    {pid: '1', qnty: 1},
  ]);
  // Each tier begins with its own number: 25 points already cost 60, and 24 still 100.
  expect([24, 25, 49, 50, 99, 100].map(chargeFor)).toEqual([100, 60, 60, 40, 40, 0]);
});
