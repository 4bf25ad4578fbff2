import type {Row} from '../core/servers/lists';
import {rowsOf} from '../core/servers/lists';
import {main, type MainApiAnswer} from '../core/servers/servers';

export type Vendor = Row & {uid: number; company: string; banner?: string | null; rating?: number | string | null};

export async function findVendors(text: string) {
  const answer = await main<MainApiAnswer & {searchedvendor?: Vendor[]}>('url', {searchedvendor: text});
  return rowsOf(answer.searchedvendor, answer) as Vendor[];
}
