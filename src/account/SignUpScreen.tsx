/*
 * Registers a new member under an inviter, for a number that was verified beforehand, and signs
 * them in at once. The inviter's ID is judged when its field is left and, if that verdict is
 * absent or belongs to another ID, once more on sending. The verdict shapes the error message but
 * doesn't block the registration. A request that got no answer may still have created the account,
 * so in that case the member is advised to try signing in.
 */
import {useState} from 'react';
import {StyleSheet, Text} from 'react-native';
import {getOTPmobile} from '../core/member/otp';
import {userIdOf} from '../core/member/referId';
import {signIn} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';
import {Failure, otherwise} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {firstFailure, Form, useForm, type FormField} from '../core/ui/Form';
import {toast} from '../core/ui/toast';
import {colors, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {secretField} from './fields';
import {findAccount, forgetRegistration, greet, HAS_ACCOUNT, isMember, register} from './requests';
import {Welcome} from './Welcome';

const UNKNOWN_INVITER = '⛔ Wrong Input, Invalid Affiliate ID';

const empty = {username: '', password: '', confirm_password: '', bussinessNumber: ''};
/** Asked once for each, though both the field that is left and the button want to know. */
const askInviter = (referer: number) =>
  queryClient.fetchQuery({queryKey: ['inviter', referer], queryFn: () => isMember(referer), staleTime: Infinity});

/**
 * Spaces at the ends don't count: '  ab ' has five characters but a length of 2 here.
 */
const long = (text: string, least: number) => text.trim().length >= least;
const fields: FormField<typeof empty>[] = [
  {
    name: 'username',
    label: 'আপনার নাম লিখুন',
    quietLabel: true,
    icon: 'person-outline',
    rule: name => long(name, 2),
    hint: 'নাম অবশ্যই লিখতে হবে.!!',
  },
  {...secretField('password', 'পাসওয়ার্ড দিন'), rule: password => long(password, 6), hint: 'পাসওয়ার্ড কমপক্ষে ৬ ডিজিটের হতে হবে।.!!'},
  secretField('confirm_password', 'পুনরায় পাসওয়ার্ড দিন'),
];

/** The last step of joining: who the new member is, and who invited them. */
export function SignUpScreen() {
  const {values, set} = useForm(empty);
  const {username, password, confirm_password, bussinessNumber} = values;
  const referer = userIdOf(bussinessNumber);
  // What the server said of the inviter, and of which one.
  const [judged, setJudged] = useState<{id: string; known: boolean}>();

  // A short ID or one without a positive number is judged unknown without asking the server; only
  // from 6 characters on is the member warned, so '1132' fails quietly. The ID is stored with the
  // verdict because the field may change while the server is asked.
  const judge = async (id: string) => {
    const known = id.length >= 6 && referer > 0 && (await askInviter(referer));
    setJudged({id, known});
    if (!known && id.length >= 6) toast.warn(UNKNOWN_INVITER);
    return known;
  };
  // An empty ID comes back as it is, so leaving the field untouched brings neither a verdict nor a
  // warning.
  const [checkInviter] = useAction(async (id: string) => id && judge(id));
  const [send, busy] = useAction(async () => {
    // Order matters, as one message is shown: each plain check precedes the trimmed one. Six
    // spaces as a password pass the length of 6 and fail the next line, where 0 are left.
    const problem = firstFailure([
      [username !== '', 'Wrong Input, Name field cannot be empty..!'],
      [long(username, 2), 'Wrong Input, Name is not human being..!'],
      [password.length >= 6, 'Wrong Input, Password field limited to 6 character..!'],
      [long(password, 6), 'Wrong Input, Password is not valided..!'],
      [password === confirm_password, 'Wrong Input, Password cannot match with confirm password..!'],
      [bussinessNumber !== '', 'Wrong Input, Bussiness ID cannot be empty..!'],
      // One that the check refused goes out all the same: the registration's own answer decides.
      [bussinessNumber.length >= 6 && referer > 0, 'Wrong Input, Bussiness ID not valid..!'],
    ]);
    if (problem) return toast.warn(problem);
    const number = await getOTPmobile();
    if (!number) {
      toast.warn('প্রথমে আপনার মোবাইল নাম্বার যাচাই করুন।');
      return openRoute('OTPSignUpScreen');
    }
    // On a phone the tap on the button comes before the field is left. A check without an answer holds nobody up.
    const known = judged?.id === bussinessNumber ? judged.known : await otherwise(undefined, judge(bussinessNumber));
    // Only a missing answer is handled here and turned into undefined; other failures are thrown
    // on to useAction.
    const answer = await register({number, password, userName: username, referer}).catch(failure => {
      if (!(failure instanceof Failure && failure.kind === 'no answer')) throw failure;
      toast.warn('সার্ভার থেকে উত্তর আসেনি। আপনার একাউন্ট তৈরি হয়ে থাকতে পারে, তাই আগে লগইন করে দেখুন।');
      return undefined;
    });
    if (answer === undefined) return;
    // All three are needed, since signIn takes the user and the token. Number lets a code of '200'
    // count like 200, and a null answer falls in here as well.
    if (Number(answer?.code) !== 200 || !answer?.user || !answer.rft) {
      // An earlier try may have arrived, and only its answer got lost.
      if ((await otherwise(null, findAccount(number)))?.isFound) return toast.warn(HAS_ACCOUNT);
      return toast.fail(known === false ? UNKNOWN_INVITER : 'UNAUTHORIZED!...', {hideAfter: Infinity});
    }
    await forgetRegistration();
    toast.done('আপনার রেজিস্ট্রেশন সফল হয়েছে। 👍', {title: '🙂 অভিনন্দন!'});
    greet(answer.user.id);
    await signIn(answer.user, answer.rft);
  });

  // Built within the component because it needs the verdict and the handler. After '113235' was
  // judged, typing one more digit makes the IDs differ, and the verdict returns to undefined until
  // the field is left again.
  const inviter: FormField<typeof empty> = {
    name: 'bussinessNumber',
    label: 'বিজনেস এফিলিয়েট আইডি',
    quietLabel: true,
    icon: 'briefcase-outline',
    kind: 'digits',
    verdict: judged?.id === bussinessNumber ? judged.known : undefined,
    hint: 'বিজনেস এফিলিয়েট আইডি অবশ্যই দিতে হবে!!',
    onLeave: checkInviter,
  };
  return (
    <Welcome title="রেজিস্ট্রেশন ফর্ম">
      <Form fields={[...fields, inviter]} values={values} set={set} />
      <Text style={type.quiet}>
        রেজিস্টার বাটনে ক্লিক করার মাধ্যমে আপনি আমাদের <Text style={styles.bold}>টার্ম কন্ডিশন</Text> এবং{' '}
        <Text style={styles.bold}>গোপনীয়তা নীতি </Text>
        গ্রহন করে নিয়েছেন।
      </Text>
      <Button caption="রেজিস্টার" busy={busy} onPress={send} />
      <Button caption="লগইন" color={colors.primary} onPress={() => openRoute('SignInScreen')} />
    </Welcome>
  );
}

const styles = StyleSheet.create({bold: {fontWeight: 'bold'}});
