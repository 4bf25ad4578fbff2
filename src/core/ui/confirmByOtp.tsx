import {useState} from 'react';
import {Text} from 'react-native';
import {checkOtp, smsapi, type OtpPurposeCode} from '../otp';
import {succeeded} from '../servers';
import {Button} from './Button';
import {DigitBoxes} from './DigitBoxes';
import {present} from './present';
import {Sheet} from './Sheet';
import {toast} from './toast';
import {colors, type} from './tokens';
import {failureText, useAction} from './useAction';

/** Sends a one-time password, and tells when that didn't go. */
export async function sendOtp(mobile: string, purpose: OtpPurposeCode, code?: string) {
  const sent = await smsapi(mobile, purpose, code);
  if (!sent) toast.fail(sent === false ? 'OTP পাঠানো যায়নি। কিছুক্ষণ পর আবার চেষ্টা করুন।' : failureText(new Error()));
  return sent === true;
}

/** Whether the server finds a one-time password right; if not, the person is told. */
export async function otpIsRight(otp: string) {
  const answer = await checkOtp(otp);
  if (!succeeded(answer)) toast.fail(answer?.message ?? failureText(undefined));
  return succeeded(answer);
}

/**
 * Has a one-time password sent and asks for it, unless it isn't `wanted` any more by then. True once the server has
 * found it right, false when the person leaves.
 */
export const confirmByOtp = async (mobile: string, purpose: OtpPurposeCode, wanted = () => true) =>
  (await sendOtp(mobile, purpose)) && wanted() && present<boolean>(close => <OtpPanel mobile={mobile} purpose={purpose} close={close} />);

function OtpPanel({mobile, purpose, close}: {mobile: string; purpose: OtpPurposeCode; close: (right: boolean) => void}) {
  const [digits, setDigits] = useState('');
  const [check, checking] = useAction(async (otp: string) => {
    if (await otpIsRight(otp)) close(true);
    else setDigits('');
  });
  const [again, sending] = useAction(() => sendOtp(mobile, purpose));
  return (
    <Sheet open centred title="OTP যাচাই" onClose={() => close(false)}>
      <Text style={type.body}>{mobile} নম্বরে পাঠানো ৬ সংখ্যার OTP দিন</Text>
      <DigitBoxes label="OTP" length={6} value={digits} onChange={setDigits} onFull={check} disabled={checking} />
      {digits.length === 6 ? <Button caption="যাচাই করুন" busy={checking} onPress={() => check(digits)} /> : null}
      <Button caption="আবার OTP পাঠান" busy={sending} onPress={again} color={colors.action} />
    </Sheet>
  );
}
