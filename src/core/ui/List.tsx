import {hashKey, useInfiniteQuery, type InfiniteData, type QueryKey} from '@tanstack/react-query';
import {memo, useCallback, useEffect, useMemo, type ReactElement, type Ref} from 'react';
import {ActivityIndicator, FlatList, RefreshControl, StyleSheet, View, type FlatListProps, type ListRenderItem} from 'react-native';
import type {Row} from '../servers/lists';
import {queryClient} from '../servers/queries';
import {Button} from './Button';
import {Loader} from './Loader';
import {Message} from './Message';
import {colors, space} from './tokens';

type CellProps = Parameters<ListRenderItem<any>>[0] & {draw: ListRenderItem<any>};

/** Keeps a row as it is while the list only grows. */
const Cell = memo(
  function Cell({draw, ...row}: CellProps) {
    return draw(row);
  },
  (one, other) => one.item === other.item && one.index === other.index && one.draw === other.draw,
);

/** A list of which only what is near the screen is drawn. */
export const List = <Item,>({renderItem, ...props}: FlatListProps<Item> & {ref?: Ref<FlatList<Item>>}) => (
  <FlatList
    initialNumToRender={Math.ceil(8 / (props.numColumns ?? 1))}
    windowSize={7}
    maxToRenderPerBatch={20}
    updateCellsBatchingPeriod={16}
    contentContainerStyle={styles.content}
    showsVerticalScrollIndicator={false}
    {...props}
    renderItem={renderItem && (row => <Cell {...row} draw={renderItem} />)}
  />
);

type PagedSpec<Item> = {
  key: QueryKey;
  /** Reads the page behind the last row held; the first page when there's none. Fails when there's no answer. */
  page: (last?: Item) => Promise<Item[]>;
  /** With fewer rows than this the list is taken as whole. */
  rowsToGoOn?: number;
  enabled?: boolean;
};

/** Keeps a list's first page alone: loading it anew asks for each page that it holds. */
const cut = (key: QueryKey) =>
  queryClient.setQueryData<InfiniteData<unknown>>(key, data => data && {pages: data.pages.slice(0, 1), pageParams: data.pageParams.slice(0, 1)});

/** A list that comes page by page: one page at a time, and what is shown stays when a reload fails. */
export function usePagedList<Item = Row>({key, page, rowsToGoOn = 20, enabled}: PagedSpec<Item>) {
  const query = useInfiniteQuery({
    queryKey: key,
    queryFn: async ({pageParam}) => {
      const rows = await page(pageParam as Item | undefined);
      if (!Array.isArray(rows)) throw new Error('no list');
      return rows;
    },
    initialPageParam: undefined as Item | undefined,
    getNextPageParam: (last: Item[], pages: Item[][]) => {
      const held = pages.reduce((sum, rows) => sum + rows.length, 0);
      return last.length && held >= rowsToGoOn ? last[last.length - 1] : undefined;
    },
    enabled,
    refetchOnReconnect: ({state}) => state.status === 'error' && !state.data,
  });
  // Whoever opens it again starts at its top.
  const hash = hashKey(key);
  useEffect(() => () => void cut(JSON.parse(hash)), [hash]);
  const {data, hasNextPage, isFetching, isError, fetchNextPage, refetch} = query;
  const rows = useMemo(() => data?.pages.flat(), [data]);
  return {
    rows,
    busy: isFetching,
    /** Loading the first page anew, below what is shown. */
    renewing: query.isRefetching,
    failed: isError,
    /** For the list's end. It lets a failure be: the end is reached again and again while the list changes below it. */
    more: () => void (hasNextPage && !isFetching && !isError && fetchNextPage({cancelRefetch: false})),
    again: () => void (hasNextPage ? fetchNextPage() : refetch()),
    reload: () => {
      cut(key);
      return refetch();
    },
  };
}

type PagedListProps<Item> = Omit<FlatListProps<Item>, 'data' | 'renderItem'> & {
  list: ReturnType<typeof usePagedList<Item>>;
  /** A function that stands outside the component draws each row once; one inside draws them all anew with every page. */
  row: (item: Item) => ReactElement | null;
  empty: string;
};

/** Draws such a list, with what to say when it's empty or can't be had. */
export function PagedList<Item = Row>({list: {rows, busy, renewing, failed, more, again, reload}, row, empty, ...props}: PagedListProps<Item>) {
  const draw = useCallback<ListRenderItem<Item>>(({item}) => row(item), [row]);
  const nothing = () => {
    if (failed) return <Message text="তালিকাটি আনা যায়নি।" retry={reload} />;
    return rows ? <Message text={empty} /> : <Waiting />;
  };
  return (
    <List
      data={rows ?? []}
      renderItem={draw}
      // Rows may come twice when new ones pushed the page on, so the id alone is no key.
      keyExtractor={(item, index) => `${(item as Partial<Row>).id}-${index}`}
      onEndReached={more}
      onEndReachedThreshold={0.5}
      refreshControl={<RefreshControl refreshing={renewing} onRefresh={reload} colors={[colors.accent]} />}
      ListEmptyComponent={nothing()}
      ListFooterComponent={rows?.length ? <Foot busy={busy} failed={failed} again={again} /> : null}
      {...props}
    />
  );
}

const Foot = ({busy, failed, again}: {busy: boolean; failed: boolean; again: () => void}) => {
  if (busy) return <ActivityIndicator color={colors.accent} style={styles.foot} />;
  return failed ? <Button caption="আরও দেখুন" onPress={again} /> : null;
};

const Waiting = () => (
  <View style={styles.waiting}>
    {[0, 1, 2, 3, 4].map(row => (
      <Loader key={row} width={320} height={70} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  content: {flexGrow: 1, gap: space.s, padding: space.m},
  foot: {padding: space.l},
  waiting: {alignItems: 'center'},
});
