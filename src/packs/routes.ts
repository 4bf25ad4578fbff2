import {route, toCome} from '../core/routes/routes';

/** Operators' drive-offer packs, for buyers and for the agents who sell them. */
export const packRoutes = {
  SpecialPackHistoryScreen: route({screen: () => require('./SpecialPackHistoryScreen').SpecialPackHistoryScreen, who: 'member', also: ['business']}),
  ...toCome(['SpecialPackCustomerScreen']),
  ...toCome([
    'SpecialPackSellerForm', 'SpecialPackSellerDashboard', 'RechargeSpecialPackTabScreen',
    'SpecialPackSellerApplication', 'SpecialPackVendorAddForm', 'SpecialPackVendorEditForm',
    'SpecialPackSellerOrderScreen', 'SpecialPackHistoryDetailsScreen',
  ], {also: ['business']}),
};
