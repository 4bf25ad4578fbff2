import {useEffect, useRef, useState, type ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import type {Photo} from '../device/photos';
import {Choice, Choices, type Option} from './Choice';
import type {PhotoChoice} from './choosePhoto';
import {DateField} from './DateField';
import {Doubt, FormName} from './drafts';
import {Field, Hint, Sought, type FieldProps, type IconName, type TextKind} from './Field';
import {PhotoField} from './PhotoField';
import {Segments} from './Segments';
import {TimeField} from './TimeField';
import {Toggle} from './Toggle';
import {space} from './tokens';

/** Checks in the order in which they speak, some under a title of their own. */
export type Checks = readonly (readonly [passes: boolean, text: string, title?: string])[];
/** What the first failing check says; nothing when all pass. */
export const firstFailure = (checks: Checks) => checks.find(([passes]) => !passes)?.[1];

type Set<Values> = (changes: Partial<Values>) => void;
/** The same, but only while the field is as it was, or as this has left it: says whether it is. */
type Found<Values> = (changes: Partial<Values>) => boolean;
/** What a piece of one's own gets to draw a field with. */
export type OwnField<Value, Values = any> = {
  label: string;
  value: Value;
  onChange: (value: Value) => void;
  disabled?: boolean;
  values: Values;
  set: Set<Values>;
};

type Common<Values> = {
  name: keyof Values & string;
  label: string;
  icon?: IconName;
  /** Whether a value will do; `hint` is what's wrong when it won't. */
  rule?: (value: any, values: Values) => boolean;
  hint?: string | ((value: any) => string | undefined);
  /** What is said below the field when the form is submitted without it. */
  required?: string;
  placeholder?: string;
  disabled?: boolean;
  /** Without it always. */
  when?: (values: Values) => boolean;
  /** Fields that another value of this one empties. */
  clears?: readonly (keyof Values & string)[];
};

type TextField<Values> = {
  kind?: TextKind;
  /** Called when the person has left the field; what it finds out may fill in others, unless the field has changed since. */
  onLeave?: (value: string, set: Found<Values>) => unknown;
  /** A button at its end. What it finds out may fill in other fields, too. */
  end?: {icon: IconName; label: string; press: (set: Found<Values>, value: string) => unknown};
  /** Amounts to tap instead of typing. They're kept as numbers. */
  quick?: readonly number[];
} & Pick<FieldProps, 'maxLength' | 'verdict' | 'quietLabel' | 'autoFocus'>;

/** One line of a form's table. */
export type FormField<Values> = Common<Values> &
  (
    | TextField<Values>
    | {
        kind: 'choice' | 'choices' | 'buttons';
        options: readonly Option<any>[] | ((values: Values) => readonly Option<any>[]);
        quietLabel?: boolean;
      }
    | {kind: 'switch' | 'time'}
    | {kind: 'date'; until?: Date; from?: Date}
    | ({kind: 'photo'; stored?: string; busy?: boolean} & PhotoChoice)
    | {kind: 'own'; draw: (field: OwnField<any, Values>) => ReactElement | null}
  );

const isBlank = (value: unknown) =>
  typeof value === 'string'
    ? !value.trim()
    : Array.isArray(value)
      ? !value.length
      : value === undefined || value === null || value === false;

const hintOf = ({hint, required}: Pick<FormField<any>, 'hint' | 'required'>, value: unknown) =>
  (typeof hint === 'function' ? hint(value) : hint) ?? required;

/** What a field lacks before the form can go out. A picture that the server already has will do. */
function lackOf<Values>(field: FormField<Values>, values: Values) {
  const {name, when, rule, required} = field;
  const value = values[name];
  if (when && !when(values)) return undefined;
  if (required && isBlank(value) && !('stored' in field && field.stored)) return required;
  if (!rule || rule(value, values)) return undefined;
  return hintOf(field, value) ?? 'সঠিক তথ্য দিন';
}

/** A submit first asks whether the form is `complete`: if it isn't, each field says below it what it lacks. */
export function useTries<Values>(values: Values) {
  const [tries, setTries] = useState(0);
  return {
    /** How often it was submitted; for `Form`. */
    tries,
    complete(fields: readonly FormField<Values>[]) {
      setTries(tries + 1);
      return fields.every(field => lackOf(field, values) === undefined);
    },
    beginAnew: () => setTries(0),
  };
}

/** What has been entered into a form, on top of what was `begun` before. It stays until `clear`, which belongs after success. */
export function useForm<Values extends Record<string, any>>(initial: Values, begun?: Partial<Values>) {
  const [values, setValues] = useState({...initial, ...begun});
  const {beginAnew, ...trying} = useTries(values);
  return {
    values,
    set: (changes: Partial<Values>) => setValues(old => ({...old, ...changes})),
    clear() {
      setValues(initial);
      beginAnew();
    },
    ...trying,
  };
}

const emptied = (value: unknown) => (Array.isArray(value) ? [] : typeof value === 'string' || typeof value === 'number' ? '' : null);

type Props<Values> = {
  fields: readonly FormField<Values>[];
  values: Values;
  set: Set<Values>;
  tries?: number;
  /** By which it keeps what is typed. */
  formName?: string;
  /** Whether that may have arrived already. */
  unsure?: boolean;
};

/** Draws a table of fields. */
export function Form<Values extends Record<string, any>>({fields, values, set, tries = 0, formName, unsure}: Props<Values>) {
  const lacks = fields.map(field => (tries ? lackOf(field, values) : undefined));
  const first = lacks.findIndex(Boolean);
  return (
    <FormName.Provider value={formName}>
      {fields.map((field, place) =>
        field.when && !field.when(values) ? null : (
          <Sought key={field.name} value={place === first ? tries : 0}>
            <Line field={field} values={values} set={set} lack={lacks[place]} />
          </Sought>
        ),
      )}
      <Doubt unsure={unsure} />
    </FormName.Provider>
  );
}

type LineProps<Values> = Pick<Props<Values>, 'values' | 'set'> & {field: FormField<Values>; lack?: string};

function Line<Values extends Record<string, any>>({field, values, set, lack}: LineProps<Values>) {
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
  const common = {label, icon, hint: lack, placeholder, disabled, value, onChange};
  const options = 'options' in field ? (typeof field.options === 'function' ? field.options(values) : field.options) : [];
  const lacking = lack ? (
    <View style={styles.lacking}>
      <Hint text={lack} />
    </View>
  ) : null;
  switch (field.kind) {
    case 'choice':
      return <Choice {...common} options={options} />;
    case 'choices':
      return <Choices {...common} options={options} />;
    case 'buttons':
      return (
        <>
          <Segments {...common} options={options} quietLabel={field.quietLabel} />
          {lacking}
        </>
      );
    case 'switch':
      return (
        <>
          <Toggle {...common} value={!!common.value} />
          {lacking}
        </>
      );
    case 'date':
      return <DateField {...common} until={field.until} from={field.from} />;
    case 'time':
      return <TimeField {...common} />;
    case 'photo':
      return (
        <>
          <PhotoField {...field} {...common} value={common.value as Photo | null} />
          {lacking}
        </>
      );
    case 'own':
      return (
        <>
          {field.draw({...common, values, set})}
          {lacking}
        </>
      );
    default: {
      const found = (of: unknown) => (changes: Partial<Values>) => {
        if (held.current !== of) return false;
        if (field.name in changes) held.current = of = changes[field.name];
        set(changes);
        return true;
      };
      const {kind, rule, onLeave, end, quick, maxLength, verdict, quietLabel, autoFocus} = field;
      return (
        <>
          <Field
            {...common}
            {...{kind, maxLength, quietLabel, autoFocus}}
            value={String(value ?? '')}
            hint={lack ?? hintOf(field, value)}
            verdict={lack ? false : verdict}
            rule={rule && (value => rule(value, values))}
            onLeave={onLeave && (value => void onLeave(value, found(value)))}
            end={end && {icon: end.icon, label: end.label, onPress: () => end.press(found(value), value)}}
          />
          {quick ? (
            <View style={styles.quick}>
              <Segments
                quietLabel
                label={label}
                options={quick.map(amount => ({value: amount, label: String(amount)}))}
                value={Number(common.value)}
                onChange={onChange}
                disabled={disabled}
              />
            </View>
          ) : null}
        </>
      );
    }
  }
}

const styles = StyleSheet.create({quick: {marginTop: -space.xs}, lacking: {marginTop: -space.s}});
