import type {Product} from './ProductCard';

/** Role 0 buys at the customers' prices, every other one at the resellers'. */
export type PriceRole = number | undefined;

export function pricesOf({d, price, discountedprice, c_price, c_discountedprice}: Product, role: PriceRole) {
  const [full, reduced] = role === 0 ? [c_price, c_discountedprice] : [price, discountedprice];
  if (d === 'flash' || d === 'discount') return {before: full, now: reduced};
  return d === 'none' ? {now: full} : null;
}

/** "৳ 1250": the shop's lists show whole taka. */
export const wholeTaka = (amount: number | string | null | undefined) =>
  `৳ ${(amount ?? '') === '' || Number.isNaN(Number(amount)) ? '–' : Math.round(Number(amount))}`;
