/*
 * Plays a video from an address with a bar over it for logo, title and views, or shows a message
 * with a retry once playing has failed. FilePlayer holds the failed state and Film reports into it
 * through onStatus. A failure replaces Film by the message, which also ends its player; the retry
 * clears the state and mounts a new Film.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useVideoPlayer, VideoView} from 'expo-video';
import {useEffect, useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import type {Lesson} from '../core/lessons/openLesson';
import {Image} from '../core/ui/Image';
import {Message} from '../core/ui/Message';
import {colors, font, radius, space, type} from '../core/ui/tokens';

type Props = {address: string; lesson: Lesson};

/** Plays a video file under the lesson's title. Another try begins with a new player. */
export function FilePlayer(props: Props) {
  // Kept here and not in Film, because Film is gone as soon as this turns true.
  const [failed, setFailed] = useState(false);
  return failed ? (
    <View style={styles.failed}>
      <Message text="ভিডিওটি চালানো যাচ্ছে না।" retry={() => setFailed(false)} />
    </View>
  ) : (
    <Film {...props} onStatus={setFailed} />
  );
}

/**
 * Views are hidden only when undefined, so a count of 0 is still shown.
 */
function Film({address, lesson: {title, views}, onStatus}: Props & {onStatus: (failed: boolean) => void}) {
  const player = useVideoPlayer(address);
  useEffect(() => {
    // Each change of status is reported, not just errors: the others set failed to false, which it
    // already is while Film is mounted.
    const changes = player.addListener('statusChange', ({status}) => onStatus(status === 'error'));
    // In a browser there's nothing to play before the view is there.
    player.play();
    // Without the removal a player that has been replaced could still report its error and hide
    // the film that follows it.
    return () => changes.remove();
  }, [player, onStatus]);
  return (
    <View style={styles.film}>
      <VideoView
        player={player}
        contentFit="contain"
        fullscreenOptions={{enable: true, orientation: 'landscapeRight'}}
        style={styles.video}
      />
      <View style={styles.head}>
        <Image source={require('../../assets/logo.png')} style={styles.logo} />
        <Text numberOfLines={1} style={[type.title, styles.title]}>
          {title}
        </Text>
        {views === undefined ? null : (
          <View style={styles.views}>
            <Text style={styles.count}>{views}</Text>
            <Ionicons name="eye" size={14} color={colors.white} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  failed: {flex: 1, backgroundColor: colors.white},
  film: {flex: 1, justifyContent: 'center'},
  video: {width: '100%', height: 360},
  // Beside the button that closes the player.
  head: {
    position: 'absolute',
    top: space.m,
    left: space.m,
    right: 60,
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
  },
  logo: {width: 32, height: 32, borderRadius: radius.l, backgroundColor: colors.white},
  title: {flex: 1, color: colors.white},
  views: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    backgroundColor: colors.danger,
  },
  count: {fontSize: font.tiny, color: colors.white},
});
