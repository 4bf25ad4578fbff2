/*
 * Draws a progress ring as two equal circles, a grey track and a coloured arc over it, with the
 * figure centred on top.
 */
import {StyleSheet, Text, View} from 'react-native';
import Svg, {Circle} from 'react-native-svg';
import {colors, font} from './tokens';

type Props = {percent: number; size?: number; color?: string};

/** How much of something is reached, in percent: a ring that fills, and the figure within. */
export function Ring({percent, size = 60, color = colors.accent}: Props) {
  // Only the arc is clamped: 130 fills the ring, yet the text still reads 130%.
  const filled = Math.min(Math.max(percent, 0), 100) / 100;
  const [middle, strokeWidth] = [size / 2, size / 10];
  // A stroke straddles its path, so half of it is taken off to stay inside the box: size 60 gives
  // 30 - 3 = 27.
  const r = middle - strokeWidth / 2;
  // The arc is one dash of this length's share, about 42 of 170 at 25%.
  const round = 2 * Math.PI * r;
  const circle = {cx: middle, cy: middle, r, fill: 'none', strokeWidth};
  return (
    <View style={[styles.ring, {width: size, height: size}]}>
      <Svg width={size} height={size} style={StyleSheet.absoluteFill}>
        <Circle {...circle} stroke={colors.border} />
        <Circle {...circle} stroke={color} strokeDasharray={[round * filled, round]} rotation={-90} origin={`${middle}, ${middle}`} />
      </Svg>
      <Text style={[styles.figure, {fontSize: Math.max(font.tiny, size / 6)}]}>{percent}%</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {alignItems: 'center', justifyContent: 'center'},
  figure: {fontWeight: 'bold', color: colors.text},
});
