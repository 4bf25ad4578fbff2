import Ionicons from '@expo/vector-icons/Ionicons';
import {useMutation} from '@tanstack/react-query';
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {plain} from '../core/device/store';
import {getAffiliateVideos, isWatched, secondsOf, updateVideoWatch, type AffiliateVideo} from '../core/lessons/affiliateVideos';
import {VideoRow} from '../core/lessons/VideoRow';
import {introKey, tabsShut} from '../core/member/introGate';
import {currentUser, useUser} from '../core/member/session';
import {queryClient, useLoad} from '../core/servers/queries';
import {Refusal} from '../core/servers/servers';
import {List} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {shared} from '../core/ui/shared';
import {Sheet} from '../core/ui/Sheet';
import {colors, depth, space, type} from '../core/ui/tokens';
import {accepted, tellProblem} from '../core/ui/useAction';
import {VideoFrame} from '../core/ui/VideoFrame';
import {settings} from '../settings';
import {newVideos} from './newVideos';

/** The member of whom the server has said that all videos are watched. */
const through = shared<number | undefined>(undefined);

/**
 * Covers the home screen that it stands last on, until the member has watched every video that opens the tabs. The
 * header and the tabs around it stay within reach. With open tabs it shows the videos that have come since.
 */
export function MustWatch() {
  const id = useUser()?.id;
  const shut = tabsShut();
  const {data = [], busy, reload} = useLoad(['mustWatch', id], () => getAffiliateVideos(id!), {enabled: id !== undefined, once: !shut});
  const told = through.use() === id && id !== undefined;
  const left = data.some(video => !isWatched(video));
  const done = told || (!shut && !left);
  const [playing, setPlaying] = useState<AffiliateVideo>();

  const report = useMutation({
    mutationFn: async (video: number) => accepted(await updateVideoWatch(video, id!)),
    // Nobody shall watch a video twice because of a poor network.
    retry: (times, problem) => !(problem instanceof Refusal) && times < 10,
    onSuccess: ({iswatch}) => {
      if (Number(iswatch) === 1) through.set(id);
      return reload();
    },
    onError(problem) {
      tellProblem(problem);
      // Where the tabs are open, a server that takes no report keeps nobody from the home.
      if (problem instanceof Refusal) newVideos.get()?.over();
    },
  });

  // The time runs on when the player is closed or another video opened.
  const watch = (video: AffiliateVideo) => {
    setPlaying(video);
    const seconds = secondsOf(video.time);
    if (seconds >= 0) setTimeout(() => currentUser()?.id === id && report.mutate(video.id), seconds * 1000);
  };
  const leave = async () => {
    through.set(undefined);
    newVideos.get()?.over();
    await plain.set('watchcomplete', '1');
    await queryClient.invalidateQueries({queryKey: introKey(id)});
  };

  const ask = () => Promise.all([reload(), queryClient.invalidateQueries({queryKey: introKey(id)})]);

  if (!done && !left) {
    // The tabs are shut, so nothing on the home below would answer a press.
    return busy ? null : (
      <View style={styles.cover}>
        <Message text="ভিডিওগুলো দেখানো যাচ্ছে না।" retry={ask} />
      </View>
    );
  }
  return (
    <View style={styles.cover}>
      <View style={styles.head}>
        <Text style={[type.title, styles.text]}>{done ? 'সব ভিডিও দেখা হয়েছে।' : 'অ্যাপের সব সুবিধা পেতে ভিডিওগুলো সম্পূর্ণ দেখুন।'}</Text>
        {done ? (
          <Pressable role="button" aria-label="বন্ধ" hitSlop={space.m} onPress={leave}>
            <Ionicons name="close-circle" size={40} color={colors.danger} />
          </Pressable>
        ) : null}
      </View>
      <List
        data={data}
        keyExtractor={video => String(video.id)}
        renderItem={({item}) => <VideoRow video={item} onPress={() => watch(item)} />}
      />
      <Sheet open={!!playing} centred title={playing?.title} onClose={() => setPlaying(undefined)}>
        {playing ? (
          <VideoFrame url={`${settings.web}/shopapp/video.php?videoid=${encodeURIComponent(playing.link)}`} style={styles.player} />
        ) : null}
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {...StyleSheet.absoluteFill, zIndex: 1, paddingTop: space.m, backgroundColor: colors.white, ...depth.sheet},
  head: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: space.m, paddingHorizontal: space.l},
  text: {flex: 1},
  player: {aspectRatio: 3 / 4},
});
