/*
 * Shows one product briefly as the head of a grid of products from the same subcategory.
 * useProduct holds which product is open, and pressing a related one calls its open function, so
 * the page changes its product without a new route. The product's subcategory then decides which
 * related list is asked for.
 */
import {StyleSheet, Text} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import type {Product} from '../core/shop/ProductCard';
import {ProductGrid} from '../core/shop/ProductGrid';
import {ProductPictures} from '../core/shop/ProductPictures';
import {useShopRole} from '../core/shop/usePriceRole';
import {VendorBar} from '../core/shop/VendorBar';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {space, type} from '../core/ui/tokens';
import {ProductMissing, SectionTitle} from './productParts';
import {askProducts} from './requests';
import {useProduct} from './useProduct';

/** A product at a glance, above others of its kind, which open in its place. */
export function KivoShopProductDetailsScreen({item}: {item: number | string}) {
  const page = useProduct(item);
  // From here on id counts, not item: item is what the route brought, id is what is open now.
  const {id, open, product, reload, inCart, order} = page;
  const subcatid = product?.subcat;
  // Waits for the product, since its subcategory is unknown before. Products of one subcategory
  // share the same cached list.
  const related = usePagedList<Product>({
    key: ['products', 'related', subcatid],
    // The first page asks for the subcategory alone; later ones add the last row's id, so after a
    // row with id 812 lastid is 812.
    page: last =>
      askProducts(last ? {sectionedmore: 'category', subcatid, lastid: last.id} : {sectioned: 'category', subcatid}, {rows: ['products']}),
    enabled: !!product,
  });
  const role = useShopRole(0);
  // Must stay below the hooks, which have to run in the same order on each render, with or without
  // a product.
  if (!product) return <ProductMissing page={page} />;
  const refresh = () => {
    void reload();
    void related.reload();
  };
  return (
    <Page still>
      <ProductGrid
        // Another product begins at its top.
        key={String(id)}
        list={related}
        of={id}
        role={role}
        onOpen={other => open(other.id)}
        onRefresh={refresh}
        head={[
          <VendorBar key="vendor" product={product} />,
          <ProductPictures key="pictures" {...page} />,
          ...(inCart
            ? [<Button key="cart" caption={`অর্ডার করুন (${inCart})`} onPress={() => void order('KivoShopCheckoutScreenMultiple')} />]
            : []),
          <Card key="name" style={styles.name}>
            <Text selectable style={type.heading}>
              {product.Name}
            </Text>
            <Button arrow caption="বিস্তারিত দেখুন" onPress={() => openRoute('KivoShopProductDetailsScreenNew', {item: id})} />
          </Card>,
          <SectionTitle key="related" title="আপনার পছন্দ হতে পারে এমন আরো পণ্য" />,
        ]}
      />
    </Page>
  );
}

const styles = StyleSheet.create({name: {margin: space.s}});
