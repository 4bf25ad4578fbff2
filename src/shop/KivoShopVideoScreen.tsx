/*
 * Plays one product video in a frame that stands on a full black page. The videotype picks the
 * function that turns data into the frame's address; a type without an entry, such as 'vimeo',
 * leaves the page black.
 */
import {StyleSheet, View} from 'react-native';
import {playerOf, socialPlayerOf, VideoFrame} from '../core/ui/VideoFrame';
import {settings} from '../settings';

const players: Record<string, (id: string) => string> = {
  youtube: playerOf,
  // The id becomes part of a page address first, and that address goes to the player as href.
  facebook: id =>
    socialPlayerOf({autoplay: 'true', href: `${settings.productVideos}/videos/${id}/`, show_text: 'false', appId: settings.socialApp}),
};

/** A product's video, on black. */
export const KivoShopVideoScreen = ({data, videotype}: {data: string; videotype: string}) => (
  <View style={styles.page}>
    {players[videotype] ? <VideoFrame url={players[videotype](data)} style={videotype === 'facebook' && styles.tall} /> : null}
  </View>
);

const styles = StyleSheet.create({page: {flex: 1, justifyContent: 'center', backgroundColor: 'black'}, tall: {flex: 1}});
