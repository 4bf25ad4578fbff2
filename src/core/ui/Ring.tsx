import {StyleSheet, Text, View} from 'react-native';
import Svg, {Circle} from 'react-native-svg';
import {colors, font} from './tokens';

const SIZE = 60, STROKE = 6;
const RADIUS = (SIZE - STROKE) / 2, ROUND = 2 * Math.PI * RADIUS;

/** How much of something is reached, in percent: a ring that fills, and the figure within. */
export function Ring({percent}: {percent: number}) {
  const filled = Math.min(Math.max(percent, 0), 100) / 100;
  const circle = {cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, fill: 'none', strokeWidth: STROKE};
  return (
    <View style={styles.ring}>
      <Svg width={SIZE} height={SIZE} style={StyleSheet.absoluteFill}>
        <Circle {...circle} stroke={colors.border} />
        <Circle {...circle} stroke={colors.accent} strokeDasharray={[ROUND * filled, ROUND]} rotation={-90} origin={`${SIZE / 2}, ${SIZE / 2}`} />
      </Svg>
      <Text style={styles.figure}>{percent}%</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center'},
  figure: {fontSize: font.tiny, fontWeight: 'bold', color: colors.text},
});
