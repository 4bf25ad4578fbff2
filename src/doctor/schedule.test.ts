/*
 * Checks how a time's day, start and booking decide its standing. The moment is passed in, so the
 * results don't change with the day on which the tests run.
 */
import {standingOf} from './schedule';

/** Half past ten in the morning of the 31st in Dhaka; elsewhere it may still be the 30th. */
const now = new Date('2027-01-31T04:30:00Z');

// A start must be later than now: 10:30 is over, 10:31 is free. 12:05 AM is minute 5 of the day,
// 12:05 PM minute 725.
test.each([
  ['31', '10:30 AM', 0, 'over'],
  ['31', '9:00 AM', 1, 'over'],
  ['31', '10:31 AM', 0, 'free'],
  ['31', '12:05 AM', 0, 'over'],
  ['31', '12:05 PM', '0', 'free'],
  ['31', '10:00 PM', 1, 'taken'],
  ['31', undefined, 0, 'over'],
  ['30', '10:00 PM', 0, 'over'],
] as const)('on the %sth at %s a time with booked=%s is %s', (day, start, booked, standing) => {
  expect(
    standingOf(
      {schedule_date: `2027-01-${day}`, booked, sepertetime: start && [start, '11:59 PM']} as Parameters<typeof standingOf>[0],
      now,
    ),
  ).toBe(standing);
});

test("next month's days are still to come, whatever their number; without a word on it a time counts as taken", () => {
  // Days are compared as whole texts, so 2027-02-01 comes after 2027-01-31 although 1 is less than
  // 31.
  const next = {schedule_date: '2027-02-01', sepertetime: ['9:00 AM', '9:20 AM']};
  expect([standingOf({...next, booked: 0}, now), standingOf(next, now)]).toEqual(['free', 'taken']);
});
