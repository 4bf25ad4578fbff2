import Ionicons from '@expo/vector-icons/Ionicons';
import {useState} from 'react';
import {Pressable, StyleSheet, Switch, Text} from 'react-native';
import {openSettings} from '../core/device/links';
import type {IconName} from '../core/ui/Field';
import {Page} from '../core/ui/Page';
import {colors, depth, radius, space, type} from '../core/ui/tokens';

type Line = {label: string; icon: IconName; onPress?: () => void};

const switchScreen = (title: string, lines: Line[]) => () => (
  <Page title={title}>
    {lines.map(line => (
      <SwitchRow key={line.label} {...line} />
    ))}
  </Page>
);

/** A switch that holds its position while the screen is shown. What the phone allows is set in the phone's own settings. */
function SwitchRow({label, icon, onPress}: Line) {
  const [on, setOn] = useState(false);
  return (
    <Pressable role={onPress && 'button'} disabled={!onPress} onPress={onPress} style={styles.row}>
      <Ionicons name={icon} size={24} color={colors.accent} />
      <Text style={[type.body, styles.label]}>{label.trim()}</Text>
      <Switch
        aria-label={label.trim()}
        value={on}
        onValueChange={setOn}
        trackColor={{false: colors.quiet, true: colors.primary}}
        thumbColor={on ? colors.accent : colors.screen}
      />
    </Pressable>
  );
}

export const SettingsPermissionScreen = switchScreen('Permission Settings', [
  {label: 'Location Access', icon: 'location'},
  {label: 'Camera Access', icon: 'camera', onPress: openSettings},
  {label: 'Gallery Access', icon: 'image'},
  {label: 'Contact Access', icon: 'call'},
  {label: 'Microphone Access', icon: 'mic'},
  {label: 'Device Access', icon: 'phone-portrait'},
]);

export const SettingsNotificationScreen = switchScreen('Notification Settings', [
  {label: 'Notice', icon: 'pin'},
  {label: 'Notification', icon: 'notifications-circle', onPress: openSettings},
  {label: 'Message ', icon: 'chatbubble'},
  {label: ' News Update', icon: 'newspaper'},
  {label: 'Chat', icon: 'chatbubbles'},
  {label: 'Live', icon: 'videocam'},
  {label: 'News Feed', icon: 'reader'},
  {label: 'Local Outlet', icon: 'storefront'},
  {label: 'Online Shopping', icon: 'cart'},
  {label: 'Blood Bank', icon: 'water'},
]);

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
  label: {flex: 1},
});
