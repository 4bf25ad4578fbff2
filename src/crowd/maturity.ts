export type RegularCrowdFund = {id: number; amount?: number | string; /** In months. */ duration?: number | string; date?: string | null};

const names = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

/**
 * Which month a day lies in, counted through all years: of "2024-01-31 14:07", "31-01-2024" or "31 Jan 2024". A phone's
 * own reader takes the second for a day of the year 36, and a fund from then would have matured.
 */
function monthOf(day: string | null | undefined) {
  const [first, month = '', last] = String(day).toLowerCase().split(/[^\da-z]+/);
  const year = Number(first.length === 4 ? first : last);
  const place = Number(month) || names.indexOf(month.slice(0, 3)) + 1;
  return year > 0 && place > 0 && place <= 12 ? 12 * year + place : NaN;
}

/** Whether a fund's term has run. It goes by whole months of the calendar; what can't be read hasn't matured. */
export function isMature({amount, duration, date}: Omit<RegularCrowdFund, 'id'>) {
  const now = new Date();
  return 12 * now.getFullYear() + now.getMonth() + 1 - monthOf(date) > parseFloat(String(duration)) && parseFloat(String(amount)) > 0;
}
