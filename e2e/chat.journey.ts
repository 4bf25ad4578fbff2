/*
 * Tests the chat from both ends and with an extreme message. In the first journey two signed-in
 * phones share one sandbox, so what one member writes has to appear on the other's screen, even
 * after a spell without network. The second puts a huge text into the stored documents before the
 * chat is opened, and waits for its end to show.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openPhone} from './browser';
import {journey} from './journey';

const write = async (page: Page, text: string) => {
  await page.getByLabel('ম্যাসেজ লিখুন').filter({visible: true}).fill(text);
  await page.getByRole('button', {name: 'পাঠান', exact: true}).filter({visible: true}).click();
};
const says = (page: Page, text: string) => page.getByText(text, {exact: true}).filter({visible: true}).last().waitFor();

journey('two members write to each other, and what waited for a network arrives', 'customer', '/ChatMain', async (page, sandbox) => {
  await page.getByText('Demo Associate').click();
  await write(page, 'কখন পাব?');
  await says(page, 'কখন পাব?');

  const {origin} = new URL(page.url());
  // openPhone makes a separate browser context, so the partner has a sign-in of their own and
  // stays online when the first member's context goes offline.
  const partner = await openPhone(page.context().browser()!, origin, sandbox.state.members, 'associate', '/ChatMain');
  await partner.getByText('Demo Customer').click();
  await says(partner, 'কখন পাব?');
  await write(partner, 'আজ বিকালে');
  await says(page, 'আজ বিকালে');

  await page.context().setOffline(true);
  await write(page, 'ধন্যবাদ');
  await page.getByText(/পাঠানো যায়নি/).waitFor();
  await page.context().setOffline(false);
  await says(partner, 'ধন্যবাদ');
  await page.getByText(/পাঠানো যায়নি/).waitFor({state: 'detached'});
  // Exactly one copy: sending again after the failure must not deliver the message twice.
  assert.equal(await partner.getByText('ধন্যবাদ', {exact: true}).filter({visible: true}).count(), 1);
  await partner.context().close();
});

journey('a message without an end can be read soon, and holds up nobody', 'customer', '/CustomerOrderTab', async (page, sandbox) => {
  const {rooms, 'rooms/room-1/messages': messages} = sandbox.state.chat.documents;
  // Ten UTF-16 units repeated 15,000 times, some 150,000 in all, with a closing word that shows
  // the text was rendered to its end.
  const text = `${'ক্ষ্ম আমি '.repeat(15_000)}শেষ`;
  // The room keeps a copy of its last message, so both places get the long text.
  for (const message of [Object.values(messages).at(-1)!, rooms['room-1'].lastMessage]) message.text = text;
  await page.getByText('লাইভ চ্যাট').last().click();
  await page.getByText('Demo Associate').click();
  await page.getByText(/শেষ$/).filter({visible: true}).last().waitFor();
});
