/*
 * Turns a section's field table into rows to read or inputs to fill. Both work from the same
 * fields and values, and the inputs fall back on a row for a fixed field. Nothing is kept here:
 * typed changes go up through `set`, and pictures through `send`, so the parent decides what is
 * stored and when.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {Photo} from '../core/device/photos';
import type {UserRecord} from '../core/member/session';
import {fileAddress} from '../core/servers/servers';
import {Form} from '../core/ui/Form';
import {Image} from '../core/ui/Image';
import {showPictures} from '../core/ui/showPictures';
import {colors, radius, space, type} from '../core/ui/tokens';
import type {Section, Values} from './sections';

type ShownProps = {user: UserRecord; values: Values};

/** What a section holds, to read. */
export const Rows = ({section, ...shown}: {section: Section} & ShownProps) =>
  section.fields.map(field => <Row key={field.name} {...field} {...shown} />);

function Row({name, label, icon, kind, shows, user, values}: Section['fields'][number] & ShownProps) {
  // `shows` can work out its text from several values and the user; without it the stored value is
  // shown as it is.
  const value = shows ? shows(values, user) : values[name];
  // Only a null from `shows` hides the row. A stored null without `shows` keeps its label, with
  // nothing below.
  if (value === null && shows) return null;
  // A photo field without a picture gets no address and falls through to the text.
  const uri = kind === 'photo' && value ? fileAddress('nid', value) : undefined;
  return (
    <View style={styles.row}>
      <Ionicons name={icon} size={22} color={colors.accent} />
      <View style={styles.fill}>
        <Text style={[type.quiet, styles.label]}>{label}</Text>
        {uri ? (
          <Pressable role="button" aria-label={label} onPress={() => showPictures([uri], {noSaving: true})}>
            <Image source={{uri}} style={styles.picture} />
          </Pressable>
        ) : (
          <Text selectable style={type.body}>
            {value}
          </Text>
        )}
      </View>
    </View>
  );
}

/** A picture on its way to the server. */
export type GoingUp = {photo: Photo; side?: 'front' | 'back'};

type InputsProps = {
  section: Section;
  set: (changes: Values) => void;
  /** A picture goes up at once, one at a time. */
  send: (photo: Photo, side: 'front' | 'back') => void;
  /**
   * Null while no picture is under way.
   */
  sending: GoingUp | null;
  /** While all that was entered is being saved. */
  disabled: boolean;
  formName: string;
} & ShownProps;

/** The table's inputs, with what can't be changed between them. Several choices are stored as one text. */
export function Inputs({section: {fields, Inputs: Special}, user, values, set, send, sending, disabled, formName}: InputsProps) {
  // A section with its own component bypasses the table, and with it the handling of pictures
  // below.
  if (Special) return <Special values={values} set={set} disabled={disabled} />;
  return fields.map(field => {
    const {name, kind, fixed} = field;
    if (fixed) return <Row key={name} {...field} user={user} values={values} />;
    // For choices, "1,,3" becomes ["1", "3"], and an empty text becomes an empty list, as the
    // filter drops the blank piece.
    const value = values[name] ?? '';
    // A server may store digits as a number.
    const entered = kind === 'choices' ? String(value).split(/,+/).filter(Boolean) : kind === 'date' ? value : String(value);
    // Any photo field not named `nidFront` goes up as the back.
    const side = name === 'nidFront' ? 'front' : 'back';
    // Each form below holds one field, so a change carries one key. A value with a `uri` is a
    // photo and never enters the typed values; a list such as ["1", "3"] is stored as "1,3".
    const change = ({[name]: changed}: Values) => {
      if (changed?.uri) send(changed, side);
      else set({[name]: Array.isArray(changed) ? changed.join(',') : changed});
    };
    if (kind !== 'photo')
      return <Form key={name} fields={[{...field, disabled}]} values={{[name]: entered}} set={change} formName={formName} />;
    // A profile picture goes up without a side, so it matches neither photo field.
    const mine = sending?.side === side;
    // Any upload disables every photo input, but only the one it belongs to is busy and shows the
    // new photo.
    const picture = {stored: value && fileAddress('nid', value), disabled: disabled || !!sending, busy: mine};
    return (
      <Form key={name} fields={[{...field, ...picture}]} values={{[name]: mine ? sending!.photo : null}} set={change} formName={formName} />
    );
  });
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: space.m, paddingVertical: space.xs},
  fill: {flex: 1},
  label: {fontWeight: 'bold'},
  picture: {height: 200, marginTop: space.xs, borderRadius: radius.s, backgroundColor: colors.screen},
});
