import {useQuery} from '@tanstack/react-query';
import {second} from '../servers';
import {Choice, type Option} from './Choice';
import {Message} from './Message';

type Place = {id: number; name: string; bnName: string};
type AddressLists = {
  divisions: (Place & {geotypeId: number})[];
  districts: (Place & {divisionId: number})[];
  upazials: (Place & {districtId: number})[];
  unions: (Place & {upazilaId: number})[];
};

/** The country's places. They're many and hardly ever change, so they're asked for once. */
export const usePlaces = () =>
  useQuery({queryKey: ['places'], queryFn: async () => (await second.get<AddressLists>('/api/addressing')).data ?? {}, staleTime: Infinity}) as {
    data?: Partial<AddressLists>;
    isError: boolean;
    refetch: () => unknown;
  };

export const placeOptions = (places: Place[] = []): Option<number>[] => places.map(({id, name, bnName}) => ({value: id, label: `${name} (${bnName})`}));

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
  const {data: places, isError, refetch} = usePlaces();
  if (isError) return <Message text="ঠিকানার তালিকা আনা যায়নি।" action="আবার চেষ্টা করুন" onPress={refetch} />;
  return levels.map((level, depth) => {
    const above = depth && Number(values[levels[depth - 1].field]);
    const options = 'list' in level ? placeOptions(places?.[level.list]?.filter(place => Number(place[level.parent as never]) === above)) : geoTypes;
    return (
      <Choice
        key={level.field}
        label={labels?.[depth] ?? level.label}
        placeholder={level.placeholder}
        options={options}
        disabled={!options.length}
        value={Number(values[level.field]) || ''}
        onChange={id => set({...Object.fromEntries(levels.slice(depth + 1).map(({field}) => [field, 0])), [level.field]: id})}
      />
    );
  });
}
