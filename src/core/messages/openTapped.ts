import {parse, plain} from '../device/store';
import {tabsShut} from '../member/introGate';
import {currentUser} from '../member/session';
import {isRoute, navigation, openRoute} from '../routes/openRoute';
import {pushedTo} from '../routes/routes';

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

/** The screen that a notification leads to, with what that takes from it; null when it names none, or one that would be empty. */
export function routeOf(push: PushData) {
  if (!isRoute(push.url)) return null;
  const params = pushedTo(push.url, push);
  return params === null ? null : {name: push.url, params};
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
