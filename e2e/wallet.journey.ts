/*
 * Two browser journeys play a customer in the wallet against a sandbox and read the result in two
 * places. One moves earning points to voucher points, the other buys voucher points with a bank
 * slip. Each acts through visible labels and buttons, waits for the new text on the page, and
 * compares the sandbox's own state with what was done. The steps build on each other, so their
 * order matters.
 */
import assert from 'node:assert/strict';
import {journey} from './journey';

journey('earning points become voucher points, and both balances and the history say so', 'customer', '/Balance', async (page, sandbox) => {
  await page.getByText('৳ 5,000').waitFor();
  await page.getByRole('button', {name: 'উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান'}).click();
  await page.getByLabel('পরিমাণ').fill('500');
  await page.getByRole('button', {name: 'সাবমিট করুন'}).click();
  await page.getByRole('button', {name: 'YES'}).click();
  await page.getByText('Fund Transfer Successfully!..').waitFor();
  // The 5,000 from the start less the 500 moved.
  await page.getByText('৳ 4,500').waitFor();
  // The whole list is compared, so a transfer that was booked twice fails here too.
  assert.deepEqual(
    sandbox.state.movements.map(({kind, amount}) => [kind, amount]),
    [['earningToPayout', 500]],
  );

  await page.getByRole('button', {name: 'OK'}).last().click();
  await page.getByRole('button', {name: 'আপনার উপার্জনের হিস্ট্রি দেখুন'}).click();
  await page.getByRole('button', {name: 'View'}).first().click();
  await page.getByText('৳ 4,500').last().waitFor();
  // Where the voucher points stand, the movement is the other way round.
  const voucher = JSON.stringify({table: 'accounts_voucher', title: 'ভাউচার ট্রানজেকশন হিস্ট্রি'});
  // The history screen takes its table and title as JSON in the address, hence the encoding.
  await page.goto(new URL(`/EarningHistoryScreen?tableName=${encodeURIComponent(voucher)}`, page.url()).href);
  await page.getByRole('button', {name: 'View'}).first().click();
  await page.getByText('৳ 3,500').waitFor();
});

journey(
  'a member has paid at a bank, hands in the slip, and finds the request in the purchase history',
  'customer',
  '/BalanceQelmVoucherScreen',
  async (page, sandbox) => {
    await page.getByRole('button', {name: 'QELM ভাউচার পয়েন্টস ক্রয় করুন'}).click();
    const texts = {
      'Your Branch Name*': 'Gulshan',
      'Your Bank Account Name*': 'Nadia',
      'Your Bank Account Number*': '12345678',
      'Paid Amount*': '777',
    };
    for (const [label, text] of Object.entries(texts)) await page.getByLabel(label).fill(text);
    await page.getByRole('button', {name: 'Attach Deposit slip'}).click();
    // Listening starts before the click and is awaited after it, as the chooser's event could
    // otherwise pass unheard.
    const picker = page.waitForEvent('filechooser');
    await page.getByRole('button', {name: 'গ্যালারি'}).click();
    await (await picker).setFiles('assets/logo.png');
    await page.getByRole('checkbox').click();
    await page.getByRole('button', {name: 'SEND REQUEST'}).click();
    await page.getByText('ভাউচার রিকুয়েস্ট সফলভাবে সাবমিট হয়েছে।').waitFor();
    await page.getByRole('button', {name: 'OK'}).click();
    await page.getByRole('button', {name: 'QELM ভাউচার পয়েন্টস ক্রয়ের হিস্ট্রি'}).click();
    await page.getByText('৳ 777').waitFor();
    // One file of more than 1000 bytes shows that the picture itself arrived, not just its name.
    assert.deepEqual(
      Object.values(sandbox.state.files).map(({size}) => size > 1000),
      [true],
    );
  },
);
