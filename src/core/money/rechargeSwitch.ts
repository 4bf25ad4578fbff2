import {useCallback, useEffect, useRef} from 'react';
import {currentUser, useUser} from '../member/session';
import {queryClient, useLoad} from '../servers/queries';
import {main, succeeded, unusable, type MainApiAnswer} from '../servers/servers';
import {useInView} from '../ui/inView';
import {showRules} from '../ui/showRules';

/** What the platform can switch off: recharges, and the packs that agents sell. */
export type Switched = 'recharge' | 'sppack';

type Figure = number | string;
export type RechargeOnOffAnswer = MainApiAnswer & {
  rechargeonoff?: {status: Figure; notice_status?: Figure; title: string; details?: string}[];
  /** What recharges bring back, in percent, and which part of it goes to members, in percent, too. */
  rechargecomm?: Record<'robi_business' | 'smart_pay_business' | 'robi_customer' | 'smart_pay_customer', Figure>[];
  rechargefirstlevelcommbusiness?: {comm: Figure}[];
  rechargefirstlevelcommcustomer?: {comm: Figure}[];
  /** 1 while the member's free trial runs, and its term in words. */
  trail?: Figure;
  timer?: string;
};
export type Switch = {
  open: boolean;
  /** Also says why it's shut. */
  title: string;
  /** What everybody is to read first. */
  notice?: string;
  /** With rates and trial. */
  answer: RechargeOnOffAnswer;
};

async function getRechargeOnOffStatus(type: Switched, uid?: number): Promise<Switch> {
  const query = {getRechargeOnOffStatus: 1, type, ...(type === 'sppack' && {uid: uid ?? ''})};
  const answer = await main<RechargeOnOffAnswer>('recharge', query);
  const row = succeeded(answer) && answer.rechargeonoff?.[0];
  if (!row) throw unusable('No switch');
  return {
    open: Number(row.status) === 0,
    title: row.title,
    notice: Number(row.notice_status) === 1 ? (row.details ?? '') : undefined,
    answer,
  };
}

const switchQuery = (type: Switched, uid = currentUser()?.id) => ({
  queryKey: ['switch', type, uid],
  queryFn: () => getRechargeOnOffStatus(type, uid),
});

/** For the press that needs it open: what was shut or couldn't be had is asked for anew. */
export async function askSwitch(type: Switched) {
  const query = switchQuery(type);
  const known = queryClient.getQueryData<Switch>(query.queryKey);
  return known?.open ? known : queryClient.fetchQuery(query);
}

/** Loads the switch with the screen, and shows its notice once. `renew` begins anew, for a form that something has filled since: it may be shut by now. */
export function useSwitch(type: Switched) {
  const {queryKey, queryFn} = switchQuery(type, useUser()?.id);
  const load = useLoad(queryKey, queryFn);
  const inView = useInView();
  const told = useRef(false);
  const {data, busy} = load;
  useEffect(() => {
    if (busy || !inView || told.current || data?.notice === undefined) return;
    told.current = true;
    void showRules(data.title, {intro: data.notice, rules: []});
  }, [busy, inView, data]);
  const renew = useCallback(() => {
    told.current = false;
    void queryClient.resetQueries({queryKey: ['switch', type]});
  }, [type]);
  return {...load, renew};
}
