// Checks everything, side by side where nothing waits for another. With "quick" only what needs no build.
import {spawn} from 'node:child_process';
import {availableParallelism} from 'node:os';
import {findChromium} from '../e2e/browser';

/**
 * `after` holds names of other steps that must succeed first; a step without it starts at once.
 */
type Step = {name: string; command: string; quick?: boolean; after?: string[]};

// Debian's package manager can bring Chromium; elsewhere somebody has to.
const install = `apt-get update && apt-get install -y --no-install-recommends chromium`;
/**
 * Root needs no sudo. For others `-n` makes sudo fail rather than ask for a password, which nobody
 * could enter as the steps have no input.
 */
const getChromium = `${process.getuid?.() === 0 ? '' : 'sudo -n '}sh -c '${install}' || { echo 'Install Chromium or Chrome, or set CHROMIUM to its path.'; exit 1; }`;
/**
 * The Android project step deletes this folder and fills it anew, so nothing kept there survives.
 */
const project = 'build/native';
// Even on two processors a single one takes twice as long.
const workers = Math.max(2, Math.floor(availableParallelism() / 2));

/**
 * A step must stand below those it names in `after`, since it looks them up the moment it starts.
 * One further down would not be found yet, and nothing would wait for it.
 */
const steps: Step[] = [
  {name: 'letters', command: 'node --import tsx scripts/letters.ts', quick: true},
  {name: 'types', command: 'tsc --noEmit', quick: true},
  {name: 'lint', command: 'prettier --log-level warn --check . && eslint --cache --cache-location build/eslint/ .', quick: true},
  {name: 'tests', command: `jest --silent --maxWorkers=${workers} --workerIdleMemoryLimit=1GB`, quick: true},
  {name: 'Chromium', command: findChromium() ? 'exit 0' : getChromium},
  {name: 'browser build', command: 'expo export -p web --max-workers 2 --output-dir build/web'},
  {name: 'journeys', command: 'node --import tsx --test --test-reporter=spec e2e/*.journey.ts', after: ['Chromium', 'browser build']},
  {name: 'Android bundle', command: 'expo export -p android --max-workers 2 --output-dir build/android'},
  {
    name: 'Android project',
    command: `rm -rf ${project} && mkdir -p ${project} && cp -r package.json app.config.ts assets plugins ${project} && expo prebuild ${project} -p android --no-install`,
  },
];

/**
 * Spawning leaves out variables that are undefined, so the second spread removes them; it has to
 * follow process.env.
 */
const env = {
  ...process.env,
  // A developer's own settings would make it another app.
  ...Object.fromEntries(
    Object.keys(process.env)
      .filter(name => name.startsWith('EXPO_PUBLIC_'))
      .map(name => [name, undefined]),
  ),
  EXPO_OFFLINE: '1',
  EXPO_NO_DOTENV: '1',
  FORCE_COLOR: '0',
  DEBIAN_FRONTEND: 'noninteractive',
};

/**
 * A failing command resolves with ok false instead of rejecting, so the other steps go on.
 */
const run = (command: string) =>
  new Promise<{ok: boolean; output: string}>(done => {
    // 'close' comes after both streams have ended, so the output is complete. Both go into one
    // text, roughly in the order they arrived.
    const child = spawn(command, {shell: true, env, stdio: ['ignore', 'pipe', 'pipe']});
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.setEncoding('utf8').on('data', text => (output += text));
    child.on('close', code => done({ok: code === 0, output}));
  });

/** Adds up what the test runners say at their end. */
const count = (output: string, pattern: RegExp) =>
  [...output.matchAll(pattern)].reduce((sum, [, jest, node]) => sum + Number(jest ?? node), 0);

let passed = 0;
let failed = 0;
/**
 * Holds promises, not outcomes, so a step can wait for one that is still running.
 */
const results = new Map<string, Promise<boolean>>();

async function check({name, command, after = []}: Step) {
  const ready = await Promise.all(after.map(other => results.get(other)));
  // Returning false passes the failure on to whatever waits for this step. It isn't counted as a
  // failed test.
  if (ready.includes(false)) {
    console.log(`– ${name}: not run`);
    return false;
  }
  const start = Date.now();
  const {ok, output} = await run(command);
  // "Tests: 2 failed, 40 passed, 42 total" adds 40 here and 2 below.
  passed += count(output, /^Tests:.*?(\d+) passed|^ℹ pass (\d+)/gm);
  // What goes wrong without a test, such as the types, counts as one.
  failed += count(output, /^Tests:.*?(\d+) failed|^ℹ (?:fail|cancelled) (\d+)/gm) || (ok ? 0 : 1);
  console.log(`${ok ? '✓' : '✗'} ${name}, ${Math.round((Date.now() - start) / 1000)} s${ok ? '' : `\n${output}`}`);
  return ok;
}

const chosen = steps.filter(({quick}) => quick || process.argv[2] !== 'quick');
console.log(`Checking ${chosen.map(({name}) => name).join(', ')}`);
// Starts the steps without awaiting them, which is what lets them run side by side.
for (const step of chosen) results.set(step.name, check(step));

// The map keeps the order of insertion, so all[place] belongs to chosen[place].
void Promise.all(results.values()).then(all => {
  const wrong = chosen.filter((_, place) => !all[place]).map(({name}) => name);
  console.log(wrong.length ? `\nNot in order: ${wrong.join(', ')}` : '\nAll in order');
  console.log(`${passed} passed, ${failed} failed`);
  process.exitCode = wrong.length ? 1 : 0;
});
