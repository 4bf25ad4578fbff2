import {ActivityIndicator, Pressable, StyleSheet, Text, type StyleProp, type ViewStyle} from 'react-native';
import {colors, font, radius, space} from './tokens';

type Props = {
  caption: string;
  onPress?: () => void;
  /** Shows that it's at work, and takes no tap meanwhile. */
  busy?: boolean;
  disabled?: boolean;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

export const Button = ({caption, onPress, busy, disabled, color = colors.accent, style}: Props) => (
  <Pressable
    role="button"
    aria-busy={busy}
    disabled={busy || disabled}
    onPress={onPress}
    style={({pressed}) => [styles.button, {backgroundColor: color}, (pressed || disabled) && styles.faded, style]}>
    {busy ? <ActivityIndicator size="small" color={colors.white} /> : null}
    <Text style={styles.caption}>{caption}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.xl,
    borderRadius: radius.m,
  },
  faded: {opacity: 0.6},
  caption: {fontSize: font.title, fontWeight: 'bold', color: colors.white},
});
