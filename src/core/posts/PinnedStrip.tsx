/*
 * Shows a feed's pinned posts as a row of cards that scrolls sideways, or nothing when there are
 * none. `PinnedStrip` hands its posts to the generic `Strip`, which draws each through `card` and
 * keys it by id, so ids have to be unique within a list. A press on a card opens its post. The
 * button for unpinning appears for those whom `seesOptions` lets through, authors included;
 * whether they may really unpin is only checked in `./staff`, after they have chosen it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactElement} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../member/session';
import {fileAddress} from '../servers/servers';
import {Image} from '../ui/Image';
import {List} from '../ui/List';
import {beginningOf} from '../ui/texts';
import {colors, depth, font, radius, space, type} from '../ui/tokens';
import {Face} from './Face';
import {authorOf, seesOptions, type FeedPost, type PinFeed} from './posts';

/** Cards side by side. */
export const Strip = <Item extends {id: number}>({items, card}: {items: Item[]; card: (item: Item) => ReactElement}) =>
  items.length ? (
    <List
      horizontal
      data={items}
      keyExtractor={({id}) => String(id)}
      renderItem={({item}) => card(item)}
      initialNumToRender={4}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    />
  ) : null;

type Props = {feed: PinFeed; posts: FeedPost[]; onOpen: (post: FeedPost) => unknown};

/** A feed's pinned posts. The staff can take them down. */
export const PinnedStrip = ({feed, posts, onOpen}: Props) => (
  <Strip items={posts} card={post => <Pinned feed={feed} post={post} onOpen={() => onOpen(post)} />} />
);

/**
 * `onOpen` takes no post here: the strip has already bound it to this card's own.
 */
function Pinned({feed, post, onOpen}: Omit<Props, 'posts' | 'onOpen'> & {post: FeedPost; onOpen: () => unknown}) {
  const user = useUser();
  // Loaded on a press, so that the strip can be shown without the staff's code.
  const unpin = async () => (await import('./staff')).offerUnpin(feed, post);
  return (
    <Pressable role="link" onPress={onOpen} style={styles.pinned}>
      <View style={styles.author}>
        <Face pic={post.user?.pic} size={32} />
        <Text numberOfLines={1} style={styles.name}>
          {authorOf(post)}
        </Text>
        {seesOptions(user, post) ? (
          <Pressable role="button" aria-label="পোস্টের অপশন" hitSlop={space.m} onPress={unpin}>
            <Ionicons name="ellipsis-horizontal" size={20} color={colors.quiet} />
          </Pressable>
        ) : null}
      </View>
      <Text numberOfLines={post.uploadFile ? 1 : 8} style={type.quiet}>
        {beginningOf(post.description?.trim() ?? '')}
      </Text>
      {post.uploadFile ? <Image source={{uri: fileAddress(feed.folder, post.uploadFile)}} style={styles.picture} /> : null}
    </Pressable>
  );
}

/**
 * Cards keep one size with or without a picture: beside a picture 150 high the text gets one line,
 * without one up to 8.
 */
const styles = StyleSheet.create({
  strip: {gap: space.s, paddingHorizontal: space.m, paddingBottom: space.m},
  pinned: {width: 190, height: 232, gap: space.s, padding: space.s, borderRadius: radius.m, backgroundColor: colors.white, ...depth.card},
  author: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  name: {flex: 1, fontSize: font.small, fontWeight: 'bold', color: colors.text},
  picture: {height: 150, borderRadius: radius.s, backgroundColor: colors.blank},
});
