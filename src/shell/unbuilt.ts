import {toCome} from '../core/routes/routes';

/**
 * Areas of which no screen is built yet: all their routes lead to one placeholder. Whoever begins an area takes its names
 * into a `routes.ts` of its own.
 */
export const unbuiltRoutes = {
  // outlets: customer
  ...toCome([
    'LocalOutletShop', 'ProductDetails', 'ShopDetails', 'OutletChatList', 'OutletChatScreen', 'CustomerOrderTab',
    'OutletPaymentScreen', 'OutletPaymentGateway', 'OutletSubscriptionScreen',
  ]),
  ...toCome(['myQRCode'], {header: {look: 'lined', title: 'SCAN THIS QR CODE', centred: true}}),
  // outlets: owner and cash point
  ...toCome(['OutletDashboard', 'OutletApplicationForm'], {also: ['business']}),
  ...toCome([
    'OutletCustomerReviews', 'OutletInfo', 'OutletOrderSummary', 'VendorOutletOrderHistory', 'VendorProductList',
    'OutletCashPoint', 'CashPointSendHistory', 'CashPointCashHistory', 'OutletFestoon',
    'LocalOutletPushNotification', 'OutletAddProduct', 'OutletEditProduct', 'OutletCashPointApplicationForm',
  ]),
  // courses
  ...toCome(['LeadershipApplicationForm'], {also: ['business']}),
  ...toCome(['CoursePurchase', 'CourseText'], {also: ['earning']}),
  ...toCome([
    'CourseDashboard', 'CourseView', 'CourseSuccess', 'CourseNagadGatewayScreen', 'CoursePreview', 'CourseLeadershipOne',
    'CourseLeadershipPerformance', 'CourseLeadershipTwo', 'CourseLeadershipThree', 'CourseLeadershipFour', 'CourseUsersList',
    'CourseVideoPlayer',
  ]),
  // doctor
  ...toCome([
    'DoctorAppMainScreen', 'DoctorAppDoctorScreen', 'DoctorAppDoctorDetailsScreen', 'DoctorAppPrescriptionScreen',
    'DoctorAppPrescriptionDetailsScreen', 'PatientInformationScreen', 'DoctorRegistrationForm',
    'DoctorScheduleAddFormScreen', 'ApoinmentHistoryScreen', 'ApoinmentHistoryDetailsScreen',
    'DoctorAppTransectionHistory', 'DoctorAppTransectionHistoryDetails', 'PatientReviewForm',
  ]),
  ...toCome(['DoctorProfileScreen', 'DoctorDashboardScreen'], {header: 'none'}),
  // qelm: member
  ...toCome([
    'QelmTabNavigation', 'QelmProductDetailsScreen', 'QelmProductDetailsScreenNew', 'QelmVendorsProduct',
    'QelmCheckoutScreenMultiple', 'QelmMultiCartPreview', 'QelmAddressScreen', 'QelmBkashGateway',
    'QelmNagadGateway', 'QelmMyOrders', 'QelmOrderDetails', 'QelmEarningHistory', 'QelmTransectionHistory',
    'QelmShopList', 'QelmIncomePlan', 'IncentiveDashboard',
  ]),
  // qelm: dealer
  ...toCome([
    'QelmVendorDashboard', 'QelmVendorManageProduct', 'QelmVendorManageOrders', 'QelmVendorOrderDetails',
    'QelmAddProduct', 'QelmPurchaseRequest', 'QelmVendorEarningDashboard', 'QelmVendorRatingScreen',
    'QelmVendorHistory', 'QelmOutletRegistration',
  ]),
  // agents: withdrawals
  ...toCome(['CpAgentDashboardTab', 'DriveAgentDashboardTab'], {also: ['business']}),
  ...toCome(['CpAgentWithdrawTab'], {header: {look: 'white', title: ''}}),
  ...toCome(['DriveAgentWithdrawTab']),
  // travel
  ...toCome([
    'AirTicketScreen', 'BlogPostScreen', 'TipsScreen', 'AirHistory', 'OmrahHistory', 'HajjHistory',
  ]),
  ...toCome(['AirticketAgentScreen'], {also: ['business']}),
  // staff
  ...toCome([
    'Notifications', 'Notification', 'AdminPanel', 'UserNotification',
  ], {header: {look: 'raised'}}),
  ...toCome(['PushNotification'], {header: 'none'}),
  ...toCome([
    'businessClub', 'aboutClub', 'clubpolicy', 'clubfacilities', 'UpdateMember', 'clubmembers', 'clubmanagement',
    'clubevents', 'EventApplication', 'blogdetails',
  ]),
  // support
  ...toCome(['ChatMain'], {header: 'none'}),
  // crowd
  ...toCome([
    'CrowdBusinessHome', 'EnterpreneurshipForm', 'CrowdFunding', 'CrowdBusinessMerchant', 'CrowdFundDashboard',
    'RegulerCrowdFundHistory', 'EntrepreneurCrowdFundHistory', 'RegulerCrowdProfitHistory',
    'RegulerFundWithdrawHistory', 'Renew', 'EntrepreneurCrowdProfitHistory', 'RegulerFundWithdraw',
    'CrowdwithdrawOption', 'Merchant',
  ]),
  // blood
  ...toCome(['BloodDonnerNavigation']),
};

/** The same for the drawers and the course tab. */
export const unbuiltDrawers = {
  members: toCome(['CourseVideo', 'KivoVideoPlayer'], {header: 'none'}),
  everyone: toCome([
    'SupportDashboard', 'SupportHistory', 'CreateToken', 'SupportChat', 'SupportChatHistory',
    'SupportReviewChatHistory',
  ], {header: 'none'}),
  tabs: toCome(['Course'], {header: 'none'}),
};
