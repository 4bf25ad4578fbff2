import {hashKey, replaceEqualDeep, useQuery, type QueryKey} from '@tanstack/react-query';
import {memo, useCallback, useContext, useEffect, useMemo, useRef, useState, type ReactElement, type Ref} from 'react';
import {
  ActivityIndicator,
  FlatList,
  InteractionManager,
  Platform,
  RefreshControl,
  StyleSheet,
  Text,
  View,
  type FlatListProps,
  type ListRenderItem,
} from 'react-native';
import type {Row} from '../servers/lists';
import {queryClient} from '../servers/queries';
import {heed, unusable} from '../servers/servers';
import {Button} from './Button';
import {Loader} from './Loader';
import {Message} from './Message';
import {Mishap} from './Mishap';
import {Upright} from './Scroll';
import {catchStrayTap} from './StrayTaps';
import {colors, space, type} from './tokens';

// A browser's list draws more rows once the browser is idle, which a busy one may never be. With this it goes by a timer.
if (Platform.OS === 'web') InteractionManager.setDeadline(50);

type CellProps = Parameters<ListRenderItem<any>>[0] & {draw: ListRenderItem<any>};

/** Keeps a row as it is while the list only grows. */
const Cell = memo(
  function Cell({draw, ...row}: CellProps) {
    return draw(row);
  },
  (one, other) => one.item === other.item && one.index === other.index && one.draw === other.draw,
);

const unreadable = <Text style={type.quiet}>দুঃখিত, এটি দেখানো যাচ্ছে না।</Text>;

/** A list of which only what is near the screen is drawn. What one member has made of a row takes no other with it. */
export function List<Item>({
  renderItem,
  contentContainerStyle = styles.content,
  ListHeaderComponentStyle,
  ListFooterComponentStyle,
  ...props
}: FlatListProps<Item> & {ref?: Ref<FlatList<Item>>}) {
  // The library finds what is in view by where the rows begin and end. It would draw a list from the first row on that comes to rest
  // with its edge between two, and leave the screen blank: so there's nothing between them, and the space is the rows' own.
  const {gap, ...content} = StyleSheet.flatten(contentContainerStyle) ?? {};
  const [between, below, above] = props.horizontal
    ? (['width', 'marginEnd', 'marginStart'] as const)
    : (['height', 'marginBottom', 'marginTop'] as const);
  const size = Number(gap ?? 0);
  const touched = useContext(Upright);
  return (
    <FlatList
      initialNumToRender={Math.ceil(8 / (props.numColumns ?? 1))}
      windowSize={7}
      // More than a page has: its last row has to be drawn with it, or the library takes the list for ended.
      maxToRenderPerBatch={30}
      updateCellsBatchingPeriod={16}
      contentContainerStyle={content}
      ItemSeparatorComponent={size ? <View style={{[between]: size}} /> : undefined}
      ListHeaderComponentStyle={[{[below]: size}, ListHeaderComponentStyle]}
      ListFooterComponentStyle={[{[above]: size}, ListFooterComponentStyle]}
      showsVerticalScrollIndicator={false}
      // Or the first tap beside an open keyboard only closes that.
      keyboardShouldPersistTaps="handled"
      {...props}
      style={[!props.horizontal && touched, props.style]}
      renderItem={
        renderItem &&
        (row => (
          <Mishap instead={unreadable}>
            <Cell {...row} draw={renderItem} />
          </Mishap>
        ))
      }
    />
  );
}

type PagedSpec<Item> = {
  key: QueryKey;
  /** Reads the page behind the last row held; the first page when there's none. Fails when there's no answer. */
  page: (last?: Item) => Promise<Item[]>;
  /** With fewer rows than this the list is taken as whole. */
  rowsToGoOn?: number;
  /** Rows may come again, and a page of nothing else isn't the end. */
  repeats?: boolean;
  enabled?: boolean;
};

/** The rows held so far, how many of them came first, and whether there are no more. */
type Held<Item> = {rows: Item[]; first: number; whole: boolean};

const idOf = (row: unknown) => (row as Partial<Row> | undefined)?.id;
const same = (one: unknown, other: unknown) => one === other || (idOf(one) !== undefined && idOf(one) === idOf(other));

/** A newer first page takes the place of the old one. What is held behind its last row stays: nobody's view jumps. Behind a short one there's nothing any more. */
function renewed<Item>(first: Item[], rowsToGoOn: number, held?: Held<Item>): Held<Item> {
  const last = held && first.length && first.length >= rowsToGoOn ? held.rows.findLastIndex(row => same(row, first.at(-1))) : -1;
  const behind = last < 0 ? [] : held!.rows.slice(last + 1).filter(row => !first.some(other => same(row, other)));
  return {rows: [...first, ...behind], first: first.length, whole: behind.length ? held!.whole : first.length < rowsToGoOn};
}

