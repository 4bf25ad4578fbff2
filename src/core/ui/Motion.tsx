import {useEffect, useState, type ReactNode} from 'react';
import {Animated, Easing, type StyleProp, type ViewStyle} from 'react-native';

export type MotionProps = {
  /** Where it comes from, fading in; its own place and size are where it ends. */
  from: {x?: number; y?: number; scale?: number};
  duration: number;
  /** Starts over for ever. */
  repeat?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Moves its content into place. The phone's drawing thread does it, however busy the app is. */
export function Motion({from: {x = 0, y = 0, scale = 1}, duration, repeat, style, children}: MotionProps) {
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const once = Animated.timing(time, {toValue: 1, duration, easing: Easing.out(Easing.ease), useNativeDriver: true});
    const motion = repeat ? Animated.loop(once) : once;
    motion.start();
    return () => motion.stop();
  }, [time, duration, repeat]);
  const between = (start: number, end: number) => time.interpolate({inputRange: [0, 1], outputRange: [start, end]});
  const transform = [{translateX: between(x, 0)}, {translateY: between(y, 0)}, {scale: between(scale, 1)}];
  return <Animated.View style={[style, {opacity: time, transform}]}>{children}</Animated.View>;
}
