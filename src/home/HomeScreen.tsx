/*
 * Chooses which home the user sees. Associates get the business home alone; for anyone else two
 * tabs switch between the general home and a welcome screen. The side is local state that falls
 * back to general whenever the screen gains focus, and the general home stays mounted while the
 * other side shows.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {isAssociate, useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {screenOf} from '../core/routes/routes';
import {colors, space, type} from '../core/ui/tokens';

// Each is loaded for those who see it.
const businessHome = () => (require('./BusinessHome') as typeof import('./BusinessHome')).BusinessHome;
/**
 * The require runs at the call, not when this module loads. Later calls return the same component
 * from the module cache, so React keeps its state between renders.
 */
const generalHome = () => (require('./GeneralHome') as typeof import('./GeneralHome')).GeneralHome;

type Side = 'general' | 'affiliate';

/** The first screen: business associates get their own home, others a switch to what they could be. */
export function HomeScreen() {
  const user = useUser();
  const [side, setSide] = useState<Side>('general');
  // The empty dependency list keeps the callback the same. A new one on each render would run the
  // effect again while focused and undo a tap on the second tab at once.
  useFocusEffect(useCallback(() => setSide('general'), []));
  // This return must stay below the hooks, since the user's role can change between renders and
  // hooks have to run in the same order.
  if (isAssociate(user)) {
    const Page = businessHome();
    return <Page />;
  }
  const General = generalHome();
  // Either false or a component. It both hides the general home and shows the welcome, so the two
  // can't be visible together.
  const Welcome = side === 'affiliate' && screenOf('CustomerWelcomeScreen');
  return (
    <View style={styles.page}>
      <View style={styles.switch}>
        <Half title="কাস্টমার" on={side === 'general'} onPress={() => setSide('general')} />
        <Half title="এফিলিয়েট" on={side === 'affiliate'} locked onPress={() => (user ? setSide('affiliate') : openRoute('SignIn'))} />
      </View>
      {/* It stays behind the other side, or it would ask and greet anew at each return. */}
      <View style={Welcome ? styles.away : styles.page}>
        <General />
      </View>
      {Welcome ? <Welcome /> : null}
    </View>
  );
}

/**
 * The lock is just a sign and blocks no press. What happens is up to onPress, which sends guests
 * to sign in.
 */
const Half = ({title, on, locked, onPress}: {title: string; on: boolean; locked?: boolean; onPress: () => void}) => {
  const color = on ? colors.text : colors.white;
  return (
    <Pressable role="tab" aria-selected={on} onPress={onPress} style={[styles.half, on && styles.on]}>
      <Text style={[type.title, {color}]}>{title}</Text>
      {locked ? <Ionicons name="lock-closed" size={16} color={color} /> : null}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: colors.white},
  away: {display: 'none'},
  switch: {flexDirection: 'row', backgroundColor: colors.primary},
  half: {flex: 1, minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s},
  on: {backgroundColor: colors.white},
});
