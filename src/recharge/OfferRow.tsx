import {StyleSheet, Text, View} from 'react-native';
import {Mark, type MarkName} from '../core/money/Mark';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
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

/** What an operator offers, with its price at the end. It says all that is paid for, however long. */
export const OfferRow = ({mark, title, duration, price, kind, onPress}: Props) => (
  <Card style={styles.row}>
    <Mark of={mark} />
    <View style={styles.texts}>
      <Text selectable style={type.title}>
        {title}
      </Text>
      {duration ? (
        <Text selectable style={type.quiet}>
          {duration}
        </Text>
      ) : null}
    </View>
    <View style={styles.end}>
      {onPress ? <Button small caption={price} onPress={onPress} /> : <Text style={type.title}>{price}</Text>}
      {kind ? <Text style={type.quiet}>{kind}</Text> : null}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', padding: space.m},
  texts: {flex: 1, gap: 2},
  end: {alignItems: 'center', gap: space.xs},
});
