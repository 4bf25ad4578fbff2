/*
 * Draws progress along a scale: FillBar is the bar with a text on it, and StarBar lets it scroll
 * sideways and sets stars above it. Stars and filling are both placed at steps times `unit`, so
 * the filling ends below a star just when its step is reached. Nothing is kept between renders;
 * all of it follows from the props.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactNode} from 'react';
import {Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {colors, radius, space, type} from '../core/ui/tokens';

const STAR = 24;
/** Room for what is written beside the last star. */
const BEYOND = 90;

/** What has been reached of something, as a bar that fills up; `part` goes from 0 to 1. */
export const FillBar = ({part, width, children}: {part: number; width?: number; children: ReactNode}) => (
  <View style={[styles.bar, {width}]}>
    <View style={[styles.filled, {width: `${100 * Math.min(1, Math.max(0, part || 0))}%`}]} />
    <Text style={styles.text}>{children}</Text>
  </View>
);

/**
 * `at` is counted in steps, like `reached` and `total`, and not in width.
 */
type Star = {key: string | number; at: number; caption: string; onPress: () => unknown};
type Props = {
  /** How wide a step is. */
  unit: number;
  /**
   * May be NaN when the server sends no figure: then no star counts as reached and the bar stays
   * empty.
   */
  reached: number;
  total: number;
  /** Only the reached ones are gold and can be pressed. */
  stars: readonly Star[];
  children: ReactNode;
};

/** A long scale with a star where something can be had. */
export function StarBar({unit, reached, total, stars, children}: Props) {
  // The 20 let the bar run a little past the last step: 5 steps of 60 give 320. The sum is worked
  // out before `||`, so the 0 stands in for NaN when there is no total.
  const width = total * unit + 20 || 0;
  // The filled part is taken from the width, not from the total: 2 steps of 60 in 320 are 37.5%,
  // which is 120 wide and ends at step 2, while 2 of 5 would be 40% and end at 128. With a width
  // of 0 the division gives NaN or Infinity, which FillBar turns into empty or full.
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      <View style={{width: width + BEYOND}}>
        {stars.length ? (
          <View style={styles.stars}>
            {stars.map(({key, at, caption, onPress}) => {
              const there = reached >= at;
              // Half a star is taken off so that its middle is on the step: step 3 at 60 gives 180
              // - 12 = 168. Math.max keeps a star at step 0 from starting at -12, outside the
              // scale.
              return (
                <View key={key} style={[styles.star, {left: Math.max(0, at * unit - STAR / 2)}]}>
                  {there ? (
                    <Pressable role="button" hitSlop={space.s} onPress={() => void onPress()} style={styles.caption}>
                      <Text style={styles.captionText}>{caption}</Text>
                    </Pressable>
                  ) : null}
                  <Ionicons name="star" size={STAR} color={there ? 'gold' : colors.white} style={styles.icon} />
                </View>
              );
            })}
          </View>
        ) : null}
        <FillBar part={(reached * unit) / width} width={width}>
          {children}
        </FillBar>
      </View>
    </ScrollView>
  );
}

/**
 * 'flex-start' keeps the icon at the left end of its box; centred, a long caption would push the
 * star away from its step. `overflow` clips the square filling to the bar's round corners.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 32,
    justifyContent: 'center',
    borderRadius: radius.l,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  filled: {position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: colors.highlight},
  text: {...type.quiet, paddingHorizontal: space.m, color: colors.text},
  stars: {height: 60},
  star: {position: 'absolute', bottom: 0, alignItems: 'flex-start'},
  caption: {minHeight: 30, justifyContent: 'center', paddingHorizontal: space.s, borderRadius: radius.s, backgroundColor: colors.accent},
  captionText: {...type.quiet, fontWeight: 'bold', color: colors.white},
  icon: {textShadowColor: colors.quiet, textShadowRadius: 2},
});
