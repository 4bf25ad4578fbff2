/*
 * Stacks an optional heading and the children in a padded box; the caller's `style` comes last in
 * the array, so it overrides the box's own spacing, colour or shadow.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {colors, depth, radius, space, type} from './tokens';

/** A white box on the screen's grey. */
export const Card = ({title, children, style}: {title?: string; children?: ReactNode; style?: StyleProp<ViewStyle>}) => (
  <View style={[styles.card, style]}>
    {title ? (
      <Text role="heading" style={type.title}>
        {title}
      </Text>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {gap: space.m, padding: space.l, borderRadius: radius.m, backgroundColor: colors.white, ...depth.card},
});
