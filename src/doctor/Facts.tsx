import type {ReactElement} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {colors, radius, space, type} from '../core/ui/tokens';
import {isWritten, type Doctor} from './records';

/** How long a doctor has practised. */
export const yearsOf = ({experience_year: years}: Doctor, unit = 'বছর +') => (isWritten(years) ? `${years} ${unit}` : '–');

/** What patients compare doctors by, side by side. */
export const Facts = ({
  facts,
}: {
  facts: readonly (readonly [label: string, value: string | number | ReactElement | null | undefined])[];
}) => (
  <View style={styles.row}>
    {facts.map(([label, value]) => (
      <View key={label} style={styles.box}>
        <Text style={type.quiet}>{label}</Text>
        {typeof value === 'object' ? value : <Text style={[type.body, styles.value]}>{value}</Text>}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: space.s},
  box: {flex: 1, alignItems: 'center', padding: space.xs, borderWidth: 1, borderRadius: radius.s, borderColor: colors.border},
  value: {textAlign: 'center', fontWeight: '600'},
});
