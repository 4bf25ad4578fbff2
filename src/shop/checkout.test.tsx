/*
 * Walks orders through the rendered app against a sandbox shop: from a product's page over the
 * form and the address to the preview, and on to payment. `order` opens the app in a role and
 * `fill` takes it to the preview; there `choose` picks how to pay and agrees to the policy,
 * CONFIRM opens a question and `confirm` answers it. The outcome is read from the open route, the
 * texts on the screen and the sandbox's own orders and points. `placed` cuts off 68 orders, so a
 * test needs a sandbox that starts with those again.
 */
import {onlineManager} from '@tanstack/react-query';
import {act, fireEvent} from '@testing-library/react-native';
import {OTP} from '../../sandbox/appStart';
import {change, productOf} from '../../sandbox/shopProducts';
import {asked, go, here, openApp, pay, press, sandbox, screen, settle, shown, type, type Role} from '../../test/app';
import {plain} from '../core/device/store';
import {navigation} from '../core/routes/openRoute';

/**
 * Reads the balance at the moment of the call, so the one to compare with has to be taken before
 * the order. Throws for an id that no member has.
 */
const points = (id: number) => sandbox.state.members.find(({user}) => user.id === id)!.points.balancePayout;
/** Orders beyond those that have been there from the beginning. */
const placed = () => sandbox.state.shopOrders.slice(68);
const back = async () => {
  act(() => navigation.goBack());
  await settle(50);
};

/** Goes from a product's page to the last step of its order. */
async function order(as: Role, {price = ''} = {}) {
  await openApp(as);
  await fill(2, price);
}
/**
 * Needs an open app, so that a second order can follow a first one. `kind` holds captions that are
 * pressed in turn, a field and then its option, such as 'সাইজ', 'XL'. With an empty `price` the
 * price field isn't touched. The check at the end makes a test fail here, and not somewhere later,
 * if the preview wasn't reached.
 */
async function fill(item: number, price = '', kind: string[] = []) {
  await go('KivoShopProductDetailsScreenNew', {item});
  await press('অর্ডার করুন');
  await settle(50);
  await press(...kind);
  if (price) await type({'বিক্রয় মূল্য (প্রতি আইটেম)': price});
  await press('পরবর্তী ধাপে যান');
  await type({
    'গ্রাহকের নাম': 'Demo Receiver',
    'গ্রাহকের সম্পূর্ণ ঠিকানা': 'House 12',
    'গ্রাহকের ফোন নম্বর ': '01744444444',
    'বিকল্প ফোন নম্বর ': '01755555555',
  });
  await press('গ্রাহকের জেলা নির্বাচন করুন ', 'Gazipur', 'পরবর্তী ধাপে যান ');
  await settle(50);
  expect([here(), shown('ডেলিভারি এড্রেস')]).toEqual(['KivoShopPreviewScreen', true]);
}
/**
 * The preview's button, which asks before anything is ordered; the question has its own button,
 * which `confirm` presses. Where this one is absent, the preview offers no payment.
 */
const CONFIRM = 'অর্ডার কনফার্ম করুন ';
const choose = (way: string) => press(way, 'আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।');
const confirm = async () => {
  await press('কনফার্ম করুন');
  await settle(50);
};

test('voucher points pay the delivery, once for one decision', async () => {
  const before = points(1001);
  await order('customer');
  await press(CONFIRM);
  expect(shown('রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন')).toBe(true);
  await choose('ভাউচার ');
  await press(CONFIRM);
  // Both taps come before the dialog is gone.
  const yes = screen.getByText('কনফার্ম করুন');
  // Nothing is awaited between the two presses, so the second meets the same dialog. If both
  // counted, there would be two orders and the balance would fall by 120 instead of 60.
  fireEvent.press(yes);
  fireEvent.press(yes);
  await settle(50);
  expect([here(), placed().map(({status, paytype}) => [status, paytype]), points(1001)]).toEqual([
    'KivoShopSuccessScreen',
    [[0, 'voucher']],
    before - 60,
  ]);
  await back();
  expect(shown('আপনার অর্ডার টি সফল হয়েছে ')).toBe(true);
  await press('আমার অর্ডার');
  expect([here(), shown(`ইনভয়েস : ${placed()[0].Invoice}`), placed().length]).toEqual(['KivoShopMyOrders', true, 1]);
});

