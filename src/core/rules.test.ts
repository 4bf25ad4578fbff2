/*
 * Feeds tables of inputs to the rules on money, days, e-mail, position, profile and taps, and
 * compares whole arrays of results, so a failure shows every row of its table at once. The tests
 * need no server and no signed-in member. They don't depend on one another. Only in the tap test
 * do the rows build on each other, as each tap is judged by what the earlier ones left behind.
 */
import {nearbyBox} from './device/position';
import {runCrypto, validateIsEmail} from './member/otp';
import {profileVerified} from './member/profile';
import type {UserRecord} from './member/session';
import {readAmount, showAmount} from './money/amounts';
import {isPaymentPage, redirectValues} from './money/payments';
import {outcomeIn} from './money/points';
import {dayInDhaka, isoDay, longTime, noonInDhaka, showDay} from './ui/days';
import {catchStrayTap, isStray} from './ui/StrayTaps';

test('an amount is plain decimal digits above 0', () => {
  const cases: [string, number | null][] = [
    ['100', 100],
    ['0.50', 0.5],
    ['', null],
    ['0', null],
    ['-5', null],
    ['1e3', null],
    [' 100', null],
    ['1,000', null],
    ['১০০', null],
    ['5.', null],
    ['0.001', null],
    ['Infinity', null],
    ['0x10', null],
    ['9999999999999', null],
  ];
  // The text stays and the expected amount gives way to what readAmount makes of it, so each row
  // is compared with itself. '1,000' is refused although showAmount writes such commas: a shown
  // amount can't be read back.
  expect(cases.map(([text]) => [text, readAmount(text)])).toEqual(cases);
  // An amount of 0 is shown as one, while null, undefined, an empty text and 'x' give the dash.
  // `map` hands over the index as well, so a second parameter of showAmount would be filled here.
  expect([1250, '1250.5', 1234567, -20, 0, null, undefined, '', 'x'].map(showAmount)).toEqual([
    '৳ 1,250',
    '৳ 1,250.50',
    '৳ 1,234,567',
    '-৳ 20',
    '৳ 0',
    '৳ –',
    '৳ –',
    '৳ –',
    '৳ –',
  ]);
  // Never more than there is, and never less by the dust that fractions leave.
  expect([98.1368, 0.999, -98.1368, 1.15, 1299.6 - 1100.3, 123456789.29].map(showAmount)).toEqual([
    '৳ 98.13',
    '৳ 0.99',
    '-৳ 98.14',
    '৳ 1.15',
    '৳ 199.30',
    '৳ 123,456,789.29',
  ]);
});

test('a server’s code decides whether points have moved; without any word nobody knows', () => {
  // The code outweighs `success`: '200' with success 0 is done, 400 with success 1 isn't. Only
  // where the code is missing or null does `success` decide, as a number or as a text.
  const answers = [{code: 200}, {code: '200', success: 0}, {success: 1}, {code: 400, success: 1}, {success: 0}, {code: null, success: '1'}];
  expect(answers.map(answer => outcomeIn(answer as never).done)).toEqual([true, true, true, false, false, true]);
  // A message alone is no evidence. It throws instead of giving `done: false`, so that a caller
  // can tell "unknown" from "not done".
  for (const answer of [null, {}, {message: 'Successfull'}]) expect(() => outcomeIn(answer)).toThrow();
});

test('a day stays the same day, whatever the time zone', () => {
  const day = noonInDhaka(2026, 3, 9);
  expect(day.toISOString()).toBe('2026-03-09T06:00:00.000Z');
  // Dhaka is six hours ahead of UTC: 18:30 on the 8th is 00:30 on the 9th there.
  expect(dayInDhaka('2026-03-08T18:30:00Z')).toEqual({year: 2026, month: 3, day: 9});
  // Texts without a zone keep the date they're written with. 00:10 and 23:50 lie so close to
  // midnight that a shift by an hour would tip them into a neighbouring day.
  expect([day, '2026-03-09 00:10:00', '2026-03-09T23:50', '', null, 'nonsense'].map(isoDay)).toEqual([
    '2026-03-09',
    '2026-03-09',
    '2026-03-09',
    '',
    '',
    '',
  ]);
});

test('a moment is read from whatever form a server gives it, and what is none shows nothing', () => {
  // One moment in ten spellings. Where the date is all numbers and the year comes last, the day
  // comes first: 9-3-2026 is 9 March.
  const afternoon = [
    '2026-03-09 14:07:00',
    '2026-03-09T14:07:00',
    '2026-03-09 02:07 PM',
    '09-03-2026 2:07:00 pm',
    '9-3-2026 14:07',
    '09/03/2026 02:07 PM',
    'Mar 9, 2026 2:07:00 PM',
    'March 9, 2026 14:07',
    'Mon, Mar 9, 2026 2:07 PM',
    '9 March 2026 2:07 PM',
  ];
  expect(afternoon.map(text => longTime(text))).toEqual(afternoon.map(() => 'Mon, Mar 9, 2026 2:07 PM'));
  // The last text names its zone: 08:07:09 GMT is 14:07:09 in Dhaka, still the 9th.
  expect(
    ['2026-03-09', '09-03-2026', '25-12-2026', 'Dec 25, 2026', 'Fri, Dec 25, 2026', '25-Dec-2026', 'Mon, 09 Mar 2026 08:07:09 GMT'].map(
      showDay,
    ),
  ).toEqual(['09-03-2026', '09-03-2026', '25-12-2026', '25-12-2026', '25-12-2026', '25-12-2026', '09-03-2026']);
  const none = ['0000-00-00', '0000-00-00 00:00:00', '1899-11-29T18:06:20.000Z', 'Foo 9, 2026', '', null, undefined];
  // Both results are joined into one text, so a single character from either function fails the
  // test.
  expect(none.map(text => `${showDay(text)}${longTime(text)}`).join('')).toBe('');
});

