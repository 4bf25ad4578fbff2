/*
 * Makes screens of labelled switches from lists of rows. switchScreen turns a title and rows into
 * a component, and each row keeps its own on or off state, which goes nowhere else.
 */
import {useState} from 'react';
import {Switch} from 'react-native';
import {openSettings} from '../core/device/links';
import {MenuRow, type MenuRowProps} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';

/**
 * Call it at module level, as below. Called during a render it would give React a new component
 * type each time, and the switches would be mounted afresh and fall back to off.
 */
const switchScreen = (title: string, rows: MenuRowProps[]) =>
  function SwitchScreen() {
    return (
      <Page title={title}>
        {rows.map(row => (
          <SwitchRow key={row.title} {...row} />
        ))}
      </Page>
    );
  };

/** A switch that holds its position while the screen is shown. What the phone allows is set in the phone's own settings. */
function SwitchRow(row: MenuRowProps) {
  const [on, setOn] = useState(false);
  const track = {false: colors.quiet, true: colors.primary};
  const control = (
    <Switch
      accessibilityLabel={row.title}
      value={on}
      onValueChange={setOn}
      trackColor={track}
      thumbColor={on ? colors.accent : colors.screen}
    />
  );
  // The control stands after the spread, so it replaces an end given by the row. The row's onPress
  // is kept apart from the switch: moving the switch just sets its state.
  return <MenuRow {...row} end={control} />;
}

export const SettingsPermissionScreen = switchScreen('Permission Settings', [
  {title: 'Location Access', icon: 'location'},
  {title: 'Camera Access', icon: 'camera', onPress: openSettings},
  {title: 'Gallery Access', icon: 'image'},
  {title: 'Contact Access', icon: 'call'},
  {title: 'Microphone Access', icon: 'mic'},
  {title: 'Device Access', icon: 'phone-portrait'},
]);

export const SettingsNotificationScreen = switchScreen('Notification Settings', [
  {title: 'Notice', icon: 'pin'},
  {title: 'Notification', icon: 'notifications-circle', onPress: openSettings},
  {title: 'Message', icon: 'chatbubble'},
  {title: 'News Update', icon: 'newspaper'},
  {title: 'Chat', icon: 'chatbubbles'},
  {title: 'Live', icon: 'videocam'},
  {title: 'News Feed', icon: 'reader'},
  {title: 'Local Outlet', icon: 'storefront'},
  {title: 'Online Shopping', icon: 'cart'},
  {title: 'Blood Bank', icon: 'water'},
]);
