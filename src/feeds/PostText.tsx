/*
 * Draws the text part of a card in the two forms that PostCard chooses between: the start of the
 * description with a preview of its link, or a headline with a price where the kind has one. A
 * post without a price shows a dash in its place.
 */
import {Pressable, StyleSheet, Text} from 'react-native';
import type {FeedPost} from '../core/posts/posts';
import {beginningOf, withoutLinks} from '../core/ui/texts';
import {colors, font, type} from '../core/ui/tokens';
import type {Kind} from './kinds';
import {MetaPreview} from './MetaPreview';

type Props = {kind: Kind; post: FeedPost; onPress: () => void};

/** What a business post says, as far as its card shows it. */
export function Told({post, onPress}: Omit<Props, 'kind'>) {
  // A description that is nothing but a link is empty after this, and the text block is left out.
  // MetaPreview gets the untouched description, because it has to find the link in it.
  const text = withoutLinks(post.description).trim();
  return (
    <>
      {text ? (
        <Pressable role="link" onPress={onPress}>
          <Text numberOfLines={4} style={type.body}>
            {beginningOf(text)}
          </Text>
          <Text style={styles.details}>...বিস্তারিত দেখুন</Text>
        </Pressable>
      ) : null}
      <MetaPreview text={post.description} />
    </>
  );
}

/** What is offered or wanted. */
export const Headline = ({kind, post, onPress}: Props) => (
  <Pressable role="link" onPress={onPress}>
    <Text style={styles.headline}>
      {beginningOf(post.head)}
      <Text style={styles.more}>... See More</Text>
    </Text>
    {kind.priced ? <Text style={styles.price}>{beginningOf(`Tk ${post.price ?? '–'}`)}</Text> : null}
  </Pressable>
);

/**
 * A Text inside another inherits its style, so the weight has to be set back to normal within the
 * bold headline.
 */
const styles = StyleSheet.create({
  details: {fontSize: font.small, color: colors.accent},
  more: {...type.quiet, fontWeight: 'normal'},
  headline: {fontSize: font.header, fontWeight: 'bold', color: colors.primary},
  price: {fontSize: font.title, fontWeight: 'bold', color: colors.accent},
});
