import {browserInput} from './browserInput';
import {minutesOf, showTime} from './days';
import {FieldFrame} from './Field';
import type {TimeFieldProps} from './TimeField';

const two = (number: number) => String(number).padStart(2, '0');

/** "21:05", as browsers write it. */
function typed(value: TimeFieldProps['value']) {
  const minutes = minutesOf(value);
  return Number.isNaN(minutes) ? '' : `${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`;
}

/** The browser brings a clock of its own. */
export const TimeField = ({label, value, onChange, icon, hint, disabled}: TimeFieldProps) => (
  <FieldFrame label={label} icon={icon} hint={hint}>
    <input
      type="time"
      aria-label={label}
      value={typed(value)}
      disabled={disabled}
      onChange={({target}) => {
        const [hour, minute] = target.value.split(':').map(Number);
        onChange(target.value && showTime(hour, minute));
      }}
      style={browserInput}
    />
  </FieldFrame>
);
