/*
 * Plays a dealer's two dealings: ordering goods from the company until they are received, and
 * handing a member's order over. The company's part is played by the sandbox, which settles the
 * quotation between the dealer's steps. Each half ends by checking the status of the stored
 * quotation or order.
 */
import assert from 'node:assert/strict';
import {journey} from './journey';

journey(
  'a dealer asks the company for goods, confirms that they have come, and hands over what a member has ordered',
  'staff',
  '/QelmVendorDashboard',
  async (page, sandbox) => {
    const open = (route: string) => page.goto(new URL(route, page.url()).href);
    // Takes the last visible match, since a dialog or a newer screen comes later in the page than
    // what it covers.
    const press = (name: string | RegExp) => page.getByRole('button', {name}).filter({visible: true}).last().click();
    // The screen's tutorial opens by itself the first time.
    await page.getByRole('button', {name: 'বন্ধ', exact: true}).click();
    await press('নতুন পণ্য কিনুন');
    await press('প্রোডাক্ট লিস্ট');
    await press('Black Seed Honey');
    await page.getByLabel('পরিমাণ: Black Seed Honey').last().fill('12');
    await press('OK');
    await page.getByLabel('নোট লিখুন').fill('দ্রুত পাঠান');
    await page.getByLabel('ডেলিভারি ঠিকানা').fill('House 12');
    await press('কোটেশন সাবমিট করুন');
    await page.getByText('কোটেশন সফলভাবে সাবমিট হয়েছে').waitFor();
    const quotation = sandbox.state.quotations.at(-1)!;
    // The quotation has to be settled before its history is opened, or there would be no goods to
    // confirm.
    await sandbox.play('settle', {quotation: quotation.id});

    // A tile would lose the click to the toast that slides in.
    await open('/QelmAddProduct');
    await press('আপনার আবেদনকৃত কোটেশন এর হিস্ট্রি দেখুন');
    await page.getByRole('button', {name: 'বিস্তারিত'}).filter({visible: true}).first().click();
    await press('প্রোডাক্ট পেয়েছি');
    await page.getByText('পণ্য গ্রহণ করা হয়েছে').nth(2).waitFor();
    assert.equal(quotation.status, 3);

    await open('/QelmVendorManageOrders');
    // Picked before the press, because handing it over changes the status it is found by. It must
    // be the order in the list's first row, which is the one opened next.
    const order = sandbox.state.qelmOrders.findLast(({status}) => status === 1)!;
    await page.getByRole('button', {name: 'বিস্তারিত'}).filter({visible: true}).first().click();
    await press('গ্রাহক সরাসরি নিয়েছে');
    await press('গ্রাহক সরাসরি নিয়েছে');
    await page.getByRole('alert').getByText('Success', {exact: true}).waitFor();
    assert.equal(order.status, 4);
  },
);
