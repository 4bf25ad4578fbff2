import {settings} from '../../settings';
import {parse, plain} from '../device/store';
import {tabsShut} from '../member/introGate';
import {currentUser} from '../member/session';
import {isRoute, navigation, openRoute} from '../routes/openRoute';

/** What a notification carries to say which screen it leads to. Any phone can send one, so nothing else of it counts. */
export type PushData = {
  url: string;
  tag?: string;
  isBell?: boolean;
  /** The post or the comment that it's about. */
  data?: Record<string, any>;
  perticipentUser?: Record<string, any>;
  user?: Record<string, any>;
  room?: Record<string, any>;
  notification?: Record<string, any>;
  /** The web page or the video that it's about. */
  link?: unknown;
};

const record = ['url', 'tag', 'isBell', 'data', 'notification'] as const;

/** By tag: the one route that gets the record, and what it gets; the tag's other routes open without any. */
const routing = new Map<unknown, {only?: string; gets: readonly (keyof PushData)[]}>([
  ['BusinessFeed', {only: 'PostView', gets: record}],
  ['BuySale', {only: 'ViewBuySale', gets: record}],
  ['OnDemand', {only: 'ViewOnDemand', gets: record}],
  ['SpacialRechargePack', {gets: []}],
  ['Chat', {gets: ['perticipentUser']}],
  ['SupportChat', {gets: ['user', 'room']}],
]);

/** A page of the platform's own sites; no other may stand within the app on a stranger's word. */
function ownPage(link: string) {
  const sites = [settings.web, `https://${settings.contact.website}`].filter(site => URL.canParse(site)).map(site => new URL(site).origin);
  const page = URL.canParse(link) ? new URL(link) : null;
  return page && sites.includes(page.origin) ? page.href : null;
}

/** The routes that show a link, and what each takes: a video's id plays at the service that the settings name. */
const linked: Partial<Record<string, (link: string) => string | null>> = {
  MyKivoView: ownPage,
  MyTVView: id => (/^[\w-]+$/.test(id) ? id : null),
};

/** The screen that a notification leads to, with its parameters; null when it names none, or one that would be empty. */
export function routeOf(push: PushData) {
  if (!isRoute(push.url)) return null;
  const accept = linked[push.url];
  if (accept) {
    const link = accept(String(push.link ?? ''));
    return link ? {name: push.url, params: {link}} : null;
  }
  const {only, gets} = routing.get(push.tag) ?? {gets: record};
  const given = only && only !== push.url ? [] : gets.filter(field => push[field] !== undefined);
  return {name: push.url, params: given.length ? Object.fromEntries(given.map(field => [field, push[field]])) : undefined};
}

const KEY = 'offlineNotification';
let ready = false;
/** Whether a route would open now: at the start, and before the intro videos, there are no tabs for it. */
const tabsOpen = () => !tabsShut() && !!navigation.getRootState()?.routes.some(({name, state}) => name === 'Main' && state);

/** The app stands: from now on a tapped notification opens at once. */
export const acceptTaps = () => {
  ready = true;
};

export function openNotification(push: PushData) {
  const target = routeOf(push);
  if (target) openRoute(target.name, target.params as never);
}

/** A tapped notification opens its screen, or waits until somebody is signed in, the tabs are open and the home screen shows. */
export async function GoNotification(push: PushData) {
  if (ready && currentUser() && tabsOpen()) {
    await plain.remove(KEY);
    return openNotification(push);
  }
  await plain.set(KEY, JSON.stringify(push));
  if (ready && !currentUser()) openRoute('SignIn');
}

/** For the home screen, each time it comes into view. */
export async function openParked() {
  const parked = currentUser() && !tabsShut() && (await plain.get(KEY));
  if (!parked) return;
  await plain.remove(KEY);
  const push = parse<PushData>(parked);
  if (push) openNotification(push);
}