test('a size can be taken back; a product that has none says so', async () => {
  await openApp('customer', 'KivoShopProductDetailsScreenNew', {item: 1});
  await press('অর্ডার করুন');
  await settle(50);
  await press('সাইজ', 'XL');
  expect(shown('XL')).toBe(true);
  // Opens the list again; its option 'Select' stands for no size and takes XL back.
  await press('সাইজ');
  fireEvent.press(screen.getByRole('option', {name: 'Select'}));
  expect(shown('XL')).toBe(false);
  await go('KivoShopProductDetailsScreenNew', {item: 4});
  await press('অর্ডার করুন');
  await settle(50);
  expect(screen.getByLabelText('সাইজ')).toBeDisabled();
});

test.each([false, true])('after one order (paid: %s) the next one is for the product that was pressed', async paid => {
  await order('customer');
  if (paid) {
    await choose('ভাউচার ');
    await press(CONFIRM);
    await confirm();
    // The first step back leads from the success page to the preview, the second to the product's
    // page, since `leaveCheckout` has taken the two form steps between them out of the history.
    await back();
    await back();
    // The way through the form is over.
    expect(here()).toBe('KivoShopProductDetailsScreenNew');
  }
  await go('Home');
  // 0 after an unpaid first order and 1 after a paid one; cutting at it leaves the orders that the
  // second round has placed. One that still showed product 2 would appear here as [2].
  const before = placed().length;
  await fill(9);
  await choose('ভাউচার ');
  await press(CONFIRM);
  await confirm();
  expect([
    here(),
    placed()
      .slice(before)
      .map(({pid}) => pid),
  ]).toEqual(['KivoShopSuccessScreen', [9]]);
});

test('when the answer gets lost, the orders tell what became of it', async () => {
  await order('customer');
  await choose('ভাউচার ');
  await press(CONFIRM);
  // The sandbox takes the order but its answer doesn't arrive, so the preview can't tell success
  // from failure and points to the history, where the invoice is found.
  sandbox.trouble('lost answer', 'kivoapipost', 1);
  await confirm();
  expect([here(), shown('ফলাফল জানা যায়নি')]).toEqual(['KivoShopPreviewScreen', true]);
  await press('হিস্ট্রি দেখুন');
  expect([here(), shown(`ইনভয়েস : ${placed()[0].Invoice}`)]).toEqual(['KivoShopMyOrders', true]);
});

test.each([false, true])('whoever goes back while the answer is late (and forth: %s) hears of the order all the same', async forth => {
  await order('customer');
  await choose('ভাউচার ');
  await press(CONFIRM);
  sandbox.trouble({late: 1500}, 'kivoapipost', 1);
  // Pressed without waiting for the answer, which takes 1500 ms, so that the test can go back
  // while the request is under way.
  act(() => void fireEvent.press(screen.getByText('কনফার্ম করুন')));
  await settle(50);
  await back();
  expect(here()).toBe('KivoShopAddressScreen');
  if (forth) await press('পরবর্তী ধাপে যান ');
  // Outlasts the 1500 ms. The address step counts as still being in the checkout for
  // `endCheckout`, so the success page opens from there as well as from the preview.
  await settle(1600);
  expect([here(), placed().length]).toEqual(['KivoShopSuccessScreen', 1]);
  await back();
  // What is paid isn’t offered once more.
  expect([shown('আপনার অর্ডার টি সফল হয়েছে '), shown(CONFIRM)]).toEqual([forth, false]);
});

