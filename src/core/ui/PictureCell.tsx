/*
 * Shows one cell of a two-column list, with a picture, a one-line name, optional extras below, and
 * the whole cell as the button. The name goes through `beginningOf` before it's drawn, and a null
 * or undefined name becomes an empty string first.
 */
import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, type ImageSourcePropType} from 'react-native';
import {Image} from './Image';
import {beginningOf} from './texts';
import {colors, depth, radius, space, type} from './tokens';

/**
 * `onPress` may be async; its result is dropped, so the handler must deal with its own failures.
 */
type Props = {picture: ImageSourcePropType; name: string; children?: ReactNode; onPress: () => unknown};

/** A picture above a name, for lists with two to a line. */
export const PictureCell = ({picture, name, children, onPress}: Props) => (
  <Pressable role="button" onPress={() => void onPress()} style={styles.cell}>
    <Image source={picture} resizeMode="contain" style={styles.picture} />
    <Text numberOfLines={1} style={type.title}>
      {beginningOf(String(name ?? ''))}
    </Text>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  // The last one may stand alone.
  cell: {
    flex: 1,
    maxWidth: '49%',
    alignItems: 'center',
    gap: space.xs,
    padding: space.s,
    borderRadius: radius.m,
    backgroundColor: colors.white,
    ...depth.card,
  },
  picture: {width: '100%', height: 110},
});
