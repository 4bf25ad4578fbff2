/*
 * Puts a bar with the logo and a sign-out icon above a page whose single card holds the caller's
 * content. Title and refresh go straight through to `Page`, and the frame keeps no state. Signing
 * out is offered both in the bar and below the content, through the same `signOut`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {signOut} from '../core/member/session';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Image} from '../core/ui/Image';
import {Page} from '../core/ui/Page';
import {colors, space} from '../core/ui/tokens';

/**
 * `refresh` is optional because the page that offers the ways to pay passes none, while the one
 * for points does. `reload` may return a promise.
 */
type Props = {title: string; refresh?: {busy: boolean; reload: () => unknown}; children: ReactNode};

/** The frame of the pages on which a registration is paid. Whoever doesn't want to logs out. */
export const RegistrationFrame = ({title, refresh, children}: Props) => (
  <View style={styles.page}>
    <View style={styles.bar}>
      <Image source={require('../../assets/logo.png')} style={styles.logo} />
      <Pressable role="button" aria-label="লগ আউট" hitSlop={space.m} onPress={signOut}>
        <Ionicons name="log-out-outline" size={28} color={colors.accent} />
      </Pressable>
    </View>
    <Page title={title} refresh={refresh}>
      <Card style={styles.card}>
        {children}
        <Button caption="লগ আউট" color={colors.quiet} onPress={signOut} />
      </Card>
    </Page>
  </View>
);

const styles = StyleSheet.create({
  page: {flex: 1},
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    backgroundColor: colors.white,
  },
  logo: {width: 55, height: 55},
  card: {gap: space.l},
});
