/*
 * Plays a vendor's orders against the sandbox, from the acceptance through courier and return,
 * with the payment at a gateway and the holiday mode. The helpers find an order in the sandbox's
 * state, open it and collect the steps sent for it; the tests then compare the order's status, the
 * vendor's points and the screen. Much of it concerns answers that fail to arrive, where the app
 * must neither repeat a payment nor claim what it doesn't know.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {accounts} from '../../sandbox/demoMembers';
import type {ShopOrder} from '../../sandbox/shopOrders';
import {asked, go, here, openApp, pay, payAt, press, sandbox, screen, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';

// Stands in for the phone's gallery: each pick yields the same picture, and there is no result
// left over from an earlier pick.
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///slip.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

/** The newest order in a status, of a reseller unless it's said otherwise. */
const orderAt = (status: number, buyer: number = accounts.associate.id) =>
  sandbox.state.shopOrders.findLast(order => order.status === status && order.userid === buyer)!;
/**
 * The balance from which an acceptance is paid when no gateway is used.
 */
const points = () => sandbox.state.members[2].points.balancePayout;
/**
 * The bodies of all the steps sent so far, oldest first, so at(-1) is the latest.
 */
const steps = () => asked('orderAction').map(({body}) => body);
const open = async ({id}: ShopOrder) => go('KivoShopVendorOrderDetails', {orderid: id});
/** A reseller's new order whose acceptance has to be paid for. */
const dear = () => sandbox.state.shopOrders.find(({status, userstatus}) => status === 0 && userstatus === 1)!;
/** Leads to the payment page of an order's acceptance. */
async function openGateway(way: RegExp) {
  // The same caption opens the question and, at the end, confirms it. In between the way of paying
  // is chosen and the consent ticked, without which nothing would be sent.
  await openApp('staff', 'KivoShopVendorOrderDetails', {orderid: dear().id});
  await press('গ্রহণ করুন', way);
  fireEvent.press(screen.getByRole('checkbox'));
  await press('গ্রহণ করুন');
}

test('an order goes from its acceptance to the courier and to its end, and both sides see it', async () => {
  await openApp('staff', 'KivoShopVendorManageOrders');
  // A customer's own order has nothing to be paid before its acceptance, so two presses are enough
  // and takebacktype is false.
  const order = orderAt(0, accounts.customer.id);
  fireEvent.press(screen.getAllByText('বিস্তারিত').at(0)!);
  await settle();
  await open(order);
  // The buyer's delivery address stays hidden until the order is accepted; the same check is
  // turned round further down.
  expect(shown('গ্রাহকের ডেলিভারি এড্রেস')).toBe(false);
  await press('গ্রহণ করুন');
  await press('গ্রহণ করুন');
  expect([order.status, here()]).toEqual([1, 'KivoShopVendorManageOrders']);
  expect(steps()).toEqual([
    expect.objectContaining({orderID: order.id, actionType: 'accept_vendor', takebacktype: false, paytype: 'voucher'}),
  ]);

  await open(order);
  expect(shown('গ্রাহকের ডেলিভারি এড্রেস')).toBe(true);
  await press('প্রোডাক্ট কুরিয়ার করে তার তথ্য দিন');
  await type({'কুরিয়ারের নাম লিখুন': 'Demo Courier', 'কুরিয়ারে দেওয়ার তারিখ লিখুন': '12 7 2026'});
  await press('সাবমিট');
  // Name and date are there but the slip is missing, so the form refuses before anything is
  // uploaded.
  expect([shown('কুরিয়ারের নাম, তারিখ এবং ডেলিভারি স্লিপ যুক্ত করুন'), asked('uploadcourierslip')]).toEqual([true, []]);
  await press('ডেলিভারি স্লিপ/স্ক্রিনশট আপলোড করুন', 'সাবমিট');
  expect([order.status, order.courierinfo]).toEqual([
    8,
    {name: 'Demo Courier', deliverydate: '12 7 2026', link: null, image: expect.stringMatching(/^pimage1/)},
  ]);
});

test('a link opens one of the tabs, and its title another', async () => {
  await openApp('staff', 'KivoShopVendorManageOrders', {screen: 'VendorOrder3'} as object);
  // Only the tab that was opened asks for its orders. The other one asks when its title is
  // pressed.
  expect([asked('VendorOrder3').length, asked('url?ProcessingOrder')]).toEqual([1, []]);
  await press('পেন্ডিং');
  expect(asked('url?ProcessingOrder').length).toBe(1);
});

