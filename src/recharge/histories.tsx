/*
 * Draws a member's two histories, the recharges and the cashback they brought, on the common
 * `AccountHistory` page. Each screen gives it a way to ask for a page and a function that draws a
 * row. A row shows the main figures, and its button opens all the details from the same record,
 * without another request.
 */
import {AccountHistory} from '../core/money/AccountHistory';
import {showAmount, showCashback} from '../core/money/amounts';
import {getRechargeCommissionHistory, getRechargeHistory, type Row} from '../core/servers/lists';
import {dateAndTime, HistoryRow} from '../core/ui/HistoryRow';
import {showDetails} from '../core/ui/showDetails';
import {tones, type State} from '../core/ui/State';

/**
 * A status may be 0 or '0', so it is looked up as text. Whatever is neither 0 nor 1 reads as
 * refunded, a missing status included.
 */
const stateOf = (status: unknown): State =>
  (({0: ['পেন্ডিং...', 'waiting'], 1: ['সফল হয়েছে', 'done']}) as Record<string, State>)[String(status)] ?? ['রিফান্ড হয়েছে', 'refused'];

/** As it was sent. What a gateway took has changed no balance, so there may be none. */
const withUnit = (amount: number | string | null | undefined, unit: string) => ((amount ?? '') === '' ? undefined : `${amount} ${unit}`);

/**
 * The row rounds its amount for reading, while the details give the figures as they came: 99.5 is
 * ৳ 99.50 in the list and 99.5 in the details. One state serves both places, its first part as the
 * words and its second as the key of the colour.
 */
const recharged = (row: Row) => {
  const state = stateOf(row.status);
  const details = () =>
    showDetails('রিচার্জ হিস্ট্রি', [
      ['রিচার্জ নাম্বার', row.number],
      ['রিচার্জের পরিমাণ', withUnit(row.amount, 'টাকা')],
      ['পুরাতন ব্যালেন্স', withUnit(row.oldBl, 'টাকা')],
      ['নতুন ব্যালেন্স', withUnit(row.newBl, 'টাকা')],
      ['তারিখ', row.date],
      ['সময়', row.time],
      ['স্টাটাস', state[0], {color: tones[state[1]]}],
    ]);
  return (
    <HistoryRow
      rows={[
        ['রিচার্জের পরিমাণ', showAmount(row.amount)],
        ['রিচার্জ নাম্বার', row.number],
      ]}
      state={state}
      at={dateAndTime(row)}
      action="বিস্তারিত"
      onPress={details}
    />
  );
};

/**
 * Cashback rows are marked as a success without looking at a status. `amount` is what was
 * recharged and `comm` what it brought back.
 */
const cashback = (row: Row) => {
  const details = () =>
    showDetails(
      'Recahrge Cash Back History',
      [
        ['Source', row.source],
        ['Recharge Amount', withUnit(row.amount, 'TK')],
        ['Cash Back', withUnit(row.comm, 'TK')],
        ['Old Balance', withUnit(row.oldBl, 'TK')],
        ['New Balance', withUnit(row.newBl, 'TK')],
        ['Date', row.date],
        ['Time', row.time],
        ['Status', 'Success', {color: tones.done}],
      ],
      'Close',
    );
  return (
    <HistoryRow
      rows={[
        ['Amount', showCashback(row.amount)],
        ['Cash Back', showCashback(row.comm)],
      ]}
      state={['Success', 'done']}
      at={dateAndTime(row)}
      action="Details"
      onPress={details}
    />
  );
};

/**
 * `AccountHistory` supplies the member's id. Without a last row the list starts at 0; after that
 * it goes on behind the last row's id.
 */
export const RechargeHistoryScreen = () => (
  <AccountHistory
    title="রিচার্জ হিস্ট্রি"
    of="recharges"
    page={(uid, last) => getRechargeHistory.ask(last?.id ?? 0, last ? 'after' : '', uid)}
    row={recharged}
  />
);
export const RechargeCommissionHistoryScreen = () => (
  <AccountHistory
    title="Recahrge Cash Back History"
    of="cashbacks"
    page={(uid, last) => getRechargeCommissionHistory.ask(last?.id ?? 0, last ? 'after' : '', uid)}
    row={cashback}
  />
);
