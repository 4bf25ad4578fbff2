import Ionicons from '@expo/vector-icons/Ionicons';
import {useCallback, useRef, useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../routes/openRoute';
import {Button} from '../ui/Button';
import {colors, radius, space, type} from '../ui/tokens';
import {WebPage} from '../ui/WebPage';
import {isPaymentPage, outcomeOf, redirectValues} from './payments';

type Values = (string | undefined)[];

/** How one gateway's screen reads the outcome and what it says of it. */
export type Gateway = {
  keys: readonly string[];
  /** Which of the values tells the outcome: a place in their row, or the last. */
  decides: 'first' | 'second' | 'last';
  /** What stands below "অভিনন্দন !" and below "দুঃখিত!". */
  paid: (values: Values) => string[];
  notPaid: (values: Values) => string[];
  home?: 'Home' | 'KivoShopMainScreen';
  onPaid?: (values: Values) => void;
};

const deciding = {first: 0, second: 1, last: -1};

/** A gateway's payment page, until it has told the outcome. */
export function GatewayResult({link, gateway}: {link: string; gateway: Gateway}) {
  const [values, setValues] = useState<Values>([]);
  const told = useRef(false);
  const read = useCallback(
    (address: string) => {
      if (!isPaymentPage(address)) return;
      const found = redirectValues(address, gateway.keys).map(({value}) => value);
      // An empty status is none yet. The first outcome is final, and a phone tells each address more than once.
      if (told.current || !found.length || (found.length === 1 && !found[0])) return;
      told.current = true;
      setValues(found);
      if (outcomeOf(found.at(deciding[gateway.decides])) === 'paid') gateway.onPaid?.(found);
    },
    [gateway],
  );
  if (!values.length) return <WebPage url={link} onAddress={read} />;
  const outcome = outcomeOf(values.at(deciding[gateway.decides]));
  const paid = outcome === 'paid';
  const lines = {paid: gateway.paid, 'not paid': gateway.notPaid, unclear: () => ['পেমেন্টের ফলাফল জানা যায়নি। আবার পেমেন্ট করার আগে আপনার ব্যালেন্স ও হিস্ট্রি দেখে নিন।']}[outcome](values);
  return (
    <View style={styles.page}>
      <View style={styles.top}>
        <Ionicons name={paid ? 'checkmark-circle' : outcome === 'unclear' ? 'help-circle' : 'close-circle'} size={120} color={colors.white} />
        {outcome === 'unclear' ? null : <Text style={[type.heading, styles.white]}>{paid ? 'অভিনন্দন !' : 'দুঃখিত!'}</Text>}
        {lines.map(line => (
          <Text key={line} style={[type.title, styles.white]}>{line}</Text>
        ))}
      </View>
      <Button caption="হোম এ যান" color={colors.primary} onPress={() => openRoute(gateway.home ?? 'Home')} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, gap: space.xl, paddingBottom: space.xl, backgroundColor: colors.white},
  top: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.xl, backgroundColor: colors.primary},
  white: {textAlign: 'center', color: colors.white},
  button: {alignSelf: 'center', width: '80%', borderRadius: radius.l},
});