/** Rows that say what they said before stay as they are, wherever they stand now: nothing draws them anew. */
function steady<Item>(old: Held<Item> | undefined, now: Held<Item>): Held<Item> {
  const known = new Map(old?.rows.map(row => [idOf(row), row]));
  const rows = now.rows.map(row => replaceEqualDeep(known.get(idOf(row)), row));
  const still = rows.length === old?.rows.length && rows.every((row, place) => row === old.rows[place]);
  return {...now, rows: still ? old.rows : rows};
}

/** Changes what lists hold. An answer that is on its way to them may be older than that, so it's asked for anew. */
function amend<Item>(lists: {queryKey: QueryKey; exact?: boolean}, change: (held: Held<Item>) => Held<Item>) {
  queryClient.setQueriesData<Held<Item>>(lists, held => (Array.isArray(held?.rows) ? change(held) : held));
  void queryClient.invalidateQueries({...lists, fetchStatus: 'fetching'});
}

/** Changes rows, or drops them with null, in every list whose key begins so. */
export const changeRows = <Item = Row,>(key: QueryKey, change: (row: Item) => Item | null) =>
  amend<Item>({queryKey: key}, held => ({...held, rows: held.rows.map(change).filter(row => row !== null)}));

/** Puts a row that the person has just made before all others, unless a newer answer has brought it already. */
export const addRow = <Item,>(key: QueryKey, row: Item) =>
  amend<Item>({queryKey: key, exact: true}, held =>
    held.rows.some(other => same(other, row)) ? held : {...held, rows: [row, ...held.rows], first: held.first + 1},
  );

/** What a list holds, whoever shows it. */
export const heldRows = <Item,>(key: QueryKey) => queryClient.getQueryData<Held<Item>>(key)?.rows;

/** The next page of a list, while it's on its way or after it has failed. */
type Next = {of: string; failed: boolean};

/** A list that comes page by page: one page at a time, and what is shown stays when a reload fails. */
export function usePagedList<Item = Row>({key, page, rowsToGoOn = 20, repeats, enabled}: PagedSpec<Item>) {
  const hash = hashKey(key);
  const ask = async (last?: Item) => {
    const rows = await page(last);
    if (!Array.isArray(rows)) throw unusable('No list');
    return rows;
  };
  const {data, isFetching, isError, refetch} = useQuery({
    queryKey: key,
    queryFn: async () => renewed(await ask(), rowsToGoOn, queryClient.getQueryData<Held<Item>>(key)),
    enabled,
    refetchOnReconnect: ({state}) => state.status === 'error' && !state.data,
    structuralSharing: (old, now) => steady(old as Held<Item> | undefined, now as Held<Item>),
  });
  const {rows, whole = true} = data ?? {};

  const cut = useCallback(
    () =>
      queryClient.setQueryData<Held<Item>>(
        JSON.parse(hash),
        held => held && {...held, rows: held.rows.slice(0, held.first), whole: held.whole && held.rows.length <= held.first},
      ),
    [hash],
  );
  // Whoever opens it again starts at its top.
  useEffect(() => () => void cut(), [cut]);

  const [next, setNext] = useState<Next>();
  // The end may be reached twice before the screen has followed.
  const latest = useRef<Next>(undefined);
  const follow = (step?: Next) => {
    latest.current = step;
    setNext(step);
  };
  const going = next?.of === hash ? next : undefined;
  const goOn = async () => {
    if (latest.current?.of === hash && !latest.current.failed) return;
    const step = {of: hash, failed: false};
    follow(step);
    const last = rows?.at(-1);
    let failed = false;
    try {
      const more = await ask(last);
      queryClient.setQueryData<Held<Item>>(key, held => {
        // Renewed meanwhile, it may end with another row.
        if (!held || !same(held.rows.at(-1), last)) return held;
        // None, or nothing but what is held: a server that begins again would go on for ever.
        if (more.every(row => !repeats && held.rows.some(other => same(other, row)))) return {...held, whole: true};
        return {...held, rows: [...held.rows, ...more], whole: held.rows.length + more.length < rowsToGoOn};
      });
    } catch (problem) {
      heed(problem);
      failed = true;
    }
    // A pull or another list in its place doesn't wait for this one.
    if (latest.current === step) follow(failed ? {of: hash, failed} : undefined);
  };

  // All that was held has been dealt with, and there may be more.
  const spent = rows?.length === 0 && !whole;
  useEffect(() => {
    if (spent) void refetch();
  }, [spent, refetch]);

  const [pulled, setPulled] = useState(false);
  const busy = isFetching || going?.failed === false;
  const failed = isError || going?.failed === true;
  return {
    rows,
    /** Whether there are no more. */
    whole: data !== undefined && whole,
    busy: busy || spent,
    /** Loading anew on a pull, below what is shown. */
    renewing: pulled && isFetching && rows !== undefined,
    failed,
    /** For the list's end. It lets a failure be: the end is reached again and again while the list changes below it. */
    more: () => void (!whole && !busy && !failed && goOn()),
    again: () => void (whole ? refetch() : goOn()),
    /** For a pull: from the top on, with the first page alone. */
    reload: async () => {
      cut();
      follow();
      setPulled(true);
      await refetch();
      setPulled(false);
    },
    /** For a return: what has changed on the first page, while the view stays where it is. */
    renew: async () => {
      // The first answer may still be on its way, and be older than what this is asked for.
      const first = rows === undefined && isFetching ? await refetch() : undefined;
      return first?.isError ? first : refetch();
    },
    change: (id: unknown, changes: Partial<Item>) => changeRows<Item>(key, row => (idOf(row) === id ? {...row, ...changes} : row)),
    drop(id: unknown) {
      catchStrayTap();
      changeRows<Item>(key, row => (idOf(row) === id ? null : row));
    },
    add: (row: Item) => addRow<Item>(key, row),
    /** For what tells of each change by itself: a newer first page, which needn't be asked for. Older pages stay if they still follow it. */
    take: useCallback(
      (first: Item[]) => {
        const queryKey: QueryKey = JSON.parse(hash);
        queryClient.setQueryData<Held<Item>>(queryKey, held => renewed(first, rowsToGoOn, held));
        // An answer that is still on its way may be older.
        void queryClient.invalidateQueries({queryKey, exact: true, fetchStatus: 'fetching'});
      },
      [hash, rowsToGoOn],
    ),
  };
}

