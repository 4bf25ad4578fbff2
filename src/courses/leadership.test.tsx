/*
 * Runs the leadership pages against a sandbox server and checks what a member sees and what the
 * server gets. Each test signs a role in with `openApp`, sets up the server's state or a failure
 * through `sandbox`, then presses and types by the Bengali captions. The table covers when a level
 * shows its award or its targets; the later tests follow longer paths through lists, places,
 * failed loads and rewards. The captions must match those in the app letter by letter.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {FlatList, TextInput} from 'react-native';
import {asked, beMember, go, here, openApp, press, sandbox, screen, settle, shown, type, type Role} from '../../test/app';
import type {Photo} from '../core/device/photos';
import {plain} from '../core/device/store';
import {signOut} from '../core/member/session';
import {goBack} from '../core/routes/openRoute';
import {settings} from '../settings';

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///gift.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
jest.mock('../core/device/addFile', () => ({
  // The content is a fixed text, but type and name are passed on as given, because the reward test
  // checks the name that reaches the server.
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

/**
 * Level one says লিডারশীপ in this caption, levels two and three say অর্জন. Both are matched, so
 * one check serves the whole table.
 */
const CURRENT = /^আপনার বর্তমান (লিডারশীপ|অর্জন) দেখুন$/;

test.each([
  // The first level wants both, the next two go by what is due, the last one by what is reached.
  ['One', 0, [1], false],
  ['One', 2, [], false],
  ['One', 1, [1], true],
  ['Two', 0, [2], true],
  ['Three', 4, [], false],
  ['Four', 3, [4], false],
  ['Four', 4, [], true],
] as const)('level %s with level %i reached and %j due: the award %j', async (level, reached, due, award) => {
  sandbox.state.leaders[1001] = {reached, due: [...due], behind: [3, 3, 3, 3], places: 0};
  await openApp('customer', `CourseLeadership${level}`);
  // Exactly one of the two may be there: the date belongs to the award page, the heading to the
  // targets that it replaces.
  expect([shown(/^অর্জনের তারিখ/), shown('আপনার টার্গেট')]).toEqual([award, !award]);
  // Level four has no `current` in its settings, so even with level 3 reached its targets come
  // without this link.
  expect(shown(CURRENT)).toBe(!award && reached > 0 && level !== 'Four');
});

test('a leader sees who stands behind a count, and starts a reached level over', async () => {
  await openApp('associate', 'CourseLeadershipOne');
  await press('এসোসিয়েট লিডারশীপ');
  expect(here()).toBe('CourseLeadershipTwo');
  await press('রিসেলিং অর্ডার');
  expect(here()).toBe('CourseLeadershipTwo');
  fireEvent.press(screen.getAllByText('কোর্স সেইল')[0]);
  await settle();
  expect([here(), screen.getAllByText(/^এসোসিয়েট : \d+ জন$/).length]).toEqual(['CourseUsersList', 3]);
  // Once back from the list to level two, once more to level one, whose page has the caption
  // pressed below.
  await act(async () => goBack());
  await act(async () => goBack());

  // The server starts it over, and nobody hears of it.
  sandbox.trouble('lost answer', 'updateCourseStep', 1);
  await press(/^একাধিকবার এসোসিয়েট/);
  await settle();
  // One request means that the lost answer didn't lead to a second try, which could start the
  // level over twice. The new heading, for the second time, comes from what the server now holds.
  expect([asked('updateCourseStep').length, shown('এসোসিয়েট লিডারশীপ টার্গেট (২য় বার)')]).toEqual([1, true]);
});

test('the members behind a count come page by page, by how many there are already', async () => {
  await openApp('associate', 'CourseUsersList', {type: 1});
  for (let page = 0; page < 2; page++) {
    await act(async () => screen.UNSAFE_getAllByType(FlatList).at(-1)!.props.onEndReached());
    await settle();
  }
  // The first 20 come through `getUsersNew` and aren't counted here. Reaching the end asks from 20
  // and brings 4 more; the next time asks from 24, brings none, and the list stays at 24.
  expect(asked('getUsersMore').map(({query}) => query.skip)).toEqual(['20', '24']);
  expect(screen.UNSAFE_getAllByType(FlatList).at(-1)!.props.data).toHaveLength(24);
});

