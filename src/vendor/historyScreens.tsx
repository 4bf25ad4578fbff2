import {AccountHistory} from '../core/money/AccountHistory';
import {showAmount} from '../core/money/amounts';
import {MovementDetails} from '../core/money/MovementDetails';
import {openRoute} from '../core/routes/openRoute';
import {rowsOf, type Row} from '../core/servers/lists';
import {askShop} from '../core/shop/askShop';
import {HistoryRow} from '../core/ui/HistoryRow';

/** This server writes what went out with a minus, which the balances tell anyway. */
const shownOf = ({description, amount}: Row) => ({text: String(description ?? '').replace(/^-/, ''), amount: showAmount(String(amount ?? '').replace('-', ''))});

async function askEarnings(last?: Row) {
  const {earnings, success} = await askShop<{earnings?: Row[]}>({getearnings: last?.id ?? 0});
  return rowsOf(earnings, {success});
}

const Entry = (row: Row) => <HistoryRow {...shownOf(row)} action="View" onPress={() => openRoute('KivoShopHistoryDetails', {userpm: row})} />;

/** What has come into the vendor's balance, and gone out of it. */
export const KivoShopVendorHistory = () => <AccountHistory title="ট্রান্সেকশন হিস্ট্রি" name="vendor" of="history" page={(_, last) => askEarnings(last)} row={Entry} />;

/** One entry in full, also one of the own-brand shop's histories. */
export const KivoShopHistoryDetails = ({userpm}: {userpm: Row}) => <MovementDetails row={userpm} {...shownOf(userpm)} />;
