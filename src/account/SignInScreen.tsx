/*
 * Takes a mobile number and a password and asks the server whether they fit. A match doesn't sign
 * anybody in yet: the user and token go into the shared awaitingPin, and the PIN step, which reads
 * them there, starts the session. A refused pair, an unusable record or a suspended account ends
 * in a toast and leaves the form as it was. Registration and the password reset start from here
 * too.
 */
import {useNavigation} from '@react-navigation/native';
import {Pressable, StyleSheet, Text} from 'react-native';
import {isSuspended, readUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {Failure, heed} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {Form, useForm, type FormField} from '../core/ui/Form';
import {present} from '../core/ui/present';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {failureText, useAction} from '../core/ui/useAction';
import {mobileField, secretField} from './fields';
import {PasswordReset} from './PasswordReset';
import {awaitingPin} from './pin';
import {askSignIn, forgetRegistration} from './requests';
import {Welcome} from './Welcome';

const empty = {mobileno: '', password: ''};
const fields: FormField<typeof empty>[] = [
  mobileField('mobileno', 'মোবাইল নাম্বার ১১ ডিজিট হতে হবে।'),
  {...secretField('password', 'পাসওয়ার্ড'), rule: password => password.trim().length >= 2, hint: 'পাসওয়ার্ড কমপক্ষে ৬ ডিজিট হতে হবে।'},
];

const stays = {hideAfter: Infinity};

/**
 * Serves as a catch handler and returns nothing, so a failed request leaves the answer undefined.
 * That differs from a null answer, which goes on to be told as a wrong number or password.
 */
function tellFailure(failure: unknown) {
  heed(failure);
  if (failure instanceof Failure && failure.kind === 'no answer') {
    toast.fail('অ্যাপ সার্ভারের সাথে সংযোগ করা যায়নি। ইন্টারনেট সংযোগ ব্যর্থ হয়েছে৷ অনুগ্রহপূর্বক আবার চেষ্টা করুন', {
      title: 'নেটওয়ার্ক সমস্যা',
      ...stays,
    });
  } else toast.fail(failureText(failure), {title: 'সার্ভার সমস্যা', ...stays});
}

export function SignInScreen() {
  const {values, set} = useForm(empty);
  const {isFocused} = useNavigation();
  const [send, busy] = useAction(async () => {
    const {mobileno, password} = values;
    // A number of 10 digits or a password of one character stops here, before the registration is
    // forgotten and anything is sent.
    if (mobileno.length < 11 || password.length < 2) return toast.warn('মোবাইল নাম্বার এবং পাসওয়ার্ড অবশ্যই দিতে হবে।');
    await forgetRegistration();
    const answer = await askSignIn(mobileno, password).catch(tellFailure);
    // Who has gone elsewhere meanwhile isn't to be called back.
    if (answer === undefined || !isFocused()) return;
    if (!answer?.isFound) return toast.warn('মোবাইল নাম্বার অথবা পাসওয়ার্ড সঠিক নয়।');
    const {rft: token} = answer;
    const user = readUser(answer.user);
    // Without a token the PIN step could neither post nor sign in, so a found member with only
    // half the data is stopped here.
    if (!user || !token) return toast.fail('ইন্টারনাল সার্ভার ইরর!.', stays);
    if (isSuspended(user)) return toast.fail('আপনার একাউন্ট টি সাসপেন্ড অবস্থায় আছে।', {title: 'Warning', ...stays});
    // Must be set before the route opens: a PIN screen that finds no entrant shows just a way back
    // to signing in.
    awaitingPin.set({user, token});
    openRoute('twosteupfactor');
  });
  return (
    <Welcome title="লগইন ফর্ম" lines={['আমাদের সাথে চলুন...']}>
      <Form fields={fields} values={values} set={set} />
      <Pressable
        role="link"
        hitSlop={space.s}
        onPress={() => present<void>(close => <PasswordReset close={close} />)}
        style={styles.forgotten}>
        <Text style={[type.body, styles.link]}>পাসওয়ার্ড ভুলে গেছেন?</Text>
      </Pressable>
      <Button caption="লগইন করুন" busy={busy} onPress={send} />
      <Text style={[type.body, styles.question]}>এখনো একাউন্ট করেন নি?</Text>
      <Button caption="রেজিস্ট্রেশন করুন" color={colors.primary} onPress={() => openRoute('OTPSignUpScreen')} />
    </Welcome>
  );
}

const styles = StyleSheet.create({
  forgotten: {alignSelf: 'flex-end'},
  link: {color: colors.accent},
  question: {marginTop: space.l, textAlign: 'center'},
});
