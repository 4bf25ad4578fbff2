import {ASSOCIATE, currentUser, type UserRecord} from '../core/member/session';
import {CheckOutletShopNumberAndCashPointPermission} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';
import {getWithdrawHistoryData, type Row} from '../core/servers/lists';
import {main, type MainApiAnswer} from '../core/servers/servers';
import {Refusal} from '../core/ui/useAction';

/** Opens the user's earning points, which customers and associates have in stacks of their own. */
export const openBalance = () => openRoute(Number(currentUser()?.status) === ASSOCIATE ? 'BalanceScreen' : 'Balance');

/** What is said of a number that is no outlet's, of an outlet that pays no cash, and of the user's own. */
type Words = {wrong: string; unable: string; own: string};

/** The user id of a cash point's owner, by the number that was typed; null, after telling the person, when there's no answer. */
export async function ownerOf(number: string, user: UserRecord, words: Words) {
  if (number.length <= 3) throw new Refusal(words.wrong);
  const answer = await CheckOutletShopNumberAndCashPointPermission(number);
  // Without an answer the number may well be right.
  if (answer === 'Faild') return null;
  if (answer.status !== 200 || !answer.data?.uid) throw new Refusal(words.unable);
  if (Number(answer.data.uid) === Number(user.id)) throw new Refusal(words.own);
  return answer.data.uid;
}

/** An answer's rows. The server may say that there are none; anything else without rows is a failure, which leaves a list as it is. */
function rowsOf(rows: Row[] | undefined, {success, message}: MainApiAnswer) {
  if (Array.isArray(rows)) return rows;
  if (Number(success ?? NaN) !== 0 || message) throw new Refusal(message);
  return [];
}

export type Channel = 'bKash' | 'Nagad' | 'Bank';

/** A page of withdrawals: to a wallet from the second API server, to a bank from the main one. */
export async function askWithdrawals(channel: Channel, uid: number, last?: Row): Promise<Row[]> {
  if (channel !== 'Bank') return getWithdrawHistoryData.ask(last?.id ?? 0, uid, last ? 'before' : 'after', channel);
  const part = last ? 'last' : 'first';
  const answer = await main<MainApiAnswer & {withdrawHistory?: Row[]}>(`cashpoint?CashpointEarningBankWithdrawHistory=${part}`, {uid, lastid: last?.id});
  return rowsOf(answer.withdrawHistory, answer);
}

/** A page of the movements on one account. */
export async function askMovements(tableName: string, uid: number, last?: Row): Promise<Row[]> {
  const answer = await main<MainApiAnswer & {accountsHistory?: Row[]}>(`other?getTransectionHistoryData=${last ? 1 : 0}`, {lastid: last?.id, uid, tableName});
  return rowsOf(answer.accountsHistory, answer);
}

export type CashPoint = Row & {shop_name: string; shop_number: string; number: string};

/** The cash points that pay out at this moment. */
export async function askCashPoints(): Promise<CashPoint[]> {
  const answer = await main<MainApiAnswer & {cashpointData?: CashPoint[]}>('other?getCashPointList=1');
  return (Number(answer.success) === 1 && answer.cashpointData) || [];
}
