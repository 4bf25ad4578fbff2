/*
 * Joins the routes of the areas into the tables that the app navigates by: the main stack, the
 * drawers of guests and of members, and the tabs. Routes marked with `also` are defined once and
 * copied by `alsoIn` into the tabs and into those drawer stacks that ask for them. Importing this
 * has effects: `nameRoutes` and `layOut` are called while it loads, so the tables above those
 * calls must be complete by then. What depends on the current user is passed on as a function or
 * getter. The types at the end derive the navigation's parameters from the same tables.
 */
import {loginRoutes, profileRoutes, settingsRoutes, signInRoutes} from '../account/routes';
import {affiliateRoutes} from '../affiliate/routes';
import {agentRoutes} from '../agents/routes';
import {bloodRoutes} from '../blood/routes';
import {clubRoutes} from '../club/routes';
import {currentUser, isCustomer} from '../core/member/session';
import {layOut} from '../core/routes/openRoute';
import {nameRoutes, route, stack, type Elsewhere, type ParamsOf, type RouteTable, type Stack} from '../core/routes/routes';
import {courseDrawers, courseRoutes} from '../courses/routes';
import {crowdRoutes} from '../crowd/routes';
import {doctorRoutes} from '../doctor/routes';
import {feedRoutes} from '../feeds/routes';
import {homeRoutes, webRoutes} from '../home/routes';
import {notificationRoutes} from '../notifications/routes';
import {outletRoutes} from '../outlets/routes';
import {packRoutes} from '../packs/routes';
import {paymentRoutes} from '../payments/routes';
import {professionalRoutes} from '../professional/routes';
import {dealerRoutes} from '../qelm/dealer/routes';
import {qelmRoutes} from '../qelm/routes';
import {rechargeRoutes} from '../recharge/routes';
import {sellerRoutes} from '../sellers/routes';
import {shopRoutes} from '../shop/routes';
import {staffRoutes} from '../staff/routes';
import {subscriptionRoutes} from '../subscription/routes';
import {chatRoutes, supportDrawers} from '../support/routes';
import {travelRoutes} from '../travel/routes';
import {vendorRoutes} from '../vendor/routes';
import {videoRoutes} from '../videos/routes';
import {mainWalletRoutes, walletStacks} from '../wallet/routes';

// prettier-ignore
const areas = [
  homeRoutes, mainWalletRoutes, rechargeRoutes, packRoutes, paymentRoutes, subscriptionRoutes, sellerRoutes, professionalRoutes, shopRoutes, videoRoutes, vendorRoutes, affiliateRoutes, agentRoutes, feedRoutes,
  outletRoutes, courseRoutes, doctorRoutes, qelmRoutes, dealerRoutes, travelRoutes, crowdRoutes, bloodRoutes, notificationRoutes, staffRoutes, clubRoutes, chatRoutes,
  {PrivacyScreen: route({screen: () => require('./PrivacyScreen').PrivacyScreen, also: ['earning']})},
] as const;

/**
 * Intersects the tables' types one by one: [A, B] becomes A & B & unknown, which is A & B. Without
 * it `Object.assign` over a spread list gives `any`, and the routes would lose their names and
 * parameters. The recursion needs the tuple that `as const` keeps.
 */
type Together<Tables> = Tables extends readonly [infer Table, ...infer Rest] ? Table & Together<Rest> : unknown;

/** The routes of the main stack. */
export const mainRoutes = Object.assign({}, ...areas) as Together<typeof areas>;

/** Names that two areas use: one of the routes would never open. */
export const namedTwice = areas.flatMap(Object.keys).filter((name, place, all) => all.indexOf(name) !== place);

/** The main stack's routes that also open elsewhere, so that back leads to where the person was. */
export const alsoIn = (place: Elsewhere): RouteTable =>
  Object.fromEntries(Object.entries(mainRoutes as RouteTable).filter(([, {also}]) => also?.includes(place)));

/**
 * Drawer entries that guests and members share. Privacy is the main stack's route under a second
 * name, so `mainRoutes` has to be built before this.
 */
