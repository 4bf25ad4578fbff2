import {useCallback, useEffect, type ReactElement} from 'react';
import {StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {useUser} from '../member/session';
import {rowsOf, type Row} from '../servers/lists';
import {Field} from '../ui/Field';
import {useReturn} from '../ui/inView';
import {ItemRow, type RowAction} from '../ui/ItemRow';
import {PagedList, usePagedList} from '../ui/List';
import type {State} from '../ui/State';
import {space} from '../ui/tokens';
import {useSearch} from '../ui/useSearch';
import {askShop} from './askShop';
import {productPicture} from './ProductCard';

/** A product as its vendor's lists hold it, with the flags of the list that it stands in. */
export type VendorProduct = Row & {name: string; code?: string; img1?: string; stock?: number | string};

/** One list of a vendor's products. */
export type VendorList = {
  /** The key with which the server is asked for it: 0, the last row's id or a search. The phone keeps the list under it, too. */
  name: string;
  /** For another server than the shop's; `kept` then tells this list from the shop's of the same name. */
  ask?: (value: string | number) => Promise<Record<string, any>>;
  kept?: string;
  /** The answer's field that holds a page; what a search finds comes as "products". */
  rows?: string;
  /** What the search box says; without it there's none. */
  search?: string;
  /** What stands below a product's name: a label and the field behind it. */
  lines?: readonly (readonly [label: string, field: string])[];
  brief?: boolean;
  picture?: (name: string) => ImageSourcePropType;
  state?: (product: VendorProduct) => State | undefined;
  /** What can be done with a product: a question, a route, or what goes out at once. */
  actions?: (product: VendorProduct) => readonly RowAction[];
  /** At a row's end in their place, such as a switch. */
  end?: (product: VendorProduct) => ReactElement;
  /** Called when the list opens, and each time the person has it loaded anew; a search over it isn't that. */
  onLoad?: () => unknown;
};

/** A page behind the last row held, or all that a search finds. */
async function askPage({name, rows = 'products', ask = value => askShop({[name]: value})}: VendorList, search: string, last?: Row) {
  const answer: Record<string, any> = await ask(search || (last?.id ?? 0));
  // The digits of a code look like a row's id to the server, which then answers as for a page. A "no" is how it says that there are none.
  return rowsOf(search ? (answer.products ?? answer[rows]) : answer[rows], {success: answer.success}) as VendorProduct[];
}

const usual = [
  ['Product ID: ', 'code'],
  ['Stock : ', 'stock'],
] as const;

export const VendorProductRow = ({
  product,
  list: {lines = usual, brief, picture = productPicture, state, actions, end},
}: {
  product: VendorProduct;
  list: VendorList;
}) => (
  <ItemRow
    picture={picture(product.img1 ?? '')}
    name={product.name}
    lines={lines.map(([label, field]) => label + (product[field] ?? ''))}
    brief={brief}
    state={state?.(product)}
    actions={actions?.(product)}
    end={end?.(product)}
  />
);

/** The signed-in vendor's products in one list. All keys that begin with "vendor" are to be asked for anew once a product has changed. */
export function VendorProducts({list}: {list: VendorList}) {
  const uid = useUser()!.id;
  const {asked, box} = useSearch();
  const held = usePagedList<VendorProduct>({
    key: ['vendor', uid, list.kept ?? list.name, asked],
    page: last => askPage(list, asked, last),
    rowsToGoOn: asked ? Infinity : undefined,
  });
  const {onLoad} = list;
  useEffect(() => void onLoad?.(), [onLoad]);
  const anew = (load: () => Promise<unknown>) => async () => {
    await onLoad?.();
    await load();
  };
  useReturn(anew(held.renew));
  const row = useCallback((product: VendorProduct) => <VendorProductRow product={product} list={list} />, [list]);
  return (
    <View style={styles.page}>
      {list.search ? (
        <View style={styles.search}>
          <Field label={list.search} {...box} />
        </View>
      ) : null}
      <PagedList list={{...held, reload: anew(held.reload)}} row={row} empty="No Products Available" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1},
  search: {paddingHorizontal: space.m, paddingTop: space.m},
});
