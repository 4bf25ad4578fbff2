import {route, type Header, type RouteTable} from '../core/routes/routes';

/**
 * Routes whose screens are still to come: all lead to one placeholder. An area that is built takes its names, with
 * their headers, into its own routes.ts.
 */
const names = [
  // recharge
  'MobileRecharge', 'RechargeCustomerScreen', 'RechargePackScreen', 'SpecialPackCustomerScreen',
  'RechargeCommissionHistoryScreen',
  // payments
  'RechargeNagadGateway', 'NagadGetway', 'NagadRechargeGetway', 'MyVoucherPoint', 'VoucherGetwayRequestFrom',
  'VoucherNagadGetwayRequestFrom', 'VoucherBkashGetwayRequestFrom', 'MoreButtonScreen', 'Activation',
  'NagadGetwayShop', 'BkashGatewayShop', 'BkashGatewayVoucher', 'BkashGatewayCoursePurchase',
  'BkashGatewayActivation', 'BkashGateWayDoctor',
  // shop: storefront and orders
  'KivoShopMainScreen', 'KivoShopAddressScreen', 'KivoShopCancelScreen', 'KivoShopCheckoutScreen',
  'KivoShopPreviewScreen', 'KivoShopSuccessScreen', 'KivoShopRatingScreen', 'KivoShopMyOrders',
  'KivoShopOrderDetails', 'KivoShopMyFevorite', 'KivoShopVerifiedProducts', 'KivoShopAllCategory',
  'KivoShopAllVendors', 'KivoShopDashboard', 'KivoShopVendorsProduct', 'KivoShopSectioned',
  // shop: product pages, reselling and live selling
  'KivoShopApiTest', 'KivoShopDiscountedProducts', 'KivoShopSearchScreen', 'KivoShopResellerApplication',
  'KivoShopProductSearchScreen', 'KivoShopCheckoutScreenMultiple', 'KivoShopMultiCartPreview',
  'KivoShopProductDetailsScreen', 'KivoShopProductDetailsScreenNew', 'AllLiveScreen', 'SingleLiveScreen',
  'KivoShopVideoScreen', 'KivoShopVendorAllLive', 'KivoShopAddLive', 'KivoShopEditLive', 'KivoShopLiveProductSelect',
  'KivoShopLiveProductSelectEdit', 'KivoShopReselProduct',
  // shop: vendor's orders
  'KivoShopVendorApplication', 'KivoShopVendorDashboard', 'KivoShopAddProduct', 'KivoShopVendorManageOrders',
  'KivoShopVendorProductReviews', 'KivoShopVendorEarningDashboard', 'KivoShopVendorHistory',
  'KivoShopVendorApplicationProcessing', 'KivoShopVendorOrderDetails', 'KivoShopVendorRatingScreen',
  'KivoShopHistoryDetails', 'KivoShopCustomerReview', 'KivoShopVendorPayGatewayScreen',
  // shop: vendor's products
  'KivoShopVendorManageProduct', 'KivoShopVendorFlash', 'KivoShopVendorTranding', 'KivoShopVendorPromotion',
  'KivoShopVendorFevorite', 'KivoShopEditProduct', 'KivoShopVendorAlbum', 'KivoShopAlbumProducts',
  'KivoShopOldProducts', 'KivoShopEditOldProduct', 'KivoShopVendorFevoriteCustomer',
  // packs
  'SpecialPackSellerForm', 'SpecialPackSellerDashboard', 'RechargeSpecialPackTabScreen',
  'SpecialPackSellerApplication', 'SpecialPackVendorAddForm', 'SpecialPackVendorEditForm',
  'SpecialPackSellerOrderScreen', 'SpecialPackHistoryDetailsScreen',
  // affiliate
  'RefrralProgram', 'TargetBonus', 'EarningWithKivoScreen', 'EarningWithKivoDetails', 'Business',
  'IncomeSummaryRootScreen', 'CustomerWelcomeScreen',
  // agents
  'BkashNagad', 'BkashNagadAgentDashboard', 'BkashAgentRequest', 'NagadAgentRequest', 'UserDashboardTab',
  'UserWithdrawTab', 'AgentDepositTab', 'TransactionHistoryScreen',
  // feeds
  'ApproveNewsFeed', 'PostScreen', 'CommentsScreen', 'ReactScreen', 'PostView', 'BuySaleFeed', 'PostBuySaleScreen',
  'ApproveBuySale', 'ReactBuySaleScreen', 'ViewBuySale', 'CommentsBuySaleScreen', 'OnDemandFeed',
  'OndemandProductSelect', 'OndemandProductSelectList', 'PostOnDemandScreen', 'ApproveOnDemand',
  'ReactOnDemandScreen', 'ViewOnDemand', 'CommentsOnDemandScreen', 'PinPostScreen',
  // outlets: customer
  'LocalOutletShop', 'ProductDetails', 'ShopDetails', 'OutletChatList', 'OutletChatScreen', 'CustomerOrderTab',
  'myQRCode', 'OutletPaymentScreen', 'OutletPaymentGateway', 'OutletSubscriptionScreen',
  // outlets: owner and cash point
  'OutletDashboard', 'OutletApplicationForm', 'OutletCustomerReviews', 'OutletInfo', 'OutletOrderSummary',
  'VendorOutletOrderHistory', 'VendorProductList', 'OutletCashPoint', 'CashPointSendHistory', 'CashPointCashHistory',
  'OutletFestoon', 'LocalOutletPushNotification', 'OutletAddProduct', 'OutletEditProduct',
  'OutletCashPointApplicationForm',
  // courses
  'LeadershipApplicationForm', 'CoursePurchase', 'CourseDashboard', 'CourseView', 'CourseText', 'CourseSuccess',
  'CourseNagadGatewayScreen', 'CoursePreview', 'CourseLeadershipOne', 'CourseLeadershipPerformance',
  'CourseLeadershipTwo', 'CourseLeadershipThree', 'CourseLeadershipFour', 'CourseUsersList', 'CourseVideoPlayer',
  // doctor
  'DoctorAppMainScreen', 'DoctorAppDoctorScreen', 'DoctorAppDoctorDetailsScreen', 'DoctorAppPrescriptionScreen',
  'DoctorAppPrescriptionDetailsScreen', 'PatientInformationScreen', 'DoctorRegistrationForm', 'DoctorProfileScreen',
  'DoctorScheduleAddFormScreen', 'DoctorDashboardScreen', 'ApoinmentHistoryScreen', 'ApoinmentHistoryDetailsScreen',
  'DoctorAppTransectionHistory', 'DoctorAppTransectionHistoryDetails', 'PatientReviewForm',
  // qelm: member
  'QelmTabNavigation', 'QelmProductDetailsScreen', 'QelmProductDetailsScreenNew', 'QelmVendorsProduct',
  'QelmCheckoutScreenMultiple', 'QelmMultiCartPreview', 'QelmAddressScreen', 'QelmBkashGateway', 'QelmNagadGateway',
  'QelmMyOrders', 'QelmOrderDetails', 'QelmEarningHistory', 'QelmTransectionHistory', 'QelmShopList',
  'QelmIncomePlan', 'IncentiveDashboard',
  // qelm: dealer
  'QelmVendorDashboard', 'QelmVendorManageProduct', 'QelmVendorManageOrders', 'QelmVendorOrderDetails',
  'QelmAddProduct', 'QelmPurchaseRequest', 'QelmVendorEarningDashboard', 'QelmVendorRatingScreen',
  'QelmVendorHistory', 'QelmOutletRegistration',
  // agents: withdrawals
  'CpAgentDashboardTab', 'CpAgentWithdrawTab', 'DriveAgentDashboardTab', 'DriveAgentWithdrawTab',
  // travel
  'AirTicketScreen', 'BlogPostScreen', 'TipsScreen', 'AirticketAgentScreen', 'AirHistory', 'OmrahHistory',
  'HajjHistory',
  // staff
  'Notifications', 'Notification', 'AdminPanel', 'PushNotification', 'UserNotification', 'businessClub', 'aboutClub',
  'clubpolicy', 'clubfacilities', 'UpdateMember', 'clubmembers', 'clubmanagement', 'clubevents', 'EventApplication',
  'blogdetails',
  // support
  'ChatMain',
  // crowd
  'CrowdBusinessHome', 'EnterpreneurshipForm', 'CrowdFunding', 'CrowdBusinessMerchant', 'CrowdFundDashboard',
  'RegulerCrowdFundHistory', 'EntrepreneurCrowdFundHistory', 'RegulerCrowdProfitHistory',
  'RegulerFundWithdrawHistory', 'Renew', 'EntrepreneurCrowdProfitHistory', 'RegulerFundWithdraw',
  'CrowdwithdrawOption', 'Merchant',
  // blood
  'BloodDonnerNavigation',
] as const;

