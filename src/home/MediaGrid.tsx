/*
 * Lays out named pictures in two or three columns below a gradient banner. Fixed rows are passed
 * alone; rows from a server come with the state of their load, which adds pulling to refresh, a
 * skeleton and a retry. While there are no cells, the list shows one of three things in their
 * place: the skeleton, a failure or a note that nothing is there.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {LinearGradient} from 'expo-linear-gradient';
import type {ReactElement} from 'react';
import {Pressable, RefreshControl, StyleSheet, Text, View} from 'react-native';
import type {useLoad} from '../core/servers/queries';
import type {IconName} from '../core/ui/Field';
import {List} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {colors, depth, font, radius, space} from '../core/ui/tokens';

/**
 * The caller brings a finished picture element and the action, so the grid knows nothing about
 * what a cell stands for.
 */
type Cell = {name: string; picture: ReactElement; open: () => unknown};
type Props = {
  title: string;
  banner: IconName;
  columns: 2 | 3;
  /**
   * Undefined means that the rows haven't come yet, an empty array that there are none. The
   * refresh spinner depends on this difference.
   */
  rows?: Cell[];
  /** For rows that a server sends. */
  load?: Omit<ReturnType<typeof useLoad>, 'data'>;
};

/** A banner above pictures with names: newspapers, channels, links. */
export function MediaGrid({title, banner, columns, rows, load}: Props) {
  // Evaluated on each render, but the list shows the result only when it has no rows. Busy is
  // tested first, so a retry after a failure brings back the skeleton.
  const nothing = () => {
    if (load?.busy)
      return (
        <Skeleton
          lines={[
            [160, 120, 2],
            [160, 120, 2],
            [160, 120, 2],
          ]}
        />
      );
    // Without load the text is the one for an empty list, and retry is undefined.
    return <Message text={load?.failed ? 'তালিকাটি দেখানো যাচ্ছে না।' : 'এখনো কিছু নেই।'} retry={load?.reload} />;
  };
  // The index is part of the key because two cells may bear the same name. The spinner waits for
  // rows, so a first load shows the skeleton alone. Each cell takes 100 / columns percent, 50 for
  // two and about 33.3 for three; a last row that isn't full thus keeps the width of the others
  // and doesn't stretch.
  return (
    <Page still title={title}>
      <List
        data={rows ?? []}
        numColumns={columns}
        keyExtractor={({name}, index) => `${name}-${index}`}
        contentContainerStyle={styles.content}
        refreshControl={load && <RefreshControl refreshing={load.busy && !!rows} onRefresh={load.reload} colors={[colors.accent]} />}
        ListHeaderComponent={
          <LinearGradient colors={[colors.accent, colors.action]} start={{x: 0, y: 0}} end={{x: 1, y: 1}} style={styles.banner}>
            <Ionicons name={banner} size={96} color={colors.white} />
          </LinearGradient>
        }
        ListEmptyComponent={nothing()}
        renderItem={({item: {name, picture, open}}) => (
          <View style={{width: `${100 / columns}%`, padding: space.xs}}>
            <Pressable role="button" onPress={open} style={({pressed}) => [styles.card, pressed && styles.pressed]}>
              {picture}
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
            </Pressable>
          </View>
        )}
      />
    </Page>
  );
}

/**
 * flexGrow lets the content fill the screen even when few cells are there.
 */
const styles = StyleSheet.create({
  content: {flexGrow: 1, padding: space.s},
  banner: {height: 150, alignItems: 'center', justifyContent: 'center', margin: space.xs, borderRadius: radius.m},
  card: {
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    borderRadius: radius.m,
    backgroundColor: colors.white,
    ...depth.card,
  },
  pressed: {opacity: 0.6},
  name: {fontSize: font.tiny, textTransform: 'uppercase', color: colors.text},
});
