/*
 * Lets the person pick several photos and shows them as small pictures, each with its own drop
 * button. The list belongs to the parent: picking and dropping both hand a whole new array to
 * `onChange`, and the pictures are drawn from the `value` that comes back.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useContext} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {Photo} from '../device/photos';
import {choosePhotos} from './choosePhoto';
import {Button} from './Button';
import {FormName} from './drafts';
import type {OwnField} from './Form';
import {Image} from './Image';
import {catchStrayTap} from './StrayTaps';
import {colors, radius, space, type} from './tokens';

/** Any number of photos from the gallery. Picking again begins anew; single ones can be dropped. */
export function PhotosField({label, value, onChange, disabled, caption}: OwnField<Photo[]> & {caption: string}) {
  const formName = useContext(FormName);
  // Names tell the photos apart, here and as keys, so they must differ within the list: two of the
  // same name would go together.
  const drop = (name: string) => {
    catchStrayTap();
    onChange(value.filter(photo => photo.name !== name));
  };
  const pick = async () => {
    const photos = await choosePhotos(label, formName);
    // The new choice replaces the list: with three photos held, picking two leaves two. Without a
    // result the old ones stay.
    if (photos) onChange(photos);
  };
  return (
    <View style={styles.field}>
      <Text style={type.quiet}>{label}</Text>
      <Button small caption={caption} disabled={disabled} onPress={() => void pick()} />
      <View style={styles.photos}>
        {value.map(({name, uri}, place) => (
          <View key={name} style={styles.frame}>
            <Image source={{uri}} style={styles.photo} />
            <Pressable
              role="button"
              aria-label={`${label}: ছবি ${place + 1} বাদ দিন`}
              hitSlop={space.s}
              disabled={disabled}
              onPress={() => drop(name)}
              style={styles.drop}>
              <Ionicons name="close-circle" size={26} color={colors.danger} />
            </Pressable>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Three frames of 31% take 93% of a row, which leaves 7% for the two gaps. The radius of 13 is
 * half the 26 icon, so the white behind it is round.
 */
const styles = StyleSheet.create({
  field: {gap: space.s},
  photos: {flexDirection: 'row', flexWrap: 'wrap', gap: space.s},
  frame: {width: '31%'},
  photo: {width: '100%', height: 90, borderRadius: radius.s, backgroundColor: colors.blank},
  drop: {position: 'absolute', top: 2, right: 2, borderRadius: 13, backgroundColor: colors.white},
});
