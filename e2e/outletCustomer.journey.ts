/*
 * Takes a customer through the subscription to the outlets, then by address to the list of
 * outlets, one outlet's details and a product's price. What it looks for comes from the sandbox's
 * state, so the screens are compared with the data they were served.
 */
import assert from 'node:assert/strict';
import {journey} from './journey';

journey(
  'a customer subscribes to the outlets, and looks at one nearby and what it sells',
  'customer',
  '/OutletPaymentScreen',
  async (page, sandbox) => {
    const press = (name: string | RegExp) => page.getByRole('button', {name}).filter({visible: true}).last().click();
    await press('সাবস্ক্রিপশন পয়েন্টস');
    await press('সাবস্ক্রাইব করুন');
    await page.getByText('আপনার আউটলেট সাবস্ক্রিপশন সফল হয়েছে').waitFor();
    await press('হোম এ যান');
    // Keys of an object are texts, hence '1001'. A second subscriber would fail this too.
    assert.deepEqual(Object.keys(sandbox.state.business.outletCustomers), ['1001']);

    await page.goto(new URL('/LocalOutletShop', page.url()).href);
    // The screen's tutorial opens by itself the first time.
    await page.getByRole('button', {name: 'বন্ধ', exact: true}).click();
    const {id, shopName, address} = sandbox.state.outlets[27];
    await page.getByRole('button', {name: shopName}).first().click();
    await page.getByRole('tab', {name: 'আউটলেটের তথ্য'}).click();
    await page.getByText(address).waitFor();
    await page.getByRole('tab', {name: 'সকল পণ্য'}).click();
    // The product must belong to the outlet opened above, or its name wouldn't be in that list.
    const {name, price} = sandbox.state.outletProducts.find(({outlet}) => outlet === id)!;
    await press(name.toUpperCase());
    await page.getByText(`TK ${price}`).waitFor();
  },
);
