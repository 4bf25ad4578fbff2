export type Face = {
  /** Where it stands in the picture, in screen points. */
  bounds: {left: number; top: number; width: number; height: number};
  /** From 0 to 1: how sure it is that each eye is open, and that the face smiles. */
  leftEyeOpen: number;
  rightEyeOpen: number;
  smiling: number;
};

/** Tells which faces the camera sees, several times a second, until it's stopped. */
export type FaceDetector = (hear: (faces: Face[]) => void) => () => void;

export type Gesture = 'close' | 'blink' | 'smile';

const CLOSED = 0.1,
  SMILE = 0.7;

const gestures: Record<Gesture, (face: Face) => boolean> = {
  close: ({leftEyeOpen, rightEyeOpen}) => leftEyeOpen < CLOSED && rightEyeOpen < CLOSED,
  blink: ({leftEyeOpen, rightEyeOpen}) => leftEyeOpen < CLOSED !== rightEyeOpen < CLOSED,
  smile: ({smiling}) => smiling > SMILE,
};

/** The gestures that a face makes. */
export const gesturesOf = (face: Face) => (Object.keys(gestures) as Gesture[]).filter(gesture => gestures[gesture](face));

const still: Face = {bounds: {left: 90, top: 180, width: 200, height: 260}, leftEyeOpen: 0.95, rightEyeOpen: 0.95, smiling: 0.1};
const script: Face[][] = [
  [],
  [still],
  [{...still, leftEyeOpen: 0.02, rightEyeOpen: 0.03}],
  [still],
  [{...still, leftEyeOpen: 0.02}],
  [still],
  [{...still, smiling: 0.9}],
];

/** Stands in for a detector until one is chosen: a face that makes the three gestures, one every two seconds. */
export const scriptedFaces: FaceDetector = hear => {
  let moment = 0;
  const timer = setInterval(() => hear(script[Math.min(++moment, script.length - 1)]), 2000);
  return () => clearInterval(timer);
};
