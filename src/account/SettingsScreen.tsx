/*
 * Draws a fixed list of settings as a menu, one row for each entry. A row's title is also its
 * React key, so titles must stay distinct; where a row leads is set by its own entry.
 */
import {MenuRow, type MenuRowProps} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';

const rows: MenuRowProps[] = [
  {title: 'Last Login History', icon: 'location-outline', to: 'MyLocationHistory'},
  {title: 'Seceurity Settings', icon: 'shield-outline', to: 'ChangePassword'},
  {title: 'Permission Settings', icon: 'checkbox-outline', to: 'SettingsPermissionScreen'},
  {title: 'Langauge Settings', icon: 'language-outline', end: 'language-outline'},
  {title: 'Notification Settings', icon: 'notifications-outline', to: 'SettingsNotificationScreen'},
];

export const SettingsScreen = () => (
  <Page title="Settings">
    {rows.map(row => (
      <MenuRow key={row.title} {...row} />
    ))}
  </Page>
);
