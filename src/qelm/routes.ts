import {route, toCome} from '../core/routes/routes';

/** The platform's own goods, and what members earn by them. */
export const qelmRoutes = {
  QelmShopList: route({screen: () => require('./QelmShopList').QelmShopList}),
  ...toCome([
    'QelmTabNavigation', 'QelmProductDetailsScreen', 'QelmProductDetailsScreenNew', 'QelmVendorsProduct', 'QelmCheckoutScreenMultiple',
    'QelmMultiCartPreview', 'QelmAddressScreen', 'QelmBkashGateway', 'QelmNagadGateway', 'QelmMyOrders', 'QelmOrderDetails', 'QelmEarningHistory',
    'QelmTransectionHistory', 'QelmIncomePlan', 'IncentiveDashboard',
  ]),
};
