/*
 * Draws a video as a still picture with a play sign, alone or as a row with its title and a mark
 * for whether it was watched. Nothing plays here: the row only reports the press to its owner. The
 * picture is fetched from the main server by its file name, which is encoded so that a space or a
 * slash in it can't change the path.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {settings} from '../../settings';
import {Image} from '../ui/Image';
import {colors, radius, space, type} from '../ui/tokens';
import {isWatched, type AffiliateVideo} from './affiliateVideos';

/** What a video shows before it's started. */
export const VideoPicture = ({name, height = 200}: {name?: string; height?: number}) => (
  <View style={[styles.picture, {height}]}>
    {name ? <Image source={{uri: `${settings.mainApi}/img/other/${encodeURIComponent(name)}`}} style={StyleSheet.absoluteFill} /> : null}
    <View style={styles.play}>
      <Ionicons name="play" size={36} color={colors.white} />
    </View>
  </View>
);

/** A video that members should know, as a picture that starts it. */
export const VideoRow = ({video, onPress}: {video: AffiliateVideo; onPress: () => void}) => {
  const {title, thumbnail} = video;
  // Decides the icon, its colour and the words added to the spoken label, so that someone who
  // can't see the icon learns the same.
  const watched = isWatched(video);
  return (
    <Pressable role="button" aria-label={`${title ?? ''}${watched ? ', দেখা হয়েছে' : ''}`} onPress={onPress} style={styles.video}>
      <View style={styles.head}>
        <Ionicons name={watched ? 'checkmark-circle' : 'videocam-off'} size={24} color={watched ? colors.good : colors.text} />
        <Text style={[type.title, styles.text]}>{title}</Text>
      </View>
      <VideoPicture name={thumbnail} />
    </Pressable>
  );
};

/**
 * The image fills `picture` without taking part in its layout, so the height given to VideoPicture
 * holds whatever the image's own size, and `overflow` clips it to the round corners. The play sign
 * is drawn after it and so lies on top; its radius of 32 is half of its 64, which makes a circle.
 * Without a thumbnail the `blank` colour shows behind the sign.
 */
const styles = StyleSheet.create({
  head: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: space.m, paddingHorizontal: space.l},
  text: {flex: 1},
  video: {paddingBottom: space.m, borderBottomWidth: 1, borderBottomColor: colors.border},
  picture: {alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: radius.m, backgroundColor: colors.blank},
  // It stands out on any picture.
  play: {width: 64, height: 64, alignItems: 'center', justifyContent: 'center', borderRadius: 32, backgroundColor: colors.dim},
});
