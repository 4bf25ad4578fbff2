/*
 * Presents reselling in a few paragraphs and sends the member's application. The switch holds the
 * consent, and the button's action checks it before anything is sent. After an accepted answer the
 * cached price role is marked stale, so that the rest of the app can learn of a new standing, and
 * the server's message is shown.
 */
import {useState} from 'react';
import {StyleSheet, Switch, Text, View} from 'react-native';
import {openRoute, presence} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';
import {askShop} from '../core/shop/askShop';
import {Button} from '../core/ui/Button';
import {SheetPage} from '../core/ui/SheetPage';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {accepted, useAction} from '../core/ui/useAction';
import {showResellerPolicy} from './resellerPolicy';

/**
 * Each text is also its React key, so no two may be the same.
 */
const paragraphs = [
  'কিভো বাংলাদেশের নাম্বার-1 রিসেলিং প্লাটফর্ম। এখানে রিসেলিং করে হাজার হাজার গ্রাহক ঘরে বসেই প্রতি মাসে ১৫ থেকে ৩০ হাজার টাকা বা তারও বেশি আয় করছেন।',
  'বিক্রয়ের পর পেমেন্টের নিশ্চয়তা এবং গ্রাহকের হাতে সঠিক প্রোডাক্ট পৌঁছে দেওয়াই কিভোর সবচেয়ে বড় কাজ।',
  'তাই সাধারণ গ্রাহক বা রিসেলার যে কেউ কিভো থেকে নির্বিঘ্নে ও নিরাপদে যেকোনো প্রোডাক্ট অর্ডার করতে পারেন।',
  'রিসেলারের কাজ শুধু অর্ডার সংগ্রহ করা। প্রোডাক্টের মান বা ডেলিভারি নিয়ে তার কোনো ঝুঁকি বা ঝামেলা নেই।',
  'তাই অন্য কাজের ফাঁকে অবসর সময়ে ঘরে বসে ঝুঁকি ছাড়াই হাজার হাজার টাকা আয় করা যায়।',
];

/** Where an associate asks to become a reseller. */
export function KivoShopResellerApplication() {
  // Starts off, so consent has to be given anew each time the page is mounted.
  const [agreed, setAgreed] = useState(false);
  const [apply, applying] = useAction(async () => {
    if (!agreed) return toast.warn('আবেদন করতে কিভো রিসেলিং নীতিমালায় সম্মতি দিন।', {hideAfter: 4000});
    // Taken before the request, because by the time the answer comes the member may have gone
    // elsewhere; there() then decides whether to change the page.
    const there = presence();
    // The steps below run only if accepted lets the answer through; if it throws, the role stays
    // cached and the page stays open.
    const {message} = accepted(await askShop({applyforreseller: 1}));
    void queryClient.invalidateQueries({queryKey: ['priceRole']});
    if (there()) openRoute('MoreButtonScreen');
    // Outside the check above, so the message appears even if the member has left.
    toast.done(message, {title: ''});
  });
  return (
    <SheetPage title="রিসেলিং করে আয় করুন">
      {paragraphs.map(text => (
        <Text key={text} style={type.body}>
          {text}
        </Text>
      ))}
      <View style={styles.consent}>
        <Switch value={agreed} onValueChange={setAgreed} accessibilityLabel="কিভো রিসেলিং নীতিমালার সাথে একমত পোষণ করিলাম।" />
        <Text style={[type.body, styles.text]}>
          আমি এতদ্বারা ঘোষণা করছি যে, আমি{' '}
          <Text role="link" onPress={() => void showResellerPolicy()} style={styles.link}>
            কিভো রিসেলিং নীতিমালার
          </Text>{' '}
          সাথে একমত পোষণ করিলাম।
        </Text>
      </View>
      <Button caption="রিসেলিং এর জন্য আবেদন করুন" busy={applying} onPress={apply} />
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  consent: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  text: {flex: 1},
  link: {fontWeight: 'bold', color: colors.accent},
});
