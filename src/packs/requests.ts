import type {PackKind} from '../core/money/OperatorBar';
import type {Outcome} from '../core/money/points';
import type {PaymentPage} from '../core/money/transfer';
import {getSpecialPackHistory, getSpecialRechargePack, rowsOf, type Row} from '../core/servers/lists';
import {main, mainPost, otherwise, second, unusable, type MainApiAnswer} from '../core/servers/servers';
import {accepted, judged} from '../core/ui/useAction';
import {settings} from '../settings';
import type {OrderBody} from './orderBody';
import type {Side} from './orders';
import type {Shelf} from './shelves';

/** What a plain "no" of the second server means here. */
const REFUSED = {406: 'Error happened!!. Please Contact to Administration.'};

const paths = {buyer: '/api/getSpecialPackHistory', agent: '/api/getSpecialPackVendorHistory'};

/** A buyer's or an agent's orders with one of these statuses, behind the last one held. */
export const askOrders = (side: Side, uid: number, types: number[], last?: Row) =>
  getSpecialPackHistory.ask(last?.id ?? 0, last ? 'after' : '', uid, types, paths[side]);

/** A buyer's page of one operator's packs of one kind; with a text those that hold it, all at once. */
export async function askPacks(operator: string, pack: PackKind, text: string, last?: Row) {
  if (!text) return getSpecialRechargePack.ask(last?.id ?? 0, last ? 'after' : '', operator, pack);
  const answer = await main<MainApiAnswer & {packegesearch?: Row[]}>('recharge', {
    UserPanelRechargePackegeSearch: text,
    operator,
    packeges: pack,
  });
  return rowsOf(answer.packegesearch, answer);
}

/** A page of an agent's own packs on one shelf; with a text those that hold it. */
export async function askShelf({rows, type}: Shelf, uid: number, text: string, last?: Row) {
  const query = text ? {type, rechargePackegeSearch: text, userid: uid} : {[rows]: last ? 1 : 0, last_id: last?.id, uid};
  const answer = await main<MainApiAnswer & Partial<Record<string, any>>>('recharge', query);
  return rowsOf(answer[text ? 'packegesearch' : rows], answer);
}

/** A pack as it stands now; nothing if it was deleted. */
export const packNow = ({id}: Row) => second.get<Row | null>(`/api/getSpecialPackById/${id}`).then(({data}) => data);

/** Pays an order by voucher points. Its answer tells where the agent can be reached. */
export async function saveOrder(body: OrderBody): Promise<Outcome> {
  const {data} = await judged(second.post<Row | null>('/api/specialPackRequest/save', body), REFUSED);
  if (!data) throw unusable('No order');
  return {done: true, answer: data};
}

/** Hands an order to the server, which books it once a gateway has the money. */
export async function orderAtGateway(body: OrderBody): Promise<PaymentPage> {
  const nagad = body.paymentmethod === 'nagad';
  const answer = accepted(
    await mainPost<MainApiAnswer & {geturl?: string; invoice?: string}>(
      `rechargepostapi?${nagad ? 'drivepacknagad' : 'drivepackaamarpay'}=1`,
      body,
      {uid: body.uid},
    ),
  );
  if (!(nagad ? answer.geturl : answer.invoice)) throw unusable('No payment page');
  if (nagad) return ['RechargeNagadGateway', {link: answer.geturl!}];
  const invoice = encodeURIComponent(answer.invoice!);
  return ['NagadRechargeGetway', {link: `${settings.web}/java/aamarpay/aamarpay_customer_drivepack_recharge.php?invoice=${invoice}`}];
}

/** An order as it stands now; nothing if it's gone. */
export const orderNow = ({id}: Row) => second.get<Row | null>(`/api/getSpecialPackOrderById/${id}`).then(({data}) => data);

/** Tells the server what one side has done with an order. Only 200 is a yes. */
export async function sendStep(path: `/api/${string}`, order: Row) {
  const {status, data} = await judged(second.post<{expotoken?: string | string[]} | null>(path, order), REFUSED);
  if (status !== 200) throw unusable('No verdict');
  return data ?? {};
}

/** Why an agent may cancel an order, for a choice. */
export async function cancelReasons() {
  const answer = await otherwise(null, main<{recharge_sp_cancel_reason?: {name: string}[]}>('recharge?getRechargeCancelReason=1'));
  return (answer?.recharge_sp_cancel_reason ?? []).map(({name}) => ({value: name, label: name}));
}
export const keepReason = ({id}: Row, {reason}: Record<string, string>) =>
  otherwise(null, main('recharge?CancelResonUpdate=1', {id, reson: reason}));

/** Publishes a pack, or changes the one whose id it has. */
export async function savePack(pack: Record<string, unknown>): Promise<Outcome> {
  const {data} = await judged(second.post<Row | null>('/api/specialPack/save', pack), REFUSED);
  if (!data) throw unusable('No pack');
  return {done: true, answer: data};
}

/** Where a pack's customers may be, for a choice. */
export async function packLocations() {
  const {data} = await second.get<{id: number; name: string}[]>('/api/getSpecialPackLocation');
  if (!Array.isArray(data)) throw unusable('No locations');
  return data.filter(({id}) => id > 0).map(({name}) => ({value: name, label: name}));
}
