import {dayInDhaka} from '../core/ui/days';

export type RegularCrowdFund = {id: number; amount?: number | string; /** In months. */ duration?: number | string; date?: string | null};

/** Whether a fund's term has run. It goes by whole months of Dhaka's calendar; what can't be read hasn't matured. */
export function isMature({amount, duration, date}: Omit<RegularCrowdFund, 'id'>) {
  const [now, then] = [new Date(), date].map(dayInDhaka);
  const months = 12 * (now.year - then.year) + now.month - then.month;
  return months > parseFloat(String(duration)) && parseFloat(String(amount)) > 0;
}
