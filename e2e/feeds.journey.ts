import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {atOnce, openPhone} from './browser';
import {journey} from './journey';

const TEXT = 'আজ আমার দোকানের প্রথম দিন';

const press = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).filter({visible: true}).first().click();

journey(
  'a member posts a text with a photo, the staff approve it, and it stands in the feed',
  'customer',
  '/PinPostScreen',
  async (page, sandbox) => {
    await press(page, 'আপনার পোস্ট লিখুন...');
    await page.getByLabel('আপনার পোস্ট লিখুন...').fill(TEXT);
    await press(page, 'Upload Photo');
    const picker = page.waitForEvent('filechooser');
    await press(page, 'গ্যালারি');
    await (await picker).setFiles('assets/banner/buy-sell.png');
    await press(page, 'POST');
    await press(page, 'YES');
    // The form closes once the post is handed in.
    await page.getByRole('button', {name: 'POST'}).waitFor({state: 'detached'});
    assert.equal(await page.getByText(TEXT).count(), 0);

    const {origin} = new URL(page.url());
    const staff = await openPhone(page.context().browser()!, origin, sandbox.state.members, 'staff', '/ApproveNewsFeed');
    await staff.getByText(TEXT).waitFor();
    // The second tap of a double tap comes before anybody has read the question, and doesn't answer it.
    await atOnce(staff, async () => {
      await press(staff, 'Approved');
      const yes = (await staff.getByRole('button', {name: 'YES'}).boundingBox())!;
      await staff.mouse.click(yes.x + yes.width / 2, yes.y + yes.height / 2);
    });
    await press(staff, 'YES');
    await staff.getByText(TEXT).waitFor({state: 'detached'});
    await staff.context().close();

    await page.reload();
    await page.getByText(TEXT).waitFor();
    const {uploadFile} = sandbox.state.posts.at(-1)!;
    // The servers draw pictures that they don't have, so its size tells that it's the photo.
    const size = await page.locator(`img[src$="/newsfeed/${uploadFile}"]`).evaluate(async (image: HTMLImageElement) => {
      await image.decode();
      return [image.naturalWidth, image.naturalHeight];
    });
    assert.deepEqual(size, [780, 320]);
  },
);
