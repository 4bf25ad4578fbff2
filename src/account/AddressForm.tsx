/*
 * Shows the address part of a form without any state of its own: current values come in as props,
 * and each change goes back through `set` as an object with just the changed keys. The place chain
 * gets the same `set`, so all the inputs here end up in one record.
 */
import {PlaceChain, placeChoice, usePlaces} from '../core/places/PlaceChain';
import {Choice} from '../core/ui/Choice';
import {Field} from '../core/ui/Field';
import type {Values} from './sections';

/** The address level by level, and the district where the member lives now. */
export function AddressForm({values, set, disabled}: {values: Values; set: (changes: Values) => void; disabled: boolean}) {
  // When `failed` is set, just the district choice is left out; the chain and the location text
  // stay usable.
  const {data: places, failed} = usePlaces();
  return (
    <>
      <PlaceChain values={values} set={set} disabled={disabled} />
      <Field
        label="Location"
        placeholder="Type Location here...."
        kind="long"
        value={String(values.location ?? '')}
        onChange={location => set({location})}
        disabled={disabled}
      />
      {failed ? null : (
        <Choice
          label="Living District"
          {...placeChoice('Choose Living District...', places?.districts)}
          value={Number(values.livingdistrictid) || ''}
          onChange={livingdistrictid => set({livingdistrictid})}
          disabled={disabled}
        />
      )}
    </>
  );
}
