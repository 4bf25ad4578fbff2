/*
 * Lays out options as a radio group, each with its mark and perhaps a caption. The choice is held
 * by the caller: a press hands the option's value to `onChange`, and the coloured border moves
 * once that comes back as `value`.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {colors, radius, space, type} from '../ui/tokens';
import {Mark, type MarkName} from './Mark';

type Props<Value> = {
  label: string;
  /** `name` is for screen readers where the caption doesn't say it, or isn't there. */
  options: readonly {value: Value; mark: MarkName; caption?: string; name?: string}[];
  value: Value | '';
  /**
   * Called for a press on the chosen option too.
   */
  onChange: (value: Value) => void;
  disabled?: boolean;
};

/** One bank or wallet of a few, by their signs. */
export const MarkChoice = <Value extends string>({label, options, value: chosen, onChange, disabled}: Props<Value>) => (
  <View role="radiogroup" aria-label={label} style={styles.row}>
    {options.map(({value, mark, caption, name = caption}) => (
      <Pressable
        key={value}
        role="radio"
        aria-label={name}
        aria-checked={value === chosen}
        disabled={disabled}
        onPress={() => onChange(value)}
        style={[styles.option, options.length > 3 && styles.half, value === chosen && styles.chosen]}>
        <Mark of={mark} />
        {caption ? <Text style={type.quiet}>{caption}</Text> : null}
      </Pressable>
    ))}
  </View>
);

/**
 * Above three options `half` replaces the zero basis of `flex: 1`: two of 40% fit in a row and a
 * third doesn't, so four make two rows.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: space.s},
  option: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    padding: space.s,
    borderWidth: 2,
    borderRadius: radius.m,
    borderColor: colors.border,
  },
  half: {flexBasis: '40%'},
  chosen: {borderColor: colors.accent},
});
