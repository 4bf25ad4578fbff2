import type {ReactNode} from 'react';
import {KeyboardAvoidingView, RefreshControl, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {Header} from './Header';
import {colors, space} from './tokens';

type Props = {
  children: ReactNode;
  /** Draws the shared header: for screens whose route has none. */
  header?: boolean;
  /** Pulling the page down does this. */
  refresh?: {busy: boolean; reload: () => unknown};
  /** For content that scrolls by itself, such as a list. */
  still?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The frame of a screen: its background, its margins, and scrolling that keeps the field in view above the keyboard. */
export const Page = ({children, header, refresh, still, style}: Props) => (
  <View style={styles.page}>
    {header ? <Header /> : null}
    {still ? (
      <View style={[styles.fill, style]}>{children}</View>
    ) : (
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, style]}
          refreshControl={refresh && <RefreshControl refreshing={refresh.busy} onRefresh={() => void refresh.reload()} colors={[colors.accent]} />}>
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
    )}
  </View>
);

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: colors.screen},
  fill: {flex: 1},
  content: {flexGrow: 1, gap: space.m, padding: space.m},
});
