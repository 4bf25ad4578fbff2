/*
 * Shows reactions and lets a member change their own. The button finds that one in `post.react`
 * and passes changes to react(), where no reaction means taking it back; the summary reads the
 * same field for everybody. The choice of other reactions is a sheet that answers through a
 * promise, so a long press can simply wait for it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import type {FeedPost} from '../core/posts/posts';
import {Image} from '../core/ui/Image';
import {once, present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {colors, space, type} from '../core/ui/tokens';
import {react} from './actions';
import type {Kind} from './kinds';
import {entriesOf, reactionOf, reactions, type Reaction} from './reactions';

/**
 * Each path is written out, as the bundler has to find it without running the code. The keys are
 * the names of the reactions. ReactionSign asks for own keys only, so a text such as "toString"
 * finds no picture.
 */
const pictures = {
  like: require('../../assets/reactIcon/like.gif'),
  love: require('../../assets/reactIcon/love2.png'),
  haha: require('../../assets/reactIcon/haha2.png'),
  yay: require('../../assets/reactIcon/smile2.png'),
  wow: require('../../assets/reactIcon/wow2.png'),
  sad: require('../../assets/reactIcon/sad2.png'),
  angry: require('../../assets/reactIcon/angry2.png'),
};

/** The sign of a reaction; nothing for one that the app doesn't know. */
export const ReactionSign = ({of, size}: {of?: string; size: number}) =>
  of && Object.hasOwn(pictures, of) ? (
    <Image source={pictures[of as Reaction]} aria-label={of} style={{width: size, height: size}} />
  ) : null;

/**
 * Gives the chosen reaction, or null when the sheet is closed without one.
 */
const choose = once(() =>
  present<Reaction | null>(close => (
    <Sheet open centred onClose={() => close(null)}>
      <View style={styles.choices}>
        {reactions.map(reaction => (
          <Pressable key={reaction} role="button" aria-label={reaction} onPress={() => close(reaction)}>
            <ReactionSign of={reaction} size={38} />
          </Pressable>
        ))}
      </View>
    </Sheet>
  )),
);

/** A member's reaction to a post or a comment: a tap likes it or takes the reaction back, a long press offers the others. */
export function FBReaction({kind, post}: {kind: Kind; post: FeedPost}) {
  const user = useUser();
  if (!user) return null;
  // Decides what a tap does: a member who has chosen "sad" takes it back by tapping, and only the
  // next tap gives "like".
  const own = reactionOf(post.react, user.id);
  const pick = async () => {
    const reaction = await choose();
    // Closing the sheet leaves the former reaction in place.
    if (reaction) await react(kind, post, reaction);
  };
  return (
    <Pressable
      role="button"
      aria-label="রিঅ্যাকশন"
      aria-selected={!!own}
      hitSlop={space.s}
      onPress={() => void react(kind, post, own ? undefined : 'like')}
      onLongPress={pick}
      style={styles.button}>
      {own ? <ReactionSign of={own} size={25} /> : <Ionicons name="thumbs-up-outline" size={20} color={colors.quiet} />}
    </Pressable>
  );
}

/** How everybody has reacted: a sign for each kind, and how many they are. */
export function ReactionSummary({react: text}: {react: FeedPost['react']}) {
  // Only the reactions count here, not whose they are. Two likes and one "sad" give two signs and
  // the number 3.
  const given = entriesOf(text).map(([, reaction]) => reaction);
  if (!given.length) return null;
  // The signs follow the order of `reactions`, not that in which they were given. One that the app
  // doesn't know gets no sign but is still in the number.
  return (
    <View style={styles.summary}>
      {reactions
        .filter(reaction => given.includes(reaction))
        .map(reaction => (
          <ReactionSign key={reaction} of={reaction} size={18} />
        ))}
      <Text style={type.quiet}>{given.length}</Text>
    </View>
  );
}

/**
 * A radius of 18 is just over half of 35, which makes the button round.
 */
const styles = StyleSheet.create({
  choices: {flexDirection: 'row', justifyContent: 'space-between'},
  button: {
    width: 35,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 18,
    borderColor: colors.border,
    backgroundColor: colors.white,
  },
  summary: {flexDirection: 'row', alignItems: 'center', gap: 2},
});
