/*
 * Draws what scrolls above a feed's posts: links to the feeds and the shop, a banner, the line
 * that leads to writing a post, and the strip of pinned posts. The kind decides captions, pictures
 * and routes, while the caller decides which pins are handed in. It loads nothing itself.
 */
import {ActivityIndicator, Pressable, StyleSheet, Text, View} from 'react-native';
import {member} from '../core/member/member';
import {PinnedStrip} from '../core/posts/PinnedStrip';
import {useTelling, type FeedPost} from '../core/posts/posts';
import {WriteLine} from '../core/posts/WriteLine';
import {openRoute} from '../core/routes/openRoute';
import {Banner} from '../core/ui/Banner';
import {colors, type} from '../core/ui/tokens';
import type {Kind} from './kinds';

/**
 * Each pair is a caption and the route it opens. The route is also the React key and is compared
 * with kind.feed to colour the current feed's link, so no route may stand here twice.
 */
const links = [
  ['হোম', 'Home'],
  ['অনলাইন শপ', 'KivoShopMainScreen'],
  ['বিজনেস ফিড', 'PinPostScreen'],
] as const;

/** What stands above a feed: where it leads, the way to a post of one's own, and the pinned posts. */
export function FeedHead({kind, pins}: {kind: Kind; pins: FeedPost[]}) {
  const busy = useTelling();
  const write = member(() => openRoute(kind.write));
  // A kind with a title gets no row of links, and its banner is 160 high instead of 170.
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
      <WriteLine prompt={kind.prompt} onPress={write}>
        {busy ? <ActivityIndicator color={colors.accent} /> : null}
      </WriteLine>
      <PinnedStrip feed={kind} posts={pins} onOpen={post => openRoute(kind.view, {data: post, viewid: null})} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: {backgroundColor: colors.white},
  links: {flexDirection: 'row'},
  link: {flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
  here: {color: colors.primary},
});
