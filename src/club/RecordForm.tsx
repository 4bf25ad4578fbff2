import {useState} from 'react';
import {Text} from 'react-native';
import type {Part} from '../core/device/photos';
import {Failure} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Form, useForm, type FormField} from '../core/ui/Form';
import {Page} from '../core/ui/Page';
import {colors, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {clubPicture} from './requests';

/** Where a picture stands in what is sent: the new one, one that replaces another, and the names of the file that stays and of the present one. */
type PictureParts = Record<'added' | 'replaced' | 'keep' | 'old', string>;
export type RecordField<Values> = FormField<Values> & {picture?: PictureParts};

type Values = Record<string, any>;

type Props = {
  title: string;
  fields: readonly RecordField<any>[];
  /** What the server holds, by the fields' names; without it the record is a new one. */
  stored?: Values;
  /** Sent beside the fields. */
  more?: Record<string, string | number>;
  /** What is sent, in the server's order. */
  parts: readonly string[];
  send: (parts: Part[]) => Promise<unknown>;
  /** Whether the server holds what was entered: after a lost answer that alone tells. */
  isThere: (values: any) => Promise<boolean>;
  onDone: () => void;
};

function partsOf(fields: Props['fields'], values: Values, stored?: Values) {
  const parts: Record<string, Part[1]> = {};
  for (const {name, picture} of fields) {
    const value = values[name];
    const present = stored?.[name] ?? '';
    if (!picture) parts[name] = value instanceof Date ? value.toISOString() : value;
    else {
      if (value) parts[stored ? picture.replaced : picture.added] = value;
      parts[picture.keep] = value ? '' : present;
      parts[picture.old] = present;
    }
  }
  return parts;
}

/** A record of the club with its pictures, entered anew or changed. */
export function RecordForm({title, fields, stored, more, parts, send, isThere, onDone}: Props) {
  const {values, set, tries, complete} = useForm<Values>(Object.fromEntries(fields.map(({name, picture}) => [name, picture ? null : (stored?.[name] ?? '')])));
  // While nobody knows whether it's saved, the form stays as it was sent: another one could be a second record.
  const [unsure, setUnsure] = useState(false);
  const shown = fields.map(field => ({...field, ...(field.picture && stored?.[field.name] && {stored: clubPicture(stored[field.name])})}));
  const [submit, busy] = useAction(async () => {
    if (!complete(shown)) return;
    if (unsure && (await isThere(values))) return onDone();
    setUnsure(true);
    try {
      const all = {...partsOf(fields, values, stored), ...more};
      await send(parts.filter(name => name in all).map(name => [name, all[name]]));
    } catch (problem) {
      if (!(problem instanceof Failure && (await isThere(values)))) {
        setUnsure(false);
        throw problem;
      }
    }
    onDone();
  });
  return (
    <Page title={title}>
      <Card>
        <Form fields={shown.map(field => ({...field, disabled: busy || unsure}))} values={values} set={set} tries={tries} />
        {unsure && !busy ? <Text style={type.body}>আগেরবার সার্ভারের উত্তর পাওয়া যায়নি। আবার সাবমিট করলে আগে দেখা হবে তথ্যগুলো সেভ হয়েছে কি না।</Text> : null}
        <Button caption="Submit" color={colors.primary} busy={busy} onPress={submit} />
      </Card>
    </Page>
  );
}
