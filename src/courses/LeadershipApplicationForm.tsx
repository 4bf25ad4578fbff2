/*
 * Shows an invitation to lead a team with a button that sends the application. The request goes
 * through withToken, and useAction supplies both the function to press and the busy flag for the
 * button. The server's own message is shown either way.
 */
import {StyleSheet, Text} from 'react-native';
import {useUser} from '../core/member/session';
import {main, Refusal, succeeded, withToken} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {SheetPage} from '../core/ui/SheetPage';
import {toast} from '../core/ui/toast';
import {colors, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';

/** Lets members apply for a career as a leader of a team. */
export function LeadershipApplicationForm() {
  const {id: uid} = useUser()!;
  const [apply, busy] = useAction(async () => {
    const {success, message} = await withToken(token => main('recharge?applyForLeadershipApplication=1', {uid, token}));
    // An answer can arrive and still be a no. Throwing a Refusal keeps the toast below from
    // running and hands the server's reason to useAction. A second application ends here, for
    // example.
    if (!succeeded({success})) throw new Refusal(message, '');
    toast.done(message, {title: ''});
  });
  return (
    <SheetPage title="লিডারশীপ ক্যারিয়ার গড়ুন">
      <Text style={[type.body, styles.text]}>
        আপনি কি একটি টিমকে নেতৃত্ব দিতে ভালোবাসেন এবং লিডারশীপের মাধ্যমে নিজের ক্যারিয়ার গড়তে চান? তাহলে কিভো আপনার জন্য নিয়ে এসেছে দারুণ একটি
        সুযোগ। আমরা এমন মানুষদের খুঁজছি, যাদের রয়েছে ইতিবাচক দৃষ্টিভঙ্গি, উদারতা, সৃজনশীলতা, উদ্যম ও কর্মশক্তি এবং টিম পরিচালনার মাধ্যমে প্যাসিভ ইনকাম
        করার আগ্রহ। এই গুণগুলো যদি আপনার মধ্যে থাকে, তাহলে দেরি না করে এখান থেকেই আবেদন করুন। আবেদন গৃহীত হলে আপনি পাবেন এক্সক্লুসিভ মনিটরিং এবং
        লিডারশীপ ট্রেনিং। আপনার হাত ধরেই এগিয়ে যাবে আপনার টিম, আর সেই সাথে...।
      </Text>
      <Button caption="লিডারশীপ আবেদন করুন" color={colors.primary} busy={busy} onPress={apply} />
    </SheetPage>
  );
}

const styles = StyleSheet.create({text: {textAlign: 'justify'}});
