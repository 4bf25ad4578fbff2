import {StyleSheet, Text} from 'react-native';
import {queryClient} from '../servers/queries';
import {succeeded} from '../servers/servers';
import {Button, Buttons} from '../ui/Button';
import {DigitBoxes} from '../ui/DigitBoxes';
import {present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {colors, type} from '../ui/tokens';
import {failureText, useAction} from '../ui/useAction';
import {checkOtp, setOTP, smsapi, type OtpPurposeCode} from './otp';
import {PATIENCE, useOtp} from './useOtp';

/** The last message with a one-time password: the servers know no earlier one. */
const LAST = ['one-time password'];

/** Sends a one-time password, and tells when that didn't go. The one of the last minute will do, whatever was pressed since. */
export async function sendOtp(mobile: string, purpose: OtpPurposeCode, code?: string) {
  const last = queryClient.getQueryData<{mobile: string; at: number}>(LAST);
  if (last?.mobile === mobile && Date.now() - last.at < PATIENCE) {
    if (code) await setOTP(code, mobile);
    return true;
  }
  const sent = await smsapi(mobile, purpose, code);
  if (sent) queryClient.setQueryData(LAST, {mobile, at: Date.now()});
  else toast.fail(sent === false ? '⛔ ওটিপি পাঠানো সম্ভব হয়নি। আবার চেষ্টা করুন।🥴' : failureText());
  return sent === true;
}

/** Whether the server finds a one-time password right; if not, the person is told. */
export async function otpIsRight(otp: string) {
  const answer = await checkOtp(otp);
  // It has served: what is confirmed next, be it a moment later, needs a message of its own.
  if (succeeded(answer)) queryClient.removeQueries({queryKey: LAST});
  else toast.fail(answer?.message ?? failureText());
  return succeeded(answer);
}

/**
 * Has a one-time password sent and asks for it, unless it isn't `wanted` any more by then. True once the server has
 * found it right, false when the person leaves.
 */
export const confirmByOtp = async (mobile: string, purpose: OtpPurposeCode, wanted = () => true) =>
  (await sendOtp(mobile, purpose)) && wanted() && present<boolean>(close => <OtpPanel mobile={mobile} purpose={purpose} close={close} />);

/** Only its buttons close it: a tap beside it would drop what it stands for without a word. */
function OtpPanel({mobile, purpose, close}: {mobile: string; purpose: OtpPurposeCode; close: (right: boolean) => void}) {
  const {digits, setDigits, again, sending, wait} = useOtp(() => sendOtp(mobile, purpose));
  const [check, checking] = useAction(async (otp: string) => {
    if (await otpIsRight(otp)) close(true);
    else setDigits('');
  });
  return (
    <Sheet open centred stays title="ওটিপি ভ্যালিডেশন" onClose={() => {}}>
      <Text style={type.body}>আপনার মোবাইল নাম্বারে ৬ ডিজিটের ওটিপি প্রেরণ করা হয়েছে।</Text>
      <Text style={[type.title, styles.centred]}>{mobile}</Text>
      <DigitBoxes label="OTP" length={6} value={digits} onChange={setDigits} onFull={check} disabled={checking} />
      {digits.length === 6 ? <Button caption="যাচাই করুন" busy={checking} onPress={() => check(digits)} /> : null}
      {wait ? <Text style={[type.quiet, styles.centred]}>ওটিপি আসেনি? অপেক্ষা করুন {wait}</Text> : null}
      <Buttons
        row={[
          {caption: 'বাতিল করুন', color: colors.quiet, onPress: () => close(false)},
          ...(wait ? [] : [{caption: 'আবার পাঠান', busy: sending, onPress: again, color: colors.action}]),
        ]}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({centred: {textAlign: 'center'}});
