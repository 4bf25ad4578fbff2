/*
 * Covers three sides of the course: buying it with points, not paying twice after a gateway
 * payment, and filling a session by watching and reading. The screens are worked as a member
 * would, and the sandbox's owners, points and watched lessons tell whether the servers booked the
 * right thing. The journeys about buying start as the customer, the one about lessons as staff
 * member 1003, who already owns the course.
 */
import assert from 'node:assert/strict';
import {journey} from './journey';

journey('a member reads the offer, buys the course with points and has it', 'customer', '/CourseDashboard', async (page, sandbox) => {
  await page.getByRole('button', {name: ' অর্ডার করুন'}).click();
  await page.getByText('ভাউচার', {exact: true}).click();
  for (const consent of await page.getByRole('checkbox').all()) await consent.click();
  await page.getByRole('button', {name: 'অর্ডার কনফার্ম করুন'}).click();
  await page.getByText('অর্ডার আইডি  71001').waitFor();
  // The order's form is behind the member, also for the browser.
  await page.goBack();
  await page.getByText('আপনার নলেজ স্কোর (0.0%)').waitFor();
  // The customer, 1001, joins the owners, and 1000 points are left; the journey below, where no
  // points are spent, ends with 3000.
  assert.deepEqual([sandbox.state.courseOwners, sandbox.state.members[0].points.balancePayout], [[1003, 1001], 1000]);
});

journey(
  'whoever has paid for the course at the gateway pays no second time, though the app was closed before the servers booked it',
  'customer',
  '/CoursePreview',
  async (page, sandbox) => {
    const order = async (way: string) => {
      await page.getByRole('radio', {name: way}).click();
      for (const consent of await page.getByRole('checkbox').all()) await consent.click();
      await page.getByRole('button', {name: 'অর্ডার কনফার্ম করুন'}).click();
    };
    await order('নগদ');
    await page.frameLocator('iframe').getByText('Pay', {exact: true}).click();
    await page.getByText('অভিনন্দন !').waitFor();
    // Emptying the owners makes it look as if the payment was made but never booked.
    sandbox.state.courseOwners = [];
    await page.goto(new URL('/CoursePreview', page.url()).href);
    // This time points are chosen, yet the app must find the earlier payment and leave the 3000
    // points untouched.
    await order('ভাউচার');
    await page.getByText('আপনার পেমেন্ট সফল হয়েছে').waitFor();
    assert.equal(sandbox.state.members[0].points.balancePayout, 3000);
  },
);

journey(
  'a lesson that was watched to its end and one that was read fill the session',
  'staff',
  '/CourseDashboard',
  async (page, sandbox) => {
    await page.getByText(/^সেশন 4/).click();
    await page.getByRole('button', {name: /পরিচিতি$/}).click();
    const film = page.locator('video');
    // Resolves once playback has passed its first second, which proves that the film really runs.
    await film.evaluate(
      (video: HTMLVideoElement) =>
        new Promise<void>(resolve => video.addEventListener('timeupdate', () => video.currentTime > 1 && resolve())),
    );
    // The servers record the lesson some time after the film ends, so the state is polled until
    // lesson 31 is in it.
    while (!sandbox.state.study.watched[1003].includes(31)) await page.waitForTimeout(200);
    await page.getByRole('button', {name: 'বন্ধ করুন'}).click();
    await page.getByRole('button', {name: /নিয়মাবলী$/}).click();
    await page.getByText(/^1\. /).hover();
    // Scrolls 840 pixels in seven small steps with pauses, like somebody reading, instead of
    // jumping to the end.
    for (let scroll = 0; scroll < 7; scroll++) {
      await page.mouse.wheel(0, 120);
      await page.waitForTimeout(400);
    }
    while (!sandbox.state.study.watched[1003].includes(32)) await page.waitForTimeout(200);
    await page.reload();
    await page.getByText(/^1\. /).waitFor();
    await page.getByText('কোর্স', {exact: true}).last().click();
    await page.getByText('সম্পন্ন (28.6%)').waitFor();
  },
);
