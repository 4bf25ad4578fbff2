export type RegularCrowdFund = {id: number; amount?: number | string; /** In months. */ duration?: number | string; date?: string};

/** A day alone would be midnight in London, and not every phone reads a blank before a time. */
const dayOf = (date = '') => new Date(date.replace(/^(\d{4}-\d\d-\d\d).*/, '$1T12:00'));
/** Which month it is, counted through all years. */
const monthOf = (day: Date) => 12 * day.getFullYear() + day.getMonth();

/** Whether a fund's term has run. It goes by whole months of the calendar; what can't be read hasn't matured. */
export const isMature = ({amount, duration, date}: Omit<RegularCrowdFund, 'id'>) =>
  monthOf(new Date()) - monthOf(dayOf(date)) > parseFloat(String(duration)) && parseFloat(String(amount)) > 0;
