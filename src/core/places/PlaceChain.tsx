import {useLoad} from '../servers/queries';
import {second, unusable} from '../servers/servers';
import {Choice, type Option} from '../ui/Choice';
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

/** The country's places. They're many and hardly ever change, so they're asked for once. */
export const usePlaces = () => useLoad(['places'], askPlaces, {once: true});

/** What a picker of places offers, or that it's still waiting for them. */
export const placeChoice = (placeholder: string, places?: Place[]) => ({
  options: (places ?? []).map(({id, name, bnName}): Option<number> => ({value: Number(id), label: `${name} (${bnName})`})),
  placeholder: places ? placeholder : 'Loading...',
  disabled: !places?.length,
});

export type PlaceIds = Record<'geoid' | 'divisionid' | 'districtid' | 'upazilaid' | 'unionid', number>;

const geoTypes = [{value: 1, label: 'Division'}, {value: 2, label: 'City'}];

/** Each level's field, its list, and what its places name as the one above. */
const levels = [
  {field: 'geoid', label: 'Geo Type', placeholder: 'Choose Geo Type...'},
  {field: 'divisionid', list: 'divisions', parent: 'geotypeId', label: 'Division', placeholder: 'Choose Divisions...'},
  {field: 'districtid', list: 'districts', parent: 'divisionId', label: 'District', placeholder: 'Choose Districts...'},
  {field: 'upazilaid', list: 'upazials', parent: 'districtId', label: 'Upazial/Thana', placeholder: 'Choose Upazila/Thana...'},
  {field: 'unionid', list: 'unions', parent: 'upazilaId', label: 'Union/Word', placeholder: 'Choose Union/Word...'},
] as const;

type Props = {
  values: Partial<PlaceIds>;
  set: (changes: Partial<PlaceIds>) => void;
  /** The captions from the geo type to the union, where a form words them its own way. */
  labels?: readonly string[];
};

/** A place in Bangladesh, level by level. Another choice clears the levels below it. */
export function PlaceChain({values, set, labels}: Props) {
  const {data: places, failed, reload} = usePlaces();
  if (failed) return <Message text="ঠিকানার তালিকা আনা যায়নি।" retry={reload} />;
  return levels.map((level, depth) => {
    const above = depth && Number(values[levels[depth - 1].field]);
    const chosen = Number(values[level.field]);
    const below = levels.slice(depth + 1).map(({field}) => [field, 0]);
    return (
      <Choice
        key={level.field}
        label={labels?.[depth] ?? level.label}
        {...('list' in level
          ? placeChoice(level.placeholder, places?.[level.list].filter(place => Number(place[level.parent as never]) === above))
          : {options: geoTypes, placeholder: level.placeholder})}
        value={chosen || ''}
        onChange={id => id !== chosen && set({...Object.fromEntries(below), [level.field]: id})}
      />
    );
  });
}