type PagedListProps<Item> = Omit<FlatListProps<Item>, 'data' | 'renderItem'> & {
  list: ReturnType<typeof usePagedList<Item>>;
  /** A function that stands outside the component draws each row once; one inside draws them all anew with every page. */
  row: (item: Item) => ReactElement | null;
  /** What it says without rows, or the element that says it. */
  empty: string | ReactElement;
  /** What stands where rows are still to come. */
  waiting?: ReactElement;
  ref?: Ref<FlatList<Item>>;
};

/** Each row's id, so that what stands in a row stays when others come or go above it. A row that comes twice gets another key. */
function keysOf(rows: readonly unknown[] = []) {
  const times = new Map<unknown, number>();
  return rows.map(row => {
    const time = (times.get(idOf(row)) ?? 0) + 1;
    times.set(idOf(row), time);
    return `${idOf(row)}-${time}`;
  });
}

const Line = memo(function Line({item, row}: {item: any; row: (item: any) => ReactElement | null}) {
  return row(item);
});

/** Draws such a list, with what to say when it's empty or can't be had. */
export function PagedList<Item = Row>({
  list: {rows, busy, renewing, failed, more, again, reload},
  row,
  empty,
  waiting,
  ...props
}: PagedListProps<Item>) {
  /** How far the rows have been drawn. */
  const drawn = useRef(0);
  const draw = useCallback<ListRenderItem<Item>>(
    ({item, index}) => {
      drawn.current = Math.max(drawn.current, index + 1);
      return <Line item={item} row={row} />;
    },
    [row],
  );
  const keys = useMemo(() => keysOf(rows), [rows]);
  // On a tall screen the library may miss that the end is in view, and nobody can scroll there. Before the last row is drawn it isn't.
  const height = useRef(0);
  const [short, setShort] = useState<number>();
  useEffect(() => {
    if (short && short === rows?.length) more();
  });
  const nothing = () => {
    if (failed) return <Message text="তালিকাটি দেখানো যাচ্ছে না।" retry={reload} />;
    if (!rows || (busy && !rows.length)) return waiting ?? <Waiting />;
    return typeof empty === 'string' ? <Message text={empty} /> : empty;
  };
  return (
    <List
      data={rows ?? []}
      renderItem={draw}
      keyExtractor={(_, index) => keys[index]}
      onEndReached={more}
      onEndReachedThreshold={0.5}
      onLayout={({nativeEvent}) => void (height.current = nativeEvent.layout.height)}
      onContentSizeChange={(_, content) =>
        setShort(content <= height.current && drawn.current >= (rows?.length ?? 0) ? rows?.length : undefined)
      }
      // Rows that don't fill the screen have to be told from an empty one: the end is only reached anew when the length changes.
      contentContainerStyle={rows?.length ? styles.rows : styles.content}
      // A browser, where nobody pulls, would turn an inverted list over once more for it.
      refreshControl={
        Platform.OS === 'web' && props.inverted ? undefined : (
          <RefreshControl refreshing={renewing} onRefresh={reload} colors={[colors.accent]} />
        )
      }
      // Within a view of its own it stands upright in an inverted list, too.
      ListEmptyComponent={<View style={styles.empty}>{nothing()}</View>}
      ListFooterComponent={rows?.length ? <Foot busy={busy} failed={failed} again={again} waiting={waiting} /> : null}
      {...props}
    />
  );
}

const Foot = ({busy, failed, again, waiting}: {busy: boolean; failed: boolean; again: () => void; waiting?: ReactElement}) => {
  if (busy) return waiting ?? <ActivityIndicator color={colors.accent} style={styles.foot} />;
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
  rows: {gap: space.s, padding: space.m},
  empty: {flexGrow: 1},
  foot: {padding: space.l},
  waiting: {alignItems: 'center'},
});
