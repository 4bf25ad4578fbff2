import {canceled, gatewayScreen, refused} from '../core/money/gatewayScreen';
import {orderGateway} from '../core/shop/orderGateway';

const order = orderGateway('KivoShopMyOrders');

export const NagadGetwayShop = gatewayScreen({...order, keys: ['order_id'], notPaid: canceled()});
export const BkashGatewayShop = gatewayScreen({...order, keys: ['order_id', 'errmsg'], notPaid: refused(), home: 'KivoShopMainScreen'});
