import Ionicons from '@expo/vector-icons/Ionicons';
import {StyleSheet, Text, View} from 'react-native';
import type {UserRecord} from '../core/member/session';
import {fileAddress} from '../core/servers/servers';
import {ProfileHead} from '../core/ui/ProfileHead';
import {colors, space, type} from '../core/ui/tokens';

/** Once the platform has verified a profile, it can only be read. */
export const isVerified = ({profile}: UserRecord) => Number(profile?.verified) === 1;

type Props = {
  user: UserRecord;
  busy?: boolean;
  /** Chooses another picture. */
  onCamera?: () => void;
};

/** The member's picture and name, and whether the profile is verified. */
export function MemberHead({user, ...more}: Props) {
  const verified = isVerified(user);
  return (
    <ProfileHead picture={user.pic ? fileAddress('profile', user.pic) : undefined} name={user.userName} {...more}>
      <View style={styles.mark}>
        <Text style={[type.body, styles.white]}>Profile {verified ? 'Verified' : 'Not Verified'}</Text>
        <Ionicons name={verified ? 'checkmark-circle' : 'close-circle'} size={18} color={colors.white} />
      </View>
    </ProfileHead>
  );
}

const styles = StyleSheet.create({
  mark: {flexDirection: 'row', alignItems: 'center', gap: space.xs},
  white: {color: colors.white},
});
