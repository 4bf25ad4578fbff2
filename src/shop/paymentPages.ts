/*
 * Builds the shop's two payment pages from one shared order gateway; they differ in how an unpaid
 * order is answered.
 */
import {canceled, gatewayScreen, refused} from '../core/money/gatewayScreen';
import {orderGateway} from '../core/shop/orderGateway';

const order = orderGateway('KivoShopMyOrders');

export const NagadGetwayShop = gatewayScreen({...order, notPaid: canceled()});
export const BkashGatewayShop = gatewayScreen({...order, keys: ['errmsg'], notPaid: refused(), home: 'KivoShopMainScreen'});
