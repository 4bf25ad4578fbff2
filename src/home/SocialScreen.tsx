/*
 * Shows a three-column grid of icons that lead out of the app. The addresses, some fixed and some
 * from the contact settings, become MediaGrid rows once, when the module loads.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {openApp} from '../core/device/links';
import type {IconName} from '../core/ui/Field';
import {colors} from '../core/ui/tokens';
import {settings} from '../settings';
import {MediaGrid} from './MediaGrid';

const {contact} = settings;

/** The phone opens each in the app that takes its kind of address. */
const links: [name: string, icon: IconName, address: string][] = [
  ['Google', 'logo-google', 'https://www.google.com'],
  ['Facebook', 'logo-facebook', contact.officialPage],
  ['Youtube', 'logo-youtube', contact.videoChannel],
  ['Gmail', 'mail-outline', `mailto:${contact.email}`],
  ['Translate', 'language-outline', 'https://translate.google.com'],
  ['Messanger', 'chatbubble-ellipses-outline', `fb-messenger://share?link=https://${contact.website}`],
];

const rows = links.map(([name, icon, address]) => ({
  name,
  picture: <Ionicons name={icon} size={60} color={colors.accent} />,
  // Unlike the newspapers, which open inside the app, these go through openApp, since mailto: and
  // fb-messenger: are no web pages.
  open: () => openApp(address),
}));

export const SocialScreen = () => <MediaGrid title="Important Links" banner="link-outline" columns={3} rows={rows} />;
