/*
 * Draws placeholders from Loader blocks for content that is still being fetched: two cards laid
 * out like posts, and five rows with faces for comments. FeedScreen shows the cards while its
 * first posts are awaited, except in the buySale feed.
 */
import {StyleSheet, View} from 'react-native';
import {Loader} from '../core/ui/Loader';
import {FaceRows} from '../core/ui/Skeleton';
import {colors, space} from '../core/ui/tokens';

/** Where posts will be. */
export const PinPostSkeleton = () =>
  [0, 1].map(card => (
    <View key={card} style={styles.card}>
      <View style={styles.author}>
        <Loader width={50} height={50} style={styles.round} />
        <View>
          <Loader width={200} height={10} />
          <Loader width={150} height={5} />
        </View>
      </View>
      <Loader width={200} height={10} />
      <Loader width={330} height={200} />
    </View>
  ));

/** Where comments will be. */
export const CommentSkeleton = () => <FaceRows rows={5} face={50} lines={[200, 140, 175]} />;

/**
 * A radius of 50 is more than half of the face's 50 by 50 block, which makes it a circle.
 */
const styles = StyleSheet.create({
  card: {
    marginBottom: space.s,
    padding: space.s,
    alignItems: 'flex-start',
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.white,
  },
  author: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  round: {borderRadius: 50},
});
