import {existsSync} from 'node:fs';
import {delimiter, join} from 'node:path';
import {chromium, type Browser, type Page} from 'playwright-core';
import {accounts, type Member} from '../sandbox/demoMembers';
import {encrypt} from '../src/core/device/cipher';

/** The system's Chromium or Chrome, if there's one. */
export const findChromium = () =>
  [
    process.env.CHROMIUM ?? '',
    ...String(process.env.PATH)
      .split(delimiter)
      .flatMap(folder => ['chromium', 'chromium-browser', 'google-chrome'].map(name => join(folder, name))),
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  ].find(path => path && existsSync(path));

export const startBrowser = (...args: string[]): Promise<Browser> =>
  chromium.launch({executablePath: findChromium(), args: ['--disable-background-networking', '--disable-component-update', ...args]});

export type Role = 'guest' | keyof typeof accounts;

/** Holds a page's clock meanwhile: on a busy machine the second tap of a double one would come too late to count as such. */
export async function atOnce(page: Page, taps: () => Promise<unknown>) {
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 1000);
  await taps();
  await page.clock.resume();
}

/**
 * Opens the app at phone size, at a route's address, for a guest or one of the members, already signed in. Without an
 * address the page stays blank.
 */
export async function openPhone(browser: Browser, app: string, members: Member[], as: Role, address: string | null): Promise<Page> {
  const context = await browser.newContext({
    viewport: {width: 390, height: 800},
    hasTouch: true,
    // What moves without end can't be pressed by a script.
    reducedMotion: 'reduce',
    locale: 'en-GB',
    timezoneId: 'Asia/Dhaka',
    permissions: ['geolocation', 'clipboard-read', 'clipboard-write'],
    geolocation: {latitude: 23.78, longitude: 90.41},
  });
  if (as !== 'guest') {
    const {user, token} = members.find(member => member.user.id === accounts[as].id)!;
    const stored = {users: encrypt(JSON.stringify(user)), token: encrypt(token), pmn: encrypt(user.number)};
    await context.addInitScript(entries => {
      // Only once: a reload finds what the app has stored since.
      if (!localStorage.getItem('pmn')) Object.entries(entries).forEach(([key, value]) => localStorage.setItem(key, value));
    }, stored);
  }
  // What a script opens by its address may bring records, as if this tab had opened it before.
  await context.addInitScript(() => {
    const {pathname, search} = location;
    if (self !== top || !search || sessionStorage.getItem(pathname + search)) return;
    const params = [...new URLSearchParams(search)].map(([key, value]) => {
      try {
        return [key, JSON.parse(value)];
      } catch {
        return [key, value];
      }
    });
    sessionStorage.setItem(pathname + search, JSON.stringify(Object.fromEntries(params)));
  });
  const page = await context.newPage();
  if (address !== null) await page.goto(app + address);
  return page;
}
