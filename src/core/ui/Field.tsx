import Ionicons from '@expo/vector-icons/Ionicons';
import {useState, type ComponentProps, type ReactNode} from 'react';
import {Pressable, StyleSheet, Text, TextInput, View, type TextInputProps} from 'react-native';
import {colors, font, radius, space, type} from './tokens';

export type IconName = ComponentProps<typeof Ionicons>['name'];

type FrameProps = {label?: string; icon?: IconName; hint?: string; good?: boolean; children: ReactNode};

/** What surrounds every input: its label and icon, a tick when it's right, a red line when it isn't. */
export const FieldFrame = ({label, icon, hint, good, children}: FrameProps) => (
  <View style={styles.field}>
    {label ? <Text style={type.quiet}>{label}</Text> : null}
    <View style={[styles.frame, hint ? styles.wrong : null]}>
      {icon ? <Ionicons name={icon} size={20} color={colors.accent} /> : null}
      {children}
      {good ? <Ionicons name="checkmark-circle" size={20} color="green" accessibilityLabel="ঠিক আছে" /> : null}
    </View>
    {hint ? <Text role="alert" style={styles.hint}>{hint}</Text> : null}
  </View>
);

export type TextKind = 'text' | 'digits' | 'amount' | 'phone' | 'email' | 'secret' | 'long';

const kinds: Record<TextKind, TextInputProps> = {
  text: {},
  digits: {keyboardType: 'number-pad'},
  amount: {keyboardType: 'decimal-pad', maxLength: 15},
  phone: {keyboardType: 'phone-pad', autoComplete: 'tel', maxLength: 11},
  email: {keyboardType: 'email-address', autoCapitalize: 'none', autoComplete: 'email'},
  secret: {secureTextEntry: true, autoCapitalize: 'none', autoCorrect: false},
  long: {multiline: true, textAlignVertical: 'top'},
};

export type FieldProps = {
  label: string;
  value: string;
  onChange: (value: string) => void;
  kind?: TextKind;
  icon?: IconName;
  placeholder?: string;
  /** Whether what was typed will do; shown by a tick at once, by the hint when the person has left the field. */
  rule?: (value: string) => boolean;
  hint?: string;
  /** Keeps the label for screen readers alone, where the placeholder already says it. */
  quietLabel?: boolean;
  disabled?: boolean;
  maxLength?: number;
};

/** One line, or some, of typed text. */
export function Field({label, value, onChange, kind = 'text', icon, placeholder, rule, hint, quietLabel, disabled, maxLength}: FieldProps) {
  const [left, setLeft] = useState(false);
  const [shown, setShown] = useState(false);
  const good = value !== '' && (rule?.(value) ?? false);
  return (
    <FieldFrame label={quietLabel ? undefined : label} icon={icon} good={good} hint={left && rule && !good ? hint : undefined}>
      <TextInput
        aria-label={label}
        value={value}
        onChangeText={onChange}
        onBlur={() => setLeft(true)}
        editable={!disabled}
        placeholder={placeholder ?? (quietLabel ? label : undefined)}
        placeholderTextColor={colors.quiet}
        {...kinds[kind]}
        {...(maxLength && {maxLength})}
        secureTextEntry={kind === 'secret' && !shown}
        style={[styles.input, kind === 'long' && styles.long]}
      />
      {kind === 'secret' ? (
        <Pressable role="button" aria-label={shown ? 'লুকান' : 'দেখান'} hitSlop={space.m} onPress={() => setShown(!shown)}>
          <Ionicons name={shown ? 'eye-outline' : 'eye-off-outline'} size={20} color={colors.quiet} />
        </Pressable>
      ) : null}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  field: {gap: space.xs},
  frame: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderRadius: radius.s,
    borderColor: colors.border,
    backgroundColor: colors.white,
  },
  wrong: {borderColor: colors.danger},
  hint: {fontSize: font.tiny, color: colors.danger},
  input: {flex: 1, minWidth: 0, minHeight: 46, padding: 0, fontSize: font.title, color: colors.text},
  long: {minHeight: 110, paddingVertical: space.m},
});
