import {useEffect} from 'react';
import {Platform, StyleSheet, View} from 'react-native';
import {useElapsed} from './useElapsed';

/** Within how many milliseconds, and how near, the second tap of a double one comes. A dialog may count from below the status bar. */
const SOON = 400,
  NEAR = 60;

type Tap = {x: number; y: number; at: number};
let last: Tap = {x: 0, y: 0, at: -Infinity};
let changed = false;

/** For whatever opens, closes or goes: something else lies under the finger now, such as the next row with its cross. */
export const catchStrayTap = () => void (changed = true);

/** Whether a tap was meant for what the one before has changed. So may be all that follow it at once. */
export function isStray(tap: Tap) {
  const stray = changed && tap.at - last.at < SOON && Math.hypot(tap.x - last.x, tap.y - last.y) < NEAR;
  changed = stray;
  last = tap;
  return stray;
}

const MOMENT = [SOON / 1000];

/**
 * Lies over a dialog in its first moment and takes the taps: the second one of a double tap was meant for what lay there
 * before, and would answer what nobody has read. Nor does it press what lies below, once the dialog has closed; `open`
 * where that is kept. The back key and screen readers get past it.
 */
export function StrayTaps({open = true}: {open?: boolean}) {
  useEffect(() => (open ? catchStrayTap : undefined), [open]);
  return useElapsed(MOMENT) ? null : <View aria-hidden onStartShouldSetResponder={() => true} style={styles.layer} />;
}

// A phone hands taps to what is raised highest.
const styles = StyleSheet.create({layer: {...StyleSheet.absoluteFill, ...(Platform.OS === 'web' ? null : {elevation: 20})}});
