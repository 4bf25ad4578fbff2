import Ionicons from '@expo/vector-icons/Ionicons';
import {createContext, useContext, useEffect, useRef, useState, type ComponentProps, type ReactNode} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, Text, TextInput, View, type TextInputProps} from 'react-native';
import {ComeIntoView} from './Scroll';
import {mobileNumber, plainNumber} from './mobileNumber';
import {colors, font, radius, space, type} from './tokens';
import {useAction} from './useAction';

export type IconName = ComponentProps<typeof Ionicons>['name'];

type FrameProps = {label?: string; icon?: IconName; hint?: string; good?: boolean; active?: boolean; children: ReactNode};

/** Counts the submits for the first field that lacks something, so that its hint comes into view each time; 0 for the others. */
export const Sought = createContext(0);

/** Says below a field what's wrong with it. */
export function Hint({text}: {text: string}) {
  const line = useRef<Text>(null);
  const sought = useContext(Sought);
  const come = useContext(ComeIntoView);
  useEffect(() => {
    if (sought) come(line);
  }, [sought, come]);
  return (
    <Text ref={line} role="alert" style={styles.hint}>
      {text}
    </Text>
  );
}

/** What surrounds every input: its label and icon, a tick when it's right, a red line when it isn't. */
export const FieldFrame = ({label, icon, hint, good, active, children}: FrameProps) => (
  <View style={styles.field}>
    {label ? <Text style={type.quiet}>{label}</Text> : null}
    <View style={[styles.frame, active && styles.active, hint ? styles.wrong : null]}>
      {icon ? <Ionicons name={icon} size={20} color={colors.accent} /> : null}
      {children}
      {good ? <Ionicons name="checkmark-circle" size={20} color={colors.good} accessibilityLabel="ঠিক আছে" /> : null}
    </View>
    {hint ? <Hint text={hint} /> : null}
  </View>
);

export type TextKind = 'text' | 'numeric' | 'digits' | 'amount' | 'phone' | 'email' | 'secret' | 'pin' | 'long';

const kinds: Record<TextKind, TextInputProps> = {
  text: {},
  /** Written as the person likes, mostly with digits, such as a date. */
  numeric: {keyboardType: 'numeric'},
  digits: {keyboardType: 'number-pad'},
  amount: {keyboardType: 'decimal-pad', maxLength: 15},
  phone: {keyboardType: 'phone-pad', autoComplete: 'tel'},
  email: {keyboardType: 'email-address', autoCapitalize: 'none', autoComplete: 'email'},
  secret: {secureTextEntry: true, autoCapitalize: 'none', autoCorrect: false},
  pin: {secureTextEntry: true, keyboardType: 'number-pad', autoComplete: 'off'},
  long: {multiline: true, textAlignVertical: 'top'},
};

const cleaned: Partial<Record<TextKind, (text: string) => string>> = {
  digits: plainNumber,
  amount: plainNumber,
  pin: plainNumber,
  phone: mobileNumber,
};

export type FieldProps = {
  label: string;
  value: string;
  onChange: (value: string) => void;
  /** The keyboard's own button, for a search. */
  onSubmit?: () => void;
  kind?: TextKind;
  icon?: IconName;
  placeholder?: string;
  /** Whether what was typed will do; shown by a tick at once, by the hint when the person has left the field. */
  rule?: (value: string) => boolean;
  hint?: string;
  /** What a server said of the value, which counts more than the rule. */
  verdict?: boolean;
  /** Called with the value when the person has left the field. */
  onLeave?: (value: string) => void;
  /** Keeps the label for screen readers alone, where the placeholder already says it. */
  quietLabel?: boolean;
  /** A button at the field's end, such as the phone book's. It's busy until that is done, and tells how it failed. */
  end?: {icon: IconName; label: string; onPress: () => unknown};
  disabled?: boolean;
  maxLength?: number;
  /** Has the keyboard open with the screen. */
  autoFocus?: boolean;
};

/** One line, or some, of typed text. */
export function Field({
  label,
  value,
  onChange,
  onSubmit,
  kind = 'text',
  icon,
  placeholder,
  rule,
  hint,
  verdict,
  onLeave,
  quietLabel,
  end,
  disabled,
  maxLength,
  autoFocus,
}: FieldProps) {
  const [left, setLeft] = useState<string>();
  const [shown, setShown] = useState(false);
  const [active, setActive] = useState(false);
  const right = verdict ?? rule?.(value) ?? true;
  const good = verdict ?? (!!rule && right && value !== '');
  // A form that has been emptied since then is a new one.
  const judged = left === '' || (left !== undefined && value !== '');
  const wrong = !right && (judged || verdict === false);
  const secret = kind === 'secret' || kind === 'pin';
  const leave = () => {
    setActive(false);
    setLeft(value);
    onLeave?.(value);
  };
  return (
    <FieldFrame label={quietLabel ? undefined : label} icon={icon} good={good} active={active} hint={wrong ? hint : undefined}>
      <TextInput
        aria-label={label}
        value={value}
        onChangeText={text => onChange(cleaned[kind]?.(text) ?? text)}
        onFocus={() => setActive(true)}
        onBlur={leave}
        onSubmitEditing={onSubmit}
        returnKeyType={onSubmit && 'search'}
        editable={!disabled}
        autoFocus={autoFocus}
        placeholder={placeholder ?? (quietLabel ? label : undefined)}
        placeholderTextColor={colors.quiet}
        {...kinds[kind]}
        {...(maxLength && {maxLength})}
        secureTextEntry={secret && !shown}
        style={[styles.input, kind === 'long' && styles.long]}
      />
      {secret ? (
        <Pressable role="button" aria-label={shown ? 'লুকান' : 'দেখান'} hitSlop={space.m} onPress={() => setShown(!shown)}>
          <Ionicons name={shown ? 'eye-outline' : 'eye-off-outline'} size={20} color={colors.quiet} />
        </Pressable>
      ) : null}
      {end ? <EndButton {...end} disabled={disabled} /> : null}
    </FieldFrame>
  );
}

function EndButton({icon, label, onPress, disabled}: NonNullable<FieldProps['end']> & {disabled?: boolean}) {
  const [press, busy] = useAction(async () => onPress());
  return (
    <Pressable role="button" aria-label={label} aria-busy={busy} hitSlop={space.m} disabled={disabled || busy} onPress={press}>
      {busy ? <ActivityIndicator color={colors.accent} /> : <Ionicons name={icon} size={24} color={colors.accent} />}
    </Pressable>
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
  active: {borderColor: colors.accent},
  wrong: {borderColor: colors.danger},
  hint: {fontSize: font.tiny, color: colors.danger},
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 46,
    padding: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontSize: font.title,
    color: colors.text,
  },
  long: {minHeight: 110, paddingVertical: space.m},
});
