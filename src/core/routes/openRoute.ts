import {CommonActions, createNavigationContainerRef, type NavigationState, type PartialState} from '@react-navigation/native';

export const navigation = createNavigationContainerRef<Record<string, object | undefined>>();

/** A navigator: the names that lead to it from the root, the routes it holds, the one it opens on, and whose it is where others have one of their own. */
export type Place = {path: string[]; names: Set<string>; first?: string; status?: number};

let places: Place[] = [];
let statusNow: () => number | undefined = () => undefined;

/** The shell tells once where each navigator stands; of several that hold a name the one for the user's status is preferred, then the first. */
export const layOut = (all: Place[], status: typeof statusNow) => {
  places = all;
  statusNow = status;
};

/** The screen on which the navigator behind these names opens. */
export const firstOf = (path: string[]) => places.find(place => place.path.join('/') === path.join('/'))?.first;

type RouteName = keyof ReactNavigation.RootParamList & string;
type ParamsFor<Name extends RouteName> = undefined extends ReactNavigation.RootParamList[Name]
  ? [params?: ReactNavigation.RootParamList[Name]]
  : [params: ReactNavigation.RootParamList[Name]];

/** The routes that open without parameters: what a menu can lead to. */
export type PlainRoute = {[Name in RouteName]: undefined extends ReactNavigation.RootParamList[Name] ? Name : never}[RouteName];

/** Names that come from outside (a notification, a staff message) lead nowhere unless they're a route's. */
export const isRoute = (name: unknown): name is RouteName => places.some(place => place.names.has(String(name)));

type State = NavigationState | PartialState<NavigationState> | undefined;

/** The route in view and the names that lead to it. */
export function inView(state: State) {
  const path: string[] = [];
  let params: Record<string, any> = {};
  while (state) {
    const route = state.routes[state.index ?? state.routes.length - 1];
    path.push(route.name);
    params = (route.params as typeof params) ?? {};
    // A navigator that hasn't drawn yet only knows where it's to open.
    state = route.state ?? (params.screen ? {routes: [{name: params.screen, params: params.params}]} : undefined);
  }
  return {path, params};
}

/** Where a route opens: in the innermost navigator in view that holds it, else in the one meant for it. */
export function placeOf(name: string, view: string[] = []) {
  const holding = places.filter(place => place.names.has(name));
  const around = holding.filter(place => place.path.every((step, depth) => view[depth] === step));
  const own = holding.find(({status}) => status !== undefined && status === statusNow());
  const innermost = around.sort((one, other) => other.path.length - one.path.length)[0];
  const place = innermost?.path.length ? innermost : (own ?? innermost ?? holding[0]);
  if (!place) return null;
  // A route that is a navigator itself opens on its first screen.
  const inner = places.find(
    ({path}) => path.length === place.path.length + 1 && path.at(-1) === name && place.path.every((step, depth) => path[depth] === step),
  );
  return inner?.first ? [...place.path, name, inner.first] : [...place.path, name];
}

/** Opens a route from anywhere, going back to it if it's already open. */
export function openRoute<Name extends RouteName>(name: Name, ...[params]: ParamsFor<Name>) {
  if (!navigation.isReady()) return;
  const root = navigation.getRootState()!;
  let path = placeOf(name, inView(root).path);
  if (!path) return;
  // What a guest's drawer lacks is there after signing in.
  if (!root.routeNames.includes(path[0])) path = placeOf('SignIn')!;
  // The innermost navigator in view that leads there does it alone. Through those around it, all they hold would be drawn twice.
  let within = root;
  while (path.length > 1) {
    const {name: open, state} = within.routes[within.index];
    if (open !== path[0] || state?.stale !== false) break;
    within = state as NavigationState;
    path = path.slice(1);
  }
  const [first, ...rest] = path;
  const target = rest.reduceRight<object | undefined>(
    (inner, screen) => ({screen, params: inner, pop: true, initial: false}),
    params as object | undefined,
  );
  navigation.dispatch({...CommonActions.navigate(first, target, {pop: true}), target: within.key});
}

const here = () => navigation.getCurrentRoute()?.key;

/** Marks the screen in view. What it gives tells whether the person is still there: an answer that comes late opens nothing elsewhere. */
export function presence() {
  const marked = here();
  return () => here() === marked;
}

/** The screens have followed the last change, and a browser's history has begun to. */
const followed = () =>
  new Promise<void>(resolve => {
    const end = () => {
      leave();
      clearTimeout(timer);
      resolve();
    };
    const leave = navigation.addListener('state', end);
    const timer = setTimeout(end, 200);
  });

/**
 * Takes screens off the stacks on which they lie, such as the steps of what is finished: nobody goes back into them. A name
 * stands for all that bear it, a route for itself alone. Whoever then opens another one waits for it: a browser that hears of
 * both at once keeps the wrong pages to go back to.
 */
export async function dropRoutes(...gone: (RouteName | {key: string})[]) {
  let dropped = false;
  const reset = (state: NavigationState, changes: Partial<NavigationState>) => {
    dropped = true;
    navigation.dispatch({...CommonActions.reset({...state, ...changes}), target: state.key});
  };
  const clear = (state: NavigationState) => {
    const routes = state.routes.filter(({name, key}) => !gone.some(one => (typeof one === 'string' ? one === name : one.key === key)));
    if (state.history) {
      // A drawer holds all its routes for good, and remembers which of them lie behind the open one.
      const visited = state.history as {key?: string}[];
      const history = visited.filter(({key}) => !key || routes.some(route => route.key === key));
      const open = history.findLast(({key}) => key)?.key;
      if (open && history.length < visited.length) reset(state, {history, index: state.routes.findIndex(({key}) => key === open)});
    } else if (routes.length && routes.length < state.routes.length) {
      const open = routes.indexOf(state.routes[state.index]);
      reset(state, {routes, index: open < 0 ? routes.length - 1 : open});
    }
    for (const route of routes) if (route.state?.stale === false) clear(route.state as NavigationState);
  };
  if (navigation.isReady()) clear(navigation.getRootState()!);
  if (dropped) await followed();
}

/** Marks the screen in view. What it gives waits until the person is there, should they have gone on meanwhile. */
export function bookmark() {
  const there = presence();
  return () =>
    new Promise<void>(resolve => {
      const look = () => {
        if (!there()) return;
        leave();
        resolve();
      };
      const leave = navigation.addListener('state', look);
      look();
    });
}

/** Where there's nothing to go back to, as after a reload in the browser, the way back leads home. */
export const goBack = () => {
  if (!navigation.isReady()) return;
  if (navigation.canGoBack()) navigation.goBack();
  else openRoute('Home');
};
