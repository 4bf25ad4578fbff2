/*
 * Ties the names under which the vendor pages are opened to their screens, to who may open them
 * and to the params they can't do without. Each screen is a function that calls require, so
 * building this table loads none of the screens' modules. Pages for members go through `member`,
 * which fills in `who` and `also`; those open to guests call `route` directly and leave `who` out.
 * Callers use the keys as text, so a key has to keep its spelling even where the component's
 * differs, as with KivoShopVendorFevorite and KivoShopVendorFavorite.
 */
import {route, type Route} from '../core/routes/routes';
import type {Row} from '../core/servers/lists';

/**
 * Every entry of the table carries this, through `member` or written out in its call of `route`.
 * `as const` keeps the type at the literal 'business' instead of widening it to string, and makes
 * the shared array read-only.
 */
const also = ['business'] as const;

/** What a member sees who is no vendor is the server's business. */
const member = <Params extends object | undefined = undefined>(screen: Route['screen'], needs?: (keyof Params & string)[]) =>
  route<Params>({screen, who: 'member', needs, also});

/**
 * Types are gone at run time, so a page that can't do without the id also names it in `needs`.
 * There `keyof Params` admits only real param names, and none at all where the params may be
 * undefined: KivoShopAddProduct, which also opens without an id, could not list 'productid'.
 */
type Product = {productid: number | string};

/** The shop's vendors: products, orders, parcels, money. */
// prettier-ignore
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

  KivoShopVendorManageOrders: member<{reload?: number} | undefined>(() => require('./KivoShopVendorManageOrders').KivoShopVendorManageOrders),
  KivoShopVendorOrderDetails: member<{orderid: number | string}>(() => require('./KivoShopVendorOrderDetails').KivoShopVendorOrderDetails, ['orderid']),
  KivoShopVendorPayGatewayScreen: member<{link: string; paytype?: string; data: {orderID: number | string; paytype: 'nagad' | 'bkash'; takebackamount: string}}>(
    () => require('./KivoShopVendorPayGatewayScreen').KivoShopVendorPayGatewayScreen, ['link', 'data'],
  ),
  KivoShopVendorEarningDashboard: member(() => require('./KivoShopVendorEarningDashboard').KivoShopVendorEarningDashboard),
  KivoShopVendorHistory: member(() => require('./historyScreens').KivoShopVendorHistory),
  KivoShopHistoryDetails: member<{userpm: Row}>(() => require('./historyScreens').KivoShopHistoryDetails, ['userpm']),
  KivoShopVendorProductReviews: member(() => require('./ratingScreens').KivoShopVendorProductReviews),
  KivoShopVendorApplication: member(() => require('./KivoShopVendorApplication').KivoShopVendorApplication),

  // Guests read these as well.
  KivoShopVendorApplicationProcessing: route({screen: () => require('./UnderReview').KivoShopVendorApplicationProcessing, also}),
  KivoShopVendorRatingScreen: route<Product & {vendorid?: number | string}>({
    screen: () => require('./ratingScreens').KivoShopVendorRatingScreen, needs: ['productid'], also,
  }),
  KivoShopCustomerReview: route<{vendorid: number | string}>({screen: () => require('./ratingScreens').KivoShopCustomerReview, needs: ['vendorid'], also}),

  KivoShopAlbumProducts: route<{albumid: number | string}>({screen: () => require('./KivoShopAlbumProducts').KivoShopAlbumProducts, needs: ['albumid'], also}),
};
