/*
 * Recovers a PIN in two steps on one card. The `steps` table supplies the texts, fields and
 * captions of the current step, while `send` and `leave` decide what its two buttons do. Both
 * steps share one form record, and the caller picks the step to begin with.
 */
import {useState} from 'react';
import {Text} from 'react-native';
import {Buttons} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Form, useForm, type FormField} from '../core/ui/Form';
import {colors, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {mobileField, secretField} from './fields';
import {agreed, postPin, refuse, type Entrant} from './pin';
import {mayHaveChanged} from './requests';

const empty = {forgetpinmobile: '', inputotp: '', newpin: '', repeated: ''};
type Values = typeof empty;

/**
 * `back` and `go` are only captions. A further step would need its entry here and its own branch
 * in `send` and `leave`.
 */
const steps: Record<'number' | 'pin', {title: string; text: string; fields: FormField<Values>[]; back: string; go: string}> = {
  number: {
    title: 'পিন উদ্ধার করুন',
    text: 'আপনার কিভো একাউন্ট এর মোবাইল নাম্বারটি লিখুন। ',
    fields: [mobileField('forgetpinmobile', 'মোবাইল নাম্বার অবশ্যই ১১ ডিজিটের হতে হবে।')],
    back: 'বন্ধ করুন',
    go: 'ওটিপি পাঠান',
  },
  pin: {
    title: 'পুনরায় পিন নিন',
    text: 'আপনার মোবাইল নাম্বারে ৬ ডিজিটের একটি পাসওয়ার্ড (ওটিপি) পাঠানো হয়েছে। ',
    fields: [
      {
        name: 'inputotp',
        label: '৬ ডিজিট ওটিপি টি লিখুন',
        quietLabel: true,
        icon: 'chatbox-ellipses-outline',
        kind: 'digits',
        maxLength: 6,
        // `maxLength` keeps longer codes out, so this rule catches the shorter ones.
        rule: otp => otp.length === 6,
        hint: 'ওটিপি নাম্বার অবশ্যই ৬ ডিজিটের হতে হবে।',
      },
      {...secretField('newpin', 'নতুন পিন লিখুন', 'pin'), maxLength: 4, rule: pin => pin.length === 4, hint: '৪ ডিজিটের পিন সেট করুন'},
      {
        ...secretField('repeated', 'একই পিন আবার লিখুন', 'pin'),
        maxLength: 4,
        rule: (pin, {newpin}) => pin === newpin,
        hint: 'পিন ২টি ম্যাচ করেনি।',
      },
    ],
    back: 'বাতিল করুন',
    go: 'সাবমিট করুন',
  },
};

/** Sets a new PIN for who has forgotten it, by a one-time password to the account's number. */
export function PinRecovery({entrant, first, close}: {entrant: Entrant; first: keyof typeof steps; close: () => void}) {
  // `first` counts only on mounting; a later change of the prop doesn't move the card to another
  // step.
  const [step, setStep] = useState(first);
  const {values, set, clear} = useForm(empty);
  const {forgetpinmobile, inputotp, newpin, repeated} = values;
  const {title, text, fields, back, go} = steps[step];

  const [send, busy] = useAction(async () => {
    // Ends the first step in either case: the PIN step comes up if the answer was agreed to, and
    // otherwise the card stays as it is.
    if (step === 'number') return (await agreed(await postPin('pinretrivalotp', entrant, {forgetpinmobile}))) && setStep('pin');
    // Both checks come before the request, so "123", or "1234" repeated as "1243", is never
    // posted.
    if (newpin.length !== 4) return refuse('৪ ডিজিটের পিন সেট করুন');
    if (newpin !== repeated) return refuse('পিন ২টি ম্যাচ করেনি');
    // A failed request doesn't prove that the PIN is still the old one, so such errors get a
    // handler of their own.
    const answer = await postPin('setnewpin', entrant, {newpin, inputotp}).catch(mayHaveChanged('পিন'));
    if (await agreed(answer, 'সফল')) close();
  });
  // Going back from the PIN step empties the whole record, the mobile number included. This also
  // leads to the number step when the card began with the PIN.
  const leave = () => {
    if (step === 'number') return close();
    clear();
    setStep('number');
  };
  return (
    <Card title={title}>
      <Text style={type.body}>{text}</Text>
      <Form fields={fields} values={values} set={set} />
      <Buttons
        row={[
          {caption: back, color: colors.primary, onPress: leave},
          {caption: go, busy, onPress: send},
        ]}
      />
    </Card>
  );
}
