import {ActivityIndicator, Pressable, StyleSheet, Text, View} from 'react-native';
import {member} from '../core/member/member';
import {useUser} from '../core/member/session';
import {Face} from '../core/posts/Face';
import {PinnedStrip} from '../core/posts/PinnedStrip';
import {useTelling, type FeedPost} from '../core/posts/posts';
import {openRoute} from '../core/routes/openRoute';
import {Banner} from '../core/ui/Banner';
import {colors, radius, space, type} from '../core/ui/tokens';
import type {Kind} from './kinds';

const links = [
  ['হোম', 'Home'],
  ['অনলাইন শপ', 'KivoShopMainScreen'],
  ['বিজনেস ফিড', 'PinPostScreen'],
] as const;

/** What stands above a feed: where it leads, the way to a post of one's own, and the pinned posts. */
export function FeedHead({kind, pins}: {kind: Kind; pins: FeedPost[]}) {
  const user = useUser();
  const busy = useTelling();
  const write = member(() => openRoute(kind.write));
  return (
    <View style={styles.head}>
      {kind.title ? null : (
        <View style={styles.links}>
          {links.map(([caption, to]) => (
            <Pressable key={to} role="link" onPress={() => openRoute(to)} style={styles.link}>
              <Text style={[type.title, to === kind.feed && styles.here]}>{caption}</Text>
            </Pressable>
          ))}
        </View>
      )}
      <Banner label={kind.word} picture={kind.banner} height={kind.title ? 160 : 170} />
      <View style={styles.line}>
        <Face pic={user?.pic} size={44} />
        <Pressable role="button" onPress={write} style={styles.write}>
          <Text style={type.quiet}>{kind.prompt}</Text>
        </Pressable>
        {busy ? <ActivityIndicator color={colors.accent} /> : null}
      </View>
      <PinnedStrip feed={kind} posts={pins} onOpen={post => openRoute(kind.view, {data: post, viewid: null})} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: {backgroundColor: colors.white},
  links: {flexDirection: 'row'},
  link: {flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
  here: {color: colors.primary},
  line: {flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m},
  write: {
    flex: 1,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderRadius: radius.l,
    borderColor: colors.border,
  },
});
