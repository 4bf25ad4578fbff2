import {cbc} from '@noble/ciphers/aes.js';
import {settings} from '../../settings';

const bytes = (text: string) => new TextEncoder().encode(text);
// One key and IV serve every value, so that what earlier installations stored still opens.
const cipher = () => cbc(bytes(settings.storeKey), bytes(settings.storeIv));

export const toBase64 = (data: Uint8Array) => btoa(Array.from(data, byte => String.fromCharCode(byte)).join(''));
const fromBase64 = (text: string) => Uint8Array.from(atob(text), letter => letter.charCodeAt(0));

export const encrypt = (text: string) => toBase64(cipher().encrypt(bytes(text)));

/** The text behind what was stored; null when there's none or it can't be read. */
export function decrypt(stored: string | null) {
  if (stored === null) return null;
  try {
    return new TextDecoder('utf-8', {fatal: true}).decode(cipher().decrypt(fromBase64(stored)));
  } catch {
    return null;
  }
}
