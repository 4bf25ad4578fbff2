import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {colors, font, radius, space, type} from '../core/ui/tokens';
import type {Slot} from './records';
import {standingOf, type Standing} from './schedule';

const words: Record<Standing, string> = {free: 'সময় নির্বাচন করুন', taken: 'অলরেডি বুকিং', over: 'বুকিং সময় শেষ'};

/** A time of the chosen day, and whether it can be had. */
export function SlotCard({slot, on, choose}: {slot: Slot; on: boolean; choose: () => void}) {
  const standing = standingOf(slot);
  const free = standing === 'free';
  return (
    <Pressable
      role="radio"
      aria-checked={on}
      disabled={!free}
      onPress={choose}
      style={[styles.slot, !free && styles.past, on && styles.chosen]}>
      <View style={styles.line}>
        <Ionicons name="time-outline" size={16} color={free ? colors.white : colors.quiet} />
        <Text style={[styles.word, !free && styles.grey]}>{words[standing]}</Text>
      </View>
      <Text style={[styles.time, !free && styles.grey]}>{slot.schedule_time}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  slot: {gap: space.xs, padding: space.m, borderRadius: radius.m, backgroundColor: colors.accent},
  past: {backgroundColor: colors.border},
  chosen: {backgroundColor: colors.primary},
  line: {flexDirection: 'row', alignItems: 'center', gap: space.xs},
  word: {fontSize: font.tiny, color: colors.white},
  time: {...type.title, color: colors.white},
  grey: {color: colors.quiet},
});
