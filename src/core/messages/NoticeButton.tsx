/*
 * Draws the button for a notice board whose state and action come in as a prop; while the board is
 * busy a spinner takes the icon's place and the caption stays.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {ActivityIndicator, Pressable, StyleSheet, Text} from 'react-native';
import {colors, font, space} from '../ui/tokens';
import type {useNoticeBoard} from './useNoticeBoard';

/** Opens a board's newest notice again. Without one it stays away. */
export const NoticeButton = ({board: {notice, busy, open}}: {board: ReturnType<typeof useNoticeBoard>}) =>
  notice ? (
    <Pressable role="button" aria-label="নোটিশ দেখুন" onPress={open} style={styles.button}>
      {busy ? <ActivityIndicator color={colors.primary} /> : <Ionicons name="megaphone" size={24} color={colors.primary} />}
      <Text style={styles.caption}>নোটিশ দেখুন</Text>
    </Pressable>
  ) : null;

/**
 * The minimum height keeps the pressable area at 44 although the icon measures 24.
 */
const styles = StyleSheet.create({
  button: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.m},
  caption: {fontSize: font.small, fontWeight: '600', color: colors.text},
});
