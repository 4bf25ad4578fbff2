/*
 * Builds the signed-in user's side menu from one fixed list, fitted to the kind of account, under
 * a card with the user's details. The record comes from `useUser`, so the menu and the card follow
 * when it changes. The card loads an account label and, in a part of its own, whether the number
 * is hidden; both loads are keyed by the user's id, so one user's answer isn't shown for another.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {useEffect, useState} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, Switch, Text, View} from 'react-native';
import {copy} from '../core/device/links';
import {getCoursePurchaseStatus, profileVerified} from '../core/member/profile';
import {referId} from '../core/member/referId';
import {ASSOCIATE, CUSTOMER, isAssociate, isCustomer, signOut, useUser, type UserRecord} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {registerForPushNotificationsAsync} from '../core/messages/registerPhone';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {main, otherwise, succeeded} from '../core/servers/servers';
import {Image} from '../core/ui/Image';
import {colors, font, space} from '../core/ui/tokens';
import {MenuRows, type MenuEntry} from './MenuRows';

/**
 * A menu row plus the conditions that hang on the account. `Sidebar` settles them before the rows
 * are drawn; `MenuRows` knows nothing of them.
 */
type Entry = MenuEntry & {
  /** Where it leads business associates instead. */
  associate?: MenuEntry['to'];
  /**
   * Leaves the row out for customers, and also as long as there is no user.
   */
  notCustomer?: boolean;
};

/**
 * The order here is the order on the screen. Titles must differ, because `MenuRows` uses them as
 * keys.
 */
const menu: Entry[] = [
  {title: 'হোম', icon: 'home', color: '#F4511E', size: 24, to: 'Home'},
  {title: 'আমার প্রোফাইল', icon: 'person-circle-outline', color: '#5499C7', size: 24, to: 'Profile'},
  {title: 'উপার্জিত পয়েন্টস', icon: 'wallet-outline', color: '#8E44AD', size: 20, to: 'Balance', associate: 'BalanceScreen'},
  {title: 'ভাউচার পয়েন্টস', icon: 'wallet-outline', color: '#8E44AD', size: 20, to: 'BalanceVoucher', associate: 'BalanceVoucherScreen'},
  {title: 'QELM ভাউচার পয়েন্টস', icon: 'wallet-outline', color: '#8E44AD', size: 20, to: 'BalanceQelmVoucherScreen'},
  {title: 'রিচার্জ পয়েন্টস', icon: 'wallet-outline', color: '#8E44AD', size: 20, to: 'BalanceRecharge'},
  {title: 'রিচার্জ মার্চেন্ট পয়েন্টস', icon: 'wallet-outline', color: '#8E44AD', size: 20, to: 'BalanceRechargeMerchant', notCustomer: true},
  {title: 'সাবসক্রিপশন পয়েন্টস', icon: 'wallet-outline', color: '#8E44AD', size: 20, to: 'BalanceSubscription', notCustomer: true},
  {title: 'আমাদের সম্পর্কে', icon: 'people', color: '#6495ED', size: 22, to: 'About'},
  {title: 'গোপনীয়তা নীতি', icon: 'settings', color: '#8E44AD', size: 24, to: 'Privacy'},
  {title: 'যোগাযোগ', icon: 'person-add-outline', color: '#40E0D0', size: 24, to: 'Contact'},
  {title: 'সেটিংস', icon: 'settings', color: '#154CCB', size: 24, to: 'Settings'},
  {title: 'লগ আউট', icon: 'exit', color: '#154CCB', size: 24, press: signOut},
];

/**
 * Keyed by the user's status. A status that isn't listed here falls through to 'Suspended Account'
 * in `UserCard`.
 */
const accountTypes: Record<number, string> = {[CUSTOMER]: 'Customer Account', [ASSOCIATE]: 'Business Associate'};

/** The side menu of a signed-in user. */
export function Sidebar() {
  const user = useUser();
  const id = user?.id;
  // Hangs on the id and not on the record: a refresh that brings a new record for the same user
  // doesn't register the phone again, while another user does.
  useEffect(() => {
    if (id) void registerForPushNotificationsAsync(id);
  }, [id]);
  // The replacement makes a copy, since `menu` is shared and must keep its own targets. For an
  // associate the first points row leads to `BalanceScreen`, for anyone else to `Balance`; a row
  // without `associate` leads to the same place for both.
  const entries = menu
    .filter(entry => !entry.notCustomer || (user && !isCustomer(user)))
    .map(entry => (entry.associate && isAssociate(user) ? {...entry, to: entry.associate} : entry));
  return <MenuRows entries={entries} head={<UserCard user={user} />} />;
}

