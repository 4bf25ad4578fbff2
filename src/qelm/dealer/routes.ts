import {route, type Route} from '../../core/routes/routes';

/** What a member sees who has no dealer point is the server's business. */
const member = <Params extends object | undefined = undefined>(screen: Route['screen'], needs?: (keyof Params & string)[]) =>
  route<Params>({screen, who: 'member', needs});

/** The dealer points, which stock those goods and hand them out. */
export const dealerRoutes = {
  QelmVendorDashboard: member(() => require('./QelmVendorDashboard').QelmVendorDashboard),
  QelmVendorManageProduct: member(() => require('./QelmVendorManageProduct').QelmVendorManageProduct),
  QelmVendorManageOrders: member<{screen?: string; reload?: number} | undefined>(
    () => require('./QelmVendorManageOrders').QelmVendorManageOrders,
  ),
  QelmVendorOrderDetails: member<{orderid: number | string}>(() => require('./QelmVendorOrderDetails').QelmVendorOrderDetails, ['orderid']),
  QelmAddProduct: member(() => require('./QelmAddProduct').QelmAddProduct),
  QelmPurchaseRequest: member(() => require('./QelmPurchaseRequest').QelmPurchaseRequest),
  QelmVendorEarningDashboard: member(() => require('./figures').QelmVendorEarningDashboard),
  QelmVendorRatingScreen: member(() => require('./figures').QelmVendorRatingScreen),
  QelmVendorHistory: member(() => require('./figures').QelmVendorHistory),
  QelmOutletRegistration: member(() => require('./QelmOutletRegistration').QelmOutletRegistration),
};