test('the password goes as the servers know it', async () => {
  expect(await runCrypto('abc')).toBe('3a08a4a7c3c119e57be9835f0646438c');
});

test('e-mail addresses', () => {
  const good = ['a@b.co', 'first.last@my-shop.com.bd', 'a_1@x.info.bd'];
  // The last part of the domain is bounded both ways: `.c` and `.info` are refused at the end,
  // while `info` may stand before `.bd`.
  const bad = ['', 'a@b', 'a@b.c', 'a@b.info', '.a@b.co', 'a..b@c.co', 'a@b.co ', 'আ@b.co', 'a@b..co'];
  expect(good.filter(validateIsEmail)).toEqual(good);
  expect(bad.filter(validateIsEmail)).toEqual([]);
  // Only the time counts here, not the answers. The second text fails at its very last character,
  // which makes a pattern that backtracks try its 50,000 dots in ever new ways.
  const started = Date.now();
  validateIsEmail('a'.repeat(100_000));
  validateIsEmail(`a@${'b.'.repeat(50_000)}!`);
  expect(Date.now() - started).toBeLessThan(500);
});

test('the box around a position is 2 km wide', () => {
  const {south, north, west, east} = nearbyBox({latitude: 60, longitude: 90});
  expect(north - south).toBeCloseTo(2 * 0.0089831528, 8);
  // At latitude 60 the cosine is 0.5, so a degree of longitude covers half the ground that it does
  // at the equator. The same 2 km take twice the degrees: 4 times the step instead of 2.
  expect(east - west).toBeCloseTo(4 * 0.0089831528, 8);
});

test('how complete a profile is', () => {
  const full = {
    id: 1,
    number: '01711111111',
    userName: 'A',
    status: 1,
    email: 'a@b.co',
    pic: 'a.jpg',
    nid: '1',
    nidFront: 'f',
    nidBack: 'b',
    profile: {
      fatherName: 'F',
      motherName: 'M',
      birthDate: '2000-01-01',
      gender: 'm',
      bloodGroup: 'A+',
      religion: 'r',
      marital: 'm',
      country: 'BD',
      divisionid: 1,
      districtid: 1,
      upazilaid: 1,
      unionid: 1,
      livingdistrictid: 1,
      location: 'l',
      education: 'e',
      profession: 'p',
      incomeLevel: 'i',
      hobby: 'h',
      interest: 'i',
      lifestyle: 'l',
    },
    nominee: {nomineeName: 'N', nomineeMobile: '017', nomineeNid: 'X1', nomineeRelation: 'r'},
  } as UserRecord;
  const bare = {id: 1, number: '', userName: '', status: 0} as UserRecord;
  // The missing status costs 20 points of 'basic' but only 3 of 'all'. In an address 0, -1 and an
  // empty text don't count as filled in. A part that doesn't exist gives 0 even for a full record.
  expect([
    profileVerified(full, 'all'),
    profileVerified({...full, status: 0}, 'basic'),
    profileVerified({...full, status: 0}, 'all'),
    profileVerified({...full, profile: {...full.profile, divisionid: 0, districtid: -1, location: ''}}, 'address'),
    profileVerified({...full, profile: null, nominee: undefined}, 'all'),
    profileVerified(bare, 'all'),
    profileVerified({...bare, nid: '1', nidFront: 'f', number: '01711111111'}, 'all'),
    profileVerified(full, 'nothing' as 'all'),
  ]).toEqual([100, 80, 97, 50, 33, 0, 15, 0]);
});

test('a payment page says its outcome in its address, and only a known host may', () => {
  const read = (address: string) => redirectValues(address, ['status', 'order_id']).map(({value}) => value);
  expect(read('https://pay.example/end?status=Success')).toEqual([]);
  expect(read('https://pay.example/end?x=1&status=Success&order_id=7')).toEqual(['Success', '7']);
  // Values come in the order of the address, not of the names asked for, so a caller can't go by
  // position. A second `=` ends the value: `a=b` gives 'a'.
  expect(read('https://pay.example/end?x=1&order_id=a=b&status=Failed')).toEqual(['a', 'Failed']);
  expect(isPaymentPage('http://localhost:4100/pay/end?x=1&status=Success')).toBe(true);
  expect(isPaymentPage('https://evil.example/?x=1&status=Success')).toBe(false);
  // An address without a host gives false instead of an exception.
  expect(isPaymentPage('about:blank')).toBe(false);
});

test('taps on what the one before has opened are taken at first; others press, also of somebody who goes on tapping there', () => {
  // The tap at 550 is stray, 550 ms after the opening; the one at 850 presses and opens something
  // itself, so 1100 is stray again. 1600 comes 750 ms after that opening and presses. 1750 comes
  // only 150 ms after the next one, but 200 lower, so it presses too.
  const taps: [at: number, y: number, opens: boolean, stray: boolean][] = [
    [0, 300, true, false],
    [200, 305, false, true],
    [550, 300, false, true],
    [850, 300, true, false],
    [1100, 300, false, true],
    [1600, 300, true, false],
    [1750, 500, false, false],
  ];
  const told = taps.map(([at, y, opens]) => {
    // The tap is judged before it opens anything. catchStrayTap is given no position, so it has to
    // follow the isStray call of its own tap.
    const stray = isStray({x: 50, y, at});
    if (opens) catchStrayTap();
    return stray;
  });
  expect(told).toEqual(taps.map(([, , , stray]) => stray));
});
