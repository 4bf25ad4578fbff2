import {DefaultTheme, NavigationContainer} from '@react-navigation/native';
import {QueryClientProvider} from '@tanstack/react-query';
import {memo, useEffect, useRef} from 'react';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import {beginsWithSignIn} from '../core/member/session';
import {chatSignOut} from '../core/messages/chat';
import {acceptTaps} from '../core/messages/openTapped';
import {navigation, openRoute} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';
import {heed} from '../core/servers/servers';
import {DialogHost} from '../core/ui/present';
import {catchStrayTap} from '../core/ui/StrayTaps';
import {ToastHost} from '../core/ui/toast';
import {colors} from '../core/ui/tokens';
import {DrawerNavigator, MainDrawerNavigator} from './Drawer';
import {forgetOpened, linking} from './linking';
import {StatusStrip} from './StatusStrip';

const theme = {...DefaultTheme, colors: {...DefaultTheme.colors, primary: colors.primary, background: colors.white, text: colors.text}};

/** The app itself, without the splash screen. */
export const AppFrame = memo(function AppFrame({guest}: {guest: boolean}) {
  // Whoever leaves the app leaves the chat too. What an earlier run left of it ends when a guest starts the app.
  useEffect(() => {
    if (guest) chatSignOut().catch(heed);
  }, [guest]);
  // Signing in and out starts on the first screen: what was open is nobody else's business.
  const before = useRef(guest);
  useEffect(() => {
    if (before.current === guest) return;
    before.current = guest;
    forgetOpened();
    navigation.resetRoot({routes: [{name: 'Main'}]});
    if (beginsWithSignIn() && guest) openRoute('SignIn');
  }, [guest]);
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <QueryClientProvider client={queryClient}>
        {/* Another one for whoever comes next: a browser's way back would lead into what the last one had open, and what they were asked is nobody else's question. */}
        <NavigationContainer
          key={String(guest)}
          ref={navigation}
          theme={theme}
          linking={linking}
          onReady={acceptTaps}
          onStateChange={catchStrayTap}>
          <StatusStrip>{guest ? <DrawerNavigator /> : <MainDrawerNavigator />}</StatusStrip>
          <DialogHost />
          <ToastHost />
        </NavigationContainer>
      </QueryClientProvider>
    </SafeAreaProvider>
  );
});
