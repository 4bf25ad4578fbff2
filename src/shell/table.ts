import {loginRoutes, profileRoutes, settingsRoutes, signInRoutes} from '../account/routes';
import {ASSOCIATE, currentUser} from '../core/member/session';
import {layOut} from '../core/routes/openRoute';
import {nameRoutes, route, type ParamsOf, type RouteTable} from '../core/routes/routes';
import {homeRoutes, webRoutes} from '../home/routes';
import {associateEarningRoutes, customerEarningRoutes, mainWalletRoutes} from '../wallet/routes';
import {stackOf} from './RouteStack';
import {unbuiltOutside, unbuiltRoutes} from './unbuilt';

/** The routes of the main stack. */
export const mainRoutes = {
  ...unbuiltRoutes,
  ...homeRoutes,
  ...mainWalletRoutes,
  PrivacyScreen: route({screen: () => require('./PrivacyScreen').PrivacyScreen}),
};

/**
 * The routes of the drawers and of the tabs that aren't the main stack's. One with screens of its own behind it is
 * `stackOf(first, routes)`; its table's type joins `Params` below.
 */
const outside = {
  ...unbuiltOutside,
  ...webRoutes,
  SignIn: stackOf('SignInScreen', signInRoutes),
  Profile: stackOf('MyProfile', profileRoutes),
  Settings: stackOf('SettingsComponent', settingsRoutes),
  Login: stackOf('Signin', loginRoutes),
  Balance: stackOf('CustomerBalanceEarning', customerEarningRoutes),
  BalanceScreen: stackOf('Balance', associateEarningRoutes, ASSOCIATE),
  About: route({screen: () => require('./AboutScreen').AboutScreen}),
  Privacy: mainRoutes.PrivacyScreen,
  Contact: route({screen: () => require('./ContactScreen').ContactScreen}),
};

const pick = <Table extends RouteTable>(table: Table, names: readonly (keyof Table)[]): RouteTable =>
  Object.fromEntries(names.map(name => [name, table[name]]));

const everywhere = [
  'About', 'Privacy', 'Contact', 'MyKivoView',
  'SupportDashboard', 'SupportHistory', 'CreateToken', 'SupportChat', 'SupportChatHistory', 'SupportReviewChatHistory',
] as const;
export const guestRoutes = pick(outside, ['SignIn', ...everywhere]);
export const memberRoutes = pick(outside, [
  'Profile', 'Balance', 'BalanceVoucher', 'BalanceRecharge', 'BalanceRechargeMerchant', 'BalanceSubscription', 'Settings',
  'Login', 'CourseVideo', 'KivoVideoPlayer', 'BalanceScreen', 'BalanceVoucherScreen', 'BalanceQelmVoucherScreen',
  'BalanceRechargePoint', 'BalanceRechargeMerchantScreen', 'BalanceSubscriptionScreen', ...everywhere,
]);

/** Main routes that also open inside the business tab, so that back leads to its dashboard. */
export const businessRoutes = pick(mainRoutes, [
  'MoreButtonScreen', 'AirticketAgentScreen', 'KivoShopVendorApplication', 'KivoShopVendorDashboard',
  'KivoShopAddProduct', 'KivoShopVendorManageProduct', 'KivoShopVendorManageOrders', 'KivoShopVendorProductReviews',
  'KivoShopVendorEarningDashboard', 'KivoShopVendorFlash', 'KivoShopVendorHistory', 'KivoShopVendorTranding',
  'KivoShopVendorPromotion', 'KivoShopVendorFevorite', 'KivoShopVendorApplicationProcessing',
  'KivoShopVendorRatingScreen', 'KivoShopApiTest', 'KivoShopEditProduct', 'KivoShopHistoryDetails',
  'KivoShopCustomerReview', 'KivoShopDiscountedProducts', 'KivoShopVendorOrderDetails', 'KivoShopSearchScreen',
  'KivoShopProductSearchScreen', 'KivoShopResellerApplication', 'KivoShopVendorAlbum', 'KivoShopAlbumProducts',
  'KivoShopOldProducts', 'KivoShopEditOldProduct', 'KivoShopVendorFevoriteCustomer', 'PinPostScreen',
  'KivoShopProductDetailsScreen', 'KivoShopProductDetailsScreenNew', 'KivoShopCheckoutScreenMultiple',
  'KivoShopMultiCartPreview', 'KivoShopVideoScreen', 'AllLiveScreen', 'SingleLiveScreen', 'KivoShopVendorAllLive',
  'KivoShopAddLive', 'KivoShopEditLive', 'KivoShopLiveProductSelect', 'KivoShopLiveProductSelectEdit',
  'KivoShopReselProduct', 'KivoShopVendorPayGatewayScreen', 'OutletApplicationForm', 'SpecialPackSellerForm',
  'SpecialPackSellerDashboard', 'RechargeSpecialPackTabScreen', 'RechargeCommissionHistoryScreen',
  'SpecialPackSellerApplication', 'SpecialPackVendorAddForm', 'SpecialPackVendorEditForm',
  'SpecialPackSellerOrderScreen', 'SpecialPackHistoryDetailsScreen', 'LeadershipApplicationForm',
]);

/** The tabs beside the main stack; each shows the screen of one route. */
export const tabRoutes = {
  Course: outside.Course,
  Affiliate: mainRoutes.EarningWithKivoScreen,
  AffiliateWelcome: mainRoutes.CustomerWelcomeScreen,
  Admin: mainRoutes.AdminPanel,
  'Live Chat': mainRoutes.ChatMain,
};

nameRoutes(mainRoutes);
const names = (table: object) => new Set(Object.keys(table));
layOut([
  {path: ['Main', 'MainStack'], names: names(mainRoutes), first: 'Home'},
  {path: ['Main', 'Business'], names: names(businessRoutes), first: 'MoreButtonScreen'},
  {path: ['Main'], names: new Set(['Business', 'Course', 'Affiliate', 'Admin', 'Live Chat'])},
  ...Object.entries(outside as RouteTable).flatMap(([name, {inner}]) => (inner ? [{path: [name], names: names(inner.routes), first: inner.first, status: inner.status}] : [])),
  {path: [], names: names({...guestRoutes, ...memberRoutes})},
], () => currentUser()?.status);

type Params = ParamsOf<
  typeof mainRoutes & typeof outside &
  typeof signInRoutes & typeof profileRoutes & typeof settingsRoutes & typeof loginRoutes &
  typeof customerEarningRoutes & typeof associateEarningRoutes
>;
declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends Params {}
  }
}
