/** Noon of a day in Dhaka: whatever the phone's time zone, it's the same day there and at the servers. */
export const noonInDhaka = (year: number, month: number, day: number) => new Date(Date.UTC(year, month - 1, day, 6));

const DHAKA = 6 * 3_600_000;

/** Year, month and day of a moment, as Dhaka's calendar has it. */
export function dayInDhaka(moment: Date | string | number) {
  const there = new Date(new Date(moment).getTime() + DHAKA);
  return {year: there.getUTCFullYear(), month: there.getUTCMonth() + 1, day: there.getUTCDate()};
}

const two = (number: number) => String(number).padStart(2, '0');

/** "2026-03-09", or nothing for what is no date. */
export function isoDay(moment: Date | string | number | null | undefined) {
  if (moment === null || moment === undefined || moment === '' || Number.isNaN(new Date(moment).getTime())) return '';
  const {year, month, day} = dayInDhaka(moment);
  return `${year}-${two(month)}-${two(day)}`;
}
