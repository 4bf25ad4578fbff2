import {loadOnce, useLoad} from '../servers/queries';
import {second, unusable} from '../servers/servers';
import type {Option} from '../ui/Choice';
import {ChoiceChain} from '../ui/ChoiceChain';
import {Message} from '../ui/Message';

type Place = {id: number; name: string; bnName: string};
type AddressLists = {
  divisions: (Place & {geotypeId: number})[];
  districts: (Place & {divisionId: number})[];
  upazials: (Place & {districtId: number})[];
  unions: (Place & {upazilaId: number})[];
};

async function askPlaces() {
  const {data} = await second.get<AddressLists | null>('/api/addressing');
  // An answer that lacks a list counts as none, so that there's another try.
  if (![data?.divisions, data?.districts, data?.upazials, data?.unions].every(Array.isArray)) throw unusable('no address lists');
  return data!;
}

const KEY = ['places'];

/** The country's places. They're many and hardly ever change, so they're asked for once. */
export const usePlaces = () => useLoad(KEY, askPlaces, {once: true});

/** What a picker of places offers, or that it's still waiting for them. */
export const placeChoice = (placeholder: string, places?: Place[]) => ({
  options: offers(places ?? []),
  placeholder: places ? placeholder : 'Loading...',
  disabled: !places?.length,
});

export type PlaceIds = Record<'geoid' | 'divisionid' | 'districtid' | 'upazilaid' | 'unionid', number>;

const geoTypes = [
  {value: 1, label: 'Division'},
  {value: 2, label: 'City'},
];

const offers = (places: Place[]) => places.map(({id, name, bnName}): Option<number> => ({value: Number(id), label: `${name} (${bnName})`}));

const level = (field: keyof PlaceIds, list: keyof AddressLists, parent: string, label: string, placeholder: string) => ({
  field,
  label,
  placeholder,
  options: async (above: number) =>
    offers((await loadOnce(KEY, askPlaces))[list].filter(place => Number(place[parent as never]) === Number(above))),
});

const levels = [
  {field: 'geoid', label: 'Geo Type', placeholder: 'Choose Geo Type...', options: () => geoTypes},
  level('divisionid', 'divisions', 'geotypeId', 'Division', 'Choose Divisions...'),
  level('districtid', 'districts', 'divisionId', 'District', 'Choose Districts...'),
  level('upazilaid', 'upazials', 'districtId', 'Upazial/Thana', 'Choose Upazila/Thana...'),
  level('unionid', 'unions', 'upazilaId', 'Union/Word', 'Choose Union/Word...'),
];

type Props = {
  values: Partial<PlaceIds>;
  set: (changes: Partial<PlaceIds>) => void;
  /** The captions and placeholders from the geo type to the union, where a form words them its own way. */
  words?: readonly (readonly [label: string, placeholder: string])[];
  disabled?: boolean;
};

/** A place in Bangladesh, level by level. */
export function PlaceChain({values, set, words, disabled}: Props) {
  const {failed, reload} = usePlaces();
  if (failed) return <Message text="ঠিকানার তালিকা দেখানো যাচ্ছে না।" retry={reload} />;
  const worded = levels.map((level, depth) => (words ? {...level, label: words[depth][0], placeholder: words[depth][1]} : level));
  return <ChoiceChain name="places" levels={worded} values={values} set={set} disabled={disabled} />;
}
