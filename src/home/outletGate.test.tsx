/*
 * Tests who may enter the outlets: a customer is led to the payment page until a payment counts
 * for them, and to the shop afterwards. The tests pay through a payment service or with points,
 * look at the mark stored under outletPaid, and hand the phone to another member to see that the
 * payment stays with its owner.
 */
import {act} from '@testing-library/react-native';
import {asked, go, hand, here, openApp, pay, press, sandbox, settle, shown} from '../../test/app';
import {plain} from '../core/device/store';
import {goBack} from '../core/routes/openRoute';
import {NavigateScreen} from './NavigateScreen';

/** What opens for a customer who asks for the outlets. */
async function toOutlets() {
  await go('Home');
  // The result isn't awaited; the short settle below gives the gate time to choose a page.
  void NavigateScreen('LocalOutletShop');
  await settle(50);
  return here();
}
const CLOSED = 'OutletPaymentScreen',
  OPEN = 'LocalOutletShop';
const PAID = 'আপনার আউটলেট সাবস্ক্রিপশন সফল হয়েছে';
/**
 * Reads the sandbox anew at each call, so later checks see what a payment has taken.
 */
const points = () => sandbox.state.members[0].points;

/** Another customer who uses the same phone. */
function neighbour() {
  const {user} = sandbox.state.members.find(member => member.user.id === 1002)!;
  Object.assign(user, {status: 0});
}

test.each(['বিকাশ', 'নগদ'])('whoever pays for the outlets by %s passes from then on, but not the next user of the phone', async way => {
  neighbour();
  await openApp('customer');
  expect([await toOutlets(), shown('৳ 50')]).toEqual([CLOSED, true]);
  await press(way);
  await pay('Failed');
  expect([shown('আপনার পেমেন্ট টি সফল হয়নি'), await plain.get('outletPaid')]).toEqual([true, null]);
  await press('পুনরায় চেষ্টা করুন', way);
  await pay();
  // The payment alone registers customer 1001, and the app sends no outletsubscribe request of its
  // own.
  expect([
    shown(PAID),
    Object.keys(sandbox.state.business.outletCustomers),
    asked('otherpost').filter(({body}) => body.outletsubscribe),
  ]).toEqual([true, ['1001'], []]);
  // Nobody comes back to where they would pay once more.
  await act(async () => goBack());
  await settle();
  expect(here()).toBe('Home');
  expect(await toOutlets()).toBe(OPEN);
  // The mark of the first payer is still on the phone, yet it must not let this member in.
  await hand('associate', 'Home');
  expect(await toOutlets()).toBe(CLOSED);
  await hand('customer', 'Home');
  expect(await toOutlets()).toBe(OPEN);
});

test('subscription points pay for the outlets once, though the first answer is lost', async () => {
  await openApp('customer', 'OutletPaymentScreen');
  await press('সাবস্ক্রিপশন পয়েন্টস');
  points().balanceCoupon = 20;
  await press('সাবস্ক্রাইব করুন');
  expect([shown('পর্যাপ্ত ব্যালেন্স নেই'), await plain.get('outletPaid')]).toEqual([true, null]);
  points().balanceCoupon = 500;
  sandbox.trouble('lost answer', 'otherspost', 1);
  await press('সাবস্ক্রাইব করুন');
  expect([shown('ফলাফল জানা যায়নি'), shown(PAID)]).toEqual([true, false]);
  // The points have gone, so the gate is open, whatever becomes of a second try.
  expect(await plain.get('outletPaid')).toBe('{"outletPaid":1}');
  await press('ঠিক আছে', 'সাবস্ক্রাইব করুন');
  // With 20 points the price of 50 couldn't be paid. From 500 it is taken once, which leaves 450
  // although the form was sent twice.
  expect([shown(PAID), shown('ইনভয়েস : O1001'), points().balanceCoupon, await plain.get('outletPaid')]).toEqual([
    true,
    true,
    450,
    '{"outletPaid":1}',
  ]);
  await press('হোম এ যান');
  expect([here(), await toOutlets()]).toEqual(['Home', OPEN]);
});

test('whoever paid with an earlier installation isn’t locked out by the next who pays', async () => {
  neighbour();
  // This stored form names no account. The customer must still get in after the associate has paid
  // on the same phone.
  await plain.set('outletPaid', '{"outletPaid":1}');
  await openApp('associate', 'OutletSubscriptionScreen');
  sandbox.state.members.find(({user}) => user.id === 1002)!.points.balanceCoupon = 500;
  await press('সাবস্ক্রাইব করুন', 'হোম এ যান');
  await hand('customer', 'Home');
  expect(await toOutlets()).toBe(OPEN);
});
