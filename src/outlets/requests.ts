import type {Outcome} from '../core/money/points';
import {second} from '../core/servers/servers';

/** Saves a record of an outlet. An empty answer is a yes, the word null a no without a reason. */
export async function save(path: `/api/${string}/save`, record: object): Promise<Outcome> {
  const {data, empty} = await second.post(path, record);
  return empty || data !== null ? {done: true} : {done: false};
}
