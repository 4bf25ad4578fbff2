/*
 * Drives the app against a sandbox: each test opens it as some member, sets up the sandbox's state
 * or its troubles, presses what is on the screen and checks the route or the words that follow.
 * The tests cover where a standing leads, who sees the flagged desks, late and lost answers, and
 * the pictures of an application.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {go, here, openApp, press, sandbox, screen, settle, shown} from '../../test/app';
import {examples} from '../../test/examples';
import {signOut} from '../core/member/session';
import {goBack} from '../core/routes/openRoute';
import {settings} from '../settings';

const OUTLET = 'লোকাল আউটলেট',
  SHOP = 'ই-কমার্স ভেন্ডরশীপ',
  PACKS = 'ড্রাইভ প্যাক এজেন্ট',
  DOCTOR = 'বিশেষজ্ঞ ডাক্তার';
const AGAIN = 'দয়া করে আবার চেষ্টা করুন।';

/**
 * A row holds the tile to press, the standing to put into the sandbox, and either the route that
 * must open or the message that must show.
 */
const standings: [tile: string, standing: string | number, then: string][] = [
  [OUTLET, 'notapplied', 'OutletApplicationForm'],
  [OUTLET, 'active', 'OutletDashboard'],
  [OUTLET, 'pending', 'আপনার এপ্লিকেশনটি পেন্ডিং এ রয়েছে।'],
  [OUTLET, 'suspend', 'আপনার আউটলেট একাউন্ট সাসপেন্ড করা হয়েছে।'],
  [SHOP, 0, 'KivoShopVendorApplication'],
  [SHOP, 1, 'KivoShopVendorApplication'],
  [SHOP, 2, 'KivoShopVendorDashboard'],
  [SHOP, 3, 'আপনার ভেন্ডর একাউন্ট সাসপেন্ড করা হয়েছে, কারণ - পণ্যের ছবি সঠিক নয়'],
  [SHOP, 4, AGAIN],
  [PACKS, 'notapplied', 'SpecialPackSellerForm'],
  [PACKS, 'active', 'SpecialPackSellerDashboard'],
  [PACKS, 'suspend', 'আপনার ড্রাইভ অফার ভেন্ডর একাউন্ট সাসপেন্ড করা হয়েছে।'],
  [PACKS, 'unheard of', AGAIN],
  [PACKS, '', AGAIN],
  [PACKS, 'unverified', 'আপনার প্রোফাইল ১০০% কমপ্লিট করুন'],
  [DOCTOR, '', 'এই সেবাটি প্রক্রিয়াধীন রয়েছে।'],
];
const dashboard = () => press('প্রফেশনাল');
const back = async () => {
  await act(async () => goBack());
  await settle();
};

test('each role leads to its application or its dashboard, or says why not', async () => {
  await openApp('customer');
  await dashboard();
  const {outlets, packs, shop} = sandbox.state;
  for (const [tile, standing, then] of standings) {
    // The standing is written for all three kinds of role, whichever tile the row presses. indexOf
    // turns 'pending' into 0, 'active' into 1 and 'suspend' into 2; anything else, such as
    // 'notapplied', becomes -1.
    Object.assign(outlets[3], {uid: 1001, status: ['pending', 'active', 'suspend'].indexOf(String(standing))});
    Object.assign(packs.agents, {1001: standing});
    // Words such as 'active' become NaN here, which does no harm because those rows press another
    // tile.
    shop.vendors = [{uid: 1001, company: 'Demo', banner: null, location: 'Dhaka', standing: Number(standing), holiday: false}];
    await press(tile);
    // Route names begin with a Latin capital and the Bengali messages do not, so this tells the
    // two kinds of outcome apart.
    const leads = /^[A-Z]/.test(then);
    // The tile and the standing are compared along with the result, so that a failure names its
    // row. For a message, `false` in the last place means that it was not shown.
    expect([tile, standing, leads ? here() : shown(then) && here()]).toEqual([tile, standing, leads ? then : 'MoreButtonScreen']);
    // A refusal leaves the menu open, so only a route that was opened needs the way back.
    if (leads) await back();
    expect(here()).toBe('MoreButtonScreen');
  }
});

test('agents find their desks there, and nobody else does', async () => {
  const desks = ['এয়ার টিকেট, হজ্জ, ওমরাহ', 'ব্যাংক উইথড্র এজেন্ট', 'ব্যাংক উইথড্র ড্রাইভ অফার'];
  sandbox.state.business.agents[1002] = {success: 0, status: 1};
  // 1001 is the customer, as in the test before. This entry is what lets that role see the middle
  // desk.
  sandbox.state.business.agents[1001] = {cpoint: '1'};
  for (const [role, held] of [
    ['staff', [true, true, true]],
    ['associate', [false, false, false]],
    ['customer', [false, true, false]],
  ] as const) {
    await openApp(role);
    await dashboard();
    expect([role, desks.map(shown)]).toEqual([role, held]);
    // Signing out and unmounting give the next role a fresh start.
    await act(async () => signOut());
    screen.unmount();
  }
  // A lost answer hides them only until the next visit.
  await openApp('staff');
  sandbox.trouble('no answer', 'isairticketagent', 1);
  await dashboard();
  expect(desks.map(shown)).toEqual([false, false, false]);
  // Leaving for another tab and coming back is what sets off the reload in RoleMenu.
  await press('হোম');
  await dashboard();
  expect(desks.map(shown)).toEqual([true, true, true]);
});

test('an answer that comes late moves nobody who has gone on, and a failed one says so', async () => {
  await openApp('customer');
  await dashboard();
  sandbox.trouble({late: 1000}, 'vendorinfo', 1);
  fireEvent.press(screen.getByText(SHOP));
  await settle();
  // Meanwhile nothing else can be asked.
  expect(shown(PACKS)).toBe(false);
  await go('PrivacyScreen');
  // Longer than the delay of 1000, so the late answer has surely come before the route is checked.
  await settle(1200);
  expect(here()).toBe('PrivacyScreen');
  await dashboard();
  sandbox.trouble('no answer', 'vendorinfo', 1);
  await press(SHOP);
  expect([here(), shown(SHOP), shown(/ইন্টারনেট সংযোগ/)]).toEqual(['MoreButtonScreen', true, true]);
});

test('an application under review shows its pictures, each in its place', async () => {
  await openApp('customer', 'OutletRequestFormProcessing', examples.OutletRequestFormProcessing);
  expect([shown('House 12, Station Road, Ward 1, Dhaka Sadar, Dhaka'), shown('5%')]).toEqual([true, true]);
  // The example has no banner, so its card is missing, and yet the identity card must keep index
  // 2.
  expect(screen.queryByLabelText('ব্যানার')).toBeNull();
  await press('জাতীয় পরিচয়পত্র');
  // Finds the viewer by its starting index, so the lookup itself fails if the places have shifted.
  // The four addresses include the one for the missing banner.
  const {pictures, first} = screen.UNSAFE_getByProps({first: 2}).props;
  expect([pictures.length, pictures[first]]).toEqual([4, `${settings.secondApi}/api/downloadFile/outlet_application/card.jpg`]);
});