test('a late answer leads nobody away from something else, such as the next order, which asks anew who gets it', async () => {
  await order('customer');
  await choose('ভাউচার ');
  await press(CONFIRM);
  sandbox.trouble({late: 2000}, 'kivoapipost', 1);
  act(() => void fireEvent.press(screen.getByText('কনফার্ম করুন')));
  await settle(50);
  // The same product as before, on a newly opened page. `beginCheckout` compares the page and not
  // only the id, which is why the receiver's name is empty although product 2 already had one.
  await go('KivoShopProductDetailsScreenNew', {item: 2});
  await press('অর্ডার করুন');
  await settle(50);
  await press('পরবর্তী ধাপে যান');
  const name = () => screen.getByLabelText('গ্রাহকের নাম').props.value;
  expect(name()).toBe('');
  await type({'গ্রাহকের নাম': 'Next Receiver'});
  // The first order's answer arrives during this wait. Its checkout number is no longer the
  // latest, so `endCheckout` drops no steps and the buyer stays at the address; a message on that
  // page tells of the success.
  await settle(2000);
  expect([here(), shown('আপনার অর্ডার টি সফল হয়েছে'), placed().length]).toEqual(['KivoShopAddressScreen', true, 1]);
  await back();
  await press('পরবর্তী ধাপে যান');
  // The late answer belongs to the former order, so it must neither mark this one as sent nor take
  // away the name typed for it.
  expect(name()).toBe('Next Receiver');
});

test('a gateway’s order counts once it’s paid; who hasn’t paid, or couldn’t, has all ways to pay again', async () => {
  await order('customer');
  await choose('নগদ ');
  await press(CONFIRM);
  await confirm();
  expect([here(), placed().map(({status}) => status)]).toEqual(['NagadGetwayShop', [-1]]);
  await back();
  // Until they answer, only the same payment may go on.
  expect(shown(CONFIRM)).toBe(false);
  // Says that nothing was paid, which brings the ways to pay back, and takes another one. The
  // agreement isn't pressed again, as the one given at the start still holds.
  await press('পেমেন্ট করিনি', 'অন্যান্য ', CONFIRM);
  await confirm();
  expect([here(), placed().length]).toEqual(['BkashGatewayShop', 2]);
  await pay('Failed');
  await back();
  await press(CONFIRM);
  await confirm();
  await pay();
  // Each confirmed attempt has made an order of its own: the one left at the first gateway and the
  // one whose payment failed stay at -1, and the paid third one has 0.
  expect([shown('আপনার অর্ডার টি সফল হয়েছে '), placed().map(({status}) => status)]).toEqual([true, [-1, -1, 0]]);
  await back();
  await press('আমার অর্ডার');
  expect(here()).toBe('KivoShopMyOrders');
});

test('whoever looks whether an order left in silence is paid finds no second payment of it on the way back', async () => {
  await order('customer');
  await choose('নগদ ');
  await press(CONFIRM);
  await confirm();
  await back();
  await press('পেমেন্ট দেখুন');
  expect(here()).toBe('KivoShopMyOrders');
  await back();
  expect([here(), shown(/^পেমেন্টের ফলাফল জানা যায়নি/), shown('পরবর্তী ধাপে যান'), shown(CONFIRM)]).toEqual([
    'KivoShopPreviewScreen',
    true,
    false,
    false,
  ]);
});

test('a guest orders with the code from an SMS, which goes out with the question alone', async () => {
  await order('guest');
  // Without the agreement CONFIRM stops before the question, so no SMS may have been asked for
  // yet.
  await press('নগদ', CONFIRM);
  expect(asked('sendnumberverifyotp')).toEqual([]);
  await press('আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।', CONFIRM);
  await type({'৬ ডিজিটের ওটিপি টি লিখুন': '000000'});
  await confirm();
  expect([shown('ও টি পি সঠিক নয়'), placed()]).toEqual([true, []]);
  await press('বাতিল করুন');
  // Breaks the step after the order: the shop stores it, but the request for the payment page gets
  // no answer.
  sandbox.trouble('no answer', 'shop_nagad_api', 1);
  await press(CONFIRM);
  // The first code still counts.
  expect(asked('sendnumberverifyotp').length).toBe(1);
  await type({'৬ ডিজিটের ওটিপি টি লিখুন': OTP});
  await confirm();
  // The shop has taken the order; only its payment page is missing.
  expect([here(), placed().length]).toEqual(['KivoShopPreviewScreen', 1]);
  // Asks for the payment page of the order that exists already. No question and no code come in
  // between, and the single entry checked below shows that no second order was made.
  await press(CONFIRM);
  await settle(50);
  await pay();
  expect([placed().map(({status, paytype}) => [status, paytype]), shown('আপনার অর্ডার টি সফল হয়েছে ')]).toEqual([[[0, 'online']], true]);
  await back();
  expect([shown('আপনার অর্ডার টি সফল হয়েছে '), shown(CONFIRM), shown('পরবর্তী ধাপে যান')]).toEqual([true, false, false]);
});

