import {Text} from 'react-native';
import {currentUser} from '../../core/member/session';
import {Button} from '../../core/ui/Button';
import {Form, useForm, type FormField} from '../../core/ui/Form';
import {type} from '../../core/ui/tokens';

type Step = {prompt?: string; field: FormField<{text: string}>};

/** What is answered in words; between the second and the third the category is chosen. */
// prettier-ignore
export const steps: Record<'name' | 'mobile' | 'problem', Step> = {
  name: {prompt: 'আপনার নাম লিখুন', field: {name: 'text', label: 'আপনার নাম', rule: text => !!text, hint: 'আপনার নাম প্রদান করুন'}},
  mobile: {
    prompt: 'আপনার কিভো একাউন্ট মোবাইল নাম্বার লিখুন',
    field: {
      name: 'text', label: 'মোবাইল নাম্বার', kind: 'phone',
      rule: text => text.length === 11 && text === (currentUser()?.number ?? text),
      hint: text => (text.length === 11 ? 'আপনার কিভো মোবাইল নাম্বার টি সঠিক নই, পুনরায় চেষ্টা করুন' : 'মোবাইল নম্বর ১১ সংখ্যার হতে হবে'),
    },
  },
  problem: {field: {name: 'text', label: 'আপনার সমস্যা টি বিস্তারিত এখানে লিখুন', kind: 'long', quietLabel: true, rule: text => text.length > 9, hint: 'আপনার সমস্যা টি বিস্তারিত লিখুন'}},
};

/** One question of the dialogue. `typed` is there from before, and `keep` hears what is typed: a long text outlives a look at another page. */
type Props = Step & {onAnswer: (text: string) => void; typed?: string; keep?: (text: string) => void};

export function Answer({prompt, field, onAnswer, typed = '', keep}: Props) {
  const {values, set, tries, complete} = useForm({text: typed});
  const enter = (changes: Partial<typeof values>) => {
    set(changes);
    keep?.(changes.text ?? '');
  };
  return (
    <>
      {prompt ? <Text style={type.title}>{prompt}</Text> : null}
      <Form fields={[field]} values={values} set={enter} tries={tries} />
      <Button caption="সাবমিট" onPress={() => complete([field]) && onAnswer(values.text)} />
    </>
  );
}
