import {StyleSheet, Switch, Text, View} from 'react-native';
import {colors, space, type} from './tokens';

type Props = {label: string; value: boolean; onChange: (on: boolean) => void; disabled?: boolean};

/** Something that's on or off. */
export const Toggle = ({label, value, onChange, disabled}: Props) => (
  <View style={styles.row}>
    <Text style={[type.body, styles.label]}>{label}</Text>
    <Switch
      accessibilityLabel={label}
      value={value}
      onValueChange={onChange}
      disabled={disabled}
      trackColor={{true: colors.accent, false: colors.quiet}}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: space.m},
  label: {flex: 1},
});
