/*
 * Lists the signed-in vendor's own videos in a grid, below a row that leads to the form for a new
 * one. A tile has two ways out: its play button, which goes on only for a video with status 1, and
 * an edit button over its corner, which works whatever the status. Coming back to the page renews
 * the list, so that changes made in the form show up.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text} from 'react-native';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import type {ShopVideo} from '../core/shop/shopVideos';
import {useReturn} from '../core/ui/inView';
import {usePagedList} from '../core/ui/List';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors, font, radius, space} from '../core/ui/tokens';
import {askOwnVideos} from './requests';
import {PAGE, VideoGrid, VideoTile} from './VideoGrid';

function play(videoinfo: ShopVideo) {
  // Number() takes 1 and "1" alike. A missing status becomes NaN, or 0 if it's null, and so counts
  // as waiting.
  if (Number(videoinfo.status) === 1) openRoute('SingleLiveScreen', {videoinfo});
  else toast.warn('অ্যাডমিন অনুমোদনের অপেক্ষমান রয়েছে', {title: 'warning', hideAfter: 4000});
}

/**
 * The param is called videoid but carries the whole video, from which the form fills its fields.
 */
const tile = (video: ShopVideo) => (
  <VideoTile video={video} onPlay={play}>
    <Pressable role="button" hitSlop={space.s} onPress={() => openRoute('KivoShopEditLive', {videoid: video})} style={styles.edit}>
      <Ionicons name="create-outline" size={16} color={colors.white} />
      <Text style={styles.caption}>এডিট করুন</Text>
    </Pressable>
  </VideoTile>
);

/** The signed-in vendor's videos, approved and waiting ones. */
export function KivoShopVendorAllLive() {
  // Somebody has to be signed in, as the id is read without a check. It keeps the lists of two
  // accounts apart.
  const list = usePagedList<ShopVideo>({key: ['vendor', useUser()!.id, 'videos'], page: askOwnVideos, rowsToGoOn: PAGE});
  useReturn(list.renew);
  return (
    <Page title="কিভো ভিডিও শপিং" still>
      <VideoGrid
        list={list}
        tile={tile}
        head={<MenuRow icon="logo-facebook" title="ফেসবুক লাইভ / রেকর্ডেড ভিডিও যুক্ত করুন" to="KivoShopAddLive" />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  edit: {
    position: 'absolute',
    top: 0,
    right: 0,
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    borderBottomLeftRadius: radius.m,
    backgroundColor: colors.primary,
  },
  caption: {fontSize: font.small, color: colors.white},
});
