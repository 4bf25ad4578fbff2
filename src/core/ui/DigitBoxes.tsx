import {useEffect, useRef} from 'react';
import {Pressable, StyleSheet, Text, TextInput, View} from 'react-native';
import {plainNumber} from './mobileNumber';
import {colors, font, radius, space} from './tokens';

type Props = {
  label: string;
  length: number;
  value: string;
  onChange: (digits: string) => void;
  /** Called once all digits are there. */
  onFull?: (digits: string) => void;
  secret?: boolean;
  /** A code that was found wrong: the next digit begins another one. */
  refused?: string;
  /** Takes no digit meanwhile; the keyboard stays. */
  disabled?: boolean;
};

/** A code, one box for each digit. One input lies over them, so that pasting and the phone's own filling work. */
export function DigitBoxes({label, length, value, onChange, onFull, secret, refused, disabled}: Props) {
  const input = useRef<TextInput>(null);
  const empty = value === '';
  useEffect(() => {
    // A phone brings up no keyboard for a dialog that is only just opening. Emptied boxes want another code.
    const opened = setTimeout(() => input.current?.focus(), 150);
    return () => clearTimeout(opened);
  }, [empty]);

  const typed = (text: string) => {
    if (disabled) return;
    const entered = plainNumber(text);
    // On a slow phone a refused code may still stand in the input when the next one has been begun.
    const onto = !!refused && entered.length > length && entered.startsWith(refused);
    const digits = entered
      .slice(onto ? length : 0)
      .replace(/\D/g, '')
      .slice(0, length);
    onChange(digits);
    if (digits.length === length && digits !== value) onFull?.(digits);
  };
  const focus = () => input.current?.focus();
  // A screen reader is to find the input, not a nameless control around it. A browser that has opened a dialog gives the focus to that.
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={focus} onFocus={focus} style={styles.row}>
      {Array.from({length}, (_, place) => (
        <View key={place} style={[styles.box, place === value.length && styles.next]}>
          <Text style={styles.digit}>{value[place] && (secret ? '•' : value[place])}</Text>
        </View>
      ))}
      <TextInput
        ref={input}
        aria-label={label}
        value={value}
        onChangeText={typed}
        caretHidden
        secureTextEntry={secret}
        keyboardType="number-pad"
        autoComplete={secret ? 'off' : 'sms-otp'}
        style={styles.input}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'center', gap: space.s},
  box: {
    flex: 1,
    maxWidth: 44,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.s,
    borderColor: colors.border,
    backgroundColor: colors.white,
  },
  next: {borderWidth: 2, borderColor: colors.accent},
  digit: {fontSize: font.large, fontWeight: 'bold', color: colors.text},
  // The tiny text leaves a tap no place but its end to put the caret.
  input: {...StyleSheet.absoluteFill, fontSize: 1, opacity: 0.02, outlineWidth: 0, outlineStyle: 'solid', color: 'transparent'},
});
