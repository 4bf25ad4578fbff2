/*
 * Shows the videos of all vendors in a grid, with the requested one in a larger tile on top.
 * Pressing either kind of tile hands the whole video to SingleLiveScreen. The large tile doesn't
 * ask the server itself but reads the entry under videoKey(link).
 */
import {StyleSheet, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {askVideos, videoKey, type ShopVideo} from '../core/shop/shopVideos';
import {Bar} from '../core/ui/Banner';
import {usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {space} from '../core/ui/tokens';
import {askVideo} from './requests';
import {PAGE, VideoGrid, VideoTile} from './VideoGrid';

const play = (videoinfo: ShopVideo) => openRoute('SingleLiveScreen', {videoinfo});
const tile = (video: ShopVideo) => <VideoTile video={video} onPlay={play} />;

/** The videos of all vendors, below the one that somebody wants to see. */
export function AllLiveScreen({link}: {link: number | string}) {
  // An answer of 10 videos lets the list go on; one of 7 ends it.
  const list = usePagedList<ShopVideo>({key: ['shopVideos', link], page: last => askVideos(link, last), rowsToGoOn: PAGE});
  // It comes with the list's first page.
  const {data: first} = useLoad(videoKey(link), () => askVideo(link), {enabled: false});
  // Until the list has rows, the large tile gets no video and stays an empty box whose button
  // can't be pressed.
  return (
    <Page title="কিভো লাইভ শপিং" still>
      <VideoGrid
        list={list}
        tile={tile}
        head={
          <View style={styles.head}>
            <VideoTile video={list.rows?.length ? first : undefined} onPlay={play} style={styles.first} />
            <Bar title="আপনার প্রয়োজনীয় আরও লাইভ শপিং" />
          </View>
        }
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  head: {gap: space.s},
  first: {width: 250, height: 350, alignSelf: 'center'},
});
