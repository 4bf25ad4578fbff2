import {StyleSheet, View} from 'react-native';
import {dial} from '../core/device/links';
import {askMember} from '../core/member/user';
import {presence} from '../core/routes/openRoute';
import {loadOnce, useLoad} from '../core/servers/queries';
import {otherwise} from '../core/servers/servers';
import {Buttons} from '../core/ui/Button';
import {colors, space} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {settings} from '../settings';

type Ways = Parameters<typeof Buttons>[0]['row'];

/** Below what a member sells: calls them, and whatever else leads to them. The platform's own number stands for one that can't be had. */
export function ContactBar({uid, call, ways}: {uid: number; call: string; ways: Ways}) {
  const owner = [['member', uid], () => askMember(uid)] as const;
  useLoad(...owner, {once: true});
  const [onPress, busy] = useAction(async () => {
    const there = presence();
    const {number} = (await otherwise(null, loadOnce(...owner))) ?? {};
    if (there()) await dial(number || settings.contact.phone);
  });
  return (
    <View style={styles.bar}>
      <Buttons row={[{caption: call, onPress, busy, color: colors.good}, ...ways]} />
    </View>
  );
}

const styles = StyleSheet.create({bar: {padding: space.m, backgroundColor: colors.white}});
