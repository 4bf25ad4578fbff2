import {toCome} from '../core/routes/routes';

/** Shops nearby that grant members a cashback: what customers see of them, and their owners' side with the cash point. */
export const outletRoutes = {
  ...toCome(['LocalOutletShop', 'ProductDetails', 'ShopDetails', 'OutletChatList', 'OutletChatScreen', 'CustomerOrderTab']),
  ...toCome(['myQRCode'], {header: {look: 'lined', title: 'SCAN THIS QR CODE', centred: true}}),
  ...toCome(
    [
      'OutletDashboard', 'OutletApplicationForm', 'OutletCustomerReviews', 'OutletInfo', 'OutletOrderSummary', 'VendorOutletOrderHistory', 'VendorProductList',
      'OutletCashPoint', 'CashPointSendHistory', 'CashPointCashHistory', 'OutletFestoon', 'LocalOutletPushNotification', 'OutletAddProduct', 'OutletEditProduct',
      'OutletCashPointApplicationForm',
    ],
    {also: ['business']},
  ),
};
