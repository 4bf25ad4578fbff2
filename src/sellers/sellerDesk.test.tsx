/*
 * Plays the seller's desk through the opened app against the sandbox servers. A test opens the app
 * as a staff member or a customer, presses what a person would press, and then compares the screen
 * with the sandbox's state, which it may also change directly to stand for another phone.
 * `sandbox.trouble` makes a named call fail or come late, mostly for one time, so that the order
 * matters: the trouble is set before the press that sends the call.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {FlatList} from 'react-native';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {unusable} from '../core/servers/servers';
import {toast} from '../core/ui/toast';
import {settings} from '../settings';

/**
 * Places in the sandbox's list of members, not user ids: the buyer's id is 1001, the seller's
 * 1003.
 */
const [BUYER, SELLER] = [0, 2];
/**
 * Reads the state at each call, so the same expression gives the balance before and after a
 * transfer.
 */
const points = (member: number) => sandbox.state.members[member].points.balancePayout;
const requests = () => sandbox.state.sellers.requests;
const UNKNOWN = 'ফলাফল জানা যায়নি';
/** The newest waiting request that the customer has made, and its buttons' place in the list. */
const mine = () => requests().findLast(({userId, status}) => userId === 1001 && status === 0)!;
/**
 * The caption stands on every row, so the place picks the row: 0 is the topmost, which is the
 * newest waiting request.
 */
const tapAt = async (caption: string, place: number) => {
  fireEvent.press(screen.getAllByText(caption)[place]);
  await settle();
};

test('a seller looks at the slip and accepts: the points move once, and both sides see them', async () => {
  await openApp('staff', 'MyVoucherPoint');
  const {amount, trnxNumber, id} = mine();
  expect([shown(trnxNumber), shown('৳ 3,000')]).toEqual([true, true]);
  // The sandbox keeps the oldest first and the screen shows the newest first. With 7, 8 and 9
  // waiting, request 8 is found at place 1.
  const place = requests()
    .filter(({status}) => status === 0)
    .toReversed()
    .findIndex(row => row.id === id);
  await tapAt('Pay Slip', place);
  expect(screen.UNSAFE_queryAllByProps({picture: `${settings.secondApi}/api/downloadFile/voucher/slip-${id}.jpg`})).not.toEqual([]);
  await press('বন্ধ');
  await tapAt('Accept', place);
  const yes = screen.getByText('YES');
  // Pressed twice before anything settles: the second press must not move the points again.
  fireEvent.press(yes);
  fireEvent.press(yes);
  await settle();
  // Both begin with 3000, so an amount of 500 would have to leave 3500 and 2500.
  expect([points(BUYER), points(SELLER), here()]).toEqual([3000 + amount, 3000 - amount, 'MyVoucherPointHistory']);
  expect([shown('This Request Successfully Completed!'), shown(trnxNumber), shown('Accepted')]).toEqual([true, true, true]);
  await go('MyVoucherPoint');
  expect([shown(trnxNumber), shown(`৳ ${(3000 - amount).toLocaleString('en')}`)]).toEqual([false, true]);
});

test('no buyer’s name passes for the amount, or turns it around', async () => {
  const newest = requests().at(-1)!;
  // The name ends like an amount, then brings sixty line breaks and U+202E, which makes the text
  // after it run from right to left.
  sandbox.state.members.find(({user}) => user.id === newest.userId)!.user.userName = `Demo, ৳ 5${'\n'.repeat(60)}\u202e`;
  await openApp('staff', 'MyVoucherPoint');
  await tapAt('Accept', 0);
  const question = String(screen.getByText(/^Payment Received/).props.children);
  expect([question.split('\n')[2], question.includes('\u202e')]).toEqual([`৳ ${newest.amount.toLocaleString('en')}, Demo, ৳ 5`, false]);
});

