// Bengali's dotted letters can be written as one code point or as a letter and a dot. They look alike, yet a search for
// one doesn't find the other, so the source has the single ones. This puts the others right; in CI it fails instead.
import {execFileSync} from 'node:child_process';
import {existsSync, readFileSync, writeFileSync} from 'node:fs';

const single: Record<string, string> = {'\u09AF\u09BC': '\u09DF', '\u09A1\u09BC': '\u09DC', '\u09A2\u09BC': '\u09DD'};

const files = execFileSync('git', ['ls-files', '--cached', '--others', '--exclude-standard', '--deduplicate', '-z'], {
  encoding: 'utf8',
}).split('\0');
for (const file of files.filter(name => /\.(tsx?|m?js|json|md)$/.test(name) && existsSync(name))) {
  const text = readFileSync(file, 'utf8');
  const right = text.replace(/[\u09AF\u09A1\u09A2]\u09BC/g, letter => single[letter]);
  if (right === text) continue;
  console.log(`${file}: ${process.env.CI ? 'has' : 'had'} Bengali letters with a separate dot`);
  if (process.env.CI) process.exitCode = 1;
  else writeFileSync(file, right);
}
