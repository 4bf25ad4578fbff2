/*
 * Answers both ways of looking up a place from one fixed table, without any request. A point
 * becomes the address of the nearest entry, and typed text becomes the point of the first entry
 * that contains it.
 */
import type {Position} from './location';
import {addressText} from './position';

/** A browser looks up no addresses; these places stand for them. */
export const knownPlaces: [name: string, city: string, latitude: number, longitude: number][] = [
  ['Gulshan', 'Dhaka', 23.7925, 90.4078],
  ['Banani', 'Dhaka', 23.7937, 90.4043],
  ['Mohakhali', 'Dhaka', 23.7776, 90.4053],
  ['Dhanmondi', 'Dhaka', 23.7461, 90.3742],
  ['Mirpur', 'Dhaka', 23.8042, 90.3687],
  ['Uttara', 'Dhaka', 23.8759, 90.3795],
  ['Motijheel', 'Dhaka', 23.733, 90.4172],
  ['Agrabad', 'Chattogram', 22.3246, 91.8115],
  ['GEC Circle', 'Chattogram', 22.3591, 91.8215],
  ['Muradpur', 'Chattogram', 22.3704, 91.8248],
  ['Zindabazar', 'Sylhet', 24.895, 91.8687],
  ['Shaheb Bazar', 'Rajshahi', 24.3636, 88.6],
  ['Shib Bari', 'Khulna', 22.8216, 89.5513],
  ['Sadar Road', 'Barishal', 22.701, 90.3701],
  ['Jahaj Company', 'Rangpur', 25.7558, 89.2489],
  ['Ganginarpar', 'Mymensingh', 24.7562, 90.4074],
  ['Kandirpar', 'Cumilla', 23.4607, 91.1809],
  ['Kolatoli', "Cox's Bazar", 21.4181, 91.9825],
];

export async function addressOf({latitude, longitude}: Position) {
  // With no starting value, reduce begins at the first entry, and the strict comparison keeps the
  // earlier one on a tie. The point 23.80, 90.37 gives "Mirpur, Dhaka, Bangladesh". However far
  // away the point is, some entry wins.
  const [name, city] = knownPlaces.reduce((best, place) => (distance(place) < distance(best) ? place : best));
  return addressText({name, city, country: 'Bangladesh'});

  // Measured in plain degrees, which is enough to rank the entries but is no length in metres.
  function distance([, , north, east]: (typeof knownPlaces)[number]) {
    return Math.hypot(north - latitude, east - longitude);
  }
}

export async function findPlace(text: string): Promise<Position | undefined> {
  // Case doesn't matter and a part is enough: "chattogram" finds Agrabad, the first entry of that
  // city. The comma counts, so "gulshan dhaka" finds nothing.
  const found = knownPlaces.find(([name, city]) => `${name}, ${city}`.toLowerCase().includes(text.toLowerCase()));
  return found && {latitude: found[2], longitude: found[3]};
}
