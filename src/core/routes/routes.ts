import type {ComponentType} from 'react';

/** The bar above a screen: the app's own with drawer, logo and bell; a plain one with a back arrow; or none. */
export type Header = 'shared' | 'none' | {look: 'raised' | 'lined' | 'white' | 'plain'; title?: string; centred?: boolean};

/** What the shell knows of who wants to open a route. */
export type Visitor = {status: number; isAdmin?: unknown; adminPermission?: string; bnAgent?: unknown};

/** Where routes of the main stack open as well, so that back leads to where the person was: the other tabs, and the pages of the points. */
export type Elsewhere = 'business' | 'course' | 'earning' | 'staff' | 'chat' | 'points';

export type Route<Params = any> = {
  /** The screen's component; it's loaded when the route is first opened, and gets the parameters as its props. */
  screen: () => ComponentType<any>;
  /** The shared one unless it says otherwise. */
  header?: Header;
  /** Whether it has the shared header in the business tab, too, whose other screens have none. */
  headed?: boolean;
  /** Who may open it; without it anyone. */
  who?: 'member' | 'staff' | ((user: Visitor) => boolean);
  /** Parameters without which the screen has nothing to show. Other values of them are another screen to go back from. */
  needs?: (keyof Params & string)[];
  /** Tells one screen of the route from another where `needs` can't, such as a post that comes whole or by its id. */
  mark?: (params: Record<string, any>) => unknown;
  also?: readonly Elsewhere[];
  /**
   * What a notification may hand it; without this it opens without parameters. Any phone can send one, so take as little as
   * says which thing it's about. Null if there's nothing to show.
   */
  pushed?: (push: Record<string, any>) => object | null;
  /** For the compiler alone. */
  readonly params?: Params;
};

/** A route of a drawer that is a stack of its own: its routes, the one that it opens on, and whose it is where customers and associates have one each. */
export type Inner<Routes = RouteTable> = {first: string; routes: Routes; status?: number; also?: Elsewhere};
export type Stack<Routes = RouteTable> = Route<undefined> & {inner: Inner<Routes>};

export type RouteTable = Record<string, Route & {inner?: Inner}>;

/** Declares a route and the parameters that it takes. */
export const route = <Params extends object | undefined = undefined>(entry: Route<Params>) => entry;

/** Declares a stack; with `also` it holds the main stack's routes that open there as well. */
export const stack = <Routes extends RouteTable>(
  first: keyof Routes & string,
  routes: Routes,
  more: Pick<Inner, 'status' | 'also'> = {},
): Stack<Routes> => ({
  screen: () => () => null,
  header: 'none',
  inner: {first, routes, ...more},
});

/** The parameters of a table's routes, by name. */
export type ParamsOf<Table> = {[Name in keyof Table]: Table[Name] extends Route<infer Params> ? Params : never};

let known: RouteTable = {};
/** The shell tells once which routes there are. */
export const nameRoutes = (routes: RouteTable) => {
  known = routes;
};

/** The parameters that a route takes from a notification; null if it would have nothing to show. */
export const pushedTo = (name: keyof ReactNavigation.RootParamList, push: Record<string, any>) => known[name]?.pushed?.(push);

/** The parameters without which a route has nothing to show. */
export const needsOf = (name: string): readonly string[] => (Object.hasOwn(known, name) && known[name].needs) || [];

/** Another area's screen, to stand within one's own. */
export const screenOf = (name: keyof ReactNavigation.RootParamList) => known[name].screen();
