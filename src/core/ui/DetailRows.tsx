import {Pressable, StyleSheet, Text, View, type ViewProps} from 'react-native';
import {A_PAGE, beginningOf} from './texts';
import {colors, space, type} from './tokens';

type Value = string | number | null | undefined;
type More = {
  color?: string;
  struck?: boolean;
  onPress?: () => void;
  /** For what mustn't be overlooked, such as whom the money reaches. */ large?: boolean;
};

/** Labels and their values; without a value the row stays away. One with `onPress` is a link. */
export type Detail = readonly [label: string, value: Value, more?: More];

export const DetailRows = ({rows}: {rows: readonly Detail[]}) => (
  <View>
    {rows
      .filter(([, value]) => value !== undefined && value !== null && value !== '')
      .map(([label, value, {color, struck, onPress, large} = {}], place) => (
        <Line key={label + place} onPress={onPress} style={[styles.row, place > 0 && styles.line, large && styles.roomy]}>
          <Text style={[type.quiet, styles.label]}>{label}</Text>
          <Text
            selectable={!onPress}
            style={[
              type.body,
              styles.value,
              large && styles.large,
              onPress && styles.link,
              color ? {color} : null,
              struck && styles.struck,
            ]}>
            {beginningOf(value, A_PAGE)}
          </Text>
        </Line>
      ))}
  </View>
);

/** A disabled button would be read out as one that can't be used. */
const Line = ({onPress, ...props}: ViewProps & {onPress?: () => void}) =>
  onPress ? <Pressable role="link" onPress={onPress} {...props} /> : <View {...props} />;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.m, paddingVertical: space.s},
  // An account number that breaks is misread: without room beside its label it stands below that.
  roomy: {flexWrap: 'wrap', rowGap: 0},
  line: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border},
  label: {flexShrink: 1},
  value: {maxWidth: '60%', textAlign: 'right', fontWeight: '600'},
  // In the lines of smaller letters a long name's would run into one another.
  large: {...type.money, maxWidth: '100%', marginLeft: 'auto', lineHeight: 32},
  struck: {textDecorationLine: 'line-through', color: colors.quiet},
  link: {color: colors.accent, textDecorationLine: 'underline'},
});
