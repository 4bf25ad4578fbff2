import {useRef} from 'react';
import {Pressable, StyleSheet, Text, TextInput, View} from 'react-native';
import {plainNumber} from './Field';
import {colors, font, radius, space} from './tokens';

type Props = {
  label: string;
  length: number;
  value: string;
  onChange: (digits: string) => void;
  /** Called once all digits are there. */
  onFull?: (digits: string) => void;
  secret?: boolean;
  disabled?: boolean;
};

/** A code, one box for each digit. One input lies over them, so that pasting and the phone's own filling work. */
export function DigitBoxes({label, length, value, onChange, onFull, secret, disabled}: Props) {
  const input = useRef<TextInput>(null);
  const typed = (text: string) => {
    const digits = plainNumber(text).replace(/\D/g, '').slice(0, length);
    onChange(digits);
    if (digits.length === length && digits !== value) onFull?.(digits);
  };
  return (
    <Pressable tabIndex={-1} onPress={() => input.current?.focus()} style={styles.row}>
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
        editable={!disabled}
        autoFocus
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
  input: {...StyleSheet.absoluteFill, opacity: 0.02, outlineWidth: 0, outlineStyle: 'solid', color: 'transparent'},
});
