/*
 * Lists the roles in rows and opens the one that is pressed. The flags from askFlags decide which
 * of the flagged roles are seen. A press runs through useAction: a fixed route opens at once,
 * while a function is awaited for its route first.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {askFlags} from '../core/member/agentFlags';
import {useUser} from '../core/member/session';
import {openRoute, presence} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {IconBanner} from '../core/ui/IconBanner';
import {useReturn} from '../core/ui/inView';
import {Motion} from '../core/ui/Motion';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {space} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {RoleCard} from './RoleCard';
import {roles, type Role} from './roles';

/** The way into the professional roles: each leads to its application or its dashboard, or says why not. */
export function RoleMenu() {
  const uid = useUser()!.id;
  const {data: flags, busy: loading, failed, reload} = useLoad(['role flags', uid], () => askFlags(uid));
  // Set once a failed load is tried again on return. From then on the menu stays in view during a
  // load instead of giving way to the skeleton.
  const [again, setAgain] = useState(false);
  // The tab stays for as long as the app runs: after a lost answer agents would never find their desks.
  useReturn(() => {
    if (!failed) return;
    setAgain(true);
    void reload();
  });
  const [open, asking] = useAction(async ({to}: Role) => {
    if (typeof to === 'string') return openRoute(to);
    // Taken before the wait, so that an answer which comes after the member has left opens
    // nothing.
    const there = presence();
    const route = await to(uid);
    if (there()) openRoute(route);
  });
  // The skeleton also replaces the menu while a role is asked about, so no second tile can be
  // pressed meanwhile.
  if (asking || (loading && !flags && !again))
    return (
      <Skeleton
        lines={[
          [330, 40],
          [330, 180],
          [160, 120, 2],
          [160, 120, 2],
          [330, 110],
        ]}
      />
    );
  // A role without a flag is for everybody. Without flags, as after a failed load, the flagged
  // ones stay hidden.
  const held = ({flag}: Role) => !flag || flags?.includes(flag);
  // Rows that the filter has emptied are dropped before row[0] is read for the key.
  return (
    <Motion from={{}} duration={2000} style={styles.page}>
      <Page title="প্রফেশনাল বিজনেস ড্যাশবোর্ড">
        <IconBanner icon="briefcase" title="আপনার পণ্য বা সেবা বিক্রয় করুন কিভো অ্যাপ এর মাধ্যমে" />
        {roles
          .map(row => row.filter(held))
          .filter(row => row.length)
          .map(row => (
            <View key={row[0].title} style={styles.row}>
              {row.map(role => (
                <RoleCard key={role.title} role={role} onPress={() => open(role)} />
              ))}
            </View>
          ))}
      </Page>
    </Motion>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1},
  row: {flexDirection: 'row', gap: space.m},
});
