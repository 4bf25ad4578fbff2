import type {PurchaseTypeCode} from '../core/money/gateways';
import {paymentRoute} from '../core/money/payments';
import {route, type Route} from '../core/routes/routes';

const gateway = (name: string, more?: Parameters<typeof paymentRoute>[1]) => paymentRoute(() => require('./paymentPages')[name], more);

/** Sells points that are paid at a gateway. Those of another kind are another page: a form that stands already would buy the wrong ones. */
const buying = (screen: Route['screen']) =>
  route<{userparm?: PurchaseTypeCode} | undefined>({screen, who: 'member', also: ['points'], mark: ({userparm = 1}) => userparm});

/** Points that are bought on a payment page. */
export const paymentRoutes = {
  NagadGetway: gateway('NagadGetway', {also: ['points', 'earning']}),
  BkashGatewayVoucher: gateway('BkashGatewayVoucher', {also: ['points']}),
  VoucherGetwayRequestFrom: buying(() => require('./VoucherForms').VoucherGetwayRequestFrom),
  VoucherNagadGetwayRequestFrom: buying(() => require('./VoucherForms').VoucherNagadGetwayRequestFrom),
  VoucherBkashGetwayRequestFrom: buying(() => require('./VoucherForms').VoucherBkashGetwayRequestFrom),
};
