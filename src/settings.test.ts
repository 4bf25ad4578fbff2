import {readFileSync} from 'node:fs';

const named = (file: string) => [...new Set(readFileSync(file, 'utf8').match(/EXPO_PUBLIC_\w+/g))].sort();

test('README.md explains every setting', () => expect(named('README.md')).toEqual(named('src/settings.ts')));

test('with real servers nobody is led to the stand-in ones for papers, updates and payments', () => {
  const read = () => {
    let read!: typeof import('./settings');
    // The settings read the environment while loading, so each read needs a fresh module.
    jest.isolateModules(() => (read = require('./settings')));
    const {newspapers, storePage, bkashAgent} = read.settings;
    return [newspapers, storePage, bkashAgent];
  };
  expect(read()).not.toContain('');
  process.env.EXPO_PUBLIC_SECOND_API = 'https://api.kivo.example';
  expect(read()).toEqual(['', '', '']);
  delete process.env.EXPO_PUBLIC_SECOND_API;
});
