import {useEffect, useState} from 'react';
import {LogBox, StyleSheet} from 'react-native';
import {onArrival, onTap, presentWhileOpen} from '../core/device/notifications';
import {isSignedIn, restoreSession, useSession} from '../core/member/session';
import {loadBell, ringBell} from '../core/messages/bell';
import type {PushData} from '../core/messages/openTapped';
import {Covered} from '../core/ui/covered';
import {TapFrame} from '../core/ui/TapFrame';
import {SplashScreen} from './SplashScreen';

presentWhileOpen();
LogBox.ignoreAllLogs();

/** How long the splash screen stands. */
const SPLASH = 1500;

const appFrame = () => (require('./AppFrame') as typeof import('./AppFrame')).AppFrame;
const openTapped = () => require('../core/messages/openTapped') as typeof import('../core/messages/openTapped');

/** The splash screen comes first and alone; then the app gets ready below it, so that it's there when the time is over. */
export function App() {
  const session = useSession();
  const {isLoading} = session;
  const [early, setEarly] = useState(isLoading);
  const covered = early || isLoading;

  useEffect(() => onTap(data => void openTapped().GoNotification(data as PushData)), []);
  useEffect(() => onArrival(data => void (data.isBell === true && ringBell())), []);
  useEffect(() => void loadBell(), []);
  useEffect(() => {
    // An app that is drawn anew while it runs has read who is signed in, and a registration may be half finished.
    if (!early) return;
    const timers = [setTimeout(restoreSession, 100), setTimeout(() => setEarly(false), SPLASH)];
    return () => timers.forEach(clearTimeout);
  }, [early]);

  const AppFrame = isLoading ? null : appFrame();
  return (
    <Covered.Provider value={covered}>
      {/* Never flattened: the phone would take out all that is in it and put it back. */}
      <TapFrame style={styles.app} collapsable={false} aria-hidden={covered}>
        {AppFrame && <AppFrame guest={!isSignedIn(session)} />}
      </TapFrame>
      {covered ? <SplashScreen /> : null}
    </Covered.Provider>
  );
}

const styles = StyleSheet.create({app: {flex: 1}});
