import * as Location from 'expo-location';

export type Position = {latitude: number; longitude: number};

/** Asks whether the app may know where the phone is while it's in use. */
export const mayLocate = async () => (await Location.requestForegroundPermissionsAsync()).status === 'granted';

/** One fix of high accuracy, with all that the phone tells about it. */
export const locate = async (): Promise<Position> => (await Location.getCurrentPositionAsync({accuracy: Location.Accuracy.High})).coords;
