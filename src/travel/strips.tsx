/*
 * Draws two strips of cards, one for posts and one for tips. Both take their texts from the same
 * desk answer through useTravelDesk, so they share one cache entry. A tap hands the card's whole
 * text to a route as its data, and the page behind that route looks the text up again by its
 * words.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Strip} from '../core/posts/PinnedStrip';
import {openRoute} from '../core/routes/openRoute';
import {Heading} from '../core/ui/Banner';
import {Image} from '../core/ui/Image';
import {colors, depth, radius, space, type} from '../core/ui/tokens';
import {postPicture, useTravelDesk, type Told, type TravelPost} from './requests';

/** What the platform writes about travelling. */
export function Posts() {
  const {data} = useTravelDesk({once: true});
  // No answer yet and an answer without posts end the same way, so the heading never stands above
  // an empty strip.
  if (!data?.posts.length) return null;
  return (
    <View style={styles.strip}>
      <Heading icon="newspaper-outline" title="ব্লগ পোস্ট" />
      <Strip items={data.posts} card={post => <Post post={post} />} />
    </View>
  );
}

const Post = ({post}: {post: TravelPost}) => (
  <Pressable role="link" onPress={() => openRoute('BlogPostScreen', {data: post})} style={[styles.card, styles.post]}>
    <Image source={postPicture(post)} resizeMode="contain" style={styles.picture} />
    <Text numberOfLines={2} style={type.title}>
      {post.title}
    </Text>
    <Text numberOfLines={2} style={type.quiet}>
      {post.text}
    </Text>
    <View style={styles.foot}>
      <Text style={type.quiet}>{post.date}</Text>
      <Text style={styles.more}>বিস্তারিত</Text>
    </View>
  </Pressable>
);

/** What pilgrims often ask. */
export function Tips() {
  const {data} = useTravelDesk({once: true});
  // Until the answer is there, an empty array takes its place, so Strip can count on a list.
  return <Strip items={data?.tips ?? []} card={tip => <Tip tip={tip} />} />;
}

const Tip = ({tip}: {tip: Told}) => (
  <Pressable role="link" onPress={() => openRoute('TipsScreen', {data: tip})} style={[styles.card, styles.tip]}>
    <Ionicons name="help-circle" size={26} color={colors.primary} />
    <Text style={type.body}>{tip.title}</Text>
  </Pressable>
);

/**
 * The foot's automatic top margin takes up the height left over in a card, which keeps the date at
 * the bottom edge even under a short title.
 */
const styles = StyleSheet.create({
  strip: {gap: space.s},
  card: {padding: space.m, borderRadius: radius.m, backgroundColor: colors.white, ...depth.card},
  post: {width: 240, gap: space.xs},
  picture: {height: 150, borderRadius: radius.s, backgroundColor: colors.blank},
  foot: {flexDirection: 'row', justifyContent: 'space-between', marginTop: 'auto'},
  more: {...type.quiet, fontWeight: 'bold', color: colors.accent},
  tip: {flexDirection: 'row', alignItems: 'center', gap: space.s},
});
