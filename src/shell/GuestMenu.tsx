/*
 * Builds the side menu of someone who isn't signed in: logo, slogan and site address at the head,
 * and a fixed list of routes that `MenuRows` draws below it. When it first appears it also
 * registers the phone for push notifications.
 */
import {useEffect} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {registerForPushNotificationsAsync} from '../core/messages/registerPhone';
import {Image} from '../core/ui/Image';
import {colors, font, space} from '../core/ui/tokens';
import {settings} from '../settings';
import {MenuRows, type MenuEntry} from './MenuRows';

const entries: MenuEntry[] = [
  {title: 'হোম', icon: 'home', to: 'Home'},
  {title: 'আমাদের সম্পর্কে', icon: 'people', to: 'About'},
  {title: 'গোপনীয়তা নীতি', icon: 'settings', to: 'Privacy'},
  {title: 'যোগাযোগ', icon: 'person-add-outline', to: 'Contact'},
  {title: 'লগইন/রেজিস্ট্রেশন', icon: 'log-in', to: 'SignIn'},
];

export function GuestMenu() {
  // The null stands where `Sidebar` passes a user's id. `void` drops the promise, since an effect
  // may return nothing but a cleanup function, and the empty list keeps it to one run per mount.
  useEffect(() => void registerForPushNotificationsAsync(null), []);
  const head = (
    <View style={styles.head}>
      <Image source={require('../../assets/logo.png')} style={styles.logo} />
      <Text style={styles.slogan}>Your Digital Bussiness Platform</Text>
      <Text style={styles.site}>{settings.contact.website}</Text>
    </View>
  );
  return <MenuRows entries={entries} head={head} />;
}

const styles = StyleSheet.create({
  head: {alignItems: 'center', gap: space.s, padding: space.l, borderBottomWidth: 1, borderBottomColor: colors.border},
  logo: {width: 80, height: 80},
  slogan: {textAlign: 'center', fontSize: font.body, color: colors.text},
  site: {fontSize: font.small, color: colors.quiet},
});
