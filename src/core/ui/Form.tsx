import {useEffect, useRef, useState, type ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import type {Photo} from '../device/photos';
import {Choice, Choices, type Option} from './Choice';
import type {PhotoSource} from './choosePhoto';
import {DateField} from './DateField';
import {Field, type FieldProps, type IconName, type TextKind} from './Field';
import {PhotoField} from './PhotoField';
import {Segments} from './Segments';
import {Toggle} from './Toggle';
import {space} from './tokens';

/** Checks in the order in which they speak, some under a title of their own. */
export type Checks = readonly (readonly [passes: boolean, text: string, title?: string])[];
/** What the first failing check says; nothing when all pass. */
export const firstFailure = (checks: Checks) => checks.find(([passes]) => !passes)?.[1];

type Set<Values> = (changes: Partial<Values>) => void;
/** What a piece of one's own gets to draw a field with. */
export type OwnField<Value, Values = any> = {label: string; value: Value; onChange: (value: Value) => void; disabled?: boolean; values: Values; set: Set<Values>};

type Common<Values> = {
  name: keyof Values & string;
  label: string;
  icon?: IconName;
  hint?: string | ((value: any) => string | undefined);
  placeholder?: string;
  disabled?: boolean;
  /** Without it always. */
  when?: (values: Values) => boolean;
  /** Fields that another value of this one empties. */
  clears?: readonly (keyof Values & string)[];
};

type TextField<Values> = {
  kind?: TextKind;
  rule?: (value: string, values: Values) => boolean;
  /** Called when the person has left the field; what it finds out may fill in others, unless the field has changed since. */
  onLeave?: (value: string, set: Set<Values>) => unknown;
  end?: {icon: IconName; label: string; press: (set: Set<Values>) => unknown};
  /** Amounts to tap instead of typing. They're kept as numbers. */
  quick?: readonly number[];
} & Pick<FieldProps, 'maxLength' | 'verdict' | 'quietLabel' | 'autoFocus'>;

/** One line of a form's table. `hint` is what's wrong when `rule` fails. */
export type FormField<Values> = Common<Values> &
  (
    | TextField<Values>
    | {kind: 'choice' | 'choices' | 'buttons'; options: readonly Option<any>[] | ((values: Values) => readonly Option<any>[]); quietLabel?: boolean}
    | {kind: 'switch'}
    | {kind: 'date'; until?: Date; from?: Date}
    | {kind: 'photo'; stored?: string; suffix?: string; from?: PhotoSource; of?: string; square?: boolean; busy?: boolean}
    | {kind: 'own'; draw: (field: OwnField<any, Values>) => ReactElement | null}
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

const emptied = (value: unknown) => (Array.isArray(value) ? [] : typeof value === 'string' || typeof value === 'number' ? '' : null);

type Props<Values> = {fields: readonly FormField<Values>[]; values: Values; set: Set<Values>};

/** Draws a table of fields. */
export const Form = <Values extends Record<string, any>>({fields, values, set}: Props<Values>) =>
  fields.filter(({when}) => when?.(values) ?? true).map(field => <Line key={field.name} field={field} values={values} set={set} />);

function Line<Values extends Record<string, any>>({field, values, set}: Omit<Props<Values>, 'fields'> & {field: FormField<Values>}) {
  const held = useRef<unknown>(undefined);
  useEffect(() => {
    held.current = values[field.name];
  });
  const onChange = (value: unknown) => {
    const others = value === values[field.name] ? [] : (field.clears ?? []);
    set({...Object.fromEntries(others.map(name => [name, emptied(values[name])])), [field.name]: value} as Partial<Values>);
  };
  const {label, icon, placeholder, disabled} = field;
  const value = values[field.name];
  const hint = typeof field.hint === 'function' ? field.hint(value) : field.hint;
  const common = {label, icon, hint, placeholder, disabled, value, onChange};
  const options = 'options' in field ? (typeof field.options === 'function' ? field.options(values) : field.options) : [];
  switch (field.kind) {
    case 'choice':
      return <Choice {...common} options={options} />;
    case 'choices':
      return <Choices {...common} options={options} />;
    case 'buttons':
      return <Segments {...common} options={options} quietLabel={field.quietLabel} />;
    case 'switch':
      return <Toggle {...common} value={!!common.value} />;
    case 'date':
      return <DateField {...common} until={field.until} from={field.from} />;
    case 'photo':
      return <PhotoField {...field} {...common} value={common.value as Photo | null} />;
    case 'own':
      return field.draw({...common, values, set});
    default: {
      const {kind, rule, onLeave, end, quick, maxLength, verdict, quietLabel, autoFocus} = field;
      return (
        <>
          <Field
            {...common}
            {...{kind, maxLength, verdict, quietLabel, autoFocus}}
            value={String(common.value ?? '')}
            rule={rule && (value => rule(value, values))}
            onLeave={onLeave && (value => void onLeave(value, changes => held.current === value && set(changes)))}
            end={end && {icon: end.icon, label: end.label, onPress: () => end.press(set)}}
          />
          {quick ? (
            <View style={styles.quick}>
              <Segments quietLabel label={label} options={quick.map(amount => ({value: amount, label: String(amount)}))} value={Number(common.value)} onChange={onChange} disabled={disabled} />
            </View>
          ) : null}
        </>
      );
    }
  }
}

const styles = StyleSheet.create({quick: {marginTop: -space.xs}});
