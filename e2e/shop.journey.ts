import assert from 'node:assert/strict';
import {OTP} from '../sandbox/account';
import {journey} from './journey';

journey('a guest finds a product, orders it with the code from an SMS, and pays the delivery at the gateway', 'guest', '/KivoShopSearchScreen', async (page, sandbox) => {
  await page.getByLabel('প্রোডাক্ট সার্চ').fill('smart watch');
  await page.getByRole('button', {name: 'সার্চ', exact: true}).click();
  await page.getByText('SMART WATCH 27', {exact: true}).click();
  await page.getByRole('button', {name: 'বিস্তারিত দেখুন'}).click();
  await page.getByRole('button', {name: 'অর্ডার করুন'}).click();
  await page.getByRole('button', {name: 'পরবর্তী ধাপে যান'}).click();
  const texts = {'গ্রাহকের নাম': 'Demo Receiver', 'গ্রাহকের সম্পূর্ণ ঠিকানা': 'House 12, Station Road', 'গ্রাহকের ফোন নম্বর ': '01744444444', 'বিকল্প ফোন নম্বর ': '01755555555'};
  for (const [label, text] of Object.entries(texts)) await page.getByLabel(label).fill(text);
  await page.getByRole('combobox').click();
  await page.getByRole('option', {name: 'Gazipur'}).click();
  await page.getByRole('button', {name: 'পরবর্তী ধাপে যান'}).last().click();

  await page.getByRole('radio', {name: 'নগদ'}).click();
  await page.getByRole('checkbox').click();
  await page.getByRole('button', {name: 'অর্ডার কনফার্ম করুন'}).click();
  await page.getByLabel('৬ ডিজিটের ওটিপি টি লিখুন').fill(OTP);
  await page.getByRole('button', {name: 'কনফার্ম করুন', exact: true}).click();
  await page.frameLocator('iframe').getByText('Pay', {exact: true}).click();
  await page.getByText('আপনার অর্ডার টি সফল হয়েছে').waitFor();
  const order = sandbox.state.shopOrders.at(-1)!;
  assert.deepEqual([order.productname, order.status, order.contact1], ['Smart Watch 27', 0, '01744444444']);
  await page.getByText(order.Invoice).waitFor();
});
