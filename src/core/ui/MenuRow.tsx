import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactElement} from 'react';
import {Pressable, StyleSheet, Text} from 'react-native';
import {openRoute} from '../openRoute';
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
  to?: keyof ReactNavigation.RootParamList;
  onPress?: () => void;
};

/** A row that leads on. A menu is a list of these. */
export const MenuRow = ({title, icon, note, end = 'chevron-forward', to, onPress}: MenuRowProps) => (
  <Pressable
    role={onPress || to ? 'button' : undefined}
    disabled={!onPress && !to}
    onPress={onPress ?? (() => openRoute(to as 'Home'))}
    style={({pressed}) => [styles.row, pressed && styles.pressed]}>
    {icon ? <Ionicons name={icon} size={24} color={colors.accent} /> : null}
    <Text style={[type.body, styles.title]}>{title}</Text>
    {note ? <Text style={type.quiet}>{note}</Text> : null}
    {typeof end === 'string' ? <Ionicons name={end} size={20} color={colors.quiet} /> : end}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    borderRadius: radius.s,
    backgroundColor: colors.white,
    ...depth.card,
  },
  pressed: {opacity: 0.6},
  title: {flex: 1},
});
