/*
 * Walks an associate three levels down a chain of customer channels and back up, reading the
 * heading at each step to know which channel is open. On the way up the sandbox stops answering,
 * which shows that going back needs no request. The last part opens a channel from far down a list
 * and checks that the list returns to the same place.
 */
import assert from 'node:assert/strict';
import {journey} from './journey';

journey(
  'an associate goes down a channel from the earning tab, and comes back up step by step',
  'associate',
  '/Course',
  async (page, sandbox) => {
    const heading = (name: string) => page.getByRole('heading', {name, exact: true}).filter({visible: true}).waitFor();
    const press = (name: string) => page.getByRole('button', {name}).filter({visible: true}).first().click();
    const own = 'আমার আউটলেট কাস্টমার চ্যানেল';
    const of = (member: string) => `Demo Member ${member} এর কাস্টমার চ্যানেল`;
    await page.getByRole('tab', {name: 'ফ্রিল্যান্সার'}).click();
    await press('গ্রাহক চ্যানেল');
    await press(own);
    await heading(own);

    // The headings go own channel, 1, 1.1, 1.1.1; the way back expects 1.1, 1 and own.
    for (const member of ['1', '1.1', '1.1.1']) {
      await press('চ্যানেল দেখুন');
      await heading(of(member));
    }
    // Nothing is asked on the way up: a bad network doesn't hold anybody down there.
    sandbox.trouble('no answer');
    for (const above of [of('1.1'), of('1'), own]) {
      await press('ফিরে যান');
      await heading(above);
    }
    sandbox.calm();

    // The list above stays where it was.
    const far = page.getByText('Demo Member 24', {exact: true});
    // Wheel events go to whatever lies under the mouse, so it must rest on the list before
    // scrolling.
    await page.getByText('Demo Member 1', {exact: true}).hover();
    while (!(await far.count())) {
      await page.mouse.wheel(0, 500);
      await page.waitForTimeout(100);
    }
    await far.scrollIntoViewIfNeeded();
    // Measured after the scrolling has ended, because the comparison after coming back is exact.
    const place = await far.boundingBox();
    await page.getByRole('button', {name: 'চ্যানেল দেখুন'}).last().click();
    await page.getByText('এই চ্যানেলে কেউ নেই').waitFor();
    await press('ফিরে যান');
    await heading(own);
    assert.deepEqual(await far.boundingBox(), place);

    await press('ফিরে যান');
    await press('ফিরে যান');
    await heading('আয় শুরু করুন কিভো এর সাথে');
  },
);
