import Ionicons from '@expo/vector-icons/Ionicons';
import {ActivityIndicator, Keyboard, Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {colors, font, radius, space} from './tokens';

type Props = {
  caption: string;
  onPress?: () => void;
  /** Wants to be held for half a second; a tap does nothing. */
  longPress?: boolean;
  /** Leads on: an arrow stands behind the caption. */
  arrow?: boolean;
  /** Shows that it's at work, and takes no tap meanwhile. */
  busy?: boolean;
  disabled?: boolean;
  /** For a list's rows. */
  small?: boolean;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

export function Button({caption, onPress, longPress, arrow, busy, disabled, small, color = colors.accent, style}: Props) {
  const press = () => {
    // On a phone a tap doesn't leave the field, which says only then what is wrong with it.
    Keyboard.dismiss();
    onPress?.();
  };
  return (
    <Pressable
      role="button"
      aria-busy={busy}
      disabled={busy || disabled}
      {...(longPress ? {onLongPress: press, delayLongPress: 500} : {onPress: press})}
      style={({pressed}) => [styles.button, small && styles.small, {backgroundColor: color}, (pressed || disabled) && styles.faded, style]}>
      {busy ? <ActivityIndicator size="small" color={colors.white} /> : null}
      <Text style={[styles.caption, small && styles.smallCaption]}>{caption}</Text>
      {arrow ? <Ionicons name="arrow-forward" size={20} color={colors.white} /> : null}
    </Pressable>
  );
}

/** Buttons side by side, equally wide. */
export const Buttons = ({row}: {row: readonly Props[]}) => (
  <View style={styles.row}>
    {row.map(button => (
      <Button key={button.caption} {...button} style={styles.part} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: space.m},
  part: {flex: 1, paddingHorizontal: space.s},
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingVertical: space.xs,
    paddingHorizontal: space.xl,
    borderRadius: radius.m,
  },
  small: {minHeight: 40, paddingHorizontal: space.m, borderRadius: radius.s},
  smallCaption: {fontSize: font.small},
  faded: {opacity: 0.6},
  caption: {flexShrink: 1, textAlign: 'center', fontSize: font.title, fontWeight: 'bold', color: colors.white},
});
