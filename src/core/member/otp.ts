import {md5, sha1} from '@noble/hashes/legacy.js';
import {bytesToHex, utf8ToBytes} from '@noble/hashes/utils.js';
import {getLocalStorageData, plain, setLocalStorageData} from '../device/store';
import {heed, main, succeeded} from '../servers/servers';

/** Why a one-time password is sent: the server words the message by it. */
export type OtpPurposeCode =
  | 'registration_otp'
  | 'forgot_pass_otp'
  | 'business_subscription'
  | 'cash_send_balance'
  | 'cash_send_balance_two'
  | 'earning_send_balance'
  | 'earning_send_balance_two'
  | 'voucher_send_balance'
  | 'voucher_send_balance_two'
  | 'merchant_send_balance'
  | 'merchant_send_balance_two'
  | 'subscription_fee_send'
  | 'subscription_send_balance_two'
  | 'send_power_card'
  | 'cash_out'
  | 'bkash_withdraw'
  | 'nagad_withdraw'
  | 'bank_withdraw'
  | 'withdraw_bank'
  | 'bkash_voucher_withdraw'
  | 'nagad_voucher_withdraw'
  | 'bank_voucher_withdraw';

/** The code by which the main API server knows this phone; a one-time password only counts on the phone that asked. */
export const deviceCode = () => plain.get('tokenid');
/** The one under which the last password was asked for: the phone may get another one before it's typed in. */
let askedUnder: string | null | undefined;

export async function setOTP(code: string, mobile: string) {
  await setLocalStorageData('OTP', code);
  await setLocalStorageData('mobileNo', mobile);
}
export const getOTP = () => getLocalStorageData('OTP');
export const getOTPmobile = () => getLocalStorageData('mobileNo');

/** Has a one-time password sent. True when it's on its way, false when refused, nothing when there was no answer. */
export async function smsapi(mobile: string, purpose: OtpPurposeCode, code?: string) {
  try {
    const device = await deviceCode();
    const query = {mobile, msg: purpose, reason: 'setotp', uniqueCode: device, random: undefined};
    if (!succeeded(await main('smsapiupdate', query))) return false;
    askedUnder = device;
    if (code) await setOTP(code, mobile);
    return true;
  } catch (problem) {
    heed(problem);
    return undefined;
  }
}

/** Asks the server whether the six digits are right; it's never decided on the phone. */
export const checkOtp = async (otp: string) =>
  main('other/otpvalidate', {otp, tokenid: askedUnder === undefined ? await deviceCode() : askedUnder});

/** The password as the servers know it. */
export async function runCrypto(password: string) {
  const hex = (hash: typeof md5 | typeof sha1, text: string) => bytesToHex(hash(utf8ToBytes(text)));
  return hex(md5, hex(sha1, hex(md5, password)));
}

// Written so that no text, however long, makes it go back over what it has read.
export const validateIsEmail = (text: string) => /^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w{2,3}$/.test(text);