/** Those that don't carry the shared header. */
const headers: Partial<Record<(typeof names)[number], Header>> = {
  Notifications: {look: 'raised'},
  Notification: {look: 'raised'},
  AdminPanel: {look: 'raised'},
  UserNotification: {look: 'raised'},
  ReactScreen: {look: 'raised', title: 'People who reacted..'},
  ReactBuySaleScreen: {look: 'raised', title: 'People who reacted..'},
  ReactOnDemandScreen: {look: 'raised', title: 'People who reacted..'},
  PostView: {look: 'raised', title: 'Post'},
  ViewBuySale: {look: 'raised', title: 'Post'},
  ViewOnDemand: {look: 'raised', title: 'Post'},
  PostScreen: {look: 'lined', title: 'Create post'},
  PostBuySaleScreen: {look: 'lined', title: 'Create post'},
  PostOnDemandScreen: {look: 'lined', title: 'Create post'},
  CommentsScreen: {look: 'lined', title: 'Comments'},
  CommentsBuySaleScreen: {look: 'lined', title: 'Comments'},
  CommentsOnDemandScreen: {look: 'lined', title: 'Comments'},
  myQRCode: {look: 'lined', title: 'SCAN THIS QR CODE', centred: true},
  UserWithdrawTab: {look: 'white', title: ''},
  CpAgentWithdrawTab: {look: 'white', title: ''},
  IncomeSummaryRootScreen: {look: 'plain'},
  PushNotification: 'none',
  RefrralProgram: 'none',
  EarningWithKivoScreen: 'none',
  MoreButtonScreen: 'none',
  Business: 'none',
  Activation: 'none',
  ChatMain: 'none',
  DoctorProfileScreen: 'none',
  DoctorDashboardScreen: 'none',
  CustomerWelcomeScreen: 'none',
};

/** Routes of the drawers that are still to come, and the course tab's. */
const outside = [
  'BalanceVoucher', 'BalanceRecharge', 'BalanceRechargeMerchant', 'BalanceSubscription',
  'CourseVideo', 'KivoVideoPlayer', 'BalanceVoucherScreen',
  'BalanceQelmVoucherScreen', 'BalanceRechargePoint', 'BalanceRechargeMerchantScreen', 'BalanceSubscriptionScreen',
  'SupportDashboard', 'SupportHistory', 'CreateToken', 'SupportChat', 'SupportChatHistory', 'SupportReviewChatHistory',
  'Course',
] as const;

const placeholder = (header: Header) => route<object | undefined>({screen: () => require('./Unbuilt').Unbuilt, header, soon: true});

export const unbuiltRoutes = Object.fromEntries(names.map(name => [name, placeholder(headers[name] ?? 'shared')])) as
  RouteTable & Record<(typeof names)[number], ReturnType<typeof placeholder>>;
export const unbuiltOutside = Object.fromEntries(outside.map(name => [name, placeholder('none')])) as
  RouteTable & Record<(typeof outside)[number], ReturnType<typeof placeholder>>;
