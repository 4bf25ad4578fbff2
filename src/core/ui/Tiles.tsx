import Ionicons from '@expo/vector-icons/Ionicons';
import {LinearGradient} from 'expo-linear-gradient';
import type {ReactElement} from 'react';
import {Pressable, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {Bobbing} from './Bobbing';
import type {IconName} from './Field';
import {colors, font, space} from './tokens';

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
  title: string;
  /** An icon's name, or a sign such as "৳". */
  icon: IconName | '৳';
  look: keyof typeof looks;
  press: () => unknown;
  /** How much waits there. */
  badge?: ReactElement;
};

/** With `small` six of them have room in a row. */
export function Tiles({tiles, band, small}: {tiles: readonly Tile[]; band?: boolean; small?: boolean}) {
  // Narrower ones would cut the captions: on a small phone, or with large letters, the last ones stand below.
  const flexBasis = (small ? 54 : 60) * Math.max(1, useWindowDimensions().fontScale);
  return (
    <View style={[styles.tiles, band && styles.band]}>
      {tiles.map((tile, place) => (
        <Bobbing key={tile.title} still={band} delay={place * 150} style={[styles.tile, {flexBasis}]}>
          <TileButton {...tile} small={small} />
        </Bobbing>
      ))}
    </View>
  );
}

const TileButton = ({title, icon, look, press, badge, small}: Tile & {small?: boolean}) => {
  const [ring, from, to] = looks[look];
  return (
    <Pressable role="button" onPress={press} style={({pressed}) => [styles.button, pressed && styles.pressed]}>
      <View style={[styles.ring, {borderColor: ring}, small && styles.smallRing]}>
        <LinearGradient colors={[from, to]} style={[styles.disc, small && styles.smallDisc]}>
          {icon === '৳' ? <Text style={styles.sign}>৳</Text> : <Ionicons name={icon} size={26} color={colors.white} />}
        </LinearGradient>
      </View>
      <Text numberOfLines={2} style={styles.caption}>
        {title}
      </Text>
      {badge}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: space.xs,
    paddingTop: space.m,
    paddingBottom: space.xs,
    backgroundColor: colors.white,
  },
  band: {backgroundColor: colors.line},
  tile: {flexGrow: 1, flexShrink: 1},
  button: {alignItems: 'center', gap: space.xs},
  pressed: {opacity: 0.6},
  ring: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 30,
    backgroundColor: colors.white,
  },
  disc: {width: 50, height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 25},
  smallRing: {width: 50, height: 50},
  smallDisc: {width: 42, height: 42},
  sign: {fontSize: font.large, fontWeight: 'bold', color: colors.white},
  caption: {minHeight: 34, paddingHorizontal: 2, textAlign: 'center', fontSize: font.tiny, lineHeight: 17, color: colors.text},
});
