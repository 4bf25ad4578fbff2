import type {ComponentType, ReactElement, ReactNode} from 'react';
import {StyleSheet, Text} from 'react-native';
import {keepOutletPaid} from '../core/member/outletPaid';
import {showAmount} from '../core/money/amounts';
import {openRoute} from '../core/routes/openRoute';
import {SheetPage} from '../core/ui/SheetPage';
import {type} from '../core/ui/tokens';
import {Advantages} from './Advantages';
import {outletSubscribed, registered, toSignIn} from './paymentPages';
import {RegistrationFrame} from './RegistrationFrame';

/** What a member pays once: at a gateway, or with subscription points. */
export type Fee = {
  Frame: ComponentType<{title: string; text?: string; refresh?: {busy: boolean; reload: () => unknown}; children: ReactNode}>;
  /** Above the ways to pay. */
  head: {title: string; text?: string};
  about: (fee: number | string) => ReactElement;
  /** Asks the main server what it costs. */
  ask: `get${string}Fee`;
  gateway: 'RegistrationPaymentGateway' | 'OutletPaymentGateway';
  /** The web server's pages that lead to the gateways. */
  pages: {bkash: string; nagad: string};
  byPoints: 'RegistrationSubscriptionScreen' | 'OutletSubscriptionScreen';
  /** By which the main server knows what the points are for. */
  buys: 'firstRegister' | 'outletsubscribe';
  /** What the phone notes once the points have gone. */
  onPaid?: (uid: number) => unknown;
  paid: readonly string[];
  onward: {caption: string; onPress: () => unknown};
};

export const registration: Fee = {
  Frame: RegistrationFrame,
  head: {title: 'পেমেন্ট'},
  about: fee => (
    <>
      <Text style={[type.heading, styles.centred]}>সাবস্ক্রিপশন ফি :৳{fee}</Text>
      <Text style={[type.quiet, styles.centred]}>( সাবস্ক্রিপশন করলেই পাচ্ছেন ৫১ টাকা ওয়েলকাম বোনাস। যা ১০০% মোবাইল রিচার্জ যোগ্য। )</Text>
    </>
  ),
  ask: 'getAccountFee',
  gateway: 'RegistrationPaymentGateway',
  pages: {bkash: 'bkash_register_n', nagad: 'register_nagad_api_n'},
  byPoints: 'RegistrationSubscriptionScreen',
  buys: 'firstRegister',
  paid: registered,
  // A registered member begins anew by signing in.
  onward: toSignIn,
};

const services = [
  'অনলাইন শপ থেকে কেনাকাটা করতে পারবেন',
  'অনলাইনে ঘরে বসে ডাক্তার দেখানো যাবে',
  'ব্লাড ব্যাংক সুবিধা পাওয়া যাবে',
  'এয়ার টিকেট ক্রয় করতে পারবেন',
  'নিজের পণ্য বিক্রির পোস্ট করতে পারবেন',
  'অনলাইন নিউজ পেপার পড়া যাবে',
  'লাইভ টিভি দেখা যাবে',
];

/** Opens the local outlets to a customer, and much else. */
export const outletSubscription: Fee = {
  Frame: SheetPage,
  head: {title: 'কিভো লোকাল আউটলেট ভুবনে ', text: 'আপনাকে স্বাগতম'},
  about: fee => (
    <>
      <Text style={type.body}>
        সারা বাংলাদেশের অসংখ্য কিভো লোকাল আউটলেট থেকে কেনাকাটা করে হাজার হাজার টাকা সেভিংস করুন মাত্র ৫০ টাকার সাবস্ক্রিপশন নিয়ে ।
      </Text>
      <Text style={type.title}>এর ফলে আপনি আরও যে সকল সুবিধা পাবেন :</Text>
      <Advantages texts={services} />
      <Text style={type.quiet}>( বিঃ দ্রঃ সরাসরি কোর্স অথবা বিজনেস সাবস্ক্রিপশন নিলে লোকাল আউটলেট সাবস্ক্রিপশন টি নেওয়ার প্রয়োজন নেই )</Text>
      <Text style={[type.title, styles.centred]}>লোকাল আউটলেট সাবস্ক্রিপশন ফি</Text>
      <Text style={[type.money, styles.centred]}>{showAmount(fee)}</Text>
    </>
  ),
  ask: 'getOutletSubscriptionFee',
  gateway: 'OutletPaymentGateway',
  pages: {bkash: 'bkash_outletsubscribe_n', nagad: 'outletsubscribe_nagad_api_n'},
  byPoints: 'OutletSubscriptionScreen',
  buys: 'outletsubscribe',
  onPaid: keepOutletPaid,
  paid: outletSubscribed,
  onward: {caption: 'হোম এ যান', onPress: () => openRoute('Home')},
};

const styles = StyleSheet.create({centred: {textAlign: 'center'}});
