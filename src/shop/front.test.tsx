/*
 * Checks the shop's front page, what it and the reselling pages offer to different roles, and the
 * percentage shown for a flash sale. The tests open a page in a role, after setting the sandbox's
 * list of resellers or a failing request where needed, and then compare the route, the texts and
 * the requests that were made. Scrolling and pulling are played by calling the list's own
 * handlers, since nothing is laid out in a test.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {ScrollView} from 'react-native';
import {cardOf, shelf} from '../../sandbox/shopProducts';
import {asked, here, openApp, press, sandbox, screen, settle, shown, type Role} from '../../test/app';
import {plain} from '../core/device/store';
import {navigation} from '../core/routes/openRoute';
import {soldOf} from './Sale';

const params = () => navigation.getCurrentRoute()?.params ?? {};
/** The page's own list; strips lie within it. */
const page = () =>
  screen
    .UNSAFE_getAllByType(ScrollView)
    .filter(({props}) => props.refreshControl && props.onEndReached)
    .at(-1)!;
/**
 * Tells the list its height and that of its content before the scroll event: without these sizes
 * it can't work out which rows are in view.
 */
async function scrollTo(y: number) {
  const layoutMeasurement = {width: 390, height: 700};
  fireEvent(page(), 'layout', {nativeEvent: {layout: {...layoutMeasurement, x: 0, y: 0}}});
  fireEvent(page(), 'contentSizeChange', 390, 9000);
  fireEvent.scroll(page(), {nativeEvent: {contentOffset: {x: 0, y}, contentSize: {width: 390, height: 9000}, layoutMeasurement}});
  await settle(50);
}
const pull = async () => {
  act(() => void page().props.refreshControl.props.onRefresh());
  await settle(50);
};
/**
 * Joins the numbers of the requested parts in the order of the requests, so '123' means one full
 * load and a later pull adds its own digits at the end.
 */
const parts = () =>
  asked('ShopMainScreenContent')
    .map(({query}) => query.ShopMainScreenContent)
    .join('');

describe('the shop’s front', () => {
  test('comes in three parts, the last of which follows what was looked for', async () => {
    // Stored before the app opens, because the request for part 3 sends it along. The `&` shows
    // that the text arrives whole and isn't split into two parameters.
    await plain.set('keywords', '{"0":"shoes & bags"}');
    await openApp('guest', 'KivoShopMainScreen');
    await settle(50);
    expect([parts(), asked('ShopMainScreenContent')[2].query.keywords, asked('getResellerStatus')]).toEqual([
      '123',
      '{"0":"shoes & bags"}',
      [],
    ]);
    // Takes the last product of the shelf, whose price has to be on the page, rounded to whole
    // units.
    const [flash] = shelf(sandbox.state, 'flashsell').toReversed();
    expect(shown(`৳ ${Math.round(Number(cardOf(sandbox.state, flash).discountedprice))}`)).toBe(true);
    await press('ফ্ল্যাশ সেল: সকল পণ্য');
    expect([here(), params()]).toEqual(['KivoShopSectioned', {pagetype: 'flashsell', name: 'ফ্ল্যাশ সেল'}]);
  });

  test('when a part is missing, a pull brings it, and what is there needn’t come again', async () => {
    sandbox.trouble('no answer', 'ShopMainScreenContent=3', 1);
    await openApp('customer', 'KivoShopMainScreen');
    await settle(50);
    expect(parts()).toBe('12');
    await pull();
    // The first load gave '12', and this pull adds '123' because part 3 was still missing. The
    // next one adds just '12', as part 3 is there by then.
    expect(parts()).toBe('12123');
    await pull();
    expect(parts()).toBe('1212312');
    await scrollTo(4000);
    expect(shown('জনপ্রিয় ক্যাটাগরি')).toBe(true);
  });

  const places: [Role, string, string][] = [
    ['guest', 'আমার অর্ডার', 'SignInScreen'],
    ['guest', 'সকল ক্যাটাগরি', 'KivoShopAllCategory'],
    ['customer', 'আমার অর্ডার', 'KivoShopMyOrders'],
    ['associate', 'রিসেলিং করতে আবেদন করুন', 'KivoShopResellerApplication'],
  ];
  test.each(places)('leads a %s from %s to %s', async (role, caption, place) => {
    // Without this the associate could already count as a reseller and wouldn't be offered the
    // application.
    sandbox.state.resellers = [];
    await openApp(role, 'KivoShopMainScreen');
    await settle(50);
    await press(caption);
    expect(here()).toBe(place);
  });
});