test('a request that the seller’s points don’t cover stays, and can be rejected', async () => {
  // Less than the newest request asks for, so accepting it is refused and its status stays 0.
  sandbox.state.members[SELLER].points.balancePayout = 10;
  await openApp('staff', 'MyVoucherPoint');
  const {length} = requests().filter(({status}) => status === 0);
  const newest = requests().at(-1)!;
  await tapAt('Accept', 0);
  await press('YES');
  expect([shown('Insufficient Balance!'), newest.status, here()]).toEqual([true, 0, 'MyVoucherPoint']);
  // Nobody knows whether it went out: the list tells, and the row is as it was.
  sandbox.trouble('no answer', 'voucherPointRequest', 1);
  await tapAt('Reject', 0);
  await press('YES');
  expect([newest.status, here(), shown(newest.trnxNumber)]).toEqual([0, 'MyVoucherPoint', true]);
  // The trouble was set for one call, so this second try reaches the server.
  await tapAt('Reject', 0);
  await press('YES');
  expect([newest.status, here(), shown('Rejected'), requests().filter(({status}) => status === 0).length]).toEqual([
    2,
    'MyVoucherPointHistory',
    true,
    length - 1,
  ]);
});

test.each(['Accept', 'Reject'])('a request that was answered on another phone goes after its "%s"', async answer => {
  await openApp('staff', 'MyVoucherPoint');
  const newest = requests().at(-1)!;
  // Changed behind the app's back once the list is drawn: the screen still offers a request that
  // the server counts as answered.
  newest.status = 1;
  await tapAt(answer, 0);
  await press('YES');
  // Rejecting leaves one more question open here, accepting doesn't.
  if (answer === 'Reject') await press('NO');
  expect([shown(newest.trnxNumber), here(), points(SELLER)]).toEqual([false, 'MyVoucherPoint', 3000]);
});

test('while one request is being accepted, the next has to wait', async () => {
  await openApp('staff', 'MyVoucherPoint');
  // Holds the answer back for 2000 ms; the 2200 ms waited further down go past it.
  sandbox.trouble({late: 2000}, 'myVoucherPointAccept', 1);
  await tapAt('Accept', 0);
  await press('YES');
  await tapAt('Accept', 1);
  expect([shown(/আগের রিকুয়েস্টটির ফলাফল এখনো জানা যায়নি/), shown('YES')]).toEqual([true, false]);
  await settle(2200);
  // The last entry is the newest, accepted first; the one before it was tapped meanwhile and must
  // still be 0.
  expect(
    requests()
      .slice(-2)
      .map(({status}) => status),
  ).toEqual([0, 1]);
});

test('after a lost answer the history tells whether a request was accepted', async () => {
  await openApp('staff', 'MyVoucherPoint');
  sandbox.trouble('lost answer', 'myVoucherPointAccept', 1);
  await tapAt('Accept', 0);
  // From here on time is simulated, so the waits of 11 and 50 seconds don't really pass.
  jest.useFakeTimers();
  // The balance, which is asked for then, doesn't hold it up for long.
  sandbox.trouble({late: 50_000}, 'myBalance');
  await press('YES');
  await settle(11_000);
  expect(shown(UNKNOWN)).toBe(true);
  await press('হিস্ট্রি দেখুন');
  expect([here(), shown(requests().at(-1)!.trnxNumber)]).toEqual(['MyVoucherPointHistory', true]);
  // What comes next has to wait for it.
  await settle(50_000);
});

test('the lists go on behind their last rows, each in its own way', async () => {
  await openApp('staff', 'MyVoucherPoint');
  const reachEnd = async () => {
    // The last list in the tree belongs to the page on top; the one it was opened from may still
    // be mounted.
    fireEvent(screen.UNSAFE_getAllByType(FlatList).at(-1)!, 'endReached');
    await settle();
  };
  await reachEnd();
  await press('History');
  await reachEnd();
  const cursors = asked('getMyVoucherPointHistory').map(({body}) => [body.fetchId, body.fetchFor, body.types]);
  // Each list asks twice: from 0, then from the id of its last row. The waiting one sends 29 with
  // an empty word, the answered one 5 with 'after'.
  expect(cursors).toEqual([
    [0, '', [0]],
    [29, '', [0]],
    [0, '', [1, 2]],
    [5, 'after', [1, 2]],
  ]);
});

