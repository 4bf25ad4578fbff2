import {useLoad} from '../servers/queries';
import {Choice, type Option} from './Choice';
import {Message} from './Message';

type Values = Record<string, any>;

export type Level = {
  field: string;
  label: string;
  placeholder: string;
  /** What it offers below the choice on the level above; the first level gets none. */
  options: (above: any, values: Values) => readonly Option<any>[] | Promise<readonly Option<any>[]>;
};

type Props = {
  /** Begins the keys under which the lists are kept. */
  name: string;
  levels: readonly Level[];
  values: Values;
  set: (changes: Values) => void;
  disabled?: boolean;
};

const chosenIn = (values: Values, {field}: Level) => (Number(values[field]) === 0 ? '' : (values[field] ?? ''));

/** Choices of which each narrows the next, such as categories or places. Another choice clears the levels below it. */
export const ChoiceChain = ({name, levels, values, set, disabled}: Props) =>
  levels.map((level, depth) => (
    <LevelChoice
      key={level.field}
      name={name}
      level={level}
      values={values}
      above={depth ? chosenIn(values, levels[depth - 1]) : undefined}
      disabled={disabled}
      choose={value => set({...Object.fromEntries(levels.slice(depth + 1).map(({field}) => [field, 0])), [level.field]: value})}
    />
  ));

type LevelProps = Pick<Props, 'name' | 'values' | 'disabled'> & {level: Level; above: any; choose: (value: any) => void};

function LevelChoice({name, level, values, above, disabled, choose}: LevelProps) {
  const open = above !== '';
  const ask = async () => level.options(above, values);
  const {data: options, failed, reload} = useLoad([name, level.field, above ?? null], ask, {enabled: open, once: true});
  if (open && failed && !options) return <Message text={`${level.label}: তালিকাটি দেখানো যাচ্ছে না।`} retry={reload} />;
  const chosen = chosenIn(values, level);
  return (
    <Choice
      label={level.label}
      options={(open && options) || []}
      placeholder={open && !options ? 'Loading...' : level.placeholder}
      disabled={disabled || !open || !options?.length}
      // Servers send ids as numbers or as texts.
      value={options?.find(({value}) => String(value) === String(chosen))?.value ?? ''}
      onChange={value => String(value) !== String(chosen) && choose(value)}
    />
  );
}
