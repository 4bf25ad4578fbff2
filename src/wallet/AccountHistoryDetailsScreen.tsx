import {MovementDetails} from '../core/money/MovementDetails';
import type {Row} from '../core/servers/lists';

/** One movement in full. */
export const AccountHistoryDetailsScreen = ({userpm}: {userpm: Row}) => <MovementDetails row={userpm} />;
