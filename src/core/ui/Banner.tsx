import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, useWindowDimensions, View, type ImageSourcePropType} from 'react-native';
import type {IconName} from './Field';
import {Image} from './Image';
import {colors, space, type} from './tokens';

type BannerProps = {picture: ImageSourcePropType; height: number; label: string; onPress?: () => unknown};

/** The screen's width at which the banners have their full height. A narrower one would cut off their sides. */
const DRAWN_FOR = 390;

/** A picture across the screen that leads somewhere. */
export function Banner({picture, height, label, onPress}: BannerProps) {
  const {width} = useWindowDimensions();
  return (
    <Pressable role={onPress ? 'button' : 'img'} aria-label={label} disabled={!onPress} onPress={onPress} style={styles.banner}>
      <Image source={picture} resizeMode="cover" style={[styles.picture, {height: height * Math.min(1, width / DRAWN_FOR)}]} />
    </Pressable>
  );
}

/** An orange heading, with an arrow when it leads on. */
export const Bar = ({title, onPress}: {title: string; onPress?: () => unknown}) => (
  <Pressable role={onPress ? 'button' : 'heading'} disabled={!onPress} onPress={onPress} style={styles.bar}>
    <Text style={[type.title, styles.white]}>{title}</Text>
    {onPress ? <Ionicons name="arrow-forward" size={22} color={colors.white} /> : null}
  </Pressable>
);

/** A section's own heading, with a line that explains it. */
export const Heading = ({icon, title, line, onPress}: {icon: IconName; title: string; line?: string; onPress?: () => unknown}) => (
  <Pressable role={onPress ? 'button' : 'heading'} disabled={!onPress} onPress={onPress} style={styles.heading}>
    <Ionicons name={icon} size={30} color={colors.primary} />
    <View style={styles.fill}>
      <Text style={[type.title, {color: colors.primary}]}>{title}</Text>
      {line ? <Text style={type.quiet}>{line}</Text> : null}
    </View>
    {onPress ? <Ionicons name="arrow-forward" size={22} color={colors.primary} /> : null}
  </Pressable>
);

const styles = StyleSheet.create({
  fill: {flex: 1},
  white: {color: colors.white},
  banner: {borderTopWidth: space.s, borderBottomWidth: space.s, borderColor: colors.line},
  picture: {width: '100%'},
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.l,
    backgroundColor: colors.primary,
  },
  heading: {minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m, backgroundColor: colors.white},
});
