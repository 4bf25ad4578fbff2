/*
 * Plays a support case from both sides: the customer's page and a second phone for the supporter,
 * on the same sandbox. The order matters, as the customer can write only after the supporter has
 * accepted, and gives stars only after closing the chat. Waiting for each message on the other
 * side keeps the two in step.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openPhone} from './browser';
import {journey} from './journey';

const PROBLEM = 'রিচার্জ হয়নি কিন্তু পয়েন্টস কেটে নিয়েছে';

/**
 * Texts must match whole, so 'সাবমিট' doesn't find 'সাবমিট করুন'. Patterns are for names that are
 * long or only partly known.
 */
const press = (page: Page, name: string | RegExp) =>
  page
    .getByRole('button', {name, exact: typeof name === 'string'})
    .filter({visible: true})
    .last()
    .click();
const write = async (page: Page, label: string, text: string) => page.getByLabel(label, {exact: true}).filter({visible: true}).fill(text);
const box = 'বিস্তারিত এখানে লিখুন';

journey(
  'a customer describes a problem, a supporter takes it, and they write until the customer gives stars',
  'customer',
  '/CreateToken',
  async (page, sandbox) => {
    // However long a name is, the supporter reaches what is below it.
    for (const [label, text] of [
      ['আপনার নাম', `Demo Customer ${'দীর্ঘ '.repeat(1000)}`],
      ['মোবাইল নাম্বার', '01711111111'],
    ]) {
      // The same button serves both questions; filling waits for the next field, so the answers
      // can't get mixed up.
      await write(page, label, text);
      await press(page, 'সাবমিট');
    }
    await press(page, /পয়েন্টস ও উত্তোলন/);
    await press(page, /সরাসরি কাস্টমার কেয়ার/);
    await write(page, 'আপনার সমস্যা টি বিস্তারিত এখানে লিখুন', PROBLEM);
    await press(page, 'সাবমিট');
    await page.waitForURL(/SupportChat/);
    await page.getByText(PROBLEM).filter({visible: true}).waitFor();
    // `count` doesn't wait, but the problem on the line above shows that the chat is open. So 0
    // means there's no box before a supporter accepts.
    assert.equal(await page.getByLabel(box).count(), 0);

    const {origin} = new URL(page.url());
    const staff = await openPhone(page.context().browser()!, origin, sandbox.state.members, 'staff', '/SupportDashboard');
    // Only the start is compared, since the name goes on with a thousand repeated words.
    await press(staff, /^Demo Customer/);
    await press(staff, 'Accept');
    await staff.getByRole('combobox', {name: 'সেট প্রায়োরিটি'}).click();
    await staff.getByRole('option', {name: 'High'}).click();
    await press(staff, 'Accept');
    // While the toast slides in, the tab would lose the click to it.
    await staff.getByRole('button', {name: 'OK'}).last().click({trial: true});
    await staff.getByRole('tab', {name: 'প্রসেসিং'}).click();
    await press(staff, 'OK');
    await press(staff, /^Demo Customer/);

    await write(page, box, 'নাম্বারটি 01711111111');
    await press(page, 'পাঠান');
    await staff.getByText('নাম্বারটি 01711111111').filter({visible: true}).waitFor();
    await write(staff, box, 'পয়েন্টস ফেরত দেওয়া হয়েছে');
    await press(staff, 'পাঠান');
    await page.getByText('পয়েন্টস ফেরত দেওয়া হয়েছে').filter({visible: true}).waitFor();
    await staff.context().close();

    await press(page, 'মেনু');
    await press(page, /Close Chat/);
    await press(page, 'OK');
    await press(page, /রিভিউ দিন$/);
    await page.getByRole('radio', {name: '5 ★'}).click();
    await write(page, 'মতামত', 'ধন্যবাদ');
    await press(page, 'সাবমিট করুন');
    await page.waitForURL(/Home/);
    const {status, review, comments, reciver} = sandbox.state.supportRooms.at(-1)!;
    assert.deepEqual([status, review, comments, reciver], [1, 5, 'ধন্যবাদ', 3]);
  },
);
