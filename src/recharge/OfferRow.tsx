import {StyleSheet, Text, View} from 'react-native';
import {Mark, type MarkName} from '../core/money/Mark';
import {Button} from '../core/ui/Button';
import {ItemRow} from '../core/ui/ItemRow';
import {space, type} from '../core/ui/tokens';

type Props = {
  mark: MarkName;
  title: string;
  duration?: string;
  price: string;
  /** For which kind of card. */
  kind?: string;
  /** Makes a button of the price. */
  onPress?: () => void;
};

/** What an operator offers, with its price at the end. */
export const OfferRow = ({mark, title, duration, price, kind, onPress}: Props) => (
  <ItemRow
    sign={<Mark of={mark} />}
    name={title}
    lines={[duration]}
    end={
      <View style={styles.end}>
        {onPress ? <Button small caption={price} onPress={onPress} /> : <Text style={type.title}>{price}</Text>}
        {kind ? <Text style={type.quiet}>{kind}</Text> : null}
      </View>
    }
  />
);

const styles = StyleSheet.create({end: {alignItems: 'center', gap: space.xs}});
