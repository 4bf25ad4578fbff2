/*
 * Joins the drawer, the user's record and the bell count in one row. The count comes through
 * `useBell`, while the spinner belongs to this one element. A tap on the logo waits for the
 * refresh before it decides whether to go home; a tap on the bell resets the count and opens the
 * list.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {DrawerActions} from '@react-navigation/native';
import {useState} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, Text, View} from 'react-native';
import {tabsShut} from '../core/member/introGate';
import {currentUser} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {setBell, useBell} from '../core/messages/bell';
import {navigation, openRoute} from '../core/routes/openRoute';
import {Image} from '../core/ui/Image';
import {colors, depth, space} from '../core/ui/tokens';

/** The bar above most screens: the drawer, the logo that refreshes the user and leads home, the bell. */
export function Header() {
  const count = useBell();
  const [busy, setBusy] = useState(false);

  const refresh = async () => {
    // Noted before the wait, to be compared after it. The key names one opened screen, where the
    // route's name would be the same for two screens of one route.
    const from = navigation.getCurrentRoute()?.key;
    setBusy(true);
    await refreshUser();
    setBusy(false);
    // Over a poor network that takes its time. What the person has opened since stays.
    if (navigation.getCurrentRoute()?.key === from) openRoute('Home', {onTapHeader: true});
  };
  const openList = () => {
    // Asked at the tap and not at the last drawing, so a sign-out in between counts. Without a
    // user, or while the tabs are shut, the tap does nothing and the count stays.
    if (!currentUser() || tabsShut()) return;
    // Not awaited: the list opens without waiting for the count to be reset.
    void setBell(0);
    openRoute('Notifications');
  };

  return (
    <View style={styles.bar}>
      <View style={styles.side}>
        <Pressable role="button" aria-label="মেনু" onPress={() => navigation.dispatch(DrawerActions.openDrawer())}>
          <Ionicons name="menu" size={38} color={colors.accent} />
        </Pressable>
        <Pressable role="button" aria-label="হোম" onPress={refresh}>
          <Image source={require('../../assets/logo.png')} style={styles.logo} />
        </Pressable>
        {busy ? <ActivityIndicator size="small" color={colors.accent} /> : null}
      </View>
      <Pressable role="button" aria-label="নোটিফিকেশন" onPress={openList}>
        <Ionicons name="notifications-outline" size={32} color={colors.accent} />
        {count > 0 ? <Text style={styles.badge}>{count}</Text> : null}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
    backgroundColor: colors.white,
    ...depth.card,
  },
  side: {flexDirection: 'row', alignItems: 'center', gap: 10},
  logo: {width: 55, height: 55},
  badge: {
    position: 'absolute',
    top: -space.xs,
    right: -space.xs,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 3,
    borderRadius: 9,
    textAlign: 'center',
    fontSize: 11,
    lineHeight: 18,
    fontWeight: 'bold',
    color: colors.white,
    backgroundColor: colors.accent,
  },
});
