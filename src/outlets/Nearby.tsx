import {useState, type ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import {nearbyBox} from '../core/device/position';
import {NearBar, NearList} from '../core/places/NearList';
import {useNear} from '../core/places/useNear';
import type {getOutletNearbyShop, Row} from '../core/servers/lists';
import type {Option} from '../core/ui/Choice';
import {ChoiceChain} from '../core/ui/ChoiceChain';
import {usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {space} from '../core/ui/tokens';

type Props = {
  /** Begins the keys under which its lists are kept. */
  name: string;
  fetcher: typeof getOutletNearbyShop;
  row: (item: Row) => ReactElement;
  empty: string;
  kinds: () => Promise<Option<number>[]>;
  /** Asks for one of them; chosen again, it shows all. */
  prompt: string;
  head: ReactElement;
  /** Whether the person may look around another place. */
  elsewhere?: boolean;
};

/** What outlets near a place offer, of one kind or of all. */
export function Nearby({name, fetcher, row, empty, kinds, prompt, head, elsewhere}: Props) {
  const near = useNear();
  const {place} = near;
  const [category, setCategory] = useState(0);
  const list = usePagedList({
    key: [name, place ?? null, category],
    page(last) {
      const {south, west, north, east} = nearbyBox(place!);
      return fetcher.ask(last?.id ?? 0, last ? 'after' : '', south, west, north, east, String(category));
    },
    enabled: !!place,
  });
  const renew = async () => {
    setCategory(0);
    // All kinds have a list of their own, which loads by itself.
    return (await near.renew()) && !category;
  };
  const level = {
    field: 'category',
    label: 'ক্যাটাগরি',
    placeholder: prompt,
    options: async () => [{value: 0, label: prompt}, ...(await kinds())],
  };
  return (
    <Page still>
      <NearList
        near={{...near, renew, pick: elsewhere ? near.pick : undefined}}
        list={list}
        row={row}
        empty={empty}
        ListHeaderComponent={
          <View style={styles.head}>
            {head}
            {elsewhere ? <NearBar near={near} prompt="আপনার বর্তমান লোকেশন" /> : null}
            <ChoiceChain name={name} levels={[level]} values={{category}} set={changes => setCategory(changes.category)} />
          </View>
        }
      />
    </Page>
  );
}

const styles = StyleSheet.create({head: {gap: space.m}});
