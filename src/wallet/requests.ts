import {getWithdrawHistoryData, mainList, rowsOf, type Row} from '../core/servers/lists';
import {main, type MainApiAnswer} from '../core/servers/servers';

export type Channel = 'bKash' | 'Nagad' | 'Bank';

const bankWithdrawals = mainList('cashpoint?CashpointEarningBankWithdrawHistory', 'withdrawHistory');

/** A page of withdrawals: to a wallet from the second API server, to a bank from the main one. */
export const askWithdrawals = (channel: Channel, uid: number, last?: Row) =>
  channel === 'Bank' ? bankWithdrawals(uid, last) : getWithdrawHistoryData.ask(last?.id ?? 0, uid, last ? 'before' : 'after', channel);

/** A page of the voucher points that were bought or withdrawn through one channel. The action's own value is the cursor. */
export async function askVoucherMoves(
  action: 'getVoucherPointData' | 'getVoucherPointWithdrawData',
  wtype: Channel,
  uid: number,
  last?: Row,
): Promise<Row[]> {
  const answer = await main<MainApiAnswer & {earnings?: Row[]}>('tutorial', {[action]: last?.id ?? 0, uid, wtype});
  return rowsOf(answer.earnings, answer);
}

/** A page of the movements on one account. */
export async function askMovements(tableName: string, uid: number, last?: Row): Promise<Row[]> {
  const answer = await main<MainApiAnswer & {accountsHistory?: Row[]}>(`other?getTransectionHistoryData=${last ? 1 : 0}`, {
    lastid: last?.id,
    uid,
    tableName,
  });
  return rowsOf(answer.accountsHistory, answer);
}

export type CashPoint = Row & {shop_name: string; shop_number: string; number: string};

/** The cash points that pay out at this moment. */
export async function askCashPoints(): Promise<CashPoint[]> {
  const answer = await main<MainApiAnswer & {cashpointData?: CashPoint[]}>('other?getCashPointList=1');
  return (Number(answer.success) === 1 && answer.cashpointData) || [];
}
