/*
 * Asks for the camera when it's mounted, listens to the detector once access is granted, and adds
 * up the gestures it has seen. The prompt is the first step whose gesture is still missing, and it
 * shows only while there is a face.
 */
import {CameraView, useCameraPermissions} from 'expo-camera';
import {useEffect, useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Message} from '../core/ui/Message';
import {colors, font, space} from '../core/ui/tokens';
import {gesturesOf, scriptedFaces, type Face, type FaceDetector, type Gesture} from './faces';

/**
 * This is the order of the prompts, not of the gestures: a smile seen during the first step counts
 * too, and its prompt is skipped later.
 */
const steps: [Gesture, string][] = [
  ['close', 'ডান চোখ বাম চোখ একসাথে বন্ধ করুন '],
  ['blink', 'ডান চোখ বা বাম চোখ মিট মিট করুন'],
  ['smile', 'সুন্দর করে হাসুন :) '],
];

/** Has the person make three gestures before the front camera, each of which counts once it was seen. */
export function FaceDetection({detector = scriptedFaces}: {detector?: FaceDetector}) {
  const [permission, ask] = useCameraPermissions();
  const [face, setFace] = useState<Face>();
  const [seen, setSeen] = useState<Gesture[]>([]);
  // Tells an open question from a refusal; without it, "No access to camera" would show before the
  // person has answered.
  const [answered, setAnswered] = useState(false);
  const granted = permission?.granted;

  useEffect(() => void ask().finally(() => setAnswered(true)), [ask]);
  // What the detector returns serves as the effect's cleanup, run on unmount and before listening
  // anew.
  useEffect(() => {
    if (!granted) return;
    return detector(([first]) => {
      setFace(first);
      if (first) setSeen(before => [...new Set([...before, ...gesturesOf(first)])]);
    });
  }, [granted, detector]);

  if (answered && !granted) return <Message text="No access to camera" />;
  const next = steps.find(([gesture]) => !seen.includes(gesture));
  return (
    <View style={styles.page}>
      {granted ? <CameraView facing="front" style={StyleSheet.absoluteFill} /> : null}
      {face ? <View testID="face" style={[styles.face, face.bounds]} /> : null}
      {face && next ? (
        <Text role="alert" style={styles.step}>
          {next[1]}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: colors.white},
  face: {position: 'absolute', borderWidth: 3, borderColor: colors.danger},
  step: {
    position: 'absolute',
    left: space.l,
    right: space.l,
    bottom: space.l,
    padding: space.m,
    textAlign: 'center',
    fontSize: font.large,
    color: colors.text,
    backgroundColor: colors.white,
  },
});
