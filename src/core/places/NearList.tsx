import Ionicons from '@expo/vector-icons/Ionicons';
import type {ComponentProps} from 'react';
import {Pressable, RefreshControl, StyleSheet, Text} from 'react-native';
import type {Row} from '../servers/lists';
import {PagedList} from '../ui/List';
import {Message} from '../ui/Message';
import {colors, radius, space, type} from '../ui/tokens';
import type {useNear} from './useNear';

type Near = ReturnType<typeof useNear>;
/** Without `pick` it only looks where the phone is. */
type Around = Omit<Near, 'pick'> & Partial<Pick<Near, 'pick'>>;

/** Tells around which place is looked, and leads to the map. */
export const NearBar = ({near: {address, pick}, prompt}: {near: Near; prompt: string}) => (
  <Pressable role="button" onPress={pick} style={styles.bar}>
    <Ionicons name="location" size={24} color={colors.danger} />
    <Text numberOfLines={2} style={[type.body, styles.address]}>
      {address || prompt}
    </Text>
    <Ionicons name="map-outline" size={22} color={colors.accent} />
  </Pressable>
);

/** What lies near a place, two to a line. Pulling it down looks anew where the phone is. */
export function NearList<Item = Row>({near, list, ...props}: {near: Around} & ComponentProps<typeof PagedList<Item>>) {
  const pull = async () => {
    // Another place has a list of its own, which loads by itself.
    if (await near.renew()) await list.reload();
  };
  const nowhere = !near.place && !near.busy && !list.rows && !list.busy && !list.failed;
  const unknown = near.pick ? (
    <Message text="আপনার লোকেশন জানা যায়নি। ম্যাপে একটি জায়গা দেখিয়ে দিন।" action="ম্যাপে দেখান" onPress={near.pick} />
  ) : (
    <Message text="আপনার লোকেশন জানা যায়নি।" retry={near.renew} />
  );
  return (
    <PagedList
      list={list}
      numColumns={2}
      columnWrapperStyle={styles.pair}
      refreshControl={<RefreshControl refreshing={list.renewing || (near.busy && !!list.rows)} onRefresh={pull} colors={[colors.accent]} />}
      {...props}
      {...(nowhere && {ListEmptyComponent: unknown})}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.white,
  },
  address: {flex: 1},
  pair: {gap: space.s},
});
