import * as Location from 'expo-location';
import type {Position} from './location';
import {addressText} from './position';

/** The address at a point; empty when the phone knows none. */
export const addressOf = async (point: Position) => addressText((await Location.reverseGeocodeAsync(point)).at(-1));

/** The point that a typed address leads to. */
export const findPlace = async (text: string): Promise<Position | undefined> => (await Location.geocodeAsync(text))[0];
