/*
 * Changes a password in a fixed order: the current one is checked, then the new one, then the
 * member confirms, and only after the change went through does the sign-out follow. The three
 * texts live in one form record. The password that was refused is remembered beside it, so that
 * its field can show the verdict.
 */
import {useState} from 'react';
import {signOut, useUser} from '../core/member/session';
import {ask} from '../core/ui/ask';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Form, useForm, type FormField} from '../core/ui/Form';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {useAction} from '../core/ui/useAction';
import {secretField} from './fields';
import {askSignIn, changePassword} from './requests';

const empty = {oldpassword: '', password: '', confirm_password: ''};

/** Sets a new password, and has the member sign in with it. */
export function ChangePassword() {
  // The `!` relies on a signed-in member; without one, taking the record apart would throw.
  const {id, number} = useUser()!;
  const {values, set} = useForm(empty);
  const {oldpassword, password, confirm_password} = values;
  // Holds the refused text, not a flag, so the mark follows the typing: with "abcd" refused,
  // "abcde" has no verdict, and going back to "abcd" brings it back.
  const [wrong, setWrong] = useState('');
  const [submit, busy] = useAction(async () => {
    // The server knows the current password only by a sign-in.
    const right = oldpassword.length >= 4 && (await askSignIn(number, oldpassword, true))?.isFound;
    // Fewer than four characters end up here without a request.
    if (!right) {
      setWrong(oldpassword);
      return toast.warn('আপনার বর্তমান পাসওয়ার্ডটি সঠিক নয়!.');
    }
    // The length counts without outer spaces, so "  abc  " has 3 and is refused.
    if (password.trim().length < 6 || password !== confirm_password) return toast.warn('পাসওয়ার্ডটি সঠিক নয়!.');
    if (!(await ask({title: 'পাসওয়ার্ড পরিবর্তন', text: 'আপনি কি পাসওয়ার্ডটি পরিবর্তন করতে চান?', yes: 'হ্যাঁ', no: 'না'}))) return;
    await changePassword(id, password);
    toast.done('আপনার পাসওয়ার্ডটি সফল ভাবে পরিবর্তন হয়েছে। আপনি আবার লগেইন করুন।.');
    signOut();
  });
  const fields: FormField<typeof empty>[] = [
    {
      ...secretField('oldpassword', 'বর্তমান পাসওয়ার্ড'),
      verdict: wrong && wrong === oldpassword ? false : undefined,
      hint: 'আপনার বর্তমান পাসওয়ার্ডটি সঠিক নয়।',
    },
    {...secretField('password', 'নতুন পাসওয়ার্ড'), rule: text => text.trim().length >= 6, hint: 'পাসওয়ার্ড কমপক্ষে ৬ ডিজিট হতে হবে।'},
    {
      ...secretField('confirm_password', 'আবার নতুন পাসওয়ার্ড'),
      rule: (text, others) => text === others.password,
      hint: 'নতুন পাসওয়ার্ড ২টি একই হয়নি।',
    },
  ];
  return (
    <Page title="একাউন্ট নিরাপত্তা">
      <Card title="পাসওয়ার্ড পরিবর্তন">
        <Form fields={fields} values={values} set={set} />
        <Button caption="সাবমিট করুন" busy={busy} onPress={submit} />
      </Card>
    </Page>
  );
}
