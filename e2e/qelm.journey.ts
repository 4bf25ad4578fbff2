/*
 * Follows one purchase with Qelm points from the search for a dealer point to the stored order,
 * and then the way back out. The address form is filled by the helper shared with the shop's
 * walks.
 */
import assert from 'node:assert/strict';
import {fillIn, journey} from './journey';

journey(
  'a member finds a dealer point by its id, buys there with Qelm points, and sees the order',
  'customer',
  '/QelmShopList',
  async (page, sandbox) => {
    // The name must start with the text: a plain text would match anywhere, so 'কনফার্ম করুন'
    // would also find 'অর্ডার কনফার্ম করুন'.
    const press = (name: string) =>
      page
        .getByRole('button', {name: new RegExp(`^${name}`)})
        .last()
        .click();
    await page.getByLabel('ডিলার পয়েন্ট আইডি দিয়ে সার্চ করুন').fill('7007');
    await press('সার্চ করুন');
    await page.getByText('MOHAKHALI DEALER POINT 1').click();
    await page.getByRole('button', {name: 'কার্টে যুক্ত করুন', exact: true}).first().click();
    await press('অর্ডার করুন');
    await press('পরবর্তী ধাপে যান');
    await fillIn(page, 'House 12, Station Road', 'Gazipur');
    await page.getByText('= 99.5 টাকা').waitFor();
    await press('অর্ডার কনফার্ম করুন');
    await press('কনফার্ম করুন');
    await page.getByText('আপনার অর্ডার সফল হয়েছে').waitFor();
    const order = sandbox.state.qelmOrders.at(-1)!;
    // The 99.5 shown before the order and the 100.5 left make 200, so the points were taken once
    // and no delivery was charged.
    assert.deepEqual([order.status, order.vendorid, order.deliveryCharge, sandbox.state.members[0].points.qelm], [0, 1003, 0, 100.5]);
    await page.getByText(order.Invoice).waitFor();
    await page.goBack();
    await page.getByRole('alert').getByText('আপনার অর্ডার টি সফল হয়েছে').waitFor();
    // The steps of the order are over.
    await page.goBack();
    await page.waitForURL(/QelmVendorsProduct/);
  },
);
