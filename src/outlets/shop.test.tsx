/*
 * Drives the outlet pages through the whole app against the sandbox server, whose state the tests
 * read and change directly. Each test opens the app as some user, presses what is on the screen by
 * its caption, and then checks the route, the texts shown, the requests sent or the address given
 * to `Linking`. The first test changes hands halfway, from the owner who sets a price to the
 * customer who sees it.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {Linking} from 'react-native';
import {asked, go, hand, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {settings} from '../settings';
import {openOutlet} from './openOutlet';

/**
 * Calls, maps and the like leave the app through `openURL`. Here it only notes the address and
 * reports success.
 */
const call = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
/**
 * The latest address alone counts, so calls noted earlier don't disturb a check.
 */
const dialled = () => call.mock.calls.at(-1)?.[0];
/**
 * Filters anew at each call but hands out the sandbox's own records: whoever changes one of them
 * changes what the server answers.
 */
const all = () => sandbox.state.outletProducts.filter(({outlet}) => outlet === 1);

test('customers nearby find what an owner sells, at its newest price, and get through to the owner', async () => {
  const product = {...all()[0], id: 900, name: 'Rose Water'};
  // The very object is pushed, not another copy, so the price that the form saves can be read from
  // `product` afterwards.
  sandbox.state.outletProducts.push(product);
  await openApp('staff', 'OutletEditProduct', {item: {...product, shop: sandbox.state.outlets[0]}});
  await type({মূল্য: '250'});
  await press('সাবমিট করুন');
  expect(product.price).toBe(250);

  await hand('customer', 'LocalOutletShop');
  await press('নিকটস্থ পণ্য', product.name.toUpperCase());
  // 80 % of the outlet's 2 %.
  expect([here(), shown('TK 250'), shown('TK 4.00'), shown('মজুদ আছে')]).toEqual(['ProductDetails', true, true, true]);
  await press(' কল করুন ');
  expect(dialled()).toBe(`tel:${sandbox.state.members.find(({user}) => user.id === product.uid)!.user.number}`);
  await press('শপ দেখুন');
  expect([here(), shown('50001'), shown('৳ 250')]).toEqual(['ShopDetails', true, true]);
  await press('আউটলেটের তথ্য', 'Chat');
  expect(here()).toBe('chat');
});

test('an outlet shows its products by kind, its facts, and another outlet in its place', async () => {
  const {outlets} = sandbox.state;
  all()[0].shopCat = {id: 31};
  await openApp('customer', 'ShopDetails');
  expect(shown('কোনো আউটলেট নির্বাচন করা হয়নি।')).toBe(true);
  const open = async (place: number) => {
    // `openOutlet` is called from outside any component, so `act` has to wrap the state changes it
    // causes.
    await act(() => openOutlet(outlets[place]));
    await settle();
  };
  await open(0);
  const names = () => all().map(({name}) => shown(name.toUpperCase()));
  expect(names()).toEqual([true, true, true]);
  await press('ক্যাটাগরি');
  fireEvent.press(screen.getByRole('option', {name: 'Electronics'}));
  await settle();
  // The chosen category goes out as a string, and paging starts again at 0. The first product was
  // put into 31 above, which keeps it out of the answer for 37.
  expect(asked('getOutletProductsByShop').at(-1)!.body).toEqual({fetchId: 0, fetchFor: '', shopId: 1, category: '37'});
  expect(shown('এখানে কোনো পণ্য নেই।')).toBe(true);
  await press('আউটলেটের তথ্য');
  expect([shown('2%'), shown(outlets[0].details), shown(outlets[0].address)]).toEqual([true, true, true]);
  await press('সকল পণ্য');
  expect(names()).toEqual([true, true, true]);
  await press('QR কোড দেখুন');
  expect(shown('আউটলেট নাম্বারটি (50001) টাইপ করুন।')).toBe(true);

  await open(1);
  await press('আউটলেটের তথ্য', ' Call ');
  // Nobody knows this owner.
  expect([shown(outlets[1].address), dialled()]).toEqual([true, `tel:${settings.contact.phone}`]);
  await press('Chat');
  expect([here(), shown(/চ্যাট অপশন এখনো সক্রিয়/)]).toEqual(['ShopDetails', true]);
});

test('the way to an outlet leads to the point that its owner has picked, else to its address with the areas', async () => {
  const shop = {...sandbox.state.outlets[0], address: 'মসজিদের পাশে'};
  const address = 'মসজিদের পাশে, Dhaka Sadar, Dhaka, Dhaka';
  await openApp('customer');
  // Coordinates may be numbers or numeric strings. A null latitude, no value at all, and text that
  // isn't JSON each fall back to the address.
  for (const [locationGeo, place] of [
    ['{"latitude":23.78,"longitude":"90.41"}', '23.78,90.41'],
    ['{"latitude":null}', address],
    [null, address],
    ['here', address],
  ]) {
    await go('ProductDetails', {item: {...all()[0], shop: {...shop, locationGeo}}});
    await press('Get Direction');
    // `locationGeo` stands on both sides only so that a failure tells which of the four cases it
    // was.
    expect([locationGeo, decodeURIComponent(dialled()!)]).toEqual([locationGeo, `geo:0,0?q=${place}`]);
  }
});

test('a product whose record names no outlet still opens, and promises no cashback', async () => {
  await openApp('customer', 'ProductDetails', {item: {...all()[0], shop: null}});
  expect([shown(all()[0].details), shown('–'), shown(/NaN/)]).toEqual([true, true, false]);
});
