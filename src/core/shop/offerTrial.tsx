/*
 * Shows a sheet that offers the trial and applies for it on a press. `ways` holds what differs
 * between the two places: both send the same `taketrail`, but the shop adds a token and goes on to
 * the home page afterwards. The price role is loaded anew last, when the sheet has closed and the
 * message is out.
 */
import {ScrollView, Text} from 'react-native';
import {openRoute, presence} from '../routes/openRoute';
import {main, otherwise, withToken} from '../servers/servers';
import {Buttons} from '../ui/Button';
import {present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {colors, type} from '../ui/tokens';
import {accepted, useAction} from '../ui/useAction';
import {reloadPriceRole} from './usePriceRole';

/** The home and the shop offer it, each in its own way. */
const ways = {
  home: {take: (uid: number) => main('url', {taketrail: uid}), next: () => {}},
  shop: {take: (uid: number) => withToken(token => main('url', {taketrail: uid, token})), next: () => openRoute('Home')},
};
/**
 * Taken from the keys of `ways`, so a new entry there is allowed here at once.
 */
type Way = keyof typeof ways;

/** Offers a customer to resell for seven days without a subscription. */
export const offerTrial = (uid: number, way: Way = 'home') => present<void>(close => <Trial uid={uid} way={way} close={close} />);

function Trial({uid, way, close}: {uid: number; way: Way; close: () => void}) {
  const [apply, applying] = useAction(async () => {
    const {take, next} = ways[way];
    // Has to come before the request: `there()` decides after it whether `next` may still open a
    // route.
    const there = presence();
    const {message} = accepted(await take(uid));
    // Stands behind the awaited request, so one that throws leaves the sheet open for another try.
    close();
    if (there()) next();
    toast.done(message);
    // The trial is granted, whatever becomes of this.
    await otherwise(null, reloadPriceRole(uid));
  });
  return (
    <Sheet open centred title="৭ দিনের রিসেলিং ফ্রি ট্রায়াল" onClose={close}>
      <ScrollView>
        <Text style={type.body}>
          বিজনেস সাবস্ক্রিপশন না করেই রিসেলিং করে আয় করুন বাংলাদেশের নাম্বার-1 রিসেলিং প্লাটফর্ম কিভো থেকে। আবেদন করার পর থেকে ৭ দিন আপনি ফ্রিতে এই
          সুবিধাটি নিতে পারবেন। এর পরবর্তীতে এই সেবাটি চলমান রাখতে চাইলে আপনাকে অবশ্যই বিজনেস সাবস্ক্রিপশন করে নিতে হবে।
        </Text>
      </ScrollView>
      <Buttons
        row={[
          {caption: 'বাতিল করুন', color: colors.quiet, onPress: close},
          {caption: 'আবেদন করুন', busy: applying, onPress: apply},
        ]}
      />
    </Sheet>
  );
}
