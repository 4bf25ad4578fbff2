import {toCome} from '../core/routes/routes';

/** Mobile recharge. */
export const rechargeRoutes = {
  ...toCome(['MobileRecharge', 'RechargeCustomerScreen', 'RechargePackScreen']),
  ...toCome(['RechargeCommissionHistoryScreen'], {also: ['business']}),
};
