import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {settings} from '../../settings';
import {queryText, type Query} from '../servers/servers';
import {useInView} from './inView';
import {radius} from './tokens';
import {WebPage} from './WebPage';

/** The player of a video of the video service, which starts by itself and can't be wound on. */
export const playerOf = (id: string | number) =>
  `${settings.videoEmbed}${encodeURIComponent(id)}?rel=0&modestbranding=0&autohide=1&showinfo=0&controls=0&autoplay=1`;

/** The player of a video on one of our pages at the social network. Each screen asks it in its own way. */
export const socialPlayerOf = (query: Query) => `${settings.socialPlayer}?${queryText(query)}`;

/** A video within a screen, by the address of its player or page: `playerOf(id)`, or one that a server sent. It ends when the screen is left, which may stay behind another tab. */
export const VideoFrame = ({url, style}: {url: string; style?: StyleProp<ViewStyle>}) => (
  <View style={[styles.frame, style]}>{useInView() ? <WebPage url={url} framed /> : null}</View>
);

const styles = StyleSheet.create({
  frame: {width: '100%', aspectRatio: 16 / 9, overflow: 'hidden', borderRadius: radius.s, backgroundColor: 'black'},
});
