import type {ReactNode} from 'react';
import {StatusBar, StyleSheet, View} from 'react-native';
import {SafeAreaInsetsContext, useSafeAreaInsets} from 'react-native-safe-area-context';
import {colors} from '../core/ui/tokens';

/** Colours the phone's own bars and keeps the screens between them: none of them has to make room for one. */
export function StatusStrip({children}: {children: ReactNode}) {
  const insets = useSafeAreaInsets();
  return (
    <SafeAreaInsetsContext.Provider value={{...insets, top: 0}}>
      <StatusBar barStyle="light-content" />
      <View style={[styles.strip, {paddingTop: insets.top, paddingBottom: insets.bottom}]}>{children}</View>
    </SafeAreaInsetsContext.Provider>
  );
}

const styles = StyleSheet.create({strip: {flex: 1, backgroundColor: colors.primary}});
