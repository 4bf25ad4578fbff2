/*
 * Plays the owner's and the customer's part in the app against the sandbox, whose state shows what
 * really became of an order. The first test follows two orders through both sides' tabs, the
 * second damages what the server tells of the buyers, and the third lets answers fail, get lost or
 * come too late. They read the sandbox's orders and points directly and compare them with what is
 * on the screen.
 */
import {asked, hand, openApp, press, sandbox, settle, shown} from '../../test/app';

const [CUSTOMER, OWNER] = [1001, 1003];
const ACCEPT = 'গ্রহণ করুন',
  CANCEL = 'বাতিল করুন';
const points = (uid: number) => sandbox.state.members.find(({user}) => user.id === uid)!.points;
/** Those that wait at the staff member's outlet; the lowest in the list comes first. */
const waiting = () => sandbox.state.outletOrders.filter(({vuid, status}) => vuid === OWNER && status === 0);

test('an owner accepts one order and cancels another, and both sides find them under the same tabs', async () => {
  const [first, second, third] = waiting();
  expect([first, second, third].map(({uid, amount}) => [uid, amount])).toEqual([
    [CUSTOMER, '1170'],
    [CUSTOMER, '1240'],
    [CUSTOMER, '1275'],
  ]);
  const staff = sandbox.state.members[2];
  staff.user = {...staff.user, status: 0};
  // The customer gains in `balance` while the owner pays from `balancePayout`. The owner's
  // difference is therefore taken the other way round below, and both come to 23.4.
  const [held, paid] = [points(CUSTOMER).balance, points(OWNER).balancePayout];
  await openApp('staff', 'VendorOutletOrderHistory');
  expect(shown('3')).toBe(true);
  await press(ACCEPT);
  expect(shown(/৳ 1,170 Demo Customer 01711111111/)).toBe(true);
  await press('YES');
  // The accepted row has to leave the pending tab and the badge has to fall from 3 to 2 without
  // the page being opened again.
  expect([shown('This Order Successfully Accepted!'), shown('৳ 1,170'), shown('2')]).toEqual([true, false, true]);
  await press('OK', CANCEL, 'YES');
  // The main server hears of what a customer accepts who runs an outlet.
  expect([waiting(), asked('notification?vendororder').length]).toEqual([[third], 1]);
  // 2 % of 1,170, once.
  expect([points(CUSTOMER).balance - held, paid - points(OWNER).balancePayout]).toEqual(
    [23.4, 23.4].map(cashback => expect.closeTo(cashback)),
  );
  await press('সম্পন্ন');
  expect([shown('৳ 1,170'), shown('৳ 1,240')]).toEqual([true, false]);

  await hand('customer', 'CustomerOrderTab');
  expect([shown('ডেমো স্টোর'), shown('৳ 1,275'), shown('৳ 1,170')]).toEqual([true, true, false]);
  await press('বাতিল ');
  expect(shown('৳ 1,240')).toBe(true);
  await press('সম্পন্ন');
  // The types follow the customer's tabs, pending 0, cancelled 2, accepted 1, and each was asked
  // for once, when its tab was opened.
  expect([shown('৳ 1,170'), asked('getOutletOrderInfoForUser').map(({body}) => body.types)]).toEqual([true, [[0], [2], [1]]]);
});

test('one order of somebody without a name, or of nobody any more, hides no others', async () => {
  const [first, second] = waiting();
  const {fetch} = globalThis;
  // Changes only the owner's list: the first order loses its user, the second only the name. The
  // third still shows the customer's name.
  globalThis.fetch = async (input, init) => {
    const response = await fetch(input, init);
    if (!String(input).includes('getOutletOrderInfoForVendor')) return response;
    const rows = (await response.json()) as Record<string, any>[];
    return new Response(
      JSON.stringify(
        rows.map(row =>
          row.id === first.id ? {...row, user: null} : row.id === second.id ? {...row, user: {...row.user, userName: null}} : row,
        ),
      ),
    );
  };
  await openApp('staff', 'VendorOutletOrderHistory');
  expect([shown('৳ 1,170'), shown('Demo Customer')]).toEqual([true, true]);
  await press(ACCEPT);
  // Without a user the name becomes a dash and the number is undefined. `settle` leaves out empty
  // parts, so the question must show neither undefined nor null.
  expect([shown('Accept Order'), shown(/undefined|null/)]).toEqual([true, false]);
});

test("an order that can't be accepted stays, and one whose answer is lost shows where it stands", async () => {
  const [first] = waiting();
  // Accepting 1,170 costs 23.4 points, which 1 doesn't cover. The refusal leaves the question
  // open, so YES can be pressed again further down.
  points(OWNER).balancePayout = 1;
  await openApp('staff', 'VendorOutletOrderHistory');
  await press(ACCEPT, 'YES');
  expect([shown('Insufficient balance!'), first.status]).toEqual([true, 0]);
  points(OWNER).balancePayout = 500;
  // The server carries out this request and only its answer goes missing. So the order ends with
  // status 1 and leaves the list, though no success is claimed.
  sandbox.trouble('lost answer', 'editOutletRequest', 1);
  await press('YES');
  await settle();
  expect([shown(/কাজটি হয়েও থাকতে পারে/), shown('This Order Successfully Accepted!'), shown('৳ 1,170'), first.status]).toEqual([
    true,
    false,
    false,
    1,
  ]);
  // Meanwhile another phone has dealt with the next one.
  waiting()[0].status = 2;
  await press(CANCEL, 'YES');
  expect(shown('Error happened!!. Please Contact to Administration.')).toBe(true);
  // NO closes the question, but a request had gone out before, so `settle` still renews the lists
  // and the order that was dealt with elsewhere disappears.
  await press('NO');
  expect(shown('৳ 1,240')).toBe(false);
});
