/*
 * Draws two horizontal strips of posts for a home screen, each below its heading in a white box.
 * Both loads are held back until the Stands context turns true, and until data comes they work
 * with an empty list. The posts then go to one shared strip, which draws them with the card
 * function it is given. Pinned posts live in the query cache under PINS, and the options on a card
 * write to that same entry, so the strip follows without a new request.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useContext, type ReactElement} from 'react';
import {FlatList, Image, Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {Face} from '../core/posts/Face';
import {PINS, pinnedPosts, wantedPosts, type FeedPost} from '../core/posts/posts';
import {queryClient, useLoad} from '../core/servers/queries';
import {fileAddress} from '../core/servers/servers';
import {Bar, Heading} from '../core/ui/Banner';
import {withoutLinks} from '../core/ui/texts';
import {colors, depth, font, radius, space, type} from '../core/ui/tokens';
import {NavigateScreen} from './NavigateScreen';
import {Stands} from './useHome';

/** The community's feed: a place to write, and the posts that the staff have pinned. */
export function PinnedPosts() {
  // The user decides two things here: the picture beside the writing line, and which pinned cards
  // get an options button.
  const user = useUser();
  // The enabled flag comes from the context, so this component must be rendered inside a Stands
  // provider whose value becomes true, or the strip has nothing to show.
  const {data: pins = []} = useLoad(PINS, pinnedPosts, {enabled: useContext(Stands), once: true});
  // The import runs on the press, so the code for choosing a post isn't loaded with the home.
  const write = async () => (await import('./choosePost')).choosePost();
  const options = async (post: FeedPost) => {
    const {offerUnpin} = await import('../core/posts/offerUnpin');
    // What offerUnpin passes back decides the new cache content. A list replaces the old one; null
    // or undefined drops just this post. With pins 4, 7 and 9, unpinning 7 without a list leaves 4
    // and 9. The default covers a cache that holds no pins yet.
    await offerUnpin(post, kept => queryClient.setQueryData<FeedPost[]>(PINS, (old = []) => kept ?? old.filter(({id}) => id !== post.id)));
  };
  // Options are given to an admin and to the author of a post. Number() lets isAdmin arrive as 1
  // or as "1". For others the prop is undefined, and the card then leaves the button out.
  return (
    <View style={styles.box}>
      <Bar title="বিজনেস ফিড পোস্ট" onPress={() => NavigateScreen('PinPostScreen')} />
      <View style={styles.line}>
        <Face pic={user?.pic} size={44} />
        <Pressable role="button" onPress={write} style={styles.write}>
          <Text style={type.quiet}>আপনার পোস্ট লিখুন... </Text>
        </Pressable>
      </View>
      <Heading icon="pin" title="গুরুত্বপূর্ণ পিন পোস্ট :" />
      <Strip
        posts={pins}
        card={post => <Pinned post={post} options={Number(user?.isAdmin) === 1 || post.user?.id === user?.id ? () => options(post) : undefined} />}
      />
    </View>
  );
}

/** What members are looking for. */
export function WantedPosts() {
  // Posts without a picture are filtered out before they reach the strip, because the card is
  // built on its picture.
  const {data: posts = []} = useLoad(['home', 'wanted'], wantedPosts, {enabled: useContext(Stands), once: true});
  return (
    <View style={styles.box}>
      <Heading icon="search" title="চাহিদা পূরণ" line="(আপনার কোনো প্রোডাক্ট প্রয়োজন হলে এখানে পোস্ট করুন)" onPress={() => NavigateScreen('OnDemandFeed')} />
      <Strip posts={posts.filter(({uploadFile}) => uploadFile)} card={post => <Wanted post={post} />} />
    </View>
  );
}

/**
 * An empty list renders nothing, so no padded gap stays below the heading. Ids become strings
 * because the list needs string keys.
 */
const Strip = ({posts, card}: {posts: FeedPost[]; card: (post: FeedPost) => ReactElement}) =>
  posts.length ? (
    <FlatList
      horizontal
      data={posts}
      keyExtractor={({id}) => String(id)}
      renderItem={({item}) => card(item)}
      initialNumToRender={4}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    />
  ) : null;

/**
 * The options button lies within the card's own Pressable. The innermost one takes the touch, so
 * pressing the dots doesn't open the post as well. A post with a picture shows one line of text,
 * one without shows up to eight.
 */
const Pinned = ({post, options}: {post: FeedPost; options?: () => unknown}) => (
  <Pressable role="link" onPress={() => NavigateScreen('PinPostScreen', {data: post})} style={styles.pinned}>
    <View style={styles.author}>
      <Face pic={post.user?.pic} size={32} />
      <Text numberOfLines={1} style={styles.name}>{post.user?.userName}</Text>
      {options ? (
        <Pressable role="button" aria-label="পোস্টের অপশন" hitSlop={space.m} onPress={options}>
          <Ionicons name="ellipsis-horizontal" size={20} color={colors.quiet} />
        </Pressable>
      ) : null}
    </View>
    <Text numberOfLines={post.uploadFile ? 1 : 8} style={type.quiet}>{post.description?.trim()}</Text>
    {post.uploadFile ? <Image source={{uri: fileAddress('newsfeed', post.uploadFile)}} style={styles.picture} /> : null}
  </Pressable>
);

/**
 * The assertion on uploadFile holds because WantedPosts filters first; any other caller has to do
 * the same. The parameter named postid carries the whole post, not its id.
 */
const Wanted = ({post}: {post: FeedPost}) => (
  <Pressable role="button" onPress={() => NavigateScreen('OnDemandFeed', {postid: post})} style={styles.wanted}>
    <Image source={{uri: fileAddress('onDemand', post.uploadFile!)}} style={StyleSheet.absoluteFill} />
    <View style={styles.buyer}>
      {post.user?.pic ? <Image source={{uri: fileAddress('profile', post.user.pic)}} style={styles.face} /> : <Ionicons name="person" size={24} color={colors.white} />}
    </View>
    <Text numberOfLines={2} style={styles.wish}>{withoutLinks(post.description).trim()}</Text>
  </Pressable>
);

/**
 * The pinned card has a fixed height of 232. The 32 of the author's face and the 150 of the
 * picture leave 50 for padding, gaps and the text, which is why a post with a picture gets a
 * single line. Raising one of these heights means raising the card too.
 */
const styles = StyleSheet.create({
  box: {backgroundColor: colors.white},
  line: {flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m},
  write: {flex: 1, minHeight: 44, justifyContent: 'center', paddingHorizontal: space.l, borderWidth: 1, borderRadius: radius.l, borderColor: colors.border},
  strip: {gap: space.s, paddingHorizontal: space.m, paddingBottom: space.m},
  pinned: {width: 190, height: 232, gap: space.s, padding: space.s, borderRadius: radius.m, backgroundColor: colors.white, ...depth.card},
  author: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  name: {flex: 1, fontSize: font.small, fontWeight: 'bold', color: colors.text},
  picture: {height: 150, borderRadius: radius.s, backgroundColor: colors.blank},
  wanted: {width: 140, height: 180, justifyContent: 'space-between', overflow: 'hidden', borderRadius: radius.m, backgroundColor: colors.blank},
  buyer: {width: 45, height: 45, margin: space.xs, alignItems: 'center', justifyContent: 'center', borderRadius: 23, backgroundColor: colors.primary},
  face: {width: 40, height: 40, borderRadius: 20},
  wish: {minHeight: 45, padding: space.xs, fontSize: font.small, color: colors.white, backgroundColor: colors.primary},
});
