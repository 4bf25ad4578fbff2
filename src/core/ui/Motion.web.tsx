/*
 * Fades and moves its content in through a CSS animation, with no script for the single frames.
 */
import {useState} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';
import type {MotionProps} from './Motion';

/** The browser moves it by itself. */
export function Motion({from: {x = 0, y = 0, scale = 1}, duration, repeat, style, children}: MotionProps) {
  // Built at the first render only, so later props don't change it. Having no `to` keyframe, it
  // ends at the element's own style.
  const [{motion}] = useState(() =>
    StyleSheet.create({
      motion: {
        animationKeyframes: {from: {opacity: 0, transform: `translate(${x}px, ${y}px) scale(${scale})`}},
        animationDuration: `${duration}ms`,
        animationTimingFunction: 'ease-out',
        animationIterationCount: repeat ? 'infinite' : 1,
      } as ViewStyle,
    }),
  );
  return <View style={[style, motion]}>{children}</View>;
}
