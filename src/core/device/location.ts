import * as Location from 'expo-location';

export type Position = {latitude: number; longitude: number};

/** Asks whether the app may know where the phone is while it's in use. */
export const mayLocate = async () => (await Location.requestForegroundPermissionsAsync()).status === 'granted';

/** One fix of high accuracy, with all that the phone tells about it. Where locating is off, the phone asks to turn it on unless it's `quiet`. */
export const locate = async (quiet = false): Promise<Position> =>
  (await Location.getCurrentPositionAsync({accuracy: Location.Accuracy.High, mayShowUserSettingsDialog: !quiet})).coords;
