import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/openRoute';
import {profileVerified, type ProfileSection} from '../core/profile';
import {useUser, type UserRecord} from '../core/session';
import {Page} from '../core/ui/Page';
import {colors, depth, radius, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {refreshUser} from '../core/user';
import {Complete} from './Complete';
import {ProfileHead} from './ProfileHead';
import {sections} from './sections';

/** How far each section of the profile is, and the way into it. */
export function MyProfileScreen() {
  const user = useUser()!;
  const [reload, busy] = useAction(refreshUser);
  return (
    <Page refresh={{busy, reload}} style={styles.page}>
      <ProfileHead user={user} busy={busy} />
      <View style={styles.rows}>
        <Complete text="Profile Complete" percent={profileVerified(user, 'all')} />
        {(Object.keys(sections) as ProfileSection[]).map(section => (
          <SectionRow key={section} section={section} user={user} />
        ))}
      </View>
    </Page>
  );
}

function SectionRow({section, user}: {section: ProfileSection; user: UserRecord}) {
  const {row, route} = sections[section];
  const percent = profileVerified(user, section);
  const complete = percent === 100;
  const color = complete ? colors.accent : colors.primary;
  return (
    <Pressable role="button" onPress={() => openRoute(route)} style={({pressed}) => [styles.row, pressed && styles.pressed]}>
      <Text style={[type.title, styles.title]}>{row}</Text>
      <View style={styles.state}>
        <Text style={[type.quiet, {color}]}>{complete ? 'Complete' : 'Incomplete'}</Text>
        <Text style={type.quiet}>{percent}%</Text>
      </View>
      <Ionicons name={complete ? 'thumbs-up' : 'thumbs-down'} size={22} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: {gap: 0, padding: 0},
  rows: {gap: space.m, padding: space.m},
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    borderRadius: radius.s,
    backgroundColor: colors.white,
    ...depth.card,
  },
  pressed: {opacity: 0.6},
  title: {flex: 1},
  state: {alignItems: 'flex-end'},
});