test('an acceptance that costs something wants the consent, and takes the points that it names', async () => {
  await openApp('staff', 'KivoShopVendorOrderDetails', {orderid: dear().id});
  // Kept from before the acceptance: dear() looks for status 0 and would no longer find this order
  // afterwards.
  const [order, before] = [dear(), points()];
  await press('গ্রহণ করুন', 'গ্রহণ করুন');
  expect([shown('রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন'), steps()]).toEqual([true, []]);
  fireEvent.press(screen.getByRole('checkbox'));
  // Emptied after the question was opened, so the lack of points comes to light at the sending.
  sandbox.state.members[2].points.balancePayout = 0;
  await press('গ্রহণ করুন');
  expect(shown('পর্যাপ্ত ব্যালেন্স নেই')).toBe(true);
  await press('বন্ধ', 'বাতিল করুন');
  // The other question knows nothing of that.
  expect(shown('পর্যাপ্ত ব্যালেন্স নেই')).toBe(false);
  await press('বন্ধ');
  sandbox.state.members[2].points.balancePayout = before;
  await press('গ্রহণ করুন', 'গ্রহণ করুন');
  // The points have gone down, and the step names them as the means of payment.
  expect([order.status, points() < before, steps().at(-1)]).toEqual([
    1,
    true,
    expect.objectContaining({takebacktype: true, paytype: 'voucher'}),
  ]);
  await go('KivoShopVendorHistory');
  // The entry is in the history, and no amount on the screen has a minus behind the currency sign.
  expect([shown('অর্ডার গ্রহণ'), shown(/^৳ -/)]).toEqual([true, false]);
});

test('without an answer the order itself tells what has become of it', async () => {
  await openApp('staff', 'KivoShopVendorOrderDetails', {orderid: orderAt(5).id});
  const order = orderAt(5);
  // The sandbox carries the step out and loses the answer. The app has to ask for the order again,
  // see status 10 and take the button away, or the return could be accepted twice.
  sandbox.trouble('lost answer', 'orderAction', 1);
  await press('রিটার্ন গ্রহণ করুন', 'রিটার্ন প্রোডাক্ট বুঝে পেয়েছি');
  expect([order.status, here(), shown('রিটার্ন গৃহীত'), shown('রিটার্ন গ্রহণ করুন')]).toEqual([10, 'KivoShopVendorOrderDetails', true, false]);
});

