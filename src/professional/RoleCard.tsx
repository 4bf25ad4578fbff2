/*
 * Draws one role as a gradient tile and leaves what a press does to the caller. The `look` of the
 * role picks the gradient, so it must be a key that cardTools has.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {LinearGradient} from 'expo-linear-gradient';
import {Pressable, StyleSheet, Text} from 'react-native';
import {Badge} from '../core/messages/Badge';
import {cardTools} from '../core/money/cardTools';
import {colors, font, radius, space, type} from '../core/ui/tokens';
import type {Role} from './roles';

/** A role with what it offers; all of it is one button. */
export const RoleCard = ({role: {title, button, icon, look, badge}, onPress}: {role: Role; onPress: () => void}) => (
  <Pressable role="button" onPress={onPress} style={({pressed}) => [styles.place, pressed && styles.pressed]}>
    <LinearGradient colors={cardTools[look].l1} start={{x: 0, y: 0}} end={{x: 1, y: 1}} style={styles.card}>
      <Ionicons name={icon} size={32} color={colors.white} />
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.button}>{button}</Text>
      {badge ? <Badge of={badge} /> : null}
    </LinearGradient>
  </Pressable>
);

/**
 * `place` shares the width of a row evenly among its tiles. The growing card fills the height of
 * the row, and the growing title takes what is spare inside it, so the caption sits low even
 * beside a tile with a longer title.
 */
const styles = StyleSheet.create({
  place: {flex: 1},
  pressed: {opacity: 0.8},
  card: {flexGrow: 1, gap: space.s, padding: space.m, borderRadius: radius.m},
  title: {...type.title, flexGrow: 1, color: colors.white},
  button: {
    padding: space.s,
    borderRadius: radius.s,
    textAlign: 'center',
    fontSize: font.small,
    fontWeight: '600',
    color: colors.text,
    backgroundColor: colors.white,
  },
});