test('a reseller asks a price within the limits, and is told to have the advance first', async () => {
  await order('associate');
  await choose('ভাউচার ');
  await press(CONFIRM);
  expect(shown(/গ্রাহক থেকে ডেলিভারি চার্জ এর টাকা এডভান্স পেমেন্ট/)).toBe(true);
  await confirm();
  // `userstatus` 1 is what `handOver` stores for a member who buys as a reseller; it has to arrive
  // with the order.
  expect(placed()[0]).toMatchObject({userstatus: 1, status: 0});
});

test.each([
  ['customer', 1050],
  ['associate', 1800],
] as const)('a sum that is out of date is refused, and a %s then pays what it costs today', async (as, today) => {
  await order(as);
  // Comes after `order`, so the preview still holds the former price while the sandbox already has
  // the new one. Changed any earlier, the form would start with today's price and nothing would be
  // refused.
  change(sandbox.state, productOf(sandbox.state, 2)!, {discount: '30'});
  await choose('ভাউচার ');
  await press(CONFIRM);
  await confirm();
  expect([shown('প্রোডাক্ট টির মূল্য মিলছে না। আবার চেষ্টা করুন'), shown(`= ${today} টাকা`), placed()]).toEqual([true, true, []]);
  // The refusal has placed nothing and put today's sum on the preview. Way and agreement are
  // chosen again, and this time the sums match.
  await choose('ভাউচার ');
  await press(CONFIRM);
  await confirm();
  expect([here(), placed().length]).toEqual(['KivoShopSuccessScreen', 1]);
});

test('what a reseller asks is never changed for them: a price that is no longer possible leads back to it', async () => {
  await openApp('associate');
  await fill(2, '1150', ['সাইজ', 'XL']);
  change(sandbox.state, productOf(sandbox.state, 2)!, {customer_price: 1700});
  await choose('ভাউচার ');
  await press(CONFIRM);
  await confirm();
  // The message names the price that was asked instead of the general one about a sum that doesn't
  // match, and CONFIRM is gone: trying again with 1150 couldn't succeed.
  expect([shown(/৳ 1,150 মূল্যে বিক্রি করা যাবে না/), shown(/মূল্য মিলছে না/), shown(CONFIRM), placed()]).toEqual([true, false, false, []]);
  await press('নতুন মূল্য লিখুন');
  const price = 'বিক্রয় মূল্য (প্রতি আইটেম)';
  expect([here(), screen.getByLabelText(price).props.value]).toEqual(['KivoShopCheckoutScreen', '1150']);
  // 1150 is still in the field and is checked against the new limits, so this press has to stay on
  // the same page.
  await press('পরবর্তী ধাপে যান');
  expect(here()).toBe('KivoShopCheckoutScreen');
  await type({[price]: '1600'});
  // Who gets it is still there.
  await press('পরবর্তী ধাপে যান', 'পরবর্তী ধাপে যান ');
  await settle(50);
  await choose('ভাউচার ');
  await press(CONFIRM);
  await confirm();
  // Size and address have survived the way back to the price, and the list has one entry, so the
  // refused attempt left no order behind.
  expect(placed()).toEqual([expect.objectContaining({size: 'XL', address: 'House 12'})]);
});

