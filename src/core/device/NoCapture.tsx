import {usePreventScreenCapture} from 'expo-screen-capture';

/** Keeps the phone from taking pictures of the screen while this stands there. */
export function NoCapture() {
  usePreventScreenCapture();
  return null;
}
