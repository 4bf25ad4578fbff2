import {useState} from 'react';
import {Platform, StyleSheet, View} from 'react-native';
import {shared} from './shared';
import {useElapsed} from './useElapsed';

const MOMENT = [0.4];

/**
 * Lies over a dialog in its first moment and takes the taps: the second one of a double tap was meant for what lay there
 * before, and would answer what nobody has read. The back key and screen readers get past it.
 */
export const StrayTaps = () =>
  useElapsed(MOMENT) ? null : <View aria-hidden onStartShouldSetResponder={() => true} style={styles.layer} />;

const closed = shared(0);

/** For a sheet that closes by a button at its foot: a second tap there would hit the tab bar below. */
export const catchStrayTap = () => closed.set(closed.get() + 1);

/** Takes that tap. Stands once, above the navigation. */
export function StrayTapsBehind() {
  const times = closed.use();
  const [before] = useState(times);
  return times > before ? <StrayTaps key={times} /> : null;
}

// A phone hands taps to what is raised highest.
const styles = StyleSheet.create({layer: {...StyleSheet.absoluteFill, ...(Platform.OS === 'web' ? null : {elevation: 20})}});
