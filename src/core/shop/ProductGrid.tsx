import {isValidElement, memo, useMemo, type ReactElement, type Ref} from 'react';
import {ActivityIndicator, RefreshControl, StyleSheet, Text, View, type FlatList} from 'react-native';
import {Button} from '../ui/Button';
import {useRoomToGrow} from '../ui/covered';
import {List, type usePagedList} from '../ui/List';
import {Loader} from '../ui/Loader';
import {Message} from '../ui/Message';
import {colors, space, type} from '../ui/tokens';
import {ProductCard, type CardProps, type Product} from './ProductCard';

type Props = CardProps & {
  list: Pick<ReturnType<typeof usePagedList<Product>>, 'rows' | 'busy' | 'renewing' | 'failed' | 'more' | 'again' | 'reload'>;
  /** What scrolls above the products, each with a key: only what is near the screen is drawn. */
  head?: ReactElement[];
  /** Pulling the page down does this; without it the products are loaded anew. */
  onRefresh?: () => unknown;
  empty?: string;
  /** The product on whose own page they stand, by its id: it isn't one of them. */
  of?: number | string;
  ref?: Ref<FlatList<Line>>;
};
type Line = ReactElement | Product[];

const inPairs = (rows: Product[]) => Array.from({length: Math.ceil(rows.length / 2)}, (_, pair) => rows.slice(pair * 2, pair * 2 + 2));

/** Products two by two, page after page. */
export function ProductGrid({
  list: {rows: all, busy, renewing, failed, more, again, reload},
  head = [],
  onRefresh = reload,
  empty = 'কোনো পণ্য পাওয়া যায়নি',
  of,
  ref,
  ...card
}: Props) {
  const [grows, grow] = useRoomToGrow(2000);
  const rows = useMemo(() => (of === undefined ? all : all?.filter(({id}) => String(id) !== String(of))), [all, of]);
  const pairs = useMemo(() => inPairs(rows ?? []), [rows]);
  const foot = () => {
    if (rows?.length && busy && !renewing) return <LoadingRow />;
    if (rows?.length) return failed ? <Button caption="আরও দেখুন" onPress={again} style={styles.more} /> : null;
    if (failed && !busy) return <Message text="পণ্যগুলো দেখানো যাচ্ছে না।" retry={reload} />;
    return rows ? <Message text={empty} /> : <Waiting />;
  };
  return (
    <List<Line>
      ref={ref}
      data={[...head, ...pairs]}
      initialNumToRender={6}
      // Rows further off, with their pictures, would be drawn before the first view shows.
      windowSize={grows ? 5 : 1}
      onScroll={grows ? undefined : grow}
      // A page is half as many lines as other lists have, and a tap between two batches has the next screen at once.
      maxToRenderPerBatch={20}
      // Products may come twice, so their ids are no keys.
      keyExtractor={(line, index) => (isValidElement(line) ? String(line.key) : String(index - head.length))}
      renderItem={({item}) => (isValidElement(item) ? item : <Pair products={item as Product[]} {...card} />)}
      contentContainerStyle={styles.content}
      onEndReached={more}
      onEndReachedThreshold={0.5}
      refreshControl={<RefreshControl refreshing={renewing} onRefresh={onRefresh} colors={[colors.accent]} />}
      ListFooterComponent={foot()}
    />
  );
}

const Pair = memo(function Pair({products, ...card}: CardProps & {products: Product[]}) {
  return (
    <View style={styles.pair}>
      {products.map((product, place) => (
        <ProductCard key={place} product={product} {...card} />
      ))}
      {products.length === 1 ? <View style={styles.blank} /> : null}
    </View>
  );
});

const LoadingRow = () => (
  <View style={styles.loading}>
    <Text style={type.quiet}>Loading...</Text>
    <ActivityIndicator size="small" color={colors.primary} />
  </View>
);

const Waiting = () =>
  [0, 1].map(row => (
    <View key={row} style={styles.waiting}>
      <Loader width={160} height={190} />
      <Loader width={160} height={190} />
    </View>
  ));

const styles = StyleSheet.create({
  content: {flexGrow: 1, paddingBottom: space.xl},
  pair: {flexDirection: 'row', gap: space.s, paddingHorizontal: space.s, paddingTop: space.s},
  blank: {flex: 1},
  more: {margin: space.m},
  loading: {alignItems: 'center', gap: space.xs, padding: space.m},
  waiting: {flexDirection: 'row', justifyContent: 'center', gap: space.xs},
});
