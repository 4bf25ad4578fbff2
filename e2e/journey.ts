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
    page.on('pageerror', error => thrown.push(error.message));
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
