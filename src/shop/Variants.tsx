/*
 * Offers a size and a colour box side by side for one product. The component keeps no state: the
 * parent holds chosen, and each box reports just its own field through onChange, for the parent to
 * merge.
 */
import {StyleSheet, View} from 'react-native';
import {Choice} from '../core/ui/Choice';
import {space} from '../core/ui/tokens';

export type Chosen = {size: string; color: string};

type Props = {
  /** Its sizes and colours, by names of their own. */
  product: {size?: Record<string, string>; color?: Record<string, string>};
  chosen: Chosen;
  onChange: (change: Partial<Chosen>) => void;
};

/**
 * "as const" keeps the names as literal types, so they can index both product and chosen.
 */
const fields = [
  ['size', 'সাইজ'],
  ['color', 'কালার'],
] as const;

/** Takes a choice back. */
const none = {value: '0', label: 'Select'};

/** Which size and colour of a product; nobody has to choose. */
export const Variants = ({product, chosen, onChange}: Props) => (
  <View style={styles.row}>
    {fields.map(([field, label]) => {
      // Blank names are left out, so {1: '', 2: 'Red'} offers Red alone. If nothing remains, the
      // box is disabled and says that the choice doesn't apply.
      const options = Object.values(product[field] ?? {})
        .filter(Boolean)
        .map(value => ({value, label: value}));
      return (
        <View key={field} style={styles.fill}>
          <Choice
            label={label}
            placeholder={options.length ? 'Select' : 'প্রযোজ্য নয়'}
            disabled={!options.length}
            options={[none, ...options]}
            value={chosen[field]}
            onChange={value => onChange({[field]: value})}
          />
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({row: {flexDirection: 'row', gap: space.m}, fill: {flex: 1}});
