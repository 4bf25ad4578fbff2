/*
 * Shows the chosen picture of a product large, with a row of thumbnails below to choose another.
 * The choice lives in the page: a tap on a thumbnail calls show, and the new place comes back
 * through the props. A tap on the large picture opens the video if the first picture stands for
 * one, and otherwise all pictures enlarged, beginning with the chosen one.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Image, Pressable, StyleSheet, useWindowDimensions, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {productPicture} from '../core/shop/ProductCard';
import {showPictures} from '../core/ui/showPictures';
import {colors, radius, space} from '../core/ui/tokens';
import type {OpenProduct} from './useProduct';

/** By `previewtype`: whose video the first picture stands for. */
const videos: Record<number, string> = {1: 'youtube', 2: 'facebook'};

/** The picture on display, large, and all of them to choose from. */
export function ProductPictures({page: {product, pictures, place, show}}: {page: OpenProduct}) {
  // On a small phone, too, the name and the price are to be seen below it.
  const height = Math.round(useWindowDimensions().height * 0.28);
  // Kinds 0, 1 and 2 get a large picture. Before the product is there this is NaN, which matches
  // none of them, so only the row of thumbnails can show.
  const kind = Number(product?.previewtype);
  // Only place 0 can stand for a video: kind 2 gives 'facebook' there, but undefined at place 1.
  const videotype = place ? undefined : videos[kind];
  // A videotype implies a loaded product, so the "!" holds. The field youtube carries the video's
  // id for both kinds.
  const open = () => {
    if (videotype) openRoute('KivoShopVideoScreen', {data: product!.youtube, videotype});
    else void showPictures(pictures.map(name => productPicture(name).uri), {first: place});
  };
  // Half the icon's 72 is taken off to centre it: a window 800 high gives a picture of 224 and a
  // top of 76.
  return (
    <View style={styles.box}>
      {kind in {0: 1, ...videos} && pictures[place] ? (
        <Pressable role="button" aria-label={videotype ? 'ভিডিও দেখুন' : 'ছবি বড় করুন'} onPress={open}>
          <Image source={productPicture(pictures[place])} resizeMode="contain" style={{width: '100%', height}} />
          {videotype ? <Ionicons name="play-circle" size={72} color={colors.primary} style={[styles.play, {top: height / 2 - 36}]} /> : null}
        </Pressable>
      ) : null}
      <View style={styles.row}>
        {pictures.map((name, at) => (
          <Pressable key={at} role="radio" aria-label={`ছবি ${at + 1}`} aria-checked={at === place} onPress={() => show(at)} style={[styles.small, at === place && styles.chosen]}>
            <Image source={productPicture(name)} style={styles.thumbnail} />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

/**
 * Each thumbnail has a border of the same width and chosen changes only its colour, so nothing
 * moves on a tap.
 */
const styles = StyleSheet.create({
  box: {gap: space.s, padding: space.s, backgroundColor: colors.white},
  play: {position: 'absolute', alignSelf: 'center'},
  row: {flexDirection: 'row', justifyContent: 'center', gap: space.s},
  small: {padding: 3, borderWidth: 2, borderRadius: radius.m, borderColor: colors.line},
  chosen: {borderColor: colors.accent},
  thumbnail: {width: 56, height: 56, borderRadius: radius.s, backgroundColor: colors.blank},
});
