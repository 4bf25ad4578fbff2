/*
 * Draws a row of equally wide buttons that act as a radio group. The chosen one isn't stored here:
 * the caller passes `value` in and gets a press back through `onChange`, so nothing lights up
 * until the caller passes the new value.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {Option} from './Choice';
import {colors, font, radius, space, type} from './tokens';

type Props<Value> = {
  label: string;
  options: readonly Option<Value>[];
  /**
   * An empty string, null or undefined stands for no choice yet, unless an option carries that
   * same value.
   */
  value: Value | '' | null | undefined;
  /**
   * It's also called when the chosen option is pressed again.
   */
  onChange: (value: Value) => void;
  disabled?: boolean;
  /** Keeps the label for screen readers alone. */
  quietLabel?: boolean;
};

/** One of a few, as buttons side by side. */
export const Segments = <Value extends string | number>({label, options, value, onChange, disabled, quietLabel}: Props<Value>) => (
  <View style={styles.field}>
    {quietLabel ? null : <Text style={type.quiet}>{label}</Text>}
    <View role="radiogroup" aria-label={label} style={styles.row}>
      {options.map(option => {
        // The comparison is strict, so the text '1' doesn't select an option whose value is the
        // number 1.
        const on = option.value === value;
        return (
          <Pressable
            key={option.value}
            role="radio"
            aria-checked={on}
            disabled={disabled}
            onPress={() => onChange(option.value)}
            style={[styles.button, on && styles.on, disabled && styles.faded]}>
            <Text style={[styles.caption, on && styles.chosen]}>{option.label}</Text>
          </Pressable>
        );
      })}
    </View>
  </View>
);

const styles = StyleSheet.create({
  field: {gap: space.xs},
  row: {flexDirection: 'row', gap: space.s},
  button: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderRadius: radius.s,
    backgroundColor: colors.border,
  },
  on: {backgroundColor: colors.primary},
  faded: {opacity: 0.6},
  caption: {textAlign: 'center', fontSize: font.body, fontWeight: '600', color: colors.text},
  chosen: {color: colors.white},
});
