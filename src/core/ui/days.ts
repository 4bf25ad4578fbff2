/** Noon of a day in Dhaka: whatever the phone's time zone, it's the same day there and at the servers. */
export const noonInDhaka = (year: number, month: number, day: number) => new Date(Date.UTC(year, month - 1, day, 6));

const DHAKA = 6 * 3_600_000;

const two = (number: number | string) => String(number).padStart(2, '0');

/** "9:05 AM", as the servers write times of the day. */
export const showTime = (hour: number, minute: number) => `${hour % 12 || 12}:${two(minute)} ${hour < 12 ? 'AM' : 'PM'}`;

/** The minutes from midnight to such a time; NaN for what is none. */
export function minutesOf(time: string | null | undefined) {
  const [, hour, minute, half] = /^\s*(\d{1,2}):(\d{2})\s*([AP])M\s*$/i.exec(time ?? '') ?? [];
  return ((Number(hour) % 12) + (/p/i.test(half) ? 12 : 0)) * 60 + Number(minute);
}

/** The same of a moment, by Dhaka's clock. */
export const minutesInDhaka = (moment: Date | number) => Math.floor((new Date(moment).getTime() + DHAKA) / 60_000) % 1440;

type Moment = Date | string | number | null | undefined;

const MONTHS = 'janfebmaraprmayjunjulaugsepoctnovdec';

/**
 * A moment as servers write it: "2026-03-09 14:07:09", "09-03-2026 02:07 PM", "09/03/2026", "9 Mar 2026",
 * "Mon, Mar 9, 2026 2:07:00 PM", or as ISO has it. That alone is read alike by all phones and browsers. What lies before
 * 1900 is none, such as "0000-00-00".
 */
export function momentOf(moment: Moment) {
  const text =
    typeof moment !== 'string'
      ? (moment ?? NaN)
      : moment
          .replace(/^(?:[a-z]+, )?([a-z]+) (\d{1,2}), (\d{4})/i, '$2 $1 $3')
          .replace(
            /^(\d{1,2})[ -]([a-z]{3})[a-z]*[ -](\d{4})/i,
            (_, day, month, year) => `${day}-${MONTHS.indexOf(month.toLowerCase()) / 3 + 1}-${year}`,
          )
          .replace(/^(\d{1,2})[-/. ](0?\d|1[0-2])[-/. ](\d{4})/, (_, day, month, year) => `${year}-${two(month)}-${two(day)}`)
          .replace(/^(\d{4}-\d\d-\d\d) /, '$1T')
          .replace(/T(\d{1,2}:\d\d)(:\d\d)?( [AP]M)$/i, (_, time, seconds = '', half) => {
            const minutes = minutesOf(time + half);
            return `T${two(Math.floor(minutes / 60))}:${two(minutes % 60)}${seconds}`;
          });
  const date = new Date(text);
  return date.getUTCFullYear() < 1900 ? new Date(NaN) : date;
}

/** A time that names no time zone: it's read by the phone's clock, wherever that is. */
const UNZONED = /[T ]\d{1,2}:\d\d(:\d\d(\.\d+)?)?( [AP]M)?$/i;

/** Year, month and day of a moment, as Dhaka's calendar has it. */
export function dayInDhaka(moment: Moment) {
  const date = momentOf(moment);
  if (typeof moment === 'string' && UNZONED.test(moment))
    return {year: date.getFullYear(), month: date.getMonth() + 1, day: date.getDate()};
  const there = new Date(date.getTime() + DHAKA);
  return {year: there.getUTCFullYear(), month: there.getUTCMonth() + 1, day: there.getUTCDate()};
}

/** Noon of the same day by the phone's clock, for calendars that know no other. */
export function noonOnPhone(moment: Moment) {
  const {year, month, day} = dayInDhaka(moment);
  return new Date(year, month - 1, day, 12);
}

/** "2026-03-09", or nothing for what is no date. */
export function isoDay(moment: Moment) {
  const {year, month, day} = dayInDhaka(moment);
  if (Number.isNaN(year)) return '';
  return `${year}-${two(month)}-${two(day)}`;
}

/** The day as people read it: "09-03-2026", or nothing for what is no date. */
export const showDay = (moment: Moment) => isoDay(moment).split('-').reverse().join('-');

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
  const date = momentOf(moment);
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
