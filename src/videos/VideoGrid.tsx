import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactElement, ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {screenshot, type ShopVideo} from '../core/shop/shopVideos';
import {Image} from '../core/ui/Image';
import {PagedList, type usePagedList} from '../core/ui/List';
import {colors, radius, space, type} from '../core/ui/tokens';

type TileProps = {
  /** Nothing until it's known. */
  video?: ShopVideo;
  onPlay: (video: ShopVideo) => unknown;
  /** Its size, if it's no cell of a grid. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A video's screenshot with its title. */
export const VideoTile = ({video, onPlay, style = styles.cell, children}: TileProps) => (
  <View style={[styles.tile, style]}>
    {video ? <Image source={{uri: screenshot(video.image)}} style={StyleSheet.absoluteFill} /> : null}
    <Pressable role="button" aria-label={video?.title} disabled={!video} onPress={() => video && void onPlay(video)} style={styles.play}>
      <Ionicons name="play" size={40} color={colors.white} />
    </Pressable>
    {video ? (
      <Text numberOfLines={2} style={styles.title}>
        {video.title}
      </Text>
    ) : null}
    {children}
  </View>
);

type Props = {list: ReturnType<typeof usePagedList<ShopVideo>>; head: ReactElement; tile: (video: ShopVideo) => ReactElement};

/** Videos two by two, below what the page begins with. */
export const VideoGrid = ({list, head, tile}: Props) => (
  <PagedList
    list={list}
    row={tile}
    numColumns={2}
    columnWrapperStyle={styles.pair}
    initialNumToRender={5}
    ListHeaderComponent={head}
    empty={<></>}
  />
);

/** A page of videos; a shorter one is the last. */
export const PAGE = 10;

/** White signs and texts stand out on any picture above it. */
const shade = 'rgba(0,0,0,0.6)';

const styles = StyleSheet.create({
  pair: {gap: space.s},
  // The last one may stand alone.
  cell: {flex: 1, maxWidth: '49%', height: 250},
  tile: {justifyContent: 'space-between', overflow: 'hidden', borderRadius: radius.m, backgroundColor: colors.text},
  play: {
    width: 72,
    height: 72,
    marginTop: 50,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: shade,
  },
  title: {...type.body, padding: space.s, color: colors.white, backgroundColor: shade},
});
