/*
 * Takes a mobile number, makes sure that it has no account, has a code sent and opens the screen
 * for it. The steps depend on each other: a number that fails a check ends the action before
 * anything is sent, and the next screen opens only after the sending succeeded.
 */
import {useNavigation} from '@react-navigation/native';
import {StyleSheet, Text} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {firstFailure, Form, useForm, type FormField} from '../core/ui/Form';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {mobileField} from './fields';
import {findAccount, forgetRegistration, HAS_ACCOUNT, sendRegistrationOtp} from './requests';
import {Welcome} from './Welcome';

const empty = {mobileno: ''};
const fields: FormField<typeof empty>[] = [mobileField('mobileno', 'মোবাইল নাম্বার ১১ ডিজিট হতে হবে।')];

/** The first step of joining: a number that no account has yet. */
export function OTPSignUpScreen() {
  const {values, set} = useForm(empty);
  const {isFocused} = useNavigation();
  const [send, busy] = useAction(async () => {
    const {mobileno} = values;
    // The order matters: an empty number fails both conditions and should get the first text,
    // while "0171" passes the first and gets the second.
    const problem = firstFailure([
      [mobileno !== '', 'Wrong Input, Mobile No. field cannot be empty..!'],
      [mobileno.length === 11, 'Wrong Input, Mobile Number is not valid..!'],
    ]);
    if (problem) return toast.warn(problem);
    // Awaited before the lookup and the sending, so that it can't run into either of them.
    await forgetRegistration();
    if ((await findAccount(mobileno))?.isFound) return toast.warn(HAS_ACCOUNT);
    // Stays here when the sending failed, or when the member went elsewhere during the requests.
    if ((await sendRegistrationOtp(mobileno)) && isFocused()) openRoute('OTPScreen');
  });
  return (
    <Welcome title="স্বাগতম" lines={['রেজিস্ট্রেশন ফর্ম ', 'আপনাকে পেয়ে আমরা আনন্দিত']}>
      <Form fields={fields} values={values} set={set} />
      <Button caption="ওটিপি পাঠান" busy={busy} onPress={send} />
      <Text style={[type.body, styles.question]}>একাউন্ট করা আছে?</Text>
      <Button caption="লগইন করুন" color={colors.primary} onPress={() => openRoute('SignInScreen')} />
    </Welcome>
  );
}

const styles = StyleSheet.create({question: {marginTop: space.l, textAlign: 'center'}});
