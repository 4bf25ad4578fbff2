import {deviceCode} from '../member/otp';
import {jks, otherwise, second, web} from '../servers/servers';

/** What a purchase of points buys, as the gateways and the servers number it. */
export type PurchaseTypeCode = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;
/** Where the payment page stands, depending on the gateway. */
export type GatewayLink = {payment_url?: string; geturl?: string};

const payment = async (script: string, record: object) =>
  otherwise('failed' as const, jks().then(key => web<GatewayLink>(`/java/api/${script}.php`, {...record, seceurity_key: key})));

/** The scripts want this number whatever is bought. */
const voucherid = 67;

export const getWayRequest = (uid: number, amount: number, purchaseType: PurchaseTypeCode) =>
  payment('uddaktapay_getway', {voucherid, uid, amount, purchaseType});
export const setNagadGetway = (uid: number, amount: number, purchaseType: PurchaseTypeCode) =>
  payment('nagad_app_to_web_connect_api', {voucherid, uid, amount, purchaseType});
export const ShopNagadGateway = (uid: number, invoice: string, amount: number, purchaseType: 'shoppurchase') =>
  payment('shop_nagad_api', {invoice, uid, amount, purchaseType});
export const ActivationNagadGateway = (uid: number) => payment('activation_nagad_api', {uid});
export const CoursePurchaseNagadGateway = (uid: number) => payment('coursepurchase_nagad_api', {uid});

export type OperatorCode = 'gp' | 'rb' | 'at' | 'bl' | 'tt' | 'sk';
export type RechargeSubmitRequest = {uid: number; number: string; amount: number | string; operator: OperatorCode; type: 'Prepaid' | 'Postpaid'};
export type RechargeAnswer = {success: string; message?: string; ridtrx?: string};

async function recharge(request: RechargeSubmitRequest) {
  const body = {...request, seceurity_key: await jks(), token: await deviceCode()};
  return otherwise(null, web<RechargeAnswer>('/java/api/recharges_app_to_web_connect_api.php', body));
}
export const setRechargeBox = recharge;
export const setRechargeRobi = recharge;
export const setRechargeAirtel = recharge;

/** The operators: their names in the recharge switch and in the offer lists, and how a done recharge is answered. */
export const operators: Record<OperatorCode, {name: string; offers?: string; recharge: typeof recharge; done: string}> = {
  gp: {name: 'Grameenphone', offers: 'Grameen Phone', recharge: setRechargeBox, done: 'rbox_success'},
  rb: {name: 'Robi', offers: 'Robi', recharge: setRechargeRobi, done: 'robi_success'},
  at: {name: 'Airtel', offers: 'Airtel', recharge: setRechargeAirtel, done: 'airtel_successnull'},
  bl: {name: 'Banglalink', offers: 'Banglalink', recharge: setRechargeBox, done: 'rbox_success'},
  tt: {name: 'Teletalk', offers: 'Teletalk', recharge: setRechargeBox, done: 'rbox_success'},
  sk: {name: 'Skitto', recharge: setRechargeBox, done: 'rbox_success'},
};

/** An operator's recharge is on when `message` is "Found" and `apTitle` has a value. */
export const rechargeController = (operator: string) =>
  otherwise(
    'failed' as const,
    second.post<{message: string; apTitle?: unknown}>('/api/RechargeControlling', {operator}, {sk: true}).then(({data}) => data),
  );
