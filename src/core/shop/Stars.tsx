import Ionicons from '@expo/vector-icons/Ionicons';
import {StyleSheet, View} from 'react-native';
import {colors, space} from '../ui/tokens';

/** Whole stars for a rating or an average, halves up; null for what is none from 0 to 5. */
export function starsOf(rating: unknown) {
  const stars = rating === '' || rating === null ? NaN : Math.round(Number(rating));
  return stars >= 0 && stars <= 5 ? stars : null;
}

/** Five stars, as many of them gold as somebody gave. */
export function Stars({stars, size = 12}: {stars: unknown; size?: number}) {
  const gold = starsOf(stars);
  if (gold === null) return null;
  return (
    <View role="img" aria-label={`★ ${gold}/5`} style={styles.row}>
      {[1, 2, 3, 4, 5].map(place => (
        <Ionicons key={place} name="star" size={size} color={place <= gold ? '#FFC107' : colors.border} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({row: {flexDirection: 'row', gap: space.xs / 2}});
