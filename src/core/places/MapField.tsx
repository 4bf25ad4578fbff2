/*
 * Shows the place that a form holds for a shop and lets the person choose another through the
 * picker. The form owns the value: it comes in as `value`, is handed to the picker, and a new pick
 * goes back through `onChange`.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../ui/Button';
import type {OwnField} from '../ui/Form';
import {space, type} from '../ui/tokens';
import {useAction} from '../ui/useAction';
import {pickPlace, type PickedPlace} from './pickPlace';

type Props = Pick<OwnField<PickedPlace | null>, 'value' | 'onChange' | 'disabled'>;

/** Has the owner of a shop show on the map where customers find it. */
export function MapField({value, onChange, disabled}: Props) {
  const [pick, picking] = useAction(async () => {
    const place = await pickPlace(value ?? undefined);
    // A pick that brings no place leaves the earlier one standing.
    if (place) onChange(place);
  });
  // A place with an empty address shows as its coordinates, to five decimals or about a metre.
  return (
    <View style={styles.field}>
      <Text style={type.body}>
        কাস্টমার যাতে সহজে খুঁজে পায় এমনভাবে আপনার দোকান বা ব্যবসা প্রতিষ্ঠান ঠিক কোন জায়গায় তা গুগল ম্যাপ-এ দেখিয়ে দিন।
      </Text>
      <Text style={type.quiet}>(Show the location of your store or business on Google Maps so that the customer can easily find it.)</Text>
      {value ? (
        <Text style={type.title}>Your Location : {value.address || `${value.latitude.toFixed(5)}, ${value.longitude.toFixed(5)}`}</Text>
      ) : null}
      <Button caption="ম্যাপে দেখান" busy={picking} disabled={disabled} onPress={pick} />
    </View>
  );
}

const styles = StyleSheet.create({field: {gap: space.s}});