test('a place of the performance opens with its own date, and leads on', async () => {
  await openApp('staff', 'CourseLeadershipPerformance');
  // Takes the ten characters of the date from the second caption. The page opened below must show
  // this very date, not that of the first place.
  const [date] = screen.getAllByText(/^\( অর্জনের তারিখ/)[1].props.children.match(/[\d-]{10}/);
  await press('গ্লোবাল পারফর্মেন্স (-)');
  expect(shown('২য়')).toBe(false);
  await press('গ্লোবাল পারফর্মেন্স (২য়)');
  expect(shown(`অর্জনের তারিখ : ${date} ইং`)).toBe(true);
  await press('২য়');
  expect([here(), shown('২য়')]).toEqual(['CourseLeadershipTwo', false]);
});

test.each(['CourseDashboard', 'CourseLeadershipOne', 'CourseLeadershipPerformance'] as const)(
  '%s never says that nothing is reached while nobody knows',
  async route => {
    await openApp('staff');
    // The trouble starts only after the app has opened, so it meets the requests of the page under
    // test.
    sandbox.trouble('no JSON', 'courseapi');
    await go(route);
    if (route === 'CourseDashboard') await press('লিডারশিপ');
    // A failed load must offer another try. Words for "not reached" would pass off a missing
    // answer as the member's standing.
    expect([shown(/হয়নি|আপনার টার্গেট|অর্জিত নয়/), shown('আবার চেষ্টা করুন')]).toEqual([false, true]);
    sandbox.calm();
    await press('আবার চেষ্টা করুন');
    expect(shown('আবার চেষ্টা করুন')).toBe(false);
  },
);

describe('a reward', () => {
  // NUMBER is spelled as in level three's settings; level two spells its caption differently, so
  // these helpers fit only level three.
  const [NEW, NUMBER, FIND, VALUE, PHOTO, SEND] = [
    'নতুন রিওয়ার্ড প্রদান করুন',
    'ইউসার মোবাইল নম্বর',
    'মেম্বার খুঁজুন',
    'রিওয়ার্ড এর সম্ভব্য মূল্য',
    'রিওয়ার্ডের ছবি দিন',
    'সাবমিট করুন',
  ];
  // A function, since the tests replace the list and each order adds to it; the last entry has to
  // be read at the time of the check.
  const given = () => sandbox.state.rewards.at(-1)!;
  const find = async (number: string) => {
    await type({[NUMBER]: number});
    await press(FIND);
  };
  /** The next member takes up the phone. */
  const hand = async (to: Exclude<Role, 'guest'>, ...route: Parameters<typeof go>) => {
    await act(async () => signOut());
    await act(() => beMember(to));
    await go(...route);
  };

  test('goes to the member who is shown, with its photo, and tells the leader how it ends', async () => {
    sandbox.state.rewards = [];
    await openApp('staff', 'CourseLeadershipThree');
    await press(NEW);
    await find('0172222222');
    // The number is one digit short, ten instead of eleven, so it must not even be asked about.
    expect(asked('getaffiliateinfo')).toEqual([]);
    await find('01722222222');
    expect(shown(/Demo Associate/)).toBe(true);
    // Another number is somebody else, whom nobody has looked for.
    await type({[NUMBER]: '01711111111'});
    // The field for the value goes together with the member, so nothing can be filled in for
    // somebody who isn't found.
    expect([shown(/Demo Associate/), screen.queryByLabelText(VALUE)]).toEqual([false, null]);
    await press(SEND);
    // An answer about the number before comes too late.
    sandbox.trouble({late: 50}, 'getaffiliateinfo', 1);
    await find('01722222222');
    await type({[NUMBER]: '01711111111'});
    // Waits longer than the 50 ms delay, so the late answer has surely come when the name is
    // checked.
    await settle(100);
    expect(shown(/Demo Associate/)).toBe(false);
    await find('01722222222');
    await type({[VALUE]: '5 shirts'});
    await press(SEND);
    await type({[VALUE]: '750'});
    await press(SEND);
    // Covers three attempts: with nobody found, with a value that isn't a number, and with 750 but
    // no photo.
    expect(asked('courseapi/requestreward')).toEqual([]);
    await press(PHOTO, 'গ্যালারি', SEND);
    // The staff role is 1003 and the associate 1002. The level comes from the page, and the typed
    // 750 arrives as a number.
    expect(given()).toMatchObject({leader: 1003, uid: 1002, level: 3, amount: 750, status: 'pending'});
    expect(sandbox.state.files[`course/${given().filename}`].name).toMatch(/^pimage1\d+\.jpg$/);
    expect([shown('pending'), shown(/^৳ 750/)]).toEqual([true, true]);

    // The next one begins empty, so that no photo goes out twice.
    await press(NEW);
    expect(screen.UNSAFE_getAllByType(TextInput).map(({props}) => props.value)).toEqual(['']);
    await find('01711111111');
    await press(SEND);
    // Member found, but no photo chosen anew: had the form kept the last one, there would be two
    // rewards now.
    expect(sandbox.state.rewards).toHaveLength(1);

    // Else the invitation to the group comes first.
    await plain.set('firstfbnotify', 'true');
    await hand('associate', 'Home');
    await settle(50);
    await press('পেয়েছি');
    await hand('staff', 'CourseLeadershipThree');
    expect(shown('success')).toBe(true);
    // Plays the part of whoever grants the points, by calling the sandbox directly; no page of the
    // app does this here.
    await sandbox.fetch(new Request(`${settings.mainApi}/public/others/acceptRequest?uid=1003&acceptRequest=${given().id}&point=40`));
    // Targets are loaded anew at each return to their page, so leaving and coming back brings the
    // new status.
    await go('Home');
    await go('CourseLeadershipThree');
    expect([shown('authorized'), shown(/40 পয়েন্ট$/)]).toEqual([true, true]);
  });

  test('whose answer gets lost is in the list, and not sent again', async () => {
    sandbox.state.rewards = [];
    await openApp('staff', 'CourseLeadershipThree');
    await press(NEW);
    await find('01722222222');
    await press(PHOTO, 'গ্যালারি');
    sandbox.trouble('lost answer', 'requestreward', 1);
    await press(SEND);
    // The value was left empty and counts as 0. The member's name and the hint to look in the list
    // show together, though the answer never came.
    expect([given().amount, shown('Demo Associate'), shown(/তালিকায় দেখে নিন/)]).toEqual([0, true, true]);
    expect(sandbox.state.rewards).toHaveLength(1);
  });
});
