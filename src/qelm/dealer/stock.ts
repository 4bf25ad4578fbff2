import {unusable} from '../../core/servers/servers';
import {askQelm} from '../requests';

/** What the company offers to dealer points, by how a request names its kind. */
export type Good = {id: number; name: string; code: string};
export type Kind = 'product' | 'package';

export async function askCatalogue(): Promise<Record<Kind, Good[]>> {
  const {products, packages} = await askQelm<{products?: Good[]; packages?: Good[]}>('getProductsandpackages');
  if (!Array.isArray(products) && !Array.isArray(packages)) throw unusable('No catalogue');
  return {product: products ?? [], package: packages ?? []};
}

/** One of the goods that a dealer point wants; how many as it was typed. */
export type Wanted = Good & {type: Kind; quantity: string};
/** There's one entry for each of the goods. */
export const isFor =
  (type: Kind, {id}: Good) =>
  (wanted: Wanted) =>
    wanted.type === type && wanted.id === id;
export const isWhole = ({quantity}: Wanted) => /^[1-9]\d*$/.test(quantity);

export const sentAs = (wanted: readonly Wanted[]) =>
  JSON.stringify(wanted.map(({id: pid, name, code: unique, quantity, type}, id) => ({id, name, pid, quantity, type, unique})));