test('another address begins with the one that was typed, and brings its own delivery charge', async () => {
  await order('guest');
  expect(shown('= 60 টাকা')).toBe(true);
  await press('এড্রেস পরিবর্তন ');
  expect([here(), screen.getByLabelText('গ্রাহকের নাম').props.value]).toEqual(['KivoShopAddressScreen', 'Demo Receiver']);
  // Also for whoever has gone back to order two of them.
  await back();
  await press('পরবর্তী ধাপে যান');
  expect([here(), screen.getByLabelText('গ্রাহকের নাম').props.value]).toEqual(['KivoShopAddressScreen', 'Demo Receiver']);
  await press('গ্রাহকের জেলা নির্বাচন করুন ', 'Dhaka', 'পরবর্তী ধাপে যান ');
  await settle(50);
  // For product 2 the charge is 60 to Gazipur and 120 to Dhaka. A sum still at 60 would mean that
  // the preview kept the former district's charge.
  expect([here(), shown('= 120 টাকা')]).toEqual(['KivoShopPreviewScreen', true]);
});

test('an address that changes below the preview, as after a reload, is the one that is sent, with its own charge and all that was chosen', async () => {
  await openApp('customer');
  await fill(1, '', ['সাইজ', 'XL', 'কালার', 'নীল']);
  // Takes the receiver's fields out of the preview's parameters; `rest` carries on whatever else
  // the form has passed along. In the next call `district` comes after the spread, so Dhaka wins
  // over the one chosen before.
  const {formname, formaddress, formcontact, formcontact2, ...rest} = navigation.getCurrentRoute()!.params as Record<string, string>;
  await go('KivoShopPreviewScreen', {...rest, formname, formaddress: 'House 99', formcontact, formcontact2, district: 'Dhaka'} as never);
  await choose('ভাউচার ');
  await press(CONFIRM);
  await confirm();
  expect(placed()).toEqual([
    expect.objectContaining({
      address: 'House 99',
      location: 'Dhaka',
      deliveryCharge: 60,
      contact2: '01755555555',
      size: 'XL',
      color: 'নীল',
    }),
  ]);
});

test('a product’s late answer, or one that comes again when the network is back, leaves alone what is being ordered', async () => {
  await openApp('guest', 'KivoShopMainScreen');
  // The answer for product 9 is still on its way when product 2 is opened, and arrives before the
  // last check. If it were handed over then, the checkout would hold product 9.
  sandbox.trouble({late: 300}, 'getSingleProductDetails=9', 1);
  await go('KivoShopProductDetailsScreenNew', {item: 9});
  await back();
  await go('KivoShopProductDetailsScreenNew', {item: 2});
  await press('রিভিউ দেখুন');
  sandbox.trouble('no answer', 'getSingleProductDetails=2', 2);
  await back();
  await press('অর্ডার করুন');
  // Going offline and online again makes the query library load its active queries anew, which is
  // the second way in which a product could be handed over during an order.
  await act(async () => [false, true].forEach(online => onlineManager.setOnline(online)));
  await settle(400);
  expect([here(), JSON.parse((await plain.get('productinfo'))!).ID]).toEqual(['KivoShopCheckoutScreen', 2]);
});

test('another product that was opened meanwhile isn’t ordered in its place', async () => {
  // Leaves product 9 as the one that was opened last, while the preview below is for `pid` 2. The
  // preview has to notice the difference and lead to the product instead of offering payment.
  await openApp('customer', 'KivoShopProductDetailsScreen', {item: 9});
  await go('KivoShopPreviewScreen', {
    pid: 2,
    qnty: 1,
    size: '',
    color: '',
    inputprice: 0,
    currentImage: '',
    totalproductprice: 1,
    orderamount: 1,
    totalincome: 0,
    cashback: 0,
    formname: 'a',
    formaddress: 'b',
    district: 'Dhaka',
    formcontact: '01744444444',
    formcontact2: '01755555555',
  });
  await settle(50);
  expect(shown(CONFIRM)).toBe(false);
  await press('পণ্যটি দেখুন');
  expect(here()).toBe('KivoShopProductDetailsScreenNew');
});
