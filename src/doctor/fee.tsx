import {StyleSheet, Text} from 'react-native';
import {exact, showAmount} from '../core/money/amounts';
import {colors, font, type} from '../core/ui/tokens';
import type {Doctor} from './records';

type Priced = Pick<Doctor, 'new_patient_fees' | 'discount'>;

/** What a new patient pays, and what it would be without the discount. */
export function feeOf({new_patient_fees, discount}: Priced) {
  const [full, off] = [Number(new_patient_fees), Number(discount)];
  return off > 0 ? {fee: exact(full - off), full} : {fee: full};
}

/** An amount on one line. */
const whole = (amount: number) => showAmount(amount).replace(' ', '\u00a0');

/** Patients see everywhere what they would pay. */
export function Fee({of, label, vat, centred = !label}: {of: Priced; label?: string; vat?: boolean; centred?: boolean}) {
  const {fee, full} = feeOf(of);
  return (
    <Text style={[styles.fee, centred && styles.centred]}>
      {label}
      {full === undefined ? null : <Text style={styles.struck}> {whole(full)}</Text>} {whole(fee)}
      {vat ? <Text style={styles.note}> (ভ্যাটসহ)</Text> : null}
    </Text>
  );
}

const styles = StyleSheet.create({
  fee: {...type.body, fontWeight: '600'},
  centred: {textAlign: 'center'},
  struck: {textDecorationLine: 'line-through', fontWeight: 'normal', color: colors.quiet},
  note: {fontSize: font.tiny, fontWeight: 'normal', color: colors.quiet},
});
