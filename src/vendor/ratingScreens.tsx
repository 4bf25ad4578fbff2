/*
 * Shows what buyers think of products on two levels: a list of rated products, and the reviews of
 * a single one. The signed-in vendor's page and the public shop page draw the same list and differ
 * in the request they pass as `ask` and in the `of` part of the key. A row's button leads on to
 * KivoShopVendorRatingScreen with the product's id, where the reviews are loaded and replies are
 * sent.
 */
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {rowsOf, type Row} from '../core/servers/lists';
import {useLoad} from '../core/servers/queries';
import {main, type MainApiAnswer} from '../core/servers/servers';
import {askRatings} from '../core/shop/askRatings';
import {askShop} from '../core/shop/askShop';
import {productPicture} from '../core/shop/ProductCard';
import {Ratings, type Review} from '../core/shop/Ratings';
import {Stars} from '../core/shop/Stars';
import {useReturn} from '../core/ui/inView';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';

/** What buyers say of a product; its vendor replies to each of them once. */
export function KivoShopVendorRatingScreen({productid}: {productid: number | string}) {
  // The user's id is in the key, so each account has its own entry. String() lets 12 and "12"
  // share one, since the id may come as either.
  const load = useLoad(['ratings', useUser()?.id, String(productid)], () => askRatings(productid));
  return <Ratings load={load} replier={({vendorname}) => vendorname} reply={({id}: Review, text) => askShop({submitreplay: text, id})} />;
}

type Rated = MainApiAnswer & {rated?: Row[]};

/** Products that buyers have rated. */
function RatedProducts({of, ask, vendorid}: {of: unknown; ask: () => Promise<Rated>; vendorid?: number | string}) {
  const list = usePagedList({
    key: ['vendor', of, 'rated'],
    // `ask` takes no position, so one answer is the whole list. With rowsToGoOn at Infinity no
    // answer is long enough to ask for a next page, which would bring the same rows again.
    async page() {
      const {rated, success} = await ask();
      return rowsOf(rated, {success});
    },
    rowsToGoOn: Infinity,
  });
  // Coming back from a product's reviews asks for the list again, as its averages may have
  // changed.
  useReturn(list.renew);
  return (
    <Page title="প্রোডাক্ট রিভিউ" still>
      <PagedList
        list={list}
        row={({id, name, img1, ratingsaverage}) => (
          <ItemRow
            picture={img1 ? productPicture(img1) : undefined}
            name={name ?? ''}
            actions={[{caption: 'বিস্তারিত', onPress: () => openRoute('KivoShopVendorRatingScreen', {productid: id, vendorid})}]}>
            <Stars stars={ratingsaverage} />
          </ItemRow>
        )}
        empty="No Review Available"
      />
    </Page>
  );
}

/** The signed-in vendor's own. */
export const KivoShopVendorProductReviews = () => <RatedProducts of={useUser()!.id} ask={() => askShop({RatedProducts: 1})} />;

/** Any vendor's, for whoever looks at the shop. */
export const KivoShopCustomerReview = ({vendorid}: {vendorid: number | string}) => (
  <RatedProducts of={`shop ${vendorid}`} vendorid={vendorid} ask={() => main<Rated>('url', {RatedProducts: 1, uid: vendorid})} />
);
