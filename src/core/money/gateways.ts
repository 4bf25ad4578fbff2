import {deviceCode} from '../member/otp';
import {jks, otherwise, second, web} from '../servers/servers';

/** What a purchase of points buys, as the gateways and the servers number it. */
export type PurchaseTypeCode = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;
/** Where the payment page stands, depending on the gateway, and by which number its payment is found. */
export type GatewayLink = {payment_url?: string; geturl?: string; invoice?: number | string};

const payment = async (script: string, record: object) =>
  otherwise(
    'failed' as const,
    jks().then(key => web<GatewayLink>(`/java/api/${script}.php`, {...record, seceurity_key: key})),
  );

/** The scripts want this number whatever is bought. */
export const voucherid = 67;

export const getWayRequest = (uid: number, amount: number, purchaseType: PurchaseTypeCode) =>
  payment('uddaktapay_getway', {voucherid, uid, amount, purchaseType});
export const setNagadGetway = (uid: number, amount: number, purchaseType: PurchaseTypeCode) =>
  payment('nagad_app_to_web_connect_api', {voucherid, uid, amount, purchaseType});
export const ShopNagadGateway = async (uid: number, invoice: string, amount: number, purchaseType: 'shoppurchase') => {
  const link = await payment('shop_nagad_api', {invoice, uid, amount, purchaseType});
  return link === 'failed' ? link : {...link, invoice};
};
export const DoctorNagadGateway = (uid: number, invoice: string, amount: number) =>
  payment('doctor_nagad_api', {invoice, uid, amount, purchaseType: '3'});
export const ActivationNagadGateway = (uid: number) => payment('activation_nagad_api', {uid});
export const CoursePurchaseNagadGateway = (uid: number) => payment('coursepurchase_nagad_api', {uid});

export type OperatorCode = 'gp' | 'rb' | 'at' | 'bl' | 'tt' | 'sk';
export type RechargeSubmitRequest = {
  uid: number;
  number: string;
  amount: number | string;
  operator: OperatorCode;
  type: 'Prepaid' | 'Postpaid';
};
export type RechargeAnswer = {success: string; message?: string; ridtrx?: string};

async function recharge(request: RechargeSubmitRequest) {
  const body = {...request, seceurity_key: await jks(), token: await deviceCode()};
  return otherwise(null, web<RechargeAnswer>('/java/api/recharges_app_to_web_connect_api.php', body));
}
export const setRechargeBox = recharge;
export const setRechargeRobi = recharge;
export const setRechargeAirtel = recharge;

export type Operator = {
  /** Its name in the recharge switch. */
  name: string;
  /** Its name in the lists of offers and packs, where it has some. */
  offers?: string;
  label: string;
  /** How its numbers begin, if it has ones of its own. */
  digits?: string;
  /** Whose rates of cashback it follows. */
  cashback: 'robi' | 'smart_pay';
  recharge: typeof recharge;
  /** How a done recharge is answered. */
  done: string;
};

/** In the order in which people pick them. */
// prettier-ignore
export const operators: Record<OperatorCode, Operator> = {
  gp: {name: 'Grameenphone', offers: 'Grameen Phone', label: 'গ্রামীণফোন', digits: '017', cashback: 'smart_pay', recharge: setRechargeBox, done: 'rbox_success'},
  rb: {name: 'Robi', offers: 'Robi', label: 'রবি', digits: '018', cashback: 'robi', recharge: setRechargeRobi, done: 'robi_success'},
  at: {name: 'Airtel', offers: 'Airtel', label: 'এয়ারটেল', digits: '016', cashback: 'robi', recharge: setRechargeAirtel, done: 'airtel_successnull'},
  bl: {name: 'Banglalink', offers: 'Banglalink', label: 'বাংলালিংক', digits: '019', cashback: 'smart_pay', recharge: setRechargeBox, done: 'rbox_success'},
  tt: {name: 'Teletalk', offers: 'Teletalk', label: 'টেলিটক', digits: '015', cashback: 'smart_pay', recharge: setRechargeBox, done: 'rbox_success'},
  sk: {name: 'Skitto', label: 'স্কিটো', cashback: 'smart_pay', recharge: setRechargeBox, done: 'rbox_success'},
};

/** How a SIM card pays its operator. */
export const simTypes = [
  {value: 'Prepaid', label: 'প্রিপেইড'},
  {value: 'Postpaid', label: 'পোস্টপেইড'},
];
/** How what is sent to it can be paid; guests have no points. */
export const payWays = [
  {value: 'voucher', label: 'ভাউচার'},
  {value: 'nagad', label: 'নগদ'},
  {value: 'others', label: 'অন্যান্য'},
];

/** The operators whose offers are listed, in the order of their marks there. */
export const offering = ['rb', 'at', 'bl', 'gp', 'tt'] as const satisfies readonly OperatorCode[];
/** The operator that a list's row names. */
export const operatorNamed = (name: unknown) => offering.find(code => operators[code].offers === name);

/** An operator's recharge is on when `message` is "Found" and `apTitle` has a value. */
export const rechargeController = (operator: string) =>
  otherwise(
    'failed' as const,
    second.post<{message: string; apTitle?: unknown}>('/api/RechargeControlling', {operator}, {sk: true}).then(({data}) => data),
  );
