import {openRoute} from '../core/routes/openRoute';
import {ReceiverPage} from '../core/shop/ReceiverPage';
import {receiverOf} from './checkoutProduct';
import type {Purchase} from './quote';

/** The second step of an order. The district decides what the delivery costs. */
export const KivoShopAddressScreen = (purchase: Purchase) => (
  <ReceiverPage formName={receiverOf(purchase.pid)} onDone={receiver => openRoute('KivoShopPreviewScreen', {...purchase, ...receiver})} />
);
