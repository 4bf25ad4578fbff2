import {StyleSheet, View} from 'react-native';
import {playerOf, VideoFrame} from '../core/ui/VideoFrame';

/** Plays a channel, by its id at the video service. */
export const MyTVView = ({link}: {link: string}) => (
  <View style={styles.page}>
    <VideoFrame url={playerOf(link)} style={styles.player} />
  </View>
);

const styles = StyleSheet.create({
  page: {flex: 1, justifyContent: 'center', paddingBottom: '20%', backgroundColor: 'black'},
  player: {borderRadius: 0},
});
