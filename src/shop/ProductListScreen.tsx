/*
 * Makes a screen component out of an entry in productLists, so that the lists differ by their
 * settings and not by their code. The route's params go through the entry's ask to become a query,
 * askProducts fetches each page of it, and ProductGrid shows the rows under an optional banner and
 * search bar. Lists of one's own are renewed on return.
 */
import {StyleSheet} from 'react-native';
import {useUser} from '../core/member/session';
import {mainPicture, type Product} from '../core/shop/ProductCard';
import {ProductGrid} from '../core/shop/ProductGrid';
import {useShopRole} from '../core/shop/usePriceRole';
import {Image} from '../core/ui/Image';
import {useReturn} from '../core/ui/inView';
import {usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {tellProblem} from '../core/ui/useAction';
import {productLists, type ProductList} from './productLists';
import {askProducts} from './requests';
import {SearchBar} from './SearchBar';

type Params = Record<string, any>;

/** The screen of one of the shop's lists. */
export function productList(name: keyof typeof productLists) {
  const list: ProductList = productLists[name];
  const {title, ask, whole, own, role = 0, atMain, banner, searched, empty, open, remove, onStart} = list;
  return function ProductListScreen(params: Params) {
    const uid = useUser()?.id;
    // The member's id belongs to the key only for lists of one's own, which keeps one member's
    // rows apart from another's.
    const products = usePagedList<Product>({
      key: ['products', name, own ? uid : null, params],
      // A falsy last means the first page, and only then does onStart run, without holding up the
      // products. When ask gives no query, the page is empty and nothing is requested.
      async page(last) {
        const query = ask(last, params);
        if (!last) void onStart?.(params);
        return query ? askProducts(query, list) : [];
      },
      rowsToGoOn: whole ? Infinity : 20,
    });
    // What is one's own may have changed on a product's page.
    useReturn(() => own && products.renew());
    // Marks the product empty at once and drops it for good only after remove has succeeded. A
    // failure takes the mark back before the problem is told. The grid gets this function only if
    // the list has a remove, hence the "!".
    const drop = async (product: Product) => {
      products.change(product.id, {empty: true});
      try {
        await remove!(product);
        products.drop(product.id);
      } catch (problem) {
        products.change(product.id, {empty: false});
        tellProblem(problem);
        // It may have gone without an answer; then each further try would be refused.
        void products.renew();
      }
    };
    // Only null leaves out the search bar; an entry without searched still gets one, with its hint
    // instead of a text.
    const head = [
      ...(banner
        ? [<Image key="banner" source={require('../../assets/banner/kivo-platfrom.png')} resizeMode="contain" style={styles.banner} />]
        : []),
      ...(searched === null ? [] : [<SearchBar key="search" text={searched?.(params)} />]),
    ];
    return (
      <Page title={typeof title === 'function' ? title(params).toUpperCase() : title} still>
        <ProductGrid
          list={products}
          role={useShopRole(role)}
          head={head}
          picture={atMain ? mainPicture : undefined}
          empty={empty}
          onOpen={open}
          onRemove={remove && drop}
        />
      </Page>
    );
  };
}

const styles = StyleSheet.create({banner: {width: '100%', height: 170}});