test('points go to whole mobile numbers alone, and once', async () => {
  await openApp('staff', 'MyVoucherPoint');
  await press('S.Balance');
  // One case for each reason: ten digits instead of eleven, a number beginning with 012, less than
  // the minimum of 10, and one point more than the 3000 there are.
  const tries = [
    ['0171111111', '50', 'Mobile Number is not valid!'],
    ['01211111111', '50', 'Mobile Number is not valid!'],
    ['01711111111', '9', 'Minimum Send Amount 10 TK!'],
    ['01711111111', '3001', 'Insufficient Balance!'],
  ];
  for (const [number, amount, says] of tries) {
    await type({'Enter Mobile Number': number, Amount: amount});
    await press('SEND');
    expect([number, amount, shown(says)]).toEqual([number, amount, true]);
  }
  // Country code, blank and hyphen have to go: this is 01711111111, the buyer's number.
  await type({'Enter Mobile Number': '+880 1711-111111', Amount: '50'});
  const send = screen.getByText('SEND');
  fireEvent.press(send);
  fireEvent.press(send);
  await settle();
  expect([points(BUYER), points(SELLER), shown('Send Balance Successfull'), shown('৳ 2,950')]).toEqual([3050, 2950, true, true]);
});

test('what was typed can be put right after a refusal, though the form was closed meanwhile; what has gone is never called a failure', async () => {
  await openApp('staff', 'MyVoucherPoint');
  await press('S.Balance');
  await type({'Enter Mobile Number': '01799999999', Amount: '50'});
  // Late enough for the form to be closed before the refusal arrives.
  sandbox.trouble({late: 500}, 'fundTransfer', 1);
  fireEvent.press(screen.getByText('SEND'));
  await settle();
  await press('CLOSE');
  await settle(700);
  await press('S.Balance');
  // The opened form holds both entries again, so only the wrong number has to be typed anew.
  expect(['Enter Mobile Number', 'Amount'].map(label => screen.getByLabelText(label).props.value)).toEqual(['01799999999', '50']);
  await type({'Enter Mobile Number': '01711111111'});
  // Makes the message of success itself fail once. The points have moved by then, so the seller
  // must still read that they were sent.
  jest.spyOn(toast, 'done').mockImplementationOnce(() => {
    throw unusable('Nothing to tell');
  });
  await press('SEND');
  expect([points(SELLER), shown('Send Balance Successfull')]).toEqual([2950, true]);
});

describe('the seller’s settings', () => {
  test('begin empty, and take whole numbers of mobile phones', async () => {
    // This customer has no seller's record, so the form begins with the empty one.
    await openApp('customer', 'MyVoucherPoint');
    await press('Settings', 'SAVE');
    expect(shown('Bkash Number Invalid!')).toBe(true);
    // The second number has eleven digits but doesn't begin like a mobile number, so length alone
    // must not be enough.
    await type({'Bkash Mobile Number': '01711111111', 'Nagad Mobile Number': '12345678901'});
    await press('SAVE');
    // The first text comes from the check at saving, the second is the field's own hint; no call
    // may have gone out.
    expect([shown('Nagad Number Invalid!'), shown('Nagad Mobile number is Invalid!'), asked('saveVoucherPointSetting').length]).toEqual([
      true,
      true,
      0,
    ]);
    await type({'Nagad Mobile Number': '01811111111', 'Bank Name': 'City Bank'});
    // What was typed stays until the server has it.
    sandbox.trouble('no answer', 'saveVoucherPointSetting', 1);
    // The first press gets no answer, the second sends the same values without typing them again.
    await press('SAVE', 'SAVE');
    expect(shown('Settings Save Successfull.')).toBe(true);
    const saved = {user: {id: 1001}, status: 1, bKashNumber: '01711111111', nagadNumber: '01811111111', bankName: 'City Bank'};
    expect(sandbox.state.sellers.desks.at(-1)).toMatchObject(saved);
  });

  test('are shown as the server has them, and not at all without it', async () => {
    await openApp('staff', 'MyVoucherPoint');
    // Once the call fails, once it brings a record that can't be used; neither may open a form.
    for (const fault of ['no answer', 'empty record'] as const) {
      sandbox.trouble(fault, 'getVoucherPointVendor', 1);
      await press('Settings');
      expect(shown('Voucher Point Settings')).toBe(false);
    }
    await press('Settings');
    expect(screen.getByLabelText('Bank Name').props.value).toBe('Demo Bank');
    act(() => fireEvent(screen.getByLabelText('Active/Inactive Mode :'), 'valueChange', false));
    await press('SAVE');
    // Only the mode was changed, so the bank and the branch must come back as they were.
    expect(sandbox.state.sellers.desks.at(-1)).toMatchObject({user: {id: 1003}, status: 0, bankName: 'Demo Bank', branch: 'Gulshan'});
  });
});
