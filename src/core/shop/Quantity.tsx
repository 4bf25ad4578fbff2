/*
 * Shows a number between a minus and a plus button. It holds no state: a press hands `onChange`
 * the next number, and the display changes only once the parent passes that back as `value`. Minus
 * works from 2 down to 1 and is disabled there, while plus has no upper bound, so a limit is the
 * caller's to set.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {colors, font, radius, space, type} from '../ui/tokens';

/** How many of something: one at least. */
export const Quantity = ({value, onChange}: {value: number; onChange: (value: number) => void}) => (
  <View style={styles.field}>
    <Text style={type.quiet}>পরিমান</Text>
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label="-"
        disabled={value < 2}
        onPress={() => onChange(value - 1)}
        style={[styles.button, value < 2 && styles.faded]}>
        <Text style={styles.sign}>-</Text>
      </Pressable>
      <Text style={[type.title, styles.value]}>{value}</Text>
      <Pressable role="button" aria-label="+" onPress={() => onChange(value + 1)} style={styles.button}>
        <Text style={styles.sign}>+</Text>
      </Pressable>
    </View>
  </View>
);

/**
 * The minimum width keeps the plus button in place when 9 becomes 10.
 */
const styles = StyleSheet.create({
  field: {flex: 1, gap: space.xs},
  row: {flexDirection: 'row', alignItems: 'center'},
  button: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.s, backgroundColor: colors.accent},
  faded: {opacity: 0.4},
  sign: {fontSize: font.large, fontWeight: 'bold', color: colors.white},
  value: {minWidth: 48, textAlign: 'center'},
});
