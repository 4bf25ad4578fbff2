/*
 * Follows a buyer from the list of packs to a placed order, and compares what the screen says with
 * what the sandbox holds. The first group covers finding packs and refusing those that can't be
 * had. The second covers paying by voucher or through a gateway, including answers that fail or
 * get lost. The helpers share one pack, the one at ৳ 49, so the amounts below all follow from it.
 */
import {fireEvent} from '@testing-library/react-native';
import {FlatList} from 'react-native';
import {asked, go, here, openApp, pay, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {goBack} from '../core/routes/openRoute';

/**
 * New orders are added at the end, so the last one is the latest.
 */
const newest = () => sandbox.state.packs.orders.at(-1)!;
/**
 * Reads the sandbox's own record, not the screen, so it shows what was really taken.
 */
const balance = (id: number) => sandbox.state.members.find(({user}) => user.id === id)!.points.balancePayout;
/** The first pack that buyers see. */
const first = () =>
  sandbox.state.packs.packs.findLast(({operator, pack, adminblcok}) => operator === 'Robi' && pack === 'bundle' && !adminblcok)!;

const NEXT = 'পরবর্তী ধাপে যান';
const SUBMIT = 'সাবমিট করুন';

/** Orders the first pack, up to the preview. */
async function order(way = 'ভাউচার', number = '01812345678') {
  await press('৳ 49');
  await type({'মোবাইল নাম্বার': number});
  await press('গ্রাহকের বিভাগ', 'খুলনা', way, 'আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।', NEXT);
}

describe('the packs on offer', () => {
  test('are found by operator, kind and text, and none that is blocked by the platform', async () => {
    // Any blocked pack will do, as its code must not appear in the list.
    const blocked = sandbox.state.packs.packs.find(({adminblcok}) => adminblcok)!;
    await openApp('guest', 'SpecialPackCustomerScreen');
    expect([shown(`Code-${first().code}`), shown(`Code-${blocked.code}`)]).toEqual([true, false]);
    await press('গ্রামীণফোন', 'ইন্টারনেট');
    await type({'প্যাকেজ সার্চ করুন': '45 GB'});
    await settle(500);
    // The list itself is asked for by operator and kind, while the searched text travels in a
    // different request, checked next.
    expect(asked('getSpecialPack').at(-1)!.body).toEqual({fetchId: 0, fetchFor: '', operator: 'Grameen Phone', pack: 'internet'});
    expect(asked('UserPanel').at(-1)!.query).toMatchObject({
      UserPanelRechargePackegeSearch: '45 GB',
      operator: 'Grameen Phone',
      packeges: 'internet',
    });
    expect([shown(/^45 GB/), shown(/^10 GB/)]).toEqual([true, false]);
  });

  // Each change happens after the list was drawn. The pack is still there to be pressed, and only
  // a fresh look at it on the press can tell that it's gone or blocked.
  test.each([
    ['deleted', () => void (first().gone = true), /has been delete/],
    ['blocked by its agent', () => void (first().status = 0), /has been blocked/],
    ['blocked by the platform', () => void (first().adminblcok = 1), /has been blocked/],
  ])('open no form once they were %s', async (_, happen, text) => {
    await openApp('customer', 'SpecialPackCustomerScreen');
    happen();
    await press('৳ 49');
    expect([shown(text), here()]).toEqual([true, 'SpecialPackCustomerScreen']);
  });

  test('stay away while the platform sells none, and can be asked for again when nobody knows', async () => {
    // Only the first question about the switch fails, so the retry gets an answer and the packs
    // appear.
    sandbox.trouble('no answer', 'getRechargeOnOffStatus', 1);
    await openApp('customer', 'SpecialPackCustomerScreen');
    expect(shown('৳ 49')).toBe(false);
    await press('আবার চেষ্টা করুন');
    expect(shown('৳ 49')).toBe(true);
    // A status of 1 stands for closed here. Leaving and coming back makes the screen ask again.
    sandbox.state.switches.sppack.status = 1;
    await go('Home');
    await go('SpecialPackCustomerScreen');
    expect([shown('ড্রাইভ প্যাক সাময়িকভাবে বন্ধ আছে'), shown('৳ 49')]).toEqual([true, false]);
    // The end of nothing is always in view.
    const before = asked('getSpecialPack').length;
    // The event is fired by hand on the empty list, which must not ask for a next page.
    fireEvent(screen.UNSAFE_getAllByType(FlatList).at(-1)!, 'endReached');
    await settle();
    expect(asked('getSpecialPack')).toHaveLength(before);
  });
});

describe('an order', () => {
  // The pack costs 49 with a cashback of 2. A customer pays a tenth of that cashback less, 49 -
  // 0.2 = 48.8, and keeps 2951.2 of 3000. An associate pays the full 49 and keeps 2951.
  test.each([
    ['customer', 1001, 48.8, {isCustomer: 1, customeramount: 48.8}],
    ['associate', 1002, 49, {isCustomer: 0}],
  ] as const)('of a %s is paid once, waits with the others, and the agent hears of it', async (role, id, price, body) => {
    await openApp(role, 'SpecialPackCustomerScreen');
    await order();
    const button = screen.getAllByText(SUBMIT).at(-1)!;
    // Both presses come before anything settles, as a quick double tap would. The second must find
    // the first under way, or the order would be paid twice.
    fireEvent.press(button);
    fireEvent.press(button);
    await settle();
    const [sent, ...more] = asked('specialPackRequest');
    expect([sent.body, more]).toEqual([
      expect.objectContaining({...body, uid: id, vid: 1003, amount: 49, cashBack: 2, number: '01812345678', userLocation: 'Khulna'}),
      [],
    ]);
    expect(balance(id)).toBe(3000 - price);
    expect([here(), shown('01812345678')]).toEqual(['RechargeSpecialPackTabScreen', true]);
    expect(sandbox.state.pushes).toMatchObject([{to: 'relay-1003', data: {url: 'SpecialPackSellerDashboard', tag: 'SpacialRechargePack'}}]);
  });

  test('whose answer is lost has an unknown outcome, which the orders tell', async () => {
    await openApp('associate', 'SpecialPackCustomerScreen');
    await order();
    // The server carries out the request and only its answer goes missing. That's why the order is
    // in the list and the balance has dropped by 49 to 2951, although the form couldn't tell.
    sandbox.trouble('lost answer', 'specialPackRequest', 1);
    await press(SUBMIT);
    expect(shown('ফলাফল জানা যায়নি')).toBe(true);
    await press('হিস্ট্রি দেখুন');
    expect([here(), shown('01812345678'), balance(1002)]).toEqual(['RechargeSpecialPackTabScreen', true, 2951]);
  });

  // The first number is one digit short, the second has 11 digits but isn't a mobile number, and
  // the third case has 48 for a pack of 49.
  test.each([
    ['0181234567', {}, '১১ ডিজিটের মোবাইল নাম্বার দিন!'],
    ['01212345678', {}, 'Invalid Number!'],
    ['01812345678', {balancePayout: 48}, 'আপনার পর্যাপ্ত ভাউচার পয়েন্টস নেই। এখন আছে ৳ 48'],
  ])("for %s with %j isn't sent", async (number, points, text) => {
    Object.assign(sandbox.state.members[1].points, points);
    await openApp('associate', 'SpecialPackCustomerScreen');
    await order('ভাউচার', number);
    expect([shown(text), asked('specialPackRequest')]).toEqual([true, []]);
  });

  test.each(['নগদ', 'অন্যান্য'])("by %s is there once it's paid, and only then", async way => {
    // Counts only waiting orders, which have status 0. An order begun at the gateway must not be
    // among them until it's paid.
    const count = () => sandbox.state.packs.orders.filter(({status}) => status === 0).length;
    const before = count();
    await openApp('customer', 'SpecialPackCustomerScreen');
    await order(way);
    sandbox.trouble('no answer', 'rechargepostapi', 1);
    await press(SUBMIT);
    expect(shown(/আবার চেষ্টা করুন/)).toBe(true);
    // The failed try led back to the form, so both steps are gone through again.
    await press(NEXT, SUBMIT);
    expect(count()).toBe(before);
    await pay();
    // The voucher balance stays at 3000, since the money came through the gateway.
    expect([shown('অভিনন্দন !'), count(), newest().status, balance(1001)]).toEqual([true, before + 1, 0, 3000]);
    // The way back leads to the order, not to the form that made it.
    goBack();
    await settle();
    expect(here()).toBe('RechargeSpecialPackTabScreen');
  });
});
