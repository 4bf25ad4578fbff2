import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {Animated, Easing} from 'react-native';
import {useReducedMotion} from 'react-native-reanimated';
import {bob, DURATION, type BobbingProps} from './bob';

const places = {inputRange: bob.map(([at]) => at / 100), outputRange: bob.map(([, y]) => y)};

/** Moves its content up and down while the screen is in view. The phone's drawing thread does it, however busy the app is. */
export function Bobbing({still, delay, style, children}: BobbingProps) {
  const calm = useReducedMotion() || still;
  const [time] = useState(() => new Animated.Value(0));
  useFocusEffect(
    useCallback(() => {
      if (calm) return;
      const motion = Animated.loop(Animated.timing(time, {toValue: 1, duration: DURATION, easing: Easing.linear, useNativeDriver: true}));
      const timer = setTimeout(() => motion.start(), delay);
      return () => {
        clearTimeout(timer);
        motion.stop();
      };
    }, [calm, delay, time]),
  );
  return <Animated.View style={[style, {transform: [{translateY: time.interpolate(places)}]}]}>{children}</Animated.View>;
}
