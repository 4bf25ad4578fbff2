import {Text} from 'react-native';
import {useUser} from '../core/member/session';
import {openRoute, presence} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';
import {main, Refusal, succeeded, withToken} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {SheetPage} from '../core/ui/SheetPage';
import {toast} from '../core/ui/toast';
import {colors, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';

/** Tells business users of the packs, and asks for the right to order them. */
export function SpecialPackSellerApplication() {
  const {id: uid} = useUser()!;
  const [apply, busy] = useAction(async () => {
    const there = presence();
    const answer = await withToken(token => main('recharge?applyForSpecialPackSellar=1', {uid, token}));
    // The home's tile leads here for as long as it remembers the old answer. Whoever is refused may have the right since an answer that got lost.
    void queryClient.resetQueries({queryKey: ['home', 'packSeller']});
    if (!succeeded(answer)) throw new Refusal(answer.message, '');
    toast.done(answer.message, {title: ''});
    if (there()) openRoute('MoreButtonScreen');
  });
  return (
    <SheetPage title="ড্রাইভ অফার এপ্লিকেশন">
      <Text style={type.body}>
        মোবাইল অপারেটরদের স্পেশাল অফার গুলো (যা ড্রাইভ প্যাক বা পাওয়ার লোড নামেও পরিচিত) দিন দিন গ্রাহকদের মাঝে জনপ্রিয় হয়ে উঠছে। এই স্পেশাল বান্ডেল
        অফার গুলো কিভোতে পাওয়া যাচ্ছে বিশাল বিশাল ক্যাশব্যাক সহকারে। আপনি চাইলে নিজের জন্য বা আপনার গ্রাহকদের জন্য এই অফারগুলো কিভো থেকে অর্ডার করতে
        পারেন খুব সহজে। আমরা দিচ্ছি আপনার মনের মতো অসংখ্য অফার প্যাক থেকে নিজের জন্য সবচেয়ে উপযোগী অফারটি নির্বাচন করে নেওয়ার সুযোগ। আপনি যদি কিভো
        এর একজন বিজনেস সাবস্ক্রাইবার হয়ে থাকেন, তাহলে নিচের বাটনে ক্লিক করে স্পেশাল প্যাক সেলার হিসেবে এপ্লিকেশন করে নিন। আর উপভোগ করতে থাকুন দারুণ
        দারুণ সব স্পেশাল ড্রাইভ অফার।{' '}
      </Text>
      <Button caption="আবেদন করুন " color={colors.primary} busy={busy} onPress={apply} />
    </SheetPage>
  );
}
