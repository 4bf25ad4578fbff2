import {AccountHistory, balancesOf} from '../core/money/AccountHistory';
import {showChange} from '../core/money/amounts';
import {MovementDetails} from '../core/money/MovementDetails';
import {openRoute} from '../core/routes/openRoute';
import {mainList, type Row} from '../core/servers/lists';
import {dateAndTime, HistoryRow} from '../core/ui/HistoryRow';

const draw = (row: Row) => (
  <HistoryRow
    text={row.description}
    amount={showChange(row.amount, ...balancesOf(row))}
    at={dateAndTime(row)}
    action="বিস্তারিত"
    onPress={() => openRoute('DoctorAppTransectionHistoryDetails', {details: row})}
  />
);
const page = mainList('doctor?getTransectionData', 'earningData');

/** What patients have paid, and doctors earned. */
export const DoctorAppTransectionHistory = () => <AccountHistory title="ট্রানজেকশন হিস্ট্রি" of="doctor" page={page} rowsToGoOn={10} row={draw} />;
export const DoctorAppTransectionHistoryDetails = ({details}: {details: Row}) => <MovementDetails row={details} />;
