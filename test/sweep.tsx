import {ActivityIndicator} from 'react-native';
import {accounts} from '../sandbox/demoMembers';
import type {Fault} from '../sandbox/sandbox';
import {inView, navigation} from '../src/core/routes/openRoute';
import type {RouteTable} from '../src/core/routes/routes';
import {Loader} from '../src/core/ui/Loader';
import {guestRoutes, mainRoutes, memberRoutes} from '../src/shell/table';
import {go, mishaps, openApp, sandbox, screen, settle, shown, type Role} from './app';
import {examples} from './examples';

/** The routes of a table and of the stacks in it. */
const built = (table: RouteTable): string[] => Object.entries(table).flatMap(([name, {inner}]) => (inner ? built(inner.routes) : [name]));

/** Why a route isn't in order, whatever the servers answer. */
function problem(name: string) {
  if (!inView(navigation.getRootState()).path.includes(name)) return 'not opened';
  if (shown(/(এই পেজটি|দুঃখিত, এটি) দেখানো যাচ্ছে না/)) return 'crashed';
  if (shown(/এখানে দেখানোর মতো কিছু নেই/)) return 'lacks an example in test/examples.ts';
  return mishaps.splice(0).join(', ');
}

/** Opens every route in turn, and tells which ones fail the check. */
async function sweep(as: Role, fails: () => string | false) {
  const failed: string[] = [];
  for (const name of new Set([...built(mainRoutes), ...built(as === 'guest' ? guestRoutes : memberRoutes)])) {
    await go(...([name, examples[name as keyof typeof examples]] as Parameters<typeof go>));
    const why = problem(name) || fails();
    if (why) failed.push(`${name}: ${why}`);
    await go('Home');
  }
  expect(failed).toEqual([]);
}

/** For all routes together. */
const LIMIT = 900_000;

/** While the servers do their part, no screen may offer another try. */
export const opensFor = (role: Role) =>
  test(
    `every route opens for a ${role}`,
    async () => {
      await openApp(role);
      // Those without an outlet or a dealer point are led away from its pages.
      if (role === 'customer')
        for (const places of [sandbox.state.outlets, sandbox.state.dealers]) Object.assign(places[3], {uid: accounts.customer.id});
      await sweep(role, () => shown('আবার চেষ্টা করুন') && 'offers another try');
    },
    LIMIT,
  );

/** While they don't, no screen may wait for ever or claim that something was done. */
export const standsWith = (fault: Fault) =>
  test(
    `every route stands when its requests fail: ${fault}`,
    async () => {
      await openApp('associate');
      await settle(100);
      sandbox.trouble(fault);
      await sweep('associate', () => {
        if (screen.UNSAFE_queryAllByType(ActivityIndicator).length || screen.UNSAFE_queryAllByType(Loader).length) return 'waits for ever';
        return shown(/^(Successfull?|সফল|অভিনন্দন ?!?)$/) && 'claims success';
      });
    },
    LIMIT,
  );
