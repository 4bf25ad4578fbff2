/*
 * Walks through the tabs, openRoute, the header and the side menu of the whole app against the
 * sandbox. openApp brings up a role and a route, presses and sandbox.trouble set off the case, and
 * settle lets requests and timers pass before the navigation state, the storage or the screen is
 * checked. Tests that wait for the long intervals switch to fake timers before openApp, so that
 * the app's own timers are fake as well, and return to real ones at their end.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {asked, beMember, go, here, openApp, press, sandbox, screen, settle} from '../../test/app';
import {locate, mayLocate} from '../core/device/location';
import {getLocalStorageData, plain, setLocalStorageData} from '../core/device/store';
import {currentUser, signOut} from '../core/member/session';
import {setBell} from '../core/messages/bell';
import {goBack, navigation, openRoute} from '../core/routes/openRoute';

/** The routes of the main stack, the oldest first. */
const stack = () => navigation.getRootState()!.routes[0].state!.routes[0].state!.routes;

describe('the tabs', () => {
  test('a guest gets them at once, without a request', async () => {
    await openApp();
    expect(screen.getByText('লাইভ চ্যাট')).toBeTruthy();
    expect(sandbox.seen.filter(({action}) => /getKivoVideoStatus|getBubbleBusinessMain|Location/.test(action))).toEqual([]);
    expect(mayLocate).not.toHaveBeenCalled();
    // Guests order in the shop, too.
    expect(JSON.parse((await plain.get('policy'))!)).toHaveProperty('shoppolicy');
  });

  test('staff have the admin panel where others have the chat', async () => {
    await openApp('staff');
    expect(screen.getByText('এডমিন')).toBeTruthy();
    expect(screen.queryByText('লাইভ চ্যাট')).toBeNull();
  });

  test('until the videos are watched four of them show the business home, and open once they are', async () => {
    jest.useFakeTimers();
    sandbox.state.members[0].watched = false;
    await openApp('customer');
    await press('কোর্স');
    expect(here()).toBe('Course');
    const covers = () => screen.queryAllByText(/^অ্যাপের সব সুবিধা পেতে/).length;
    expect(covers()).toBe(1);
    // The server's answer has to change as well: watchcomplete unlocks nothing itself, it only
    // makes the next poll ask again.
    sandbox.state.members[0].watched = true;
    await plain.set('watchcomplete', '1');
    // This is one full round of the poll, which looks every 30 seconds.
    await settle(30_000);
    expect(covers()).toBe(0);
    // The word is taken back after a reload without an error, so later polls send no request.
    expect(await plain.get('watchcomplete')).toBe('0');
    jest.useRealTimers();
  });

  test('without an answer at the start they say so, and a press tries again', async () => {
    sandbox.trouble('no answer', 'getKivoVideoStatus', 1);
    await openApp('customer');
    await press('আবার চেষ্টা করুন');
    expect(screen.getByText('কোর্স')).toBeTruthy();
    // The policies come in the same answer as the video status, so the second try has to store
    // them, too.
    expect(JSON.parse((await plain.get('policy'))!)).toHaveProperty('shoppolicy');
  });

  test('the phone says every 15 minutes where it is', async () => {
    jest.useFakeTimers();
    await openApp('customer');
    const reports = () => asked('setMyCurrentLocation');
    // The interval doesn't fire when it's set: the first report is due after 15 minutes, not at
    // the start.
    expect(reports()).toEqual([]);
    await settle(900_000);
    expect(locate).toHaveBeenCalledTimes(1);
    // The body carries the edges of the box around the position: latitude is the south one,
    // longitude2 the east one.
    expect(reports()).toMatchObject([{body: {uid: 1001, latitude: expect.closeTo(23.771, 3), longitude2: expect.closeTo(90.4198, 4)}}]);
    jest.useRealTimers();
  });
});

describe('openRoute', () => {
  test('goes back to a route that is open, and opens another record on top', async () => {
    await openApp('customer', 'KivoShopMainScreen');
    await go('PostView');
    await go('KivoShopMainScreen');
    // PostView is dropped on the way back to the shop, which isn't opened a second time.
    expect(stack().map(({name}) => name)).toEqual(['Home', 'KivoShopMainScreen']);
    // The same route with other params isn't taken for the open one, so both records stay on the
    // stack.
    for (const id of [1, 2]) await go('History Details', {userpm: {id}});
    expect(
      stack()
        .slice(2)
        .map(({params}) => params),
    ).toEqual([{userpm: {id: 1}}, {userpm: {id: 2}}]);
  });

  test('reaches every navigator from any other', async () => {
    await openApp('associate', 'Contact');
    await go('TargetBonus');
    expect(here()).toBe('TargetBonus');
    await press('প্রফেশনাল');
    await go('KivoShopVendorDashboard');
    // The index tells which child of the first root route is in front: the main stack lies in 0,
    // the vendor dashboard in 1.
    expect(navigation.getRootState()!.routes[0].state!.index).toBe(1);
    await go('LocalOutletShop');
    expect(navigation.getRootState()!.routes[0].state!.index).toBe(0);
  });

  test('the way back leads through the pages of the side menu, too', async () => {
    await openApp('customer', 'EarningWithdrawFrombKashScreen');
    await go('Profile');
    // goBack changes the navigation state outside of any press, so act has to flush the update
    // before here() is read.
    act(goBack);
    expect(here()).toBe('EarningWithdrawFrombKashScreen');
  });

  test('leads a guest to the sign-in for what only members have', async () => {
    await openApp('guest', 'Profile');
    // SignIn is a route of the root navigator itself, not of the main stack, so the root's own
    // index has to point at it.
    expect(navigation.getRootState()!.routes.at(navigation.getRootState()!.index)!.name).toBe('SignIn');
    // The cast gets an unknown name past the compiler, and the test passes as long as the call
    // doesn't throw.
    openRoute('Nowhere' as 'Home');
  });
});

