/*
 * Holds the building blocks of the home pages: rows of round tiles, picture banners and two kinds
 * of headings, along with wrappers for actions that need a member or aren't offered yet. A page
 * describes its tiles as data; Tiles lays them out and staggers their movement, and a tile with a
 * badge reads its number from the shared bubble counts. Banners and headings act as buttons only
 * when they are given an action, and otherwise are disabled and announced as a picture or a
 * heading.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {LinearGradient} from 'expo-linear-gradient';
import {Image, Pressable, StyleSheet, Text, useWindowDimensions, View, type ImageSourcePropType} from 'react-native';
import {currentUser} from '../core/member/session';
import {useBubbles, type BubbleCounts} from '../core/messages/bubbles';
import {openRoute} from '../core/routes/openRoute';
import type {IconName} from '../core/ui/Field';
import {toast} from '../core/ui/toast';
import {colors, font, radius, space, type} from '../core/ui/tokens';
import {Bobbing} from './Bobbing';

/** Has guests sign in first. */
export const member = (action: () => unknown) => () => (currentUser() ? action() : openRoute('SignIn'));
/** For what is announced and not offered yet. */
export const soon = (text = 'এই ফিচারটি প্রক্রিয়াধীন রয়েছে') => () => toast.warn(text);

/**
 * Each look lists the ring's colour first, then the two ends of the disc's gradient. The constant
 * assertion keeps every entry a tuple of three, which the tile takes apart by position.
 */
const looks = {
  rose: ['#DE3163', '#DE3163', '#E043B7'],
  amber: ['#F5B041', '#F63F00', '#F6C000'],
  magenta: ['#ED3B65', '#B736CF', '#ED3B65'],
  blue: ['#154CCB', '#154CCB', '#C433CC'],
  violet: ['#ED24C5', '#B124ED', '#ED24C5'],
  sky: ['#0979FE', '#0979FE', '#00008B'],
  red: ['#FA0000', '#FA0000', '#ED3B65'],
  sun: ['#C12424', '#C12424', '#DDC417'],
} as const;

/** A round button of a service. */
export type Tile = {
  /**
   * Also serves as the React key within a row, so two tiles side by side need different titles.
   */
  title: string;
  /** An icon's name, or a sign such as "৳". */
  icon: IconName | '৳';
  look: keyof typeof looks;
  press: () => unknown;
  /**
   * Names the bubble count to show in the corner. Without it the tile doesn't read the counts at
   * all.
   */
  badge?: keyof BubbleCounts;
};

/**
 * Shares the width equally among the tiles and starts each one 150 later than the one before, so
 * the first three get delays of 0, 150 and 300. With band the row has a grey ground and its tiles
 * are told to keep still.
 */
export function Tiles({tiles, band}: {tiles: readonly Tile[]; band?: boolean}) {
  return (
    <View style={[styles.tiles, band && styles.band]}>
      {tiles.map((tile, place) => (
        <Bobbing key={tile.title} still={band} delay={place * 150} style={styles.tile}>
          <TileButton {...tile} />
        </Bobbing>
      ))}
    </View>
  );
}

const TileButton = ({title, icon, look, press, badge}: Tile) => {
  // For blue this gives a ring of #154CCB around a disc that runs from #154CCB to #C433CC.
  const [ring, from, to] = looks[look];
  return (
    <Pressable role="button" onPress={press} style={({pressed}) => [styles.button, pressed && styles.pressed]}>
      <View style={[styles.ring, {borderColor: ring}]}>
        <LinearGradient colors={[from, to]} style={styles.disc}>
          {icon === '৳' ? <Text style={styles.sign}>৳</Text> : <Ionicons name={icon} size={26} color={colors.white} />}
        </LinearGradient>
      </View>
      <Text numberOfLines={2} style={styles.caption}>{title}</Text>
      {badge ? <Badge of={badge} /> : null}
    </Pressable>
  );
};

/**
 * Stands as a component of its own because a hook can't be called conditionally. Only tiles that
 * have a badge mount it, so only they follow the counts.
 */
function Badge({of}: {of: keyof BubbleCounts}) {
  // A count may come as text or be missing. "3" becomes 3, while a missing one becomes NaN, which
  // isn't above zero, so no badge is drawn, just as for 0.
  const count = Number(useBubbles().counts[of]);
  return count > 0 ? <Text style={styles.badge}>{count}</Text> : null;
}

/**
 * The height is meant for a screen of the reference width below. The label is what a screen reader
 * says for the picture, and leaving out onPress makes the banner a plain image.
 */
type BannerProps = {picture: ImageSourcePropType; height: number; label: string; onPress?: () => unknown};

/** The screen's width at which the banners have their full height. A narrower one would cut off their sides. */
const DRAWN_FOR = 390;

/** A picture across the screen that leads somewhere. */
export function Banner({picture, height, label, onPress}: BannerProps) {
  // Follows the window, so turning the phone computes the height again. At a width of 312 the
  // factor is 312 / 390 = 0.8, and a height of 150 becomes 120. Math.min holds the factor at 1 on
  // wider screens, where the picture keeps its height of 150.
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

/**
 * The ring and the disc are circles because each radius is half the size, 30 of 60 and 25 of 50,
 * so they have to change together. The caption's least height of 34 is two lines of 17, which
 * keeps tiles with short and long titles equally tall.
 */
const styles = StyleSheet.create({
  fill: {flex: 1},
  white: {color: colors.white},
  tiles: {flexDirection: 'row', paddingHorizontal: space.xs, paddingTop: space.m, paddingBottom: space.xs, backgroundColor: colors.white},
  band: {backgroundColor: colors.line},
  tile: {flex: 1},
  button: {alignItems: 'center', gap: space.xs},
  pressed: {opacity: 0.6},
  ring: {width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 30, backgroundColor: colors.white},
  disc: {width: 50, height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 25},
  sign: {fontSize: font.large, fontWeight: 'bold', color: colors.white},
  caption: {minHeight: 34, paddingHorizontal: 2, textAlign: 'center', fontSize: font.tiny, lineHeight: 17, color: colors.text},
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: 20,
    paddingHorizontal: space.xs,
    borderRadius: radius.m,
    textAlign: 'center',
    fontSize: font.tiny,
    lineHeight: 20,
    fontWeight: 'bold',
    color: colors.white,
    backgroundColor: colors.accent,
  },
  banner: {borderTopWidth: space.s, borderBottomWidth: space.s, borderColor: colors.line},
  picture: {width: '100%'},
  bar: {minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: space.l, backgroundColor: colors.primary},
  heading: {minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m, backgroundColor: colors.white},
});
