import {readFileSync} from 'node:fs';

const named = (file: string) => [...new Set(readFileSync(file, 'utf8').match(/EXPO_PUBLIC_\w+/g))].sort();

test('README.md explains every setting', () => expect(named('README.md')).toEqual(named('src/settings.ts')));
