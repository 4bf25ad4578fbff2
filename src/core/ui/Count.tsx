/*
 * Shows a small badge if the value converts to a number above zero; '3' appears as it came, while
 * undefined or a text like '9+' becomes NaN and draws nothing.
 */
import {StyleSheet, Text, type StyleProp, type TextStyle} from 'react-native';
import {colors, font, radius, space} from './tokens';

/** How much waits somewhere; nothing while nothing does. */
export const Count = ({of, style}: {of: number | string | undefined; style?: StyleProp<TextStyle>}) =>
  Number(of) > 0 ? <Text style={[styles.count, style]}>{of}</Text> : null;

const styles = StyleSheet.create({
  count: {
    minWidth: 20,
    paddingHorizontal: space.xs,
    borderRadius: radius.m,
    textAlign: 'center',
    fontSize: font.tiny,
    lineHeight: 20,
    fontWeight: 'bold',
    color: colors.white,
    backgroundColor: colors.accent,
  },
});
