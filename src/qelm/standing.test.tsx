/*
 * Runs the app against a sandbox server and checks what a person sees, which requests went out and
 * what the server has stored. Within a test the steps build on each other: a claim or a confirmed
 * parcel changes the sandbox's state, and later lines expect that change. The last test needs no
 * app, as it calls `productsOf` directly.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown} from '../../test/app';
import {navigation} from '../core/routes/openRoute';
import {productsOf} from './orders';

const back = async () => {
  act(() => navigation.goBack());
  await settle(50);
};

test('an associate sees what the month asks for, and takes a reached bonus once', async () => {
  // The sales fail on the first request alone, so the month's target must show beside the error,
  // and trying again must bring the stars.
  sandbox.trouble('no answer', 'getincentives', 1);
  await openApp('associate', 'QelmTabNavigation');
  expect([shown(/ক্রয় এর টার্গেট : 500 পয়েন্ট$/), shown('আপনার সেলস বোনাস দেখানো যাচ্ছে না।')]).toEqual([true, true]);
  await press('আবার চেষ্টা করুন');
  expect(screen.getAllByText('বোনাস নিন')).toHaveLength(2);
  // The server takes the claim but its answer is lost, so the member sees a failure and presses
  // again.
  sandbox.trouble('lost answer', 'claimReward', 1);
  await press('বোনাস নিন', 'বোনাস গ্রহণ করুন');
  await press('বোনাস নিন', 'বোনাস গ্রহণ করুন');
  // The servers go on offering it; they know that it's taken.
  expect(shown('এই বোনাসটি আগেই নেওয়া হয়েছে')).toBe(true);
  await press('বন্ধ', 'ইন্সেন্টিভ হিস্ট্রি');
  // Two presses must leave a single waiting claim for this member, or the lost answer would have
  // cost a second bonus.
  const [first] = screen.getAllByText(/^সেলস টার্গেট বোনাস \d$/).map(({props}) => props.children);
  expect([here(), first, sandbox.state.qelmClaims.filter(({status}) => status === 0)]).toEqual([
    'IncentiveDashboard',
    'সেলস টার্গেট বোনাস 2',
    [expect.objectContaining({uid: 1002})],
  ]);
});

test('customers see the goods and their orders alone', async () => {
  await openApp('customer', 'QelmTabNavigation');
  // The orders entry shows that the page is there, so the two missing texts aren't missing merely
  // because nothing has loaded.
  expect([shown('ইনকাম প্ল্যান'), shown(/ক্রয় এর টার্গেট/), shown('আমার অর্ডার')]).toEqual([false, false, true]);
  await press('অর্ডার করুন');
  expect(here()).toBe('QelmVendorsProduct');
});

test('leadership tells who is behind a level and what it brings, and a milestone is claimed once', async () => {
  await openApp('associate', 'QelmTabNavigation');
  await press('কেল্ম লিডারশীপ');
  // `level` gives this title to every place but 0, so the fourth button has to belong to a level
  // above the first.
  fireEvent.press(screen.getAllByText('বিক্রয় তালিকা')[3]);
  await settle();
  expect([shown('ডাউনলাইন লিডারশীপ মনিটরিং'), shown('Demo Member 26')]).toEqual([true, true]);
  await press('বন্ধ');
  // A performance bonus can't be claimed, so nothing offers it.
  fireEvent.press(screen.getAllByText('ধাপ 1')[0]);
  await settle();
  expect([shown('পারফরমেন্স (ধাপ 1)'), shown(/গ্রহণ করতে ক্লিক করুন/)]).toEqual([true, false]);
  await press('বন্ধ');
  // Index 0 is the performance target's step, tried above; index 1 is the first level's, whose
  // milestone can be claimed.
  const claim = async () => {
    fireEvent.press(screen.getAllByText('ধাপ 1')[1]);
    await settle();
  };
  await claim();
  await press(/গ্রহণ করতে ক্লিক করুন/);
  expect(shown('বোনাস অথবা গিফট নির্বাচন করুন')).toBe(true);
  // The first try went out without a choice and the server asked for one. Now the picker is
  // opened, the gift chosen and the claim sent again, hence two requests below, the first with an
  // empty `bonustype`.
  await press('বোনাস', 'গিফট', /গ্রহণ করতে ক্লিক করুন/);
  expect([shown('আপনার রিকুয়েস্ট গ্রহণ করা হয়েছে'), asked('claimLeadership').map(({body}) => body)]).toEqual([
    true,
    [
      {claimLeadership: 'level-1-1', bonustype: ''},
      {claimLeadership: 'level-1-1', bonustype: 'gift'},
    ],
  ]);
  // Opened again, the same milestone still shows its title but no longer offers the claim.
  await claim();
  expect([shown('এসোসিয়েট (ধাপ 1)'), shown(/গ্রহণ করতে ক্লিক করুন/)]).toEqual([true, false]);
});

test('a parcel shows its slip and where it is, until the member has it and says how it was', async () => {
  await openApp('customer', 'QelmMyOrders');
  // The order is found by its state and owner, so the test relies on no fixed id.
  const {id, Invoice} = sandbox.state.qelmOrders.find(({status, userid}) => status === 8 && userid === 1001)!;
  await go('QelmOrderDetails', {orderid: id});
  expect([shown('https://courier.kivo.example/track'), shown('ডেলিভারি স্লিপ দেখুন')]).toEqual([true, true]);
  await press('প্রোডাক্ট পেয়েছি', 'প্রোডাক্ট সঠিকভাবে পেয়েছি');
  // Confirming leads back to the orders, where the parcel has left the open tab; it turns up under
  // the finished ones.
  expect([here(), shown(`ইনভয়েস : ${Invoice}`)]).toEqual(['QelmMyOrders', false]);
  await press('সম্পন্ন');
  expect(shown(`ইনভয়েস : ${Invoice}`)).toBe(true);
  await go('QelmOrderDetails', {orderid: id});
  await press('প্রোডাক্টটির রিভিউ দিন');
  // The characters &, # and + have a meaning in a URL, so they would show whether the text gets to
  // the server unchanged.
  const text = 'ভালো & টাটকা #1 + সস্তা';
  fireEvent.changeText(screen.getByLabelText('প্রোডাক্ট টি সম্পর্কে আপনার মতামত বিস্তারিত লিখুন'), text);
  await press('4 ★', 'সাবমিট করুন');
  expect(sandbox.state.qelmOrders.find(order => order.id === id)!.review).toMatchObject({rated: 4, text, reply: null});
  await back();
  // The page is left and opened anew, so that it has to show the order as it is after the review.
  await go('QelmOrderDetails', {orderid: id});
  expect(shown('প্রোডাক্টটির রিভিউ দিন')).toBe(false);
});

test('a broken text costs an order’s names, not its list', () => {
  const order_details = '{"1":{"name":"Honey"},"3":{"name":"Soap"}}';
  // The cart's order decides, so pid 3 before "1" gives Soap, then Honey. An unknown pid, a null
  // item or broken details leave a dash in the item's place; a cart that is broken, missing or no
  // array gives no names.
  const cases: [texts: Parameters<typeof productsOf>[0], names: string[]][] = [
    [{order_details, cartitem: '[{"pid":3,"qnty":1},{"pid":"1","qnty":2}]'}, ['Soap', 'Honey']],
    [{order_details, cartitem: '[{"pid":2},null]'}, ['–', '–']],
    [{order_details: '{"1":', cartitem: '[{"pid":1}]'}, ['–']],
    [{order_details, cartitem: '[{"pid"'}, []],
    [{order_details: 'null', cartitem: '{}'}, []],
    [{}, []],
  ];
  for (const [texts, names] of cases) expect(productsOf(texts)).toEqual(names);
});
