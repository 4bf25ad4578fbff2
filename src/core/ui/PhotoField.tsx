/*
 * Shows one photo and lets the person choose, replace or drop it. The photo itself stays with the
 * parent: a tap on the frame awaits `choosePhoto`, and both its result and a drop go out through
 * `onChange`, to come back as `value`. While `busy`, the picture fades under a spinner and can't
 * be dropped, but only `disabled` stops the frame from taking another photo.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useContext} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, Text, View} from 'react-native';
import type {Photo} from '../device/photos';
import {choosePhoto, type PhotoChoice} from './choosePhoto';
import {FormName} from './drafts';
import {Image} from './Image';
import {catchStrayTap} from './StrayTaps';
import {colors, radius, space, type} from './tokens';

type Props = Omit<PhotoChoice, 'formName'> & {
  label: string;
  value: Photo | null;
  /** Null when the person drops the photo. */
  onChange: (photo: Photo | null) => void;
  /** A picture that the server already has. */
  stored?: string;
  /** Takes no other photo. */
  disabled?: boolean;
  /** While it's being sent. */
  busy?: boolean;
};

/** A photo from the camera or the gallery, shown once it's chosen. */
export function PhotoField({label, value, onChange, stored, disabled, busy, prefix, suffix, square, from, of}: Props) {
  const formName = useContext(FormName);
  const choose = async () => {
    const photo = await choosePhoto(label, {prefix, suffix, square, from, of, formName});
    // With no photo returned, the one chosen before stays.
    if (photo) onChange(photo);
  };
  const drop = () => {
    catchStrayTap();
    onChange(null);
  };
  // A new photo hides the stored one. Dropping it sets `value` to null, so the stored picture
  // shows again; that one has no drop button.
  const uri = value?.uri ?? stored;
  return (
    <View style={styles.field}>
      <Text style={type.quiet}>{label}</Text>
      <Pressable role="button" aria-label={label} aria-busy={busy} disabled={disabled} onPress={choose} style={styles.frame}>
        {uri ? (
          <Image source={{uri}} resizeMode="contain" style={[styles.picture, busy && styles.faded]} />
        ) : (
          <Ionicons name="camera-outline" size={36} color={colors.accent} />
        )}
        {busy ? <ActivityIndicator size="large" color={colors.accent} style={StyleSheet.absoluteFill} /> : null}
      </Pressable>
      {value && !busy && !disabled ? (
        <Pressable role="button" aria-label={`${label}: ছবিটি বাদ দিন`} hitSlop={space.s} onPress={drop} style={styles.drop}>
          <Ionicons name="close-circle" size={28} color={colors.danger} />
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * `drop` is placed from the field's lower edge, where the 150 high frame ends. Taking off the
 * icon's 28 and `space.s` leaves it `space.s` below the frame's top, however many lines the label
 * takes.
 */
const styles = StyleSheet.create({
  field: {gap: space.xs},
  frame: {
    height: 150,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: radius.m,
    borderColor: colors.border,
    backgroundColor: colors.white,
  },
  drop: {position: 'absolute', right: space.s, bottom: 150 - space.s - 28},
  picture: {width: '100%', height: '100%'},
  faded: {opacity: 0.4},
});
