import {route, toCome} from '../core/routes/routes';

/** Shops nearby that grant members a cashback: what customers see of them, and their owners' side with the cash point. */
export const outletRoutes = {
  OutletApplicationForm: route({screen: () => require('./OutletApplicationForm').OutletApplicationForm, who: 'member', also: ['business']}),
  LocalOutletShop: route({screen: () => require('./LocalOutletShop').LocalOutletShop, who: 'member'}),
  ...toCome(['ProductDetails', 'ShopDetails', 'OutletChatList', 'OutletChatScreen', 'CustomerOrderTab']),
  myQRCode: route<Record<'userprm' | 'title1' | 'title2', string>>({
    screen: () => require('./myQRCode').MYQRCode, header: {look: 'lined', title: 'SCAN THIS QR CODE', centred: true}, needs: ['userprm'],
  }),
  ...toCome(
    [
      'OutletDashboard', 'OutletCustomerReviews', 'OutletInfo', 'OutletOrderSummary', 'VendorOutletOrderHistory', 'VendorProductList',
      'OutletCashPoint', 'CashPointSendHistory', 'CashPointCashHistory', 'OutletFestoon', 'LocalOutletPushNotification', 'OutletAddProduct', 'OutletEditProduct',
      'OutletCashPointApplicationForm',
    ],
    {also: ['business']},
  ),
};
