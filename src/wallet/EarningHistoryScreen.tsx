import {AccountHistory} from '../core/money/AccountHistory';
import {askMovements} from './requests';

/** The movements on one account: what the user earned, moved, sent or withdrew. */
export const EarningHistoryScreen = ({tableName: {table, title}}: {tableName: {table: string; title: string}}) => (
  <AccountHistory title={title} of={table} page={(uid, last) => askMovements(table, uid, last)} rowsToGoOn={5} />
);
