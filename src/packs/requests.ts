import {getSpecialPackHistory, getSpecialPackVendorHistory, type Row} from '../core/servers/lists';
import type {Side} from './orders';

/** A buyer's or an agent's orders with one of these statuses, behind the last one held. */
export const askOrders = (side: Side, uid: number, types: number[], last?: Row) =>
  side === 'buyer'
    ? getSpecialPackHistory.ask(last?.id ?? 0, last ? 'after' : '', uid, types, '/api/getSpecialPackHistory')
    : getSpecialPackVendorHistory.ask(last?.id ?? 0, last ? 'after' : '', uid, types, '/api/getSpecialPackVendorHistory');
