/*
 * Lists the customers who keep one product among their favourites, and lets the vendor open a chat
 * with each. The rows of one request pass through rowsOf into a paged list, which draws them with
 * Customer.
 */
import {useUser} from '../core/member/session';
import {openChat} from '../core/messages/openChat';
import {rowsOf, type Row} from '../core/servers/lists';
import {fileAddress} from '../core/servers/servers';
import {askShop} from '../core/shop/askShop';
import {fixedPicture} from '../core/shop/ProductCard';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';

/**
 * A customer without an image gets the default picture, and one without a username an empty name.
 */
const Customer = ({uid, username, number, image}: Row) => (
  <ItemRow
    picture={image ? {uri: fileAddress('profile', image)} : fixedPicture('defaultuser')}
    name={username ?? ''}
    lines={[number]}
    actions={[{caption: 'চ্যাট করুন', onPress: () => openChat(uid, 'এই গ্রাহকের এর চ্যাট অপশন এখনো সক্রিয় নয়  ')}]}
  />
);

/** Who has a product among their favourites. */
export function KivoShopVendorFevoriteCustomer({productid}: {productid: number | string}) {
  const uid = useUser()!.id;
  const list = usePagedList({
    key: ['vendor', uid, 'favouriteOf', productid],
    // The request names only the product and no page, so a second one would ask for the same rows.
    // No number of rows reaches the Infinity below.
    async page() {
      const {customers, success} = await askShop<{customers?: Row[]}>({vendorFavoriteCustomers: productid});
      return rowsOf(customers, {success});
    },
    rowsToGoOn: Infinity,
  });
  return (
    <Page title="গ্রাহকের লিস্ট" still>
      <PagedList list={list} row={Customer} empty="No Products Available" />
    </Page>
  );
}