function UserCard({user}: {user: UserRecord | null}) {
  const [busy, setBusy] = useState(false);
  const complete = user ? profileVerified(user, 'all') : '';
  // The completion is part of the key, so a profile that gets fuller asks for its label anew.
  // `enabled` holds the load back without a user, which is what `user!` relies on. An empty answer
  // becomes null, and the card then falls back on the account type, as it also does while nothing
  // has loaded.
  const label = useLoad(
    ['accountLabel', user?.id, complete],
    async () => (await getCoursePurchaseStatus(user!.id, Number(complete))) || null,
    {
      enabled: !!user,
    },
  );
  // Unlike the logo in `Header`, this one only refreshes the record and doesn't lead home.
  const refresh = async () => {
    setBusy(true);
    await refreshUser();
    setBusy(false);
  };
  return (
    <View style={styles.card}>
      {busy ? <ActivityIndicator size="small" color={colors.accent} /> : null}
      <Pressable role="button" aria-label="প্রোফাইল রিফ্রেশ" onPress={refresh}>
        <Image source={require('../../assets/logo.png')} style={styles.logo} />
      </Pressable>
      {user ? (
        <>
          <Text selectable style={styles.name}>
            {user.userName}
          </Text>
          <PrivateNumber user={user} />
          <Text selectable style={styles.line}>
            {label.data || (accountTypes[user.status] ?? 'Suspended Account')}
          </Text>
          {isAssociate(user) ? (
            <Text onLongPress={() => copy(String(referId(user)))} style={styles.line}>
              Business Affiliate ID : {referId(user)}
            </Text>
          ) : null}
        </>
      ) : null}
      <Pressable role="button" onPress={() => openRoute('Profile')} style={styles.complete}>
        <LinearGradient colors={[colors.accent, '#BA00F6']} start={{x: 0, y: 0}} end={{x: 1, y: 0}} style={styles.gradient}>
          <Text style={styles.percent}>Profile Complete {complete}%</Text>
        </LinearGradient>
      </Pressable>
    </View>
  );
}

/** The user's number, and the switch that hides it from others. It shows what the server says. */
function PrivateNumber({user: {id, number}}: {user: UserRecord}) {
  // Status 1 means hidden. `Number` makes "1" and 1 count alike.
  const hidden = useLoad(
    ['privateNumber', id],
    async () => Number((await main<{status: number}>('other/private_number', {type: 'get', uid: id})).status) === 1,
  );
  const toggle = async () => {
    const answer = await otherwise(null, main('other/private_number', {type: 'post', uid: id, status: hidden.data ? 0 : 1}));
    // The switch shows the loaded value and keeps no state of its own, so it moves only after the
    // server has accepted the change and the new value has been read back. A refused change leaves
    // it where it was.
    if (succeeded(answer)) await hidden.reload();
  };
  // When hidden, the first three digits, six stars and the eleventh digit are shown: 12345678901
  // becomes "123******1". A long press still copies the whole number, as this is the user's own
  // menu.
  return (
    <View style={styles.numberRow}>
      <Text onLongPress={() => copy(number)} style={styles.number}>
        {hidden.data ? `${number.slice(0, 3)}******${number.charAt(10)}` : number}
      </Text>
      <Switch accessibilityLabel="নাম্বার গোপন রাখুন" value={!!hidden.data} onValueChange={toggle} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {alignItems: 'center', gap: space.s, padding: space.l, borderBottomWidth: 1, borderBottomColor: colors.border},
  logo: {width: 60, height: 60},
  name: {fontSize: font.header, fontWeight: 'bold', textAlign: 'center', color: colors.accent},
  numberRow: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  number: {fontSize: font.title, color: colors.primary},
  line: {fontSize: font.small, color: colors.text},
  complete: {alignSelf: 'stretch', marginTop: space.s},
  gradient: {minHeight: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20},
  percent: {fontWeight: 'bold', color: colors.white},
});
