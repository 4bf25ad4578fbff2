import {StyleSheet, Text} from 'react-native';
import {exact, showAmount} from '../core/money/amounts';
import {colors, font, type} from '../core/ui/tokens';
import {isWritten, type Doctor} from './records';

type Priced = Pick<Doctor, 'new_patient_fees' | 'discount'>;

/** What a new patient pays, and what it would be without the discount. A fee of 0 is free; one that nobody has set is none. */
export function feeOf({new_patient_fees: full, discount}: Priced): {fee: number; full?: number} {
  if (!isWritten(full)) return {fee: NaN};
  const off = Number(discount);
  return off > 0 ? {fee: exact(Number(full) - off), full: Number(full)} : {fee: Number(full)};
}

export const NO_FEE = 'ডাক্তারের ফি এখনো ঠিক করা হয়নি, তাই বুকিং করা যাচ্ছে না।';

/** An amount on one line. */
const whole = (amount: number) => showAmount(amount).replace(' ', '\u00a0');

/** Patients see everywhere what they would pay. */
export function Fee({of, label, vat, centred = !label}: {of: Priced; label?: string; vat?: boolean; centred?: boolean}) {
  const {fee, full} = feeOf(of);
  return (
    <Text style={[styles.fee, centred && styles.centred]}>
      {label}
      {full === undefined ? null : <Text style={styles.struck}> {whole(full)}</Text>} {whole(fee)}
      {vat && fee >= 0 ? <Text style={styles.note}> (ভ্যাটসহ)</Text> : null}
    </Text>
  );
}

const styles = StyleSheet.create({
  fee: {...type.body, fontWeight: '600'},
  centred: {textAlign: 'center'},
  struck: {textDecorationLine: 'line-through', fontWeight: 'normal', color: colors.quiet},
  note: {fontSize: font.tiny, fontWeight: 'normal', color: colors.quiet},
});
