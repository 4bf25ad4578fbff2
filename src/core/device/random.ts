/** The phone's part for what nobody can guess is loaded when it's first needed. */
const crypto = () => require('expo-crypto') as typeof import('expo-crypto');

/** Bytes that nobody can guess. */
export const randomBytes = (count: number) => crypto().getRandomBytes(count);
/** An id that no other phone makes. */
export const randomId = () => crypto().randomUUID();
