/*
 * Presents a sheet that explains the reselling trial and applies for it. Cancelling just closes
 * the sheet, while applying sends the request, closes, shows the answer's message and then reloads
 * the price role.
 */
import {Text} from 'react-native';
import {reloadPriceRole} from '../core/shop/usePriceRole';
import {Buttons} from '../core/ui/Button';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {toast} from '../core/ui/toast';
import {colors, type} from '../core/ui/tokens';
import {accepted, useAction} from '../core/ui/useAction';
import {takeTrial} from './requests';

/** Offers a customer to resell for seven days without a subscription. */
export const offerTrial = (uid: number) => present<void>(close => <Trial uid={uid} close={close} />);

function Trial({uid, close}: {uid: number; close: () => void}) {
  const [apply, applying] = useAction(async () => {
    // Anything thrown here skips the lines below, so the sheet stays open and no success is shown.
    const {message} = accepted(await takeTrial(uid));
    close();
    toast.done(message);
    // Comes last, so the person sees the result without waiting for the reload to finish.
    await reloadPriceRole(uid);
  });
  return (
    <Sheet open centred title="৭ দিনের রিসেলিং ফ্রি ট্রায়াল" onClose={close}>
      <Text style={type.body}>বিজনেস সাবস্ক্রিপশন না করেই রিসেলিং করে আয় করুন বাংলাদেশের নাম্বার-1 রিসেলিং প্লাটফর্ম কিভো থেকে। আবেদন করার পর থেকে ৭ দিন আপনি ফ্রিতে এই সুবিধাটি নিতে পারবেন। এর পরবর্তীতে এই সেবাটি চলমান রাখতে চাইলে আপনাকে অবশ্যই বিজনেস সাবস্ক্রিপশন করে নিতে হবে।</Text>
      <Buttons row={[{caption: 'বাতিল করুন', color: colors.quiet, onPress: close}, {caption: 'আবেদন করুন', busy: applying, onPress: apply}]} />
    </Sheet>
  );
}
