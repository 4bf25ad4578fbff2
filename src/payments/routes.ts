import {toCome} from '../core/routes/routes';

/** Payment pages, the desk of those who sell voucher points, the business subscription and the professional dashboard. */
export const paymentRoutes = {
  ...toCome([
    'RechargeNagadGateway', 'NagadGetway', 'NagadRechargeGetway', 'MyVoucherPoint', 'VoucherGetwayRequestFrom',
    'VoucherNagadGetwayRequestFrom', 'VoucherBkashGetwayRequestFrom', 'NagadGetwayShop', 'BkashGatewayShop',
    'BkashGatewayVoucher', 'BkashGatewayCoursePurchase', 'BkashGatewayActivation', 'BkashGateWayDoctor',
  ]),
  ...toCome(['MoreButtonScreen'], {header: 'none', also: ['business']}),
  ...toCome(['Activation'], {header: 'none'}),
};
