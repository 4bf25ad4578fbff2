/*
 * Lists the products of the cart page by page and leads on to the cart's preview. The button
 * passes nothing along, as the preview asks for its own rows.
 */
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {space} from '../core/ui/tokens';
import {cartRow, type CartProduct} from './CartLine';
import {askCartProducts} from './requests';

/** What lies in the phone's cart. It can't be ordered yet. */
export function KivoShopCheckoutScreenMultiple() {
  const list = usePagedList<CartProduct>({key: ['cartProducts'], page: askCartProducts, rowsToGoOn: Infinity});
  // Made in the state's initializer, so the row renderer and its Map are the same on each render
  // instead of starting anew.
  const [row] = useState(() => cartRow(new Map()));
  return (
    <Page title="চেক আউট" still>
      <PagedList list={list} row={row} empty="আপনার কার্টে কোনো পণ্য নেই।" />
      <Button arrow caption="পরবর্তী ধাপে যান " onPress={() => openRoute('KivoShopMultiCartPreview')} style={styles.next} />
    </Page>
  );
}

const styles = StyleSheet.create({next: {margin: space.m}});
