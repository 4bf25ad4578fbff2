import {execSync} from 'node:child_process';
import {chromium, type Browser, type Page} from 'playwright-core';
import {accounts} from '../sandbox/state';
import {encrypt} from '../src/core/cipher';
import {settings} from '../src/settings';

const found = () => process.env.CHROMIUM ?? execSync('command -v chromium || command -v google-chrome').toString().trim();

export const startBrowser = (): Promise<Browser> => chromium.launch({executablePath: found()});

export type Role = 'guest' | keyof typeof accounts;

/** Opens the app at phone size, at a route's address, for a guest or a member who's already signed in. */
export async function openPhone(browser: Browser, app: string, as: Role, address = '/'): Promise<Page> {
  const context = await browser.newContext({
    viewport: {width: 390, height: 800},
    hasTouch: true,
    locale: 'en-GB',
    timezoneId: 'Asia/Dhaka',
    permissions: ['geolocation', 'clipboard-read', 'clipboard-write'],
    geolocation: {latitude: 23.78, longitude: 90.41},
  });
  if (as !== 'guest') {
    const known = (await (await fetch(`${settings.mainApi}/accounts`)).json()) as {user: {id: number; number: string}; token: string}[];
    const {user, token} = known.find(account => account.user.id === accounts[as].id)!;
    const stored = {users: encrypt(JSON.stringify(user)), token: encrypt(token), pmn: encrypt(user.number)};
    await context.addInitScript(entries => {
      // Only once: a reload finds what the app has stored since.
      if (!localStorage.getItem('pmn')) Object.entries(entries).forEach(([key, value]) => localStorage.setItem(key, value));
    }, stored);
  }
  const page = await context.newPage();
  await page.goto(app + address);
  return page;
}
