/*
 * Draws a heading beside an icon on a gradient that runs from the top left corner to the bottom
 * right one.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, Text} from 'react-native';
import type {IconName} from './Field';
import {colors, font, radius, space} from './tokens';

/** A coloured band with a sign, above a page's content. */
export const IconBanner = ({icon, title}: {icon: IconName; title: string}) => (
  <LinearGradient colors={[colors.accent, colors.action]} start={{x: 0, y: 0}} end={{x: 1, y: 1}} style={styles.band}>
    <Ionicons name={icon} size={44} color={colors.white} />
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
  </LinearGradient>
);

/**
 * The band has a least height, not a fixed one, so it grows when a long title wraps. `flexShrink`
 * is what makes the title wrap beside the icon instead of running out of the band.
 */
const styles = StyleSheet.create({
  band: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
  },
  title: {flexShrink: 1, fontSize: font.large, fontWeight: 'bold', color: colors.white},
});
