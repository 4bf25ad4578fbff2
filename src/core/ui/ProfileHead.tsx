/*
 * Draws a profile's coloured head: the round picture, the name with whatever the caller puts below
 * it, and a spinner while busy. A press on the picture opens it through `showPictures`. The camera
 * button appears when the caller passes `onCamera`, and it's disabled while `busy` is set.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {LinearGradient} from 'expo-linear-gradient';
import type {ReactNode} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, Text, View} from 'react-native';
import {Image} from './Image';
import {showPictures} from './showPictures';
import {colors, font, space} from './tokens';

/**
 * Without a picture, or with an empty string, the frame shows the person icon and is disabled, so
 * the `uri!` in its press handler is never reached without a value.
 */
type Props = {
  /** Where it can be seen; a grey sign stands for none. */
  picture?: string;
  name?: string;
  busy?: boolean;
  /** Chooses another picture. */
  onCamera?: () => void;
  /** Below the name. */
  children?: ReactNode;
};

/** Whose profile it is. */
export const ProfileHead = ({picture: uri, name, busy, onCamera, children}: Props) => (
  <LinearGradient colors={[colors.primary, colors.highlight]} start={{x: 0, y: 0}} end={{x: 1, y: 0}} style={styles.head}>
    <View>
      <Pressable role="button" aria-label="Profile Picture" disabled={!uri} onPress={() => showPictures([uri!])} style={styles.frame}>
        {uri ? <Image source={{uri}} style={styles.picture} /> : <Ionicons name="person" size={52} color={colors.quiet} />}
      </Pressable>
      {onCamera ? (
        <Pressable
          role="button"
          aria-label="Change Profile Picture"
          hitSlop={space.s}
          disabled={busy}
          onPress={onCamera}
          style={styles.camera}>
          <Ionicons name="camera" size={20} color={colors.accent} />
        </Pressable>
      ) : null}
    </View>
    <View style={styles.texts}>
      <Text role="heading" numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      {children}
    </View>
    {busy ? <ActivityIndicator color={colors.white} /> : null}
  </LinearGradient>
);

/**
 * The camera button is a sibling of `frame`, not its child, because the frame's hidden overflow
 * would cut off the part that hangs past the edge. Each radius is half its box (44 of 88, 17 of
 * 34), so change both together to keep the circles round.
 */
const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', gap: space.l, padding: space.l},
  frame: {
    width: 88,
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 3,
    borderRadius: 44,
    borderColor: colors.white,
    backgroundColor: colors.screen,
  },
  picture: {width: '100%', height: '100%'},
  camera: {
    position: 'absolute',
    right: -space.xs,
    bottom: -space.xs,
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: colors.white,
  },
  texts: {flex: 1, gap: space.xs},
  name: {fontSize: font.large, fontWeight: 'bold', color: colors.white},
});
