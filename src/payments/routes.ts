import type {PurchaseTypeCode} from '../core/money/gateways';
import {paymentRoute} from '../core/money/payments';
import type {Outlet} from '../core/places/outlets';
import {route, type Route} from '../core/routes/routes';

const gateway = (name: string, more?: Parameters<typeof paymentRoute>[1]) => paymentRoute(() => require('./gatewayScreens')[name], more);

/** Sells points that are paid at a gateway. Those of another kind are another page: a form that stands already would buy the wrong ones. */
const buying = (screen: Route['screen']) =>
  route<{userparm?: PurchaseTypeCode} | undefined>({screen, who: 'member', also: ['points'], mark: ({userparm = 1}) => userparm});

const registration = (screen: Route['screen']) => route({screen, header: 'none', who: 'member'});

/** Payment pages, the desk of those who sell voucher points, the business subscription and the professional dashboard. */
export const paymentRoutes = {
  NagadGetway: gateway('NagadGetway', {also: ['points', 'earning']}),
  BkashGatewayVoucher: gateway('BkashGatewayVoucher', {also: ['points']}),
  BkashGatewayActivation: gateway('BkashGatewayActivation', {also: ['earning']}),
  RegistrationPaymentScreen: registration(() => require('./feeScreens').RegistrationPaymentScreen),
  RegistrationPaymentGateway: gateway('RegistrationPaymentGateway', {header: 'none', who: 'member'}),
  RegistrationSubscriptionScreen: registration(() => require('./feeScreens').RegistrationSubscriptionScreen),
  MyVoucherPoint: route({screen: () => require('./MyVoucherPoint').MyVoucherPoint, who: 'member'}),
  MyVoucherPointHistory: route({screen: () => require('./MyVoucherPointHistory').MyVoucherPointHistory, who: 'member'}),
  VoucherGetwayRequestFrom: buying(() => require('./VoucherForms').VoucherGetwayRequestFrom),
  VoucherNagadGetwayRequestFrom: buying(() => require('./VoucherForms').VoucherNagadGetwayRequestFrom),
  VoucherBkashGetwayRequestFrom: buying(() => require('./VoucherForms').VoucherBkashGetwayRequestFrom),
  MoreButtonScreen: route({screen: () => require('./MoreButtonScreen').MoreButtonScreen, who: 'member', headed: true, also: ['business']}),
  OutletRequestFormProcessing: route<{userprm: Outlet}>({
    screen: () => require('./OutletRequestFormProcessing').OutletRequestFormProcessing,
    who: 'member',
    headed: true,
    also: ['business'],
    needs: ['userprm'],
  }),
  Activation: route({screen: () => require('./Activation').Activation, who: 'member', also: ['earning']}),
  OutletPaymentScreen: route({screen: () => require('./feeScreens').OutletPaymentScreen, who: 'member'}),
  OutletPaymentGateway: gateway('OutletPaymentGateway', {who: 'member'}),
  OutletSubscriptionScreen: route({screen: () => require('./feeScreens').OutletSubscriptionScreen, who: 'member'}),
};
