import {asked, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {navigation} from '../core/routes/openRoute';

const params = () => navigation.getCurrentRoute()?.params ?? {};
/** The stars of each row, as they're read out. */
const stars = () => screen.queryAllByLabelText(/^★/).map(({props}) => props['aria-label']);

describe('vendors', () => {
  const BOX = 'ভেন্ডরের নাম দিয়ে সার্চ করুন';

  test('are found by a part of their name once the button is pressed, and open their shop', async () => {
    await openApp('guest', 'KivoShopAllVendors');
    await type({[BOX]: 'demo g'});
    await settle(600);
    expect(asked('searchedvendor')).toEqual([]);
    await press('সার্চ');
    expect([shown('DEMO GADGET HOUSE'), shown('DEMO BABY SHOP')]).toEqual([true, false]);
    await type({[BOX]: ''});
    await press('সার্চ');
    expect(asked('searchedvendor').map(({query}) => query.searchedvendor)).toEqual(['demo g', '']);
    expect(stars().length).toBeGreaterThan(0);
    await press('DEMO BABY SHOP');
    expect([here(), params()]).toEqual(['KivoShopVendorsProduct', {vendorid: 2004}]);
  });

  test('can be searched again after an answer that never came', async () => {
    sandbox.trouble('no answer', 'searchedvendor', 1);
    await openApp('guest', 'KivoShopAllVendors');
    await type({[BOX]: 'demo'});
    await press('সার্চ');
    await settle(50);
    expect(shown('তালিকাটি আনা যায়নি।')).toBe(true);
    await press('সার্চ');
    expect(shown('DEMO BABY SHOP')).toBe(true);
  });
});
