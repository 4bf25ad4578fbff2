/*
 * Draws a side menu as a scrolling column: the head that the caller gives, then a pressable row
 * for each entry. `GuestMenu` and `Sidebar` both bring their entries here. A tap closes the drawer
 * first and then runs the entry's action or opens its route.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {DrawerActions} from '@react-navigation/native';
import type {ComponentProps, ReactElement} from 'react';
import {Pressable, ScrollView, StyleSheet, Text} from 'react-native';
import {navigation, openRoute, type PlainRoute} from '../core/routes/openRoute';
import {colors, space} from '../core/ui/tokens';

export type MenuEntry = {
  title: string;
  icon: ComponentProps<typeof Ionicons>['name'];
  color?: string;
  size?: number;
  /** The route that it opens, or what else it does. */
  to?: PlainRoute;
  /**
   * Goes before `to`: if both are given, the route isn't opened. An entry with neither merely
   * closes the drawer.
   */
  press?: () => void;
};

/**
 * The defaults serve entries that give no look of their own, as the guest's do; the signed-in menu
 * sets its colours and sizes itself.
 */
const Row = ({entry: {title, icon, color = colors.accent, size = 24, to, press}}: {entry: MenuEntry}) => {
  const tapped = () => {
    navigation.dispatch(DrawerActions.closeDrawer());
    if (press) press();
    else if (to) openRoute(to);
  };
  return (
    <Pressable role="menuitem" onPress={tapped} style={({pressed}) => [styles.row, pressed && styles.pressed]}>
      <Ionicons name={icon} size={size} color={color} style={styles.icon} />
      <Text style={styles.title}>{title}</Text>
    </Pressable>
  );
};

/** The rows of a drawer's side menu, below what stands at its head. */
export const MenuRows = ({entries, head}: {entries: MenuEntry[]; head: ReactElement}) => (
  <ScrollView showsVerticalScrollIndicator={false} style={styles.panel}>
    {head}
    {entries.map(entry => (
      <Row key={entry.title} entry={entry} />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  panel: {backgroundColor: colors.white},
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
  },
  pressed: {backgroundColor: colors.screen},
  icon: {width: 26, textAlign: 'center'},
  title: {flex: 1, fontSize: 14, color: colors.text},
});
