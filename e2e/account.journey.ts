/*
 * Takes a newcomer from registration through signing out and in to a filled-in nominee section,
 * working the screens by their labels and buttons. The steps lean on one another: the number and
 * password given at registration are the ones used to sign in later. The outcome is checked on
 * screen and in the sandbox's own state, where the new member is the last entry.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {journey} from './journey';

const NUMBER = '01799999999';

// The screens below the open one stay in the page.
const type = async (page: Page, texts: Record<string, string>) => {
  // A covered screen may hold a field with the same label, and fill refuses a locator that matches
  // more than one element.
  for (const [label, text] of Object.entries(texts)) await page.getByLabel(label, {exact: true}).filter({visible: true}).fill(text);
};
/**
 * Playwright ignores exact when the name is a regular expression, so /Nominee.*0%/ matches
 * anywhere within a button's name.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true}).click();

/** Closes the app and opens it at a route. */
const restart = (page: Page, address: string) => page.goto(new URL(address, page.url()).href);

journey('a guest joins, signs out and in again, and completes a section of the profile', 'guest', '/SignIn', async (page, sandbox) => {
  await press(page, 'রেজিস্ট্রেশন করুন');
  await type(page, {'মোবাইল নাম্বার': NUMBER});
  await press(page, 'ওটিপি পাঠান');
  await type(page, {ওটিপি: '123456'});
  await press(page, 'সামনে এগিয়ে যান..');
  await type(page, {
    'আপনার নাম লিখুন': 'Nadia',
    'পাসওয়ার্ড দিন': 'secret1',
    'পুনরায় পাসওয়ার্ড দিন': 'secret1',
    'বিজনেস এফিলিয়েট আইডি': '113234',
  });
  await press(page, 'রেজিস্টার');
  await press(page, 'OK');

  // The app opens for a newcomer once the introduction has been watched.
  sandbox.state.members.at(-1)!.watched = true;
  await restart(page, '/Settings');
  await press(page, 'মেনু');
  await page.getByRole('menuitem', {name: 'লগ আউট'}).click();
  await restart(page, '/SignIn');
  await type(page, {'মোবাইল নাম্বার': NUMBER, পাসওয়ার্ড: 'secret1'});
  await press(page, 'লগইন করুন');
  await type(page, {পিন: '4321'});
  await press(page, 'পিন সেট করুন');
  await press(page, 'ওকে');
  await press(page, 'প্রবেশ করুন');
  await page.getByRole('tab', {name: 'হোম'}).waitFor();

  await restart(page, '/Profile');
  await press(page, /Nominee.*0%/);
  await press(page, 'Edit');
  await type(page, {
    'Nominee Name :': 'Rina',
    'Nominee Mobile :': '01755555555',
    'Nominee NID :': '1990512345678',
    'Relation with :': 'Sister',
  });
  await press(page, 'Save');
  await press(page, 'YES');
  await page.getByText('Information Complete 100%').waitFor();

  // A fresh load drops whatever the form held in memory, so the name has to come from what was
  // saved.
  await restart(page, '/MyNomineeInfo');
  await page.getByText('Rina').waitFor();
  assert.equal(sandbox.state.members.at(-1)!.user.nominee?.nomineeName, 'Rina');
});
