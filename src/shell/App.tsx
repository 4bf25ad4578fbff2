import {useEffect} from 'react';
import {LogBox} from 'react-native';
import {loadBell, ringBell} from '../core/bell';
import {onArrival, onTap, presentWhileOpen} from '../core/device/notifications';
import type {PushData} from '../core/pushData';
import {isSignedIn, restoreSession, useSession} from '../core/session';
import {SplashScreen} from './SplashScreen';

presentWhileOpen();
LogBox.ignoreAllLogs();

/** How long the splash screen stands before the stored sign-in is read. */
const SPLASH = 1500;

// The splash screen comes first; the navigators and the first screen are loaded while it stands.
const main = () => (require('./Main') as typeof import('./Main')).Main;
const home = () => void require('../home/GeneralHome');
const pushData = () => require('../core/pushData') as typeof import('../core/pushData');

export function App() {
  const session = useSession();
  const {isLoading} = session;

  useEffect(() => onTap(data => void pushData().GoNotification(data as PushData)), []);
  useEffect(() => onArrival(data => void (data.isBell === true && ringBell())), []);
  useEffect(() => void loadBell(), []);
  useEffect(() => {
    // An app that is drawn anew while it runs has read all that, and a registration may be half finished.
    if (!isLoading) return;
    const timers = [setTimeout(main, 100), setTimeout(home, 200), setTimeout(restoreSession, SPLASH)];
    return () => timers.forEach(clearTimeout);
  }, [isLoading]);

  if (isLoading) return <SplashScreen />;
  const Main = main();
  return <Main guest={!isSignedIn(session)} />;
}
