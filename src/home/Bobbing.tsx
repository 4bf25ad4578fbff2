import Animated, {useReducedMotion} from 'react-native-reanimated';
import {bob, DURATION, type BobbingProps} from './bob';

const animationName = Object.fromEntries(bob.map(([at, y]) => [`${at}%`, {transform: [{translateY: y}]}]));
const motion = {animationName, animationDuration: DURATION, animationIterationCount: 'infinite'} as const;

/** Moves its content up and down for ever. The phone's own engine does it, not the app. */
export function Bobbing({still, delay, style, children}: BobbingProps) {
  const calm = useReducedMotion() || still;
  return <Animated.View style={[style, !calm && {...motion, animationDelay: delay}]}>{children}</Animated.View>;
}
