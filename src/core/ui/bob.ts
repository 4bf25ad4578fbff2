import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

/** Down with a bounce and up again: where it stands at which percent of the time. */
export const bob = [
  [0, 0],
  [18, 4],
  [27, 3],
  [36, 4],
  [50, 4],
  [68, 0],
  [77, 1],
  [86, 0],
  [100, 0],
];
export const DURATION = 4000;

export type BobbingProps = {still?: boolean; delay: number; style: StyleProp<ViewStyle>; children: ReactNode};
