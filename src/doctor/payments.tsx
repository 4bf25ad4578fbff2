/*
 * Two pages about a doctor's money: a paged list of movements, and the details of one. A row's
 * button passes the whole row to the second page as the route parameter `details`, under the name
 * that page reads.
 */
import {AccountHistory, movementRow} from '../core/money/AccountHistory';
import {MovementDetails} from '../core/money/MovementDetails';
import {openRoute} from '../core/routes/openRoute';
import {mainList, type Row} from '../core/servers/lists';

const page = mainList('doctor?getTransectionData', 'earningData');
const row = movementRow('বিস্তারিত', details => openRoute('DoctorAppTransectionHistoryDetails', {details}));

/** What patients have paid, and doctors earned. */
export const DoctorAppTransectionHistory = () => (
  <AccountHistory title="ট্রানজেকশন হিস্ট্রি" of="doctor" page={page} rowsToGoOn={10} row={row} />
);
export const DoctorAppTransectionHistoryDetails = ({details}: {details: Row}) => <MovementDetails row={details} />;
