/*
 * Draws each text as a row with a check mark; the text itself is the React key, so a list must not
 * hold the same text twice.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {StyleSheet, Text, View} from 'react-native';
import {colors, space, type} from '../core/ui/tokens';

/** What a subscription brings, line by line. */
export const Advantages = ({texts}: {texts: readonly string[]}) =>
  texts.map(text => (
    <View key={text} style={styles.line}>
      <Ionicons name="checkmark-circle" size={22} color={colors.good} />
      <Text style={[type.body, styles.text]}>{text}</Text>
    </View>
  ));

const styles = StyleSheet.create({
  line: {flexDirection: 'row', gap: space.s},
  text: {flex: 1},
});
