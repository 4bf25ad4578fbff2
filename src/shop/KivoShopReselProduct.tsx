/*
 * Shows the products offered for reselling in a grid, below the shop's head and the popular
 * categories. The member's reselling state shapes the head and the role that the grid gets;
 * pulling down reloads that state together with the list.
 */
import {PopularCategories} from '../core/shop/PopularCategories';
import {mainPicture, type Product} from '../core/shop/ProductCard';
import {ProductGrid} from '../core/shop/ProductGrid';
import {useReselling} from '../core/shop/usePriceRole';
import {usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {SectionTitle} from './productParts';
import {askProducts} from './requests';
import {shopHead} from './shopHead';

/** What resellers can choose from. */
export function KivoShopReselProduct() {
  const reselling = useReselling();
  const list = usePagedList<Product>({
    key: ['products', 'resell'],
    // The last row's id marks where to go on: 0 asks for the first page, and after a row with id
    // 95 the next request sends 95.
    page: last => askProducts({resellProducts: last?.id ?? 0}, {rows: ['resellProducts']}),
  });
  const refresh = () => {
    void list.reload();
    void reselling.reload();
  };
  return (
    <Page title="বাছাইকৃত রিসেলিং প্রোডাক্ট সমূহ" still>
      <ProductGrid
        list={list}
        // Whoever isn't known to buy for themselves sees what resellers pay.
        role={reselling.role ?? 2}
        picture={mainPicture}
        empty="No Products Available"
        onRefresh={refresh}
        head={[
          ...shopHead(reselling, true),
          <PopularCategories key="categories" ptype="resell" />,
          <SectionTitle key="all" title="আপনার প্রয়োজনীয় পণ্য" />,
        ]}
      />
    </Page>
  );
}
