/*
 * Checks the six digits against the code that was sent and then opens the sign-up form. `useOtp`
 * holds the digits and the waiting time, and gets the function that sends a code. The mobile
 * number isn't passed in but read with `getOTPmobile`, so it must have been stored before this
 * screen can send anything.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {StyleSheet, Text} from 'react-native';
import {otpIsRight} from '../core/member/confirmByOtp';
import {getOTPmobile} from '../core/member/otp';
import {useOtp} from '../core/member/useOtp';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {DigitBoxes} from '../core/ui/DigitBoxes';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {sendRegistrationOtp} from './requests';

/** The second step of joining: the code that was sent to the number. */
export function OTPScreen() {
  const {isFocused} = useNavigation();
  const [refused, setRefused] = useState<string>();
  // Without a stored number the member goes back to the first step, and the result is false, as no
  // code was sent.
  const {digits, setDigits, again, sending, wait} = useOtp(async () => {
    const mobile = await getOTPmobile();
    if (!mobile) openRoute('OTPSignUpScreen');
    return !!mobile && sendRegistrationOtp(mobile);
  });
  const [check, checking] = useAction(async () => {
    // Five digits only bring the warning; they never reach the check or get marked as refused.
    if (digits.length < 6) return toast.warn('Please fill up your OTP number');
    if (!(await otpIsRight(digits))) return setRefused(digits);
    // The member may have left while the check was under way; the sign-up form must not open over
    // another screen then.
    if (isFocused()) openRoute('SignUpScreen');
  });
  return (
    <Page style={styles.page}>
      <Ionicons name="chatbox-ellipses" size={120} color={colors.accent} />
      <Text role="heading" style={type.heading}>
        ভেরিফিকেশন
      </Text>
      <Text style={[type.body, styles.text]}>আপনার মোবাইল নাম্বারে পাঠানো ৬ ডিজিটের কোডটি লিখুন।</Text>
      <DigitBoxes label="ওটিপি" length={6} value={digits} onChange={setDigits} refused={refused} />
      <Button caption="সামনে এগিয়ে যান.." busy={checking} onPress={check} style={styles.button} />
      {wait ? (
        <Text style={type.quiet}>ওটিপি আসেনি? অপেক্ষা করুন {wait}</Text>
      ) : (
        <Button caption="পুণরায় ওটিপি পাঠান" color={colors.action} busy={sending} onPress={again} />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: {alignItems: 'center', gap: space.l, padding: space.xl, backgroundColor: colors.white},
  text: {textAlign: 'center'},
  button: {alignSelf: 'stretch'},
});
