import {route} from '../core/routes/routes';

/** The desk of those who sell voucher points. */
export const sellerRoutes = {
  MyVoucherPoint: route({screen: () => require('./MyVoucherPoint').MyVoucherPoint, who: 'member'}),
  MyVoucherPointHistory: route({screen: () => require('./MyVoucherPointHistory').MyVoucherPointHistory, who: 'member'}),
};
