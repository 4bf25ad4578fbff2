import {route, toCome} from '../core/routes/routes';

/** The shop for customers and resellers. */
export const shopRoutes = {
  KivoShopAllVendors: route({screen: () => require('./KivoShopAllVendors').KivoShopAllVendors}),
  ...toCome([
    'KivoShopMainScreen', 'KivoShopAddressScreen', 'KivoShopCancelScreen', 'KivoShopCheckoutScreen',
    'KivoShopPreviewScreen', 'KivoShopSuccessScreen', 'KivoShopRatingScreen', 'KivoShopMyOrders',
    'KivoShopOrderDetails', 'KivoShopMyFevorite', 'KivoShopVerifiedProducts', 'KivoShopAllCategory',
    'KivoShopDashboard', 'KivoShopVendorsProduct', 'KivoShopSectioned',
  ]),
  ...toCome([
    'KivoShopApiTest', 'KivoShopDiscountedProducts', 'KivoShopSearchScreen', 'KivoShopResellerApplication',
    'KivoShopProductSearchScreen', 'KivoShopCheckoutScreenMultiple', 'KivoShopMultiCartPreview',
    'KivoShopProductDetailsScreen', 'KivoShopProductDetailsScreenNew', 'KivoShopVideoScreen', 'KivoShopReselProduct',
  ], {also: ['business']}),
};
