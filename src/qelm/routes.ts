import {toCome} from '../core/routes/routes';

/** The platform's own goods, and what members earn by them. */
export const qelmRoutes = toCome([
  'QelmTabNavigation', 'QelmProductDetailsScreen', 'QelmProductDetailsScreenNew', 'QelmVendorsProduct', 'QelmCheckoutScreenMultiple',
  'QelmMultiCartPreview', 'QelmAddressScreen', 'QelmBkashGateway', 'QelmNagadGateway', 'QelmMyOrders', 'QelmOrderDetails', 'QelmEarningHistory',
  'QelmTransectionHistory', 'QelmShopList', 'QelmIncomePlan', 'IncentiveDashboard',
]);
