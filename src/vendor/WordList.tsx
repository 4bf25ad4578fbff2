import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../core/ui/Button';
import {Field} from '../core/ui/Field';
import type {OwnField} from '../core/ui/Form';
import {colors, font, radius, space} from '../core/ui/tokens';

type Props = OwnField<string | undefined> & {
  add: string;
  /** Leaving the field adds what stands in it, too. */
  onLeave?: boolean;
};

/** Words that are added one by one and kept as one text: "M,L,XL". */
export function WordList({label, value, onChange, disabled, add, onLeave}: Props) {
  const [typed, setTyped] = useState('');
  const words = value ? value.split(',') : [];
  const take = () => {
    const word = typed.trim();
    setTyped('');
    if (word) onChange([...words, word].join(','));
  };
  return (
    <>
      <Field label={label} value={typed} onChange={setTyped} onLeave={onLeave ? take : undefined} disabled={disabled} />
      <View style={styles.words}>
        {words.map((word, place) => (
          <Text key={place} style={styles.word}>{word}</Text>
        ))}
      </View>
      <Button small caption={add} disabled={disabled} onPress={take} />
    </>
  );
}

const styles = StyleSheet.create({
  words: {flexDirection: 'row', flexWrap: 'wrap', gap: space.s},
  word: {paddingHorizontal: space.m, paddingVertical: space.xs, borderRadius: radius.s, fontSize: font.body, color: colors.white, backgroundColor: colors.accent},
});
