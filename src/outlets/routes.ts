import {route, toCome, type Route} from '../core/routes/routes';

/** Pages of an outlet's owner stand in the business tab, so that back leads to where the owner came from. */
const owners = <Params extends object | undefined = undefined>(screen: Route['screen'], more: Partial<Route<Params>> = {}) =>
  route<Params>({screen, who: 'member', also: ['business'], ...more});

/** Shops nearby that grant members a cashback: what customers see of them, and their owners' side with the cash point. */
export const outletRoutes = {
  OutletApplicationForm: owners(() => require('./OutletApplicationForm').OutletApplicationForm),
  LocalOutletShop: route({screen: () => require('./LocalOutletShop').LocalOutletShop, who: 'member'}),
  ...toCome(['ProductDetails', 'ShopDetails', 'OutletChatList', 'OutletChatScreen']),
  CustomerOrderTab: route({screen: () => require('./orderTabs').CustomerOrderTab, who: 'member'}),
  myQRCode: route<Record<'userprm' | 'title1' | 'title2', string>>({
    screen: () => require('./myQRCode').MYQRCode, header: {look: 'lined', title: 'SCAN THIS QR CODE', centred: true}, needs: ['userprm'],
  }),
  OutletInfo: owners(() => require('./OutletInfo').OutletInfo),
  VendorOutletOrderHistory: owners(() => require('./orderTabs').VendorOutletOrderHistory),
  ...toCome(
    [
      'OutletDashboard', 'OutletCustomerReviews', 'OutletOrderSummary', 'VendorProductList',
      'OutletCashPoint', 'CashPointSendHistory', 'CashPointCashHistory', 'OutletFestoon', 'LocalOutletPushNotification', 'OutletAddProduct', 'OutletEditProduct',
      'OutletCashPointApplicationForm',
    ],
    {also: ['business']},
  ),
};
