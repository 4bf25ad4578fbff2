import {StyleSheet, View} from 'react-native';
import {Loader} from '../core/ui/Loader';
import {colors, space} from '../core/ui/tokens';

/** Where posts will be. */
export const PinPostSkeleton = () => [0, 1].map(card => (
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
export const CommentSkeleton = () => (
  <View style={styles.comments}>
    {[0, 1, 2, 3, 4].map(row => (
      <View key={row} style={styles.author}>
        <Loader width={50} height={50} style={styles.round} />
        <View style={styles.bubble}>
          {[200, 140, 175].map(width => <Loader key={width} width={width} height={8} />)}
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: {marginBottom: space.s, padding: space.s, alignItems: 'flex-start', borderWidth: 1, borderColor: colors.line, backgroundColor: colors.white},
  comments: {flexGrow: 1, gap: space.m, padding: space.m, backgroundColor: colors.white},
  author: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  round: {borderRadius: 50},
  bubble: {padding: space.s, alignItems: 'flex-start', borderWidth: 1, borderRadius: 10, borderColor: colors.line},
});
