/*
 * Lists the shop's routes by name, each with the page it opens and the conditions for opening it.
 * Every page is given as a function that calls `require` inside, so building this table loads none
 * of the pages' modules. The type given to `route` describes a page's parameters, and `needs`
 * names those it can't do without. Two names may share a page: both
 * `KivoShopProductDetailsScreenNew` and `QelmProductDetailsScreenNew` open the same one, but the
 * latter also checks what a push brings: '12' passes, while '12a' or a missing item gives null.
 */
import {paymentRoute} from '../core/money/payments';
import {route, type Route} from '../core/routes/routes';
import type {Receiver} from '../core/shop/ReceiverPage';
import type {Purchase} from './quote';

/**
 * Shared by the entries that carry it. `as const` keeps its type at the literal 'business'; a
 * plain array would widen to `string[]`.
 */
const also = ['business'] as const;

/**
 * The same id may come as 12 or as '12', so turn it into a string before testing or comparing it,
 * as `pushed` does below.
 */
type Id = number | string;
/** A link from outside may lack it. */
type Item = {item: Id | undefined};
/**
 * `pagetype` may be null but has to be given. The route's `mark` is made of `pagetype`, `name` and
 * `subcatid` alone, so two sections that differ only in `image` or `ptype` get equal marks.
 */
type Section = {pagetype: string | null; name?: string | null; subcatid?: Id; image?: string; ptype?: string};

/**
 * Works in two steps: `list('found')` runs while the table is built and only returns a function;
 * the module is loaded and `productList` called when that function runs. The union checks the word
 * here, since what `require` returns is untyped.
 */
const list = (name: 'verified' | 'sectioned' | 'discounted' | 'found' | 'favourites') => () =>
  require('./ProductListScreen').productList(name);
/**
 * Keeps the needs of the address page and the preview the same. The cast is there because the
 * compiler can't tell that an open `Params` has `pid` and `size`; it would also accept a type
 * without them, so a renamed field has to be changed here by hand.
 */
const checkout = <Params extends object>(screen: Route['screen']) =>
  route<Params>({screen, needs: ['pid', 'size'] as (keyof Params & string)[]});

/** The shop for customers and resellers. */
// prettier-ignore
export const shopRoutes = {
  KivoShopMainScreen: route({screen: () => require('./KivoShopMainScreen').KivoShopMainScreen}),
  KivoShopReselProduct: route({screen: () => require('./KivoShopReselProduct').KivoShopReselProduct, also}),
  KivoShopResellerApplication: route({screen: () => require('./KivoShopResellerApplication').KivoShopResellerApplication, who: 'member', also}),

  KivoShopProductDetailsScreen: route<Item>({screen: () => require('./KivoShopProductDetailsScreen').KivoShopProductDetailsScreen, needs: ['item'], also}),
  KivoShopProductDetailsScreenNew: route<Item>({screen: () => require('./KivoShopProductDetailsScreenNew').KivoShopProductDetailsScreenNew, needs: ['item'], also}),
  // Only notifications lead there, with a product's number.
  QelmProductDetailsScreenNew: route<Item>({screen: () => require('./KivoShopProductDetailsScreenNew').KivoShopProductDetailsScreenNew, needs: ['item'], pushed: ({item}) => (/^\d+$/.test(String(item ?? '')) ? {item} : null)}),
  KivoShopVideoScreen: route<{data: string; videotype: string}>({screen: () => require('./KivoShopVideoScreen').KivoShopVideoScreen, needs: ['data'], also}),
  KivoShopRatingScreen: route<{productid: Id}>({screen: () => require('./KivoShopRatingScreen').KivoShopRatingScreen, needs: ['productid']}),

  KivoShopSearchScreen: route<{ptype?: string} | undefined>({screen: () => require('./KivoShopSearchScreen').KivoShopSearchScreen, also}),
  KivoShopProductSearchScreen: route<{searchitem: string; ptype?: string}>({screen: list('found'), needs: ['searchitem'], also}),
  KivoShopSectioned: route<Section>({screen: list('sectioned'), needs: ['pagetype'], mark: ({pagetype, name, subcatid}) => [pagetype, name, subcatid]}),
  KivoShopDiscountedProducts: route<{percent: Id}>({screen: list('discounted'), needs: ['percent'], also}),
  KivoShopVerifiedProducts: route({screen: list('verified')}),
  KivoShopMyFevorite: route({screen: list('favourites'), who: 'member'}),
  KivoShopAllCategory: route({screen: () => require('./KivoShopAllCategory').KivoShopAllCategory}),
  KivoShopAllVendors: route({screen: () => require('./KivoShopAllVendors').KivoShopAllVendors}),
  KivoShopVendorsProduct: route<{vendorid: Id}>({screen: () => require('./KivoShopVendorsProduct').KivoShopVendorsProduct, needs: ['vendorid']}),

  KivoShopCheckoutScreen: route({screen: () => require('./KivoShopCheckoutScreen').KivoShopCheckoutScreen}),
  // The way back from the preview carries rounded amounts, and leads to the very page that was left.
  KivoShopAddressScreen: checkout<Purchase>(() => require('./KivoShopAddressScreen').KivoShopAddressScreen),
  KivoShopPreviewScreen: checkout<Purchase & Receiver>(() => require('./KivoShopPreviewScreen').KivoShopPreviewScreen),
  NagadGetwayShop: paymentRoute(() => require('./paymentPages').NagadGetwayShop),
  BkashGatewayShop: paymentRoute(() => require('./paymentPages').BkashGatewayShop),
  KivoShopSuccessScreen: route<{orderid?: Id; productimage?: string}>({screen: () => require('./results').KivoShopSuccessScreen}),
  KivoShopCancelScreen: route({screen: () => require('./results').KivoShopCancelScreen}),
  KivoShopCheckoutScreenMultiple: route({screen: () => require('./KivoShopCheckoutScreenMultiple').KivoShopCheckoutScreenMultiple, also}),
  KivoShopMultiCartPreview: route({screen: () => require('./KivoShopMultiCartPreview').KivoShopMultiCartPreview, also}),

  KivoShopMyOrders: route({screen: () => require('./KivoShopMyOrders').KivoShopMyOrders, who: 'member'}),
  KivoShopOrderDetails: route<{orderid: Id}>({screen: () => require('./KivoShopOrderDetails').KivoShopOrderDetails, who: 'member', needs: ['orderid']}),
  KivoShopDashboard: route({screen: () => require('./KivoShopDashboard').KivoShopDashboard, who: 'member'}),
  KivoShopApiTest: route({screen: () => require('./VideoTrial').VideoTrial, also}),

};
