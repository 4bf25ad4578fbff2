import type {LinkingOptions, PartialState, NavigationState} from '@react-navigation/native';
import {parse} from '../core/device/store';
import {firstOf, inView, placeOf} from '../core/routes/openRoute';

/** In the browser a route's name is its address, and its parameters are the query; a record stands there as JSON. */
export const linking: LinkingOptions<any> = {
  prefixes: [location.origin],
  getStateFromPath(address) {
    const {pathname, searchParams} = new URL(address, location.origin);
    const name = decodeURIComponent(pathname.slice(1));
    const path = placeOf(name);
    if (!path) return undefined;
    const params = Object.fromEntries([...searchParams].map(([key, value]) => [key, parse(value) ?? value]));
    return path.reduceRight<PartialState<NavigationState> | undefined>(
      (state, step, depth) => {
        const route = state ? {name: step, state} : {name: step, params: depth === path.length - 1 ? params : undefined};
        // What was opened by address has its stack's first screen below it, to go back to.
        const first = firstOf(path.slice(0, depth));
        return {routes: first && first !== step ? [{name: first}, route] : [route]};
      },
      undefined,
    );
  },
  getPathFromState(state) {
    const {path, params} = inView(state as NavigationState);
    const query = new URLSearchParams(
      Object.entries(params)
        .filter(([, value]) => value !== undefined)
        .map(([key, value]) => [key, typeof value === 'string' && parse(value) === null ? value : JSON.stringify(value)]),
    ).toString();
    // A longer address is refused by servers, so that a reload would show nothing at all.
    return `/${encodeURIComponent(path.at(-1) ?? '')}${query && query.length < 8000 ? `?${query}` : ''}`;
  },
};
