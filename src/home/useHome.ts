import {useFocusEffect} from '@react-navigation/native';
import {createContext, useCallback, useContext, useEffect, useRef, useState} from 'react';
import {BackHandler, Linking} from 'react-native';
import {tabsShut} from '../core/member/introGate';
import {currentUser, signOut, SUSPENDED, useUser} from '../core/member/session';
import {getUserStatus, refreshUser, signOutSuspended} from '../core/member/user';
import {openParked} from '../core/messages/openTapped';
import {Settoken} from '../core/messages/registerPhone';
import {bookmark, openRoute} from '../core/routes/openRoute';
import {heed} from '../core/servers/servers';
import {ask} from '../core/ui/ask';
import {Covered} from '../core/ui/covered';
import {useReturn} from '../core/ui/inView';
import {once} from '../core/ui/present';
import {toast} from '../core/ui/toast';
import {useBackKey} from '../core/ui/useBackKey';
import {settings} from '../settings';
import type {Greeting} from './greetings';

/** Signs out a member whose account has become another one since they signed in. */
async function ResetUserStatus() {
  const answer = await getUserStatus();
  const user = currentUser();
  const status = Number(answer ?? NaN);
  if (!user || ![0, 1, SUSPENDED].includes(status) || status === user.status) return;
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

/** The links that were followed, and whether by a member: after signing in a guest gets on to where they were going. */
const followed = new Map<string, boolean>();

function follow(link: string | null) {
  if (tabsShut()) return;
  if (!link || !URL.canParse(link)) return;
  const {hostname, pathname, searchParams} = new URL(link);
  if (hostname !== new URL(settings.web).hostname || !Object.hasOwn(shopLinks, pathname)) return;
  const [before, member] = [followed.get(link), !!currentUser()];
  if (before || before === member) return;
  followed.set(link, member);
  shopLinks[pathname](searchParams);
}

/** Where the greetings stand when all have been. */
const OVER = -1;

/** Whether the first products are there or can't be had: what lies further down asks for its own after that. */
export const Stands = createContext(false);

export type Home = 'general' | 'business';

/** Brings up what stands at a place of the home's greetings; gives whether more follow. */
async function greet(home: Home, place: number) {
  const user = currentUser();
  const back = bookmark();
  const own: readonly Greeting[] = (await import('./greetings')).greetings[home];
  const {come, guests} = own[place];
  // What can't be asked now mustn't keep the rest from being.
  if (user || guests) await Promise.resolve(come(user!, back)).catch(heed);
  return place + 1 < own.length;
}

/**
 * What both home screens do beside showing themselves. Once a screen stands, it greets as `home`, one dialog after the
 * other and only while it's in view; true is given when that's over.
 */
export function useHome(stands: boolean, home?: Home) {
  const id = useUser()?.id;
  const greeting = useRef(false);
  const [place, setPlace] = useState(0);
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
      if (!seen || !home || place === OVER || greeting.current) return;
      greeting.current = true;
      void greet(home, place).then(more => {
        greeting.current = false;
        setPlace(more ? place + 1 : OVER);
      });
    }, [seen, home, place]),
  );

  useEffect(() => {
    void openParked();
    void Linking.getInitialURL().then(follow);
    // This one has been tapped just now, perhaps once more.
    const links = Linking.addEventListener('url', ({url}) => {
      followed.delete(url);
      follow(url);
    });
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
  return place === OVER;
}
