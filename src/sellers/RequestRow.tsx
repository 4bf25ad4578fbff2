/*
 * Draws one request for both of the seller's lists; the caller adds a state or further buttons
 * behind the one for the slip.
 */
import type {Row} from '../core/servers/lists';
import {showAmount} from '../core/money/amounts';
import {fileAddress} from '../core/servers/servers';
import {ItemRow, type RowAction} from '../core/ui/ItemRow';
import {showPictures} from '../core/ui/showPictures';
import type {State} from '../core/ui/State';

/**
 * `at` is finished text: type 'bank' and '5 pm' give 'BANK · 5 pm', no type gives '5 pm'.
 */
type Props = {row: Row; at: string; state?: State; actions?: readonly RowAction[]};

/** A buyer's request for voucher points, with the slip that proves the payment. */
export const RequestRow = ({row, at, state, actions = []}: Props) => (
  <ItemRow
    name={showAmount(row.amount)}
    lines={[row.userName, row.account, row.trnxNumber, [String(row.type ?? '').toUpperCase(), at].filter(Boolean).join(' · ')]}
    state={state}
    actions={[{caption: 'Pay Slip', onPress: () => showPictures([fileAddress('voucher', row.image)])}, ...actions]}
  />
);
