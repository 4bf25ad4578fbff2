/*
 * Shows the member's head, the overall percentage and a menu row for each entry of `sections`, in
 * that table's order. Everything is worked out from the one user record while rendering, so
 * nothing here has to be updated by hand after a reload.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {StyleSheet, Text, View} from 'react-native';
import {profileVerified, type ProfileSection} from '../core/member/profile';
import {useUser, type UserRecord} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {colors, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {Complete} from './Complete';
import {MemberHead} from './MemberHead';
import {sections} from './sections';

/** How far each section of the profile is, and the way into it. */
export function MyProfileScreen() {
  const user = useUser()!;
  // The same `busy` goes to the page and to the head, so both show one reload.
  const [reload, busy] = useAction(refreshUser);
  return (
    <Page refresh={{busy, reload}} style={styles.page}>
      <MemberHead user={user} busy={busy} />
      <View style={styles.rows}>
        <Complete text="Profile Complete" percent={profileVerified(user, 'all')} />
        {(Object.keys(sections) as ProfileSection[]).map(section => (
          <SectionRow key={section} section={section} user={user} />
        ))}
      </View>
    </Page>
  );
}

/**
 * Just 100 counts as complete: at 99 the row still says "Incomplete", with the other colour and
 * the thumb down.
 */
function SectionRow({section, user}: {section: ProfileSection; user: UserRecord}) {
  // Title and target come from the table, so a section added there gets its row here.
  const {row, route} = sections[section];
  const percent = profileVerified(user, section);
  const complete = percent === 100;
  const color = complete ? colors.accent : colors.primary;
  const state = (
    <View style={styles.state}>
      <View>
        <Text style={[type.quiet, styles.right, {color}]}>{complete ? 'Complete' : 'Incomplete'}</Text>
        <Text style={[type.quiet, styles.right]}>{percent}%</Text>
      </View>
      <Ionicons name={complete ? 'thumbs-up' : 'thumbs-down'} size={22} color={color} />
    </View>
  );
  return <MenuRow title={row} to={route} end={state} />;
}

/**
 * The page gives up its own padding so that the head can reach the edges; the rows bring theirs.
 */
const styles = StyleSheet.create({
  page: {gap: 0, padding: 0},
  rows: {gap: space.m, padding: space.m},
  state: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  right: {textAlign: 'right'},
});
