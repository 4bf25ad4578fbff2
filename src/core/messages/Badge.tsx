import {StyleSheet, Text} from 'react-native';
import {colors, font, radius, space} from '../ui/tokens';
import {useBubbles, type BubbleCounts} from './bubbles';

/** How much of one thing waits for the user, on the corner of what leads there. */
export function Badge({of}: {of: keyof BubbleCounts}) {
  const count = Number(useBubbles().counts[of]);
  return count > 0 ? <Text style={styles.badge}>{count}</Text> : null;
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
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
