/*
 * Checks the encrypted storage from both sides: entries written straight into AsyncStorage are
 * read through the store, and entries written by the store are compared with the expected cipher
 * text. The helper `stored` makes that text with Node's own crypto, so a change of format in the
 * app's cipher shows up here.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {createCipheriv} from 'node:crypto';
import {settings} from '../../settings';
import {getLocalStorageData, plain, removeAllLocalStorageData, setLocalStorageData} from './store';

/**
 * AES-256-CBC with the key and vector from the settings, as base64. With both fixed, the same text
 * gives the same result each time, which is why results can be compared as strings.
 */
const stored = (text: string) => {
  const cipher = createCipheriv('aes-256-cbc', settings.storeKey, settings.storeIv);
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64');
};

// The Bengali text shows that UTF-8 survives decryption. The number 7 is turned into text before
// it's encrypted, hence '7' in the comparison.
test('reads what earlier installations stored, and writes the same', async () => {
  await AsyncStorage.setItem('token', stored('রোলিং ০১'));
  expect(await getLocalStorageData('token')).toBe('রোলিং ০১');
  await setLocalStorageData('token', 7);
  expect(await AsyncStorage.getItem('token')).toBe(stored('7'));
});

// Each row holds its name, the raw entries and what reading "users" must give. Only the first row,
// where both numbers agree, gives the user back; a mismatch, a gap or unreadable text gives null
// and no error.
test.each([
  ['its own number', {users: stored('{"number":"01711111111"}'), pmn: stored('01711111111')}, '{"number":"01711111111"}'],
  ['another number', {users: stored('{"number":"01711111111"}'), pmn: stored('01722222222')}, null],
  ['no number', {users: stored('{"number":"01711111111"}')}, null],
  ['a broken record', {users: stored('{"number"'), pmn: stored('01711111111')}, null],
  ['a text that is not encrypted', {users: '{"number":"01711111111"}', pmn: stored('01711111111')}, null],
])('the stored user counts only with the phone number beside it: %s', async (_, entries, user) => {
  // Without this the row "no number" would still find the "pmn" that the row before it stored.
  await AsyncStorage.clear();
  for (const [key, value] of Object.entries(entries)) await AsyncStorage.setItem(key, value);
  expect(await getLocalStorageData('users')).toBe(user);
});

// "tokenid" isn't in the store's list of personal keys, so it outlasts the sign-out.
test('a sign-out forgets the user and keeps the phone known', async () => {
  await setLocalStorageData('users', '{}');
  await setLocalStorageData('token', 'rt');
  await plain.set('tokenid', 'device');
  await removeAllLocalStorageData();
  expect(await AsyncStorage.getAllKeys()).not.toEqual(expect.arrayContaining(['users']));
  expect(await getLocalStorageData('token')).toBeNull();
  expect(await plain.get('tokenid')).toBe('device');
});
