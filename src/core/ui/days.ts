/** Noon of a day in Dhaka: whatever the phone's time zone, it's the same day there and at the servers. */
export const noonInDhaka = (year: number, month: number, day: number) => new Date(Date.UTC(year, month - 1, day, 6));

const DHAKA = 6 * 3_600_000;

/** Year, month and day of a moment, as Dhaka's calendar has it. */
export function dayInDhaka(moment: Date | string | number) {
  const there = new Date(new Date(moment).getTime() + DHAKA);
  return {year: there.getUTCFullYear(), month: there.getUTCMonth() + 1, day: there.getUTCDate()};
}

const two = (number: number) => String(number).padStart(2, '0');

/** "9:05 AM", as the servers write times of the day. */
export const showTime = (hour: number, minute: number) => `${hour % 12 || 12}:${two(minute)} ${hour < 12 ? 'AM' : 'PM'}`;

/** The minutes from midnight to such a time; NaN for what is none. */
export function minutesOf(time: string | null | undefined) {
  const [, hour, minute, half] = /^\s*(\d{1,2}):(\d{2})\s*([AP])M\s*$/i.exec(time ?? '') ?? [];
  return ((Number(hour) % 12) + (/p/i.test(half) ? 12 : 0)) * 60 + Number(minute);
}

/** The same of a moment, by Dhaka's clock. */
export const minutesInDhaka = (moment: Date | number) => Math.floor((new Date(moment).getTime() + DHAKA) / 60_000) % 1440;

/** "2026-03-09", or nothing for what is no date. */
export function isoDay(moment: Date | string | number | null | undefined) {
  if (moment === null || moment === undefined || moment === '' || Number.isNaN(new Date(moment).getTime())) return '';
  const {year, month, day} = dayInDhaka(moment);
  return `${year}-${two(month)}-${two(day)}`;
}

/** The day as people read it: "09-03-2026", or nothing for what is no date. */
export const showDay = (moment: Parameters<typeof isoDay>[0]) => isoDay(moment).split('-').reverse().join('-');

/** The phone's own date and time: "05-03-2024 14:07:09". */
export function clockTime(moment: Date) {
  const date = [two(moment.getDate()), two(moment.getMonth() + 1), moment.getFullYear()].join('-');
  return `${date} ${[moment.getHours(), moment.getMinutes(), moment.getSeconds()].map(two).join(':')}`;
}

/** The same as servers keep it: "2024-03-05 14:07:09". */
export function keptTime(moment: Date) {
  const [date, time] = clockTime(moment).split(' ');
  return `${date.split('-').reverse().join('-')} ${time}`;
}

/** "Thu, Sep 4, 1986 8:30 PM" by the phone's clock, also without the weekday, or nothing for what is no date. */
export function longTime(moment: Date | string | null | undefined, {noWeekday = false} = {}) {
  // Not every phone reads a blank between "2026-03-09" and the time.
  const date = new Date(typeof moment === 'string' ? moment.replace(/^([\d-]+) /, '$1T') : (moment ?? NaN));
  if (Number.isNaN(date.getTime())) return '';
  const [weekday, month, day, year] = date.toString().split(' ');
  return `${noWeekday ? '' : `${weekday}, `}${month} ${Number(day)}, ${year} ${showTime(date.getHours(), date.getMinutes())}`;
}

const onTheClock = (date: Date) => `${two(date.getHours() % 12 || 12)}:${two(date.getMinutes())} ${date.getHours() < 12 ? 'am' : 'pm'}`;

/** "Sep 4, 1986" and "08:30 pm" by the phone's clock, or nothing for what is no date. */
export function dayAndTime(moment: number) {
  if (Number.isNaN(moment)) return ['', ''];
  const date = new Date(moment);
  const [, month, day, year] = date.toString().split(' ');
  return [`${month} ${Number(day)}, ${year}`, onTheClock(date)];
}

/** "Sep 04,   08:30 pm" by the phone's clock, or nothing for what is no date. */
export function briefTime(moment: number) {
  if (Number.isNaN(moment)) return '';
  const date = new Date(moment);
  const [, month, day] = date.toString().split(' ');
  return `${month} ${day},   ${onTheClock(date)}`;
}
