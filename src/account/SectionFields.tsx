import Ionicons from '@expo/vector-icons/Ionicons';
import {Image, Pressable, StyleSheet, Text, View} from 'react-native';
import type {Photo} from '../core/photos';
import {fileAddress} from '../core/servers';
import type {UserRecord} from '../core/session';
import {Form} from '../core/ui/Form';
import {showPictures} from '../core/ui/showPictures';
import {colors, radius, space, type} from '../core/ui/tokens';
import type {Section, Values} from './sections';

/** What a section holds, to read. */
export const Rows = ({section, user, values}: {section: Section; user: UserRecord; values: Values}) =>
  section.fields.map(({name, label, icon, kind, shows}) => {
    const value = shows ? shows(values, user) : values[name];
    if (value === null && shows) return null;
    const uri = kind === 'photo' && value ? fileAddress('nid', value) : undefined;
    return (
      <View key={name} style={styles.row}>
        <Ionicons name={icon} size={22} color={colors.accent} />
        <View style={styles.fill}>
          <Text style={[type.quiet, styles.label]}>{label}</Text>
          {uri ? (
            <Pressable role="button" aria-label={label} onPress={() => showPictures([uri], {noSaving: true})}>
              <Image source={{uri}} style={styles.picture} />
            </Pressable>
          ) : (
            <Text selectable style={type.body}>{value}</Text>
          )}
        </View>
      </View>
    );
  });

type InputsProps = {section: Section; values: Values; set: (changes: Values) => void; send: (photo: Photo, side: 'front' | 'back') => void};

/** The table's inputs. Several choices are stored as one text; a picture goes up at once. */
export function Inputs({section: {fields, Inputs: Special}, values, set, send}: InputsProps) {
  if (Special) return <Special values={values} set={set} />;
  const entered = fields.map(({name, kind}) => {
    const value = values[name] ?? '';
    return [name, kind === 'choices' ? String(value).split(/,+/).filter(Boolean) : value];
  });
  const change = ([[name, value]]: [string, any][]) => {
    if (value?.uri) send(value, name === 'nidFront' ? 'front' : 'back');
    else set({[name]: Array.isArray(value) ? value.join(',') : value});
  };
  const stored = (name: string) => (values[name] ? fileAddress('nid', values[name]) : undefined);
  return (
    <Form
      fields={fields.filter(({fixed}) => !fixed).map(field => (field.kind === 'photo' ? {...field, stored: stored(field.name)} : field))}
      values={Object.fromEntries(entered)}
      set={changes => change(Object.entries(changes))}
    />
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: space.m, paddingVertical: space.xs},
  fill: {flex: 1},
  label: {fontWeight: 'bold'},
  picture: {height: 200, marginTop: space.xs, borderRadius: radius.s, backgroundColor: colors.screen},
});
