import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../core/ui/Button';
import {Field} from '../core/ui/Field';
import type {OwnField} from '../core/ui/Form';
import {colors, font, radius, space} from '../core/ui/tokens';

type Props = OwnField<string | undefined> & {
  name: string;
  add: string;
  /** Leaving the field adds what stands in it, too. */
  onLeave?: boolean;
};

const split = (text: unknown) =>
  String(text || '')
    .split(',')
    .map(word => word.trim())
    .filter(Boolean);

/** Where the form holds what is being typed: on a phone a tap sends the form before the field is left. */
const typing = (name: string) => `new_${name}`;
/** The words with the one that is still being typed. */
export const wordsIn = (values: Record<string, any>, name: string) =>
  values[typing(name)] ? [values[name], values[typing(name)]].flatMap(split).join(',') : values[name];

/** Words that are added one by one and kept as one text: "M,L,XL". */
export function WordList({name, label, values, set, disabled, add, onLeave}: Props) {
  const typed = values[typing(name)] ?? '';
  const take = () => typed && set({[name]: wordsIn(values, name), [typing(name)]: ''});
  return (
    <>
      <Field
        label={label}
        value={typed}
        onChange={text => set({[typing(name)]: text})}
        onLeave={onLeave ? take : undefined}
        disabled={disabled}
      />
      <View style={styles.words}>
        {split(values[name]).map((word, place) => (
          <Text key={place} style={styles.word}>
            {word}
          </Text>
        ))}
      </View>
      <Button small caption={add} disabled={disabled} onPress={take} />
    </>
  );
}

const styles = StyleSheet.create({
  words: {flexDirection: 'row', flexWrap: 'wrap', gap: space.s},
  word: {
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.s,
    fontSize: font.body,
    color: colors.white,
    backgroundColor: colors.accent,
  },
});
