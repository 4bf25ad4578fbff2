import {useFocusEffect} from '@react-navigation/native';
import {createContext, useCallback, useContext, useEffect, useRef, useState} from 'react';
import {BackHandler, Linking} from 'react-native';
import {tabsShut} from '../core/member/introGate';
import {currentUser, signOut, SUSPENDED, useUser} from '../core/member/session';
import {getUserStatus, refreshUser, signOutSuspended} from '../core/member/user';
import {Settoken} from '../core/messages/push';
import {openParked} from '../core/messages/pushData';
import {bookmark, openRoute} from '../core/routes/openRoute';
import {ask} from '../core/ui/ask';
import {Covered} from '../core/ui/covered';
import {useReturn} from '../core/ui/inView';
import {once} from '../core/ui/present';
import {toast} from '../core/ui/toast';
import {useBackKey} from '../core/ui/useBackKey';
import {settings} from '../settings';

/** Signs out a member whose account has become another one since they signed in. */
async function ResetUserStatus() {
  const answer = await getUserStatus();
  const user = currentUser();
  const status = Number(answer ?? NaN);
  if (!user || ![0, 1, SUSPENDED].includes(status) || status === Number(user.status)) return;
  if (status === SUSPENDED) return signOutSuspended();
  toast.warn('Your Account status has been changed. Plz re-login your account', {title: 'Attention'});
  signOut();
}

const leaveApp = once(async () => {
  if (await ask({title: 'আপনি কি কিভো অ্যাপ থেকে বের হতে চাচ্ছেন?', yes: 'হ্যাঁ', no: 'না'})) BackHandler.exitApp();
});

/** Pages of the web shop that open in the app, by their address. */
const shopLinks: Record<string, (query: URLSearchParams) => void> = {
  '/product': query => openRoute('KivoShopProductDetailsScreen', {item: query.get('pid') ?? undefined}),
  '/productdetails': query => openRoute('KivoShopProductDetailsScreenNew', {item: query.get('pid') ?? undefined}),
  '/sectioned': query => openRoute('KivoShopSectioned', {pagetype: query.get('pagetype'), name: query.get('name')}),
  '/shophome': () => openRoute('KivoShopMainScreen'),
  '/pending': () => openRoute('KivoShopMyOrders'),
};

/** The link followed last, and for whom: after signing in a guest gets on to where they were going. */
let followed = '';

function follow(link: string | null) {
  if (tabsShut()) return;
  if (!link || !URL.canParse(link)) return;
  const {hostname, pathname, searchParams} = new URL(link);
  const mark = `${currentUser()?.id} ${link}`;
  if (hostname !== new URL(settings.web).hostname || !Object.hasOwn(shopLinks, pathname) || mark === followed) return;
  followed = mark;
  shopLinks[pathname](searchParams);
}

/** Whether the first products are there or can't be had: what lies further down asks for its own after that. */
export const Stands = createContext(false);

/** What comes up by itself; a guest is only told of a new version. */
export type Greeting = 'checkVersion' | 'showNewVideos' | 'inviteToGroup' | 'askForRewards' | 'askForOutletPlace' | 'openVendorChat';

async function greet(greeting: Greeting) {
  const user = currentUser();
  const back = bookmark();
  const {[greeting]: come} = await import('./greetings');
  if (user || greeting === 'checkVersion') await come(user!, back);
}

/**
 * What both home screens do beside showing themselves. Once a screen stands, it greets, one dialog after the other and
 * only while it's in view; true is given when that's over.
 */
export function useHome(stands: boolean, greetings?: readonly Greeting[]) {
  const id = useUser()?.id;
  const greeting = useRef(false);
  const [count, setCount] = useState(0);
  const next = greetings?.[count];
  const covered = useContext(Covered);
  const seen = stands && !covered;

  // A one-time password only counts on a phone that has its code, so this comes first.
  useEffect(() => {
    if (!covered) void Settoken();
  }, [covered, id]);
  useEffect(() => {
    if (seen) void refreshUser();
  }, [seen, id]);

  // Runs while the screen is in view, and doesn't draw it anew when it goes out of view.
  useFocusEffect(
    useCallback(() => {
      if (!seen || !next || greeting.current) return;
      greeting.current = true;
      // What can't be asked now mustn't keep the rest from being.
      void greet(next).catch(() => {}).finally(() => {
        greeting.current = false;
        setCount(past => past + 1);
      });
    }, [seen, next]),
  );

  useEffect(() => {
    void openParked();
    void Linking.getInitialURL().then(follow);
    const links = Linking.addEventListener('url', ({url}) => follow(url));
    return () => links.remove();
  }, []);
  useReturn(() => {
    void ResetUserStatus();
    void openParked();
  });

  useBackKey(() => {
    if (!covered) void leaveApp();
    return !covered;
  });
  return count === greetings?.length;
}
