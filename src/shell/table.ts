import {loginRoutes, profileRoutes, settingsRoutes, signInRoutes} from '../account/routes';
import {affiliateRoutes} from '../affiliate/routes';
import {agentRoutes} from '../agents/routes';
import {CUSTOMER, currentUser} from '../core/member/session';
import {layOut} from '../core/routes/openRoute';
import {nameRoutes, route, stack, type Elsewhere, type ParamsOf, type RouteTable, type Stack} from '../core/routes/routes';
import {feedRoutes} from '../feeds/routes';
import {homeRoutes, webRoutes} from '../home/routes';
import {packRoutes} from '../packs/routes';
import {paymentRoutes} from '../payments/routes';
import {rechargeRoutes} from '../recharge/routes';
import {shopRoutes} from '../shop/routes';
import {vendorRoutes} from '../vendor/routes';
import {videoRoutes} from '../videos/routes';
import {mainWalletRoutes, walletStacks} from '../wallet/routes';
import {unbuiltDrawers, unbuiltRoutes} from './unbuilt';

const areas = [
  unbuiltRoutes, homeRoutes, mainWalletRoutes, rechargeRoutes, packRoutes, paymentRoutes, shopRoutes, videoRoutes, vendorRoutes, affiliateRoutes, agentRoutes, feedRoutes,
  {PrivacyScreen: route({screen: () => require('./PrivacyScreen').PrivacyScreen})},
] as const;

type Together<Tables> = Tables extends readonly [infer Table, ...infer Rest] ? Table & Together<Rest> : unknown;

/** The routes of the main stack. */
export const mainRoutes = Object.assign({}, ...areas) as Together<typeof areas>;

/** Names that two areas use: one of the routes would never open. */
export const namedTwice = areas.flatMap(Object.keys).filter((name, place, all) => all.indexOf(name) !== place);

/** The main stack's routes that also open elsewhere, so that back leads to where the person was. */
export const alsoIn = (place: Elsewhere): RouteTable => Object.fromEntries(Object.entries(mainRoutes as RouteTable).filter(([, {also}]) => also?.includes(place)));

const everyone = {
  About: route({screen: () => require('./AboutScreen').AboutScreen}),
  Privacy: mainRoutes.PrivacyScreen,
  Contact: route({screen: () => require('./ContactScreen').ContactScreen}),
  ...webRoutes,
  ...unbuiltDrawers.everyone,
};
const guests = {SignIn: stack('SignInScreen', signInRoutes), ...everyone};
const members = {
  Profile: stack('MyProfile', profileRoutes),
  Settings: stack('SettingsComponent', settingsRoutes),
  Login: stack('Signin', loginRoutes),
  ...walletStacks,
  ...unbuiltDrawers.members,
  ...everyone,
};

const filled = (table: RouteTable): RouteTable =>
  Object.fromEntries(
    Object.entries(table).map(([name, entry]) => {
      const {inner} = entry;
      return [name, inner?.also ? {...entry, inner: {...inner, routes: {...alsoIn(inner.also), ...inner.routes}}} : entry];
    }),
  );
/** The routes of the drawers, beside the tabs. */
export const guestRoutes = filled(guests);
export const memberRoutes = filled(members);

/** The first page of the earning tab: customers are welcomed, all others have the hub. */
export const earningFirst = () => (Number(currentUser()?.status ?? NaN) === CUSTOMER ? 'CustomerWelcomeScreen' : 'EarningWithKivoScreen');

/** The tabs that show one screen. */
export const tabRoutes = {Course: unbuiltDrawers.tabs.Course, Admin: mainRoutes.AdminPanel, 'Live Chat': mainRoutes.ChatMain};

nameRoutes(mainRoutes);
const names = (table: object) => new Set(Object.keys(table));
layOut(
  [
    {path: ['Main', 'MainStack'], names: names(mainRoutes), first: 'Home'},
    {path: ['Main', 'Professional'], names: names(alsoIn('business')), first: 'MoreButtonScreen'},
    {
      path: ['Main', 'Affiliate'],
      names: names(alsoIn('earning')),
      get first() {
        return earningFirst();
      },
    },
    {path: ['Main'], names: new Set(['Professional', 'Affiliate', ...Object.keys(tabRoutes)])},
    ...Object.entries({...guestRoutes, ...memberRoutes}).flatMap(([name, {inner}]) =>
      inner ? [{path: [name], names: names(inner.routes), first: inner.first, status: inner.status}] : [],
    ),
    {path: [], names: names({...guestRoutes, ...memberRoutes})},
  ],
  () => currentUser()?.status,
);

/** The routes within a table's stacks, all together. */
type Within<Table> = {[Name in keyof Table]: Table[Name] extends Stack<infer Routes> ? (routes: Routes) => void : never}[keyof Table] extends (routes: infer All) => void ? All : never;

type Params = ParamsOf<typeof mainRoutes & typeof guests & typeof members & typeof tabRoutes & Within<typeof guests> & Within<typeof members>>;
declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends Params {}
  }
}
