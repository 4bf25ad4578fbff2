/*
 * Holds the pieces that feed cards, the post view and the post form share: the author's line, the
 * picture, the reactions and the foot with its buttons. They keep no state. Folders and routes
 * come from the kind, so one piece serves all feeds. The foot also works without a post: it then
 * leaves out the counts and the reaction button, and the comments route gets null as its data.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {Face} from '../core/posts/Face';
import {authorOf, type FeedPost} from '../core/posts/posts';
import {openRoute} from '../core/routes/openRoute';
import {fileAddress} from '../core/servers/servers';
import {longTime} from '../core/ui/days';
import {Image} from '../core/ui/Image';
import {colors, font, space, type} from '../core/ui/tokens';
import {FBReaction, ReactionSummary} from './FBReaction';
import type {Kind} from './kinds';

/**
 * The words follow the name directly, so they have to bring their own leading space, as " posted
 * in …" does. The date may be a Date, as in the form for a post that doesn't exist yet.
 */
type AuthorProps = {user?: FeedPost['user']; /** Behind the name. */ words?: string; date?: string | Date; children?: ReactNode};

/** Who wrote a post, and when. */
export const Author = ({user, words, date, children}: AuthorProps) => (
  <View style={styles.author}>
    <Face pic={user?.pic} size={40} />
    <View style={styles.fill}>
      <Text style={type.quiet}>
        <Text style={styles.name}>{authorOf({user})}</Text>
        {words}
      </Text>
      <Text style={styles.date}>{longTime(date)}</Text>
    </View>
    {children}
  </View>
);

/** A post's picture across the screen. */
export function PostPicture({
  kind,
  post,
  height,
  whole,
  onPress,
}: {
  kind: Kind;
  post: FeedPost;
  height: number;
  /**
   * Whole fits all of the picture into the frame, which may leave bare edges; otherwise the
   * picture fills the frame and is cropped.
   */
  whole?: boolean;
  /**
   * Gets the picture's full address. PostView shows the picture with it, while PostCard opens the
   * post instead.
   */
  onPress: (uri: string) => unknown;
}) {
  // This hook has to stand before the return below, since React needs the same hooks in every
  // render, with a picture or without.
  const {width} = useWindowDimensions();
  if (!post.uploadFile) return null;
  const uri = fileAddress(kind.folder, post.uploadFile);
  // The frame is never higher than the window is wide: a height of 350 stays 350 on a window of
  // 400, but becomes 320 on one of 320.
  return (
    <Pressable role="button" aria-label="ছবি দেখুন" onPress={() => void onPress(uri)}>
      <Image source={{uri}} resizeMode={whole ? 'contain' : 'cover'} style={[styles.picture, {height: Math.min(height, width)}]} />
    </Pressable>
  );
}

/**
 * A missing post is passed on as null, so the route's parameters have the same shape either way.
 */
export const openComments = (kind: Kind, post?: FeedPost) => openRoute(kind.comments, {data: post ?? null, viewid: null});

/** Who has reacted. */
export const Reacted = ({kind, post}: {kind: Kind; post: FeedPost}) =>
  post.react ? (
    <Pressable role="link" hitSlop={space.s} onPress={() => openRoute(kind.reactors, {item: post})}>
      <ReactionSummary react={post.react} />
    </Pressable>
  ) : null;

/** How a post was received, and what a member can do with it. */
export const PostFoot = ({kind, post}: {kind: Kind; post?: FeedPost}) => (
  <>
    <View style={styles.counts}>
      {post ? <Reacted kind={kind} post={post} /> : null}
      {post?.comments ? (
        <Text role="link" onPress={() => openComments(kind, post)} style={[type.quiet, styles.last]}>{`${post.comments} comments`}</Text>
      ) : null}
    </View>
    <View style={styles.actions}>
      <Action icon="chatbox-outline" caption="Comments" onPress={() => openComments(kind, post)} />
      {post ? <FBReaction kind={kind} post={post} /> : null}
      <Action icon="share-social-outline" caption="Share" />
    </View>
  </>
);

/**
 * PostFoot stands above this constant but reads it only when it renders, and by then the module
 * has been evaluated. The pressed style dims the button while a finger is on it.
 */
const Action = ({icon, caption, onPress}: {icon: 'chatbox-outline' | 'share-social-outline'; caption: string; onPress?: () => void}) => (
  <Pressable role="button" onPress={onPress} style={({pressed}) => [styles.action, pressed && styles.pressed]}>
    <Ionicons name={icon} size={20} color={colors.quiet} />
    <Text style={type.quiet}>{caption}</Text>
  </Pressable>
);

/**
 * The count of comments carries the automatic margin, so it stays at the right edge whether or not
 * reactions stand before it.
 */
const styles = StyleSheet.create({
  fill: {flex: 1},
  author: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  name: {fontSize: font.body, fontWeight: 'bold', color: colors.text},
  date: {fontSize: font.tiny, color: colors.quiet},
  picture: {width: '100%', backgroundColor: colors.screen},
  counts: {flexDirection: 'row', alignItems: 'center'},
  last: {marginLeft: 'auto'},
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: colors.line,
    paddingTop: space.s,
  },
  action: {minWidth: 100, minHeight: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s},
  pressed: {opacity: 0.5},
});
