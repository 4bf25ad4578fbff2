import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Card} from '../ui/Card';
import {Segments} from '../ui/Segments';
import {colors, font, space} from '../ui/tokens';
import {offering, operators} from './gateways';
import {Mark} from './Mark';

export type Offering = (typeof offering)[number];
/** The kinds of pack, as the servers call them. */
export type PackKind = 'voice' | 'internet' | 'bundle';

const labels: Record<PackKind, string> = {voice: 'মিনিট', internet: 'ইন্টারনেট', bundle: 'বান্ডেল'};

type Props = {
  operator: Offering;
  kind: PackKind;
  /** The kinds in the order of their buttons. */
  kinds: readonly PackKind[];
  onChange: (operator: Offering, kind: PackKind) => void;
};

/** Picks whose packs a list shows, and which kind of them. */
export const OperatorBar = ({operator, kind, kinds, onChange}: Props) => (
  <Card title="অপারেটর নির্বাচন করুন">
    <View role="radiogroup" style={styles.row}>
      {offering.map(code => (
        <Pressable
          key={code}
          role="radio"
          aria-label={operators[code].label}
          aria-checked={code === operator}
          onPress={() => onChange(code, kind)}
          style={[styles.operator, code === operator && styles.chosen]}>
          <Mark of={code} />
          <Text numberOfLines={1} style={styles.name}>
            {operators[code].label}
          </Text>
        </Pressable>
      ))}
    </View>
    <Segments
      quietLabel
      label="প্যাকের ধরন"
      options={kinds.map(value => ({value, label: labels[value]}))}
      value={kind}
      onChange={next => onChange(operator, next)}
    />
  </Card>
);

const styles = StyleSheet.create({
  // Each is as wide as its name, since equal parts would cut the longest; where they don't fit, some stand below.
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: space.xs},
  operator: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 2,
    paddingVertical: space.xs,
    borderWidth: 2,
    borderRadius: space.s,
    borderColor: 'transparent',
  },
  chosen: {borderColor: colors.primary},
  name: {fontSize: font.tiny, color: colors.text},
});
