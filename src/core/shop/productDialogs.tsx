/*
 * Puts two overlays above a product page: a sheet with the fixed refund rules, and a form that
 * reports a product to the staff. The report runs in one pass: a guest goes to sign-in, a member
 * fills in the form, `send` posts the answer through `askShop`, and a toast closes the matter. The
 * server's message travels from `send` to that toast in a local variable.
 */
import {ScrollView, Text} from 'react-native';
import {currentUser} from '../member/session';
import {openRoute} from '../routes/openRoute';
import {askAndSend} from '../ui/askAndSend';
import {present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {space, type} from '../ui/tokens';
import {accepted} from '../ui/useAction';
import {askShop} from './askShop';

/**
 * Each paragraph is also its own React key in the sheet, so no two may read the same.
 */
const policy = [
  'প্রোডাক্ট আনবক্সিং করার সময় মোবাইলে ভিডিও ধারণ করে রাখুন। এতে প্রোডাক্টে কোনো সমস্যা থাকলে সেটা আপনার প্রমাণ হিসেবে কাজ করবে। তারপর প্রোডাক্ট রিটার্ন দিয়ে দিন।',
  'ভেন্ডর যদি প্রোডাক্ট রিটার্ন নিতে অস্বীকার করে অথবা তার প্রোডাক্ট ঠিক আছে দাবী করে তাহলে আপনার ধারণকৃত আনবক্সিং ভিডিওটি প্রমাণ হিসেবে চাওয়া হতে পারে। আনবক্সিং ভিডিও ছাড়া রিটার্ন গ্রহণযোগ্য হবে না।',
  'প্রোডাক্টে সমস্যা প্রমাণিত হলে ১০০% রিটার্ন গ্রহণ করা হবে। এরপর প্রোডাক্ট রিপ্লেসমেন্ট অথবা রিফান্ড, যেকোনো একটি দাবী গ্রহণযোগ্য হবে।',
  'গ্যারান্টি/ওয়ারেন্টি যুক্ত প্রোডাক্ট এর ক্ষেত্রে অবশ্যই গ্যারান্টি/ওয়ারেন্টি কার্ড সংরক্ষণ করবেন। গ্যারান্টি/ওয়ারেন্টির মেয়াদ থাকাকালীন সুনির্দিষ্ট শর্তের আলোকে গ্যারান্টি/ওয়ারেন্টি কার্যকর হবে।',
];

export const showRefundPolicy = () =>
  present<void>(close => (
    <Sheet open title="রিফান্ড পলিসি " onClose={close}>
      <ScrollView contentContainerStyle={{gap: space.m}}>
        {policy.map(text => (
          <Text key={text} style={type.body}>
            {text}
          </Text>
        ))}
      </ScrollView>
    </Sheet>
  ));

/**
 * Compared by exact text with the picked reason. The caller's `reasons` must contain this very
 * string, or the free text field never appears.
 */
const OTHER = 'অন্যান্য';

/** Tells the staff what is wrong with a product, for one of their reasons or one's own. */
export async function askReport(pid: number | string, reasons: readonly string[]) {
  // A guest's report ends here: nothing resumes it after sign-in.
  if (!currentUser()) return openRoute('SignIn');
  // Filled inside `send` and read after the form has ended, since `askAndSend` hands back just how
  // it ended.
  let told: string | undefined;
  const ending = await askAndSend<{reason: string; text: string}>({
    title: 'এই প্রোডাক্ট সম্পর্কে আপনার কোন অভিযোগ থাকলে অ্যাডমিন কে তথ্য দিন',
    formName: `report ${pid}`,
    fields: [
      {name: 'reason', label: 'অভিযোগ', placeholder: 'সিলেক্ট করুন ', kind: 'choice', options: reasons.map(value => ({value, label: value}))},
      {name: 'text', label: 'অন্য কোনো সমস্যা থাকলে লিখুন', kind: 'long', when: ({reason}) => reason === OTHER},
    ],
    yes: 'রিপোর্ট সাবমিট করুন',
    async send({reason, text}) {
      // The server gets a single text. For the last-resort choice it is what the member typed, and
      // the choice's own label isn't sent; otherwise it is the label itself.
      told = accepted(await askShop({reportadmin: reason === OTHER ? text : reason, pid})).message;
    },
  });
  // Any ending but 'done' passes without a toast.
  if (ending === 'done') toast.done(told, {title: 'সফল', hideAfter: 4000});
}
