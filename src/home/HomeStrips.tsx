/*
 * Supplies three strips for a home screen: pinned posts, wanted posts and newest videos. Each
 * loads its own data once the Stands context is true and works with an empty list until then.
 * Wanted posts and videos share one card, which lays a sign and a short text over a picture;
 * pinned posts are left to PinnedStrip. Presses on posts pass through NavigateScreen, so its rules
 * on who may open what apply, while videos open their route directly.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useContext, type ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {PinnedStrip, Strip} from '../core/posts/PinnedStrip';
import {businessFeed, pinnedPosts, stripOf, wantedPosts, type FeedPost} from '../core/posts/posts';
import {WriteLine} from '../core/posts/WriteLine';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {fileAddress} from '../core/servers/servers';
import {askVideos, screenshot, type ShopVideo} from '../core/shop/shopVideos';
import {Bar, Heading} from '../core/ui/Banner';
import {Image} from '../core/ui/Image';
import {beginningOf, withoutLinks} from '../core/ui/texts';
import {colors, font, radius, space} from '../core/ui/tokens';
import {NavigateScreen} from './NavigateScreen';
import {Stands} from './useHome';

/** The community's feed: a place to write, and the posts that the staff have pinned. */
export function PinnedPosts() {
  // The arrow calls pinnedPosts without arguments, so nothing that useLoad might hand to its
  // loader gets through. The key comes from stripOf, and code that wants to change or refresh
  // these pins has to build it the same way.
  const {data: pins = []} = useLoad(stripOf('newsFeed'), () => pinnedPosts(), {enabled: useContext(Stands), once: true});
  // Loaded at the press, so the home doesn't carry this code from the start.
  const write = async () => (await import('./choosePost')).choosePost();
  return (
    <View style={styles.box}>
      <Bar title="বিজনেস ফিড পোস্ট" onPress={() => NavigateScreen('PinPostScreen')} />
      <WriteLine prompt="আপনার পোস্ট লিখুন... " onPress={write} />
      <Heading icon="pin" title="গুরুত্বপূর্ণ পিন পোস্ট :" />
      <PinnedStrip feed={businessFeed} posts={pins} onOpen={post => NavigateScreen('PinPostScreen', {data: post})} />
    </View>
  );
}

/** What members are looking for. */
export function WantedPosts() {
  // The cached list keeps posts without a picture; they are dropped at rendering, since the card
  // can't do without one.
  const {data: posts = []} = useLoad(stripOf('onDemand'), wantedPosts, {enabled: useContext(Stands), once: true});
  return (
    <View style={styles.box}>
      <Heading
        icon="search"
        title="চাহিদা পূরণ"
        line="(আপনার কোনো প্রোডাক্ট প্রয়োজন হলে এখানে পোস্ট করুন)"
        onPress={() => NavigateScreen('OnDemandFeed')}
      />
      <Strip items={posts.filter(({uploadFile}) => uploadFile)} card={post => <Wanted post={post} />} />
    </View>
  );
}

/**
 * Relies on the filter in WantedPosts for uploadFile. Links are taken out of the description and
 * the rest is trimmed before the card shortens it. A buyer without a picture gets a person icon in
 * the same circle.
 */
const Wanted = ({post}: {post: FeedPost}) => (
  <Card
    picture={fileAddress('onDemand', post.uploadFile!)}
    text={withoutLinks(post.description).trim()}
    onPress={() => NavigateScreen('OnDemandFeed', {postid: post})}>
    {post.user?.pic ? (
      <Image source={{uri: fileAddress('profile', post.user.pic)}} style={styles.face} />
    ) : (
      <Ionicons name="person" size={24} color={colors.white} />
    )}
  </Card>
);

/** What vendors show in their newest videos. The strip isn't there without any. */
export function NewestVideos() {
  // The key starts with 'home', which HomeFrame invalidates when the member pulls to refresh.
  const {data: videos = []} = useLoad(['home', 'videos'], () => askVideos(0), {enabled: useContext(Stands), once: true});
  // Leaves out the heading as well, also while the videos are loading or when they can't be
  // loaded. The other two strips keep their headings in that case. The return comes after the
  // hooks, so their order stays the same.
  if (!videos.length) return null;
  return (
    <View style={styles.box}>
      <Heading icon="videocam" title="কিভো লাইভ শপিং" />
      <Strip items={videos} card={video => <Video video={video} />} />
    </View>
  );
}

/**
 * A video without a title gets an empty text, and the coloured band at the foot of the card
 * remains.
 */
const Video = ({video: {id, image, title}}: {video: ShopVideo}) => (
  <Card picture={screenshot(image)} text={title ?? ''} onPress={() => openRoute('AllLiveScreen', {link: id})}>
    <Ionicons name="play" size={24} color={colors.white} />
  </Card>
);

/** A picture with a sign on it and the beginning of a text. */
const Card = ({picture, text, onPress, children}: {picture: string; text: string; onPress: () => unknown; children: ReactNode}) => (
  <Pressable role="button" onPress={onPress} style={styles.card}>
    <Image source={{uri: picture}} style={StyleSheet.absoluteFill} />
    <View style={styles.sign}>{children}</View>
    <Text numberOfLines={2} style={styles.text}>
      {beginningOf(text)}
    </Text>
  </Pressable>
);

/**
 * The picture fills the card absolutely and takes no part in the layout, so space-between has just
 * the sign and the text to set apart, at the top and the bottom. A radius of 23 on a 45 wide sign
 * is more than half, which makes it a circle; the 40 wide face fits inside it.
 */
const styles = StyleSheet.create({
  box: {backgroundColor: colors.white},
  card: {
    width: 140,
    height: 180,
    justifyContent: 'space-between',
    overflow: 'hidden',
    borderRadius: radius.m,
    backgroundColor: colors.blank,
  },
  sign: {
    width: 45,
    height: 45,
    margin: space.xs,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    backgroundColor: colors.primary,
  },
  face: {width: 40, height: 40, borderRadius: 20},
  text: {minHeight: 45, padding: space.xs, fontSize: font.small, color: colors.white, backgroundColor: colors.primary},
});
