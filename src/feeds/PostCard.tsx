import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {Face} from '../core/posts/Face';
import {seesOptions, type FeedPost} from '../core/posts/posts';
import {openRoute} from '../core/routes/openRoute';
import {withoutLinks} from '../core/ui/texts';
import {colors, font, radius, space, type} from '../core/ui/tokens';
import {offerForPost} from './actions';
import {FBReaction} from './FBReaction';
import type {Kind} from './kinds';
import {MetaPreview} from './MetaPreview';
import {Offers} from './Offers';
import {Author, openComments, PostFoot, PostPicture, Reacted} from './PostParts';

type Props = {kind: Kind; post: FeedPost};

/** A post in its feed. */
export function PostCard({kind, post}: Props) {
  const user = useUser();
  const open = () => openRoute(kind.view, {data: post, viewid: null});
  return (
    <View style={styles.card}>
      <Author user={post.user} words={` posted in ${kind.word}`} date={post.date}>
        {seesOptions(user, post) ? (
          <Pressable role="button" aria-label="পোস্টের অপশন" hitSlop={space.m} onPress={() => void offerForPost(kind, post)}>
            <Ionicons name="ellipsis-horizontal" size={22} color={colors.quiet} />
          </Pressable>
        ) : null}
      </Author>
      {kind.headed ? <Headline kind={kind} post={post} open={open} /> : <Told post={post} open={open} />}
      <PostPicture kind={kind} post={post} height={kind.headed ? 250 : 320} whole={!kind.headed} onPress={open} />
      {kind.path === 'onDemand' ? (
        <>
          <View style={styles.line}>
            <Reacted kind={kind} post={post} />
            <View style={styles.end}>
              <FBReaction kind={kind} post={post} />
            </View>
          </View>
          <Offers post={post} />
        </>
      ) : (
        <>
          <PostFoot kind={kind} post={post} />
          <View style={styles.line}>
            <Face pic={user?.pic} size={32} />
            <Pressable role="button" onPress={() => openComments(kind, post)} style={styles.box}>
              <Text style={type.quiet}>Write a comment...</Text>
            </Pressable>
          </View>
        </>
      )}
    </View>
  );
}

function Told({post, open}: Omit<Props, 'kind'> & {open: () => void}) {
  const text = withoutLinks(post.description).trim();
  return (
    <>
      {text ? (
        <Pressable role="link" onPress={open}>
          <Text numberOfLines={4} style={type.body}>{text}</Text>
          <Text style={styles.details}>...বিস্তারিত দেখুন</Text>
        </Pressable>
      ) : null}
      <MetaPreview text={post.description} />
    </>
  );
}

const Headline = ({kind, post, open}: Props & {open: () => void}) => (
  <Pressable role="link" onPress={open}>
    <Text style={styles.headline}>{post.head}<Text style={styles.more}>... See More</Text></Text>
    {kind.priced ? <Text style={styles.price}>{`Tk ${post.price}`}</Text> : null}
  </Pressable>
);

const styles = StyleSheet.create({
  card: {gap: space.s, padding: space.m, backgroundColor: colors.white},
  line: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  end: {marginLeft: 'auto'},
  box: {flex: 1, minHeight: 40, justifyContent: 'center', paddingHorizontal: space.l, borderWidth: 1, borderRadius: radius.l, borderColor: colors.border},
  details: {fontSize: font.small, color: colors.accent},
  more: {...type.quiet, fontWeight: 'normal'},
  headline: {fontSize: font.header, fontWeight: 'bold', color: colors.primary},
  price: {fontSize: font.title, fontWeight: 'bold', color: colors.accent},
});
