/*
 * Draws a round sign, letters on a coloured disc, for a name in its table. The names' type is made
 * from the table's keys, so a new entry can be used at once and an unknown name doesn't compile.
 */
import {StyleSheet, Text, View} from 'react-native';
import {colors} from '../ui/tokens';

/** The signs of operators, wallets and banks: letters in the colour that people know them by. */
const marks = {
  gp: ['GP', '#00A1DF'],
  rb: ['R', '#E2211C'],
  at: ['A', '#ED1C24'],
  bl: ['BL', '#F58220'],
  tt: ['TT', '#5BA745'],
  sk: ['S', '#F9B000'],
  bkash: ['bK', '#E2136E'],
  nagad: ['ন', '#EC1D24'],
  rocket: ['R', '#8C3494'],
  uddokta: ['UP', '#154CCB'],
  others: ['৳', '#0B8457'],
  bank: ['B', '#0054A6'],
  dbbl: ['DB', '#006A4E'],
  ibbl: ['IB', '#2E7D32'],
  brac: ['BR', '#0054A6'],
  city: ['CT', '#D32F2F'],
} as const;
export type MarkName = keyof typeof marks;

export function Mark({of, size = 40}: {of: MarkName; size?: number}) {
  const [letters, color] = marks[of];
  // All measures follow `size`: at 40 the radius is 20, which makes a circle, and the letters get
  // a font size of 15.2.
  return (
    <View style={[styles.disc, {width: size, height: size, borderRadius: size / 2, backgroundColor: color}]}>
      <Text style={[styles.letters, {fontSize: size * 0.38}]}>{letters}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {alignItems: 'center', justifyContent: 'center'},
  letters: {fontWeight: 'bold', color: colors.white},
});
