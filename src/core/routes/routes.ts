import type {ComponentType} from 'react';

/** The bar above a screen: the app's own with drawer, logo and bell; a plain one with a back arrow; or none. */
export type Header =
  | 'shared'
  | 'none'
  | {look: 'raised' | 'lined' | 'white' | 'plain'; title?: string; centred?: boolean};

export type Route<Params = any> = {
  /** The screen's component; it's loaded when the route is first opened, and gets the parameters as its props. */
  screen: () => ComponentType<any>;
  /** The shared one unless it says otherwise. */
  header?: Header;
  /** Who may open it; without it anyone. */
  who?: 'member' | 'staff';
  /** Parameters without which the screen has nothing to show. Other values of them are another screen to go back from. */
  needs?: (keyof Params & string)[];
  /** For a route that is a stack of its own: the routes in it, the one that it opens on, and whose it is where customers and associates have one each. */
  inner?: {first: string; routes: RouteTable; status?: number};
  /** Its screen is still to come. */
  soon?: boolean;
  /** For the compiler alone. */
  readonly params?: Params;
};
export type RouteTable = Record<string, Route>;

/** Declares a route and the parameters that it takes. */
export const route = <Params extends object | undefined = undefined>(entry: Route<Params>) => entry;

/** The parameters of a table's routes, by name. */
export type ParamsOf<Table> = {[Name in keyof Table]: Table[Name] extends Route<infer Params> ? Params : never};

let known: RouteTable = {};
/** The shell tells once which routes there are. */
export const nameRoutes = (routes: RouteTable) => {
  known = routes;
};

export const isBuilt = (name: keyof ReactNavigation.RootParamList) => !known[name].soon;

/** Another area's screen, to stand within one's own. */
export const screenOf = (name: keyof ReactNavigation.RootParamList) => known[name].screen();
