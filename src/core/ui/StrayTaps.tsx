import {useEffect} from 'react';
import {Platform, StyleSheet, View} from 'react-native';
import {useElapsed} from './useElapsed';

/**
 * Within how many milliseconds, and how near, the second tap of a double one comes. A dialog may count from below the status bar.
 * After `SEEN` whoever still taps there means it: they go back several pages, or clear a list by its crosses.
 */
const SOON = 400,
  SEEN = 800,
  NEAR = 60;

type Tap = {x: number; y: number; at: number};
let last: Tap = {x: 0, y: 0, at: -Infinity};
let changed = false;
/** When the last tap came that pressed something. */
let pressed = -Infinity;

/** For whatever opens, closes or goes: something else lies under the finger now, such as the next row with its cross. */
export const catchStrayTap = () => void (changed = true);

/** Whether a tap was meant for what the one before has changed. So may be those that follow it at once. */
export function isStray(tap: Tap) {
  const soon = tap.at - last.at < SOON && tap.at - pressed < SEEN;
  const stray = changed && soon && Math.hypot(tap.x - last.x, tap.y - last.y) < NEAR;
  changed = stray;
  last = tap;
  if (!stray) pressed = tap.at;
  return stray;
}

const MOMENT = [SOON / 1000];

/**
 * Lies over what has come up in its first moment and takes the taps: the second one of a double tap was meant for what lay
 * there before, and would answer what nobody has read. The back key and screen readers get past it.
 */
export const FirstTaps = () =>
  useElapsed(MOMENT) ? null : <View aria-hidden onStartShouldSetResponder={() => true} style={styles.layer} />;

/** The same for a dialog. Nor does a double tap press what lies below, once that has closed; `open` where it is kept. */
export function StrayTaps({open = true}: {open?: boolean}) {
  useEffect(() => (open ? catchStrayTap : undefined), [open]);
  return <FirstTaps />;
}

// A phone hands taps to what is raised highest.
const styles = StyleSheet.create({layer: {...StyleSheet.absoluteFill, ...(Platform.OS === 'web' ? null : {elevation: 20})}});
