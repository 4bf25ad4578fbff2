/*
 * Recovers a password in one sheet with two phases, told apart by `userId`. While it's unset, the
 * sheet asks for the number and `send` looks up the account; once a code is on its way, it asks
 * for the code and the new password, and `submit` takes over. Both phases write to the same form
 * record. Nothing leads back to the first phase but closing the sheet and opening a fresh one.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, Text} from 'react-native';
import {otpIsRight, sendOtp} from '../core/member/confirmByOtp';
import {ask} from '../core/ui/ask';
import {Buttons} from '../core/ui/Button';
import {DigitBoxes} from '../core/ui/DigitBoxes';
import {Form, useForm, type FormField} from '../core/ui/Form';
import {Sheet} from '../core/ui/Sheet';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {mobileField, secretField} from './fields';
import {changePassword, findAccount, forgetRegistration} from './requests';

const empty = {mobileno: '', otp: '', password: '', confirm: ''};

const numberFields: FormField<typeof empty>[] = [mobileField('mobileno', 'মোবাইল নাম্বার অবশ্যই ১১ ডিজিটের হতে হবে।')];
const passwordFields: FormField<typeof empty>[] = [
  {
    ...secretField('password', 'নতুন পাসওয়ার্ড লিখুন'),
    rule: password => password.trim().length >= 6,
    hint: 'পাসওয়ার্ড কমপক্ষে ৬ ডিজিটের হতে হবে।',
  },
  {
    ...secretField('confirm', 'পুনরায় নতুন পাসওয়ার্ড লিখুন'),
    // The rule sees the whole form, so the verdict can also turn when the first password is
    // edited.
    rule: (confirm, {password}) => confirm === password,
    hint: 'পাসওয়ার্ড ২টি ম্যাচ করেনি।',
  },
];

/** Sets a new password for who has forgotten it, by a one-time password. */
export function PasswordReset({close}: {close: () => void}) {
  const {values, set} = useForm(empty);
  // Also marks the phase, and is therefore set only after the code was sent.
  const [userId, setUserId] = useState<number>();
  const {mobileno, otp, password, confirm} = values;

  const [send, sending] = useAction(async () => {
    // The comma runs both calls in turn and keeps the account's answer. A number under 11 digits
    // gives false without any request.
    const known = mobileno.length >= 11 && (await forgetRegistration(), await findAccount(mobileno));
    // An account without a usable id is refused as well: a `userId` of 0 would leave the sheet in
    // its first phase.
    if (!known || !known.isFound || !known.userId) return toast.warn('এই মোবাইল নাম্বার দিয়ে কিভো একাউন্ট পাওয়া যায় নি।');
    if (await sendOtp(mobileno, 'forgot_pass_otp')) setUserId(known.userId);
  });
  const [refused, setRefused] = useState<string>();
  // Used both when the boxes are full and on submitting. It marks a wrong code itself, which is
  // why `submit` can return without a message.
  const isRight = async (code: string) => {
    const right = await otpIsRight(code);
    if (!right) setRefused(code);
    return right;
  };
  const [check] = useAction(isRight);
  const [submit, submitting] = useAction(async () => {
    if (otp.length < 6) return toast.warn('ওটিপি নাম্বার অবশ্যই ৬ ডিজিটের হতে হবে।');
    if (!(await isRight(otp))) return;
    // The same limits as in the fields' rules, checked once more before anything is changed.
    if (password.trim().length < 6 || confirm !== password) return toast.warn('আপনার পাসওয়ার্ড টি সঠিক নয়।');
    // The answer has three outcomes: yes goes on, no closes the sheet, and anything else returns
    // to the form with its entries.
    const sure = await ask({title: 'পাসওয়ার্ড পরিবর্তন', text: 'আপনি কি পাসওয়ার্ড পরিবর্তন করতে চান?', yes: 'হ্যাঁ', no: 'না'});
    if (sure === false) close();
    // The back key only leads back to the form.
    if (!sure) return;
    // `userId` is set here, since the button calls `submit` only in the second phase. If the
    // change throws, the sheet stays open and no success is reported.
    await changePassword(userId!, password, otp);
    close();
    toast.done('আপনার পাসওয়ার্ড পরিবর্তন সফল হয়েছে। আবার নতুন করে লগইন করুন।');
  });

  return (
    <Sheet open onClose={close} title={userId ? 'পুণরায় পাসওয়ার্ড নিন' : 'পাসওয়ার্ড উদ্ধার করুন'}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {userId ? (
          <>
            <Text style={type.body}>আপনার মোবাইল নাম্বারে ৬ ডিজিটের একটি পাসওয়ার্ড (ওটিপি) পাঠানো হয়েছে। </Text>
            <DigitBoxes
              label="৬ ডিজিট ওটিপি টি লিখুন"
              length={6}
              value={otp}
              onChange={digits => set({otp: digits})}
              onFull={check}
              refused={refused}
            />
            <Form fields={passwordFields} values={values} set={set} />
          </>
        ) : (
          <>
            <Text style={type.body}>আপনার কিভো একাউন্ট এর মোবাইল নাম্বারটি লিখুন। </Text>
            <Form fields={numberFields} values={values} set={set} />
          </>
        )}
        <Buttons
          row={[
            {caption: userId ? 'বাতিল করুন' : 'বন্ধ করুন', color: colors.primary, onPress: close},
            {caption: userId ? 'সাবমিট করুন' : 'ওটিপি পাঠান', busy: sending || submitting, onPress: userId ? submit : send},
          ]}
        />
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({content: {gap: space.l}});
