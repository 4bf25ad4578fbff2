import {AccountHistory} from '../core/money/AccountHistory';
import {MovementDetails} from '../core/money/MovementDetails';
import {rowsOf, type Row} from '../core/servers/lists';
import {askShop} from '../core/shop/askShop';
import {movementOf, ShopMovement} from '../core/shop/ShopMovement';

async function askEarnings(last?: Row) {
  const {earnings, success} = await askShop<{earnings?: Row[]}>({getearnings: last?.id ?? 0});
  return rowsOf(earnings, {success});
}

/** What has come into the vendor's balance, and gone out of it. */
export const KivoShopVendorHistory = () => (
  <AccountHistory title="ট্রান্সেকশন হিস্ট্রি" name="vendor" of="history" page={(_, last) => askEarnings(last)} row={ShopMovement} />
);

/** One entry in full, also one of the own-brand shop's histories. */
export const KivoShopHistoryDetails = ({userpm}: {userpm: Row}) => <MovementDetails row={userpm} {...movementOf(userpm)} />;
