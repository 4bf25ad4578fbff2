import {showAmount} from '../money/amounts';
import {openRoute} from '../routes/openRoute';
import type {Row} from '../servers/lists';
import {HistoryRow} from '../ui/HistoryRow';

/** The shops' servers write what went out with a minus, which the balances tell anyway. */
export const movementOf = ({description, amount}: Row) => ({
  text: String(description ?? '').replace(/^-/, ''),
  amount: showAmount(String(amount ?? '').replace('-', '')),
});

/** A row of a shop's history, for whoever sells or earns there. */
export const ShopMovement = (row: Row) => (
  <HistoryRow {...movementOf(row)} action="View" onPress={() => openRoute('KivoShopHistoryDetails', {userpm: row})} />
);
