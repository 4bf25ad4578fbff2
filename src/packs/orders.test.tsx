/*
 * Plays both sides of an order, the buyer's and the agent's, through the steps that move it from
 * one status to the next. Most tests leave a single order in the sandbox, open a screen, and then
 * change that order behind the app's back or make an answer fail. They check the sandbox's status
 * along with what the screen says, since the two may differ when an answer is lost.
 */
import {act, fireEvent, within} from '@testing-library/react-native';
import {AppState, FlatList} from 'react-native';
import type {PackOrder} from '../../sandbox/packRecords';
import {onArrival} from '../core/device/notifications';
import {asked, go, openApp, press, sandbox, screen, settle, shown} from '../../test/app';

/**
 * Nothing really scrolls in a test, so the list is told directly that its end was reached.
 */
const scrollDown = async () => {
  fireEvent(screen.UNSAFE_getAllByType(FlatList).at(-1)!, 'endReached');
  await settle();
};

/** The associate's only order, which waits for the agent unless it's told otherwise. */
function onlyOrder(more: Partial<PackOrder> = {}) {
  // The order is changed in place and returned, so a test can alter what the server knows, or read
  // what became of it, through the same object.
  const {packs} = sandbox.state;
  const order = packs.orders.find(({uid, status}) => uid === 1002 && status === 0)!;
  packs.orders = [order];
  return Object.assign(order, more);
}

const agent = () => openApp('staff', 'SpecialPackSellerDashboard');
const buyer = () => openApp('associate', 'RechargeSpecialPackTabScreen', {tab: 'pending'});

test('a buyer reads how each order ended, page by page, and sees one in full', async () => {
  // Makes the associate's last order a cancelled one with a balance of 0 before it and none after
  // it. The 0 must still be shown as an amount, while the missing one gets no row.
  Object.assign(
    sandbox.state.packs.orders.findLast(({uid}) => uid === 1002)!,
    {id: 900, status: 2, msg: 'নাম্বারটি সঠিক নয়', oldBl: 0, newBl: undefined},
  );
  await openApp('associate', 'SpecialPackHistoryScreen');
  expect([shown(/কারণ, নাম্বারটি সঠিক নয় । তাই/), shown('রিফান্ড হয়েছে')]).toEqual([true, true]);
  await scrollDown();
  // The first page starts from 0, and the next one continues after an order already shown. Both
  // ask for the finished statuses only.
  expect(asked('getSpecialPackHistory').map(({body}) => body)).toEqual([
    {fetchId: 0, fetchFor: '', uid: 1002, types: [2, 3, 5, 6]},
    {fetchId: expect.any(Number), fetchFor: 'after', uid: 1002, types: [2, 3, 5, 6]},
  ]);
  fireEvent.press(screen.getAllByText('বিস্তারিত')[0]);
  await settle();
  expect([shown('0 TK'), shown('Old Balance'), shown('New Balance')]).toEqual([true, true, false]);
});

const REASON = 'অর্ডারটি বাতিলের কারণ সিলেক্ট করুন...';
/**
 * The same caption stands at both ends: the first press opens the question, and the last confirms
 * it once a reason is chosen.
 */
const CANCEL = ['বাতিল করুন', REASON, 'নাম্বারটি সঠিক নয়', 'বাতিল করুন'];

