import type {LinkingOptions, PartialState, NavigationState} from '@react-navigation/native';
import {parse} from '../core/device/store';
import {firstOf, inView, placeOf} from '../core/routes/openRoute';
import {needsOf} from '../core/routes/routes';
import {settings} from '../settings';
import './browserHistory';
import './browserTexts';

type Params = Record<string, unknown>;

/** What any address may say, since anybody can write one: which thing a route is about, by its number. Mobile numbers are longer, or begin with 0. */
const numbers = (name: string, params: Params): Params =>
  Object.fromEntries(
    Object.entries(params).flatMap(([key, value]) =>
      needsOf(name).includes(key) && /^[1-9]\d{0,8}$/.test(String(value)) ? [[key, Number(value)]] : [],
    ),
  );

/** What an address gives that this tab hasn't written. While developing, the stand-in servers' list of push messages leads here, with their records. */
const given = (name: string, query: URLSearchParams): Params =>
  __DEV__ && document.referrer.startsWith(settings.web)
    ? Object.fromEntries([...query].map(([key, value]) => [key, parse(value) ?? value]))
    : numbers(name, Object.fromEntries(query));

/** Tells records apart, to name them in an address. */
const markOf = (text: string) => [...text].reduce((mark, letter) => (Math.imul(mark, 31) + letter.codePointAt(0)!) >>> 0, 7).toString(36);

/** Browsers may refuse to keep anything. */
function inTab<Result>(work: (tab: Storage) => Result) {
  try {
    return work(sessionStorage);
  } catch {
    return null;
  }
}

/** Forgets what this tab has opened: the next one who uses it is somebody else. */
export const forgetOpened = () => void inTab(tab => tab.clear());

/**
 * In the browser a route's name is its address. Its parameters stay in the tab: an address that came with records, web
 * addresses or typed texts could put a stranger's words into the app, or their payment page, and would be told to servers.
 */
export const linking: LinkingOptions<any> = {
  prefixes: [location.origin],
  getStateFromPath(address) {
    const {pathname, search, searchParams} = new URL(address, location.origin);
    const name = decodeURIComponent(pathname.slice(1));
    const path = placeOf(name);
    if (!path) return undefined;
    const params = inTab(tab => parse<Params>(tab.getItem(pathname + search))) ?? given(name, searchParams);
    return path.reduceRight<PartialState<NavigationState> | undefined>((state, step, depth) => {
      const route = state ? {name: step, state} : {name: step, params: depth === path.length - 1 ? params : undefined};
      // What was opened by address has its stack's first screen below it, to go back to.
      const first = firstOf(path.slice(0, depth));
      return {routes: first && first !== step ? [{name: first}, route] : [route]};
    }, undefined);
  },
  getPathFromState(state) {
    const {path, params} = inView(state as NavigationState);
    const name = path.at(-1) ?? '';
    const told = numbers(name, params);
    const all = JSON.stringify(params);
    const whole = all === JSON.stringify(told);
    const query = [...Object.entries(told), ...(whole ? [] : [['opened', markOf(all)]])].map(pair => pair.join('=')).join('&');
    const address = `/${encodeURIComponent(name)}${query && `?${query}`}`;
    const keep = () => inTab(tab => tab.setItem(address, all));
    if (!whole && keep() === null) {
      // It's full.
      forgetOpened();
      keep();
    }
    return address;
  },
};
