/*
 * Makes the two payment screens of an order, alike but for what they do when it isn't paid.
 */
import {canceled, gatewayScreen, refused} from '../core/money/gatewayScreen';
import {orderGateway} from '../core/shop/orderGateway';

const order = {...orderGateway('QelmMyOrders'), home: 'QelmTabNavigation'} as const;

export const QelmNagadGateway = gatewayScreen({...order, notPaid: canceled()});
export const QelmBkashGateway = gatewayScreen({...order, keys: ['errmsg'], notPaid: refused()});
