/*
 * Runs the whole app against the sandbox to check which admin pages a member of staff can reach.
 * The first test walks the menu there and back, then swaps the permissions in the running session;
 * the second sets them on the sandbox's member before the app opens and goes to the pages
 * directly, past the menu.
 */
import {act} from '@testing-library/react-native';
import {go, here, openApp, press, sandbox, screen, settle, shown} from '../../test/app';
import {currentUser, keepUser} from '../core/member/session';
import {goBack, inView, navigation} from '../core/routes/openRoute';

const titles = () =>
  screen.queryAllByText(/^ ?(Push Message|Jobs|Chat Support|Reward Point|Qelm Club) ?$/).map(({props}) => props.children.trim());
/**
 * Only the permissions change; the rest of the user stays, so the menu that is open draws itself
 * anew.
 */
const permit = async (adminPermission?: string) => {
  await act(async () => keepUser({...currentUser()!, adminPermission}));
  await settle();
};

test('staff get what they are permitted, in that order, and back leads to the menu from each page', async () => {
  await openApp('staff');
  await press('এডমিন');
  for (const [caption, route] of [
    ['Push Message', 'PushNotification'],
    ['Bussiness Feed', 'ApproveNewsFeed'],
    ['Buy-Sell', 'ApproveBuySale'],
    [' On Demand Market ', 'ApproveOnDemand'],
    [' Chat Support ', 'ChatMain'],
    [' Reward Point ', 'RewardPoints'],
    [' Qelm Club ', 'QelmClubDash'],
  ]) {
    await press(caption);
    expect(inView(navigation.getRootState()).path).toEqual(['Main', 'Admin', route]);
    expect(shown(/অনুমতি/)).toBe(false);
    await act(async () => goBack());
    await settle();
    expect(inView(navigation.getRootState()).path).toEqual(['Main', 'Admin', 'AdminPanel']);
  }
  // This entry opens no page: the menu stays in view.
  await press('Jobs');
  expect(here()).toBe('AdminPanel');
  // The order comes from the text: '13,,1' puts 13 first. Blanks and empty places don't matter, a
  // repeated number shows twice, and 15, 0 and x show nothing.
  for (const [permissions, expected] of [
    ['13,,1', ['Reward Point', 'Push Message']],
    [' 5, 14,', ['Jobs', 'Qelm Club']],
    ['1,1,15,0,x', ['Push Message', 'Push Message']],
    [undefined, []],
  ] as const) {
    await permit(permissions);
    // The permissions stand on both sides so that a failure names its case.
    expect([permissions, titles()]).toEqual([permissions, expected]);
  }
});

test('what is not permitted stays shut, whatever leads there', async () => {
  sandbox.state.members[2].user.adminPermission = '10';
  await openApp('staff');
  for (const route of ['PushNotification', 'RewardPoints', 'QelmClubDash', 'ApproveNewsFeed'] as const) {
    await go(route);
    expect([route, shown('এই পেজটি দেখার অনুমতি আপনার নেই।')]).toEqual([route, true]);
  }
  // The same member does get in here, so it's the permission that decides.
  await go('ChatMain');
  expect(shown(/অনুমতি/)).toBe(false);
});
