import {useCallback} from 'react';
import {StyleSheet, Switch, View} from 'react-native';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {queryClient} from '../core/servers/queries';
import type {Ending} from '../core/ui/askAndSend';
import {Button, Buttons} from '../core/ui/Button';
import {Field} from '../core/ui/Field';
import {useReturn} from '../core/ui/inView';
import {changeRows, PagedList, usePagedList} from '../core/ui/List';
import {Segments} from '../core/ui/Segments';
import {colors, space} from '../core/ui/tokens';
import {useRouteChoice} from '../core/ui/useRouteChoice';
import {useSearch} from '../core/ui/useSearch';
import {PackRow} from './PackRow';
import {askShelf} from './requests';
import {useSelection} from './selection';
import {moveAll, moveOne, moveSelected, removePack, shelves} from './shelves';

type ShelfName = keyof typeof shelves;
const names = Object.keys(shelves) as ShelfName[];

/** An agent's own packs, to be changed, blocked and opened again. */
export function PackList() {
  const uid = useUser()!.id;
  const [name, choose] = useRouteChoice('shelf', names);
  const {asked, box} = useSearch(1);
  const list = usePagedList({key: ['agentPacks', uid, name, asked], page: last => askShelf(shelves[name], uid, asked, last), rowsToGoOn: asked ? Infinity : 10});
  useReturn(list.renew);
  const {selected, toggle} = useSelection(shelves[name].kept);
  const renew = (ending: Ending) => void (wasSent(ending) && list.reload());
  const moveThose = async () => {
    const ending = await moveSelected(shelves[name], selected);
    if (ending === 'done') toggle();
    renew(ending);
  };
  const row = useCallback((pack: Row) => <Pack pack={pack} shelf={name} />, [name]);
  return (
    <>
      <View style={styles.search}>
        <Field label="প্যাকেজ সার্চ করুন" {...box} />
      </View>
      <PagedList
        list={list}
        row={row}
        empty="কোনো অফার পাওয়া যায়নি"
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <View style={styles.head}>
            <Button caption="নতুন অফার দিন" onPress={() => openRoute('SpecialPackVendorAddForm')} />
            <Buttons row={names.map(each => ({small: true, caption: shelves[each].all[0], onPress: () => void moveAll(shelves[each], uid).then(renew)}))} />
            <Segments quietLabel label="অফার সমুহ" options={names.map(value => ({value, label: shelves[value].title}))} value={name} onChange={choose} />
            <Button
              small
              color={colors.primary}
              caption={`${shelves[name].selected[0]} (${selected.length})`}
              disabled={!selected.length}
              onPress={() => void moveThose()}
            />
          </View>
        }
      />
    </>
  );
}

const wasSent = (ending: Ending) => ending === 'done' || ending === 'unknown';

/** What has left a shelf goes at once; the other one loads when it's opened. */
const drop = (pack: Row) => (ending: Ending) => {
  if (ending === 'done') changeRows(['agentPacks'], row => (row.id === pack.id ? null : row));
  else if (wasSent(ending)) void queryClient.invalidateQueries({queryKey: ['agentPacks']});
};

function Pack({pack, shelf: name}: {pack: Row; shelf: ShelfName}) {
  const shelf = shelves[name];
  const {selected, toggle} = useSelection(shelf.kept);
  return (
    <PackRow
      of={pack}
      name={pack.details}
      lines={[`Cash Back: ${pack.cashBack} TK`, `(${pack.location})`, pack[shelf.date]]}
      end={<Switch aria-label={`সিলেক্ট করুন: ${pack.details}`} value={selected.some(({pid}) => pid === pack.id)} onValueChange={() => toggle(pack.id)} />}
      actions={[
        {caption: shelf.one[0], onPress: () => moveOne(shelf, pack).then(drop(pack))},
        {caption: 'ডিলেট করুন', color: colors.quiet, onPress: () => removePack(pack).then(drop(pack))},
        {caption: 'এডিট করুন', onPress: () => openRoute('SpecialPackVendorEditForm', {item: pack})},
      ]}
    />
  );
}

const styles = StyleSheet.create({search: {padding: space.m, paddingBottom: 0}, head: {gap: space.s}});
