import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {showAmount} from '../core/money/amounts';
import {operatorNamed} from '../core/money/gateways';
import {Mark} from '../core/money/Mark';
import type {Row} from '../core/servers/lists';
import {ItemRow} from '../core/ui/ItemRow';
import {space, type} from '../core/ui/tokens';

type Props = Omit<Parameters<typeof ItemRow>[0], 'sign' | 'end'> & {
  /** A pack or an order: both have an operator, a price and a code. */
  of: Row;
  /** A button in the price's place. */
  price?: ReactNode;
  /** Below the price. */
  end?: ReactNode;
};

/** What agents may leave open when they publish a pack. */
export const cashbackOf = ({cashBack}: Row) => cashBack ?? 0;
export const whereOf = ({location}: Row) => location && `(${location})`;

/** A pack or an order of one in a list, with its operator's mark and its price. */
export function PackRow({of: {operator, amount, code}, price, end, ...rest}: Props) {
  const mark = operatorNamed(operator);
  return (
    <ItemRow
      {...rest}
      sign={mark && <Mark of={mark} size={36} />}
      end={
        <View style={styles.end}>
          {code ? <Text style={type.quiet}>{`Code-${code}`}</Text> : null}
          {price ?? <Text style={type.title}>{showAmount(amount)}</Text>}
          {end}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({end: {alignItems: 'flex-end', gap: space.xs}});
