import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, useWindowDimensions, View} from 'react-native';
import {Image} from '../ui/Image';
import {showPictures} from '../ui/showPictures';
import {colors, radius, space} from '../ui/tokens';
import {productPicture} from './ProductCard';

type Props = {
  /** Their names. */
  pictures: readonly string[];
  /** Which one is on display. */
  place: number;
  /** Chooses another one. */
  show?: (place: number) => void;
  /** Whether the one on display stands above them. */
  large?: boolean;
  /** Where they lie. */
  picture?: typeof productPicture;
  /** Plays the film for which the first one stands. */
  play?: () => unknown;
};

/** A product's picture on display, large, and all of them to choose from. */
export function ProductPictures({pictures, place, show, large = true, picture = productPicture, play}: Props) {
  // On a small phone, too, the name and the price are to be seen below it.
  const height = Math.round(useWindowDimensions().height * 0.28);
  const film = place ? undefined : play;
  const open =
    film ??
    (() =>
      showPictures(
        pictures.map(name => picture(name).uri),
        {first: place},
      ));
  return (
    <View style={styles.box}>
      {large && pictures[place] ? (
        <Pressable role="button" aria-label={film ? 'ভিডিও দেখুন' : 'ছবি বড় করুন'} onPress={() => void open()}>
          <Image source={picture(pictures[place])} resizeMode="contain" style={{width: '100%', height}} />
          {film ? <Ionicons name="play-circle" size={72} color={colors.primary} style={[styles.play, {top: height / 2 - 36}]} /> : null}
        </Pressable>
      ) : null}
      {show ? (
        <View style={styles.row}>
          {pictures.map((name, at) => (
            <Pressable
              key={at}
              role="radio"
              aria-label={`ছবি ${at + 1}`}
              aria-checked={at === place}
              onPress={() => show(at)}
              style={[styles.small, at === place && styles.chosen]}>
              <Image source={picture(name)} style={styles.thumbnail} />
            </Pressable>
          ))}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {gap: space.s, padding: space.s, backgroundColor: colors.white},
  play: {position: 'absolute', alignSelf: 'center'},
  row: {flexDirection: 'row', justifyContent: 'center', gap: space.s},
  small: {padding: 3, borderWidth: 2, borderRadius: radius.m, borderColor: colors.line},
  chosen: {borderColor: colors.accent},
  thumbnail: {width: 56, height: 56, borderRadius: radius.s, backgroundColor: colors.blank},
});
