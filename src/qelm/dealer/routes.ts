import {toCome} from '../../core/routes/routes';

/** The dealer points, which stock those goods and hand them out. */
export const dealerRoutes = toCome([
  'QelmVendorDashboard', 'QelmVendorManageProduct', 'QelmVendorManageOrders', 'QelmVendorOrderDetails', 'QelmAddProduct', 'QelmPurchaseRequest',
  'QelmVendorEarningDashboard', 'QelmVendorRatingScreen', 'QelmVendorHistory', 'QelmOutletRegistration',
]);
