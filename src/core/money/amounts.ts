/** An amount that a person typed: plain decimal digits, at most two behind the point, above 0. Anything else is null. */
export function readAmount(text: string): number | null {
  const amount = /^\d{1,12}(\.\d{1,2})?$/.test(text) ? Number(text) : 0;
  return amount > 0 ? amount : null;
}

/** What a field says to anything else: most who are stopped have written "45,000". */
export const IN_DIGITS = 'কমা ছাড়া শুধু সংখ্যায় লিখুন, যেমন 500 বা 500.50';

/** A sum in whole paisa: 1299.6 - 1100.3 alone gives 199.29999999999995. */
export const exact = (sum: number) => Math.round(sum * 100) / 100;

/** What a movement did to a balance: "+৳ 500" came in, "−৳ 500" went out. Without the balances nobody can tell. */
export function showChange(amount: number | string | null | undefined, before: unknown, after: unknown) {
  const change = Number(after ?? NaN) - Number(before ?? NaN);
  const sign = change > 0 ? '+' : change < 0 ? '−' : '';
  return sign + showAmount(sign ? Math.abs(Number(amount ?? NaN)) : amount);
}

function written(amount: number | string | null | undefined, decimals: number) {
  const value = Number(amount);
  if (amount === null || amount === undefined || amount === '' || !Number.isFinite(value)) return '৳ –';
  // Rounded up, it would show more than there is. What fractions leave behind the fifteenth digit is none of it.
  const step = 10 ** decimals;
  const [whole, cents] = Math.abs(Math.floor(Number((value * step).toPrecision(15))) / step)
    .toFixed(decimals)
    .split('.');
  return `${value < 0 ? '-' : ''}৳ ${whole.replace(/\B(?=(\d{3})+$)/g, ',')}${Number(cents) ? `.${cents}` : ''}`;
}
/** An amount as the app shows it: "৳ 1,250" or "৳ 1,250.50"; a dash while it isn't known. */
export const showAmount = (amount: Parameters<typeof written>[0]) => written(amount, 2);
/** Cashback is often less than a taka, and told with three decimals. */
export const showCashback = (amount: Parameters<typeof written>[0]) => written(amount, 3);
