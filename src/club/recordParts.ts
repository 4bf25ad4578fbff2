import type {Part} from '../core/device/photos';
import {isoDay} from '../core/ui/days';
import type {FormField} from '../core/ui/Form';

/** Where a picture stands in what is sent: the new one, one that replaces another, and the names of the file that stays and of the present one. */
type PictureParts = Record<'added' | 'replaced' | 'keep' | 'old', string>;
export type RecordField<Values> = FormField<Values> & {
  picture?: PictureParts;
  /** Its name in what is sent, where that's another. */ part?: string;
};

export type Values = Record<string, any>;
type Fields = readonly RecordField<any>[];

/** What is sent of the fields, by the names that the server reads. */
export function partsOf(fields: Fields, values: Values, stored?: Values) {
  const parts: Record<string, Part[1]> = {};
  for (const {name, picture, part = name} of fields) {
    const value = values[name];
    const present = stored?.[name] ?? '';
    if (!picture) parts[part] = value instanceof Date ? value.toISOString() : value;
    else {
      if (value) parts[stored ? picture.replaced : picture.added] = value;
      parts[picture.keep] = value ? '' : present;
      parts[picture.old] = present;
    }
  }
  return parts;
}

/** Whether a record is what was entered. A new picture gets a name of the server's. */
export const holds = (record: Values, fields: Fields, values: Values, before?: Values) =>
  (!before || record.id === before.id) &&
  fields.every(({name, kind, picture}) => {
    const value = values[name];
    if (picture) return !value === (record[name] === before?.[name]);
    return kind === 'date' ? isoDay(record[name]) === isoDay(value) : String(record[name] ?? '') === String(value);
  });
