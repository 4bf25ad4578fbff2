import {useState} from 'react';
import type {Photo} from '../device/photos';
import {Choice, Choices, type Option} from './Choice';
import {DateField} from './DateField';
import {Field, type FieldProps, type IconName, type TextKind} from './Field';
import {PhotoField} from './PhotoField';

/** Checks in the order in which they speak. */
export type Checks = readonly (readonly [passes: boolean, text: string])[];
/** What the first failing check says; nothing when all pass. */
export const firstFailure = (checks: Checks) => checks.find(([passes]) => !passes)?.[1];

type Common<Name> = {name: Name; label: string; icon?: IconName; hint?: string; placeholder?: string; disabled?: boolean};

/** One line of a form's table. `hint` is what's wrong when `rule` fails. */
export type FormField<Values> = Common<keyof Values & string> &
  (
    | ({kind?: TextKind; rule?: (value: string, values: Values) => boolean} & Pick<FieldProps, 'maxLength' | 'verdict' | 'onLeave' | 'quietLabel'>)
    | {kind: 'choice' | 'choices'; options: readonly Option<any>[] | ((values: Values) => readonly Option<any>[])}
    | {kind: 'date'; until?: Date; from?: Date}
    | {kind: 'photo'; stored?: string; suffix?: string; busy?: boolean}
  );

/** What has been entered into a form, on top of what was `begun` before. It stays until `clear`, which belongs after success. */
export function useForm<Values extends Record<string, any>>(initial: Values, begun?: Partial<Values>) {
  const [values, setValues] = useState({...initial, ...begun});
  return {
    values,
    set: (changes: Partial<Values>) => setValues(old => ({...old, ...changes})),
    clear: () => setValues(initial),
  };
}

/** Draws a table of fields. */
export const Form = <Values extends Record<string, any>>({fields, values, set}: {fields: readonly FormField<Values>[]; values: Values; set: (changes: Partial<Values>) => void}) =>
  fields.map(field => {
    const common = {...field, value: values[field.name], onChange: (value: unknown) => set({[field.name]: value} as Partial<Values>)};
    const options = 'options' in field && (typeof field.options === 'function' ? field.options(values) : field.options);
    switch (field.kind) {
      case 'choice':
        return <Choice key={field.name} {...common} options={options || []} />;
      case 'choices':
        return <Choices key={field.name} {...common} options={options || []} />;
      case 'date':
        return <DateField key={field.name} {...common} until={field.until} from={field.from} />;
      case 'photo':
        return <PhotoField key={field.name} {...common} value={common.value as Photo | null} stored={field.stored} suffix={field.suffix} busy={field.busy} />;
      default:
        return <Field key={field.name} {...common} kind={field.kind} rule={field.rule && (value => field.rule!(value, values))} />;
    }
  });
