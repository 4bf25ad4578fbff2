/*
 * Draws a rating the parent owns: a tap only reports its number through `onChange`, and the stars
 * change once a new `value` comes back. With 3, the first three are gold but just the third counts
 * as checked; with 0, none is gold and the sentence below is left out.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {OwnField} from './Form';
import {colors, space, type} from './tokens';

/** Lets somebody give one to five stars. `to` names in a sentence what gets them. */
export const StarField = ({label, value, onChange, disabled, to = ''}: OwnField<number> & {to?: string}) => (
  <View style={styles.field}>
    <Text style={type.body}>{label}</Text>
    <View role="radiogroup" aria-label={label} style={styles.stars}>
      {[1, 2, 3, 4, 5].map(stars => (
        <Pressable
          key={stars}
          role="radio"
          aria-label={`${stars} ★`}
          aria-checked={stars === value}
          disabled={disabled}
          hitSlop={space.xs}
          onPress={() => onChange(stars)}>
          <Ionicons name="star" size={36} color={stars <= value ? 'gold' : colors.border} />
        </Pressable>
      ))}
    </View>
    {value ? <Text style={type.quiet}>{`আপনি ${to}${value} ষ্টার দিয়েছেন`}</Text> : null}
  </View>
);

/**
 * The gap takes in the `hitSlop` of both neighbouring stars; narrower than twice that, their touch
 * areas would overlap.
 */
const styles = StyleSheet.create({field: {alignItems: 'center', gap: space.s}, stars: {flexDirection: 'row', gap: space.m}});
