import {momentOf} from '../core/ui/days';

export type RegularCrowdFund = {id: number; amount?: number | string; /** In months. */ duration?: number | string; date?: string | null};

/** Whether a fund's term has run. It goes by whole months of the calendar; what can't be read hasn't matured. */
export function isMature({amount, duration, date}: Omit<RegularCrowdFund, 'id'>) {
  const [now, then] = [new Date(), momentOf(date)];
  const months = 12 * (now.getFullYear() - then.getFullYear()) + now.getMonth() - then.getMonth();
  return months > parseFloat(String(duration)) && parseFloat(String(amount)) > 0;
}
