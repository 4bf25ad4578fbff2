/*
 * Checks the crowd fund screens of an associate. The first journey withdraws a matured fund
 * through the form and a one-time code, then looks for the request in the history and in the
 * sandbox. The second opens a history on a tall screen, where the list has to fetch further pages
 * without being scrolled.
 */
import assert from 'node:assert/strict';
import {journey} from './journey';

journey(
  'an associate takes a matured fund out to a wallet and finds the withdrawal in its history',
  'associate',
  '/CrowdBusinessHome',
  async (page, sandbox) => {
    await page.getByRole('button', {name: 'REGULAR FUND WITHDRAW'}).click();
    const withdraw = page.getByRole('button', {name: 'Withdraw'});
    await withdraw.first().waitFor();
    // The first fund can't be withdrawn yet; the second can, and is the one used from here on.
    assert.deepEqual([await withdraw.nth(0).isDisabled(), await withdraw.nth(1).isDisabled()], [true, false]);
    await withdraw.nth(1).click();
    await page.getByRole('radio', {name: 'Bkash Payment'}).click();
    await page.getByRole('combobox', {name: 'Select Withdraw Type'}).click();
    await page.getByRole('option', {name: 'Full Withdraw'}).click();
    await page.getByLabel('Reicever Bkash Number').fill('01744444444');
    await page.getByLabel('Withdraw Amount').fill('6500');
    await page.getByRole('button', {name: 'SEND REQUEST'}).click();
    await page.getByLabel('Insert Otp Here ...').fill('123456');
    await page.getByRole('button', {name: 'Submit'}).click();
    await page.getByRole('button', {name: 'OK'}).last().click();
    // The locator is looked up afresh, so this reads the button as it is after the request: the
    // same fund can't be withdrawn twice.
    assert.equal(await withdraw.nth(1).isDisabled(), true);
    await page.getByRole('button', {name: 'ফিরে যান'}).last().click();
    await page.getByRole('button', {name: 'REGULER FUND WITHDRAW HISTORY'}).click();
    await page.getByText('পেন্ডিং').waitFor();
    // Status 0 is what the history shows as pending, and there must be exactly one such request,
    // with the amount and number typed above.
    assert.deepEqual(
      sandbox.state.crowdWithdrawals.filter(({status}) => status === 0).map(({uid, amount, receiver}) => [uid, amount, receiver]),
      [[1002, 6500, '01744444444']],
    );
  },
);

journey(
  'a tall screen, which the first page of a history doesn’t fill, shows the whole history',
  'associate',
  '/CrowdBusinessHome',
  async (page, sandbox) => {
    await page.setViewportSize({width: 800, height: 1280});
    await page.getByRole('button', {name: 'REGULAR CROWD FUND HISTORY'}).click();
    await page.getByText('Duration').nth(19).waitFor();
    // Twenty entries alone could have come some other way; the request seen by the sandbox proves
    // that a further page was asked for.
    assert.equal(sandbox.seen.filter(({action}) => action.includes('reguler_cf_history_more')).length > 0, true);
  },
);
