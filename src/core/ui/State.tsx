import {StyleSheet, Text} from 'react-native';
import {colors, font, radius, space} from './tokens';

/** How a state looks, whatever it's called: somebody still has to act, it ended well, it ended badly, it's settled for good, or none of these. */
export const tones = {waiting: '#B45309', done: colors.good, refused: '#C62828', settled: colors.accent, neutral: colors.quiet} as const;
export type Tone = keyof typeof tones;
export type State = readonly [word: string, tone: Tone];

/** How far an order, a request or a ticket is. */
export const StateTag = ({state: [word, tone]}: {state: State}) => (
  <Text style={[styles.tag, {color: tones[tone], borderColor: tones[tone]}]}>{word}</Text>
);

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: radius.m,
    fontSize: font.small,
    fontWeight: '600',
  },
});
