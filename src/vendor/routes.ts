import {toCome} from '../core/routes/routes';

/** The shop's vendors: products, orders, parcels, money. */
export const vendorRoutes = {
  ...toCome([
    'KivoShopVendorApplication', 'KivoShopVendorDashboard', 'KivoShopAddProduct', 'KivoShopVendorManageOrders',
    'KivoShopVendorProductReviews', 'KivoShopVendorEarningDashboard', 'KivoShopVendorHistory',
    'KivoShopVendorApplicationProcessing', 'KivoShopVendorOrderDetails', 'KivoShopVendorRatingScreen',
    'KivoShopHistoryDetails', 'KivoShopCustomerReview', 'KivoShopVendorPayGatewayScreen',
    'KivoShopVendorManageProduct', 'KivoShopVendorFlash', 'KivoShopVendorTranding', 'KivoShopVendorPromotion',
    'KivoShopVendorFevorite', 'KivoShopEditProduct', 'KivoShopVendorAlbum', 'KivoShopAlbumProducts',
    'KivoShopOldProducts', 'KivoShopEditOldProduct', 'KivoShopVendorFevoriteCustomer',
  ], {also: ['business']}),
};
