import {Switch} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {queryClient} from '../core/servers/queries';
import type {Ending} from '../core/ui/askAndSend';
import {changeRows} from '../core/ui/List';
import {colors} from '../core/ui/tokens';
import {cashbackOf, PackRow, whereOf} from './PackRow';
import {select, useSelection} from './selection';
import {moveOne, removePack, type Shelf} from './shelves';

export const wasSent = (ending: Ending) => ending === 'done' || ending === 'unknown';

/** What has left a shelf goes at once, selected or not; the other one loads when it's opened. */
const drop =
  ({kept}: Shelf, {id}: Row) =>
  (ending: Ending) => {
    if (ending === 'done') {
      changeRows(['agentPacks'], row => (row.id === id ? null : row));
      select(kept, id, false);
    } else if (wasSent(ending)) void queryClient.invalidateQueries({queryKey: ['agentPacks']});
  };

/** On its own, so that a tap draws no whole rows anew. */
function Selector({pack: {id, details}, kept}: {pack: Row; kept: string}) {
  const on = useSelection(kept).some(({pid}) => pid === id);
  return <Switch accessibilityLabel={`সিলেক্ট করুন: ${details}`} value={on} onValueChange={next => select(kept, id, next)} />;
}

/** One of an agent's own packs, with what they can do with it. */
export const ShelfRow = ({pack, shelf}: {pack: Row; shelf: Shelf}) => (
  <PackRow
    of={pack}
    name={pack.details}
    lines={[`Cash Back: ${cashbackOf(pack)} TK`, whereOf(pack), pack[shelf.date]]}
    end={<Selector pack={pack} kept={shelf.kept} />}
    actions={[
      {caption: shelf.one[0], onPress: () => moveOne(shelf, pack).then(drop(shelf, pack))},
      {caption: 'ডিলেট করুন', color: colors.quiet, onPress: () => removePack(pack).then(drop(shelf, pack))},
      {caption: 'এডিট করুন', onPress: () => openRoute('SpecialPackVendorEditForm', {item: pack})},
    ]}
  />
);
