/*
 * Opens the app's routes one after another for a role and collects the names of those that don't
 * show properly, so that a failing test lists them together instead of stopping at the first. The
 * names come from the route tables themselves, so a new route is swept without a change here,
 * unless it needs parameters, which `given` has to hold. The last test sweeps again while the
 * sandbox's requests fail, and looks for pages that go on waiting or claim success.
 */
import {ActivityIndicator} from 'react-native';
import type {Fault} from '../../sandbox/sandbox';
import {go, openApp, sandbox, screen, settle, shown, type Role} from '../../test/app';
import {inView, navigation} from '../core/routes/openRoute';
import type {RouteTable} from '../core/routes/routes';
import {Loader} from '../core/ui/Loader';
import {guestRoutes, mainRoutes, memberRoutes} from './table';

type Name = Parameters<typeof go>[0];

/** The routes of a table and of the stacks in it, but for those that all show the same placeholder. */
const namesOf = (table: RouteTable): string[] =>
  Object.entries(table).flatMap(([name, {inner, soon}]) => (inner ? namesOf(inner.routes) : soon ? [] : [name]));
/**
 * The Set drops names that stand in both tables, such as main routes that a drawer's stack holds
 * as well. Any role but guest gets the members' table.
 */
const routes = (as: Role) => [...new Set([...namesOf(mainRoutes), ...namesOf(as === 'guest' ? guestRoutes : memberRoutes), 'KivoShopMainScreen'])] as Name[];

/** What the routes that need parameters open with here. */
const given: Partial<Record<string, object>> = {
  EarningHistoryScreen: {tableName: {table: 'accounts_earning', title: 'Title'}},
  'History Details': {userpm: {id: 1}},
  MyKivoView: {link: 'https://example.com'},
  MyTVView: {link: 'live-1'},
  'Withdraw Details': {userpm: {id: 1}, type: 'Bank'},
};

/** What the frame around every screen says when it can't show it. */
const problems: [text: RegExp, why: string][] = [
  [/এই পাতাটি দেখানো যাচ্ছে না/, 'crashed'],
  [/এখানে দেখানোর মতো কিছু নেই/, 'has no example in `given`'],
];

test('the main stack holds the 254 names that the servers and other phones know', () => {
  // A route without a header of its own counts as shared. 227 + 20 + 7 makes 254, so no header is
  // of a fourth kind.
  const headers = Object.values(mainRoutes).map(({header = 'shared'}) => header);
  const count = (test: (header: unknown) => boolean) => headers.filter(test).length;
  expect([headers.length, count(header => header === 'shared'), count(header => typeof header === 'object'), count(header => header === 'none')]).toEqual([254, 227, 20, 7]);
});

/** Opens every route in turn, and tells which ones fail the check. */
async function sweep(as: Role, fails: () => string | false) {
  const failed: string[] = [];
  for (const name of routes(as)) {
    await go(...([name, given[name]] as Parameters<typeof go>));
    const problem = problems.find(([text]) => shown(text))?.[1];
    // If the route isn't in the path in view, another page is on the screen, and neither the
    // frame's message nor `fails` would tell anything about this one.
    const why = inView(navigation.getRootState()).path.includes(name) ? (problem ?? fails()) : 'not opened';
    if (why) failed.push(`${name}: ${why}`);
    // Each route is opened from the same place, whatever the one before it did.
    await go('Home');
  }
  return failed;
}

test.each(['guest', 'customer', 'staff'] as const)('every route opens for a %s', async role => {
  await openApp(role);
  expect(await sweep(role, () => false)).toEqual([]);
}, 300_000);

test.each(['no answer', 'error status', 'no JSON', 'empty record'] satisfies Fault[])('every route stands when its requests fail: %s', async fault => {
  await openApp('associate');
  // The app has started and settled before the trouble begins, so the fault meets the pages'
  // requests and not those of the start.
  await settle(100);
  sandbox.trouble(fault);
  const unfinished = () => {
    if (screen.UNSAFE_queryAllByType(ActivityIndicator).length || screen.UNSAFE_queryAllByType(Loader).length) return 'waits for ever';
    // The whole text must be the claim: `Successful` matches, a longer sentence that contains it
    // doesn't.
    return screen.queryByText(/^(Successfull?|সফল|অভিনন্দন ?!?)$/) ? 'claims success' : false;
  };
  expect(await sweep('associate', unfinished)).toEqual([]);
}, 300_000);
