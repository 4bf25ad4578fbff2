import {CUSTOMER} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {ProductGrid} from '../core/shop/ProductGrid';
import {Page} from '../core/ui/Page';
import {banner} from './heads';
import {outletProductPicture, priceBelow} from './productParts';
import {useOwnProducts} from './useOwnProducts';

/** What the member's outlet sells. Each product opens for a change. */
export const OwnProductList = () => (
  <Page still title="আমার প্রোডাক্ট সমূহ">
    <ProductGrid
      list={useOwnProducts()}
      head={[banner]}
      role={CUSTOMER}
      picture={outletProductPicture}
      below={priceBelow}
      onOpen={item => openRoute('OutletEditProduct', {item})}
      empty="আপনার কোনো প্রোডাক্ট নেই।"
    />
  </Page>
);
