import {canceled, gatewayScreen, refused} from '../core/money/gatewayScreen';
import {orderGateway} from '../core/shop/orderGateway';

const order = {...orderGateway('QelmMyOrders'), home: 'QelmTabNavigation'} as const;

export const QelmNagadGateway = gatewayScreen({...order, keys: ['order_id'], notPaid: canceled()});
export const QelmBkashGateway = gatewayScreen({...order, keys: ['order_id', 'errmsg'], notPaid: refused()});
