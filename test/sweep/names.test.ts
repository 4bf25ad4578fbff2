/*
 * Checks the route tables alone, without opening the app, for lost or doubled names and changed
 * headers.
 */
import type {RouteTable} from '../../src/core/routes/routes';
import {mainRoutes, namedTwice} from '../../src/shell/table';
import {knownNames} from '../knownNames';

test('every name that servers and other phones know is still a route of the main stack, with its header', () => {
  const routes: RouteTable = mainRoutes;
  expect(knownNames.filter(name => !(name in routes))).toEqual([]);
  // A missing name would throw here, so the check above comes first. No header counts as 'shared',
  // an object as 'own'.
  const headers = knownNames.map(name => routes[name].header ?? 'shared').map(header => (typeof header === 'object' ? 'own' : header));
  const count = (kind: string) => headers.filter(header => header === kind).length;
  // 233 + 19 + 2 = 254, so no fourth kind of header can slip in.
  expect([headers.length, count('shared'), count('own'), count('none')]).toEqual([254, 233, 19, 2]);
});

test('no two areas have a route of one name, of which one would never open', () => {
  expect(namedTwice).toEqual([]);
});
