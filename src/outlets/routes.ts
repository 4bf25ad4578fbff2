/*
 * Builds the table that names the outlet screens for the app's navigation. Each entry goes through
 * `route`, either directly for customers' pages or through `owners`, which adds the member rule
 * and the business tab. A screen is given as a function around `require`, so its module is asked
 * for when that function is called and not when this table is read. The type given to `route` or
 * `owners` describes the parameters of a page, and `needs` names those it can't do without, such
 * as `item` for a product.
 */
import type {Outlet} from '../core/places/outlets';
import {route, type Route} from '../core/routes/routes';
import type {Row} from '../core/servers/lists';

/** Pages of an outlet's owner stand in the business tab, so that back leads to where the owner came from. */
const owners = <Params extends object | undefined = undefined>(screen: Route['screen'], more: Partial<Route<Params>> = {}) =>
  route<Params>({screen, who: 'member', also: ['business'], ...more});

/** Shops nearby that grant members a cashback: what customers see of them, and their owners' side with the cash point. */
export const outletRoutes = {
  OutletApplicationForm: owners(() => require('./OutletApplicationForm').OutletApplicationForm),
  LocalOutletShop: route({screen: () => require('./LocalOutletShop').LocalOutletShop, who: 'member'}),
  ProductDetails: route<{item: Row}>({screen: () => require('./ProductDetails').ProductDetails, who: 'member', needs: ['item']}),
  ShopDetails: route({screen: () => require('./ShopDetails').ShopDetails, who: 'member'}),
  OutletChatList: owners(() => require('./chat').OutletChatList),
  OutletChatScreen: owners(() => require('./chat').OutletChatScreen),
  CustomerOrderTab: route({screen: () => require('./orderTabs').CustomerOrderTab, who: 'member'}),
  myQRCode: route<Record<'userprm' | 'title1' | 'title2', string>>({
    // The code's content and its texts come with the route, so the page itself knows nothing of
    // outlets. `userprm` and `title1` have to be there, while `title2` isn't among the needs. It's
    // the one entry here that names no `who`, and the one that sets a header of its own.
    screen: () => require('./myQRCode').MYQRCode,
    header: {look: 'lined', title: 'SCAN THIS QR CODE', centred: true},
    needs: ['userprm', 'title1'],
  }),
  OutletDashboard: owners(() => require('./OutletDashboard').OutletDashboard),
  OutletCustomerReviews: owners(() => require('./OutletCustomerReviews').OutletCustomerReviews),
  OutletInfo: owners(() => require('./OutletInfo').OutletInfo),
  OutletFestoon: owners<{shopinfo: Outlet}>(() => require('./OutletFestoon').OutletFestoon, {needs: ['shopinfo']}),
  OutletOrderSummary: owners(() => require('./OutletOrderSummary').OutletOrderSummary),
  VendorOutletOrderHistory: owners(() => require('./orderTabs').VendorOutletOrderHistory),
  VendorProductList: owners(() => require('./OwnProductList').OwnProductList),
  OutletAddProduct: owners(() => require('./productForms').OutletAddProduct),
  OutletEditProduct: owners<{item: Row}>(() => require('./productForms').OutletEditProduct, {needs: ['item']}),
  LocalOutletPushNotification: owners(() => require('./LocalOutletPushNotification').LocalOutletPushNotification),
  OutletCashPoint: owners(() => require('./cashPoint').OutletCashPointScreen),
  CashPointSendHistory: owners(() => require('./cashPoint').CashPointSendHistoryScreen),
  CashPointCashHistory: owners(() => require('./cashPoint').CashPointCashHistoryScreen),
  OutletCashPointApplicationForm: owners(() => require('./OutletCashPointApplicationForm').OutletCashPointApplicationForm),
};
