/*
 * Wraps a route's screen in a component that decides at each render whether to show it or a
 * message instead. The map hands out the same wrapper for an entry each time, and the wrapper
 * takes the user from the session, so the verdict follows who is signed in.
 */
import type {FunctionComponent} from 'react';
import {StyleSheet, View} from 'react-native';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import type {Route} from '../core/routes/routes';
import {Message} from '../core/ui/Message';
import {Mishap} from '../core/ui/Mishap';

type Props = {route: {params?: Record<string, unknown>}};

const made = new Map<Route, FunctionComponent<any>>();

/** A route's screen behind the checks that hold for all of them. It loads the screen, so call it when the route opens. */
export function opened(entry: Route): FunctionComponent<any> {
  // React takes a new function for a different component and would remount the screen, losing its
  // state.
  const known = made.get(entry);
  if (known) return known;
  const Screen = entry.screen();
  function Opened({route: {params = {}}}: Props) {
    const user = useUser();
    const content = () => {
      if (entry.who && !user)
        return <Message text="এই পেজটি দেখতে লগইন করুন" action="লগইন/রেজিস্ট্রেশন" onPress={() => openRoute('SignIn')} />;
      if (entry.who === 'staff' && Number(user?.isAdmin) !== 1) return <Message text="এই পেজটি শুধু স্টাফদের জন্য" />;
      if (typeof entry.who === 'function' && !entry.who(user!)) return <Message text="এই পেজটি দেখার অনুমতি আপনার নেই।" />;
      // Only undefined counts as missing: a need given as 0, null or an empty string lets the
      // screen open.
      if (entry.needs?.some(name => params[name] === undefined)) return <Message text="এখানে দেখানোর মতো কিছু নেই" />;
      return <Screen {...params} />;
    };
    return (
      <View style={styles.fill}>
        <Mishap>{content()}</Mishap>
      </View>
    );
  }
  made.set(entry, Opened);
  return Opened;
}

const styles = StyleSheet.create({fill: {flex: 1}});
