import {useState} from 'react';
import {browserInput} from './browserInput';
import type {DateFieldProps} from './DateField';
import {isoDay, noonInDhaka} from './days';
import {FieldFrame} from './Field';

/** The browser brings a calendar of its own. */
export function DateField({label, value, onChange, until, from, icon = 'calendar-outline', hint, disabled}: DateFieldProps) {
  // "0019-05-01" is the year 1990 on its way. It stays in the field meanwhile, or the browser would drop day and month.
  const [typed, setTyped] = useState<string>();
  const [first, last] = [isoDay(from), isoDay(until)];
  return (
    <FieldFrame label={label} icon={icon} hint={hint}>
      <input
        type="date"
        aria-label={label}
        disabled={disabled}
        value={typed ?? isoDay(value)}
        max={last || undefined}
        min={first || undefined}
        onChange={({target}) => {
          // The calendar keeps to the first and the last day; what is typed doesn't.
          const taken = /^[1-9]\d{3}-/.test(target.value) && target.value >= first && (!last || target.value <= last);
          setTyped(taken ? undefined : target.value);
          const [year, month, day] = target.value.split('-').map(Number);
          if (taken) onChange(noonInDhaka(year, month, day));
        }}
        onBlur={() => setTyped(undefined)}
        style={browserInput}
      />
    </FieldFrame>
  );
}
