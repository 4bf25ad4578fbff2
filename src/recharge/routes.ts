/*
 * Ties the route names of the recharge screens to their components, parameters and access
 * settings. Other code opens them by these exact strings: `fillForm` uses MobileRecharge and
 * RechargeCustomerScreen, and `orderPage` returns NagadRechargeGetway, so renaming a key means
 * changing its callers too.
 */
import type {OperatorCode} from '../core/money/gateways';
import {paymentRoute} from '../core/money/payments';
import {route} from '../core/routes/routes';
import type {RechargePrefill} from './prefill';

/** Mobile recharge. */
export const rechargeRoutes = {
  MobileRecharge: route<(RechargePrefill & {tab?: 'history'}) | undefined>({
    // The `require` sits inside a function, so this table can be imported without loading the
    // screens.
    screen: () => require('./RechargeScreen').RechargeScreen,
    who: 'member',
  }),
  RechargePackScreen: route<RechargePrefill | undefined>({screen: () => require('./RechargeForm').RechargePackScreen, who: 'member'}),
  RechargeCustomerScreen: route<RechargePrefill | undefined>({screen: () => require('./RechargeForm').RechargeCustomerScreen}),
  RechargeCommissionHistoryScreen: route({
    screen: () => require('./histories').RechargeCommissionHistoryScreen,
    who: 'member',
    also: ['business'],
  }),

  NagadRechargeGetway: paymentRoute(() => require('./paymentPages').NagadRechargeGetway, {also: ['business']}),
  RechargeNagadGateway: paymentRoute(() => require('./paymentPages').RechargeNagadGateway, {also: ['business']}),

  // These open by their names alone.
  RechargePackNumberScreen: route({screen: () => require('./RechargePackNumberScreen').RechargePackNumberScreen}),
  RechargeHistoryTabScreen: route({screen: () => require('./DriveOfferTabs').DriveOfferTabs, who: 'member'}),
  RechargePaymentScreen: route<{recharge: number | string; operator: OperatorCode; operatortype: string; number: string}>({
    // `needs` repeats the keys of the parameter type, because types are gone at run time; keep the
    // two in step.
    screen: () => require('./RechargeSummary').RechargeSummary,
    needs: ['recharge', 'operator', 'operatortype', 'number'],
  }),
};