const everyone = {
  About: route({screen: () => require('./AboutScreen').AboutScreen}),
  Privacy: mainRoutes.PrivacyScreen,
  Contact: route({screen: () => require('./ContactScreen').ContactScreen}),
  ...webRoutes,
  ...supportDrawers.everyone,
};
const guests = {SignIn: stack('SignInScreen', signInRoutes), ...everyone};
const members = {
  Profile: stack('MyProfile', profileRoutes),
  Settings: stack('SettingsComponent', settingsRoutes),
  Login: stack('Signin', loginRoutes),
  ...walletStacks,
  ...courseDrawers.members,
  ...everyone,
};

/**
 * Adds the main stack's routes for a place to each stack whose `inner.also` names that place. A
 * stack with `earning`, for example, gets PrivacyScreen, which is marked for it. The stack's own
 * routes are spread last and win over a shared one of the same name. Changed entries are copies,
 * so `guests` and `members` stay as they are.
 */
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
export const earningFirst = () => (isCustomer(currentUser()) ? 'CustomerWelcomeScreen' : 'EarningWithKivoScreen');

/** The tabs beside the home's: each is a stack of the routes that also open there, on top of its first one. */
export const tabs = {
  Professional: {also: 'business', first: () => 'MoreButtonScreen'},
  Course: {also: 'course', first: () => 'CourseDashboard'},
  Affiliate: {also: 'earning', first: earningFirst},
  Admin: {also: 'staff', first: () => 'AdminPanel'},
  'Live Chat': {also: 'chat', first: () => 'ChatMain'},
} as const satisfies Record<string, {also: Elsewhere; first: () => string}>;

// The main stack is spread last, so its route is the one passed on when a drawer has the same
// name.
nameRoutes({...guestRoutes, ...memberRoutes, ...mainRoutes});
/**
 * Only the names at the table's top level; those inside a stack belong to that stack's own entry
 * in the layout.
 */
const names = (table: object) => new Set(Object.keys(table));
// Tells for each navigator, by its path from the root, which names it holds: [] has the drawers,
// ['Main'] the tabs, ['Main', 'Course'] the pages of one tab. A name may stand in several places,
// as PrivacyScreen does in the main stack and in the Affiliate tab.
layOut(
  [
    {path: ['Main', 'MainStack'], names: names(mainRoutes), first: 'Home'},
    ...Object.entries(tabs).map(([name, {also, first}]) => ({
      path: ['Main', name],
      names: names(alsoIn(also)),
      // A getter, because the first page of the Affiliate tab depends on who is signed in when
      // it's read. A plain value would keep the answer from the time of import.
      get first() {
        return first();
      },
    })),
    {path: ['Main'], names: names(tabs)},
    ...Object.entries({...guestRoutes, ...memberRoutes}).flatMap(([name, {inner}]) =>
      inner ? [{path: [name], names: names(inner.routes), first: inner.first, status: inner.status}] : [],
    ),
    {path: [], names: names({...guestRoutes, ...memberRoutes})},
  ],
  () => currentUser()?.status,
);

/** The routes within a table's stacks, all together. */
type Within<Table> = {
  /**
   * Makes an intersection out of a union. Each stack's routes become the parameter of a function,
   * and inferring one parameter for a union of such functions gives what suits them all: stacks
   * with A and B yield A & B. Entries without a stack turn into never and drop out.
   */
  [Name in keyof Table]: Table[Name] extends Stack<infer Routes> ? (routes: Routes) => void : never;
}[keyof Table] extends (routes: infer All) => void
  ? All
  : never;

/**
 * Built from `guests` and `members`, not from the filled tables: those are typed as plain
 * RouteTable and no longer know their names.
 */
type Params = ParamsOf<typeof mainRoutes & typeof guests & typeof members & Within<typeof guests> & Within<typeof members>>;
/**
 * React Navigation takes this global list as its default, so names and parameters are checked
 * against the tables wherever no other type is given. The tabs take no parameters.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends Params, Record<keyof typeof tabs, undefined> {}
  }
}
