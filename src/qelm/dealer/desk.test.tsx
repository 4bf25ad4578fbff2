/*
 * Plays the dealer's daily work against the sandbox server: the desk, handing over, sending by
 * courier, prices and asking for stock. Most checks look both at the screen and at the sandbox's
 * state or the requests it got. Several tests let an answer fail or get lost, to show that a step
 * is neither done twice nor reported wrongly. The tests pick their orders by status, so they
 * depend on the sandbox holding such orders at the start.
 */
import {fireEvent} from '@testing-library/react-native';
import {offersOf} from '../../../sandbox/qelmGoods';
import {asked, go, hand, here, openApp, press, sandbox, screen, settle, shown, type} from '../../../test/app';
import type {Photo} from '../../core/device/photos';

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///slip.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
// Puts a small blob into the form in place of the file, as the picked uri leads to none.
jest.mock('../../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

const DEALER = 1003;
/**
 * Gives the last order with that status as the sandbox's own object, so a later look at
 * order.status shows what the server has made of it. There must be one, or the tests fail on
 * undefined.
 */
const orderAt = (status: number) => sandbox.state.qelmOrders.findLast(order => order.status === status)!;
/**
 * The bodies of all steps posted so far; an empty list means that the server was never told to
 * change an order.
 */
const steps = () => asked('orderAction').map(({body}) => body);

test('the desk counts the orders, leads to each of their lists, and takes a banner', async () => {
  await openApp('staff', 'QelmVendorDashboard');
  expect([shown('MOHAKHALI DEALER POINT 1'), asked('getdealerstatus').length]).toEqual([true, 1]);
  // Each box on the desk has to open the list on its own tab, which shows in that tab's request
  // being made exactly once. The labels must match to the letter, down to the two spaces in the
  // last one.
  for (const [box, tab] of [
    ['পেন্ডিং অর্ডার', 'PendingOrder'],
    ['বাতিল অর্ডার', 'CanceledOrder'],
    ['সম্পন্ন  অর্ডার', 'CompleteOrder'],
  ] as const) {
    await press(box);
    expect([here(), asked(`qelmapi/${tab}`).length]).toEqual(['QelmVendorManageOrders', 1]);
    await go('QelmVendorDashboard');
  }
  await press('ডিলার পয়েন্ট নীতিমালা ও শর্তাবলী');
  expect(shown(/ইনভয়েস মিলিয়ে/)).toBe(true);
  await press('OK', 'ব্যানার আপলোড করুন', 'ব্যানার আপলোড করুন', 'আপলোড করুন');
  // The new picture has to be in the dealer's record on the server, not just on the screen.
  expect(sandbox.state.dealers.find(({uid}) => uid === DEALER)!.bannar_pic).toMatch(/^pimage1/);
});

test('goods that a member picks up are handed over once, after a question', async () => {
  // The comma makes the app open first and picks the order after that, so the id comes from the
  // state that this app works with.
  const {id} = (await openApp('staff', 'QelmVendorManageOrders'), orderAt(1));
  const order = sandbox.state.qelmOrders.find(one => one.id === id)!;
  await go('QelmVendorOrderDetails', {orderid: id});
  // Answering no to the question must leave the order alone: no step is posted.
  await press('গ্রাহক সরাসরি নিয়েছে', 'না');
  expect(steps()).toEqual([]);
  // The server carries out the step, but its answer is lost. The page stays, shows the new state
  // and no longer offers the button, so the goods can't be handed over a second time.
  sandbox.trouble('lost answer', 'orderAction', 1);
  await press('গ্রাহক সরাসরি নিয়েছে', 'গ্রাহক সরাসরি নিয়েছে');
  expect([order.status, here(), shown('গ্রাহক পেয়েছেন'), shown('গ্রাহক সরাসরি নিয়েছে')]).toEqual([4, 'QelmVendorOrderDetails', true, false]);
});

test('what was handed over is in the finished orders of both sides; the member reviews it, and the dealer answers', async () => {
  await openApp('staff', 'QelmVendorManageOrders');
  // The order has to be member 1001's, as the same order is looked up later in the customer's own
  // list.
  const {id, Invoice} = sandbox.state.qelmOrders.find(({status, userid}) => status === 1 && userid === 1001)!;
  await go('QelmVendorOrderDetails', {orderid: id});
  await press('গ্রাহক সরাসরি নিয়েছে', 'গ্রাহক সরাসরি নিয়েছে');
  // The two sides label the invoice differently, one in Latin and one in Bengali letters; either
  // counts.
  const listed = () => shown(`Invoice : ${Invoice}`) || shown(`ইনভয়েস : ${Invoice}`);
  // The dealer is led back to the list, whose first tab holds orders in progress, so the finished
  // one mustn't be there any more.
  expect([here(), listed()]).toEqual(['QelmVendorManageOrders', false]);
  await press('সম্পন্ন');
  expect(listed()).toBe(true);

  // From here on the same sandbox is used by the member, who has to find the order under the
  // finished ones, too.
  await hand('customer', 'QelmMyOrders');
  expect(listed()).toBe(false);
  await press('সম্পন্ন');
  expect(listed()).toBe(true);
  await go('QelmOrderDetails', {orderid: id});
  await press('প্রোডাক্টটির রিভিউ দিন  ');
  await type({'প্রোডাক্ট টি সম্পর্কে আপনার মতামত বিস্তারিত লিখুন  ': 'খুব ভালো'});
  await press('সাবমিট করুন');

  await hand('staff', 'QelmVendorRatingScreen');
  expect(shown('খুব ভালো')).toBe(true);
  // The ampersand has to survive the way to the server: in a form or query it would end the value
  // if it weren't escaped.
  fireEvent.changeText(screen.getAllByLabelText('এই রিভিউ রিপ্লে দিন')[0], 'আবার আসবেন & ধন্যবাদ');
  fireEvent.press(screen.getAllByText('রিপ্লে')[0]);
  await settle();
  expect([sandbox.state.qelmOrders.find(order => order.id === id)!.review!.reply, shown('আবার আসবেন & ধন্যবাদ')]).toEqual([
    'আবার আসবেন & ধন্যবাদ',
    true,
  ]);
});

test('a parcel goes out with its slip, and what was typed of it stays after a refusal', async () => {
  await openApp('staff');
  const order = orderAt(1);
  await go('QelmVendorOrderDetails', {orderid: order.id});
  await press('কুরিয়ার তথ্য দিন');
  await type({'কুরিয়ারের নাম লিখুন': 'Demo Courier', 'কুরিয়ারে দেওয়ার তারিখ লিখুন': '12-07'});
  // Name and date are there but the slip isn't, so the form complains and uploads nothing.
  await press('সাবমিট');
  expect([shown('কুরিয়ারের নাম, তারিখ এবং ডেলিভারি স্লিপ যুক্ত করুন'), asked('uploadcourierslip')]).toEqual([true, []]);
  await press('ডেলিভারি স্লিপ/স্ক্রিনশট আপলোড করুন');
  // The slip goes up before the step is posted. When the upload fails, no step may follow, or the
  // order would count as sent without its slip.
  sandbox.trouble('no answer', 'uploadcourierslip', 1);
  await press('সাবমিট');
  expect(steps()).toEqual([]);
  // Nothing is typed again here: the form opens with the name, date and slip from before, and the
  // record below must hold them.
  await press('কুরিয়ার তথ্য দিন', 'সাবমিট');
  expect([order.status, here(), order.courierinfo]).toEqual([
    8,
    'QelmVendorManageOrders',
    {name: 'Demo Courier', deliverydate: '12-07', link: null, image: expect.stringMatching(/^pimage1/)},
  ]);
  await go('QelmVendorOrderDetails', {orderid: order.id});
  expect([shown('Demo Courier'), shown('কুরিয়ার তথ্য দিন')]).toEqual([true, false]);
});

test('prices show the charge in whole taka, and nobody’s address before the goods are there', async () => {
  await openApp('staff');
  const order = orderAt(0);
  // A charge of 60.5 is shown as 61, and the goods as 99, so that both add up to the 160 on the
  // page. At status 0 the address has to stay hidden.
  Object.assign(order, {items: [{pid: 1, id: 1, qnty: 1}], deliveryCharge: 60.5});
  await go('QelmVendorOrderDetails', {orderid: order.id});
  expect([shown('99 টাকা'), shown('61 টাকা'), shown('160 টাকা'), shown('গ্রাহকের ডেলিভারি এড্রেস')]).toEqual([true, true, true, false]);
});

test('stock that is asked for comes, is confirmed once, and can then be bought by members', async () => {
  await openApp('staff', 'QelmVendorDashboard');
  // A good that the dealer doesn't stock yet counts as 0, so that the later sums work for it as
  // well.
  const stockOf = (id: number) => offersOf(sandbox.state, DEALER).find(good => good.id === id)?.stock ?? 0;
  const before = [stockOf(1), stockOf(2)];
  await press('নতুন পণ্য কিনুন', 'কোটেশন সাবমিট করুন');
  expect([shown('প্রোডাক্ট অথবা প্যাকেজ নির্বাচন করুন'), screen.getAllByText('নোট এবং এড্রেস প্রয়জন').length]).toEqual([true, 2]);
  await press('প্রোডাক্ট লিস্ট', 'Black Seed Honey', 'Green Tea', 'Herbal Soap Box');
  // The Bengali digits ১২ have to arrive as 12. The 0 is there to be refused later, since a
  // quantity must be at least 1.
  await type({'পরিমাণ: Black Seed Honey': '১২', 'পরিমাণ: Green Tea': '0'});
  await press('বাদ দিন: Herbal Soap Box', 'OK', 'প্যাকেজ লিস্ট', 'Family Box');
  await type({'পরিমাণ: Family Box': '3'});
  await press('OK');
  await type({'নোট লিখুন': 'দ্রুত পাঠান', 'ডেলিভারি ঠিকানা': 'House 12'});
  // Whoever looks up what is left finds it all as it was.
  await go('QelmVendorDashboard');
  await press('ম্যানেজ প্রোডাক্ট');
  await go('QelmVendorDashboard');
  await press('নতুন পণ্য কিনুন');
  // The draft has outlived leaving the page, and its 0 for Green Tea now stops the request before
  // anything is sent.
  await press('কোটেশন সাবমিট করুন');
  expect([shown('প্রতিটির পরিমাণ লিখুন, অন্তত ১'), asked('quotationrequest')]).toEqual([true, []]);
  await type({'পরিমাণ: Green Tea': '5'});
  await press('কোটেশন সাবমিট করুন');
  // In the cart, id is merely the place in the list, while pid is the good's own id. The soap that
  // was taken out again leaves no gap: the places run 0, 1, 2.
  const [{body}] = asked('quotationrequest');
  expect([here(), body.note, body.address, JSON.parse(body.cartitem)]).toEqual([
    'QelmVendorDashboard',
    'দ্রুত পাঠান',
    'House 12',
    [
      {id: 0, name: 'Black Seed Honey', pid: 1, quantity: '12', type: 'product', unique: 'QP-101'},
      {id: 1, name: 'Green Tea', pid: 2, quantity: '5', type: 'product', unique: 'QP-102'},
      {id: 2, name: 'Family Box', pid: 502, quantity: '3', type: 'package', unique: 'QX-502'},
    ],
  ]);

  const {id} = sandbox.state.quotations.at(-1)!;
  // The company's side of the request has to be played before the dealer can confirm that the
  // goods have come.
  await sandbox.play('settle', {quotation: id});
  // A text that can't be read costs its own lines alone.
  sandbox.state.quotations[0].cart = '[{';
  await go('QelmPurchaseRequest');
  // Opens the details of the request at that place, counted from the end if negative, and tells
  // whether its arrival can be confirmed.
  const open = async (place: number) => {
    fireEvent.press(screen.getAllByText('বিস্তারিত').at(place)!);
    await settle();
    return shown('প্রোডাক্ট পেয়েছি ');
  };
  // The oldest request is last in the list and has the broken text. Its details still open with
  // the total, and there's nothing to confirm.
  expect([await open(-1), shown('Total')]).toEqual([false, true]);
  await press('Close');
  expect([await open(0), shown('12 Pcs')]).toEqual([true, true]);
  // The stock has grown by 12 and 5 although the answer was lost. Opened again, the request no
  // longer offers the button, so it can't be booked twice.
  sandbox.trouble('lost answer', 'ReceiveQelmProduct', 1);
  await press('প্রোডাক্ট পেয়েছি ');
  expect([stockOf(1), stockOf(2)]).toEqual([before[0] + 12, before[1] + 5]);
  expect(await open(0)).toBe(false);
});
