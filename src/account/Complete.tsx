/*
 * Draws a card with a caption such as "Profile Complete 40%" and a bar whose coloured part takes
 * the same share of the width.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Card} from '../core/ui/Card';
import {colors, radius, space, type} from '../core/ui/tokens';

/** How much of the profile, or of a section, is filled in. */
export const Complete = ({text, percent}: {text: string; percent: number}) => (
  <Card style={styles.card}>
    <Text style={type.title}>
      {text} {percent}%
    </Text>
    <View style={styles.bar}>
      <View style={[styles.done, {width: `${percent}%`}]} />
    </View>
  </Card>
);

/**
 * The track hides its overflow, so the coloured part keeps within its rounded corners.
 */
const styles = StyleSheet.create({
  card: {gap: space.s},
  bar: {height: space.s, overflow: 'hidden', borderRadius: radius.s, backgroundColor: colors.blank},
  done: {height: '100%', backgroundColor: colors.accent},
});
