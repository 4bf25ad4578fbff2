import {useUser} from '../core/member/session';
import {rowsOf, type Row} from '../core/servers/lists';
import {useLoad} from '../core/servers/queries';
import {main, mainPost, succeeded, unusable, type MainApiAnswer} from '../core/servers/servers';
import {outcomeIn, type Outcome} from '../core/money/points';

/** What the funds hold and have earned until now. */
export type CrowdFundDashboardData = Partial<
  Record<
    'balance' | 'balance_entp' | 'entp_profit_amount' | 'balance_cf' | 'cf_profit_amount' | 'marchent_amount' | 'merchant_profit_amount',
    number | string
  >
>;

async function askFigures(uid: number): Promise<CrowdFundDashboardData> {
  const {getData, ...answer} = await main<MainApiAnswer & {getData?: CrowdFundDashboardData | null}>('crowdfund/getCrowdfundDashboard', {
    uid,
  });
  if (succeeded(answer) && typeof getData === 'object') return getData ?? {};
  // A plain "no" means that there are none.
  if (Number(answer.success ?? NaN) !== 0) throw unusable('No figures');
  return {};
}

/** Like all that transfers renew, its key begins with "crowd" and the member. */
export function useFigures() {
  const {id} = useUser()!;
  return useLoad(['crowd', id, 'figures'], () => askFigures(id));
}

/** A list of the crowd funds; further pages come from another action. */
export const crowdList =
  (first: string, next = `${first}_more`, more = {}) =>
  async (uid: number, last?: Row) => {
    const answer = await main<MainApiAnswer & {data?: Row[]}>(`crowdfund/${last ? next : first}`, {uid, lastid: last?.id, ...more});
    return rowsOf(answer.data, answer);
  };

/** Asks for something that the platform decides on. */
export const request = async (action: `${string}_request`, body: object, query = {}): Promise<Outcome> =>
  outcomeIn(await mainPost(`crowdfund/${action}`, body, query));
