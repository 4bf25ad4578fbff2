/*
 * Draws one comment or reply: its author, time, text and picture, with the reactions and links
 * beneath. It changes no data itself, but hands removal, the loading of replies and reactions to
 * other modules, and a reply to the parent. Replies aren't drawn inside their comment: each is a
 * row of its own, which isReply sets further in.
 */
import {ActivityIndicator, Pressable, StyleSheet, Text, View} from 'react-native';
import {isStaff} from '../core/member/member';
import {useUser} from '../core/member/session';
import {Face} from '../core/posts/Face';
import {authorOf, type FeedPost} from '../core/posts/posts';
import {fileAddress} from '../core/servers/servers';
import {longTime} from '../core/ui/days';
import {Image} from '../core/ui/Image';
import {LongText} from '../core/ui/LongText';
import {offer} from '../core/ui/offer';
import {showPictures} from '../core/ui/showPictures';
import {colors, font, radius, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {isReply, loadReplies, removeComment} from './comments';
import {FBReaction, ReactionSummary} from './FBReaction';
import type {Kind} from './kinds';

type Props = {kind: Kind; comment: FeedPost; /** Who wrote the post. */ author?: number; onReply: (comment: FeedPost) => void};

/** A comment or a reply. The staff and those who wrote it or the post can remove it, by a long press. */
export function CommentRow({kind, comment, author, onReply}: Props) {
  // The row counts on a signed-in member; without one, reading `user.id` below would throw.
  const user = useUser()!;
  const [showReplies, loading] = useAction(() => loadReplies(kind, comment));
  // Number() lets an id that comes as text match, so "7" equals 7. A missing id becomes NaN, which
  // equals nothing, so nobody gains rights while the post's author is unknown. The result decides
  // about the "Reply" link as well as the removal.
  const own = [comment.user?.id, author].some(id => Number(id) === user.id);
  // A long press only opens this menu; nothing is removed until its entry is chosen.
  const options = () =>
    offer([
      {
        icon: 'trash-outline',
        title: 'Delete Post',
        text: 'You can permanently remove post from kivo app',
        run: () => removeComment(kind, comment),
      },
    ]);
  // Without a file this stays empty, and the picture is left out below.
  const picture = comment.uploadFile && fileAddress(kind.folder, comment.uploadFile);
  // The link to the replies shows only while the comment counts some and none are loaded: with
  // `comments` at 3 and an empty `replys` it is there, and with one loaded reply it is gone. A
  // `replys` that isn't an array counts as not loaded. The picture has a press of its own inside
  // the bubble, so a tap there opens it.
  return (
    <View style={[styles.row, isReply(comment) && styles.reply]}>
      <Face pic={comment.user?.pic} size={36} />
      <View style={styles.fill}>
        <Pressable onLongPress={own || isStaff(user) ? options : undefined} style={styles.bubble}>
          <Text style={styles.name}>{authorOf(comment)}</Text>
          <Text style={styles.date}>{longTime(comment.date)}</Text>
          <LongText selectable style={type.body}>
            {comment.description?.trim()}
          </LongText>
          {picture ? (
            <Pressable role="button" aria-label="ছবি দেখুন" onPress={() => showPictures([picture])}>
              <Image source={{uri: picture}} resizeMode="contain" style={styles.picture} />
            </Pressable>
          ) : null}
        </Pressable>
        <View style={styles.line}>
          <FBReaction kind={kind} post={comment} />
          {own ? <Link caption="Reply" onPress={() => onReply(comment)} /> : null}
          <ReactionSummary react={comment.react} />
        </View>
        {comment.comments && !(Array.isArray(comment.replys) && comment.replys.length) ? (
          <View style={styles.line}>
            <Link caption="View comments..." onPress={showReplies} />
            {loading ? <ActivityIndicator size="small" color={colors.accent} /> : null}
          </View>
        ) : null}
      </View>
    </View>
  );
}

/**
 * A text that acts as a button. hitSlop widens the area that takes the tap without moving its
 * neighbours.
 */
const Link = ({caption, onPress}: {caption: string; onPress: () => void}) => (
  <Pressable role="button" hitSlop={space.s} onPress={onPress} style={styles.link}>
    <Text style={styles.caption}>{caption}</Text>
  </Pressable>
);

/**
 * `reply` is laid over `row` and adds just the indent. The bubble is only as wide as its content,
 * and maxWidth keeps long texts within the column.
 */
const styles = StyleSheet.create({
  fill: {flex: 1, gap: space.xs},
  row: {flexDirection: 'row', gap: space.s},
  reply: {paddingLeft: space.xxl + space.m},
  bubble: {alignSelf: 'flex-start', maxWidth: '100%', padding: space.m, borderRadius: radius.m, backgroundColor: colors.white},
  name: {fontSize: font.body, fontWeight: 'bold', color: colors.text},
  date: {fontSize: font.tiny, color: colors.quiet},
  picture: {width: 200, height: 100},
  line: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  link: {minHeight: 32, justifyContent: 'center'},
  caption: {fontSize: font.small, fontWeight: '600', color: colors.accent},
});
