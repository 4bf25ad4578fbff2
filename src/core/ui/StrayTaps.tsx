import {Platform, StyleSheet, View} from 'react-native';
import {useElapsed} from './useElapsed';

const MOMENT = [0.4];

/**
 * Lies over a dialog in its first moment and takes the taps: the second one of a double tap was meant for what lay there
 * before, and would answer what nobody has read. The back key and screen readers get past it.
 */
export const StrayTaps = () =>
  useElapsed(MOMENT) ? null : <View aria-hidden onStartShouldSetResponder={() => true} style={styles.layer} />;

// A phone hands taps to what is raised highest.
const styles = StyleSheet.create({layer: {...StyleSheet.absoluteFill, ...(Platform.OS === 'web' ? null : {elevation: 20})}});
