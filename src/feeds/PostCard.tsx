/*
 * Puts one post of a feed together from the shared parts: author, text, picture and what members
 * can do with it. Two properties of the kind shape the card. Whether it is headed chooses between
 * a headline and the description, and the path onDemand swaps the usual foot for reactions and
 * vendors' offers. Text and picture both lead to the post's own view, and the options button
 * appears only if seesOptions allows it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {Face} from '../core/posts/Face';
import {seesOptions, type FeedPost} from '../core/posts/posts';
import {openRoute} from '../core/routes/openRoute';
import {colors, radius, space, type} from '../core/ui/tokens';
import {offerForPost} from './actions';
import {FBReaction} from './FBReaction';
import type {Kind} from './kinds';
import {Offers} from './Offers';
import {Author, openComments, PostFoot, PostPicture, Reacted} from './PostParts';
import {Headline, Told} from './PostText';

/** A post in its feed. */
export function PostCard({kind, post}: {kind: Kind; post: FeedPost}) {
  const user = useUser();
  // PostPicture calls this with the picture's address, which is ignored here: in a feed, a tap on
  // the picture opens the post just as a tap on the text does.
  const open = () => openRoute(kind.view, {data: post, viewid: null});
  // A headed kind crops its picture to fill a height of 250, while the others show it whole within
  // 320. Offers needs the context that FeedScreen sets up around the onDemand list, so it belongs
  // in that branch alone. The box in the other branch only looks like an input: it opens the
  // comments, where the writing is done.
  return (
    <View style={styles.card}>
      <Author user={post.user} words={` posted in ${kind.word}`} date={post.date}>
        {seesOptions(user, post) ? (
          <Pressable role="button" aria-label="পোস্টের অপশন" hitSlop={space.m} onPress={() => void offerForPost(kind, post)}>
            <Ionicons name="ellipsis-horizontal" size={22} color={colors.quiet} />
          </Pressable>
        ) : null}
      </Author>
      {kind.headed ? <Headline kind={kind} post={post} onPress={open} /> : <Told post={post} onPress={open} />}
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

/**
 * The automatic left margin keeps FBReaction at the right edge, even when nobody has reacted and
 * Reacted draws nothing.
 */
const styles = StyleSheet.create({
  card: {gap: space.s, padding: space.m, backgroundColor: colors.white},
  line: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  end: {marginLeft: 'auto'},
  box: {
    flex: 1,
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderRadius: radius.l,
    borderColor: colors.border,
  },
});
