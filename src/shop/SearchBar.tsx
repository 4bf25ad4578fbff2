/*
 * Draws a button in the shape of a search box that opens the search screen. Nothing is typed here:
 * text shows what was searched before, and without it the label stands in as a quiet hint. A ptype
 * is passed on, so that the search can keep to it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {colors, depth, radius, space, type} from '../core/ui/tokens';

/** Looks like a search box, and leads to the search. */
export const SearchBar = ({text, label = 'প্রোডাক্ট সার্চ', ptype}: {text?: string; label?: string; ptype?: string}) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={() => openRoute('KivoShopSearchScreen', ptype ? {ptype} : undefined)}
    style={styles.bar}>
    <Ionicons name="search-outline" size={20} color={colors.quiet} />
    <Text numberOfLines={1} style={[type.body, !text && styles.hint]}>
      {text || label}
    </Text>
  </Pressable>
);

/**
 * A minimum height lets the bar grow with a larger system font.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    margin: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.white,
    ...depth.card,
  },
  hint: {color: colors.quiet},
});
