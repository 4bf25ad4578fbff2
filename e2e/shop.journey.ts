/*
 * Orders from the shop in two ways: a guest with a code and a payment at the gateway, and a
 * customer with voucher points after changing the address. Both fill the same address form and end
 * by comparing the last order in the sandbox with what was entered.
 */
import assert from 'node:assert/strict';
import {OTP} from '../sandbox/appStart';
import {fillIn, journey} from './journey';

journey(
  'a guest finds a product, orders it with the code from an SMS, and pays the delivery at the gateway',
  'guest',
  '/KivoShopSearchScreen',
  async (page, sandbox) => {
    await page.getByLabel('প্রোডাক্ট সার্চ').fill('smart watch');
    await page.getByRole('button', {name: 'সার্চ', exact: true}).click();
    // `exact` keeps out longer texts that contain this one, and minds capitals: the list writes
    // the name in them, while the order below keeps 'Smart Watch 27'.
    await page.getByText('SMART WATCH 27', {exact: true}).click();
    await page.getByRole('button', {name: 'বিস্তারিত দেখুন'}).click();
    await page.getByRole('button', {name: 'অর্ডার করুন'}).click();
    await page.getByRole('button', {name: 'পরবর্তী ধাপে যান'}).click();
    await fillIn(page, 'House 12, Station Road', 'Gazipur');

    await page.getByRole('radio', {name: 'নগদ'}).click();
    await page.getByRole('checkbox').click();
    await page.getByRole('button', {name: 'অর্ডার কনফার্ম করুন'}).click();
    // The code comes from the sandbox's own module, so the walk needn't read an SMS.
    await page.getByLabel('৬ ডিজিটের ওটিপি টি লিখুন').fill(OTP);
    await page.getByRole('button', {name: 'কনফার্ম করুন', exact: true}).click();
    await page.frameLocator('iframe').getByText('Pay', {exact: true}).click();
    await page.getByText('আপনার অর্ডার টি সফল হয়েছে').waitFor();
    const order = sandbox.state.shopOrders.at(-1)!;
    assert.deepEqual([order.productname, order.status, order.contact1], ['Smart Watch 27', 0, '01744444444']);
    await page.getByText(order.Invoice).waitFor();
  },
);

journey(
  'an address that is changed after a reload is the one that is sent, and the way back tells that it’s paid',
  'customer',
  '/KivoShopProductDetailsScreenNew?item=2',
  async (page, sandbox) => {
    const press = (name: string) =>
      page
        .getByRole('button', {name: new RegExp(`^${name}`)})
        .last()
        .click();
    await press('অর্ডার করুন');
    await press('পরবর্তী ধাপে যান');
    await fillIn(page, 'House 12', 'Gazipur');
    // The address and the district may be set apart by a space or a line break, so any white space
    // will do.
    await page.getByText(/House 12\s+Gazipur/).waitFor();
    // After this the first address can only come from what the app has kept, and the change must
    // replace that too.
    await page.reload();
    await press('এড্রেস পরিবর্তন');
    await fillIn(page, 'House 99', 'Dhaka');
    await page.getByRole('radio', {name: 'ভাউচার'}).click();
    await page.getByRole('checkbox').click();
    await press('অর্ডার কনফার্ম করুন');
    await press('কনফার্ম করুন');
    await page.getByText('আপনার অর্ডার টি সফল হয়েছে').waitFor();
    const order = sandbox.state.shopOrders.at(-1)!;
    // `pid` 2 is the item of the opening address. 'House 99' shows that the address from before
    // the reload wasn't sent.
    assert.deepEqual([order.pid, order.address, order.deliveryCharge], [2, 'House 99', 120]);

    await page.goBack();
    await page.getByRole('alert').getByText('আপনার অর্ডার টি সফল হয়েছে').waitFor();
  },
);