describe('reselling', () => {
  const standings: [Role, resells: boolean, page: 'KivoShopMainScreen' | 'KivoShopReselProduct', tells: RegExp | null][] = [
    ['associate', true, 'KivoShopMainScreen', /রিসেলিং নীতিমালা ও শর্তাবলী/],
    ['customer', false, 'KivoShopMainScreen', null],
    ['customer', false, 'KivoShopReselProduct', /৭ দিনের রিসেলিং ফ্রি ট্রায়াল নিন/],
    ['customer', true, 'KivoShopReselProduct', /ফ্রি ট্রায়াল মেয়াদ ৬ দিন/],
    ['guest', false, 'KivoShopReselProduct', null],
  ];
  test.each(standings)('for a %s who resells: %s, %s says %s', async (role, resells, route, tells) => {
    // 1001 is the customer and 1002 the associate; a guest has no entry in either case.
    sandbox.state.resellers = resells ? [1001, 1002] : [];
    await openApp(role, route);
    await settle(50);
    const said = screen.queryAllByText(/রিসেলিং (করতে|নীতি|ফ্রি)|ট্রায়াল/).map(({props}) => props.children);
    // Compares the whole list of reselling texts, so a second offer beside the expected one fails
    // too, and null demands that there is none.
    expect(said).toEqual(tells ? [expect.stringMatching(tells)] : []);
  });

  test('a customer takes the trial, and sees resellers’ prices from then on', async () => {
    await openApp('customer', 'KivoShopReselProduct');
    await settle(50);
    // Only the way back to the prices breaks.
    sandbox.trouble('no answer', 'getResellerStatus');
    await press('৭ দিনের রিসেলিং ফ্রি ট্রায়াল নিন', 'আবেদন করুন');
    await settle(50);
    // The trial was granted although the status can't be loaded afterwards, so that failure
    // mustn't be shown as a failed application.
    expect([here(), sandbox.state.resellers.includes(1001), shown('আপনার ফ্রি ট্রায়াল চালু হয়েছে')]).toEqual(['Home', true, true]);
  });

  test('an associate applies once the policy is agreed to', async () => {
    sandbox.state.resellers = [];
    await openApp('associate', 'KivoShopResellerApplication');
    await press('রিসেলিং এর জন্য আবেদন করুন');
    // Without the agreement the press must not send anything; the same press goes through once the
    // switch is on.
    expect(asked('applyforreseller')).toEqual([]);
    fireEvent(screen.getByLabelText(/একমত পোষণ করিলাম/), 'valueChange', true);
    await press('রিসেলিং এর জন্য আবেদন করুন');
    await settle(50);
    expect([here(), sandbox.state.resellers, shown('আপনার রিসেলিং আবেদন গ্রহণ করা হয়েছে')]).toEqual(['MoreButtonScreen', [1002], true]);
  });
});

// With 40 on sale and 30 left, 10 of 40 are gone, which is 25 percent. Nothing on sale gives 0
// instead of a division by zero, and more left than on sale gives 0 instead of -100.
test.each([
  [40, 30, 25],
  [40, 40, 0],
  [40, 0, 100],
  [0, 0, 0],
  [10, 20, 0],
])('of %s on sale with %s left, %s percent are gone', (instock, stock, sold) =>
  expect(soldOf({id: 1, name: '', instock, stock})).toBe(sold),
);
