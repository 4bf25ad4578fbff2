/*
 * Covers the ways money moves through the app: a recharge from an associate's balance, and
 * payments at the gateway that end well, end in silence, or are interrupted by a reload. The
 * gateway is a page in an iframe, so its button is reached through a frame locator. Movements and
 * payments in the sandbox tell whether something was paid once, which the screens alone can't.
 */
import assert from 'node:assert/strict';
import {journey} from './journey';

journey(
  'an associate holds the button to top up a phone, and finds the recharge in the history',
  'associate',
  '/MobileRecharge',
  async (page, sandbox) => {
    // The screen's tutorial opens by itself the first time.
    await page.getByRole('button', {name: 'বন্ধ', exact: true}).click();
    await page.getByLabel('মোবাইল নাম্বার').first().fill('01711111111');
    await page.getByRole('radio', {name: '100', exact: true}).click();
    await page.getByRole('combobox').first().click();
    await page.getByRole('option', {name: 'রবি'}).click();
    await page.getByRole('radio', {name: 'প্রিপেইড'}).click();
    await page.getByRole('radio', {name: 'ভাউচার'}).click();
    await page.getByRole('button', {name: 'পরের ধাপে যান'}).click();
    const hold = page.getByRole('button', {name: 'চাপ দিয়ে ধরে রাখুন'});
    // A short tap must do nothing, which the count of movements right after it shows; only the
    // hold below sends the recharge.
    await hold.click();
    assert.equal(sandbox.state.movements.length, 0);
    await hold.click({delay: 800});
    await page.getByText('রিচার্জ সফল হয়েছে').waitFor();
    // Movements that take from nobody have no `from` and are left out. What remains must be a
    // single one of 100, the amount chosen above, out of `balancePayout`.
    assert.deepEqual(
      sandbox.state.movements.filter(({from}) => from).map(({from, amount}) => [from![1], amount]),
      [['balancePayout', 100]],
    );
    await page.getByRole('button', {name: 'ওকে'}).click();
    await page.getByRole('tab', {name: 'রিচার্জ হিস্ট্রি'}).click();
    await page.getByText('01711111111').last().waitFor();
  },
);

journey(
  'a buyer of voucher points pays at the gateway, and the points are there once',
  'customer',
  '/VoucherNagadGetwayRequestFrom?userparm=1',
  async (page, sandbox) => {
    await page
      .getByRole('button', {name: /নগদ ভাউচার/})
      .first()
      .click();
    await page.getByRole('checkbox').click();
    await page.getByRole('button', {name: 'PAY WITH GATEWAY'}).click();
    // The sheet takes a moment to slide off the payment page, and would take the tap.
    await page.locator('[aria-modal="true"]').waitFor({state: 'detached'});
    await page.frameLocator('iframe').getByText('Pay', {exact: true}).click();
    await page.getByText('অভিনন্দন !').waitFor();
    // `to` can be missing as well. Exactly one movement into `balancePayout` means that the points
    // weren't added twice, by the gateway and again by the app's last page.
    assert.equal(sandbox.state.movements.filter(({to}) => to?.[1] === 'balancePayout').length, 1);
  },
);

journey(
  'whoever goes back from a payment page in silence is led to what was paid for',
  'customer',
  '/VoucherBkashGetwayRequestFrom?userparm=2',
  async (page, sandbox) => {
    await page.getByLabel('টাকার পরিমাণ*').fill('500');
    await page.getByRole('button', {name: 'বিকাশ গেটওয়ের মাধ্যমে সাবমিট করুন'}).click();
    // The gateway takes the money, but doesn't go on to its last page.
    await page.route('**/pay/outcome**', async route => {
      // The request is handed to the sandbox first, so the payment is recorded there; its answer
      // is dropped, and the browser gets a page that leads nowhere.
      await sandbox.fetch(new Request(route.request().url()));
      await route.fulfill({contentType: 'text/html', body: 'One moment'});
    });
    const frame = page.frameLocator('iframe');
    await frame.getByText('Pay', {exact: true}).click();
    await frame.getByText('One moment').waitFor();
    // A browser goes back within the page first.
    const back = () => page.evaluate(() => history.back());
    await back();
    // Wait until the iframe shows its earlier page, or the second step back could start before the
    // first has ended.
    await frame.getByText('Pay', {exact: true}).waitFor();
    await back();
    await page.getByRole('alertdialog', {name: 'পেমেন্টের ফলাফল জানা যায়নি'}).waitFor();
    await page.getByRole('button', {name: 'পেমেন্ট দেখুন'}).click();
    // The money shows although the app was never told how the payment ended.
    await page.getByText('+৳ 500').waitFor();
  },
);

journey(
  'a payment page that is loaded anew asks before it opens again, and leads to where the payment shows',
  'customer',
  '/VoucherBkashGetwayRequestFrom?userparm=2',
  async page => {
    await page.getByLabel('টাকার পরিমাণ*').fill('500');
    await page.getByRole('button', {name: 'বিকাশ গেটওয়ের মাধ্যমে সাবমিট করুন'}).click();
    // A locator looks anew each time it's used, so this one also finds the button in the iframe
    // that opens after the reload.
    const gateway = page.frameLocator('iframe').getByText('Pay', {exact: true});
    await gateway.waitFor();
    await page.reload();
    await page.getByText('আগের পেমেন্টের ফলাফল জানা যায়নি').waitFor();
    await page.getByRole('button', {name: 'পেমেন্ট দেখুন'}).click();
    await page.waitForURL(/EarningHistoryScreen/);
    // Looking at the history doesn't settle the question: back on this page, the payment can still
    // be opened on purpose.
    await page.goBack();
    await page.getByRole('button', {name: 'পেমেন্ট পেজে যান'}).click();
    await gateway.waitFor();
  },
);

journey(
  'a subscription is paid once: the page tells so again when it’s loaded anew, and the logo leads home from there',
  'customer',
  '/Activation',
  async (page, sandbox) => {
    await page.getByRole('radio', {name: 'নগদ'}).click();
    // `all()` takes the boxes that are there and doesn't wait for more. The tap on the radio
    // before it has already waited for the form.
    for (const box of await page.getByRole('checkbox').all()) await box.click();
    await page.getByRole('button', {name: 'সাবস্ক্রাইব করুন'}).click();
    await page.frameLocator('iframe').getByText('Pay', {exact: true}).click();
    const done = page.getByText('অভিনন্দন !');
    await done.waitFor();
    await page.reload();
    await done.waitFor();
    await page.getByRole('button', {name: 'হোম', exact: true}).filter({visible: true}).click();
    await page.waitForURL(/\/Home/);
    // The whole list is compared, so a second payment started by the reload would fail, paid or
    // not.
    assert.deepEqual(
      sandbox.state.payments.map(({kind, paid}) => [kind, paid]),
      [['subscription', true]],
    );
  },
);
