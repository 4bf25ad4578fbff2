import {getWithdrawHistoryData, type Row} from '../core/lists';
import {CheckOutletShopNumberAndCashPointPermission} from '../core/lookups';
import {openRoute} from '../core/openRoute';
import {main, type MainApiAnswer} from '../core/servers';
import {ASSOCIATE, currentUser, type UserRecord} from '../core/session';
import {Refusal} from '../core/ui/useAction';

/** Opens the user's earning points, which customers and associates have in stacks of their own. */
export const openBalance = () => openRoute(Number(currentUser()?.status) === ASSOCIATE ? 'BalanceScreen' : 'Balance');

/** What is said of a number that is no outlet's, of an outlet that pays no cash, and of the user's own. */
type Words = {wrong: string; unable: string; own: string};

/** The user id of a cash point's owner, by the number that was typed. */
export async function ownerOf(number: string, user: UserRecord, words: Words) {
  const answer = number.length > 3 ? await CheckOutletShopNumberAndCashPointPermission(number) : 'Faild';
  if (answer === 'Faild') throw new Refusal(words.wrong);
  if (answer.status !== 200 || !answer.data?.uid) throw new Refusal(words.unable);
  if (Number(answer.data.uid) === Number(user.id)) throw new Refusal(words.own);
  return answer.data.uid;
}

export type Channel = 'bKash' | 'Nagad' | 'Bank';

/** A page of withdrawals: to a wallet from the second API server, to a bank from the main one. */
export async function askWithdrawals(channel: Channel, uid: number, last?: Row): Promise<Row[]> {
  if (channel !== 'Bank') return getWithdrawHistoryData.ask(last?.id ?? 0, uid, last ? 'before' : 'after', channel);
  const part = last ? 'last' : 'first';
  const answer = await main<{withdrawHistory?: Row[]}>(`cashpoint?CashpointEarningBankWithdrawHistory=${part}`, {uid, lastid: last?.id});
  return answer.withdrawHistory ?? [];
}

/** A page of the movements on one account. */
export async function askMovements(tableName: string, uid: number, last?: Row): Promise<Row[]> {
  const answer = await main<{accountsHistory?: Row[]}>(`other?getTransectionHistoryData=${last ? 1 : 0}`, {lastid: last?.id, uid, tableName});
  return answer.accountsHistory ?? [];
}

export type CashPoint = Row & {shop_name: string; shop_number: string; number: string};

/** The cash points that pay out at this moment. */
export async function askCashPoints(): Promise<CashPoint[]> {
  const answer = await main<MainApiAnswer & {cashpointData?: CashPoint[]}>('other?getCashPointList=1');
  return (Number(answer.success) === 1 && answer.cashpointData) || [];
}
