/*
 * Checks two things an outlet's owner does: selling at the counter, from the customer's id to the
 * accepted order, and downloading the sticker. The first is judged by the sandbox's orders and
 * movements, the second by the bytes of the downloaded file.
 */
import assert from 'node:assert/strict';
import {readFileSync} from 'node:fs';
import {journey} from './journey';

journey('an owner enters what a customer buys at the counter, and accepts it', 'staff', '/OutletDashboard', async (page, sandbox) => {
  await page.getByLabel('কাস্টমার আইডি').fill('113234');
  // The name shows that the id was looked up before the amount is sent.
  await page.getByText('DEMO CUSTOMER').waitFor();
  await page.getByLabel('অর্ডারের পরিমাণ').fill('450');
  await page.getByRole('button', {name: 'অর্ডার সাবমিট করুন'}).click();
  // A tap doesn't let it go.
  await page.getByRole('button', {name: 'অর্ডার করতে চেপে ধরুন'}).click();
  // `delay` is the time between pressing and letting go, so this is a hold of 800 ms.
  await page.getByRole('button', {name: 'অর্ডার করতে চেপে ধরুন'}).click({delay: 800});
  await page.getByText('কাস্টমারের অর্ডার সফল হয়েছে').waitFor();
  await page.getByRole('button', {name: 'OK'}).last().click();
  await page.getByRole('button', {name: 'আমার অর্ডার'}).click();
  await page.getByText('৳ 450').waitFor();
  await page.getByRole('button', {name: 'গ্রহণ করুন'}).first().click();
  await page.getByRole('button', {name: 'YES'}).click();
  await page.getByText('This Order Successfully Accepted!').waitFor();
  assert.deepEqual(
    sandbox.state.outletOrders.filter(({amount}) => amount === '450').map(({uid, status}) => [uid, status]),
    [[1001, 1]],
  );
  // Exactly one movement, of 9, which is 2% of 450: an amount moved twice, or by the tap above,
  // would fail here.
  assert.deepEqual(
    sandbox.state.movements.map(({amount}) => amount),
    [9],
  );
});

journey('the sticker of an outlet comes as a sheet to print', 'staff', '/OutletInfo', async page => {
  await page.getByRole('button', {name: 'আউটলেট ফেস্টুন'}).click();
  const download = page.waitForEvent('download');
  await page.getByRole('button', {name: 'ডাউনলোড করুন'}).click();
  // `path()` waits until the download has ended, so the file is whole when it's read.
  const file = readFileSync(await (await download).path());
  // Where a PNG tells its width and height.
  assert.deepEqual([file.readUInt32BE(16), file.readUInt32BE(20)], [2480, 3508]);
  // A blank sheet would have the same width and height but packs much smaller, so the size tells
  // that something is drawn on it.
  assert.ok(file.length > 50_000);
  await page.getByText('স্টিকার ডাউনলোড হয়েছে').waitFor();
});
