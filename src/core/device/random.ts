/** Bytes that nobody can guess. The phone's part for them is loaded when it's first needed. */
export const randomBytes = (count: number) => (require('expo-crypto') as typeof import('expo-crypto')).getRandomBytes(count);
