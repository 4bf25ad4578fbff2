/*
 * Shows an agent's packs one shelf at a time and moves them between shelves, all at once, as
 * selected, or singly from a row. The open shelf comes from the route and the search from
 * `useSearch`; together with the member they form the list's key. The selection lives outside the
 * list, under the shelf's `kept`, where the rows' switches write it and the button in the head
 * reads it. Moves of many packs go through `move`, which then brings selection and list up to
 * date.
 */
import {useCallback} from 'react';
import {StyleSheet, View} from 'react-native';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import type {Ending} from '../core/ui/askAndSend';
import {Button, Buttons} from '../core/ui/Button';
import {Field} from '../core/ui/Field';
import {useReturn} from '../core/ui/inView';
import {PagedList, usePagedList} from '../core/ui/List';
import {Segments} from '../core/ui/Segments';
import {colors, space} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {useRouteChoice} from '../core/ui/useRouteChoice';
import {useSearch} from '../core/ui/useSearch';
import {askShelf} from './requests';
import {selectNone, useSelection} from './selection';
import {ShelfRow, wasSent} from './ShelfRow';
import {moveAll, moveSelected, shelves, type Shelf} from './shelves';

const names = Object.keys(shelves) as (keyof typeof shelves)[];

/** An agent's own packs, to be changed, blocked and opened again. */
export function PackList() {
  const uid = useUser()!.id;
  const [name, choose] = useRouteChoice('shelf', names);
  const shelf = shelves[name];
  const {asked, box} = useSearch(1);
  // Each shelf and each search has its own pages. During a search `rowsToGoOn` is Infinity, a
  // number of rows that no page reaches.
  const list = usePagedList({
    key: ['agentPacks', uid, name, asked],
    page: last => askShelf(shelf, uid, asked, last),
    rowsToGoOn: asked ? Infinity : 10,
  });
  useReturn(list.renew);
  // It belongs to the shelf and not to the rows on the screen, so it may hold packs that the
  // present search leaves out. They count in the caption and are moved too.
  const selected = useSelection(shelf.kept);
  // Takes the question as a function, so that it's asked only once the action runs. The selection
  // is emptied only after a sure 'done': after 'unknown' the packs may still be where they were.
  // The list is loaded again in both cases, since either may have changed it, but not after any
  // other ending.
  const [move] = useAction(async ({kept}: Shelf, question: () => Promise<Ending>) => {
    const ending = await question();
    if (ending === 'done') selectNone(kept);
    if (wasSent(ending)) await list.reload();
  });
  // Stays the same function until another shelf is opened, so that a changed selection count
  // doesn't hand the list a new one.
  const row = useCallback((pack: Row) => <ShelfRow pack={pack} shelf={shelf} />, [shelf]);
  return (
    <>
      <View style={styles.search}>
        <Field label="প্যাকেজ সার্চ করুন" {...box} />
      </View>
      <PagedList
        list={list}
        row={row}
        empty="কোনো অফার পাওয়া যায়নি"
        ListHeaderComponent={
          <View style={styles.head}>
            <Button caption="নতুন অফার দিন" onPress={() => openRoute('SpecialPackVendorAddForm')} />
            <Buttons
              row={names.map(each => ({
                small: true,
                caption: shelves[each].all[0],
                // These buttons stand for every shelf, whichever is open, so `move` gets the
                // button's own shelf and empties that one's selection.
                onPress: () => void move(shelves[each], () => moveAll(shelves[each], uid)),
              }))}
            />
            <Segments
              quietLabel
              label="অফার সমুহ"
              options={names.map(value => ({value, label: shelves[value].title}))}
              value={name}
              onChange={choose}
            />
            <Button
              small
              color={colors.primary}
              caption={`${shelf.selected[0]} (${selected.length})`}
              disabled={!selected.length}
              onPress={() => void move(shelf, () => moveSelected(shelf, selected))}
            />
          </View>
        }
      />
    </>
  );
}

const styles = StyleSheet.create({search: {padding: space.m, paddingBottom: 0}, head: {gap: space.s}});
