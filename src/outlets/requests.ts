import {currentUser, isCustomer} from '../core/member/session';
import type {Outcome} from '../core/money/points';
import {main, otherwise, second} from '../core/servers/servers';

/** Saves a record of an outlet. An empty answer is a yes, the word null a no without a reason. */
export async function save(path: `/api/${string}/save`, record: object): Promise<Outcome> {
  const {data, empty} = await second.post(path, record);
  return empty || data !== null ? {done: true} : {done: false};
}

/** Tells the main server that a customer who runs an outlet has entered an order, or accepted one. Nobody waits for it. */
export function pingOrder(action: 'outletorder' | 'vendororder') {
  const user = currentUser()!;
  if (isCustomer(user)) void otherwise(null, main('notification', {[action]: user.id}));
}
