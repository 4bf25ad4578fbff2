import {showAmount} from '../money/amounts';
import {openRoute} from '../routes/openRoute';
import type {Row} from '../servers/lists';
import {HistoryRow} from '../ui/HistoryRow';

/** The shops' servers write what went out with a minus, which the balances tell anyway. */
export function movementOf({description, amount}: Row) {
  const sum = String(amount ?? '').replace('-', '');
  // One that is written out already, such as "1,500.00", stays as it is.
  return {text: String(description ?? '').replace(/^-/, ''), amount: Number.isNaN(Number(sum)) ? `৳ ${sum}` : showAmount(sum)};
}

/** A row of a shop's history, for whoever sells or earns there. */
export const ShopMovement = (row: Row) => (
  <HistoryRow {...movementOf(row)} action="View" onPress={() => openRoute('KivoShopHistoryDetails', {userpm: row})} />
);
