import AsyncStorage from '@react-native-async-storage/async-storage';
import {cbc} from '@noble/ciphers/aes.js';
import {settings} from '../settings';

/**
 * The phone's key-value storage. What tells who is signed in is encrypted; the rest stands in the clear and is
 * read and written through `plain`. Nothing here fails: what can't be read is null.
 */

const bytes = (text: string) => new TextEncoder().encode(text);
// One key and IV serve every value, so that what earlier installations stored still opens.
const cipher = () => cbc(bytes(settings.storeKey), bytes(settings.storeIv));

export const toBase64 = (data: Uint8Array) => btoa(Array.from(data, byte => String.fromCharCode(byte)).join(''));
const fromBase64 = (text: string) => Uint8Array.from(atob(text), letter => letter.charCodeAt(0));

export const encrypt = (text: string) => toBase64(cipher().encrypt(bytes(text)));

function decrypt(stored: string | null) {
  if (stored === null) return null;
  try {
    return new TextDecoder('utf-8', {fatal: true}).decode(cipher().decrypt(fromBase64(stored)));
  } catch {
    return null;
  }
}

/** Parses JSON text; null when there is none or it's broken. */
export function parse<T>(text: string | null | undefined): T | null {
  try {
    return text ? (JSON.parse(text) as T) : null;
  } catch {
    return null;
  }
}

export const plain = {
  get: (key: string) => AsyncStorage.getItem(key).catch(() => null),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value).catch(() => {}),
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

/** Forgets who was signed in; the device code, the carts and what was read stay. */
export async function removeAllLocalStorageData() {
  for (const key of ['users', 'token', 'pmn', 'OTP', 'mobileNo', 'pingiven', 'isCoursePurchased']) await plain.remove(key);
}
