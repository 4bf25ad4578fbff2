// Measures the app in Chromium under a slowed processor, beside an empty app of the same navigators.
import {execSync} from 'node:child_process';
import {readdirSync, readFileSync} from 'node:fs';
import {resolve} from 'node:path';
import {gzipSync} from 'node:zlib';
import type {Page} from 'playwright-core';
import type {Role} from './browser';
import {startSite} from './site';

const SLOWED = 6;
const RUNS = 5;
/** Both apps wait this long behind their splash screens; the start times leave it out. */
const SPLASH = 1500;
/** Stands on the first screen of every member and guest. */
const HOME = 'গ্রুপে যুক্ত হোন';

type Site = Awaited<ReturnType<typeof startSite>>;

const median = (numbers: number[]) => Math.round(numbers.sort((one, other) => one - other)[numbers.length >> 1]);

const slow = async (page: Page) => (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', {rate: SLOWED});

/** When a text can be seen, with nothing lying over it: milliseconds since the page began to load. */
const shown = async (page: Page, text: string) =>
  (
    await page.waitForFunction(
      wanted => {
        const element = document.evaluate(`//*[text()="${wanted}"]`, document, null, XPathResult.FIRST_ORDERED_NODE_TYPE)
          .singleNodeValue as Element | null;
        const {x, y, width, height} = element?.getBoundingClientRect() ?? {x: 0, y: 0, width: 0, height: 0};
        return element?.contains(document.elementFromPoint(x + width / 2, y + height / 2)) && performance.now();
      },
      text,
      {polling: 'raf'},
    )
  ).jsonValue() as Promise<number>;

/** The time to the first screen, on a phone where the app has been open before. */
async function start({open, address}: Site, as: Role, text: string) {
  const {page} = await open(as);
  await shown(page, text);
  await page.waitForLoadState('networkidle');
  // What the first run still does isn't the second one's.
  await page.goto('about:blank');
  await slow(page);
  await page.goto(address, {waitUntil: 'commit'});
  const time = (await shown(page, text)) - SPLASH;
  await page.context().close();
  return time;
}

const countModules = `
  let define;
  globalThis.modules = {run: 0, all: 0};
  Object.defineProperty(globalThis, '__d', {
    get: () => define,
    set: real => {
      define = (factory, ...rest) => (modules.all++, real((...given) => (modules.run++, factory(...given)), ...rest));
    },
  });`;

/** How many of the bundle's modules run for the first screen. */
async function modules({open, address}: Site, as: Role, text: string) {
  const {page} = await open(as, null);
  await page.addInitScript({content: countModules});
  await page.goto(address);
  await shown(page, text);
  const {run, all} = await page.evaluate(() => (globalThis as unknown as {modules: {run: number; all: number}}).modules);
  await page.context().close();
  return `${run} of ${all}`;
}

/** From a tap to the first content of what it opens. */
async function tap({open}: Site, as: Role, from: string, control: (page: Page) => ReturnType<Page['getByRole']>, text: string) {
  const {page} = await open(as, from);
  await control(page).waitFor();
  // What the screen still loads isn't the tap's.
  await page.waitForLoadState('networkidle');
  const {x, y, width, height} = (await control(page).boundingBox())!;
  await slow(page);
  await page.evaluate(() => addEventListener('click', ({timeStamp}) => Object.assign(globalThis, {tapped: timeStamp}), {capture: true}));
  const opened = shown(page, text);
  // A finger rests that long; the time counts from when it leaves.
  await page.mouse.click(x + width / 2, y + height / 2, {delay: 80});
  const time = (await opened) - (await page.evaluate(() => (globalThis as unknown as {tapped: number}).tapped));
  await page.context().close();
  return time;
}

/** The most rows that stand in the page while a history of 1,000 is scrolled through. */
async function mountedRows({open}: Site) {
  const {page, sandbox} = await open(
    'customer',
    `/EarningHistoryScreen?tableName=${encodeURIComponent('{"table":"accounts_earning","title":"-"}')}`,
  );
  // The history begins with 30 rows of its own.
  const from: [number, 'balance'] = [sandbox.state.members[0].user.id, 'balance'];
  for (let id = 1; id <= 970; id++) sandbox.state.movements.push({id, from, amount: 1, kind: '-', at: new Date().toISOString()});
  const rows = page.getByRole('button', {name: 'View'});
  await rows.first().hover();
  let most = 0;
  const pages = () => sandbox.seen.filter(({action}) => action.includes('getTransectionHistoryData')).length;
  for (const end = Date.now() + 120_000; pages() <= 50 && Date.now() < end; most = Math.max(most, await rows.count()))
    await page.mouse.wheel(0, 2000);
  await page.context().close();
  return `${most}, of ${pages() > 50 ? '1,000' : `${pages() * 20} (no more came)`}`;
}

const build = (folder: string, platform: string, output: string) =>
  void execSync(`npx expo export -p ${platform} --output-dir ${resolve(output)}`, {cwd: folder, stdio: 'ignore'});

/** The size of a build's main bundle, as it is and packed for the way. */
function size(output: string) {
  const folder = `${output}/_expo/static/js/${output.endsWith('android') ? 'android' : 'web'}`;
  const [code] = readdirSync(folder)
    .map(name => readFileSync(`${folder}/${name}`))
    .sort((one, other) => other.length - one.length);
  return `${Math.round(code.length / 1024)} KB, ${Math.round(gzipSync(code).length / 1024)} KB packed`;
}

async function measure() {
  build('e2e/empty', 'web', 'build/empty');
  build('.', 'web', 'build/web');
  build('.', 'android', 'build/android');
  const empty = await startSite('build/empty');
  const app = await startSite('build/web');

  const starts: [name: string, site: Site, as: Role, text: string][] = [
    ['empty app', empty, 'guest', 'First screen'],
    ['guest', app, 'guest', HOME],
    ['customer', app, 'customer', HOME],
    ['associate', app, 'associate', HOME],
  ];
  const taps: [name: string, ...Parameters<typeof tap>][] = [
    ['empty app', empty, 'guest', '/', page => page.getByRole('tab', {name: 'Other'}), 'Second screen'],
    ['home to newspapers', app, 'guest', '/Home', page => page.getByRole('button', {name: 'নিউজ পেপার'}), 'অনলাইন সংবাদ পত্র'],
    [
      'points to their history',
      app,
      'customer',
      '/Balance',
      page => page.getByRole('button', {name: 'আপনার উপার্জনের হিস্ট্রি দেখুন'}),
      'আপনার উপার্জনের হিস্ট্রি',
    ],
  ];

  const times: Record<string, number[]> = {};
  for (let run = 0; run < RUNS; run++) {
    for (const [name, ...rest] of starts) (times[`Start: ${name}`] ??= []).push(await start(...rest));
    for (const [name, ...rest] of taps) (times[`Tap: ${name}`] ??= []).push(await tap(...rest));
  }
  const table: Record<string, {measured: string; goal?: string}> = {};
  for (const [name, all] of Object.entries(times)) {
    const [kind] = name.split(':');
    const empty = median(times[`${kind}: empty app`]);
    const goal =
      kind === 'Start' ? `${Math.round(empty * 1.3)} ms (1.3 times the empty app)` : `${empty + 100} ms (100 more than the empty app)`;
    table[name] = {measured: `${median(all)} ms`, ...(!name.endsWith('empty app') && {goal})};
  }
  for (const [name, ...rest] of starts) table[`Modules run: ${name}`] = {measured: await modules(...rest)};
  table['Rows mounted'] = {measured: await mountedRows(app), goal: 'at most 100'};
  for (const output of ['build/empty', 'build/web', 'build/android']) table[`Bundle: ${output}`] = {measured: size(output)};

  console.log(`Processor slowed ${SLOWED} times, medians of ${RUNS} runs, starts without the ${SPLASH} ms of the splash screen`);
  console.table(table);
  await Promise.all([empty.close(), app.close()]);
}

void measure();
