/*
 * Frames a home screen: a product grid with the caller's head above it, and a foot with notices
 * and help. Work is started in stages. The product list loads first; once it has rows or has
 * failed, the strips in the head, the tile queries and the price role may load, and the greetings
 * are told. Notices come last, when useHome reports that greeting is done.
 */
import {useRoute} from '@react-navigation/native';
import {useQueries} from '@tanstack/react-query';
import {useEffect, useRef, type ReactElement} from 'react';
import {Pressable, StyleSheet, Text, View, type FlatList} from 'react-native';
import {useUser} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {NoticeButton} from '../core/messages/NoticeButton';
import {useNoticeBoard} from '../core/messages/useNoticeBoard';
import {queryClient} from '../core/servers/queries';
import type {Product} from '../core/shop/ProductCard';
import {ProductGrid} from '../core/shop/ProductGrid';
import {usePriceRole} from '../core/shop/usePriceRole';
import {Image} from '../core/ui/Image';
import {usePagedList} from '../core/ui/List';
import {once} from '../core/ui/present';
import {colors, depth, font, space} from '../core/ui/tokens';
import type {TileQuery} from './tileQueries';
import {moreSuggestions} from './requests';
import {Stands, useHome, type Home} from './useHome';

type Props = {
  /** Banners, tiles and strips above the products, each with a key. */
  head: ReactElement[];
  /**
   * Asked for the first page only; the pages after it come from moreSuggestions, whichever home
   * this is.
   */
  firstPage: () => Promise<Product[]>;
  /** Whether resellers see their own prices. */
  resellers?: boolean;
  onOpen: (product: Product) => void;
  /** What its tiles have to know; `known` tells it. */
  asks: readonly TileQuery[];
  /** Whose dialogs come up by themselves; they stand in `greetings.tsx`. */
  greetings?: Home;
};

const help = once(async () => (await import('./showHelp')).showHelp());

/** A home screen: what it leads to, then endless suggestions. Notices and help stand below, where they cover no tile. */
export function HomeFrame({head, firstPage, resellers = false, onOpen, asks, greetings}: Props) {
  const user = useUser();
  const params = useRoute().params as {onTapHeader?: boolean} | undefined;
  const grid = useRef<FlatList>(null);
  // The reseller flag and the user's id are part of the key, so another member or another kind of
  // home gets a list of its own.
  const list = usePagedList<Product>({
    key: ['suggestions', resellers, user?.id],
    // There is no last page at the start, which selects firstPage. Later calls only test that one
    // exists and pass nothing of it on.
    page: last => (last ? moreSuggestions() : firstPage()),
    rowsToGoOn: 8,
    repeats: true,
  });
  // Failure counts too. Otherwise a product list that can't load would hold back everything that
  // waits for it.
  const stands = !!list.rows || list.failed;
  const greeted = useHome(stands, greetings);
  const notices = useNoticeBoard('home', {enabled: greeted});
  // The spread comes first, so these two settings win over those in the query. With infinite
  // staleTime an answer isn't asked for again on a remount, only after an invalidation.
  useQueries({queries: asks.map(query => ({...query, enabled: stands, staleTime: Infinity}))});
  // Asked for reseller homes alone; the grid below gets 0 on the others, whatever this returns.
  const role = usePriceRole(user ? 0 : 1, {enabled: resellers && stands});

  useEffect(() => {
    // The effect depends on the params object, not on the flag. A second tap that brings a new
    // object scrolls to the top again although the flag is still true.
    if (params?.onTapHeader) grid.current?.scrollToOffset({offset: 0});
  }, [params]);

  const refresh = () => {
    void list.reload();
    void refreshUser();
    // A key matches by its beginning, so ['home'] also reaches ['home', 'videos'] and its like. A
    // new strip whose key starts with 'home' is refreshed without a change here.
    for (const queryKey of [['home'], ['notice', 'home'], ['priceRole']]) void queryClient.invalidateQueries({queryKey});
  };

  // The head's elements are made elsewhere, but they read the context where they are rendered, so
  // the provider has to surround the grid.
  return (
    <View style={styles.page}>
      <Stands value={stands}>
        <ProductGrid ref={grid} list={list} role={resellers ? role : 0} head={head} onOpen={onOpen} onRefresh={refresh} />
      </Stands>
      <View style={styles.foot}>
        <NoticeButton board={notices} />
        <Pressable role="button" onPress={help} style={[styles.button, styles.help]}>
          <Image source={require('../../assets/support.png')} style={styles.picture} />
          <Text style={styles.caption}>সাপোর্ট সেন্টার</Text>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: colors.screen},
  foot: {flexDirection: 'row', backgroundColor: colors.white, ...depth.card},
  button: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.m},
  help: {marginLeft: 'auto'},
  picture: {width: 38, height: 38, borderWidth: 2, borderRadius: 19, borderColor: colors.accent, backgroundColor: colors.white},
  caption: {fontSize: font.small, fontWeight: '600', color: colors.text},
});
