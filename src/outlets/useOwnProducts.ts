import {useUser} from '../core/member/session';
import {getOutletProductsByUser} from '../core/servers/lists';
import type {Product} from '../core/shop/ProductCard';
import {useReturn} from '../core/ui/inView';
import {usePagedList} from '../core/ui/List';

/** Begins the key of what a member's outlet sells. */
export const PRODUCTS = 'ownOutletProducts';

/** What the member's outlet sells, as it is at each return. More than one page nobody has. */
export function useOwnProducts() {
  const uid = useUser()!.id;
  const list = usePagedList({
    key: [PRODUCTS, uid],
    page: () => getOutletProductsByUser.ask(0, '', uid) as Promise<Product[]>,
    rowsToGoOn: Infinity,
  });
  useReturn(list.renew);
  return list;
}
