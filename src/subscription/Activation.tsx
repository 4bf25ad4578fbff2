/*
 * Shows what a business subscription brings, its terms, its fee and the form that pays for it. The
 * fee is loaded through `feeOf`, while the form is handed the shared `subscription` transfer,
 * which loads the fee under the same key before it lets anybody pay. The member's record is
 * renewed when the page mounts and by `renew`, because the transfer's `find` looks at that record
 * to stop a member who is already an associate.
 */
import {useEffect} from 'react';
import {StyleSheet, Text} from 'react-native';
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {showBusinessPolicy} from '../core/member/businessPolicy';
import {useUser} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {MoneyForm} from '../core/money/MoneyForm';
import {useLoad} from '../core/servers/queries';
import {Card} from '../core/ui/Card';
import {IconBanner} from '../core/ui/IconBanner';
import {useReturn} from '../core/ui/inView';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {colors, radius, space, type} from '../core/ui/tokens';
import {Advantages} from './Advantages';
import {feeOf, subscription} from './subscription';

const advantages = [
  'কিভো অ্যাপ রেফার করে আনলিমিটেড এফিলিয়েট ইনকাম করতে পারবেন। ',
  'ভেন্ডরশীপ নিয়ে কিভো মার্কেটপ্লেসে আপনার প্রোডাক্ট আনলিমিটেড বিক্রি করতে পারবেন।',
  'রিসেলিং করে ঘরে বসে আনলিমিটেড আয় করতে পারবেন।',
  'মোবাইল রিচার্জে বাড়তি ক্যাশব্যাক উপভোগ করতে পারবেন।',
  'কিভো মার্কেটপ্লেস থেকে নিজের জন্য পাইকারী মূল্যে পণ্য কেনাকাটা করতে পারবেন।',
  'বিশাল ক্যাশব্যাক সুবিধাসহ মোবাইল রিচার্জ এর ড্রাইভ প্যাক ক্রয়-বিক্রয় করতে পারবেন।',
  'কিভো এর আওতাভুক্ত হাজার হাজার ফার্মাসী, মুদি দোকান, সেলুন, রেস্টুরেন্ট ইত্যাদি থেকে কেনাকাটা করে নিশ্চিত ক্যাশব্যাক উপভোগ করতে পারবেন।',
];

/** What a business subscription brings, what it costs, and the way to it. */
export function Activation() {
  // The key ends with the member's id, so the fee of one member is never shown to another.
  const {key, load} = feeOf(useUser()!.id);
  const {data: fee, busy, reload} = useLoad(key, load);
  const renew = () => Promise.all([refreshUser(), reload()]);
  // `void` drops the promise: React would take a returned value for the effect's cleanup function.
  useEffect(() => void refreshUser(), []);
  useReturn(renew);
  // The refresh sign shows just while a known fee is loaded anew; during the first load the dash
  // stands in its place. `??` lets a fee of 0 show as 0.
  return (
    <>
      <Page refresh={{busy: busy && fee !== undefined, reload: renew}}>
        <IconBanner icon="briefcase" title="বিজনেস সাবস্ক্রিপশন" />
        <Card title="বিজনেস সাবস্ক্রিপশন করে আপনি যে সকল সুবিধা উপভোগ করতে পারবেন">
          <Advantages texts={advantages} />
        </Card>
        <MenuRow title="বিজনেস একাউন্ট পরিচালনার শর্তাবলী" onPress={showBusinessPolicy} />
        <Card>
          <Text style={styles.fee}>সাবস্ক্রিপশন ফি : {fee ?? '–'} টাকা</Text>
          <Text style={type.quiet}>বিঃদ্রঃ সরাসরি প্রফেশনাল আর্নিং কোর্স ক্রয় করলে 500 টাকার বিজনেস সাবস্ক্রিপশন সম্পূর্ণ ফ্রি।</Text>
          <MoneyForm way={subscription} />
        </Card>
      </Page>
      <TutorialCommonScreen data="businessOpenTutorials" />
    </>
  );
}

const styles = StyleSheet.create({
  fee: {
    ...type.heading,
    padding: space.m,
    borderRadius: radius.m,
    textAlign: 'center',
    color: colors.white,
    backgroundColor: colors.primary,
  },
});
