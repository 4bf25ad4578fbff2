/*
 * Shows the products of one album and lets a member take out those that carry their own uid.
 * Products come page by page, and the answer that brings them also names the page. Removing goes
 * through askToChange, which asks first and sends by way of change.
 */
import {useState} from 'react';
import {useUser} from '../core/member/session';
import {rowsOf} from '../core/servers/lists';
import {main, type MainApiAnswer} from '../core/servers/servers';
import {mainPicture, type Product} from '../core/shop/ProductCard';
import {ProductGrid} from '../core/shop/ProductGrid';
import {Stars} from '../core/shop/Stars';
import {usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {askToChange, change} from './change';

type Answer = MainApiAnswer & {products?: Product[]; albumname?: string};

const remove = ({id, name}: Product) =>
  askToChange({
    title: name,
    text: 'এই অ্যালবাম থেকে প্রোডাক্টটি রিমুভ করতে চান ?',
    yes: 'হ্যা',
    no: 'না',
    stays: true,
    done: true,
    send: () => change({removeAlbumProduct: id}),
  });

const rating = (product: Product) => <Stars stars={product.rating} />;

/** What a vendor shows in an album. Only the vendor can take something out of it. */
export function KivoShopAlbumProducts({albumid}: {albumid: number | string}) {
  // Undefined for a guest, who then gets no remove button. The product's uid is turned into a
  // number before the two are compared.
  const uid = useUser()?.id;
  const [title, setTitle] = useState<string>();
  // As text, the album ids 7 and '7' lead to the same cache entry.
  const list = usePagedList<Product>({
    key: ['vendor', 'album', String(albumid)],
    async page(last) {
      // The first page asks from 0, a later one from the id of the last row: after product 40,
      // albumproducts is 40.
      const {products, albumname, success} = await main<Answer>('url', {albumproducts: last?.id ?? 0, albumid});
      // An answer without a name leaves the title as it was.
      if (albumname) setTitle(albumname);
      // There's one price for everybody.
      return rowsOf(products, {success}).map(row => ({...row, d: 'none'}) as Product);
    },
  });
  return (
    <Page title={title} still>
      <ProductGrid
        list={list}
        role={undefined}
        picture={mainPicture}
        below={rating}
        onRemove={remove}
        mayRemove={product => !!uid && Number(product.uid) === uid}
        empty="No Products Available"
      />
    </Page>
  );
}
