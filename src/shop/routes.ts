import {route, toCome} from '../core/routes/routes';

/** The shop for customers and resellers. */
export const shopRoutes = {
  KivoShopMyOrders: route({screen: () => require('./KivoShopMyOrders').KivoShopMyOrders, who: 'member'}),
  KivoShopOrderDetails: route<{orderid: number | string}>({screen: () => require('./KivoShopOrderDetails').KivoShopOrderDetails, who: 'member', needs: ['orderid']}),
  KivoShopRatingScreen: route<{productid: number | string}>({screen: () => require('./KivoShopRatingScreen').KivoShopRatingScreen, needs: ['productid']}),
  KivoShopDashboard: route({screen: () => require('./KivoShopDashboard').KivoShopDashboard, who: 'member'}),
  KivoShopAllVendors: route({screen: () => require('./KivoShopAllVendors').KivoShopAllVendors}),
  ...toCome([
    'KivoShopMainScreen', 'KivoShopAddressScreen', 'KivoShopCancelScreen', 'KivoShopCheckoutScreen',
    'KivoShopPreviewScreen', 'KivoShopSuccessScreen', 'KivoShopMyFevorite', 'KivoShopVerifiedProducts',
    'KivoShopAllCategory', 'KivoShopVendorsProduct', 'KivoShopSectioned',
  ]),
  ...toCome([
    'KivoShopApiTest', 'KivoShopDiscountedProducts', 'KivoShopSearchScreen', 'KivoShopResellerApplication',
    'KivoShopProductSearchScreen', 'KivoShopCheckoutScreenMultiple', 'KivoShopMultiCartPreview',
    'KivoShopProductDetailsScreen', 'KivoShopProductDetailsScreenNew', 'KivoShopVideoScreen', 'KivoShopReselProduct',
  ], {also: ['business']}),
};