test('who signs in next finds nothing of what was open before', async () => {
  await openApp('customer', 'History Details', {userpm: {id: 1, description: 'Rent'}});
  expect(screen.getByText('Rent')).toBeTruthy();
  act(signOut);
  await settle();
  expect(here()).toBe('Home');
  // The next member signs in within the same running app, so a route or params left over from the
  // customer would still show below.
  await act(() => beMember('associate'));
  await settle();
  expect(navigation.getCurrentRoute()).toMatchObject({name: 'Home', params: undefined});
});

describe('the header', () => {
  test('the logo leads home, and signs nobody out for being offline', async () => {
    await openApp('customer', 'KivoShopMainScreen');
    sandbox.trouble('no answer', '/api/iam');
    fireEvent.press(screen.getAllByLabelText('হোম', {exact: true}).at(-1)!);
    await settle();
    expect(currentUser()).not.toBeNull();
    expect(navigation.getCurrentRoute()).toMatchObject({name: 'Home', params: {onTapHeader: true}});
  });

  test('what was opened while the logo was busy stays', async () => {
    await openApp('customer', 'KivoShopMainScreen');
    sandbox.trouble({late: 1500}, '/api/iam');
    fireEvent.press(screen.getAllByLabelText('হোম', {exact: true}).at(-1)!);
    await go('Settings');
    // 1700 ms outlast the answer's delay of 1500 ms, so a late jump to the home screen would have
    // happened by now.
    await settle(1700);
    expect(here()).toBe('SettingsComponent');
  });

  test('a press on the bell leaves a guest the number that they have verified', async () => {
    await openApp('guest', 'KivoShopMainScreen');
    await setLocalStorageData('mobileNo', '01711111111');
    fireEvent.press(screen.getByLabelText('নোটিফিকেশন'));
    await settle();
    expect(await getLocalStorageData('mobileNo')).toBe('01711111111');
  });

  test('the bell shows its count and opens the list', async () => {
    await openApp('customer', 'KivoShopMainScreen');
    await setBell(3);
    await settle();
    fireEvent.press(screen.getByLabelText('নোটিফিকেশন'));
    await settle();
    expect(here()).toBe('Notifications');
    // Opening the list also sets the stored count from 3 back to 0.
    expect(await plain.get('badge')).toBe('0');
  });
});

describe('the side menu', () => {
  test.each([
    ['customer', 'Customer Account', 11, 'Balance'],
    ['associate', 'Business Associate', 13, 'BalanceScreen'],
  ] as const)('%s', async (role, label, rows, earning) => {
    await openApp(role);
    await settle(500);
    expect(screen.getByText(label, {includeHiddenElements: true})).toBeTruthy();
    // The menu is drawn even while it's closed, so its rows are found among the hidden elements.
    // Their number differs by role, and so does the route behind the same caption.
    expect(screen.getAllByRole('menuitem', {includeHiddenElements: true})).toHaveLength(rows);
    fireEvent.press(screen.getByText('উপার্জিত পয়েন্টস', {includeHiddenElements: true}));
    await settle();
    expect(navigation.getRootState()!.routes.at(navigation.getRootState()!.index)!.name).toBe(earning);
  });

  test('closes over the profile that it has led to', async () => {
    await openApp('customer', 'Profile');
    await settle(500);
    await press('মেনু');
    // The drawer's history holds an entry of this type while it's open and loses it on closing.
    const isOpen = () => navigation.getRootState()!.history!.some(entry => (entry as {type: string}).type === 'drawer');
    expect(isOpen()).toBe(true);
    fireEvent.press(screen.getAllByText(/^Profile Complete/, {includeHiddenElements: true}).at(-1)!);
    await settle();
    expect([isOpen(), here()]).toEqual([false, 'MyProfile']);
  });

  test('hides the number as the server says, and signs out at once', async () => {
    await openApp('customer');
    await settle(500);
    const hidden = {includeHiddenElements: true};
    fireEvent(screen.getByLabelText('নাম্বার গোপন রাখুন', hidden), 'valueChange', true);
    await settle();
    await settle();
    expect(screen.getByText('017******1', hidden)).toBeTruthy();
    fireEvent.press(screen.getByText('লগ আউট', hidden));
    await settle();
    expect(currentUser()).toBeNull();
    // The session has ended by now, but the menu gets another half second to draw the guest's
    // entry.
    await settle(500);
    expect(screen.getByText('লগইন/রেজিস্ট্রেশন', hidden)).toBeTruthy();
  });
});
