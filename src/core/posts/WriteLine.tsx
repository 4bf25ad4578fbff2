/*
 * Draws a row with the signed-in member's face, a prompt that looks like a text field, and
 * whatever `children` add at the end. The prompt takes no text itself: pressing it calls
 * `onPress`, which leads on to the writing.
 */
import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../member/session';
import {colors, radius, space, type} from '../ui/tokens';
import {Face} from './Face';

/** The way to a post of one's own, beside one's face. */
export function WriteLine({prompt, onPress, children}: {prompt: string; onPress: () => unknown; children?: ReactNode}) {
  // Without a user `pic` is undefined, and `Face` falls back to its plain portrait.
  const user = useUser();
  return (
    <View style={styles.line}>
      <Face pic={user?.pic} size={44} />
      <Pressable role="button" onPress={onPress} style={styles.write}>
        <Text style={type.quiet}>{prompt}</Text>
      </Pressable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m},
  write: {
    flex: 1,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderRadius: radius.l,
    borderColor: colors.border,
  },
});
