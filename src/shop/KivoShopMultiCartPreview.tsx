/*
 * Shows the cart's products as plain rows, with picture, name and price, under a message about the
 * state of the feature. Nothing can be changed or ordered from here.
 */
import {productPicture} from '../core/shop/ProductCard';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import type {CartProduct} from './CartLine';
import {askCartPreview} from './requests';

/**
 * Only an undefined price drops its line; a price of 0 still reads "TK 0".
 */
const row = ({name, img1, discountedPrice}: CartProduct) => (
  <ItemRow
    picture={img1 ? productPicture(img1) : undefined}
    name={name ?? ''}
    lines={[discountedPrice !== undefined && `TK ${discountedPrice}`]}
  />
);

/** What would be ordered of the phone's cart. */
export const KivoShopMultiCartPreview = () => (
  <Page still>
    <PagedList
      list={usePagedList<CartProduct>({key: ['cartPreview'], page: askCartPreview, rowsToGoOn: Infinity})}
      row={row}
      empty="আপনার কার্টে কোনো পণ্য নেই।"
      ListHeaderComponent={<Message text="এই ফীচার টি প্রক্রিয়াধীন রয়েছে" />}
    />
  </Page>
);
