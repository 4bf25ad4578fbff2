import {DefaultTheme, NavigationContainer} from '@react-navigation/native';
import {QueryClientProvider} from '@tanstack/react-query';
import {useEffect} from 'react';
import {LogBox} from 'react-native';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import {loadBell, ringBell} from '../core/bell';
import {chatSignOut} from '../core/chat';
import {onArrival, onTap, presentWhileOpen} from '../core/device/notifications';
import {navigation} from '../core/openRoute';
import {acceptTaps, GoNotification, type PushData} from '../core/pushData';
import {queryClient} from '../core/queries';
import {isSignedIn, restoreSession, useSession} from '../core/session';
import {DialogHost} from '../core/ui/present';
import {ToastHost} from '../core/ui/toast';
import {colors} from '../core/ui/tokens';
import {DrawerNavigator, MainDrawerNavigator} from './Drawer';
import {linking} from './linking';
import {SplashScreen} from './SplashScreen';
import {StatusStrip} from './StatusStrip';

presentWhileOpen();
LogBox.ignoreAllLogs();

/** How long the splash screen stands before the stored sign-in is read. */
const SPLASH = 1500;

const theme = {...DefaultTheme, colors: {...DefaultTheme.colors, primary: colors.primary, background: colors.white, text: colors.text}};

export function App() {
  const session = useSession();

  useEffect(() => onTap(data => void GoNotification(data as PushData)), []);
  useEffect(() => onArrival(data => void (data.isBell === true && ringBell())), []);
  useEffect(() => {
    void loadBell();
    const start = setTimeout(restoreSession, SPLASH);
    return () => clearTimeout(start);
  }, []);
  // Whoever leaves the app leaves the chat too. What an earlier run left of it ends when a guest starts the app.
  const guest = !session.isLoading && !isSignedIn(session);
  useEffect(() => {
    if (guest) chatSignOut().catch(() => {});
  }, [guest]);

  if (session.isLoading) return <SplashScreen />;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <QueryClientProvider client={queryClient}>
        <NavigationContainer ref={navigation} theme={theme} linking={linking} onReady={acceptTaps}>
          <StatusStrip>{isSignedIn(session) ? <MainDrawerNavigator /> : <DrawerNavigator />}</StatusStrip>
          <DialogHost />
          <ToastHost />
        </NavigationContainer>
      </QueryClientProvider>
    </SafeAreaProvider>
  );
}
