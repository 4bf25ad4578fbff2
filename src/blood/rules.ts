import {isoDay, momentOf} from '../core/ui/days';

/** The day of a moment by UTC's calendar, as the blood bank counts them; empty for what is no date. */
export function utcDay(moment: Date | string | null | undefined) {
  const date = momentOf(moment);
  return Number.isNaN(date.getTime()) ? '' : date.toISOString().split('T')[0];
}

/** The day of a donation. Where there was none the server has the first day that it knows, or one before our era. */
export const lastDonation = (moment: string | null | undefined) => (utcDay(moment) > '1970-01-01' ? utcDay(moment) : '');

/** Whether the last donation lies more than three months back. One that is still to come was a slip, which only another puts right. */
export function mayDonate(last: string, now = new Date()) {
  const before = new Date(now);
  before.setMonth(before.getMonth() - 3);
  return utcDay(before) > last || last > isoDay(now);
}

/** A private number shows its first three digits and its last one. */
export function shownNumber(number: unknown, hidden: boolean) {
  const digits = String(number ?? '');
  return hidden && digits ? `${digits.slice(0, 3)}******${digits.slice(10, 11)}` : digits;
}
