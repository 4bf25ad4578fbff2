import {route, toCome, type Route} from '../core/routes/routes';

const also = ['business'] as const;

/** What a member sees who is no vendor is the server's business. */
const member = <Params extends object | undefined = undefined>(screen: Route['screen'], needs?: (keyof Params & string)[]) =>
  route<Params>({screen, who: 'member', needs, also});

type Product = {productid: number | string};

/** The shop's vendors: products, orders, parcels, money. */
export const vendorRoutes = {
  KivoShopVendorDashboard: member<{param?: string} | undefined>(() => require('./KivoShopVendorDashboard').KivoShopVendorDashboard),
  KivoShopVendorManageProduct: member(() => require('./KivoShopVendorManageProduct').KivoShopVendorManageProduct),
  KivoShopVendorAlbum: member(() => require('./KivoShopVendorAlbum').KivoShopVendorAlbum),
  KivoShopOldProducts: member(() => require('./listScreens').KivoShopOldProducts),
  KivoShopVendorFlash: member(() => require('./listScreens').KivoShopVendorFlash),
  KivoShopVendorTranding: member(() => require('./listScreens').KivoShopVendorTranding),
  KivoShopVendorPromotion: member(() => require('./listScreens').KivoShopVendorPromotion),
  KivoShopVendorFevorite: member(() => require('./listScreens').KivoShopVendorFavorite),
  KivoShopVendorFevoriteCustomer: member<Product>(() => require('./KivoShopVendorFevoriteCustomer').KivoShopVendorFevoriteCustomer, ['productid']),

  KivoShopAddProduct: member<Partial<Product> | undefined>(() => require('./ProductForm').KivoShopAddProduct),
  KivoShopEditProduct: member<Product>(() => require('./ProductForm').KivoShopEditProduct, ['productid']),
  KivoShopEditOldProduct: member<Product>(() => require('./ProductForm').KivoShopEditOldProduct, ['productid']),

  ...toCome([
    'KivoShopVendorApplication', 'KivoShopVendorManageOrders',
    'KivoShopVendorProductReviews', 'KivoShopVendorEarningDashboard', 'KivoShopVendorHistory',
    'KivoShopVendorApplicationProcessing', 'KivoShopVendorOrderDetails', 'KivoShopVendorRatingScreen',
    'KivoShopHistoryDetails', 'KivoShopCustomerReview', 'KivoShopVendorPayGatewayScreen',
    'KivoShopAlbumProducts',
  ], {also}),
};
