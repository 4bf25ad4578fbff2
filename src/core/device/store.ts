import AsyncStorage from '@react-native-async-storage/async-storage';
import {decrypt, encrypt} from './cipher';

/**
 * The phone's key-value storage. What tells who is signed in is encrypted; the rest stands in the clear and is
 * read and written through `plain`. Hardly anything here fails: what can't be read is null.
 */

/** Parses JSON text; null when there is none or it's broken. */
export function parse<T>(text: string | null | undefined, revive?: Parameters<typeof JSON.parse>[1]): T | null {
  try {
    return text ? (JSON.parse(text, revive) as T) : null;
  } catch {
    return null;
  }
}

export const plain = {
  get: (key: string) => AsyncStorage.getItem(key).catch(() => null),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value).catch(() => {}),
  /** For what a person has asked to keep: the one thing here that fails, when the phone has no room. */
  keep: (key: string, value: string) => AsyncStorage.setItem(key, value),
  remove: (key: string) => AsyncStorage.removeItem(key).catch(() => {}),
};

export const setLocalStorageData = (key: string, value: unknown) => plain.set(key, encrypt(String(value)));

/** The decrypted text. "users" counts only while it belongs to the phone number stored under "pmn". */
export async function getLocalStorageData(key: string) {
  const text = decrypt(await plain.get(key));
  if (key !== 'users' || text === null) return text;
  const number = decrypt(await plain.get('pmn'));
  return number !== null && String(parse<{number?: unknown}>(text)?.number) === number ? text : null;
}

export const removeLocalStorageData = plain.remove;

/** What belongs to whoever is signed in, also as the support center knows them; the last two are the packs that an agent has selected. */
const personal = [
  'users',
  'token',
  'pmn',
  'OTP',
  'mobileNo',
  'pingiven',
  'isCoursePurchased',
  'support_center',
  'specialpackids',
  'specialpackidsActived',
];

/** Forgets who was signed in; the device code, the carts and what was read stay. */
export async function removeAllLocalStorageData() {
  for (const key of personal) await plain.remove(key);
}
