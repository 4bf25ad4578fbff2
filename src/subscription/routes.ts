/*
 * Ties route names to the screens for subscriptions and their payments. Each screen is required
 * inside a function, so its module loads when that function is called and not along with this
 * table.
 */
import {paymentRoute} from '../core/money/payments';
import {route, type Route} from '../core/routes/routes';

/**
 * `name` must match an export of `paymentPages` exactly; being a plain string, a wrong one isn't
 * caught by the type checker.
 */
const gateway = (name: string, more?: Parameters<typeof paymentRoute>[1]) => paymentRoute(() => require('./paymentPages')[name], more);

/**
 * These pages go without a header because `RegistrationFrame` draws its own bar.
 */
const registration = (screen: Route['screen']) => route({screen, header: 'none', who: 'member'});

/** What members pay to become business associates, to register, and for their outlets. */
export const subscriptionRoutes = {
  BkashGatewayActivation: gateway('BkashGatewayActivation', {also: ['earning']}),
  RegistrationPaymentScreen: registration(() => require('./feeScreens').RegistrationPaymentScreen),
  RegistrationPaymentGateway: gateway('RegistrationPaymentGateway', {header: 'none', who: 'member'}),
  RegistrationSubscriptionScreen: registration(() => require('./feeScreens').RegistrationSubscriptionScreen),
  Activation: route({screen: () => require('./Activation').Activation, who: 'member', also: ['earning']}),
  OutletPaymentScreen: route({screen: () => require('./feeScreens').OutletPaymentScreen, who: 'member'}),
  OutletPaymentGateway: gateway('OutletPaymentGateway', {who: 'member'}),
  OutletSubscriptionScreen: route({screen: () => require('./feeScreens').OutletSubscriptionScreen, who: 'member'}),
};