describe('an order that waits', () => {
  // The last caption is the one that confirms. Without shows, the order is expected to leave the
  // list, and without told, no push may go out.
  type Case = {open: () => Promise<void>; status: number; captions: string[]; then: number; says: RegExp; shows?: string; told?: RegExp};
  // prettier-ignore
  const cases: Record<string, Case> = {
    'is sent by its agent': {
      open: agent, status: 0, captions: ['সফল করুন', 'হ্যাঁ'], then: 1, says: /Submitted for Customer/, shows: 'প্রাপ্তি স্বীকারের জন্য অপেক্ষমাণ', told: /সফল হয়ছে.*যাবেন।$/,
    },
    'is cancelled with a reason': {open: agent, status: 0, captions: CANCEL, then: 2, says: /অর্ডারটি বাতিল হয়েছে/, told: /ফেরত গিয়েছে.*ধন্যবাদ।$/},
    'is received': {open: buyer, status: 1, captions: ['পেয়েছি', 'হাঁ'], then: 3, says: /Successfully Completed/, shows: 'সফল হয়েছে'},
    'hasn’t come': {open: buyer, status: 1, captions: ['পাইনি', 'হাঁ'], then: 4, says: /double checking/, shows: 'ডাবল চেক'},
  };
  test.each(Object.entries(cases))('%s, and stands where it belongs then', async (_, {open, status, captions, then, says, shows, told}) => {
    const order = onlyOrder({status});
    await open();
    // Stops short of the confirming press, because opening the question may read the order too.
    // The failure set up next must hit only the reading that follows the step.
    await press(...captions.slice(0, -1));
    // The server's yes is enough to show it.
    sandbox.trouble('no answer', 'getSpecialPackOrderById', 1);
    await press(captions.at(-1)!);
    expect([order.status, shown(says), shown(shows ?? 'এখনো কোনো অর্ডার নেই')]).toEqual([then, true, true]);
    expect(order.msg).toBe(then === 2 ? 'নাম্বারটি সঠিক নয়' : '');
    // Only the agent's steps send the buyer a push. The buyer's own steps send none.
    expect(sandbox.state.pushes).toEqual(told ? [expect.objectContaining({to: 'relay-1002', body: expect.stringMatching(told)})] : []);
    // The seller's count is asked for once the buyer has received the pack, and after no other
    // step.
    expect(asked('SpecialPackSellerCount')).toHaveLength(then === 3 ? 1 : 0);
  });

  test('and has moved on meanwhile is shown as it is, and not touched', async () => {
    const order = onlyOrder();
    await agent();
    // Emptying the orders has to come last, since the order can't be found from then on.
    const tries: [now: () => void, text: RegExp][] = [
      [() => (order.status = 2), /অলরেডি বাতিল করা হয়েছে/],
      [() => (order.status = 1), /গ্রাহকের প্রাপ্তি স্বীকারের জন্য অপেক্ষমাণ রয়েছে/],
      [() => (sandbox.state.packs.orders = []), /প্যাকেজটি এখন আর নাই/],
    ];
    for (const [change, text] of tries) {
      // Each round puts the order back to waiting and reopens the screen, so the list shows a
      // button that's out of date by the time it's pressed.
      Object.assign(order, {status: 0});
      await go('Home');
      await go('SpecialPackSellerDashboard');
      change();
      await press('বাতিল করুন');
      expect([shown(text), shown('বাতিল করুন')]).toEqual([true, false]);
    }
    // Across all three rounds no cancellation was ever sent.
    expect(asked('vendorCancel')).toEqual([]);
  });

  test.each([
    ['agent', 0, 'বাতিল করুন', [REASON, 'নাম্বারটি সঠিক নয়', 'বাতিল করুন'], 2],
    ['buyer', 1, 'পেয়েছি', ['হাঁ'], 3],
  ] as const)(
    'is the one that was pressed, though its %s presses another while it is read anew',
    async (side, status, button, rest, then) => {
      const order = onlyOrder({status, number: '01711000001'});
      // A copy with a higher number, which puts it above the first in the list.
      const other = {...order, id: order.id + 1, number: '01711000002'};
      sandbox.state.packs.orders.push(other);
      await {agent, buyer}[side]();
      // The newest stands first. Its answer comes last.
      sandbox.trouble({late: 300}, 'getSpecialPackOrderById', 1);
      const [newest, older] = screen.getAllByText(button);
      fireEvent.press(newest);
      fireEvent.press(older);
      await settle(500);
      expect([shown(/01711000002 ./), shown(/01711000001 ./)]).toEqual([true, false]);
      await press(...rest);
      // The step must reach the order that was asked about and leave the other at its old status.
      expect([order.status, other.status]).toEqual([status, then]);
    },
  );

  test('shows in the badge of its tab, though the message about it came before the tabs were open', async () => {
    const order = onlyOrder();
    await openApp('associate', 'RechargeSpecialPackTabScreen');
    await go('Home');
    // Changed while the tabs are closed, so the badge can be right only if the count is asked for
    // on opening.
    order.status = 1;
    await go('RechargeSpecialPackTabScreen');
    expect(within(screen.getByRole('tab', {name: /পেন্ডিং/})).queryByText('1')).toBeTruthy();
  });

  test('is read anew when nobody knows what became of it, and a refusal leaves it as it was', async () => {
    const order = onlyOrder({status: 1});
    await buyer();
    // The server does mark the order as doubted, and the app can learn that only by reading it
    // again.
    sandbox.trouble('lost answer', 'userCancelSpacialPack', 1);
    await press('পাইনি', 'হাঁ');
    expect([shown(/তালিকায় দেখে নিন/), shown('ডাবল চেক')]).toEqual([true, true]);
    order.status = 1;
    await go('Home');
    await buyer();
    // The order is finished by now, so the server refuses. The question stays open until it's
    // declined, and the order is then gone from the open ones.
    order.status = 5;
    await press('পাইনি', 'হাঁ');
    expect(shown(/Error happened/)).toBe(true);
    await press('না');
    expect(shown('এখনো কোনো অর্ডার নেই')).toBe(true);
  });

  test('is counted once its buyer has received it, also when the answer is lost, but not when the server refuses', async () => {
    const order = onlyOrder({status: 1});
    await buyer();
    sandbox.trouble('lost answer', 'userAcceptSpacialPack', 1);
    await press('পেয়েছি', 'হাঁ');
    expect([order.status, asked('SpecialPackSellerCount').length]).toEqual([3, 1]);
    order.status = 1;
    await go('Home');
    await buyer();
    await press('পেয়েছি');
    // Changed between the question and the yes, so the request does reach the server and is turned
    // down there. That makes two requests to receive but still one count, the one from the lost
    // answer.
    order.status = 5;
    await press('হাঁ', 'না');
    expect([asked('userAcceptSpacialPack').length, asked('SpecialPackSellerCount').length]).toEqual([2, 1]);
  });

  test.each([
    [
      'a message tells what the other side has done',
      async () => act(async () => (onArrival as jest.Mock).mock.calls.forEach(([hear]) => hear({tag: 'SpacialRechargePack'}))),
    ],
    [
      'the person comes back from another app',
      async () => {
        // Goes through the background first, as a real return to the app does.
        for (const state of ['background', 'active'] as const)
          await act(async () => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, hear]) => hear(state)));
      },
    ],
  ])('changes in view when %s', async (_, happen) => {
    const order = onlyOrder();
    await buyer();
    // A waiting order offers its buyer no button. It appears once the status is 1, without leaving
    // the screen.
    expect(shown('পেয়েছি')).toBe(false);
    order.status = 1;
    await happen();
    await settle();
    expect(shown('পেয়েছি')).toBe(true);
  });
});
