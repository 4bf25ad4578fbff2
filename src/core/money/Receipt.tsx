import Ionicons from '@expo/vector-icons/Ionicons';
import {ScrollView, StyleSheet, Text} from 'react-native';
import {Button} from '../ui/Button';
import {clockTime} from '../ui/days';
import {DetailRows, type Detail} from '../ui/DetailRows';
import {present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {colors, space, type} from '../ui/tokens';
import {showAmount} from './amounts';

type Done = {
  title: string;
  rows: readonly Detail[];
  /** What comes next. */
  text?: string;
  ok?: string;
  /** Another way on, which makes the answer true. */
  more?: string;
};

/** Tells that something has been paid for or asked for, and what; done when it's closed. */
export const showDone = ({title, rows, text, ok = 'ঠিক আছে', more}: Done) =>
  present<boolean>(close => (
    <Sheet open centred onClose={() => close(false)}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <Ionicons name="checkmark-circle" size={72} color={colors.success} style={styles.sign} />
        <Text role="heading" style={[type.title, styles.title]}>
          {title}
        </Text>
        <DetailRows rows={rows} />
        {text ? <Text style={type.body}>{text}</Text> : null}
      </ScrollView>
      {more ? <Button caption={more} color={colors.primary} onPress={() => close(true)} /> : null}
      <Button caption={ok} onPress={() => close(false)} />
    </Sheet>
  ));

/** The receipt of a withdrawal that the server has taken. */
export const showReceipt = ({amount, kind, trxId}: {amount: string | number; kind: string; trxId?: string | number}) =>
  showDone({
    title: 'আপনার উইথড্র রিকুয়েস্ট টি সফল হয়েছে।',
    rows: [
      ['উইথড্র এর পরিমাণ', showAmount(amount)],
      ['ট্রান্জেকশন আইডি', trxId],
      ['উইথড্র এর ধরণ', kind],
      ['তারিখ এবং সময়', clockTime(new Date())],
    ],
  });

const styles = StyleSheet.create({
  scroll: {flexGrow: 0},
  content: {gap: space.m},
  sign: {alignSelf: 'center'},
  title: {textAlign: 'center'},
});
