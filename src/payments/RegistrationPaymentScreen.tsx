/*
 * Shows the registration fee and offers two gateways, or subscription points, to pay it. Choosing
 * a gateway opens the gateway route with a web address built from the settings and the member's
 * id, and that route then shows how the payment ended. The points button leads to a screen of its
 * own. A signed-in user is required, as the id goes into the link.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {Mark} from '../core/money/Mark';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {main, succeeded, type MainApiAnswer} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {colors, radius, space, type} from '../core/ui/tokens';
import {settings} from '../settings';
import {RegistrationFrame} from './RegistrationFrame';

/**
 * The paytype serves as list key, as the choice of the mark and as a route parameter, while page
 * is the file name within the link, as in /shop/pages/bkash_register_n.php?userid=1001.
 */
const gateways = [
  {paytype: 'bkash', caption: 'বিকাশ', page: 'bkash_register_n'},
  {paytype: 'nagad', caption: 'নগদ', page: 'register_nagad_api_n'},
] as const;

/** What the registration costs, and the ways to pay it. */
export function RegistrationPaymentScreen() {
  const {id} = useUser()!;
  const {data} = useLoad(['registration fee'], () => main<MainApiAnswer & {accountfee?: number | string}>('other?getAccountFee=1'));
  // Shows 50 while the answer is under way, when it failed, and when the fee is missing, 0 or an
  // empty string. The figure is only displayed: the gateway link doesn't carry it.
  const fee = (succeeded(data) && data?.accountfee) || 50;
  return (
    <RegistrationFrame title="পেমেন্ট">
      <Text style={[type.heading, styles.centred]}>সাবস্ক্রিপশন ফি :৳{fee}</Text>
      <Text style={[type.quiet, styles.centred]}>( সাবস্ক্রিপশন করলেই পাচ্ছেন ৫১ টাকা ওয়েলকাম বোনাস। যা ১০০% মোবাইল রিচার্জ যোগ্য। )</Text>
      <Text style={[type.title, styles.centred]}>পেমেন্ট মেথড নির্বাচন করুন</Text>
      <View style={styles.ways}>
        {gateways.map(({paytype, caption, page}) => (
          <Pressable
            key={paytype}
            role="button"
            onPress={() => openRoute('RegistrationPaymentGateway', {paytype, link: `${settings.web}/shop/pages/${page}.php?userid=${id}`})}
            style={({pressed}) => [styles.way, pressed && styles.pressed]}>
            <Mark of={paytype} />
            <Text style={type.title}>{caption}</Text>
          </Pressable>
        ))}
      </View>
      <Text style={[type.body, styles.centred]}>আপনার বিকাশ / নগদ একাউন্ট না থাকলে</Text>
      <Button caption="সাবস্ক্রিপশন পয়েন্টস" onPress={() => openRoute('RegistrationSubscriptionScreen')} />
    </RegistrationFrame>
  );
}

const styles = StyleSheet.create({
  centred: {textAlign: 'center'},
  ways: {flexDirection: 'row', gap: space.m},
  way: {flex: 1, alignItems: 'center', gap: space.s, padding: space.l, borderWidth: 1, borderRadius: radius.m, borderColor: colors.border},
  pressed: {opacity: 0.6},
});