describe('an acceptance that is paid at a gateway', () => {
  // Each row gives the gateway's name, the button that chooses it and what the recorded step has
  // to tell of the payment.
  test.each([
    ['Nagad', /^নগদ/, {trxid: expect.stringMatching(/^N/), sender: '01700000000', paytype: 'nagad'}],
    ['bKash', /^অন্যান্য/, {trxid: expect.stringMatching(/^T/), sender: '01700000000', paytype: 'bkash'}],
  ])('by %s is recorded though the vendor leaves at once, and takes no points', async (_, way, told) => {
    await openGateway(way);
    const [order, before] = [dear(), points()];
    await pay();
    // The payment is made but not yet recorded. Leaving at this moment is the point of the test:
    // the recording mustn't depend on the screen.
    expect([order.status, shown('অর্ডারটি সফলভাবে গৃহীত হয়েছে')]).toEqual([0, false]);
    await go('Home');
    await settle(2200);
    // The points are untouched, since the money came through the gateway, and the list holds
    // exactly one step, so the payment was recorded once.
    expect([order.status, points(), steps()]).toEqual([
      1,
      before,
      [expect.objectContaining({...told, orderID: order.id, takebackamount: order.takeback.toFixed(2)})],
    ]);
    // The recording in the background mustn't pull the vendor away from where they have gone.
    expect(here()).toBe('Home');
  });

  test('asks Nagad for the payer by the reference as its page writes it', async () => {
    await openGateway(/^নগদ/);
    const {fetch} = sandbox;
    const links: string[] = [];
    // Notes each address and passes the request on unchanged.
    sandbox.fetch = request => (links.push(request.url), fetch(request));
    const {source, onNavigationStateChange} = screen.UNSAFE_getByType('WebView' as never).props;
    // Puts an encoded slash into the reference. Decoded it would split the path of the request,
    // and encoded once more it would read %252F, so it has to arrive as it was written.
    const url = (await payAt(source.uri)).replace('payment_ref_id=', 'payment_ref_id=a%2Fb');
    // The page's change of address is reported by hand, and act() lets React finish the updates
    // that follow from it.
    act(() => onNavigationStateChange({url}));
    await settle(2200);
    expect(links.find(link => link.includes('verify/payment'))).toMatch(/\/a%2Fbref\w+$/);
  });

  test('asks for no second payment when the connection breaks behind it', async () => {
    await openGateway(/^নগদ/);
    const [order, before] = [dear(), points()];
    // The payer's number can't be had either.
    sandbox.trouble('no answer', 'verify/payment');
    // The payment succeeds at the gateway, but the first attempt to record it gets no answer, so
    // the order keeps status 0.
    sandbox.trouble('no answer', 'orderAction', 1);
    await pay();
    await settle(2200);
    expect([order.status, shown(/আবার পেমেন্ট করবেন না/)]).toEqual([0, true]);
    const data = {orderID: order.id, paytype: 'nagad', takebackamount: order.takeback.toFixed(2)} as const;
    // Opens the payment page for the same order directly. No web view may appear, since the app
    // remembers that this order has been paid.
    await go('KivoShopVendorPayGatewayScreen', {
      link: `http://localhost:4100/shop/pages/vendorpay_nagad_api.php?invoice=${order.Invoice}&amount=1`,
      data,
    });
    expect(screen.UNSAFE_queryAllByType('WebView' as never)).toEqual([]);
    await press('অর্ডারের বিস্তারিত', 'গ্রহণ করুন');
    // The question offers no way of paying any more; confirming it records the payment already
    // made.
    expect([shown(/আবার পেমেন্ট করতে হবে না/), screen.queryByText(/^নগদ/)]).toEqual([true, null]);
    await press('গ্রহণ করুন');
    expect([order.status, points(), here()]).toEqual([1, before, 'KivoShopVendorManageOrders']);
    // One payment exists in the sandbox and it is paid, so the second attempt at recording didn't
    // cost anything.
    expect(sandbox.state.payments.map(({paid}) => paid)).toEqual([true]);
    // The payer's number couldn't be found out, so the field is left out of the step altogether.
    expect('sender' in steps().at(-1)!).toBe(false);
  });

  test('is still known, with its transaction, when the buyer has cancelled meanwhile', async () => {
    await openGateway(/^নগদ/);
    const order = dear();
    await pay();
    // The order changes between the payment and its recording, so it can no longer be accepted,
    // though the money has gone.
    order.status = 2;
    await settle(2200);
    await press('অর্ডারের বিস্তারিত');
    await go('Home');
    await open(order);
    // Shown after a detour over another screen, so the transaction and its amount outlive the
    // payment page.
    expect([shown(`N${order.Invoice}`), shown(`৳ ${order.takeback}`)]).toEqual([true, true]);
    await press('সাপোর্ট সেন্টার');
    expect(here()).toBe('SupportDashboard');
  });

  test('stays open when it isn’t paid, and pays at no other address', async () => {
    await openGateway(/^নগদ/);
    await pay('Aborted');
    await settle(2200);
    expect([shown('আপনার পেমেন্ট টি সফল হয়নি'), steps()]).toEqual([true, []]);
    // Opens the acceptance once more and tells whether it warns of a payment whose result is
    // unknown.
    const warned = async () => {
      await open(dear());
      await press('গ্রহণ করুন');
      return shown(/পেমেন্টের ফলাফল জানা যায়নি/);
    };
    // An aborted payment has a known result, so there is nothing to warn of and another may be
    // started.
    expect(await warned()).toBe(false);
    // Left before the page has told anything, the second payment may have gone through.
    await press(/^নগদ/);
    fireEvent.press(screen.getByRole('checkbox'));
    await press('গ্রহণ করুন');
    await open(dear());
    await press('পেমেন্ট দেখুন');
    expect(await warned()).toBe(true);
    await press('জরুরি প্রয়োজনে সাপোর্ট সেন্টারে যোগাযোগ করুন');
    expect(shown(/পেমেন্টের ফলাফল জানা যায়নি/)).toBe(false);
    const data = {orderID: dear().id, paytype: 'nagad', takebackamount: '1.00'} as const;
    // The path is that of a payment page but the host is a foreign one, so no web view is opened
    // for it.
    await go('KivoShopVendorPayGatewayScreen', {link: 'https://evil.example/shop/pages/vendorpay_nagad_api.php?invoice=1', data});
    expect(screen.UNSAFE_queryAllByType('WebView' as never)).toEqual([]);
  });
});

test('holiday mode stands as it was wanted, also when an answer gets lost', async () => {
  await openApp('staff', 'KivoShopVendorEarningDashboard');
  // Gives back what the sandbox has stored beside what the switch shows, as the two can differ
  // when an answer is lost.
  const turn = async (on: boolean) => {
    fireEvent(screen.getByLabelText('হলিডে মোড'), 'valueChange', on);
    await settle();
    return [sandbox.state.shop.vendors[0].holiday, screen.getByLabelText('হলিডে মোড').props.on];
  };
  // The change is stored though its answer is lost, and the earnings can't be asked for either, so
  // the switch still shows the old state.
  sandbox.trouble('lost answer', 'updateHolidayStatus', 1);
  sandbox.trouble('no answer', 'vendorearnings', 1);
  expect(await turn(true)).toEqual([true, false]);
  // The switch doesn't know yet.
  expect(await turn(true)).toEqual([true, true]);
  // Had each request merely flipped the mode, the second turn to true would have switched it off.
  // It holds because the wanted state is what counts.
  expect(await turn(false)).toEqual([false, false]);
});
