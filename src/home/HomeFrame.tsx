import {useRoute} from '@react-navigation/native';
import {useEffect, useRef, type ReactElement} from 'react';
import {ActivityIndicator, Image, Pressable, StyleSheet, Text, View, type FlatList} from 'react-native';
import {useUser} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {useNoticeBoard} from '../core/messages/useNoticeBoard';
import {queryClient} from '../core/servers/queries';
import type {Product} from '../core/shop/ProductCard';
import {ProductGrid} from '../core/shop/ProductGrid';
import {usePriceRole} from '../core/shop/usePriceRole';
import {usePagedList} from '../core/ui/List';
import {once} from '../core/ui/present';
import {colors, depth, font, radius, space} from '../core/ui/tokens';
import {moreSuggestions} from './requests';
import {Stands, useHome, type Greeting} from './useHome';

type Props = {
  /** Banners, tiles and strips above the products, each with a key. */
  head: ReactElement[];
  firstPage: () => Promise<Product[]>;
  /** Whether resellers see their own prices. */
  resellers?: boolean;
  onOpen: (product: Product) => void;
  /** The dialogs that come up by themselves; see `useHome`. */
  greetings?: readonly Greeting[];
};

const help = once(async () => (await import('./showHelp')).showHelp());

/** A home screen: what it leads to, then endless suggestions; notices and help float above. */
export function HomeFrame({head, firstPage, resellers = false, onOpen, greetings}: Props) {
  const user = useUser();
  const params = useRoute().params as {onTapHeader?: boolean} | undefined;
  const grid = useRef<FlatList>(null);
  const list = usePagedList<Product>({key: ['suggestions', resellers, user?.id], page: last => (last ? moreSuggestions() : firstPage()), rowsToGoOn: 8});
  const stands = !!list.rows || list.failed;
  const greeted = useHome(stands, greetings);
  const notices = useNoticeBoard('home', {enabled: greeted});
  const role = usePriceRole(user ? 0 : 1, {enabled: resellers && stands});

  useEffect(() => {
    if (params?.onTapHeader) grid.current?.scrollToOffset({offset: 0});
  }, [params]);

  const refresh = () => {
    void list.reload();
    void refreshUser();
    for (const queryKey of [['home'], ['notice', 'home'], ['priceRole'], ['packSeller']]) void queryClient.invalidateQueries({queryKey});
  };

  return (
    <View style={styles.page}>
      <Stands value={stands}>
        <ProductGrid ref={grid} list={list} role={resellers ? role : 0} head={head} onOpen={onOpen} onRefresh={refresh} />
      </Stands>
      <Pressable role="button" onPress={help} style={styles.help}>
        <Image source={require('../../assets/support.png')} style={styles.picture} />
        <Text style={styles.caption}>সাপোর্ট সেন্টার</Text>
      </Pressable>
      {notices.notice ? (
        <Pressable role="button" aria-label="নোটিশ দেখুন" onPress={notices.open} style={styles.notice}>
          {notices.busy ? <ActivityIndicator color={colors.white} /> : <Text style={styles.label}>নোটিশ দেখুন</Text>}
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: colors.screen},
  // Both are narrow, for they lie on what can be pressed.
  help: {position: 'absolute', right: space.s, bottom: space.m, width: 60, alignItems: 'center'},
  picture: {width: 50, height: 50, borderWidth: 2, borderRadius: 25, borderColor: colors.accent, backgroundColor: colors.white},
  caption: {marginTop: -space.s, paddingHorizontal: space.xs, borderRadius: radius.s, textAlign: 'center', fontSize: font.tiny, lineHeight: 16, color: colors.text, backgroundColor: colors.white, ...depth.card},
  notice: {
    position: 'absolute',
    top: '52%',
    right: 0,
    width: 60,
    minHeight: 44,
    justifyContent: 'center',
    borderTopLeftRadius: radius.l,
    borderBottomLeftRadius: radius.l,
    backgroundColor: colors.primary,
    ...depth.floating,
  },
  label: {textAlign: 'center', fontSize: font.small, fontWeight: '600', color: colors.white},
});
