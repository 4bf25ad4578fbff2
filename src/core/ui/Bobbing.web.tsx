import {StyleSheet, View, type ViewStyle} from 'react-native';
import {bob, DURATION, type BobbingProps} from './bob';

const calm = matchMedia('(prefers-reduced-motion: reduce)').matches;

/** The browser moves it by itself: the phone's engine for it would be a quarter of what the first screen loads. */
export const Bobbing = ({still, delay, style, children}: BobbingProps) => (
  <View style={[style, !calm && !still && [styles.motion, {animationDelay: `${delay}ms`} as ViewStyle]]}>{children}</View>
);

const styles = StyleSheet.create({
  motion: {
    animationKeyframes: Object.fromEntries(bob.map(([at, y]) => [`${at}%`, {transform: `translateY(${y}px)`}])),
    animationDuration: `${DURATION}ms`,
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
