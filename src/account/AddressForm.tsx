import {Form} from '../core/ui/Form';
import {PlaceChain, placeOptions, usePlaces} from '../core/ui/PlaceChain';
import type {Values} from './sections';

/** The address level by level, and the district where the member lives now. */
export function AddressForm({values, set}: {values: Values; set: (changes: Values) => void}) {
  const {data: places} = usePlaces();
  const districts = placeOptions(places?.districts);
  return (
    <>
      <PlaceChain values={values} set={set} />
      <Form
        fields={[
          {name: 'location', label: 'Location', placeholder: 'Type Location here....', kind: 'long'},
          {name: 'livingdistrictid', label: 'Living District', placeholder: 'Choose Living District...', kind: 'choice', options: districts},
        ]}
        values={values}
        set={set}
      />
    </>
  );
}
