import type {DateFieldProps} from './DateField';
import {isoDay, noonInDhaka} from './days';
import {FieldFrame} from './Field';
import {colors, font} from './tokens';

/** The browser brings a calendar of its own. */
export const DateField = ({label, value, onChange, until, from, icon = 'calendar-outline', hint}: DateFieldProps) => (
  <FieldFrame label={label} icon={icon} hint={hint}>
    <input
      type="date"
      aria-label={label}
      value={isoDay(value)}
      max={isoDay(until) || undefined}
      min={isoDay(from) || undefined}
      onChange={({target}) => {
        const [year, month, day] = target.value.split('-').map(Number);
        if (day) onChange(noonInDhaka(year, month, day));
      }}
      style={{flex: 1, minHeight: 46, border: 0, background: 'transparent', fontFamily: 'system-ui, sans-serif', fontSize: font.title, color: colors.text}}
    />
  </FieldFrame>
);
