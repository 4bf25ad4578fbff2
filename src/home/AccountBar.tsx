/*
 * Shows a coloured bar with the account's rating, which opens the details when pressed. The rating
 * is loaded for the signed-in member, and until there is one the bar shows the best. The same
 * account that colours the bar goes to the dialog, together with reload, so both speak of one
 * answer.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import type {IconName} from '../core/ui/Field';
import {once} from '../core/ui/present';
import {colors, radius, space, type} from '../core/ui/tokens';
import {getUserAccountStatus, type AccountRegulation} from './requests';

/**
 * Keyed by the server's regulation; a number finds its entry because object keys are strings.
 */
const qualities: Record<string, {color: string; icon: IconName; text: string}> = {
  1: {color: colors.good, icon: 'checkmark-circle', text: 'আপনার একাউন্ট টি নিরাপদ!'},
  2: {color: colors.primary, icon: 'alert-circle', text: 'আপনার একাউন্ট টি ঝুঁকিতে রয়েছে!'},
  3: {color: colors.danger, icon: 'alert-circle', text: 'আপনার একাউন্ট টি শীগ্রই সাসপেন্ড হতে যাচ্ছে!'},
};
/** What holds until the server says otherwise. */
const safe: AccountRegulation = {regulation: 1};

/**
 * The dialog is imported at the press, so the home doesn't load it beforehand.
 */
const show = once(async (account: AccountRegulation, reload: () => unknown) =>
  (await import('./showAccount')).showAccount(account, reload),
);

/** How the platform rates the account, and the way to what it says about it. */
export function AccountBar() {
  const id = useUser()?.id;
  // The id is part of the key, so one member's rating isn't shown to another. For a guest the
  // request is disabled, which is why id! holds inside it.
  const {data, reload} = useLoad(['home', 'account', id], () => getUserAccountStatus(id!), {enabled: id !== undefined, once: true});
  const account = data ?? safe;
  const quality = qualities[account.regulation];
  // A regulation outside 1 to 3, say 4, has no colour or text, so the bar is left out.
  if (!quality) return null;
  return (
    <View style={styles.band}>
      <Text style={type.title}>আপনার কিভো একাউন্ট কোয়ালিটি</Text>
      <Pressable role="button" onPress={() => show(account, reload)} style={[styles.button, {backgroundColor: quality.color}]}>
        <Ionicons name={quality.icon} size={22} color={colors.white} />
        <Text style={[type.body, styles.text]}>{quality.text}</Text>
        <Ionicons name="arrow-forward" size={20} color={colors.white} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {alignItems: 'center', gap: space.s, padding: space.m, backgroundColor: colors.border},
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.l,
  },
  text: {flexShrink: 1, fontWeight: '600', color: colors.white},
});
