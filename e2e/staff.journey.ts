/*
 * Follows a message from the staff's form to a member's screen: it's written, sent, pushed again
 * from the history, then opened on a second phone. Both phones share one sandbox, so the member's
 * visit shows in the record the staff made.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openPhone} from './browser';
import {journey} from './journey';

/** Rows have an icon before their caption. */
const press = (page: Page, name: string) => page.getByRole('button', {name}).filter({visible: true}).last().click();

journey(
  'staff write a message with a photo and push it, and a member reads it and follows its button',
  'staff',
  '/AdminPanel',
  async (page, sandbox) => {
    await press(page, 'Push Message');
    await page.getByRole('combobox', {name: 'Send to'}).click();
    await page.getByRole('option', {name: 'All Users'}).click();
    await page.getByLabel('Type Title here').fill('বৈশাখী মেলা');
    await press(page, 'Photo');
    const picker = page.waitForEvent('filechooser');
    await press(page, 'গ্যালারি');
    await (await picker).setFiles('assets/banner/buy-sell.png');
    await page.getByRole('combobox', {name: 'Button Link'}).click();
    await page.getByRole('option', {name: 'Newspaper'}).click();
    await press(page, 'Send');
    await press(page, 'YES');
    await press(page, 'OK');
    await press(page, 'Notification History');
    await press(page, 'বৈশাখী মেলা: অপশন');
    await press(page, 'Resend Message');
    await press(page, 'YES');
    await page.getByText('3টি ফোনের মধ্যে 3টিতে ম্যাসেজ পাঠানো হয়েছে।').waitFor();

    // The resend is the latest push, so its data is what a phone would be given.
    const {data} = sandbox.state.pushes.at(-1)!;
    const {origin} = new URL(page.url());
    // The notification travels in the address as JSON, encoded so that its quotes and signs don't
    // break the query.
    const member = await openPhone(
      page.context().browser()!,
      origin,
      sandbox.state.members,
      'customer',
      `/Notification?notification=${encodeURIComponent(JSON.stringify(data!.notification))}`,
    );
    await member.getByRole('heading', {name: 'বৈশাখী মেলা'}).waitFor();
    await press(member, 'আজকের অনলাইন পত্রিকা পড়ুন');
    await member.waitForURL(/OnlineNewsPaper/);
    // One member has opened it once; the staff's own look at the history adds nothing.
    assert.equal(sandbox.state.messages.at(-1)!.views, 1);
    // The walk's own page is closed by `journey`, but a phone opened here must be closed here.
    await member.context().close();
  },
);
