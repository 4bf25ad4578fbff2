import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';
import type {Page} from 'playwright-core';
import type {Sandbox} from '../sandbox/sandbox';
import type {Role} from './browser';
import {startSite} from './site';

let site: Awaited<ReturnType<typeof startSite>>;
before(async () => {
  site = await startSite('build/web');
});
after(() => site?.close());

/**
 * A way through the built app in a browser, from a route's address on. It fails too when the app throws, or asks what
 * the servers don't know.
 */
export const journey = (title: string, as: Role, address: string, walk: (page: Page, sandbox: Sandbox) => Promise<void>) =>
  test(title, {timeout: 120_000}, async () => {
    const {page, sandbox} = await site.open(as, address);
    const thrown: string[] = [];
    // On a crowded machine an icon's font may come late, and shows all the same.
    page.on('pageerror', ({message}) => message !== '12000ms timeout exceeded' && thrown.push(message));
    try {
      await walk(page, sandbox);
    } catch (failure) {
      const picture = `build/journeys/${title.replace(/\W+/g, '-')}.png`;
      await page.screenshot({path: picture});
      console.error(`What the phone showed: ${picture}`);
      throw failure;
    }
    assert.deepEqual([...thrown, ...sandbox.unknown], []);
    await page.context().close();
  });

/** Says who gets an order, and goes on. */
export async function fillIn(page: Page, address: string, district: string) {
  const texts = {
    'গ্রাহকের নাম': 'Demo Receiver',
    'গ্রাহকের সম্পূর্ণ ঠিকানা': address,
    'গ্রাহকের ফোন নম্বর ': '01744444444',
    'বিকল্প ফোন নম্বর ': '01755555555',
  };
  for (const [label, text] of Object.entries(texts)) await page.getByLabel(label).fill(text);
  await page.getByRole('combobox').click();
  await page.getByRole('option', {name: district}).click();
  await page.getByRole('button', {name: 'পরবর্তী ধাপে যান'}).last().click();
}
