import {route, toCome} from '../core/routes/routes';

/** Shops nearby that grant members a cashback: what customers see of them, and their owners' side with the cash point. */
export const outletRoutes = {
  OutletApplicationForm: route({screen: () => require('./OutletApplicationForm').OutletApplicationForm, who: 'member', also: ['business']}),
  ...toCome(['LocalOutletShop', 'ProductDetails', 'ShopDetails', 'OutletChatList', 'OutletChatScreen', 'CustomerOrderTab']),
  ...toCome(['myQRCode'], {header: {look: 'lined', title: 'SCAN THIS QR CODE', centred: true}}),
  ...toCome(
    [
      'OutletDashboard', 'OutletCustomerReviews', 'OutletInfo', 'OutletOrderSummary', 'VendorOutletOrderHistory', 'VendorProductList',
      'OutletCashPoint', 'CashPointSendHistory', 'CashPointCashHistory', 'OutletFestoon', 'LocalOutletPushNotification', 'OutletAddProduct', 'OutletEditProduct',
      'OutletCashPointApplicationForm',
    ],
    {also: ['business']},
  ),
};
