/*
 * Checks what surrounds the screens: the menu, the tabs of each role, links from outside and the
 * ways back. These walks look at addresses, frames and layers on the page rather than at stored
 * records. The small helpers find tabs by their caption within the tab list, so a button elsewhere
 * with the same words isn't taken for one.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {atOnce} from './browser';
import {journey} from './journey';

const tabs = (page: Page) => page.getByRole('tablist').getByRole('tab');
const tab = (page: Page, name: string) => tabs(page).filter({hasText: name});

journey('a guest reads the privacy policy and comes back', 'guest', '/', async page => {
  await page.getByRole('button', {name: 'মেনু'}).click();
  await page.getByRole('menuitem', {name: 'গোপনীয়তা নীতি'}).click();
  await page.getByRole('heading', {name: 'Privacy Policy'}).waitFor();
  await page.getByRole('button', {name: 'Back'}).click();
  await tab(page, 'লাইভ চ্যাট').waitFor();
});

// `as const` keeps each role a literal, which `journey` asks for; without it the roles would be
// any text.
for (const [role, last] of [
  ['customer', 'লাইভ চ্যাট'],
  ['associate', 'লাইভ চ্যাট'],
  ['staff', 'এডমিন'],
] as const) {
  journey(`the tabs: ${role}`, role, '/Course', async page => {
    await tab(page, last).waitFor();
    // Home comes last, since a notice may open there.
    for (const name of ['ফ্রিল্যান্সার', 'প্রফেশনাল', last, 'হোম']) {
      await tab(page, name).click();
      assert.equal(await tab(page, name).getAttribute('aria-selected'), 'true');
    }
    // Four of the five are tapped above; the count fails if a role gets a tab too many or too few.
    assert.equal(await tabs(page).count(), 5);
  });
}

journey(
  'a link opens what it’s about, but brings no payment page, no texts and no records; what the app has opened is there after a reload',
  'customer',
  '/Balance',
  async page => {
    // The site's address is taken from the open page, as the stranger's pages need it in full.
    const {origin} = new URL(page.url());
    // A browser that nobody has told to trust an address.
    const stranger = await page.context().browser()!.newContext();
    const linked = await stranger.newPage();
    const brings = async (address: string, text: string) => {
      await linked.goto(origin + address);
      await linked.getByText(text).filter({visible: true}).first().waitFor();
      // The page itself counts as a frame, so 1 means that no iframe was opened for the link.
      assert.equal(linked.frames().length, 1);
    };
    // The item is shown even with a parameter that the screen has no use for.
    await brings('/KivoShopProductDetailsScreenNew?item=2&children=Won', 'Smart Watch 1');
    // Encoded, because the gateway's own `&invoice=1` would otherwise end `link` early and become
    // a parameter of the outer address.
    const gateway = encodeURIComponent('http://localhost:4100/pay/gateway?kind=points&invoice=1');
    for (const link of [
      `/NagadGetway?link=${gateway}`,
      `/MyKivoView?link=${gateway}`,
      `/KivoShopVideoScreen?data=${gateway}`,
      '/BlogPostScreen?data={"title":"Won"}',
    ])
      await brings(link, 'এখানে দেখানোর মতো কিছু নেই');
    await stranger.close();

    await page.getByRole('button', {name: 'আপনার উপার্জনের হিস্ট্রি দেখুন'}).click();
    await page.getByRole('button', {name: 'View'}).first().click();
    await page.getByText('New Balance:').waitFor();
    // Braces stand in an address as %7B and %7D, so it's decoded before the search. Neither a
    // record as JSON nor the name in it may show there.
    assert.doesNotMatch(decodeURIComponent(page.url()), /[{}]|Demo/);
    // With no record in the address, the details must come back from what the app itself has kept.
    await page.reload();
    await page.getByText('New Balance:').waitFor();
  },
);

journey(
  'from a screen that was opened by its address the way back leads to its menu, and home',
  'customer',
  '/ChangePassword',
  async page => {
    const back = page.getByRole('button', {name: 'ফিরে যান'}).filter({visible: true});
    // The second tap meets another way back, and was meant for this one.
    await atOnce(page, () => back.dblclick());
    // The menu must still be there after both taps; had the second one counted, the app would have
    // gone on to home.
    await page.getByRole('button', {name: 'Permission Settings'}).waitFor();
    await back.click();
    await tab(page, 'হোম').waitFor();
  },
);

journey(
  'the browser’s back closes a question and then the sheet below it, before it leaves a page',
  'customer',
  '/Settings',
  async page => {
    await page.getByRole('button', {name: 'মেনু'}).click();
    await page.getByRole('menuitem', {name: 'উপার্জিত পয়েন্টস'}).click();
    await page.getByRole('button', {name: 'উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান'}).click();
    await page.getByLabel('পরিমাণ').fill('500');
    await page.getByRole('button', {name: 'সাবমিট করুন'}).click();
    const question = page.getByRole('alertdialog');
    await question.waitFor();
    await page.goBack();
    await question.waitFor({state: 'detached'});
    // Only the question has closed: the sheet is still open, with the amount that was typed.
    assert.equal(await page.getByLabel('পরিমাণ').inputValue(), '500');
    await page.goBack();
    await page.locator('[aria-modal="true"]').waitFor({state: 'detached'});
    // Two steps back have closed two layers and left the page where it was; the third is the one
    // that leaves it.
    assert.match(page.url(), /Balance/);
    await page.goBack();
    await page.waitForURL(/Settings/);
  },
);

journey('an unknown address leads home', 'guest', '/Nowhere?x=1', async page => {
  await tab(page, 'হোম').waitFor();
  // `pathname` leaves the query out, so this holds whatever becomes of `?x=1`.
  assert.equal(new URL(page.url()).pathname, '/Home');
});
