import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactElement} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, Text, View} from 'react-native';
import {openRoute, type PlainRoute} from '../routes/openRoute';
import type {IconName} from './Field';
import {colors, depth, radius, space, type} from './tokens';

export type MenuRowProps = {
  title: string;
  icon?: IconName;
  /** Behind the title, such as a percentage. */
  note?: string;
  /** At the row's end, in place of the arrow: an icon or a control. */
  end?: IconName | ReactElement;
  /** The route that it opens, or what else it does. */
  to?: PlainRoute;
  onPress?: () => void;
  /** What it leads to is on its way. */
  busy?: boolean;
};

/** A row that leads on. A menu is a list of these. */
export function MenuRow({title, icon, note, end = 'chevron-forward', to, onPress = to && (() => openRoute(to)), busy}: MenuRowProps) {
  const content = (
    <>
      {icon ? <Ionicons name={icon} size={24} color={colors.accent} /> : null}
      <Text style={[type.body, styles.title]}>{title}</Text>
      {note ? <Text style={type.quiet}>{note}</Text> : null}
      {busy ? <ActivityIndicator color={colors.accent} /> : null}
      {typeof end === 'string' ? <Ionicons name={end} size={20} color={colors.quiet} /> : end}
    </>
  );
  // A disabled button would disable the control at its end, too.
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      role="button"
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={({pressed}) => [styles.row, pressed && styles.pressed]}>
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.s,
    backgroundColor: colors.white,
    ...depth.card,
  },
  pressed: {opacity: 0.6},
  title: {flex: 1},
});
