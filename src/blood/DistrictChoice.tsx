/*
 * Offers the loaded districts as a select and hands back the whole district, not just the picked
 * id.
 */
import {useDistricts} from '../core/places/districts';
import {Choice} from '../core/ui/Choice';
import {Message} from '../core/ui/Message';

export type District = {id: number | string; name: string};
type Props = {
  label: string;
  placeholder?: string;
  /** What stands for all of them, where that can be chosen. */
  all?: string;
  value: District['id'];
  onChange: (district: District) => void;
  disabled?: boolean;
};

export function DistrictChoice({all, onChange, ...props}: Props) {
  const {data = [], failed, reload} = useDistricts();
  // An error shows only while there is no list at all; with districts at hand they stay
  // selectable.
  if (failed && !data.length) return <Message text="জেলার তালিকাটি দেখানো যাচ্ছে না।" retry={reload} />;
  // The id "0" is what the search sends for every district.
  const districts = all ? [{id: '0', name: all}, ...data] : data;
  return (
    <Choice
      {...props}
      options={districts.map(({id, name}) => ({value: id, label: name}))}
      onChange={chosen => onChange(districts.find(({id}) => id === chosen)!)}
    />
  );
}
